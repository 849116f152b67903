namespace Vantoq.Stock;

/// <summary>A file for each unit of a grade; questions stand below the lesson that asks them.</summary>
public sealed partial class MainOld() : Bank(() =>
[
    Others, Grade2Division, Grade2FractionsAndShapes, Grade2Measurement, Grade2Multiplication, Grade2TimeAndMoney, Grade2More, Grade3DivisionFacts,
    Grade3Geometry, Grade3More, Grade4DataAndChance, Grade4Decimals, Grade4Fractions, Grade4Geometry, Grade4Measurement, Grade4PatternsAndEquations,
    Grade5Data, Grade5Decimals, Grade5ExpressionsAndEquations, Grade5Geometry, Grade5Measurement, Grade5StatisticsAndChance, Grade5More,
    Grade6CoordinatesAndCircles, Grade6WorkingWithDecimals, Grade6More, Grade7Proportion, Grade7StatisticsAndProbability,
]);
