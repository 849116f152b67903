namespace Vantoq.Questions;

/// <summary>
/// Asks for the angle between two rays, whose directions are the first two variables. A protractor to measure it lies ready. Banks hand over labels, but the
/// rays have letters of their own.
/// </summary>
public class VectorQuestions(Template template) : TexSimpleQuestion(template with { labels = null })
{
    public override IEnumerable<string?> AlsoShown => variables.ConvertAll(NumberText.Of);

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        questionState = "A";
        var angle = new AngleFigure(variables[0], variables[1]);
        textQuestion?.Add(
            new SceneObject("vector")
            {
                Size = angle.Size + (0, MeasuringTool.ParkingRoom),
                Children =
                [
                    new Picture
                    {
                        At = Place.Top(0, angle.Size.X, angle.Size.Y),
                        Colour = "",
                        TakesClicks = false,
                        Drawing = angle,
                    },
                    MeasuringTool.SettlingProtractor(angle.Corner),
                ],
            }
        );
    }
}

/// <summary>Two rays from one point, and an arc between them. Directions are in degrees, counter-clockwise from the right.</summary>
public sealed class AngleFigure(double first, double second) : Figure
{
    const double Width = 1000,
        Height = 480,
        Ray = 450,
        Arc = 90,
        Air = 16,
        MostAside = 110;

    /// <summary>The letters of the rays' ends stand this many degrees within the angle, where there is always room, also behind a protractor's edge.</summary>
    const double Beside = 5.5;

    /// <summary>How far the corner is moved aside so that the angle stands in the middle, with room for a protractor on it.</summary>
    double Aside =>
        Math.Clamp(
            -(new[] { 0, End(first).X, End(second).X }.Min() + new[] { 0, End(first).X, End(second).X }.Max()) / 2,
            -MostAside,
            MostAside
        );

    static Vec End(double degrees) => new Vec(Ray, 0).Turned(degrees);

    /// <summary>The point where the rays meet, counted from the upper left corner.</summary>
    public Vec Corner => (Width / 2 + Aside, Height - Air);

    public override Vec Size => (Width, Height);

    public override void Draw(ICanvas canvas)
    {
        foreach (var degrees in new[] { first, second })
            canvas.Line(Corner, Corner + End(degrees) * (1, -1), Colours.Text, 8);
        canvas.Arc(Corner, (Arc, Arc), 90 - Math.Max(first, second), Math.Abs(second - first), Colours.Orange, 8);
        canvas.Ellipse(Corner, (11, 11), Colours.Text);
        Name("A", Math.Min(first, second) + Beside);
        Name("B", Math.Max(first, second) - Beside);

        void Name(string letter, double degrees) => Write(canvas, letter, Corner + End(degrees) * (.95, -.95), 44);
    }
}
