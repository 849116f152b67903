namespace Vantoq.Questions;

/// <summary>
/// The pupil measures the angle between two rays with a protractor on the screen. The first two variables are the directions of the rays in degrees.
/// The template's labels are ignored, because the rays always have the letters A and B.
/// </summary>
public class VectorQuestions(Template template) : TexSimpleQuestion(template with { labels = null })
{
    public override IEnumerable<string?> AdditionalContent => variables.ConvertAll(NumberText.Format);

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        // the screen letter of questions with a picture; it is only stored
        questionState = "A";
        var angleFigure = new AngleFigure(variables[0], variables[1]);
        textQuestion?.Add(
            new SceneObject("vector")
            {
                Size = angleFigure.Size + (0, MeasuringTool.ToolAreaHeight),
                Children =
                [
                    new Picture
                    {
                        Placement = Placement.Top(0, angleFigure.Size.X, angleFigure.Size.Y),
                        Colour = "",
                        AcceptsClicks = false,
                        Drawing = angleFigure,
                    },
                    MeasuringTool.CreateSnappingProtractor(angleFigure.Vertex),
                ],
            }
        );
    }
}

/// <summary>Draws an angle: two rays from one point, and an arc between them. Directions are in degrees, counter-clockwise from the right.</summary>
public sealed class AngleFigure(double firstDirection, double secondDirection) : Figure
{
    const double Width = 1000,
        Height = 480,
        RayLength = 450,
        ArcRadius = 90,
        BottomMargin = 16,
        MaxVertexOffset = 110;

    /// <summary>The angle in degrees between a ray and its letter. The letters are inside the angle, where a protractor doesn't hide them.</summary>
    const double LetterInsetDegrees = 5.5;

    /// <summary>
    /// The horizontal distance between the angle's vertex and the picture's centre. It centres the whole angle, with room for a protractor.
    /// </summary>
    double VertexOffset =>
        Math.Clamp(
            -(
                new[] { 0, RayEnd(firstDirection).X, RayEnd(secondDirection).X }.Min()
                + new[] { 0, RayEnd(firstDirection).X, RayEnd(secondDirection).X }.Max()
            ) / 2,
            -MaxVertexOffset,
            MaxVertexOffset
        );

    static Vec RayEnd(double degrees) => new Vec(RayLength, 0).Rotated(degrees);

    /// <summary>The vertex of the angle, relative to the picture's upper left corner.</summary>
    public Vec Vertex => (Width / 2 + VertexOffset, Height - BottomMargin);

    public override Vec Size => (Width, Height);

    public override void Draw(ICanvas canvas)
    {
        foreach (var degrees in new[] { firstDirection, secondDirection })
            canvas.Line(Vertex, Vertex + RayEnd(degrees) * (1, -1), Colours.Text, 8);
        canvas.Arc(
            Vertex,
            (ArcRadius, ArcRadius),
            90 - Math.Max(firstDirection, secondDirection),
            Math.Abs(secondDirection - firstDirection),
            Colours.Orange,
            8
        );
        canvas.Ellipse(Vertex, (11, 11), Colours.Text);
        DrawLetter("A", Math.Min(firstDirection, secondDirection) + LetterInsetDegrees);
        DrawLetter("B", Math.Max(firstDirection, secondDirection) - LetterInsetDegrees);

        void DrawLetter(string letter, double degrees) => DrawText(canvas, letter, Vertex + RayEnd(degrees) * (.95, -.95), 44);
    }
}
