using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// The exercise: above how far the pupil has come, in the middle the question and the ways to answer it, at the bottom the
/// one button to go on. Questions and answer methods put their parts into the areas named here; <see cref="QuestionLayout"/> places them.
/// </summary>
public static class ExerciseScene
{
    public const double TopHeight = 200,
        BottomHeight = 196;

    public static SceneObject Make() => Make(ExerciseSceneMode.Opened);

    public static SceneObject Make(ExerciseSceneMode exercise)
    {
        var main = new TheMain { exercise = exercise };
        return main.canvas = new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [main, new KeepsTyping(main)],
            Children = [Middle(main), Bottom(main), Top(main), Feedback(main), LoadingCanvas(out main.CanvasForLoading)],
        };
    }

    /// <summary>The question area alone, to put where it is wanted; <see cref="TheMain.ShowAlone"/> fills it.</summary>
    public static SceneObject MakePreview(out TheMain main)
    {
        main = new TheMain { exercise = new Preview() };
        return main.canvas = new SceneObject("Preview") { Components = [main], Children = [Middle(main).Placed(Place.Fill())] };
    }

    static SceneObject Top(TheMain main) =>
        new("Top")
        {
            At = new((0, 1), (1, 1), (.5, 1), (0, 0), (-2 * Sizes.Margin, TopHeight)),
            Children =
            [
                main.quitButt = IconButton("close", main.areYouSureToQuit, Colours.Faint, Colours.Field)
                    .Placed(Side.Start(0, Sizes.Touch, Sizes.Touch, 28))
                    .With(button =>
                    {
                        (button.Name, button.IsTabStop) = ("quitButton", false); // Tab leads from the last answer to the button that goes on, not here
                        button.Attach(main.exitTransition = new SceneTransition());
                        button.Attach(new EscapeKey());
                    }),
                // a question that seems wrong can be reported
                IconButton("report", () => Popup.Show(HelpForm(main.Asked)), Colours.Faint, Colours.Field)
                    .Placed(Side.Start(Sizes.Touch + 20, Sizes.Touch, Sizes.Touch, 28))
                    .With(button => (button.Name, button.Active) = ("help", !SceneTransitionsMgr.hideHelp)),
                main.questionsCount = Label("", Sizes.Text, bold: true).Placed(Place.Centre(0, 28, 560, Sizes.Touch)),
                main.qusid = new QusIDObjectChildren(main) { At = Place.Centre(0, 0, 620, Sizes.Touch), Active = false },
                main.timer = Label("", Sizes.Text, Colours.Faint, bold: true, align: Side.AtEnd).Placed(Side.End(0, 180, Sizes.Touch, 28)),
                main.progress = new PracticeProgress
                {
                    At = new((0, 0), (1, 0), (.5, 0), (0, 28 - PracticeProgress.Around), (0, PracticeProgress.Outside)),
                },
            ],
        };

    static SceneObject Middle(TheMain main)
    {
        var layout = new QuestionLayout();
        return new("Question")
        {
            At = Place.Fill(Sizes.Margin, BottomHeight, Sizes.Margin, TopHeight),
            Components = [main.layout = layout],
            Children =
            [
                layout.card = new Picture("Card") { TakesClicks = false }.AsCard(),
                main.textQuestionTMP = main.texObj = layout.text = Label("").With(text => text.Name = "questionText"),
                // Pictures and figures that belong to the question, and whatever is drawn or answered in them. Their sizes are kept in
                // proportion: draw for a width of up to 900. Several stand one below the other, repeated ones in a grid.
                Area(main.textQuestion = new SceneObject("figures"), layout.figures)
                    .With(area =>
                        area.Attach(
                            new Grid
                            {
                                Enabled = false,
                                FitHeight = true,
                                Align = Align.Centre,
                            }
                        )
                    ),
                // Tables and charts that all questions share; each hides itself until a question shows it.
                Area(main.sharedWidgets = SharedWidgets(main), layout.figures),
                // Widgets to answer in: a question's own with its boxes, or what an answer method builds. They are stacked and kept in proportion.
                Area(main.AnsParents = new SceneObject("answerArea"), layout.figures),
                // A typed answer, and below it the right one when that is shown.
                Area(TypedAnswer(main), layout.figures),
                // Up to four choices.
                layout.choices = main.buttonsGUI =
                    AnswerButtonsGUI.Make(main.chooseButtons).With(choices => choices.Attach(new CanvasGroup())),
            ],
        };
    }

    static SceneObject SharedWidgets(TheMain main)
    {
        SceneObject[] widgets =
        [
            main.chart = SquaredPaper.Make("chart", main.choosePoints),
            main.table2Columns = new NumberTable("table2Columns", 2),
            main.table2ColumnsAns = new NumberTable("table2ColumnsAns", 2, forRightAnswers: true),
            main.table3Columns = new NumberTable("table3Columns", 3),
            main.table3ColumnsAns = new NumberTable("table3ColumnsAns", 3, forRightAnswers: true),
        ];
        foreach (var widget in widgets)
            (widget.Active, widget.Width) = (false, 900);
        return new("sharedWidgets") { Children = widgets };
    }

    static SceneObject TypedAnswer(TheMain main)
    {
        main.txtAnswerObj = AnswerBox.Make("txtAnswer", 620, 150).Hide();
        main.txtAnswerObj.Hint = Localised.Words("YourAnswer");
        main.txtAnswerObjSecond = AnswerBox.Make("txtAnswerSecond", 620, 150).Hide();
        return new("typedAnswer") { Children = [main.txtAnswerObj, main.txtAnswerObjSecond] };
    }

    /// <summary>Holds what is put into it one below the other, each in its own size.</summary>
    static SceneObject Area(SceneObject area, List<SceneObject> among)
    {
        area.Size = (QuestionLayout.Width, 0);
        area.Attach(
            new Column
            {
                FitHeight = true,
                ChildWidth = false,
                Spacing = (0, 30),
            }
        );
        area.Attach(new CanvasGroup());
        among.Add(area);
        return area;
    }

    static SceneObject Feedback(TheMain main)
    {
        main.correctUI = CorrectUI.Make(TopHeight, out var panel);
        return panel;
    }

    static SceneObject Bottom(TheMain main)
    {
        SpecialButton back = SecondButton("ThePrevious", main.backQuestion).Hide(),
            solution = SecondButton("HowToSolve", main.SolutionPopupOpen, Colours.Purple)
                .Hide()
                .With(button =>
                    button.Attach(
                        new Animator
                        {
                            First = "PulseAndShine",
                            States = { ["PulseAndShine"] = Motion.Scale(.5, (1, 1), from: (.8, .8)) with { Ease = Motion.EaseOutBack } },
                        }
                    )
                ),
            // a double click on "next" must not mark the next question
            next = MainButton("CheckAnswer", main.nextButton).With(button => button.waitSecondsAfterClick = .5);
        (main.backButton, main.solutionBtn, main.nextButt) = (back, solution, next);
        back.Neighbours = solution.Neighbours = next.Neighbours = [back, solution, next];
        return new Picture("Bottom")
        {
            Colour = "",
            At = new((0, 0), (1, 0), (.5, 0), (0, 34), (-2 * Sizes.Margin, Sizes.Button)),
            Components = [Side.Row(24)],
            Children = [back, solution, next],
        };
    }

    /// <summary>
    /// Puts the caret back into its box after a press elsewhere, such as one that moves a protractor. What opens over the question has the keys first.
    /// </summary>
    sealed class KeepsTyping(TheMain main) : Component, IPointerClick, IDragEnd
    {
        public void DragEnd(Pointer pointer) => TypeOn();

        public void PointerClick(Pointer pointer)
        {
            if (pointer.Over is not InputField)
                TypeOn();
        }

        void TypeOn()
        {
            if (Object.Stage?.TopPopup == null)
                main.FocusBox();
        }
    }
}
