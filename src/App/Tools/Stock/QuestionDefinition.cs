using System.Security.Cryptography;
using System.Text;

namespace Vantoq.App;

/// <summary>
/// A question as it is written in the program, on one line each: all of it, what pupils see, and what it asks. Another text means that somebody
/// has changed it.
/// </summary>
public sealed record QuestionDefinition(string Key, string Full, string View, string Critical)
{
    /// <summary>Enough that a range which has grown by one gives other numbers.</summary>
    const int Draws = 20;

    /// <param name="state">Whether the server publishes it.</param>
    public static QuestionDefinition Of(string key, Question question, string state, string methods)
    {
        var drawn = Drawn(question);
        return new(
            key,
            $"{question.getQuestionString(true)}#{drawn}#{state}#{methods}",
            question.getQuestionImageAndI2Text(),
            $"{question.getQuestionWithOutImageAndI2Text()}#{drawn}#{methods}"
        );
    }

    /// <summary>Another English text is a change, too.</summary>
    public static QuestionDefinition InBoth(QuestionDefinition arabic, QuestionDefinition english) =>
        arabic with
        {
            Full = $"{english.View}#{arabic.Full}",
            View = $"{arabic.View}#{english.View}",
        };

    /// <summary>Ranges don't stand in the texts, and some questions draw by rules of their own: the same chance shows what they make of it.</summary>
    static string Drawn(Question question) => Chance.Apart(1, () =>
        {
            var values = new StringBuilder();
            try
            {
                for (int i = 0; i < Draws; i++)
                {
                    question.getLimitations();
                    foreach (var value in question.getValues())
                        values.Append(value).Append('!');
                }
            }
            catch (Exception e)
            {
                values.Append(e.GetType().Name); // one that can't be drawn is compared by that
            }
            return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{values}")))[..16];
        });
}
