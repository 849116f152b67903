using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Questions that the program proposes for an exam, drawn by the exam's own settings.</summary>
sealed class ExamSuggestions(ErrorProvider panel, ExamDraft draft, IReadOnlyList<ExamChoice> choices)
{
    static AS_AccountInfo Me => SignedIn.Account;

    /// <summary>Asks for all questions of the exam's lessons.</summary>
    public static void AskChoices(ErrorProvider panel, ExamDraft draft, Action<List<ExamChoice>> then)
    {
        if (draft.Content.Lessons.Count == 0)
        {
            Popup.Show(Message("ExamCheck", "atleastonelesson", Illustration("books", 170)));
            return;
        }
        panel.Ask(
            (rows, callback) => ExamController.TryGetAllExamQus(Me, draft.Content.Lessons, rows, callback),
            rows =>
                LessonDownload.Before(panel, string.Join(',', draft.Content.Lessons), () =>
                    then(ExamStock.Read(rows, NumberText.Of(draft.Content.Grade)))
                )
        );
    }

    public void Draw(int count, Action<IReadOnlyList<int>> then)
    {
        var wished = draft.Content with
        {
            Settings = draft.Settings.With(ExamOption.QusCount, Math.Clamp(count, 1, ExamSettings.MostQuestions)),
        };
        panel.Ask(
            (rows, callback) => ExamController.tryGetExamSectionsAndQusRandomly(Me, wished, asPupil: false, rows, callback),
            rows => then([.. ExamStock.Read(rows.Select(row => new SuggestedRow(row)), NumberText.Of(draft.Content.Grade))])
        );
    }

    /// <summary>Adds so many questions to what a section holds. Those that the exam has had come back only when there are no others.</summary>
    public void Fill(ExamSection section, int count, Action<IEnumerable<ExamPick>> done)
    {
        var before = draft.Content.Sections.SelectMany(one => one.Picks).Select(pick => pick.Number).ToHashSet();
        var taken = draft
            .Content.Sections.Where(one => one.Id != section.Id)
            .Append(section)
            .SelectMany(one => one.Picks)
            .Select(pick => pick.Number);
        Draw(count + before.Count, drawn =>
        {
            // drawn questions may be in the exam already, or not be ready; others of the lessons take their place
            int[] wished = [.. drawn],
                others = [.. choices.Select(choice => choice.Number)];
            Chance.Shuffle(wished);
            Chance.Shuffle(others);
            var fresh = wished.Concat(others).Except(before).ToList();
            var added = OfWishedLevels(count, fresh, [.. before.Except(taken)]).Select(number => ExamStock.Take(number));
            done(draft.InOrder(section.Picks.Concat(added)));
        });
    }

    /// <summary>As many from each level as the settings say, or from the nearest that has some left.</summary>
    IEnumerable<int> OfWishedLevels(int count, List<int> fresh, List<int> known)
    {
        foreach (var level in draft.Settings.With(ExamOption.QusCount, count).LevelsToDraw())
        {
            var left = fresh.Count > 0 ? fresh : known;
            if (left.Count == 0)
                yield break;
            var number = left.MinBy(number => Math.Abs(ExamStock.LevelOf(number) - level));
            left.Remove(number);
            yield return number;
        }
    }

    /// <summary>Other questions for the whole exam, as many for each section as it has.</summary>
    public static void Renew(ErrorProvider panel, ExamDraft draft, Action done) =>
        AskChoices(panel, draft, choices => new ExamSuggestions(panel, draft, choices).RenewFrom(0, done));

    void RenewFrom(int place, Action done)
    {
        var sections = draft.Content.Sections;
        if (place == sections.Count)
        {
            done();
            return;
        }
        Fill(sections[place] with { Picks = [] }, sections[place].Picks.Count, picks =>
        {
            draft.Content = draft.Content with
            {
                Sections = [.. sections.Select((one, i) => i == place ? one with { Picks = [.. picks] } : one)],
            };
            RenewFrom(place + 1, done);
        });
    }
}
