namespace Vantoq.Stock;

/// <summary>A file for each unit of a grade; questions stand below the lesson that asks them.</summary>
public sealed partial class MainTarsk2() : Bank(() =>
[
    Grade1, Grade3, Grade7,
]);
