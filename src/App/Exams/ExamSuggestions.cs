using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>Suggests questions for an exam, in line with the exam's lessons and settings.</summary>
sealed class ExamSuggestions(ErrorProvider loadingPanel, ExamDraft draft, IReadOnlyList<SelectableQuestion> selectableQuestions)
{
    static AS_AccountInfo Account => CurrentUser.Account;

    /// <summary>Loads all questions of the exam's lessons. Shows a message if the exam has no lessons yet.</summary>
    public static void RequestSelectableQuestions(ErrorProvider loadingPanel, ExamDraft draft, Action<List<SelectableQuestion>> onReceived)
    {
        if (draft.Content.LessonIds.Count == 0)
        {
            Popup.Show(MessagePopup("ExamCheck", "atleastonelesson", Illustration("books", 170)));
            return;
        }
        loadingPanel.FetchRows(
            (rows, callback) => ExamController.TryGetAllExamQus(Account, draft.Content.LessonIds, rows, callback),
            rows =>
                LessonDownload.DownloadBeforeOpening(loadingPanel, string.Join(',', draft.Content.LessonIds), () =>
                    onReceived(ExamQuestionPool.ReadQuestions(rows, NumberText.Format(draft.Content.Grade)))
                )
        );
    }

    public void RequestSuggestions(int count, Action<IReadOnlyList<int>> onReceived)
    {
        var requestedContent = draft.Content with
        {
            Settings = draft.Settings.With(ExamOption.QusCount, Math.Clamp(count, 1, ExamSettings.MaxQuestions)),
        };
        loadingPanel.FetchRows(
            (rows, callback) => ExamController.tryGetExamSectionsAndQusRandomly(Account, requestedContent, asPupil: false, rows, callback),
            rows =>
                onReceived([
                    .. ExamQuestionPool.ReadSuggestions(
                        rows.Select(row => new SuggestedQuestionRow(row)),
                        NumberText.Format(draft.Content.Grade)
                    ),
                ])
        );
    }

    /// <summary>
    /// Chooses more questions for a section. Questions that were just removed from the section are only chosen again if there are no others.
    /// </summary>
    /// <param name="section">The section with only the questions that stay in it.</param>
    /// <param name="onDone">Called with all questions of the section, the kept and the new ones.</param>
    public void AddQuestions(ExamSection section, int count, Action<IEnumerable<PickedQuestion>> onDone)
    {
        var previousIds = draft
            .Content.Sections.SelectMany(otherSection => otherSection.Questions)
            .Select(pick => pick.QuestionId)
            .ToHashSet();
        var keptIds = draft
            .Content.Sections.Where(otherSection => otherSection.Id != section.Id)
            .Append(section)
            .SelectMany(otherSection => otherSection.Questions)
            .Select(pick => pick.QuestionId);
        RequestSuggestions(count + previousIds.Count, receivedIds =>
        {
            // the server's suggestions come first; all questions of the lessons follow, in case the exam already contains some of the suggested ones
            int[] suggestedIds = [.. receivedIds],
                otherIds = [.. selectableQuestions.Select(question => question.QuestionId)];
            RandomSource.Shuffle(suggestedIds);
            RandomSource.Shuffle(otherIds);
            var newIds = suggestedIds.Concat(otherIds).Except(previousIds).ToList();
            var addedPicks = ChooseByLevel(count, newIds, [.. previousIds.Except(keptIds)])
                .Select(questionId => ExamQuestionPool.CreatePick(questionId));
            onDone(draft.OrderForPupils(section.Questions.Concat(addedPicks)));
        });
    }

    /// <summary>
    /// Chooses questions by the difficulty levels in the exam's settings. If a level has no more questions, takes the nearest level.
    /// </summary>
    IEnumerable<int> ChooseByLevel(int count, List<int> newIds, List<int> replacedIds)
    {
        foreach (var level in draft.Settings.With(ExamOption.QusCount, count).DifficultiesToDraw())
        {
            var candidateIds = newIds.Count > 0 ? newIds : replacedIds;
            if (candidateIds.Count == 0)
                yield break;
            var questionId = candidateIds.MinBy(questionId => Math.Abs(ExamQuestionPool.DifficultyOf(questionId) - level));
            candidateIds.Remove(questionId);
            yield return questionId;
        }
    }

    /// <summary>Chooses all questions of an exam that has none yet. They come into its first section.</summary>
    public static void ChooseAll(ErrorProvider loadingPanel, ExamDraft draft, Action onDone) =>
        RequestSelectableQuestions(loadingPanel, draft, selectableQuestions =>
        {
            ExamSectionsEditor.AddMissingSection(draft);
            new ExamSuggestions(loadingPanel, draft, selectableQuestions).FillSection(0, draft.Settings.QuestionCount, onDone);
        });

    /// <summary>Chooses all questions of the exam anew. Each section keeps its number of questions.</summary>
    public static void ReplaceAll(ErrorProvider loadingPanel, ExamDraft draft, Action onDone) =>
        RequestSelectableQuestions(loadingPanel, draft, selectableQuestions =>
            new ExamSuggestions(loadingPanel, draft, selectableQuestions).ReplaceFromSection(0, onDone)
        );

    void ReplaceFromSection(int sectionIndex, Action onDone)
    {
        var sections = draft.Content.Sections;
        if (sectionIndex == sections.Count)
            onDone();
        else
            FillSection(sectionIndex, sections[sectionIndex].Questions.Count, () => ReplaceFromSection(sectionIndex + 1, onDone));
    }

    /// <summary>Chooses this many questions for a section, in place of those that it has.</summary>
    void FillSection(int sectionIndex, int count, Action onDone)
    {
        var sections = draft.Content.Sections;
        AddQuestions(sections[sectionIndex] with { Questions = [] }, count, picks =>
        {
            draft.Content = draft.Content with
            {
                Sections = [.. sections.Select((section, i) => i == sectionIndex ? section with { Questions = [.. picks] } : section)],
            };
            onDone();
        });
    }
}
