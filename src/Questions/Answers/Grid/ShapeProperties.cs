namespace Vantoq.Questions;

/// <summary>The number of the polygon's corners.</summary>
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
    /// <summary>"center" for axes with the 0 in the middle, such as from -5 to 5; "left" for other axes.</summary>
    public string axisPos = axisPos;

    /// <summary>The first number on both axes, and how many numbers an axis has. With "center", the 0 isn't counted.</summary>
    public int startAxisPoint = startAxisPoint,
        endAxisPoint = endAxisPoint;
    public ShapeType shapeType = shapeType;
}
