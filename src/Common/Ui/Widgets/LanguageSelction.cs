/*
 * Builds a two-part language switch and applies the choice made on it. Create marks the half of
 * the current language, joins both halves in one group and attaches the component. From its start
 * on, the component listens to the Arabic half, whose state alone decides the language in
 * setLanguage.
 */
namespace Vantoq.Common;

/// <summary>A switch between Arabic and English. It reloads the scene, because the layout is mirrored in Arabic.</summary>
public sealed class LanguageSelction : Component
{
    public Toggle arabicCk = null!,
        englishCk = null!;

    public static SceneObject Create()
    {
        var selection = new LanguageSelction();
        var group = new ToggleGroup();
        selection.arabicCk = CreateHalf("العربية", isArabic: true);
        selection.englishCk = CreateHalf("English", isArabic: false);
        return new Picture("Language")
        {
            Size = (440, Sizes.TouchTarget),
            Colour = Colours.PaleBlue,
            CornerRadius = Sizes.TouchTarget / 2,
            Components = [selection, group],
            Children = [selection.englishCk, selection.arabicCk],
        };

        Toggle CreateHalf(string name, bool isArabic)
        {
            // Lets clicks through to the half beneath it. Its radius is smaller by the 6 of its
            // inset, so its curve runs parallel to the outer one.
            var highlight = new Picture("chosen")
            {
                Placement = Placement.Fill(6, 6, 6, 6),
                Colour = Colours.CardBackground,
                CornerRadius = Sizes.TouchTarget / 2 - 6,
                AcceptsClicks = false,
            };
            var half = new Toggle(name)
            {
                // the right half of the switch for Arabic, the left half for English
                Placement = new((isArabic ? .5 : 0, 0), (isArabic ? 1 : .5, 1), (.5, .5), (0, 0), (0, 0)),
                Colour = "",
                CornerRadius = Sizes.TouchTarget / 2,
                CheckMark = highlight,
                Children = [highlight, Widgets.Label(name, Sizes.FontSize, Colours.Blue, bold: true)],
            };
            // Exactly one half starts switched on: if the language is English, Arabic gets true ==
            // false, so off, and English false == false, so on.
            half.SetWithoutNotifying(isArabic == Language.IsArabic);
            half.Group = group;
            return half;
        }
    }

    protected override void OnStart() => arabicCk.Toggled.Add(setLanguage);

    public void setLanguage()
    {
        Language.SetLanguage(arabicCk.IsOn);
        // Without a stage or a scene name the language is still set, but nothing is reloaded.
        if (Owner.Stage is { SceneName: not "" } stage)
            stage.LoadScene(stage.SceneName);
    }
}
