namespace Vantoq.Common;

/// <summary>Fills a dropdown with the grades; the index is the grade's number, and 0 stands for all of them or for none yet.</summary>
public sealed class dropDownClasses : Component
{
    public Dropdown? ClassesTypeDropdown;

    /// <summary>The first entry means all grades; otherwise it is blank.</summary>
    public bool isAcctype = true;

    protected override void Start() => Fill(isAcctype ? Localised.Words("AllGrades") : Blank);

    /// <summary>Fills the dropdown before this component starts.</summary>
    public void InitializeGrade() => Fill(Blank);

    const string Blank = "   ";

    void Fill(string first)
    {
        var dropdown = ClassesTypeDropdown ??= Object.Need<Dropdown>();
        if (dropdown.Options.Count > 0)
            return;
        dropdown.SetOptions([first, .. Terms.Grades.Select(grade => Localised.Words("Grade_" + grade))]);
        dropdown.SetQuietly(0);
    }
}
