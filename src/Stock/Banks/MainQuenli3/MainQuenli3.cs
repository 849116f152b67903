namespace Vantoq.Stock;

/// <summary>A file for each unit of a grade; questions stand below the lesson that asks them.</summary>
public sealed partial class MainQuenli3() : Bank(() =>
[
    Grade1TimeAndMoney, Grade1More, Grade2, Grade3, Grade4, Grade5, Grade6, Grade7, Grade8More, Grade9,
]);
