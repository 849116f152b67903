namespace Vantoq.Stock;

/// <summary>A file for each unit of a grade; questions stand below the lesson that asks them.</summary>
public sealed partial class MainTarsk() : Bank(() =>
[
    Grade1, Grade2AddingUpTo999, Grade2Data, Grade2Division, Grade2FractionsAndShapes, Grade2Multiplication, Grade2NumbersTo999, Grade2TimeAndMoney,
    Grade2More, Grade3, Grade4Division, Grade4FactorsAndMultiples, Grade4LargeNumbers, Grade4Measurement, Grade4Multiplication, Grade4More,
    Grade5ExpressionsAndEquations, Grade5Geometry, Grade5NumbersToTheMillions, Grade5More, Grade6AreaAndVolume, Grade6Integers,
    Grade6RatiosAndPercentages, Grade6StatisticsAndChance, Grade7AnglesAndPolygons, Grade7EquationsAndPatterns, Grade7PowersAndExpressions,
    Grade7RationalNumbers, Grade7StatisticsAndProbability, Grade7TransformationsAndSimilarity, Grade7More, Grade8CongruentTriangles, Grade8Factoring,
    Grade8LinearInequalities, Grade8QuadrilateralsAndSimilarity, Grade8StraightLines, Grade8SystemsOfEquations,
]);
