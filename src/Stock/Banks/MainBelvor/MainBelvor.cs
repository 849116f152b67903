namespace Vantoq.Stock;

/// <summary>A file for each unit of a grade; questions stand below the lesson that asks them.</summary>
public sealed partial class MainBelvor() : Bank(() =>
[
    Grade2, Grade3, Grade4, Grade5, Grade8, Grade9CoordinateGeometry, Grade9Functions, Grade9LinesInATriangle, Grade9QuadraticEquations,
    Grade9RadicalsAndFractions, Grade9SetsAndInequalities, Grade9Trigonometry,
]);
