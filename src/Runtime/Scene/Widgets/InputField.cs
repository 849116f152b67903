namespace Vantoq.Runtime;

/// <summary>A field in which the user types a text. In the window, a text box of the toolkit lies over it.</summary>
public sealed class InputField(string name = "") : Picture(name)
{
    string text = "",
        placeholder = "",
        textColour = "#3D4D65";
    double fontSize = 40,
        endPadding;
    bool isPassword,
        isRightToLeft,
        interactable = true,
        isBold;
    Align align = Align.Left;

    /// <summary>The field's text. Setting a different one notifies the listeners of <see cref="TextChanged"/>.</summary>
    public string Value
    {
        get => text;
        set
        {
            if (text == value)
                return;
            SetWithoutNotifying(value);
            TextChanged.Notify();
        }
    }

    public void SetWithoutNotifying(string value) => Set(ref text, value ?? "", Change.Appearance);

    public string Placeholder
    {
        get => placeholder;
        set => Set(ref placeholder, value, Change.Appearance);
    }
    public string TextColour
    {
        get => textColour;
        set => Set(ref textColour, value, Change.Appearance);
    }
    public double FontSize
    {
        get => fontSize;
        set => Set(ref fontSize, value, Change.Appearance);
    }
    public bool IsBold
    {
        get => isBold;
        set => Set(ref isBold, value, Change.Appearance);
    }
    public bool IsPassword
    {
        get => isPassword;
        set => Set(ref isPassword, value, Change.Appearance);
    }
    public bool IsRightToLeft
    {
        get => isRightToLeft;
        set => Set(ref isRightToLeft, value, Change.Appearance);
    }
    public bool Interactable
    {
        get => interactable;
        set => Set(ref interactable, value, Change.Appearance);
    }

    /// <summary>Whether the text can be selected and copied while the field isn't interactable.</summary>
    public bool IsCopyable { get; set; }

    /// <summary>The text's alignment. Left means the side where reading starts, so it is the right side in an Arabic field.</summary>
    public Align Align
    {
        get => align;
        set => Set(ref align, value, Change.Appearance);
    }

    /// <summary>The greatest number of characters; 0 for no limit.</summary>
    public int MaxLength { get; set; }

    /// <summary>The field's position in the order in which the Tab key goes through its siblings.</summary>
    public int TabIndex { get; set; }

    /// <summary>The space that stays free behind the text, for example for a button in the field.</summary>
    public double EndPadding
    {
        get => endPadding;
        set => Set(ref endPadding, value, Change.Appearance);
    }
    public bool IsMultiLine { get; init; }

    /// <summary>Whether getting the focus selects the whole text, so that typing replaces it.</summary>
    public bool SelectsAllOnFocus { get; set; }

    /// <summary>A callback that gets the text, the position and the typed character, and returns the character to insert, or '\0' for none.</summary>
    public Func<string, int, char, char>? Filter { get; set; }
    public Listeners TextChanged { get; } = new();
    public Action OnTextChange
    {
        init => TextChanged.AddPermanent(value);
    }

    /// <summary>Raised when the field loses the focus. In a field with a single line, pressing Enter causes this, too.</summary>
    public Listeners EditingEnded { get; } = new();
    public Action OnEditingEnd
    {
        init => EditingEnded.AddPermanent(value);
    }

    /// <summary>Raised when the user presses Enter in a field with a single line.</summary>
    public Listeners EnterPressed { get; } = new();
    public Action OnEnter
    {
        init => EnterPressed.AddPermanent(value);
    }

    /// <summary>Returns what the field accepts of a typed or pasted text, after its filter and its maximum length.</summary>
    public string ApplyFilter(string textBefore, int insertionIndex, string typedText)
    {
        var result = "";
        foreach (var character in typedText)
        {
            var index = insertionIndex + result.Length;
            var filtered = Filter == null ? character : Filter(textBefore.Insert(insertionIndex, result), index, character);
            if (filtered != '\0' && (MaxLength == 0 || textBefore.Length + result.Length < MaxLength))
                result += filtered;
        }
        return result != "" && char.IsHighSurrogate(result[^1]) ? result[..^1] : result; // drops half of a surrogate pair whose other half exceeded the maximum length
    }
}
