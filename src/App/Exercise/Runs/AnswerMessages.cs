namespace Vantoq.App;

/// <summary>What pupils are told about an answer, in the school's words. Praise grows with the share of right ones, and nothing is said twice in a row.</summary>
public sealed class AnswerMessages
{
    readonly List<string> low = [],
        middle = [],
        high = [],
        wrong = [];
    string last = "";

    /// <summary>Rows of text, type ("1" for right answers) and rank from 1 to 3.</summary>
    public void Take(ReplyRows rows)
    {
        foreach (var messages in new[] { low, middle, high, wrong })
            messages.Clear();
        foreach (var row in rows)
            if (row is [var text, var type, var rank, ..])
                (
                    type != "1" ? wrong
                    : rank == "1" ? low
                    : rank == "2" ? middle
                    : high
                ).Add(text);
    }

    public string After(bool isRight, PracticeRun run)
    {
        double done = run.Position,
            share = run.Right / done;
        var messages =
            !isRight ? wrong
            : done <= .3 * run.Count || run.Right < run.Position / 2 ? low
            : done <= .6 * run.Count || share < .8 ? middle
            : high;
        if (messages.Count == 0)
            return Localised.Words(isRight ? "RightAnswer" : "WrongAnswer");
        return last = Chance.One(messages.Count > 1 ? messages.FindAll(message => message != last) : messages);
    }
}
