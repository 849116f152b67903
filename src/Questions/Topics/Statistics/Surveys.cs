/*
 * Asks about three counts of people, shown as pictures or tally marks. Each subclass draws the
 * counts into x, and its Show presents them with three names and picks the answers by Variant.
 * Survey stores x and offers the sums, differences and name choices that the subclasses share. The
 * counts in x are distinct, so the largest and the smallest each belong to one name.
 */
namespace Vantoq.Questions.Topics;

// Questions about surveys that divide people into three groups, such as by their favourite fruit.

public abstract class Survey(int variants) : TopicQuestion(variants)
{
    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected double FirstCount => x[0];
    protected double SecondCount => x[1];
    protected double ThirdCount => x[2];
    protected double Total => x.Sum();
    protected double Difference => x[0] - x[1];

    /// <summary>Offers the names of the things as choices. The right one is the thing that was chosen by as many people as "count" says.</summary>
    protected void AnswerName(double count, string[] names)
    {
        // The count must be in x, since IndexOf would otherwise give -1 and the lookup would
        // throw. Callers pass the largest or smallest count.
        var rightName = names[x.IndexOf(count)];
        SetAnswers(
            Translate(rightName),
            [.. names.Where(name => name != rightName).Append("nothing").Select(name => (FormattedText)Translate(name))]
        );
    }
}

/// <summary>
/// Asks about a pictograph of favourite fruits, where a picture stands for two people, or of hair colours, where it stands for three.
/// </summary>
public sealed class DataProcessing1() : Survey(10)
{
    static readonly string[] fruits = ["q2165_apple", "q2165_mango", "q2165_strawberry"],
        hairColours = ["q2180_black", "q2180_brown", "q2180_yellow"];
    static readonly string[] textKeys = ["q2165", "q2166", "q2167", "q2168", "q2169", "q2170", "q2180", "q2181", "q2182", "q2183"];
    bool IsAboutFruits => Variant <= 6;
    int PeoplePerPicture => IsAboutFruits ? 2 : 3;

    /// <summary>
    /// Draws distinct numbers of pictures and converts them to people, so x holds multiples of
    /// PeoplePerPicture and Show can divide them back exactly. The first is larger than the second
    /// to keep Difference positive.
    /// </summary>
    protected override void DrawValues() =>
        x = DrawUntil(() => DrawDistinctIntegers(3, 1, 7), rows => rows[0] > rows[1]).ConvertAll(pictures => pictures * PeoplePerPicture);

    protected override void Show()
    {
        // The order of textKeys has to match the cases below, because Variant selects both.
        SetQuestionText(textKeys[Variant - 1]);
        var names = IsAboutFruits ? fruits : hairColours;
        ShowPicture(
            new PictographFigure(
                Translate(IsAboutFruits ? "favoriteFruit" : "hairColor"),
                [.. names.Select(Translate)],
                IsAboutFruits ? ["apple", "peach", "strawberry"] : ["pupil"],
                x.ConvertAll(count => (int)count / PeoplePerPicture),
                Translate($"people_{PeoplePerPicture}")
            )
        );
        switch (Variant)
        {
            case 1 or 7:
                AnswerName(x.Max(), names);
                break;
            case 8:
                AnswerName(x.Min(), names);
                break;
            case 2:
                SetAnswers(FirstCount, SecondCount, ThirdCount, 0);
                break;
            case 3:
                SetAnswers(SecondCount, FirstCount, ThirdCount, 0);
                break;
            case 4:
                SetAnswers(ThirdCount, FirstCount, SecondCount, 0);
                break;
            case 5:
                // Wrong answers differ by multiples of 2, so they are possible totals for pictures
                // of two people: rows of 4, 2 and 1 pictures give 14, against 16, 12 and 10.
                SetAnswers(Total, Total + 2, Total - 2, Total - 4);
                break;
            case 6:
                SetAnswers(Difference, Difference + 2, Difference - 2, Difference + 4);
                break;
            default:
                // Variants 9 and 10 add two hair colours: the third and first, or the third and
                // second. Steps of 3 keep the wrong sums multiples of three people.
                var sum = ThirdCount + (Variant == 9 ? FirstCount : SecondCount);
                SetAnswers(sum, sum + 3, sum - 3, sum + 6);
                break;
        }
    }
}

