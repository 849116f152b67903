namespace Vantoq.App;

/// <summary>Ties limitations of a fraction question together and pins them to the values drawn.</summary>
public partial class Rules
{
    public enum VarRules { Greater, Subtract, dicemal }

    /// <summary>A fraction's number, "," and 0 for its whole part, 1 for its numerator, 2 for its denominator.</summary>
    public string index1 = "", index2 = "";
    public VarRules varRules;

    public Rules(VarRules varRules) => this.varRules = varRules;
    public Rules(string index1, string index2, VarRules varRules) => (this.index1, this.index2, this.varRules) = (index1, index2, varRules);
}
