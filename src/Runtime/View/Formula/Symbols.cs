namespace Vantoq.Runtime;

/// <summary>The symbols that TeX formulas write as a command, such as "\times" for ×.</summary>
static class Symbols
{
    static readonly Dictionary<string, string> signsByCommand = new()
    {
        ["times"] = "×",
        ["div"] = "÷",
        ["pm"] = "±",
        ["cdot"] = "·",
        ["ast"] = "∗",
        ["leq"] = "≤",
        ["le"] = "≤",
        ["geq"] = "≥",
        ["ge"] = "≥",
        ["less"] = "<",
        ["lt"] = "<",
        ["gtr"] = ">",
        ["gt"] = ">",
        ["neq"] = "≠",
        ["ne"] = "≠",
        ["approx"] = "≈",
        ["simeq"] = "≃",
        ["cong"] = "≅",
        ["sim"] = "∼",
        ["equiv"] = "≡",
        ["in"] = "∈",
        ["notin"] = "∉",
        ["cup"] = "∪",
        ["cap"] = "∩",
        ["subset"] = "⊂",
        ["subseteq"] = "⊆",
        ["emptyset"] = "∅",
        ["phi"] = "∅",
        ["mid"] = "∣",
        ["parallel"] = "∥",
        ["|"] = "∥",
        ["perp"] = "⊥",
        ["angle"] = "∠",
        ["triangle"] = "△",
        ["square"] = "◻",
        ["Delta"] = "△",
        ["circ"] = "°",
        ["infty"] = "∞",
        ["pi"] = "π",
        ["sum"] = "∑",
        ["vert"] = "|",
        ["Vert"] = "∥",
        ["ldots"] = "…",
        ["dots"] = "…",
        ["cdots"] = "⋯",
        ["to"] = "→",
        ["rightarrow"] = "→",
        ["leftarrow"] = "←",
        ["Rightarrow"] = "⇒",
        ["leftrightarrow"] = "↔",
        ["alpha"] = "α",
        ["beta"] = "β",
        ["gamma"] = "γ",
        ["theta"] = "θ",
        ["mu"] = "μ",
        ["sigma"] = "σ",
        ["lambda"] = "λ",
    };

    /// <summary>
    /// Signs that have the same space on both sides, whether the text has spaces there or not. They have none in exponents, or if they belong to a
    /// number, as in "+3".
    /// </summary>
    const string SpacedSigns = "=<>≤≥≠≈≃≅∼≡∈∉∪∩⊂⊆∣∥⊥→⇒×÷+";

    public static bool TryGet(string name, out string sign) => signsByCommand.TryGetValue(name, out sign!);

    public static bool IsSpacedSign(char c) => SpacedSigns.Contains(c);

    /// <summary>Whether this sign can also belong to a number, as in "−3", and isn't always an operator between two terms.</summary>
    public static bool CanPrecedeNumber(char c) => c is '−' or '±' or '+';

    /// <summary>Converts letters to double-struck ones, which name sets of numbers: "N" becomes "ℕ".</summary>
    public static string ToDoubleStruck(string letters) =>
        string.Concat(
            letters.Select(c =>
                c switch
                {
                    'N' => "ℕ",
                    'Z' => "ℤ",
                    'Q' => "ℚ",
                    'R' => "ℝ",
                    'C' => "ℂ",
                    'P' => "ℙ",
                    'H' => "ℍ",
                    >= 'A' and <= 'Z' => char.ConvertFromUtf32(0x1D538 + c - 'A'),
                    _ => c.ToString(),
                }
            )
        );
}
