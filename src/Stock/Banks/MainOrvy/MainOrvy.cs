namespace Vantoq.Stock;

/// <summary>A file for each unit of a grade; questions stand below the lesson that asks them.</summary>
public sealed partial class MainOrvy() : Bank(() =>
[
    Others, Grade2AddingUpTo999, Grade2SubtractingUpTo999, Grade2More, Grade3DataAndChance, Grade3DividingByOneDigit, Grade3Fractions,
    Grade3MultiplicationFacts, Grade3MultiplyingByOneDigit, Grade3SubtractingUpTo9999, Grade3More, Grade4DataAndChance, Grade4Division,
    Grade4LargeNumbers, Grade4PatternsAndEquations, Grade4More, Grade5Fractions, Grade5Measurement, Grade5NumbersToTheMillions, Grade5PropertiesOfNumbers,
    Grade5StatisticsAndChance, Grade5More, Grade6AreaAndVolume, Grade6Integers, Grade6PowersAndEquations, Grade6StatisticsAndChance, Grade6More,
]);
