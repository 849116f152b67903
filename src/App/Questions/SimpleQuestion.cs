namespace Vantoq.App;

/// <summary>A question made of data: a text with placeholders, a limitation for each variable, and formulas for the answers.</summary>
public partial class SimpleQuestion : Question
{
    public string basicText, questionText;
    public int variablesCount, answersCount;
    public List<double> variables = [], chartVariables = [];
    /// <summary>The two values of a picture to shade.</summary>
    public List<string> gH = [];
    public List<Limitation> variablesLimitations;
    /// <summary>The picture's number, and how it is shown: 1 or more yes, 0 no, -1 no and without labels, -2 yes in layout "D".</summary>
    public int imageNumber, imagesCount;
    public List<string> choicesMethod = [];
    /// <summary>The letter of the screen layout.</summary>
    public string questionState = "";
    /// <summary>The last label says how often the picture stands there.</summary>
    public bool repeatImg;
    public int qusPrefabNum, qusPrefabsloc;
    public string stateLim, stateCountLim;
    public string forSaveAnswer0;
    /// <summary>Which of the five wrong answers this instance offers.</summary>
    public int rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3;
    public List<string>? labels;
    public List<string> convertedlabels = [];
    public SceneObject? imageOpj, qusPrefabPerant;
    public bool relativeQus;

    public SimpleQuestion(string text, int variablesCount, int answersCount, List<Limitation>? variablesLimitations,
        string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4,
        int imageNumber = 0, int imagesCount = 0, List<string>? labels = null,
        bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    {
        basicText = questionText = questionTextWithoutEdit = text;
        this.variablesCount = variablesCount;
        this.answersCount = answerNum = answersCount;
        this.variablesLimitations = variablesLimitations ?? [];
        globalLimitations = variablesLimitations;
        trueAnswer = correctAnswer = firstAnswer;
        (this.answer0, this.answer1, this.answer2, this.answer3, this.answer4) = (answer0, answer1, answer2, answer3, answer4);
        forSaveAnswer0 = answer0;
        (this.imageNumber, this.imagesCount, this.repeatImg) = (imageNumber, imagesCount, repeatImg);
        this.labels = globalLabels = labels;
        (this.qusPrefabsloc, this.qusPrefabNum, this.stateLim, this.stateCountLim) = (qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim);
    }
}
