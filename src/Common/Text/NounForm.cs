namespace Vantoq.Common;

/// <summary>
/// The grammatical form of an Arabic noun behind a number. Only the last two digits matter, so 103 needs the same form as 3. Whole hundreds, and
/// numbers such as 101 and 102, have a form of their own, which mostly equals the singular.
/// </summary>
public enum NounForm
{
    /// <summary>The number 0 has no noun form of its own: callers use <see cref="Few"/> or <see cref="Hundreds"/> instead.</summary>
    None,
    One,
    Two,

    /// <summary>The noun's form after the numbers 3 to 10.</summary>
    Few,

    /// <summary>The noun's form after the numbers 11 to 99.</summary>
    Many,

    /// <summary>The noun's form after 100, 101, 102, 200, 201, 202 and so on.</summary>
    Hundreds,
}

public static class NounForms
{
    public static NounForm For(double count) =>
        Math.Abs(count) switch
        {
            0 => NounForm.None,
            1 => NounForm.One,
            2 => NounForm.Two,
            var number => (double.IsInteger(number) ? number % 100 : number) switch
            {
                0 or 1 or 2 => NounForm.Hundreds,
                >= 3 and <= 10 => NounForm.Few,
                _ => NounForm.Many,
            },
        };
}
