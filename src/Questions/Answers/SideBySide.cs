namespace Vantoq.Questions;

/// <summary>Lays out a wrong answer and the right one together.</summary>
static class SideBySide
{
    const double Gap = 40,
        Padding = 24,
        AnswersPart = .56;

    /// <summary>Side by side, the answers may be a little smaller than one below the other, since that leaves more room to the question.</summary>
    const double Preference = 1.15;

    /// <summary>
    /// Puts both into the answer area, one below the other, or side by side if they are larger that way. The right one gets a background of its own.
    /// </summary>
    public static void Arrange(SceneObject pupils, SceneObject correct)
    {
        var area = pupils.Parent!;
        Vec free = (area.Width, area.Parent!.Height * AnswersPart);
        Vec size = (Math.Max(pupils.Width, correct.Width) + 2 * Padding, Math.Max(pupils.Height, correct.Height) + 2 * Padding);
        double Scale(Vec together) => Math.Min(free.X / together.X, free.Y / together.Y);
        Vec beside = (2 * size.X + Gap, size.Y),
            below = (size.X, 2 * size.Y + Gap);
        var (room, order) =
            Scale(beside) * Preference < Scale(below)
                ? (
                    below,
                    (Component)
                        new Column
                        {
                            Spacing = (0, Gap),
                            ChildWidth = false,
                            ChildHeight = false,
                        }
                )
                : (beside, Side.Row(Gap, sameWidths: false));
        var right = VerdictLook.Of(Verdict.Right);
        var both = area.Add(new SceneObject("both") { Size = room, Components = [order] });
        Frame(pupils, "", Colours.Line);
        Frame(correct, right.Background, right.Edge);

        // The frame is in the scene before it takes the figure: a figure that left the scene would lose its animations.
        void Frame(SceneObject figure, string background, string edge) =>
            both.Add(
                    new Picture
                    {
                        Size = size,
                        Colour = background,
                        Border = edge,
                        Radius = 28,
                        TakesClicks = false,
                    }
                )
                .Add(figure)
                .Placed(Place.Centre(0, 0, figure.Width, figure.Height));
    }
}
