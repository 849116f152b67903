/*
 * Draws a row of dots in which a child's index is its question's number. Begin builds the row and
 * must run first; Stand moves the ring, and Mark and Colour tint a dot. All end in Show, which
 * derives a dot's look from the shared fields here and states.
 */
namespace Vantoq.App;

/// <summary>A mark for each question of the run, which turns green or red, from where reading begins. A ring is around the one on show.</summary>
public sealed class PracticeProgress : SceneObject
{
    public const string Open = Colours.Line;
    public const double Around = 9,
        Outside = Thickness + 2 * Around;
    const double Thickness = 26,
        Ring = 5;
    readonly Row row = Side.Row();

    public PracticeProgress()
        : base("Progress") => Attach(row);

    /// <summary>
    /// With -1 no dot has the ring.
    /// </summary>
    int here = -1;
    readonly List<string> states = [];

    public void Begin(int questions)
    {
        // Show reads here and states, so both are reset before the loop below calls it.
        DestroyChildren();
        (here, row.Spacing) = (-1, (questions > 30 ? 2 : 10, 0));
        states.Clear();
        states.AddRange(Enumerable.Repeat(Open, questions));
        for (int i = 0; i < questions; i++)
        {
            var state = new Picture
            {
                Radius = Thickness / 2,
                Colour = Open,
                TakesClicks = false,
            };
            Add(
                new Picture
                {
                    BorderWidth = Ring,
                    Radius = Outside / 2,
                    TakesClicks = false,
                    Children = [state],
                }
            );
            Show(i);
        }
    }

    /// <summary>Which question is on show. Questions count from 0.</summary>
    public void Stand(int question)
    {
        here = question;
        // Goes through the whole row, since the dot that had the ring must lose it too.
        for (int i = 0; i < Children.Count; i++)
            Show(i);
    }

    public void Mark(int question, bool isRight) => Colour(question, VerdictLook.Of(isRight ? Verdict.Right : Verdict.Wrong).Edge);

    public void Colour(int question, string colour)
    {
        // Before Begin there are no children, so calls are ignored then as well.
        if (question < 0 || question >= Children.Count)
            return;
        // Stored before Show, which hides the ringed dot while its state is still Open.
        states[question] = colour;
        Show(question);
        Motion.Tint(.3, colour).Play(Children[question].Children[0]);
    }

    void Show(int question)
    {
        var (place, state, isHere) = ((Picture)Children[question], (Picture)Children[question].Children[0], question == here);
        // Below 36 units of width per mark, a quarter of that share replaces Around: 20 gives 5.
        var beside = isHere ? Math.Min(Around, AnswerButtonsGUI.Width / Children.Count / 4) : 0; // room for the ring, less where many marks are narrow
        (place.Colour, place.Border) = isHere ? (Colours.Card, Colours.Blue) : ("", "");
        (state.At, state.IsDrawn) = (Place.Fill(beside, Around, beside, Around), !isHere || states[question] != Open);
    }
}
