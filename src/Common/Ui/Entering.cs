using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>A line that tells the user how something went, and empties itself after a while.</summary>
public sealed class MessageLine : Component
{
    const string Bad = "#AB2017";
    SceneTask? clearing;

    /// <summary>Seconds until the line is empty again; 0 keeps the message.</summary>
    public double guiMessageTime = 5;

    /// <summary>Takes a term, or a message as it stands.</summary>
    public void Show(string term, bool isGood = false)
    {
        var line = Object.Need<Text>();
        (line.Value, line.Colour) = (Localised.Words(term), isGood ? Colours.Ink(Colours.Green) : Bad);
        clearing?.Stop();
        if (guiMessageTime > 0 && Object.IsShown)
            clearing = Run(Clear(line));
    }

    IEnumerable<Wait> Clear(Text line)
    {
        yield return Wait.Seconds(guiMessageTime);
        line.Value = "";
    }
}

/// <summary>Which characters a field takes, and what the user is told about others.</summary>
public sealed record AllowedCharacters(string Characters, string Term = "")
{
    const string PlainPlease = "pleasetypeinenglish",
        Weird = "WeiredSymbols_Error",
        Arabic = @"\u0600-\u06FF";
    public static readonly AllowedCharacters Latin = new("a-zA-Z0-9@._ ", PlainPlease),
        LatinWord = new("a-zA-Z0-9@._", PlainPlease),
        AnyWord = new("a-zA-Z0-9_@" + Arabic, Weird),
        UserName = new("a-zA-Z0-9_", "Invalid username"),
        Name = new(@"a-zA-Z0-9_\s" + Arabic, Weird),
        FamilyName = new(@"^\u0660-\u0669\u06F0-\u06F9" + Regex.Escape(AS_Login.UnallowedInNames).Replace("-", @"\-"), Weird),
        Digits = new("0-9"),
        Number = new(@"0-9\-."),
        // a point stays on show, or 2.5 would become 25: what holds one is no whole number, and the field says so
        Whole = new("0-9.,٫");

    readonly Regex regex = new($"[{Characters}]");

    public bool Takes(char character) => regex.IsMatch(character.ToString());

    /// <summary>Some keyboards write ٣ for 3.</summary>
    public char Plain(char typed) => !Takes(typed) && char.IsDigit(typed) ? (char)('0' + (int)char.GetNumericValue(typed)) : typed;
}

public static partial class Parts
{
    public static Text MessageLine() => Label("", 40).With(line => line.Attach(new MessageLine()));

    /// <summary>Enter leads from each field of a form to the next one, or to something else to choose, and from the last one to the form's main action.</summary>
    public static void SubmitOnEnter(SceneObject form, Action done)
    {
        foreach (var field in form.All<InputField>())
            field.Entered.Add(() =>
            {
                var next = form.All<SceneObject>(shownOnly: true)
                    .SkipWhile(one => one != field)
                    .Skip(1)
                    .FirstOrDefault(one => one is InputField { Interactable: true } or Button { Interactable: true } and IEntry);
                if (next == null)
                    done();
                else
                    next.TakeFocus();
            });
    }

    /// <summary>Lets only some characters into the field. The message line, or else the line below a form's entry, says why others vanish.</summary>
    public static InputField Taking(this InputField field, AllowedCharacters allowed, Text? messageLine = null)
    {
        field.Filter = (_, _, typed) =>
        {
            typed = allowed.Plain(typed);
            if (allowed.Takes(typed))
                return typed;
            if (allowed.Term != "")
                Tell();
            return '\0';
        };
        return field;

        void Tell()
        {
            if (messageLine != null)
                messageLine.Need<MessageLine>().Show(allowed.Term);
            else
                field.Find<Validator>()?.Warn(allowed.Term);
        }
    }
}

/// <summary>Keeps a field at an hour ("H") or a minute ("M") of the day, with two digits.</summary>
public sealed class MinutesHourField : Component
{
    public string MinutesHour = "H";
    int Greatest => MinutesHour == "H" ? 23 : 59;

    protected override void Wake()
    {
        var field = Object.Need<InputField>().Taking(AllowedCharacters.Digits);
        field.Edited.Add(() =>
        {
            if (Read(field) > Greatest)
                field.SetQuietly(NumberText.Of(Greatest));
        });
        field.Ended.Add(() => field.SetQuietly(Read(field).ToString("00", NumberText.Culture)));
    }

    /// <summary>An empty field is read as 0, and a number that is too long as the greatest one.</summary>
    int Read(InputField field) =>
        field.Value == "" ? 0
        : int.TryParse(field.Value, NumberText.Culture, out var number) ? number
        : Greatest;
}

/// <summary>A date typed into three fields, in place of a date picker.</summary>
public sealed class InputFieldsDateMgr : Component
{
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

    /// <summary>As "yyyy-MM-dd". Ask <see cref="isValidDate"/> first.</summary>
    public string getDateString() =>
        Date?.ToString("yyyy-MM-dd", NumberText.Culture)
        ?? throw new FormatException($"{year.Value}-{month.Value}-{day.Value} is no date.");

    public bool isValidDate() => Date != null;

    DateOnly? Date =>
        DateOnly.TryParseExact($"{year.Value}-{month.Value}-{day.Value}", "yyyy-M-d", NumberText.Culture, default, out var date)
            ? date
            : null;
}
