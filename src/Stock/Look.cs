namespace Vantoq.Stock;

/// <summary>How a question's text and choices look, and in which form its texts are looked up for that.</summary>
public sealed record Look
{
    /// <summary>Plain text, already in display order.</summary>
    public static readonly Look Plain = new();
    /// <summary>Text that shapes itself.</summary>
    public static readonly Look Shaped = new() { shaped = true };
    /// <summary>The same in the book's font.</summary>
    public static readonly Look Noto = new() { shaped = true, font = "NotoSansArabic-Regular SDF" };
    /// <summary>That, with bold choices: what most questions wear.</summary>
    public static readonly Look Bold = Noto.BoldChoices(50);
    /// <summary>Text with formulas in it.</summary>
    public static readonly Look WithFormulas = new() { Formulaic = true };

    bool shaped, newUi, inARow, plainChoices, boldChoices;
    string font = "";
    double? choicesSize, space, size, largest;

    public bool Formulaic { get; private init; }
    public Look NewUi => this with { newUi = true };
    /// <summary>Choice buttons side by side.</summary>
    public Look InARow => this with { inARow = true };
    /// <summary>The two choices are plain text, not formulas.</summary>
    public Look PlainChoices => this with { plainChoices = true };
    public Look Choices(double fontSize) => this with { choicesSize = fontSize, boldChoices = false };
    public Look BoldChoices(double fontSize) => this with { choicesSize = fontSize, boldChoices = true };
    /// <summary>The text's share of the screen, in percent.</summary>
    public Look Space(double percent) => this with { space = percent };
    public Look Size(double fontSize) => this with { size = fontSize };
    /// <summary>The size up to which the text may grow.</summary>
    public Look Largest(double fontSize) => this with { largest = fontSize };

    internal string Text(string key) => shaped ? TheMain.theMainObj.getTranslatedTermWithOutFixing(key, isQusText: true) : Term(key);
    string Noun(string key) => shaped ? TheMain.theMainObj.getTranslatedTermWithOutFixing(key, isQusText: false) : Term(key);

    /// <summary>The variables, with the nouns that they count in the same form as the text.</summary>
    internal List<Limitation> Nouns(Limitation[] variables)
    {
        foreach (var variable in variables.Where(v => v.isCountable))
            variable.coutableTexts = variable.coutableTexts.ConvertAll(Noun);
        return [.. variables];
    }

    public T On<T>(T question) where T : Question
    {
        if (shaped) question.setTextFont(true, font);
        if (choicesSize is { } choices) question.setChoicesFontSize(choices, boldChoices);
        if (newUi) question.setNewUi(true);
        if (space is { } percent) question.setTextSpace(percent);
        if (size is { } fontSize) question.setTextSize(fontSize);
        if (largest is { } most) question.setNewTextMaxSize(most);
        if (inARow) question.setHorizontalButtons(true);
        if (plainChoices) question.setAnswerProperties(Authoring.Either, new TwoChoiceAnswerMethodProperties(useTMPTxt: true));
        return question;
    }
}
