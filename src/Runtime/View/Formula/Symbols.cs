namespace Vantoq.Runtime;

/// <summary>The signs that formulas name by a word.</summary>
static class Symbols
{
    static readonly Dictionary<string, string> signs = new()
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

    /// <summary>Signs between two terms: they keep the same distance from both, whatever blanks the text has.</summary>
    const string Relations = "=<>≤≥≠≈≃≅∼≡∈∉∪∩⊂⊆∣∥⊥→⇒×÷+";

    public static bool TryGet(string name, out string sign) => signs.TryGetValue(name, out sign!);

    public static bool IsRelation(char c) => Relations.Contains(c);

    /// <summary>Signs that also stand before a number alone.</summary>
    public static bool CanBeSign(char c) => c is '−' or '±' or '+';

    /// <summary>Double-struck letters name the sets of numbers.</summary>
    public static string DoubleStruck(string letters) =>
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
