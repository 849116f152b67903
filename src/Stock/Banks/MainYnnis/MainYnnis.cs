namespace Vantoq.Stock;

/// <summary>A file for each unit of a grade; questions stand below the lesson that asks them.</summary>
public sealed partial class MainYnnis() : Bank(() =>
[
    Grade2, Grade5, Grade7,
]);
