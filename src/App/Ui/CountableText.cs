namespace Vantoq.App;

/// <summary>
/// A number with its noun. Arabic has one form for two, one for three to ten, one for eleven to ninety-nine (only some nouns differ there from the
/// one for a single thing and for a hundred), and begins anew after each hundred. One and two are written without a number.
/// English counts "1 minute, 2 minutes".
/// </summary>
public sealed class CountableText(int num, string twoText, string underTenText, string UperTenText, bool giveOneAndTwoNumWithText = false,
    string? underHundredText = null)
{
    int theNumber = num;
    public void setNum(int num) => theNumber = num;

    /// <summary>A number of things whose forms stand in one term, for two, for few, for one and, if it differs, for many: "طالبان|طلاب|طالب|طالبًا".</summary>
    public static string Of(string term, int number)
    {
        var forms = Terms.Get(term).Split('|');
        return new CountableText(number, forms[0], forms[1], forms[2], underHundredText: forms.ElementAtOrDefault(3)).getNumWithText();
    }

    public string getNumWithText()
    {
        if (!Language.IsArabic) return $"{theNumber} {(theNumber == 1 ? UperTenText : underTenText)}";
        return theNumber is 1 or 2 && !giveOneAndTwoNumWithText ? Noun : $"{theNumber} {Noun}";
    }

    string Noun => (theNumber, theNumber % 100) switch
    {
        (2, _) => twoText,
        (<= 0, _) or (_, >= 3 and <= 10) => underTenText,
        (_, > 10) => underHundredText ?? UperTenText,
        _ => UperTenText,
    };
}

/// <summary>Fills a dropdown with the grades; the index is the grade's number, and 0 stands for all of them or for none yet.</summary>
public sealed class dropDownClasses : Component
{
    const int Grades = 9;
    public Dropdown? ClassesTypeDropdown;
    /// <summary>The first entry means all grades; otherwise it is blank.</summary>
    public bool isAcctype = true;

    protected override void Start() => Fill(isAcctype ? Localised.Words("AllGrades") : Blank);
    /// <summary>Fills it before its time, once.</summary>
    public void InitializeGrade() => Fill(Blank);

    const string Blank = "   ";
    void Fill(string first)
    {
        var dropdown = ClassesTypeDropdown ??= Object.Need<Dropdown>();
        if (dropdown.Options.Count > 0) return;
        dropdown.SetOptions([first, .. Enumerable.Range(1, Grades).Select(grade => Localised.Words("Grade_" + grade))]);
        dropdown.SetQuietly(0);
    }
}
