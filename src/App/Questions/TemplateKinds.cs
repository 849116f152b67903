/*
 * Varies SimpleQuestion by where the limitations come from, whether the text counts as formulas,
 * and which layout letter is set. The grouped kind gives its base constructor null for the
 * limitations, so a group has to be handed to setVariablesLimitations before the base class draws
 * or restores values. A new draw takes that group from a shuffled queue, while a restore takes it
 * from the number stored in front of the base values. The kind with its own layout overwrites
 * questionState once the base class has prepared the screen.
 */
namespace Vantoq.App;

/// <summary>A template question that draws each instance from one of several groups of limitations. Every group has its turn before one comes again.</summary>
public class SimpleQuestion2(string text, int variablesCount, int answersCount, List<List<Limitation>> limitationsGroups,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4,
    int imageNumber = 0, int imagesCount = 0, List<string>? labels = null,
    bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "", bool useTexdraw = false)
    : SimpleQuestion(text, variablesCount, answersCount, null, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    /// <summary>
    /// Index into limitationsGroups for the current instance. It is stored with the values, so
    /// reordering the groups makes numbers stored earlier select different limitations.
    /// </summary>
    public int indexOfLimitationGroup;
    public List<List<Limitation>> limitationsGroups = limitationsGroups;
    /// <summary>The groups that are still to have their turn, next first.</summary>
    public List<int> limitationsGroupsIndecies = [];
    public bool useTexdraw = useTexdraw;

    public override void getLimitations()
    {
        // Must come before the base call, which would otherwise draw with the limitations of the
        // previous instance, or with none on the first draw.
        setVariablesLimitations(GetLimitationsForQusRandomly(limitationsGroups));
        base.getLimitations();
    }
    /// <summary>
    /// Takes the next index from the queue and refills the queue when it is empty. With three
    /// groups and the queue 2, 0, 1, three calls use the groups in that order and the fourth
    /// shuffles again, so a group can come twice in a row across a refill. The indices are counted
    /// from the field limitationsGroups, so allGroups needs at least as many entries.
    /// </summary>
    public List<Limitation> GetLimitationsForQusRandomly(List<List<Limitation>> allGroups)
    {
        if (limitationsGroupsIndecies.Count == 0)
        {
            limitationsGroupsIndecies = [.. Enumerable.Range(0, limitationsGroups.Count)];
            Chance.Shuffle(limitationsGroupsIndecies);
        }
        indexOfLimitationGroup = limitationsGroupsIndecies[0];
        limitationsGroupsIndecies.RemoveAt(0);
        // The spread makes a new list, so adding or removing entries in it leaves the group
        // intact; the limitations themselves are not cloned.
        return [.. allGroups[indexOfLimitationGroup]];
    }

    /// <summary>
    /// Taken from the first group whichever group was drawn, so that group needs at least one
    /// limitation.
    /// </summary>
    protected override Limitation ShadingLimitation => limitationsGroups[0][0];

    // The group stands before the template's values.
    public override List<string> getValues() => [NumberText.Of(indexOfLimitationGroup), .. base.getValues()];
    /// <summary>
    /// Reverses getValues: a leading "2" selects the third group, and the remaining values go to
    /// the base class. The queue of coming groups is not touched.
    /// </summary>
    public override void setValues(string[] values)
    {
        // Text that is not a whole number falls back to group 0; a number that parses must be a
        // valid index into limitationsGroups.
        indexOfLimitationGroup = int.TryParse(values[0], out var group) ? group : 0;
        setVariablesLimitations(limitationsGroups[indexOfLimitationGroup]);
        // Dropping the group number puts the values back at the positions that base.getValues gave
        // them.
        base.setValues(values[1..]);
    }

    public override bool IsFormulaText => useTexdraw;
}

/// <summary>A template question whose text holds formulas.</summary>
public class TexSimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4,
    int imageNumber = 0, int imagesCount = 0, List<string>? labels = null,
    bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    public override bool IsFormulaText => true;
}

/// <summary>Groups of limitations, and a text with formulas.</summary>
public class TexSimpleQuestion2(string text, int variablesCount, int answersCount, List<List<Limitation>> limitationsGroups,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4,
    int imageNumber = 0, int imagesCount = 0, List<string>? labels = null,
    bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion2(text, variablesCount, answersCount, limitationsGroups, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim, useTexdraw: true);

/// <summary>A template question that always has the same screen layout. Without a letter, the layout stays as it was.</summary>
public class SimpleQuestionNewState(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4,
    int imageNumber, int imagesCount, List<string>? labels, bool repeatImg, int qusPrefabsloc, int qusPrefabNum, string stateLim, string stateCountLim, string newState)
    : SimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    public string newState = newState;

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        // Set after the base call so that this letter replaces whatever questionState held by
        // then.
        questionState = newState;
    }
}

/// <summary>The same for a text with formulas.</summary>
public class TexSimpleQuestionNewState(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4,
    int imageNumber, int imagesCount, List<string>? labels, bool repeatImg, int qusPrefabsloc, int qusPrefabNum, string stateLim, string stateCountLim, string newState)
    : SimpleQuestionNewState(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim, newState)
{
    public override bool IsFormulaText => true;
}
