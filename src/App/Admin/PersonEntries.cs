using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The entries of a form that every account has. Somebody who has a password keeps it when the field stays empty; it is never shown.</summary>
sealed class PersonEntries
{
    readonly InputField name = NameEntry("displayname"),
        password = Entry("password");
    readonly AvatarManager avatar;

    public PersonEntries(
        string? username,
        string? displayName,
        int picture,
        IReadOnlyList<string> pictures,
        IReadOnlyList<string>? namesOfPictures = null
    )
    {
        var isNew = username == null;
        UsernameField = NameEntry("username").Required().Taking(AllowedCharacters.UserName);
        (UsernameField.Value, name.Value) = (username ?? "", displayName ?? "");
        password.Validated(new CheckField { isPassword = true, isRequired = isNew });
        if (!isNew)
            password.Hint = Localised.Words("PasswordKept");
        Fields =
        [
            AvatarManager.Make(out avatar, picture, pictures, namesOfPictures),
            Field("FullName", name.Required()),
            Field("UserName", UsernameField),
            Field(isNew ? "Password" : "NewPassword", Password(password)),
        ];
    }

    public SceneObject[] Fields { get; }
    public InputField UsernameField { get; }
    public string Username => UsernameField.Value.Trim();
    public string Name => name.Value.Trim();

    /// <summary>Empty if the password stays as it is.</summary>
    public string PasswordCipher => password.Value == "" ? "" : AesEncryption.Encrypt(password.Value);
    public string Avatar => NumberText.Of(avatar.activeAvatarIndex);
}

/// <summary>A grade, and one of its classes. Without a grade all classes are offered, and the one that is chosen brings its grade.</summary>
sealed class ClassEntries
{
    readonly List<SchoolClass> classes;
    readonly List<string> grades;
    readonly Dropdown grade,
        group;

    public ClassEntries(List<SchoolClass> classes, string? chosen)
    {
        this.classes = classes;
        grades = [.. classes.Select(one => one.Grade).Distinct().OrderBy(SchoolClass.GradeNumber)];
        grade = Choice("grade", [Localised.Words("ChooseGrade"), .. grades.Select(BadgeInfoMgr.GradeName)]);
        group = Choice("class").Required();
        grade.Chosen.Add(() => Offer(""));
        group.Chosen.Add(() => Offer(group.Index == 0 ? "" : Chosen.Id));
        Offer(chosen);
        Fields = [Field("Grade", grade), Field("Class", group)];
    }

    List<SchoolClass> Offered =>
        [.. classes.Where(one => grade.Index == 0 || one.Grade == grades[grade.Index - 1]).OrderBy(one => one.Order)];

    void Offer(string? chosen)
    {
        if (Offered is [var only])
            chosen = only.Id;
        if (classes.Find(one => one.Id == chosen) is { } known)
            grade.SetQuietly(grades.IndexOf(known.Grade) + 1);
        var offered = Offered;
        group.SetOptions([Localised.Words(offered.Count == 0 ? "NoClassToChoose" : "ChooseClass"), .. offered.Select(one => one.FullName)]);
        group.SetQuietly(offered.FindIndex(one => one.Id == chosen) + 1);
    }

    public SceneObject[] Fields { get; }

    /// <summary>The chosen class. The form can't be saved without one.</summary>
    public SchoolClass Chosen => Offered[group.Index - 1];
}
