using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>A component for texts: shows a message to the user in the text, and clears the text after some seconds.</summary>
public sealed class MessageLine : Component
{
    const string ErrorColour = "#AB2017";
    SceneTask? clearTask;

    /// <summary>Seconds until the message is cleared. With 0 the message stays.</summary>
    public double guiMessageTime = 5;

    /// <summary>Shows the text of a term. A message that isn't the key of a term is shown as it is.</summary>
    public void Show(string term, bool isSuccess = false)
    {
        var text = Owner.GetRequired<Text>();
        (text.Value, text.Colour) = (TextLocaliser.Translate(term), isSuccess ? Colours.ForText(Colours.Green) : ErrorColour);
        clearTask?.Stop();
        if (guiMessageTime > 0 && Owner.IsShown)
            clearTask = StartTask(ClearLater(text));
    }

    IEnumerable<Wait> ClearLater(Text text)
    {
        yield return Wait.Seconds(guiMessageTime);
        text.Value = "";
    }
}

/// <summary>
/// The characters that may be typed into a field, such as "a-z0-9", and the term of the message about other characters. The characters are written as
/// in the brackets of a regular expression.
/// </summary>
public sealed record AllowedCharacters(string Characters, string RefusalTerm = "")
{
    const string LatinOnlyTerm = "pleasetypeinenglish",
        ForbiddenCharacterTerm = "WeiredSymbols_Error",
        ArabicRange = @"\u0600-\u06FF";
    public static readonly AllowedCharacters Latin = new("a-zA-Z0-9@._ ", LatinOnlyTerm),
        LatinWord = new("a-zA-Z0-9@._", LatinOnlyTerm),
        LatinOrArabicWord = new("a-zA-Z0-9_@" + ArabicRange, ForbiddenCharacterTerm),
        UserName = new("a-zA-Z0-9_", "Invalid username"),
        Name = new(@"a-zA-Z0-9_\s" + ArabicRange, ForbiddenCharacterTerm),
        // everything but Arabic digits and the characters that are forbidden in names
        FamilyName =
            new(
                @"^\u0660-\u0669\u06F0-\u06F9" + Regex.Escape(AS_Login.ForbiddenNameCharacters).Replace("-", @"\-"),
                ForbiddenCharacterTerm
            ),
        Digits = new("0-9"),
        Number = new(@"0-9\-."),
        // a decimal point can be typed, because 2.5 would otherwise become 25; the number with the point is rejected later
        WholeNumber = new("0-9.,٫");

    readonly Regex allowedPattern = new($"[{Characters}]");

    public bool Allows(char character) => allowedPattern.IsMatch(character.ToString());

    /// <summary>Converts an Arabic digit such as ٣ to a Latin one (3), unless the field allows the Arabic digit.</summary>
    public char ToLatinDigit(char typedCharacter) =>
        !Allows(typedCharacter) && char.IsDigit(typedCharacter) ? (char)('0' + (int)char.GetNumericValue(typedCharacter)) : typedCharacter;
}

public static partial class Widgets
{
    public static Text MessageLine() => Label("", 40).Configure(text => text.Attach(new MessageLine()));

    /// <summary>
    /// Enter in a field moves the focus to the form's next input, but skips dropdowns and check boxes. If no input follows, it submits the form.
    /// </summary>
    public static void SubmitOnEnter(SceneObject form, Action submit)
    {
        foreach (var field in form.FindAll<InputField>())
            field.EnterPressed.Add(() =>
            {
                var nextInput = form.FindAll<SceneObject>(shownOnly: true)
                    .SkipWhile(widget => widget != field)
                    .Skip(1)
                    .FirstOrDefault(widget => widget is InputField { Interactable: true } or Button { Interactable: true } and IFormInput);
                if (nextInput == null)
                    submit();
                else
                    nextInput.RequestFocus();
            });
    }

    /// <summary>
    /// Makes a field accept only the allowed characters. If these have a <c>RefusalTerm</c>, its text appears when another character is typed: in the
    /// message line or, without one, below the field.
    /// </summary>
    public static InputField Accepting(this InputField field, AllowedCharacters allowedCharacters, Text? messageLine = null)
    {
        field.Filter = (_, _, typedCharacter) =>
        {
            typedCharacter = allowedCharacters.ToLatinDigit(typedCharacter);
            if (allowedCharacters.Allows(typedCharacter))
                return typedCharacter;
            if (allowedCharacters.RefusalTerm != "")
                ShowReason();
            return '\0';
        };
        return field;

        void ShowReason()
        {
            if (messageLine != null)
                messageLine.GetRequired<MessageLine>().Show(allowedCharacters.RefusalTerm);
            else
                field.Find<Validator>()?.ShowWarning(allowedCharacters.RefusalTerm);
        }
    }
}

/// <summary>Restricts a field to an hour ("H", 0 to 23) or a minute ("M", 0 to 59), written with two digits.</summary>
public sealed class MinutesHourField : Component
{
    public string MinutesHour = "H";
    int Maximum => MinutesHour == "H" ? 23 : 59;

    protected override void OnWake()
    {
        var field = Owner.GetRequired<InputField>().Accepting(AllowedCharacters.Digits);
        field.TextChanged.Add(() =>
        {
            if (ParseValue(field) > Maximum)
                field.SetWithoutNotifying(NumberText.Format(Maximum));
        });
        field.EditingEnded.Add(() => field.SetWithoutNotifying(ParseValue(field).ToString("00", NumberText.Culture)));
    }

    /// <summary>Reads the field's number. An empty field counts as 0, and a number too large to read as the maximum.</summary>
    int ParseValue(InputField field) =>
        field.Value == "" ? 0
        : int.TryParse(field.Value, NumberText.Culture, out var number) ? number
        : Maximum;
}

/// <summary>Three fields for a date (year, month and day), which can replace a date picker.</summary>
public sealed class InputFieldsDateMgr : Component
{
    /// <summary>The date picker, and the object with the three fields that can replace the picker.</summary>
    public SceneObject? originalDateTimeObj,
        inputFieldsParent;
    public InputField year = null!,
        month = null!,
        day = null!;

    public void useInputFieldsForDate()
    {
        if (originalDateTimeObj != null)
            originalDateTimeObj.Active = false;
        if (inputFieldsParent != null)
            inputFieldsParent.Active = true;
    }

    public void setDate(string date)
    {
        if (date.Split('-') is [var y, var m, var d, ..])
            (year.Value, month.Value, day.Value) = (y, m, d);
    }

    /// <summary>The date as "yyyy-MM-dd". Throws an exception unless <see cref="isValidDate"/> is true.</summary>
    public string getDateString() =>
        TypedDate?.ToString("yyyy-MM-dd", NumberText.Culture)
        ?? throw new FormatException($"{year.Value}-{month.Value}-{day.Value} is no date.");

    public bool isValidDate() => TypedDate != null;

    DateOnly? TypedDate =>
        DateOnly.TryParseExact($"{year.Value}-{month.Value}-{day.Value}", "yyyy-M-d", NumberText.Culture, default, out var date)
            ? date
            : null;
}
