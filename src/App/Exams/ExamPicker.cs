using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The questions of an exam's lessons, to tick those that it asks.</summary>
static class ExamPicker
{
    /// <param name="elsewhere">How many questions the exam's other sections hold.</param>
    /// <param name="asked">How many the exam asks in all.</param>
    public static void Open(
        IReadOnlyList<ExamChoice> offered,
        IReadOnlyList<ExamChoice> picked,
        int elsewhere,
        int asked,
        Action<IReadOnlyList<ExamChoice>> done
    )
    {
        var count = Label("", Sizes.SmallText);
        Dictionary<ExamChoice, string> ways = [];
        Listing<ExamChoice> list = null!;
        list = new(
            new()
            {
                Term = "ExamOffered",
                LinesOfSentence = 2,
                Picks = true,
                KeepsOrder = true,
                SearchText = choice => choice.Text,
                EmptyTerm = "ExamSectionEmpty",
                EmptyIllustration = "books",
                Row = choice => new(choice.Line, Side.Joined(choice.Topic, choice.LevelName)),
                Filters =
                [
                    new("ExamAllLessons", choice => choice.Lesson) { Order = choice => choice.Place },
                    new("AllLevels", choice => choice.LevelName) { Order = choice => choice.Level },
                    new("AllSkills", choice => choice.Skill),
                    new("AllAnswerWays", choice => AnswerMethodGroups.Of(choice.Methods).Select(Localised.Words)),
                ],
                Preview = OpenPreview,
            }
        );
        list.PicksChanged.Add(() =>
            ways = list.Picked.ToDictionary(choice => choice, choice => ways.GetValueOrDefault(choice) ?? WayOf(choice))
        );
        list.PicksChanged.Add(ShowCount);
        list.Show(offered);
        list.Picked = picked;
        SceneObject sheet = null!;
        sheet = Popup.Show(Sheet("ExamPickQuestions", () => Close(sheet), list, count, MainButton("PickerDone", Finish)));

        void OpenPreview(ExamChoice choice)
        {
            var pick = (choice with { Way = WayOf(choice) }).Pick;
            ExamQuestionPreview.Open(pick, seen: numbers =>
            {
                choice.Values.Value = numbers;
                list.Refresh();
            });
        }
        void Finish()
        {
            Close(sheet);
            done([.. list.Picked.Select(choice => choice with { Way = ways[choice] })]);
        }

        // a question that was found by a way to answer is to be answered in this way
        string WayOf(ExamChoice choice) =>
            AnswerMethodGroups.Write(
                AnswerMethodGroups.Of(choice.Methods).FirstOrDefault(way => Localised.Words(way) == list.ChosenIn("AllAnswerWays")),
                choice.Methods
            );

        void ShowCount()
        {
            var now = elsewhere + list.Picked.Count;
            count.Value =
                now > asked
                    ? Terms.Filled("ExamPickedMore", NumberText.Of(now), NumberText.Of(asked))
                    : Terms.Filled("ExamPicked", NumberText.Of(now), NumberText.Of(asked));
            count.Colour = Colours.Ink(
                now > asked ? Colours.Red
                : now == asked ? Colours.Green
                : Colours.Faint
            );
        }
    }
}
