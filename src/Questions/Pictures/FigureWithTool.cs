namespace Vantoq.Questions;

/// <summary>
/// A tool that pupils use on a figure, such as a ruler. The state of the tool is no part of the answer, but is kept for when a pupil returns to
/// the question.
/// </summary>
public interface IFigureTool
{
    object State { get; set; }
}

/// <summary>A figure with room below for a tool: a ruler or protractor to measure the figure, or a pencil to draw on it.</summary>
sealed class FigureWithTool(Figure figure, string toolName) : Figure
{
    readonly Func<Vec, SceneObject> createTool = toolName switch
    {
        "ruler" => size => MeasuringTool.CreateRuler(size, CentimetreStripFigure.CentimetreWidth, CentimetreStripFigure.MaxCentimetres),
        "protractor" => MeasuringTool.CreateProtractor,
        "pencil" => PencilTool.Create,
        _ => throw new FormatException($"there is no tool \"{toolName}\""),
    };

    public override IEnumerable<Figure> ComponentFigures => figure.ComponentFigures;
    public override Vec Size => figure.Size + (0, MeasuringTool.ToolAreaHeight);

    public override void Draw(ICanvas canvas) => figure.Draw(canvas);

    public SceneObject CreateTool() => createTool(figure.Size);
}
