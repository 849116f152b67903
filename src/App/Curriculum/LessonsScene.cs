using static Vantoq.Common.Widgets;

namespace Vantoq.App;

public static class LessonsScene
{
    public static SceneObject Make() =>
        CurriculumScreen
            .Make(new LessonGui { backTransition = { scene = Screens.Units } }, "Lessons", "nolessons")
            .Configure(canvas =>
            {
                if (LessonGui.unitName != "")
                    TextLocaliser.ReplaceWithLiteral(canvas.Find("Header")!.Find<Text>()!, LessonGui.unitName);
            });
}

static class LessonItem
{
    const double PlayIconWidth = 185,
        Height = 240,
        HeightWithButtons = 264,
        ButtonWidth = 232,
        Gap = 14;

    /// <summary>Creates the row of a lesson, with the pupil's result and the buttons for the user.</summary>
    /// <param name="closedText">The text that says who has closed the lesson; empty if it is open.</param>
    /// <param name="isNext">Whether the pupil should continue with this lesson.</param>
    /// <param name="onShowPupils">Opens the report on a teacher's pupils; null for other users, and if the lesson isn't published.</param>
    /// <param name="onPrepare">Opens the skills that the lesson requires; null if it requires none, or if the school uses no preparations.</param>
    /// <param name="onDownload">Downloads new drawings for the lesson; null if there are none.</param>
    /// <param name="pupilProgress">How many of a teacher's pupils have practised the lesson, and their average.</param>
    public static SceneObject Make(
        LessonRow lesson,
        string closedText,
        bool isNext,
        Action<LessonRow> onStart,
        Action<LessonRow> onShowPractices,
        Action? onShowPupils = null,
        Action? onPrepare = null,
        Action? onDownload = null,
        PupilProgressRow? pupilProgress = null
    )
    {
        var statusTerm = lesson.State switch
        {
            PublishState.ComingSoon => "soon",
            PublishState.Hidden => "HiddenLesson",
            _ => CurrentUser.IsStaff ? "" : closedText,
        };
        var isClosed = statusTerm != "" && statusTerm == closedText; // the school has closed the lesson; the pupil's earlier result is still shown
        // teachers can open lessons that the school has closed for pupils
        var isOpen = statusTerm == "" || CurrentUser.IsStaff || CurrentUser.IsTeacher && isClosed;
        var hasResult = (statusTerm == "" || isClosed) && lesson.QuestionCount > 0;
        var buttons = CreateButtons(onShowPupils, onPrepare, lesson.HasPreparation ? "GetReady" : "Skills", onDownload).ToList();
        // the result's button gets a line of its own, because the teacher's buttons leave no room beside them
        var extraHeight = hasResult && onShowPupils != null ? Sizes.TouchTarget + Gap : 0;
        var row = new SpecialButton("Lesson" + lesson.Id)
        {
            Size = (0, (hasResult || buttons.Count > 0 ? HeightWithButtons : Height) + extraHeight),
            DelayNextClick = true,
            Interactable = isOpen,
            OnPress = () => onStart(lesson),
        }.WithCardStyle();
        row.FadesWhenDisabled = !hasResult && buttons.Count == 0; // a disabled row with buttons isn't faded, because the buttons still work
        row.Add(
            Label(Terms.Get(lesson.NameKey), 46, bold: true, align: LayoutDirection.AlignStart)
                .WithPlacement(TextPlacement(row, 18, 68))
                .Configure(label => label.MaxFontSize = 46)
        );
        var description = isClosed
            ? Label(TextLocaliser.Translate(statusTerm), 38, Colours.Orange, bold: true, align: LayoutDirection.AlignStart)
            : Label(Terms.Get(lesson.DescriptionKey), 38, Colours.Muted, align: LayoutDirection.AlignStart);
        row.Add(description.WithPlacement(TextPlacement(row, 84, 56)).Configure(label => label.MaxFontSize = 38));
        var buttonOffset = hasResult && extraHeight == 0 ? ButtonWidth + Gap : 0;
        foreach (var button in buttons)
        {
            row.Add(button.WithPlacement(ButtonPlacement(row, buttonOffset, button.Size.X)));
            buttonOffset += button.Size.X + Gap;
        }
        if (isOpen)
            AddPlayIcon(row, lesson, isNext);
        if (hasResult)
            AddResult(row, lesson, onShowPractices, PlayIconWidth + (extraHeight == 0 ? buttonOffset : ButtonWidth + Gap), extraHeight);
        else if (statusTerm != "" && !isClosed)
            row.Add(
                TranslatedText(statusTerm, 36, Colours.Orange, bold: true, align: LayoutDirection.AlignStart)
                    .WithPlacement(TextPlacement(row, row.Size.Y - 84, 56))
            );
        else if (onShowPupils == null)
            row.Add(
                TranslatedText("notyet", 38, Colours.Muted, align: LayoutDirection.AlignStart)
                    .WithPlacement(TextPlacement(row, row.Size.Y - 84, 56))
            );
        if (onShowPupils != null && pupilProgress is { PupilCount: > 0 })
            AddPupilProgress(row, pupilProgress, PlayIconWidth + buttonOffset);
        return row;
    }

