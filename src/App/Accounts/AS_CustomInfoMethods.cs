/*
 * Builds a row with name, number and remove button for each level and statistic, working directly
 * on the given AS_CustomInfo. Typing changes the level or statistic in place and leaves the rows
 * as they are. Adding or removing puts a new collection into customInfo and then draws all rows
 * again, since they are only made from the collections in ShowRows.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>An editor for the custom data of an account, which consist of levels and statistics.</summary>
public static class AS_CustomInfoMethods
{
    const int MaxScore = 10,
        MaxStatValue = 100;

    /// <summary>Creates the editor. Changes are written to <paramref name="customInfo"/> at once, but not sent to the server.</summary>
    public static SceneObject CustomInfoOnGUI(AS_CustomInfo customInfo)
    {
        var editor = new SceneObject("CustomInfo") { Components = [new Column { FitsHeightToChildren = true, Spacing = (0, 20) }] };
        ShowRows();
        return editor;

        void ShowRows()
        {
            editor.DestroyChildren();
            editor.Add(TranslatedText("LevelInfo", bold: true, align: LayoutDirection.AlignStart));
            // Each pass has its own variable, so the three callbacks of a row keep pointing to
            // that row's level.
            foreach (var level in customInfo.levels)
                editor.Add(
                    CreateRow(
                        CreateNameField(level.name, name => level.name = name),
                        CreateNumberField(level.score, MaxScore, score => level.score = score),
                        ChangeAndRedraw(() => customInfo.levels = [.. customInfo.levels.Except([level])])
                    )
                );
            // The new level has its default values and comes last, so its row appears just above
            // this button.
            editor.Add(SecondaryButton("AddLevel", ChangeAndRedraw(() => customInfo.levels = [.. customInfo.levels, new()])));
            editor.Add(TranslatedText("StatInfo", bold: true, align: LayoutDirection.AlignStart));
            foreach (var stat in customInfo.stats)
                editor.Add(
                    CreateRow(
                        CreateNameField(stat.name, name => stat.name = name),
                        CreateNumberField(stat.value, MaxStatValue, value => stat.value = value),
                        ChangeAndRedraw(() => customInfo.stats = [.. customInfo.stats.Except([stat])])
                    )
                );
            editor.Add(SecondaryButton("AddStat", ChangeAndRedraw(() => customInfo.stats = [.. customInfo.stats, new()])));
        }

        // The change must come first, because ShowRows reads the collections anew.
        Action ChangeAndRedraw(Action change) =>
            () =>
            {
                change();
                ShowRows();
            };
    }

    static InputField CreateNameField(string currentName, Action<string> onChange) =>
        NameInput("name", "HelpName")
            .Configure(field =>
            {
                // Set before the listener is added, so that filling in the current name doesn't
                // count as a change by the user. The number field below keeps the same order.
                field.Value = currentName;
                field.TextChanged.Add(() => onChange(field.Value));
            });

    static InputField CreateNumberField(int currentNumber, int maximum, Action<int> onChange) =>
        TextInput("number")
            .Accepting(AllowedCharacters.Digits)
            .Configure(field =>
            {
                field.Value = NumberText.Format(currentNumber);
                field.TextChanged.Add(() =>
                {
                    // An empty field, or a number too large for an int, leaves the stored value
                    // alone: if 7 is deleted, 7 remains stored until another number is typed.
                    if (!int.TryParse(field.Value, NumberText.Culture, out var typedNumber))
                        return;
                    // With a maximum of 10, typing 12 stores 10, and the field then shows 10 too.
                    // It is set without notifying, so that this correction doesn't run the
                    // listener again.
                    onChange(Math.Min(typedNumber, maximum));
                    if (typedNumber > maximum)
                        field.SetWithoutNotifying(NumberText.Format(maximum));
                });
            });

    static SceneObject CreateRow(InputField name, InputField number, Action onRemove)
    {
        // From the end of the row come the button, a gap of 20, the number with 160, and another
        // gap of 20. The name fills the rest, so its inset is the sum of these four.
        const double spacing = 20,
            numberWidth = 160;
        return new("Row")
        {
            Size = (0, Sizes.FieldHeight),
            Children =
            [
                name.WithPlacement(LayoutDirection.Fill(0, 0, numberWidth + Sizes.TouchTarget + 2 * spacing)),
                number.WithPlacement(LayoutDirection.AtEnd(Sizes.TouchTarget + spacing, numberWidth, Sizes.FieldHeight)),
                IconButton("close", onRemove, Colours.Muted, Colours.FieldBackground)
                    .WithPlacement(LayoutDirection.AtEnd(0, Sizes.TouchTarget, Sizes.TouchTarget)),
            ],
        };
    }
}
