namespace Vantoq.Stock;

/// <summary>A file for each unit of a grade; questions stand below the lesson that asks them.</summary>
public sealed partial class MainQuenli() : Bank(() =>
[
    Others, Grade1NumbersTo10, Grade1NumbersTo99, Grade1More, Grade2, Grade3AddingUpTo9999, Grade3Measurement, Grade3SubtractingUpTo9999, Grade3Time,
    Grade3More, Grade4Decimals, Grade4More, Grade5, Grade6PowersAndEquations, Grade6RatiosAndPercentages, Grade6More, Grade7EquationsAndPatterns,
    Grade7RationalNumbers, Grade7TransformationsAndSimilarity, Grade7More, Grade8RealNumbers, Grade8More, Grade9,
]);
