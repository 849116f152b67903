namespace Vantoq.Common;

/// <summary>
/// The form that a counted noun takes in Arabic. It begins anew after each hundred, so 103 counts like 3; whole hundreds, and one or two above them,
/// mostly take the form of a single thing.
/// </summary>
public enum NounForm
{
    /// <summary>A count of 0: some nouns take the form for a few then, some the one for hundreds.</summary>
    None,
    One,
    Two,

    /// <summary>3 to 10.</summary>
    Few,

    /// <summary>11 to 99.</summary>
    Many,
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
