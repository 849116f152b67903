using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The free data of an account, to look at and to change.</summary>
public static class AS_CustomInfoMethods
{
    const int HighestScore = 10,
        HighestValue = 100;

    /// <summary>Makes the editor. What is typed goes into the record at once; the editor doesn't send it to the server.</summary>
    public static SceneObject CustomInfoOnGUI(AS_CustomInfo customInfo)
    {
        var editor = new SceneObject("CustomInfo") { Components = [new Column { FitHeight = true, Spacing = (0, 20) }] };
        Show();
        return editor;

        void Show()
        {
            editor.DestroyChildren();
            editor.Add(Words("LevelInfo", bold: true, align: Side.AtStart));
            foreach (var level in customInfo.levels)
                editor.Add(
                    Row(
                        Name(level.name, name => level.name = name),
                        Number(level.score, HighestScore, score => level.score = score),
                        Then(() => customInfo.levels = [.. customInfo.levels.Except([level])])
                    )
                );
            editor.Add(SecondButton("AddLevel", Then(() => customInfo.levels = [.. customInfo.levels, new()])));
            editor.Add(Words("StatInfo", bold: true, align: Side.AtStart));
            foreach (var stat in customInfo.stats)
                editor.Add(
                    Row(
                        Name(stat.name, name => stat.name = name),
                        Number(stat.value, HighestValue, value => stat.value = value),
                        Then(() => customInfo.stats = [.. customInfo.stats.Except([stat])])
                    )
                );
            editor.Add(SecondButton("AddStat", Then(() => customInfo.stats = [.. customInfo.stats, new()])));
        }

        Action Then(Action change) =>
            () =>
            {
                change();
                Show();
            };
    }

    static InputField Name(string now, Action<string> set) =>
        NameEntry("name", "HelpName")
            .With(field =>
            {
                field.Value = now;
                field.Edited.Add(() => set(field.Value));
            });

    static InputField Number(int now, int highest, Action<int> set) =>
        Entry("number")
            .Taking(AllowedCharacters.Digits)
            .With(field =>
            {
                field.Value = NumberText.Of(now);
                field.Edited.Add(() =>
                {
                    if (!int.TryParse(field.Value, NumberText.Culture, out var typed))
                        return;
                    set(Math.Min(typed, highest));
                    if (typed > highest)
                        field.SetQuietly(NumberText.Of(highest));
                });
            });

    static SceneObject Row(InputField name, InputField number, Action remove)
    {
        const double gap = 20,
            digits = 160;
        return new("Row")
        {
            Size = (0, Sizes.Field),
            Children =
            [
                name.Placed(Side.Fill(0, 0, digits + Sizes.Touch + 2 * gap)),
                number.Placed(Side.End(Sizes.Touch + gap, digits, Sizes.Field)),
                IconButton("close", remove, Colours.Faint, Colours.Field).Placed(Side.End(0, Sizes.Touch, Sizes.Touch)),
            ],
        };
    }
}
