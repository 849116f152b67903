namespace Vantoq.Questions;

public enum ShapeType
{
    threePoints,
    fourPoints,
    fivePoints,
}

/// <summary>The settings for drawing a polygon on squared paper (answer method 13): the range of the axes, and the number of corners.</summary>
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
