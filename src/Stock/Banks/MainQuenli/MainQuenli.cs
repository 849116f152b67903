namespace Vantoq.Stock;

/// <summary>Questions with classes of their own, a file for each field. Their texts lie with those of their topic.</summary>
public sealed partial class MainQuenli() : Bank(() => [Decimals, Equations, Percentages, Powers, Probability, Statistics, Time]);
