/*
 * Holds two groups of form fields that a screen places through Fields and reads back through
 * properties. PersonEntries covers avatar, names and password, and treats a missing username as a
 * new account. ClassEntries keeps two dropdowns in step: every change runs UpdateOptions, which
 * rebuilds the class list from the chosen grade.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The form fields that all kinds of account have. The password of an account is never shown, and stays the same if its field is left empty.
/// </summary>
sealed class PersonEntries
{
    readonly InputField nameInput = NameInput("displayname"),
        passwordInput = TextInput("password");
    readonly AvatarManager avatarPicker;

    public PersonEntries(
        string? username,
        string? displayName,
        int avatarIndex,
        IReadOnlyList<string> avatars,
        IReadOnlyList<string>? avatarNames = null,
        AccountType type = AccountType.Pupil
    )
    {
        // Only null means a new account; the password is then required, while for an existing one
        // it may stay empty.
        var isNew = username == null;
        UsernameInput = NameInput("username").Required().Accepting(AllowedCharacters.UserName);
        (UsernameInput.Value, nameInput.Value) = (username ?? "", displayName ?? "");
        passwordInput.WithValidator(
            new CheckField
            {
                isPassword = true,
                passwordOwner = type,
                isRequired = isNew,
            }
        );
        if (!isNew)
            passwordInput.Placeholder = TextLocaliser.Translate("PasswordKept");
        Fields =
        [
            AvatarManager.Create(out avatarPicker, avatarIndex, avatars, avatarNames),
            FormField("FullName", nameInput.Required()),
            FormField("UserName", UsernameInput),
            FormField(isNew ? "Password" : "NewPassword", PasswordInput(passwordInput)),
        ];
    }

    public SceneObject[] Fields { get; }
    public InputField UsernameInput { get; }
    public string Username => UsernameInput.Value.Trim();
    public string Name => nameInput.Value.Trim();

    /// <summary>The encrypted new password; empty if the password stays the same.</summary>
    public string EncryptedPassword => passwordInput.Value == "" ? "" : AesEncryption.Encrypt(passwordInput.Value);
    public string AvatarNumber => NumberText.Format(avatarPicker.activeAvatarIndex);
}

/// <summary>
/// Two dropdowns for a grade and a class. Without a grade all classes are offered, and choosing a class also chooses the class's grade.
/// </summary>
sealed class ClassEntries
{
    readonly List<SchoolClass> classes;
    readonly List<string> grades;
    readonly Dropdown gradeDropdown,
        classDropdown;

    public ClassEntries(List<SchoolClass> classes, string? chosenId)
    {
        this.classes = classes;
        // The position matters: entry 0 of the dropdown is the prompt, so entry 3 stands for
        // grades[2].
        grades = [.. classes.Select(schoolClass => schoolClass.Grade).Distinct().OrderBy(SchoolClass.ParseGradeNumber)];
        gradeDropdown = DropdownField("grade", [TextLocaliser.Translate("ChooseGrade"), .. grades.Select(BadgeInfoMgr.GradeName)]);
        classDropdown = DropdownField("class").Required();
        gradeDropdown.SelectionChanged.Add(() => UpdateOptions(""));
        // The id is read before UpdateOptions rebuilds the list, while the index still fits the
        // classes on offer.
        classDropdown.SelectionChanged.Add(() => UpdateOptions(classDropdown.SelectedIndex == 0 ? "" : ChosenClass.Id));
        UpdateOptions(chosenId);
        Fields = [FormField("Grade", gradeDropdown), FormField("Class", classDropdown)];
    }

    /// <summary>
    /// Worked out anew at each read from the grade dropdown. ChosenClass relies on this giving the
    /// same order as the options last set; with the prompt selected its index would be -1, and it
    /// throws.
    /// </summary>
    List<SchoolClass> OfferedClasses =>
        [
            .. classes
                .Where(schoolClass => gradeDropdown.SelectedIndex == 0 || schoolClass.Grade == grades[gradeDropdown.SelectedIndex - 1])
                .OrderBy(schoolClass => schoolClass.SortKey),
        ];

    /// <summary>
    /// Neither dropdown notifies when it is set here, otherwise the handlers would call this method
    /// again.
    /// </summary>
    void UpdateOptions(string? chosenId)
    {
        // A single class on offer is chosen at once, even if the prompt was just picked.
        if (OfferedClasses is [var singleClass])
            chosenId = singleClass.Id;
        // An id that no class has, such as "" after a change of grade, leaves the grade as it is.
        if (classes.Find(schoolClass => schoolClass.Id == chosenId) is { } chosenClass)
            gradeDropdown.SetWithoutNotifying(grades.IndexOf(chosenClass.Grade) + 1);
        // Read again because the line above may have set a grade. With no grade and classes from
        // three grades, picking one class narrows the list to its grade.
        var offeredClasses = OfferedClasses;
        classDropdown.SetOptions([
            TextLocaliser.Translate(offeredClasses.Count == 0 ? "NoClassToChoose" : "ChooseClass"),
            .. offeredClasses.Select(schoolClass => schoolClass.FullName),
        ]);
        // A class that isn't found gives -1, and adding 1 selects the prompt.
        classDropdown.SetWithoutNotifying(offeredClasses.FindIndex(schoolClass => schoolClass.Id == chosenId) + 1);
    }

    public SceneObject[] Fields { get; }

    /// <summary>The chosen class. The form can't be saved without one.</summary>
    public SchoolClass ChosenClass => OfferedClasses[classDropdown.SelectedIndex - 1];
}
