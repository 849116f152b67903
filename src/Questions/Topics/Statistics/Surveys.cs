namespace Vantoq.Questions.Topics;

// What people chose among three things.

public abstract class Survey(int variants) : TopicQuestion(variants)
{
    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected double First => x[0];
    protected double Second => x[1];
    protected double Third => x[2];
    protected double Total => x.Sum();
    protected double Difference => x[0] - x[1];

    /// <summary>Offers the names of the things. The right one was chosen by "count" people.</summary>
    protected void AnswerName(double count, string[] names)
    {
        var right = names[x.IndexOf(count)];
        Answer(Word(right), [.. names.Where(name => name != right).Append("nothing").Select(name => (Phrase)Word(name))]);
    }
}

/// <summary>Favourite fruits with a picture for two people, colours of hair with one for three.</summary>
public sealed class DataProcessing1() : Survey(10)
{
    static readonly string[] fruits = ["q2165_apple", "q2165_mango", "q2165_strawberry"],
        hair = ["q2180_black", "q2180_brown", "q2180_yellow"];
    static readonly string[] texts = ["q2165", "q2166", "q2167", "q2168", "q2169", "q2170", "q2180", "q2181", "q2182", "q2183"];
    bool IsAboutFruits => Variant <= 6;
    int Worth => IsAboutFruits ? 2 : 3;

    protected override void Draw() =>
        x = Until(() => Different(3, 1, 7), rows => rows[0] > rows[1]).ConvertAll(pictures => pictures * Worth);

    protected override void Show()
    {
        Ask(texts[Variant - 1]);
        var names = IsAboutFruits ? fruits : hair;
        Picture(
            new PictographFigure(
                Word(IsAboutFruits ? "favoriteFruit" : "hairColor"),
                [.. names.Select(Word)],
                IsAboutFruits ? ["apple", "peach", "strawberry"] : ["pupil"],
                x.ConvertAll(count => (int)count / Worth),
                Word($"people_{Worth}")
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
                Answer(First, Second, Third, 0);
                break;
            case 3:
                Answer(Second, First, Third, 0);
                break;
            case 4:
                Answer(Third, First, Second, 0);
                break;
            case 5:
                Answer(Total, Total + 2, Total - 2, Total - 4);
                break;
            case 6:
                Answer(Difference, Difference + 2, Difference - 2, Difference + 4);
                break;
            default:
                var both = Third + (Variant == 9 ? First : Second);
                Answer(both, both + 3, both - 3, both + 6);
                break;
        }
    }
}

/// <summary>Favourite teams and hobbies as tally tables.</summary>
public sealed class DataProcessing2() : Survey(8)
{
    static readonly string[] teams = ["q2185_levarbool", "q2185_bercelona", "q2185_uoventos"],
        hobbies = ["q2185_footBall", "q2185_vollyBall", "q2185_basketBall"];
    bool IsAboutTeams => Variant <= 4;

    protected override void Draw() => x = Until(() => Different(3, 1, 13), rows => IsAboutTeams || rows[0] > rows[1]);

    protected override void Show()
    {
        Ask($"q2185_{Variant}");
        var names = IsAboutTeams ? teams : hobbies;
        Picture(
            new TallyFigure(
                Word(IsAboutTeams ? "q2185_favoriteTeam" : "q2185_favoriteHobby"),
                [Word(IsAboutTeams ? "q2185_team" : "q2185_hobby"), Word("signals"), Word("q2185_total")],
                [.. names.Select(Word)],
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
                Answer(First + Second, First + Third, Second + Third, Total);
                break;
            case 4:
                Answer(First + Third, First + Second, Second + Third, Total);
                break;
            case 7:
                Answer(Difference, Difference + 1, Difference - 1, Difference + 2);
                break;
            default:
                Answer(Second + Third, First + Second, First + Third, Total);
                break;
        }
    }
}

/// <summary>Numbers in three classes: their mean by the middles of the classes, or the middle of a class.</summary>
public sealed class DataProcessing3() : Survey(3)
{
    /// <summary>The middle of the class with the most people.</summary>
    int Middle => 13 + 3 * x.IndexOf(x.Max());

    protected override void Draw()
    {
        x = Until<List<double>>(() => [Between(10, 13), Between(7, 9), Between(3, 6)], counts => counts.Sum() > 20); // 20 would be 5 more than the mean, too
        if (Variant > 1)
            Chance.Shuffle(x);
    }

    protected override void Show()
    {
        if (Variant == 3)
            Ask("q6589_3", Middle - 1, Middle + 1);
        else
            Ask($"q6589_{Variant}");
        Picture(
            new TallyFigure(
                Word("q6589_a"),
                [Word("q6589_b"), Word("signals"), Word("repeat")],
                ["12 - 14", "15 - 17", "18 - 20"],
                x.ConvertAll(count => (int)count)
            )
        );
        var sum = 13 * First + 16 * Second + 19 * Third;
        var mean = Math.Round(sum / Total, 1, MidpointRounding.AwayFromZero);
        if (Variant == 1)
            Answer(mean, sum, Total, mean + 5);
        else if (Variant == 2)
            Answer(
                Middle,
                [
                    Middle < 19 ? Middle + 2 : Middle - 2,
                    .. new[] { 13, 16, 19 }.Where(other => other != Middle).Select(other => (Phrase)other),
                ]
            );
        else
            Answer(Middle, Middle - 2, Middle + 2, Middle - 1);
    }
}
