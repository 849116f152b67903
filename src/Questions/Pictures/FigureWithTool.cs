namespace Vantoq.Questions;

/// <summary>A tool on a figure. What pupils lay or draw with it is no part of the answer, but it is kept for those who come back to the question.</summary>
public interface IFigureTool
{
    object State { get; set; }
}

/// <summary>A figure with room below it for a tool: a ruler or a protractor to lay on it, or a pencil to draw on it.</summary>
sealed class FigureWithTool(Figure figure, string tool) : Figure
{
    readonly Func<Vec, SceneObject> make = tool switch
    {
        "ruler" => size => MeasuringTool.Ruler(size, StripFigure.Centimetre, StripFigure.Longest),
        "protractor" => MeasuringTool.Protractor,
        "pencil" => PencilTool.Make,
        _ => throw new FormatException($"there is no tool \"{tool}\""),
    };

    public override Vec Size => figure.Size + (0, MeasuringTool.ParkingRoom);

    public override void Draw(ICanvas canvas) => figure.Draw(canvas);

    public SceneObject MakeTool() => make(figure.Size);
}
