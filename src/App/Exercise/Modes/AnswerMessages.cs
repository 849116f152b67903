namespace Vantoq.App;

/// <summary>
/// Chooses the messages that pupils see after an answer, from those that the server sends. The better the practice goes, the higher the praise. A
/// message is only shown twice in a row if there is no other.
/// </summary>
public sealed class AnswerMessages
{
    readonly List<string> lowPraise = [],
        mediumPraise = [],
        highPraise = [],
        wrongMessages = [];
    string lastMessage = "";

    /// <summary>Reads the messages from the server's rows: text, type ("1" for right answers), and rank of the praise from 1 to 3.</summary>
    public void Load(ReplyRows rows)
    {
        foreach (var messages in new[] { lowPraise, mediumPraise, highPraise, wrongMessages })
            messages.Clear();
        foreach (var row in rows)
            if (row is [var text, var type, var rank, ..])
                (
                    type != "1" ? wrongMessages
                    : rank == "1" ? lowPraise
                    : rank == "2" ? mediumPraise
                    : highPraise
                ).Add(text);
    }

    public string Choose(bool isRight, PracticeAttempt attempt)
    {
        double answeredCount = attempt.Position,
            rightShare = attempt.RightCount / answeredCount;
        // low praise in the first 30 % of a practice, or with few right answers; high praise after 60 %, if at least 80 % of the answers are right
        var messages =
            !isRight ? wrongMessages
            : answeredCount <= .3 * attempt.QuestionCount || attempt.RightCount < attempt.Position / 2 ? lowPraise
            : answeredCount <= .6 * attempt.QuestionCount || rightShare < .8 ? mediumPraise
            : highPraise;
        if (messages.Count == 0)
            return TextLocaliser.Translate(isRight ? "RightAnswer" : "WrongAnswer");
        return lastMessage = RandomSource.Pick(messages.Count > 1 ? messages.FindAll(message => message != lastMessage) : messages);
    }
}
