namespace Vantoq.Runtime;

/// <summary>A text that the user types. The view gives it a real text box.</summary>
public sealed class InputField(string name = "") : Picture(name)
{
    string text = "",
        hint = "",
        textColour = "#3D4D65";
    double fontSize = 40,
        roomAtEnd;
    bool secret,
        rightToLeft,
        interactable = true,
        bold;
    Align align = Align.Left;

    /// <summary>Setting another text tells the listeners at once.</summary>
    public string Value
    {
        get => text;
        set
        {
            if (text == value)
                return;
            SetQuietly(value);
            Edited.Raise();
        }
    }

    public void SetQuietly(string value) => Set(ref text, value ?? "", Change.Look);

    public string Hint
    {
        get => hint;
        set => Set(ref hint, value, Change.Look);
    }
    public string TextColour
    {
        get => textColour;
        set => Set(ref textColour, value, Change.Look);
    }
    public double FontSize
    {
        get => fontSize;
        set => Set(ref fontSize, value, Change.Look);
    }
    public bool Bold
    {
        get => bold;
        set => Set(ref bold, value, Change.Look);
    }
    public bool Secret
    {
        get => secret;
        set => Set(ref secret, value, Change.Look);
    }
    public bool RightToLeft
    {
        get => rightToLeft;
        set => Set(ref rightToLeft, value, Change.Look);
    }
    public bool Interactable
    {
        get => interactable;
        set => Set(ref interactable, value, Change.Look);
    }

    /// <summary>Where nobody can type, the text can still be selected and copied.</summary>
    public bool CanBeCopied { get; set; }

    /// <summary>From the side where the reading starts.</summary>
    public Align Align
    {
        get => align;
        set => Set(ref align, value, Change.Look);
    }
    public int MaxLength { get; set; }

    /// <summary>The field's place in the order of Tab: boxes are filled in the order of reading, whatever the order of the answers.</summary>
    public int TabIndex { get; set; }

    /// <summary>What the text leaves free on the other side, for a button that lies in the field.</summary>
    public double RoomAtEnd
    {
        get => roomAtEnd;
        set => Set(ref roomAtEnd, value, Change.Look);
    }
    public bool MultiLine { get; init; }

    /// <summary>The focus selects the whole text, so that typing replaces it, as suits numbers.</summary>
    public bool SelectsAllOnFocus { get; set; }

    /// <summary>What a typed character becomes: itself, another one, or '\0' for nothing. Gets the text so far, the place and the character.</summary>
    public Func<string, int, char, char>? Filter { get; set; }
    public Listeners Edited { get; } = new();
    public Action OnEdit
    {
        init => Edited.Bind(value);
    }

    /// <summary>The field lost the focus, or Enter was pressed in it.</summary>
    public Listeners Ended { get; } = new();
    public Action OnEnd
    {
        init => Ended.Bind(value);
    }

    /// <summary>Enter was pressed in it: the user wants to go on.</summary>
    public Listeners Entered { get; } = new();
    public Action OnEnter
    {
        init => Entered.Bind(value);
    }

    /// <summary>Lets typed or pasted text through the filter, one character after the other.</summary>
    public string Filtered(string before, int place, string typed)
    {
        var result = "";
        foreach (var c in typed)
        {
            var at = place + result.Length;
            var kept = Filter == null ? c : Filter(before.Insert(place, result), at, c);
            if (kept != '\0' && (MaxLength == 0 || before.Length + result.Length < MaxLength))
                result += kept;
        }
        return result != "" && char.IsHighSurrogate(result[^1]) ? result[..^1] : result; // half a sign, whose other half found no room
    }
}
