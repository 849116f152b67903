using System.Security.Cryptography;
using System.Text;

namespace Vantoq.App;

/// <summary>
/// A question as it is written in the program, on one line each: all of it, what pupils see, and what it asks. Another text means that somebody
/// has changed it.
/// </summary>
public sealed record QuestionDefinition(string Key, string Full, string View, string Critical)
{
    /// <summary>How often numbers are drawn: enough that a range which has grown by one gives others.</summary>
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

    /// <summary>A hash of numbers that are drawn with a fixed seed. It changes with ranges and other rules of drawing, which don't show in the texts.</summary>
    static string Drawn(Question question) => Chance.WithSeed(1, () =>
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
                values.Append(e.GetType().Name); // a question that can't be drawn is compared by its exception
            }
            return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{values}")))[..16];
        });
}
