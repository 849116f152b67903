namespace Vantoq.App;

/// <summary>A template question that draws each instance from one of several groups of limitations.</summary>
public partial class SimpleQuestion2(string text, int variablesCount, int answersCount, List<List<Limitation>> limitationsGroups,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4,
    int imageNumber = 0, int imagesCount = 0, List<string>? labels = null,
    bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "", bool useTexdraw = false)
    : SimpleQuestion(text, variablesCount, answersCount, null, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    public int indexOfLimitationGroup;
    public List<List<Limitation>> limitationsGroups = limitationsGroups;
    /// <summary>The groups that are still to be used before the order is shuffled again.</summary>
    public List<int> limitationsGroupsIndecies = [];
    public bool useTexdraw = useTexdraw;
}

/// <summary>A template question that always has the same screen layout.</summary>
public partial class SimpleQuestionNewState(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4,
    int imageNumber, int imagesCount, List<string>? labels, bool repeatImg, int qusPrefabsloc, int qusPrefabNum, string stateLim, string stateCountLim, string newState)
    : SimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    public string newState = newState;
}

/// <summary>A template question whose text holds formulas.</summary>
public partial class TexSimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4,
    int imageNumber = 0, int imagesCount = 0, List<string>? labels = null,
    bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim);

/// <summary>The same with a fixed screen layout.</summary>
public partial class TexSimpleQuestionNewState(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4,
    int imageNumber, int imagesCount, List<string>? labels, bool repeatImg, int qusPrefabsloc, int qusPrefabNum, string stateLim, string stateCountLim, string newState)
    : SimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    public string newState = newState;
}

/// <summary>Groups of limitations and a text with formulas.</summary>
public partial class TexSimpleQuestion2(string text, int variablesCount, int answersCount, List<List<Limitation>> limitationsGroups,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4,
    int imageNumber = 0, int imagesCount = 0, List<string>? labels = null,
    bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion2(text, variablesCount, answersCount, limitationsGroups, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim);
