namespace Vantoq.App;

/// <summary>Draws all questions of an attempt. One that can't be shown is reported, and others are asked in its place.</summary>
public sealed class ExamDraw(TheMain main, ExamInfo info, Action<Exception, int, int> report)
{
    /// <summary>An attempt always gets the same numbers, also from an older server, which names no seeds: nobody begins it again for easier ones.</summary>
    public List<ExamSlot> Draw(List<AskedRow> asked)
        => asked is [{ Attempt: not "" and var attempt }, ..] ? Chance.Apart(ReplyRow.Whole(attempt), () => DrawAll(asked)) : DrawAll(asked);
    List<ExamSlot> DrawAll(List<AskedRow> asked)
    {
        main.initQuestions(true, asked.Select(row => NumberText.Of(row.Question)));
        // two rows of one question are worth the same, whichever comes first
        var marks = asked.DistinctBy(row => row.Question).ToDictionary(row => row.Question, row => row.Mark);
        var left = asked.FindAll(row => main.allQuestionsDictionary.ContainsKey(row.Question) && ReadyQuestions.Contains(row.Question)
            && MethodsOf(main, row).Count > 0);
        var (slots, turns) = (new List<ExamSlot>(), new Dictionary<AskedRow, int>());
        for (int next = 0; left.Count > 0 && slots.Count < info.QusCount;)
        {
            var row = left[next % left.Count];
            if (TryDraw(row, marks[row.Question], turns.GetValueOrDefault(row)) is not { } slot) { left.Remove(row); continue; }
            slots.Add(slot);
            turns[row] = turns.GetValueOrDefault(row) + 1;
            next++;
        }
        return slots;
    }

    /// <summary>The question comes onto the screen for a moment: what it then holds is what the pupil will see.</summary>
    ExamSlot? TryDraw(AskedRow row, int mark, int turn)
    {
        try
        {
            main.ClearScreen();
            var kept = Bring(main, row, info.DisplayQusWithSameVals, turn);
            return new(mark, QuestionLines.FirstWords(main.currentQuestion!.ShownText), kept) { IsSubstitute = turn > 0 };
        }
        catch (Exception e)
        {
            report(e, row.Question, main.currentQuestion?.getState() ?? 1);
            return null;
        }
    }

    /// <summary>
    /// Draws a question onto the screen and tells what exams keep of it. From the same seed comes the same, whatever was drawn before, so that staff's program
    /// can find out what a pupil was asked.
    /// </summary>
    /// <param name="turn">A question that stands for others, too, has other numbers each time.</param>
    public static KeptAnswer Bring(TheMain main, AskedRow row, bool hasSameValues, int turn)
    {
        main.ClearQuestion();
        main.allQuestionsDictionary[row.Question] = QuestionStock.Builder(row.Question)!();
        return row.Seed == 0 ? Draw() : Chance.Apart(row.Seed + turn, Draw);

        KeptAnswer Draw()
        {
            var stored = row.Values.Length > 0;
            var state = stored ? ReplyRow.Whole(row.Values[^1]) : Chance.Integer(1, main.allQuestionsDictionary[row.Question].numofstates + 1);
            var isFixed = stored && hasSameValues;
            var method = isFixed ? AnswerWays.SameForAll(row.Question, MethodsOf(main, row)) : Chance.One(MethodsOf(main, row));
            main.showQus(row.Question, state, method, isFixed ? row.Values : null);
            var kept = main.ReadAnswer();
            // the server knows the teacher's numbers again as it has stored them
            return isFixed ? kept with { Result = kept.Result with { Values = string.Join('!', row.Values) } } : kept;
        }
    }
    static List<int> MethodsOf(TheMain main, AskedRow row)
        => row.Methods.Where(main.answersTypes.ContainsKey).ToList() is { Count: > 0 } chosen ? chosen : main.MethodsFor(row.Question);
}
