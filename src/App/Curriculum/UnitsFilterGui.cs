using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Staff and parents choose the grade whose units they look at. The one of last time stands out.</summary>
public static class UnitsFilterGui
{
    const string gradeidKey = "GradeIdKey";

    public static SceneObject Make() =>
        new Picture("Canvas")
        {
            Colour = Colours.Background,
            Children =
            [
                Header("ChooseGrade", () => Screens.Open(Screens.Home)),
                new SceneObject("Room")
                {
                    At = Place.Fill(Sizes.Margin, 40, Sizes.Margin, Sizes.Header),
                    Children = [Tiles([.. Terms.Grades.Select(Grade)]).Placed(Place.Fill())],
                },
            ],
        };

    public static string LastGrade => NumberText.Of(Preferences.Number(gradeidKey));

    static SpecialButton Grade(string grade)
    {
        var isLast = LastGrade == grade;
        return Tile("grade" + grade, Number(grade), () => Open(grade))
            .With(tile => (tile.Colour, tile.Border) = isLast ? (Colours.PaleBlue, Colours.Blue) : (tile.Colour, tile.Border));
    }

    /// <summary>The grade as a large number, which is found faster than words.</summary>
    static Picture Number(string grade) =>
        new()
        {
            Colour = Colours.Blue,
            Radius = 55,
            TakesClicks = false,
            Children = [Label(grade, 70, "#FFFFFF", bold: true)],
        };

    static void Open(string grade)
    {
        SignedIn.Grade = grade;
        SignedIn.PupilId = SignedIn.Account.Id; // no pupil is chosen here, so the account stands for one
        SignedIn.IsOnTour = SignedIn.Type == AccountType.Family;
        Preferences.Set(gradeidKey, RememberMe.remember ? int.Parse(grade, NumberText.Culture) : 0);
        Screens.Open(Screens.Units);
    }
}
