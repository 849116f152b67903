namespace Vantoq.Stock;

/// <summary>A file for each unit of a grade; questions stand below the lesson that asks them.</summary>
public sealed partial class MainOrvy3() : Bank(() =>
[
    Grade1Measuring, Grade1Shapes, Grade1More, Grade2Division, Grade2FractionsAndShapes, Grade2Multiplication, Grade2More, Grade3, Grade4, Grade5, Grade6,
    Grade7, Grade8, Grade9,
]);
