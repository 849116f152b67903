namespace Vantoq.Common;

/// <summary>The switch between Arabic and English. The scene is then shown anew, since its parts stand mirrored.</summary>
public sealed class LanguageSelction : Component
{
    public Toggle arabicCk = null!,
        englishCk = null!;

    public static SceneObject Make()
    {
        var selection = new LanguageSelction();
        var group = new ToggleGroup();
        selection.arabicCk = Half("العربية", isArabic: true);
        selection.englishCk = Half("English", isArabic: false);
        return new Picture("Language")
        {
            Size = (440, Sizes.Touch),
            Colour = Colours.PaleBlue,
            Radius = Sizes.Touch / 2,
            Components = [selection, group],
            Children = [selection.englishCk, selection.arabicCk],
        };

        Toggle Half(string name, bool isArabic)
        {
            var chosen = new Picture("chosen")
            {
                At = Place.Fill(6, 6, 6, 6),
                Colour = Colours.Card,
                Radius = Sizes.Touch / 2 - 6,
                TakesClicks = false,
            };
            var half = new Toggle(name)
            {
                At = new((isArabic ? .5 : 0, 0), (isArabic ? 1 : .5, 1), (.5, .5), (0, 0), (0, 0)),
                Colour = "",
                Radius = Sizes.Touch / 2,
                Mark = chosen,
                Children = [chosen, Parts.Label(name, Sizes.Text, Colours.Blue, bold: true)],
            };
            half.SetQuietly(isArabic == Language.IsArabic);
            half.Group = group;
            return half;
        }
    }

    protected override void Start() => arabicCk.Switched.Add(setLanguage);

    public void setLanguage()
    {
        Language.Choose(arabicCk.On);
        if (Object.Stage is { SceneName: not "" } stage)
            stage.Load(stage.SceneName);
    }
}
