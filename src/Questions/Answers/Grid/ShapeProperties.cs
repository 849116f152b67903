namespace Vantoq.Questions;

public enum ShapeType
{
    threePoints,
    fourPoints,
    fivePoints,
}

/// <summary>A shape drawn on the chart (method 13). The end is the size of the visible range.</summary>
public class DrawwithShiftingShapeAnswerProperties(
    string axisPos,
    int startAxisPoint,
    int endAxisPoint,
    ShapeType shapeType = ShapeType.fourPoints
) : AnswerProperties
{
    public string axisPos = axisPos;
    public int startAxisPoint = startAxisPoint,
        endAxisPoint = endAxisPoint;
    public ShapeType shapeType = shapeType;
}
