namespace Vantoq.Stock;

/// <summary>Questions with classes of their own, a file for each field. Their texts lie with those of their topic.</summary>
public sealed partial class MainOld() : Bank(() => [Decimals, Equations, Fractions, Geometry, Measures, Multiplication, Numbers, Patterns, Percentages, Probability, Proportion, Statistics, Time]);
