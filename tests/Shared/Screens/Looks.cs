using Window = Avalonia.Controls.Window;

namespace Vantoq.Tests;

/// <summary>Checks that nothing on a screen is cut off, outside of the window, too small to read or to press, or without a text.</summary>
static class Looks
{
    const double Touch = 88,
        SmallestLetters = 36;

    public static void AreFine(Window window)
    {
        var stage = window.StageOf();
        var faults = stage
            .Root.All<SceneObject>(shownOnly: true)
            .Where(o => !IsScrolled(o))
            .SelectMany(o => Faults(o, stage.Root.Size))
            .Concat(stage.Root.All<SceneObject>(shownOnly: true).Where(IsTooSmall).Select(o => $"{o.Path} is too small for a finger."))
            .Concat(stage.Root.All<Localised>(shownOnly: true).Where(IsMistyped).Select(words => $"There is no text for \"{words.Term}\"."))
            .Concat(stage.Root.All<Text>(shownOnly: true).Where(EndsEarly).Select(text => $"{text.Path} ends early: \"{text.Value}\"."))
            .ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>A key without a text, such as "ExamTitel", would be shown as it is, like words of the server.</summary>
    static bool IsMistyped(Localised words) =>
        words.Term.All(char.IsAsciiLetter) && words.Term.Skip(1).Any(char.IsAsciiLetterUpper) && !Terms.IsOfScreens(words.Term);

    /// <summary>Only questions in the list of answers may be cut off, and long names, which the program shortens with "…".</summary>
    static bool EndsEarly(Text text) => !text.IsWhole && !text.Value.Contains('…') && text.Parent is not ListRow<PracticeReport.Answer>;

    static bool IsTooSmall(SceneObject o) =>
        o is Button { Interactable: true } or InputField { Interactable: true }
        && Corner(o, 1) - Corner(o, 0) is var size
        && Math.Min(size.X, size.Y) < Touch - .01; // positions far down in a list are rounded

    static IEnumerable<string> Faults(SceneObject o, Vec screen)
    {
        if (o is Button or Text { Value: not "" } && Leaves(screen, Corner(o, 0), Corner(o, 1)))
            yield return $"{o.Path} leaves the screen.";
        if (o is not Text { Value: not "" } text)
            yield break;
        if (text.TextWidth > text.Size.X + 1 || text.TextHeight * .85 > text.Size.Y)
            yield return $"{o.Path} is cut off: \"{text.Value}\".";
        if (text.ShownSize < SmallestLetters)
            yield return $"{o.Path} has tiny letters: \"{text.Value}\".";
    }

    static bool Leaves(Vec screen, Vec from, Vec to) => from.X < -1 || to.X > screen.X + 1 || from.Y < -1 || to.Y > screen.Y + 1;

    static Vec Corner(SceneObject o, double at) => o.ToScreen(o.Size * ((Vec)(at, at) - o.Pivot));

    /// <summary>Objects in a list may be outside of the window.</summary>
    static bool IsScrolled(SceneObject o) => o is not ScrollView && o.Closest<ScrollView>() != null;
}
