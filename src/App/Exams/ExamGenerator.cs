namespace Vantoq.App;

/// <summary>Draws all questions of an attempt. One that can't be shown is reported, and another is asked in its place, for the same mark.</summary>
public sealed class ExamGenerator(TheMain main, ExamInfo info, Action<Exception, int, int> report)
{
    /// <summary>An attempt always gets the same numbers: nobody begins it again for easier ones.</summary>
    public List<ExamSlot> Draw(List<AskedRow> asked) =>
        asked is [{ Attempt: not "" and var attempt }, ..]
            ? Chance.WithSeed(ReplyRow.Whole(attempt), () => DrawAll(asked))
            : DrawAll(asked);

    List<ExamSlot> DrawAll(List<AskedRow> asked)
    {
        main.initQuestions(true, asked.Select(row => NumberText.Of(row.Question)));
        var left = asked.FindAll(row =>
            main.allQuestionsDictionary.ContainsKey(row.Question) && ReadyQuestions.Contains(row.Question) && MethodsOf(row).Count > 0
        );
        var slots = new List<ExamSlot>();
        foreach (var place in asked)
            while (left.Count > 0)
            {
                var row = left.Contains(place) ? place : Chance.One(left);
                if (TryDraw(row, place) is { } slot)
                {
                    var isPicked = place.Values.Length > 0;
                    slots.Add(main.IsRepetition && !isPicked ? SomethingNew(place, left) ?? slot : slot);
                    break;
                }
                left.Remove(row);
            }
        return slots;
    }

    /// <summary>Another question for one that would repeat an earlier one: it has something new to ask, and the nearest difficulty. Null if there is none.</summary>
    ExamSlot? SomethingNew(AskedRow place, List<AskedRow> left)
    {
        Chance.Shuffle(left);
        return left.DistinctBy(row => row.Question)
            .OrderBy(row => Math.Abs(row.Level - place.Level))
            .Select(row => TryDraw(row, place))
            .FirstOrDefault(slot => slot != null && !main.IsRepetition);
    }

    List<int> MethodsOf(AskedRow row) =>
        row.Methods.Where(main.answersTypes.ContainsKey).ToList() is { Count: > 0 } chosen ? chosen : main.MethodsFor(row.Question);

    /// <summary>Builds the question on the screen for a moment, and keeps its numbers for the pupil.</summary>
    ExamSlot? TryDraw(AskedRow row, AskedRow place)
    {
        var stored = row.Values.Length > 0;
        var state = stored ? ReplyRow.Whole(row.Values[^1]) : Chance.Integer(1, main.allQuestionsDictionary[row.Question].numofstates + 1);
        try
        {
            main.ClearScreen();
            var isFixed = stored && row == place && info.DisplayQusWithSameVals; // a question that replaces another one gets new numbers
            var method = isFixed ? AnswerMethodGroups.SameForAll(row.Question, MethodsOf(row)) : Chance.One(MethodsOf(row));
            main.showQus(row.Question, state, method, isFixed ? row.Values : null);
            var question = main.currentQuestion!;
            return new(
                place.Mark,
                QuestionSummary.FirstWords(TypedFormula.Of(question.PicturesInWords(question.ShownText))),
                main.ReadAnswer()
            );
        }
        catch (Exception e)
        {
            report(e, row.Question, state);
            return null;
        }
    }
}
