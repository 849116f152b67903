namespace Vantoq.Stock;

/// <summary>A file for each unit of a grade; questions stand below the lesson that asks them.</summary>
public sealed partial class MainBelvor2() : Bank(() =>
[
    Grade3, Grade4, Grade6, Grade7, Grade8, Grade9,
]);