    /// <summary>Adds texts for teachers: how many pupils have practised the lesson, and their average.</summary>
    static void AddPupilProgress(SceneObject row, PupilProgressRow pupilProgress, double endMargin)
    {
        void AddText(string term, double distanceFromTop, string colour, params IEnumerable<int> values) =>
            row.Add(
                Label(
                        Terms.Format(term, [.. values.Select(value => NumberText.Format(value))]),
                        Sizes.SmallFontSize,
                        colour,
                        bold: true,
                        align: LayoutDirection.AlignStart
                    )
                    .WithPlacement(TextPlacement(row, distanceFromTop, 54, endMargin))
                    .Configure(text => (text.MaxFontSize, text.Wraps) = (Sizes.SmallFontSize, false))
            );
        if (pupilProgress.AverageMark is not { } average)
        {
            AddText("PupilsPractised", row.Size.Y - 84, Colours.Muted, 0, pupilProgress.PupilCount);
            return;
        }
        AddText("PupilsPractised", row.Size.Y - 120, Colours.Blue, pupilProgress.PractisedPupilCount, pupilProgress.PupilCount);
        AddText("UnitAverage", row.Size.Y - 68, Colours.ForMark(average), average);
    }

    static IEnumerable<SpecialButton> CreateButtons(Action? onShowPupils, Action? onPrepare, string prepareTerm, Action? onDownload)
    {
        if (onShowPupils != null)
            yield return CreateTextButton("Pupils", "Pupils", onShowPupils);
        if (onPrepare != null)
            yield return CreateTextButton("Prepare", prepareTerm, onPrepare);
        if (onDownload != null)
            yield return IconButton("export", onDownload).Configure(button => button.Name = "Download");
    }

    /// <summary>Creates a button with a text instead of an icon.</summary>
    static SpecialButton CreateTextButton(string name, string term, Action onPress) =>
        new(name)
        {
            Size = (ButtonWidth, Sizes.TouchTarget),
            Colour = Colours.PaleBlue,
            CornerRadius = Sizes.TouchTarget / 2,
            OnPress = onPress,
            Children = [TranslatedText(term, Sizes.SmallFontSize, Colours.Blue, bold: true)],
        };

    static Placement TextPlacement(SceneObject row, double distanceFromTop, double height, double endMargin = 190) =>
        LayoutDirection.Fill(40, row.Size.Y - distanceFromTop - height, endMargin, distanceFromTop);

    /// <summary>The place for a button in the row's lower part. The offset is its distance from the play icon.</summary>
    static Placement ButtonPlacement(SceneObject row, double buttonOffset, double width, double extraHeight = 0) =>
        LayoutDirection.AtEnd(PlayIconWidth + buttonOffset, width, Sizes.TouchTarget, 64 + extraHeight - row.Size.Y / 2);

    static void AddPlayIcon(SceneObject row, LessonRow lesson, bool isNext)
    {
        var points = CurrentUser.CanCollectPoints ? lesson.EarnedPoints : null;
        row.Add(CurriculumScreen.CreatePlayIcon(isNext).WithPlacement(LayoutDirection.AtEnd(40, 116, 116, points == null ? 0 : 26)));
        if (points is { } earnedPoints)
        {
            row.Add(
                Label(
                        $"{Math.Min(earnedPoints, PointsRule.MaxPointsPerPeriod)}/{PointsRule.MaxPointsPerPeriod}",
                        Sizes.SmallFontSize,
                        Colours.Orange,
                        bold: true
                    )
                    .WithPlacement(LayoutDirection.AtEnd(68, 112, 54, -74))
            );
            row.Add(Icon("star", Colours.Orange).WithPlacement(LayoutDirection.AtEnd(26, 40, 40, -72)));
        }
    }

    static void AddResult(SceneObject row, LessonRow lesson, Action<LessonRow> onShowPractices, double endMargin, double extraHeight)
    {
        var bar = row.Add(new ProgressBar().WithPlacement(TextPlacement(row, 162, 28, endMargin)));
        bar.ShowScore(lesson.RightAnswerCount, lesson.QuestionCount);
        row.Add(
            Label(
                    TimeText.Date(Times.Parse(lesson.LastPracticeTime)),
                    Sizes.SmallFontSize,
                    Colours.Muted,
                    align: LayoutDirection.AlignStart
                )
                .WithPlacement(TextPlacement(row, 198, 54, endMargin))
        ).Name = "LastPractice";
        row.Add(
            new SpecialButton("Practices")
            {
                Placement = ButtonPlacement(row, 0, ButtonWidth, extraHeight),
                Colour = Colours.PaleBlue,
                CornerRadius = Sizes.TouchTarget / 2,
                DelayNextClick = true,
                OnPress = () => onShowPractices(lesson),
                Children =
                [
                    Icon("eye", Colours.Blue).WithPlacement(LayoutDirection.AtStart(36, 48, 48)),
                    Label(
                            $"{lesson.RightAnswerCount}/{lesson.QuestionCount}",
                            Sizes.SmallFontSize,
                            bar.BarColour,
                            bold: true,
                            align: LayoutDirection.AlignStart
                        )
                        .WithPlacement(LayoutDirection.Fill(98, 0, 16)),
                ],
            }
        );
    }
}
