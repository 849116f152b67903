/*
 * Lets the author tick questions in a searchable list and hands the picked ones back through a
 * callback, each with the answer methods it is limited to. Open builds everything, and its local
 * functions share the list, the popup and a dictionary of methods by question. Each change of the
 * picks first updates that dictionary and then the count label. Only Finish calls onDone; leaving
 * the popup in another way returns nothing.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup in which an exam's author picks questions from the exam's lessons.</summary>
static class ExamPicker
{
    /// <param name="countInOtherSections">The number of questions in the exam's other sections.</param>
    /// <param name="totalCount">The number of questions that the whole exam is to have.</param>
    public static void Open(
        IReadOnlyList<SelectableQuestion> offeredQuestions,
        IReadOnlyList<SelectableQuestion> initialPicks,
        int countInOtherSections,
        int totalCount,
        Action<IReadOnlyList<SelectableQuestion>> onDone
    )
    {
        var countLabel = Label("", Sizes.SmallFontSize);
        Dictionary<SelectableQuestion, string> methodsByQuestion = [];
        SearchableList<SelectableQuestion> list = null!;
        list = new(
            new()
            {
                Term = "ExamOffered",
                MaxSentenceLines = 2,
                IsForPicking = true,
                KeepsOrder = true,
                SearchTextOf = question => question.FullText,
                EmptyListTerm = "ExamSectionEmpty",
                EmptyListIllustration = "books",
                ContentOf = question => new(question.SummaryLine, LayoutDirection.JoinTexts(question.Topic, question.DifficultyName)),
                Filters =
                [
                    new("ExamAllLessons", question => question.LessonName) { SortKeyOf = question => question.LessonPosition },
                    new("AllLevels", question => question.DifficultyName) { SortKeyOf = question => question.Difficulty },
                    new("AllSkills", question => question.SkillName),
                    new("AllAnswerWays", question => AnswerMethodGroups.GroupTermsOf(question.Methods).Select(TextLocaliser.Translate)),
                ],
                OnPreview = OpenPreview,
            }
        );
        // A question that stays picked keeps the methods it got when it was picked, even if the
        // filter has changed since. Only newly picked ones take them from the current filter. An
        // empty text counts as a stored value here, because only null leads to StoredMethodsFor.
        list.PicksChanged.Add(() =>
            methodsByQuestion = list.PickedItems.ToDictionary(
                question => question,
                question => methodsByQuestion.GetValueOrDefault(question) ?? StoredMethodsFor(question)
            )
        );
        // Both handlers are added before the initial picks are set below, because Finish needs a
        // dictionary entry for every picked question.
        list.PicksChanged.Add(ShowCount);
        list.ShowItems(offeredQuestions);
        list.PickedItems = initialPicks;
        SceneObject popup = null!;
        popup = Popup.Show(FullScreenPopup("ExamPickQuestions", ConfirmAndClose, list, countLabel, PrimaryButton("PickerDone", Finish)));

        void OpenPreview(SelectableQuestion question)
        {
            // The copy shares its LazyValues object with the listed question, so both have the
            // same numbers.
            var pick = (question with { ChosenMethods = StoredMethodsFor(question) }).Pick;
            ExamQuestionPreview.Open(pick, onNewValues: values =>
            {
                // Changes the numbers inside the shared object, so the question stays equal to
                // itself as a dictionary key and as a pick.
                question.Values.Value = values;
                list.Refresh();
            });
        }
        void ConfirmAndClose()
        {
            // The comparison depends on order: the same questions picked in another order also
            // lead to the confirmation.
            if (list.PickedItems.SequenceEqual(initialPicks))
                Close(popup);
            else
                ConfirmLeaving(() => Close(popup));
        }
        void Finish()
        {
            Close(popup);
            onDone([.. list.PickedItems.Select(question => question with { ChosenMethods = methodsByQuestion[question] })]);
        }

        // if the list is filtered by an answer method, questions picked from it allow only this method
        string StoredMethodsFor(SelectableQuestion question) =>
            AnswerMethodGroups.ToStoredMethods(
                AnswerMethodGroups
                    .GroupTermsOf(question.Methods)
                    .FirstOrDefault(term => TextLocaliser.Translate(term) == list.ChosenOptionOf("AllAnswerWays")),
                question.Methods
            );

        // With 4 questions in other sections, 3 picked here and a total of 10, it shows 7 of 10 in
        // the muted colour. Exactly 10 is green; 11 is red and has its own text. The count only
        // informs, as Finish passes on any number of picks.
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