/// <summary>Asks about a tally table of favourite teams or hobbies.</summary>
public sealed class DataProcessing2() : Survey(8)
{
    static readonly string[] teams = ["q2185_levarbool", "q2185_bercelona", "q2185_uoventos"],
        hobbies = ["q2185_footBall", "q2185_vollyBall", "q2185_basketBall"];
    bool IsAboutTeams => Variant <= 4;

    /// <summary>
    /// Only the hobby variants need the first count to be larger, because variant 7 asks for
    /// Difference.
    /// </summary>
    protected override void DrawValues() => x = DrawUntil(() => DrawDistinctIntegers(3, 1, 13), rows => IsAboutTeams || rows[0] > rows[1]);

    protected override void Show()
    {
        SetQuestionText($"q2185_{Variant}");
        var names = IsAboutTeams ? teams : hobbies;
        ShowPicture(
            new TallyTableFigure(
                Translate(IsAboutTeams ? "q2185_favoriteTeam" : "q2185_favoriteHobby"),
                [Translate(IsAboutTeams ? "q2185_team" : "q2185_hobby"), Translate("signals"), Translate("q2185_total")],
                [.. names.Select(Translate)],
                x.ConvertAll(count => (int)count)
            )
        );
        switch (Variant)
        {
            case 1 or 6:
                AnswerName(x.Min(), names);
                break;
            case 2 or 5:
                AnswerName(x.Max(), names);
                break;
            case 3:
                // The three sums of two counts differ because the counts do, and Total exceeds
                // them all.
                SetAnswers(FirstCount + SecondCount, FirstCount + ThirdCount, SecondCount + ThirdCount, Total);
                break;
            case 4:
                SetAnswers(FirstCount + ThirdCount, FirstCount + SecondCount, SecondCount + ThirdCount, Total);
                break;
            case 7:
                SetAnswers(Difference, Difference + 1, Difference - 1, Difference + 2);
                break;
            default:
                SetAnswers(SecondCount + ThirdCount, FirstCount + SecondCount, FirstCount + ThirdCount, Total);
                break;
        }
    }
}

/// <summary>Asks for the mean of numbers in the classes 12 - 14, 15 - 17 and 18 - 20, or for the middle of a class.</summary>
public sealed class DataProcessing3() : Survey(3)
{
    /// <summary>The middle of the class with the most people: 13, 16 or 19.</summary>
    int ModalClassMiddle => 13 + 3 * x.IndexOf(x.Max());

    protected override void DrawValues()
    {
        // With 20 people, two wrong answers could be equal: the number of people, and the mean plus 5.
        x = DrawUntil<List<double>>(() => [DrawInteger(10, 13), DrawInteger(7, 9), DrawInteger(3, 6)], counts => counts.Sum() > 20);
        // Unshuffled, the first class is always the largest, which would make 13 the answer every
        // time in variants 2 and 3.
        if (Variant > 1)
            RandomSource.Shuffle(x);
    }

    protected override void Show()
    {
        // The text of variant 3 gets the limits of the class, such as 15 and 17 for the middle 16.
        if (Variant == 3)
            SetQuestionText("q6589_3", ModalClassMiddle - 1, ModalClassMiddle + 1);
        else
            SetQuestionText($"q6589_{Variant}");
        ShowPicture(
            new TallyTableFigure(
                Translate("q6589_a"),
                [Translate("q6589_b"), Translate("signals"), Translate("repeat")],
                ["12 - 14", "15 - 17", "18 - 20"],
                x.ConvertAll(count => (int)count)
            )
        );
        // Each person counts as the middle of their class. Counts 11, 8 and 5 give 366 / 24 =
        // 15.25, which rounds away from zero to 15.3.
        var sum = 13 * FirstCount + 16 * SecondCount + 19 * ThirdCount;
        var mean = Math.Round(sum / Total, 1, MidpointRounding.AwayFromZero);
        if (Variant == 1)
            SetAnswers(mean, sum, Total, mean + 5);
        else if (Variant == 2)
            SetAnswers(
                ModalClassMiddle,
                [
                    ModalClassMiddle < 19 ? ModalClassMiddle + 2 : ModalClassMiddle - 2,
                    .. new[] { 13, 16, 19 }.Where(other => other != ModalClassMiddle).Select(other => (FormattedText)other),
                ]
            );
        else
            SetAnswers(ModalClassMiddle, ModalClassMiddle - 2, ModalClassMiddle + 2, ModalClassMiddle - 1);
    }
}
