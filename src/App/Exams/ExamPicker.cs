using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup in which an exam's author picks questions from the exam's lessons.</summary>
static class ExamPicker
{
    /// <param name="countInOtherSections">The number of questions in the exam's other sections.</param>
    /// <param name="totalCount">The number of questions that the whole exam is to have.</param>
    public static void Open(
        IReadOnlyList<ExamChoice> offeredChoices,
        IReadOnlyList<ExamChoice> initialPicks,
        int countInOtherSections,
        int totalCount,
        Action<IReadOnlyList<ExamChoice>> onDone
    )
    {
        var countLabel = Label("", Sizes.SmallFontSize);
        Dictionary<ExamChoice, string> methodsByChoice = [];
        SearchableList<ExamChoice> list = null!;
        list = new(
            new()
            {
                Term = "ExamOffered",
                MaxSentenceLines = 2,
                IsForPicking = true,
                KeepsOrder = true,
                SearchTextOf = choice => choice.FullText,
                EmptyListTerm = "ExamSectionEmpty",
                EmptyListIllustration = "books",
                ContentOf = choice => new(choice.SummaryLine, LayoutDirection.JoinTexts(choice.Topic, choice.LevelName)),
                Filters =
                [
                    new("ExamAllLessons", choice => choice.LessonName) { SortKeyOf = choice => choice.LessonPosition },
                    new("AllLevels", choice => choice.LevelName) { SortKeyOf = choice => choice.Level },
                    new("AllSkills", choice => choice.SkillName),
                    new("AllAnswerWays", choice => AnswerMethodGroups.TermsOf(choice.Methods).Select(TextLocaliser.Translate)),
                ],
                OnPreview = OpenPreview,
            }
        );
        list.PicksChanged.Add(() =>
            methodsByChoice = list.PickedItems.ToDictionary(
                choice => choice,
                choice => methodsByChoice.GetValueOrDefault(choice) ?? StoredMethodsFor(choice)
            )
        );
        list.PicksChanged.Add(ShowCount);
        list.ShowItems(offeredChoices);
        list.PickedItems = initialPicks;
        SceneObject popup = null!;
        popup = Popup.Show(FullScreenPopup("ExamPickQuestions", () => Close(popup), list, countLabel, PrimaryButton("PickerDone", Finish)));

        void OpenPreview(ExamChoice choice)
        {
            var pick = (choice with { ChosenMethods = StoredMethodsFor(choice) }).Pick;
            ExamQuestionPreview.Open(pick, onNewValues: values =>
            {
                choice.Values.Value = values;
                list.Refresh();
            });
        }
        void Finish()
        {
            Close(popup);
            onDone([.. list.PickedItems.Select(choice => choice with { ChosenMethods = methodsByChoice[choice] })]);
        }

        // if the list is filtered by an answer method, questions picked from it allow only this method
        string StoredMethodsFor(ExamChoice choice) =>
            AnswerMethodGroups.ToStoredMethods(
                AnswerMethodGroups
                    .TermsOf(choice.Methods)
                    .FirstOrDefault(term => TextLocaliser.Translate(term) == list.ChosenOptionOf("AllAnswerWays")),
                choice.Methods
            );

        void ShowCount()
        {
            var pickedCount = countInOtherSections + list.PickedItems.Count;
            countLabel.Value =
                pickedCount > totalCount
                    ? Terms.Format("ExamPickedMore", NumberText.Format(pickedCount), NumberText.Format(totalCount))
                    : Terms.Format("ExamPicked", NumberText.Format(pickedCount), NumberText.Format(totalCount));
            countLabel.Colour = Colours.ForText(
                pickedCount > totalCount ? Colours.Red
                : pickedCount == totalCount ? Colours.Green
                : Colours.Muted
            );
        }
    }
}
