using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The screen on which staff and parents choose the grade whose units they want to see. The last chosen grade is highlighted if the program may
/// remember the user's login.
/// </summary>
public static class UnitsFilterGui
{
    /// <summary>The settings key for the last chosen grade.</summary>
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
                    Placement = Placement.Fill(Sizes.Margin, 40, Sizes.Margin, Sizes.HeaderHeight),
                    Children = [Tiles([.. Terms.GradeNumbers.Select(CreateGradeTile)]).WithPlacement(Placement.Fill())],
                },
            ],
        };

    public static string LastChosenGrade => NumberText.Format(Preferences.GetNumber(gradeidKey));

    static SpecialButton CreateGradeTile(string grade)
    {
        var isLastChosen = LastChosenGrade == grade;
        return Tile("grade" + grade, CreateGradeNumber(grade), () => OpenGrade(grade))
            .Configure(tile =>
                (tile.Colour, tile.BorderColour) = isLastChosen ? (Colours.PaleBlue, Colours.Blue) : (tile.Colour, tile.BorderColour)
            );
    }

    /// <summary>Creates the large number of the grade on a tile.</summary>
    static Picture CreateGradeNumber(string grade) =>
        new()
        {
            Colour = Colours.Blue,
            CornerRadius = 55,
            AcceptsClicks = false,
            Children = [Label(grade, 70, "#FFFFFF", bold: true)],
        };

    static void OpenGrade(string grade)
    {
        CurrentUser.Grade = grade;
        CurrentUser.PupilId = CurrentUser.Account.Id; // no pupil is selected on this screen, so practices are stored for the user's own account
        CurrentUser.IsBrowsingLessons = CurrentUser.Type == AccountType.Family;
        Preferences.Set(gradeidKey, RememberMe.remember ? int.Parse(grade, NumberText.Culture) : 0);
        Screens.Open(Screens.Units);
    }
}
