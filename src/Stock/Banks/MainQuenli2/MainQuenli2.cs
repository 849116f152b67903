namespace Vantoq.Stock;

/// <summary>A file for each unit of a grade; questions stand below the lesson that asks them.</summary>
public sealed partial class MainQuenli2() : Bank(() =>
[
    Grade1, Grade2, Grade3, Grade5, Grade6CoordinatesAndCircles, Grade6WorkingWithFractions, Grade6More, Grade7AnglesAndPolygons, Grade7Proportion,
    Grade7StatisticsAndProbability, Grade7TransformationsAndSimilarity, Grade7VolumeAndSurfaceArea, Grade7More, Grade8, Grade9,
]);
