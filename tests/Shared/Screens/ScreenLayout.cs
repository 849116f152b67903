using Window = Avalonia.Controls.Window;

namespace Vantoq.Tests;

/// <summary>Checks that nothing on a screen is cut off, outside of the window, too small to read or to press, or without a text.</summary>
static class ScreenLayout
{
    /// <summary>The minimum size of buttons and input fields, and of letters, in units of the canvas.</summary>
    const double MinTouchSize = 88,
        MinFontSize = 36;

    public static void AssertNoFaults(Window window)
    {
        var stage = window.StageOf();
        var faults = stage
            .Root.FindAll<SceneObject>(shownOnly: true)
            .Where(o => !IsInScrollView(o))
            .SelectMany(o => FindFaults(o, stage.Root.Size))
            .Concat(stage.Root.FindAll<SceneObject>(shownOnly: true).Where(IsTooSmall).Select(o => $"{o.Path} is too small for a finger."))
            .Concat(
                stage
                    .Root.FindAll<TextLocaliser>(shownOnly: true)
                    .Where(IsUnknownKey)
                    .Select(localiser => $"There is no text for \"{localiser.Term}\".")
            )
            .Concat(
                stage.Root.FindAll<Text>(shownOnly: true).Where(IsShortened).Select(text => $"{text.Path} ends early: \"{text.Value}\".")
            )
            .ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>
    /// Whether a term looks like the key of a text, but there is no such text, such as "ExamTitel". The screen would show the key itself.
    /// </summary>
    static bool IsUnknownKey(TextLocaliser localiser) =>
        localiser.Term.All(char.IsAsciiLetter)
        && localiser.Term.Skip(1).Any(char.IsAsciiLetterUpper)
        && !Terms.IsScreenText(localiser.Term);

    /// <summary>Whether a text is cut off by mistake. Lists of answers may cut texts off, and long names are shortened with "…" on purpose.</summary>
    static bool IsShortened(Text text) =>
        !text.IsComplete && !text.Value.Contains('…') && text.Parent is not SearchableListRow<PracticeReport.AnswerItem>;

    static bool IsTooSmall(SceneObject o) =>
        o is Button { Interactable: true } or InputField { Interactable: true }
        && PointOf(o, 1) - PointOf(o, 0) is var size
        && Math.Min(size.X, size.Y) < MinTouchSize - .01; // less by a hundredth, because positions far down in a list are rounded

    static IEnumerable<string> FindFaults(SceneObject o, Vec screenSize)
    {
        if (o is Button or Text { Value: not "" } && IsOutside(screenSize, PointOf(o, 0), PointOf(o, 1)))
            yield return $"{o.Path} leaves the screen.";
        if (o is not Text { Value: not "" } text)
            yield break;
        if (text.TextWidth > text.Size.X + 1 || text.TextHeight * .85 > text.Size.Y)
            yield return $"{o.Path} is cut off: \"{text.Value}\".";
        if (text.EffectiveFontSize < MinFontSize)
            yield return $"{o.Path} has tiny letters: \"{text.Value}\".";
    }

    static bool IsOutside(Vec screenSize, Vec minCorner, Vec maxCorner) =>
        minCorner.X < -1 || maxCorner.X > screenSize.X + 1 || minCorner.Y < -1 || maxCorner.Y > screenSize.Y + 1;

    /// <summary>A point of an object on the screen: with 0 the corner where its coordinates begin, with 1 the opposite corner.</summary>
    static Vec PointOf(SceneObject o, double fraction) => o.ToScreen(o.Size * ((Vec)(fraction, fraction) - o.Pivot));

    /// <summary>Whether an object is in a scroll view, and so may be outside of the window.</summary>
    static bool IsInScrollView(SceneObject o) => o is not ScrollView && o.FindClosest<ScrollView>() != null;
}
