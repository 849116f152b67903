namespace Vantoq.Stock;

/// <summary>A file for each unit of a grade; questions stand below the lesson that asks them.</summary>
public sealed partial class MainOrvy2() : Bank(() =>
[
    Grade1AddingUpTo20, Grade1Data, Grade1NumbersTo10, Grade1NumbersTo99, Grade1SubtractingUpTo20, Grade1SumsTo99, Grade1More, Grade2, Grade3Fractions,
    Grade3More, Grade4Decimals, Grade4Fractions, Grade4PatternsAndEquations, Grade4More, Grade5Decimals, Grade5ExpressionsAndEquations, Grade5Fractions,
    Grade5MultiplyingAndDividing, Grade5More, Grade6AreaAndVolume, Grade6Integers, Grade6WorkingWithDecimals, Grade6More, Grade7PowersAndExpressions,
    Grade7Proportion, Grade7StatisticsAndProbability, Grade7More, Grade8PythagorasTheorem, Grade8RealNumbers, Grade8More,
]);
