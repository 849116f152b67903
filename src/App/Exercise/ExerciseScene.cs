using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// Creates the exercise scene: a top bar with the progress, the question with its answer widgets, and a bar of buttons at the bottom. Questions and
/// answer methods add their widgets to the areas of the middle part, which <see cref="QuestionLayout"/> arranges.
/// </summary>
public static class ExerciseScene
{
    public const double TopHeight = 200,
        BottomHeight = 196;

    public static SceneObject Make() => Make(ExerciseSceneMode.Current);

    public static SceneObject Make(ExerciseSceneMode exercise)
    {
        var questionScreen = new TheMain { exercise = exercise };
        return questionScreen.canvas = new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [questionScreen, new FocusKeeper(questionScreen)],
            Children =
            [
                CreateQuestionArea(questionScreen),
                CreateButtonBar(questionScreen),
                CreateTopBar(questionScreen),
                CreateFeedback(questionScreen),
                ScreenLoadingPanel(out questionScreen.CanvasForLoading),
            ],
        };
    }

    /// <summary>
    /// Creates only the question area, for previews on other screens. <see cref="TheMain.ShowSingleQuestion"/> shows a question in it.
    /// </summary>
    public static SceneObject MakePreview(out TheMain questionScreen)
    {
        questionScreen = new TheMain { exercise = new QuestionPreview() };
        return questionScreen.canvas = new SceneObject("Preview")
        {
            Components = [questionScreen],
            Children = [CreateQuestionArea(questionScreen).WithPlacement(Placement.Fill())],
        };
    }

    static SceneObject CreateTopBar(TheMain questionScreen) =>
        new("Top")
        {
            Placement = new((0, 1), (1, 1), (.5, 1), (0, 0), (-2 * Sizes.Margin, TopHeight)),
            Children =
            [
                questionScreen.quitButt = IconButton("close", questionScreen.areYouSureToQuit, Colours.Muted, Colours.FieldBackground)
                    .WithPlacement(LayoutDirection.AtStart(0, Sizes.TouchTarget, Sizes.TouchTarget, 28))
                    .Configure(button =>
                    {
                        // the Tab key skips the quit button, so that it leads from the last answer to the main button
                        (button.Name, button.IsTabStop) = ("quitButton", false);
                        button.Attach(questionScreen.exitTransition = new SceneTransition());
                        button.Attach(new PressedByEscape());
                    }),
                // opens a form in which pupils can report a mistake in the question
                IconButton("report", () => Popup.Show(HelpForm(questionScreen.ShownQuestion)), Colours.Muted, Colours.FieldBackground)
                    .WithPlacement(LayoutDirection.AtStart(Sizes.TouchTarget + 20, Sizes.TouchTarget, Sizes.TouchTarget, 28))
                    .Configure(button => (button.Name, button.Active) = ("help", !SceneTransitionsMgr.hideHelp)),
                questionScreen.questionsCount = Label("", Sizes.FontSize, bold: true)
                    .WithPlacement(Placement.Centre(0, 28, 560, Sizes.TouchTarget)),
                questionScreen.qusid = new QusIDObjectChildren(questionScreen)
                {
                    Placement = Placement.Centre(0, 0, 620, Sizes.TouchTarget),
                    Active = false,
                },
                questionScreen.timer = Label("", Sizes.FontSize, Colours.Muted, bold: true, align: LayoutDirection.AlignEnd)
                    .WithPlacement(LayoutDirection.AtEnd(0, 180, Sizes.TouchTarget, 28)),
                questionScreen.progressBar = new ExerciseProgressBar
                {
                    Placement = new((0, 0), (1, 0), (.5, 0), (0, 28 - ExerciseProgressBar.RingGap), (0, ExerciseProgressBar.OuterHeight)),
                },
            ],
        };

    static SceneObject CreateQuestionArea(TheMain questionScreen)
    {
        var layout = new QuestionLayout();
        return new("Question")
        {
            Placement = Placement.Fill(Sizes.Margin, BottomHeight, Sizes.Margin, TopHeight),
            Components = [questionScreen.layout = layout],
            Children =
            [
                layout.card = new Picture("Card") { AcceptsClicks = false }.WithCardStyle(),
                questionScreen.textQuestionTMP =
                    questionScreen.texObj =
                    layout.text =
                        Label("").Configure(text => text.Name = "questionText"),
                // The question's pictures and figures, including those in which pupils answer. They are drawn for a width of up to 900, and scaled to
                // fit the screen. Several figures are arranged below each other, or in the grid if a question enables it.
                AddStackedArea(questionScreen.textQuestion = new SceneObject("figures"), layout.figures)
                    .Configure(area =>
                        area.Attach(
                            new Grid
                            {
                                Enabled = false,
                                FitsHeightToChildren = true,
                                Align = Align.Centre,
                            }
                        )
                    ),
                // Tables and charts that all questions share. They are hidden until a question shows one.
                AddStackedArea(questionScreen.sharedWidgets = CreateSharedWidgets(questionScreen), layout.figures),
                // The answer widgets that a question or an answer method creates, such as tables with boxes.
                AddStackedArea(questionScreen.AnsParents = new SceneObject("answerArea"), layout.figures),
                // The box for a typed answer, and a second box below it that shows the right answer.
                AddStackedArea(CreateTypedAnswer(questionScreen), layout.figures),
                // The buttons of a multiple-choice question, up to four.
                layout.choices = questionScreen.buttonsGUI =
                    AnswerButtonsGUI.Make(questionScreen.chooseButtons).Configure(choices => choices.Attach(new CanvasGroup())),
            ],
        };
    }

    static SceneObject CreateSharedWidgets(TheMain questionScreen)
    {
        SceneObject[] widgets =
        [
            questionScreen.chart = SquaredPaper.Make("chart", questionScreen.choosePoints),
            questionScreen.table2Columns = new NumberTable("table2Columns", 2),
            questionScreen.table2ColumnsAns = new NumberTable("table2ColumnsAns", 2, forRightAnswers: true),
            questionScreen.table3Columns = new NumberTable("table3Columns", 3),
            questionScreen.table3ColumnsAns = new NumberTable("table3ColumnsAns", 3, forRightAnswers: true),
        ];
        foreach (var widget in widgets)
            (widget.Active, widget.Width) = (false, 900);
        return new("sharedWidgets") { Children = widgets };
    }

    static SceneObject CreateTypedAnswer(TheMain questionScreen)
    {
        questionScreen.txtAnswerObj = AnswerBox.Make("txtAnswer", 620, 150).Hide();
        questionScreen.txtAnswerObj.Placeholder = TextLocaliser.Translate("YourAnswer");
        questionScreen.txtAnswerObjSecond = AnswerBox.Make("txtAnswerSecond", 620, 150).Hide();
        return new("typedAnswer") { Children = [questionScreen.txtAnswerObj, questionScreen.txtAnswerObjSecond] };
    }

    /// <summary>Makes an area arrange its children below each other in their own sizes, and adds it to the list of areas.</summary>
    static SceneObject AddStackedArea(SceneObject area, List<SceneObject> areas)
    {
        area.Size = (QuestionLayout.ContentWidth, 0);
        area.Attach(
            new Column
            {
                FitsHeightToChildren = true,
                ChildrenFillWidth = false,
                Spacing = (0, 30),
            }
        );
        area.Attach(new CanvasGroup());
        areas.Add(area);
        return area;
    }

    static SceneObject CreateFeedback(TheMain questionScreen)
    {
        questionScreen.correctUI = CorrectUI.Make(TopHeight, out var messagePanel);
        return messagePanel;
    }

    static SceneObject CreateButtonBar(TheMain questionScreen)
    {
        SpecialButton back = SecondaryButton("ThePrevious", questionScreen.backQuestion).Hide(),
            solution = SecondaryButton("HowToSolve", questionScreen.SolutionPopupOpen, Colours.Purple)
                .Hide()
                .Configure(button =>
                    button.Attach(
                        new Animator
                        {
                            InitialAnimation = "PulseAndShine",
                            Animations =
                            {
                                ["PulseAndShine"] = Motion.Scale(.5, (1, 1), fromScale: (.8, .8)) with { Ease = Motion.EaseOutBack },
                            },
                        }
                    )
                ),
            // ignores a second click within half a second, so that a double click doesn't also mark the next question
            next = PrimaryButton("CheckAnswer", questionScreen.nextButton).Configure(button => button.waitSecondsAfterClick = .5);
        (questionScreen.backButton, questionScreen.solutionBtn, questionScreen.nextButt) = (back, solution, next);
        back.AlternatingButtons = solution.AlternatingButtons = next.AlternatingButtons = [back, solution, next];
        return new Picture("Bottom")
        {
            Colour = "",
            Placement = new((0, 0), (1, 0), (.5, 0), (0, 34), (-2 * Sizes.Margin, Sizes.ButtonHeight)),
            Components = [LayoutDirection.Row(24)],
            Children = [back, solution, next],
        };
    }

    /// <summary>
    /// Gives the focus back to the answer box after a click elsewhere, for example on a protractor. Does nothing while a popup is open.
    /// </summary>
    sealed class FocusKeeper(TheMain questionScreen) : Component, IPointerClick, IDragEnd
    {
        public void OnDragEnd(Pointer pointer) => RestoreFocus();

        public void OnPointerClick(Pointer pointer)
        {
            if (pointer.HoveredObject is not InputField)
                RestoreFocus();
        }

        void RestoreFocus()
        {
            if (Owner.Stage?.TopPopup == null)
                questionScreen.FocusAnswerBox();
        }
    }
}
