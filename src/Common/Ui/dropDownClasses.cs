namespace Vantoq.Common;

/// <summary>
/// Fills a dropdown with the grades. The index of an option is the number of its grade; option 0 stands for all grades or for none.
/// </summary>
public sealed class dropDownClasses : Component
{
    /// <summary>The dropdown to fill. Null: the dropdown to which this component is attached.</summary>
    public Dropdown? ClassesTypeDropdown;

    /// <summary>True: the first option means all grades. False: it is blank.</summary>
    public bool isAcctype = true;

    protected override void OnStart() => FillOptions(isAcctype ? TextLocaliser.Translate("AllGrades") : BlankOption);

    /// <summary>Fills the dropdown at once, instead of when this component starts.</summary>
    public void InitializeGrade() => FillOptions(BlankOption);

    const string BlankOption = "   ";

    void FillOptions(string firstOption)
    {
        var dropdown = ClassesTypeDropdown ??= Owner.GetRequired<Dropdown>();
        if (dropdown.Options.Count > 0)
            return;
        dropdown.SetOptions([firstOption, .. Terms.GradeNumbers.Select(grade => TextLocaliser.Translate("Grade_" + grade))]);
        dropdown.SetWithoutNotifying(0);
    }
}
