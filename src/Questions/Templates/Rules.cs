namespace Vantoq.Questions;

/// <summary>Ties limitations of a fraction question together: draws fitting values and pins the limitations to them.</summary>
public class Rules
{
    public enum VarRules
    {
        Greater,
        Subtract,
        dicemal,
    }

    /// <summary>A part of a fraction, such as "1,2": the fraction's number, then 0 for its whole part, 1 for its numerator or 2 for its denominator.</summary>
    public string index1 = "",
        index2 = "";
    public VarRules varRules;

    public Rules(VarRules varRules) => this.varRules = varRules;

    public Rules(string index1, string index2, VarRules varRules) => (this.index1, this.index2, this.varRules) = (index1, index2, varRules);

    /// <summary>Draws two values, the first one above the second. A "dicemal" rule makes both -1.</summary>
    public void doRule(Limitation l1, Limitation l2)
    {
        int greater = -1,
            smaller = -1;
        if (varRules == VarRules.Greater)
        {
            (greater, smaller) = (convertlimtodoub(l1), convertlimtodoub(l2));
            if (greater <= smaller)
            {
                (l1.minInt, l1.maxInt) = (smaller + Math.Max(1, l1.multiPlayer), l1.maxInt + l1.multiPlayer);
                greater = l1.Multiple();
            }
        }
        Pin(l1, greater);
        Pin(l2, smaller);
        l1.multiPlayer = l2.multiPlayer = 1;
    }

    /// <summary>Draws two proper fractions, each as whole part, numerator and denominator, whose difference isn't negative.</summary>
    public void doRule(List<Limitation> f0, List<Limitation> f1, bool doSimplify)
    {
        if (varRules != VarRules.Subtract)
            return;
        var (a, b) = Chance.Draw(() => (Draw(f0), Draw(f1)), pair => Fits(pair.Item1, pair.Item2, doSimplify), "Two fractions to subtract");
        foreach (var (fraction, (whole, above, below)) in new[] { (f0, a), (f1, b) })
        {
            Pin(fraction[0], whole);
            Pin(fraction[1], above);
            Pin(fraction[2], below);
        }
    }

    static (int Whole, int Above, int Below) Draw(List<Limitation> fraction) =>
        (convertlimtodoub(fraction[0]), convertlimtodoub(fraction[1]), convertlimtodoub(fraction[2]));

    static bool Fits((int Whole, int Above, int Below) a, (int Whole, int Above, int Below) b, bool simplified) =>
        a.Above < a.Below
        && b.Above < b.Below
        && a.Below != b.Below
        && (a.Whole * (long)a.Below + a.Above) * b.Below >= (b.Whole * (long)b.Below + b.Above) * a.Below
        && !(simplified && (CanShorten(a.Above, a.Below) || CanShorten(b.Above, b.Below)));

    static bool CanShorten(int above, int below) => System.Numerics.BigInteger.GreatestCommonDivisor(above, below) > 1;

    static void Pin(Limitation limitation, int value) => limitation.minInt = limitation.maxInt = value;

    /// <summary>Draws a number without changing the limitation. A range of a single value gives this value, even if it isn't a multiple.</summary>
    public static int convertlimtodoub(Limitation L) =>
        L.maxInt - L.minInt <= 1
            ? L.minInt
            : new Limitation(L.minInt, L.maxInt, multiPlayer: L.multiPlayer == 0 ? 1 : L.multiPlayer).tryGetNum();
}
