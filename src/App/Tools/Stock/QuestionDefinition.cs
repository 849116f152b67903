using System.Security.Cryptography;
using System.Text;

namespace Vantoq.App;

/// <summary>
/// A question of the program as three texts, to detect changes: the full definition, what pupils
/// see, and what is asked. If a text differs from a saved one, somebody has changed the question.
/// </summary>
/// <param name="Key">The question's number, followed by the variant if there are several: "1586" or "1586_2".</param>
public sealed record QuestionDefinition(string Key, string FullText, string VisibleText, string TaskText)
{
    /// <summary>How often random numbers are generated for the hash. This is enough to notice that a range has grown by one.</summary>
    const int SampleCount = 20;

    /// <param name="publishState">Whether the server has published the question.</param>
    public static QuestionDefinition Create(string key, Question question, string publishState, string answerMethods)
    {
        var numbersHash = HashRandomNumbers(question);
        return new(
            key,
            $"{question.getQuestionString(true)}#{numbersHash}#{publishState}#{answerMethods}",
            question.getQuestionImageAndI2Text(),
            $"{question.getQuestionWithOutImageAndI2Text()}#{numbersHash}#{answerMethods}"
        );
    }

    /// <summary>Adds the English texts to the Arabic definition, so that a change in either language is noticed.</summary>
    public static QuestionDefinition CombineLanguages(QuestionDefinition arabic, QuestionDefinition english) =>
        arabic with
        {
            FullText = $"{english.VisibleText}#{arabic.FullText}",
            VisibleText = $"{arabic.VisibleText}#{english.VisibleText}",
        };

    /// <summary>
    /// A hash of the question's random numbers with a fixed seed. It changes if the ranges of the numbers or other rules for them have changed.
    /// </summary>
    static string HashRandomNumbers(Question question) => RandomSource.RunWithSeed(1, () =>
        {
            var values = new StringBuilder();
            try
            {
                for (int i = 0; i < SampleCount; i++)
                {
                    question.getLimitations();
                    foreach (var value in question.getValues())
                        values.Append(value).Append('!');
                }
            }
            catch (Exception e)
            {
                values.Append(e.GetType().Name); // if no numbers can be generated, the name of the exception is compared
            }
            return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{values}")))[..16];
        });
}
