namespace Vantoq.Questions;

/// <summary>Two rows of counters that a pupil colours to find the answer. Colouring answers nothing by itself.</summary>
public sealed class ColorImgMgr : Component, IQuestionFigure
{
    const double Counter = 88,
        Gap = 10;
    const int InARow = 10;
    static readonly string[] inks = [Colours.Blue, Colours.Orange];

    public static SceneObject Make() =>
        new("counters")
        {
            Size = (InARow * (Counter + Gap) - Gap, 0),
            Components = [new ColorImgMgr(), new Column { FitHeight = true, Spacing = (0, 40) }],
        };

    public void Show(PictureValues values)
    {
        Object.DestroyChildren();
        Object.Add(new SceneObject("labels") { Size = (0, 0) });
        var count = values.Choice.Count ?? 0;
        foreach (var ink in inks)
            Object.Add(
                new SceneObject
                {
                    Components =
                    [
                        new Grid
                        {
                            FitHeight = true,
                            Cell = (Counter, Counter),
                            Spacing = (Gap, Gap),
                            Columns = InARow,
                            Align = Align.Centre,
                            From = Language.IsArabic ? Corner.UpperRight : Corner.UpperLeft,
                        },
                    ],
                    Children = [.. Enumerable.Range(0, count).Select(_ => NewCounter(ink))],
                }
            );
    }

    static Toggle NewCounter(string ink)
    {
        var filling = new Picture("filling")
        {
            At = Place.Fill(),
            Colour = ink,
            Radius = Counter / 2,
            TakesClicks = false,
        };
        return new("counter")
        {
            Colour = Colours.Card,
            Border = ink,
            BorderWidth = 6,
            Radius = Counter / 2,
            Mark = filling,
            Children = [filling],
        };
    }
}
