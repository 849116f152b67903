namespace Vantoq.App;

/// <summary>Where a wrong answer and the right one stand together.</summary>
static class RightBeside
{
    const double MostWidth = 1300, Gap = 70;

    /// <summary>Both are in the answer area, one below the other. Narrow ones stay larger side by side, the pupil's first.</summary>
    public static void Arrange(SceneObject pupils, SceneObject correct)
    {
        var width = pupils.Width + Gap + correct.Width;
        if (width > MostWidth) return;
        var both = pupils.Parent!.Add(new SceneObject("both") { Size = (width, Math.Max(pupils.Height, correct.Height)), Components = [Side.Row(Gap, sameWidths: false)] });
        both.Add(pupils);
        both.Add(correct);
    }
}
