namespace Vantoq.Stock;

/// <summary>Questions with classes of their own, a file for each field. Their texts lie with those of their topic.</summary>
public sealed partial class MainOrvy() : Bank(() => [Division, Fractions, Multiplication, Numbers, Percentages, Powers, Probability, Statistics]);
