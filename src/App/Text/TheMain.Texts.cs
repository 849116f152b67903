namespace Vantoq.App;

/// <summary>
/// Texts for questions. A question text comes in two halves: as it was written, for texts that shape themselves, and as
/// a plain text shows it. Values are filled in later, in both.
/// </summary>
public sealed partial class TheMain
{
    internal const string Halves = "#QusTextSplitter#";

    // ---- by key

    public string getTranslatedTerm(string term) => Language.IsArabic ? fixArabic(Terms.Get(term)).TrimEnd('\n') : Terms.Get(term);
    public string getTranslatedTermWithOutFixing(string term, bool isQusText) => isQusText ? $"{Terms.Get(term)}\n{Halves}\n{Terms.Shown(term)}" : Terms.Get(term);
    public string getTranslatedTermWithOutLinesFixing(string term) => Terms.Shown(term);
    public string getTranslatedTermNoCutting(string term) => Terms.Shown(term);
    public string getTranslatedTerm_NoLinesFixing(string term) => Terms.Get(term);

    /// <summary>For formula displays: their line breaks, and a font that has the letters.</summary>
    public string texFixText(string text) => (Language.IsArabic ? @"\droidsansarabic " : @"\sansationbold ") + text.Replace("\n", @"\\");
    public string texGetTranslatedTerm(string term) => texFixText(Terms.Shown(term));
    public string texGetTranslatedTerm2(string term, bool isQusText) => texFixText(getTranslatedTermWithOutFixing(term, isQusText));

    // ---- with values for "@x0@", "@x1@" …

    public string fillVariables(string term, List<string> variables) => Terms.Fill(getTranslatedTerm(term), variables);
    public string fillVariables2(string term, List<string> variables) => Terms.Fill(getTranslatedTermWithOutFixing(term, true), variables);
    public string fillVariablesNoCutting(string term, List<string> variables) => Terms.Fill(Terms.Shown(term), variables);
    public string texFillVariables(string term, List<string> variables) => Terms.Fill(texGetTranslatedTerm(term), variables);
    public string texFillVariables2(string term, List<string> variables) => Terms.Fill(texGetTranslatedTerm2(term, true), variables);

    // ---- parts of a question text

    /// <summary>The half that a plain text shows.</summary>
    public string getQusText(string allText)
    {
        if (!allText.Contains(Halves)) return allText;
        return allText.Split($"\n{Halves}\n") is [_, var shown, ..] ? shown : allText.Split(Halves)[1];
    }

    /// <summary>As many words as fit of the text's first line, for a heading. In display order an Arabic line begins with its last word.</summary>
    public string GetShortenText(string theText, int allowedQusTextLength)
    {
        var words = getQusText(theText).Split('\n')[0].Split(' ').Select(word => word.Replace(@"\r", "")).Where(word => word != "");
        var length = 0;
        var kept = (Language.IsArabic ? words.Reverse() : words).TakeWhile(word => (length += word.Length + 1) <= allowedQusTextLength).ToList();
        if (Language.IsArabic) kept.Reverse();
        return string.Concat(kept.Select(word => word + " "));
    }

    // ---- lines

    /// <summary>Shapes a text as it was written and breaks it into the display's lines; each ends with a line feed.</summary>
    public string fixArabic(string text, Text? textObject = null)
        => string.Concat(LineBreaks.Break(ArabicFixerTool.ShapeArabic(text), textObject ?? textQuestionar).Select(line => line + "\n"));
    /// <summary>Breaks a text that is shaped and in display order already.</summary>
    public string fixArabicLines(string text, Text? textObject = null) => WrapDisplayed(text, textObject ?? textQuestionar);

    internal static string WrapDisplayed(string text, Text? display)
        => string.Join('\n', LineBreaks.Break(string.Join('\n', text.ReplaceLineEndings("\n").Split('\n').Select(DisplayOrder.Turn)), display)).TrimEnd('\n');

    // ---- number words, which stay unshaped while a solution is written, because that is shaped as a whole

    public List<bool> FixNumberInWordsForQusText(Question question)
    {
        var limitations = ((SimpleQuestion)question).variablesLimitations;
        List<bool> before = [.. limitations.Select(l => l.dontFixText)];
        foreach (var limitation in limitations) limitation.dontFixText = true;
        return before;
    }
    public void UnFixNumberInWordsForQusText(Question question, List<bool> orgVals)
    {
        foreach (var (limitation, before) in ((SimpleQuestion)question).variablesLimitations.Zip(orgVals)) limitation.dontFixText = before;
    }
}
