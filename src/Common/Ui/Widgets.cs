namespace Vantoq.Common;

/// <summary>Sizes in canvas units. A screen is 1125 units wide.</summary>
public static class Sizes
{
    public const double FontSize = 44,
        SmallFontSize = 36,
        TitleFontSize = 60,
        Margin = 50,
        Spacing = 34,
        CornerRadius = 36;
    public const double ButtonHeight = 132,
        FieldHeight = 124,
        RowHeight = 150,
        HeaderHeight = 190;

    /// <summary>The width and height that a button should at least have, so that a finger hits it.</summary>
    public const double TouchTarget = 96;
}

/// <summary>
/// Creates the parts of screens, such as texts, buttons and input fields. Scenes import them with <c>using static Vantoq.Common.Widgets;</c>.
/// </summary>
public static partial class Widgets
{
    public static T WithPlacement<T>(this T sceneObject, Placement placement)
        where T : SceneObject
    {
        sceneObject.Placement = placement;
        return sceneObject;
    }

    public static T WithSize<T>(this T sceneObject, double width, double height)
        where T : SceneObject => sceneObject.WithPlacement(Placement.Centre(0, 0, width, height));

    public static T Hide<T>(this T sceneObject)
        where T : SceneObject
    {
        sceneObject.Active = false;
        return sceneObject;
    }

    // ---- texts

    public static Text TranslatedText(
        TermOrLiteral termOrLiteral,
        double size = Sizes.FontSize,
        string colour = Colours.Text,
        bool bold = false,
        Align align = Align.Centre
    ) =>
        termOrLiteral.IsLiteral
            ? Label(termOrLiteral.Text, size, colour, bold, align)
            : Label(TextLocaliser.Translate(termOrLiteral.Text), size, colour, bold, align)
                .Configure(text => text.Attach(new TextLocaliser(termOrLiteral.Text)));

    /// <summary>Marks a text as a literal, such as a person's name: it is shown as it is, and not used as the key of a term.</summary>
    public static TermOrLiteral AsLiteral(this string text) => new(text, IsLiteral: true);

    public static Text TitleText(TermOrLiteral title) => TranslatedText(title, Sizes.TitleFontSize, bold: true);

    /// <summary>
    /// Shows a text as it is, without translating it: a name, a number, a message. Some colours are replaced by a darker shade, so that letters are
    /// legible.
    /// </summary>
    public static Text Label(
        string text,
        double size = Sizes.FontSize,
        string colour = Colours.Text,
        bool bold = false,
        Align align = Align.Centre
    ) =>
        new(text)
        {
            Placement = Placement.Fill(),
            Direction = Language.IsArabic ? TextDirection.RightToLeft : TextDirection.LeftToRight,
            FontSize = size,
            Colour = Colours.ForText(colour),
            IsBold = bold,
            Align = align,
            BalancesLines = true,
        };

    // ---- buttons

    /// <summary>The button for the main action of a screen or popup, filled with the colour.</summary>
    public static SpecialButton PrimaryButton(string term, Action onPress, string colour = Colours.Blue) =>
        RoundedButton(term, onPress, colour, "", "#FFFFFF");

    public static SpecialButton SecondaryButton(string term, Action onPress, string colour = Colours.Blue) =>
        RoundedButton(term, onPress, Colours.CardBackground, colour, colour);

    /// <summary>A button without background or border, for less important actions.</summary>
    public static SpecialButton TextButton(string term, Action onPress, string colour = Colours.Blue) =>
        RoundedButton(term, onPress, "", "", colour).Configure(button => button.Size = (0, Sizes.TouchTarget));

    /// <summary>Makes a button look like a primary or a secondary button, when the main action has changed.</summary>
    public static void SetPrimaryStyle(SpecialButton button, bool isPrimary) =>
        (button.Colour, button.BorderColour, button.Find<Text>()!.Colour) = isPrimary
            ? (Colours.Blue, "", "#FFFFFF")
            : (Colours.CardBackground, Colours.Blue, Colours.Blue);

    static SpecialButton RoundedButton(string term, Action onPress, string background, string borderColour, string textColour) =>
        new(term)
        {
            Size = (0, Sizes.ButtonHeight),
            Colour = background,
            BorderColour = borderColour,
            CornerRadius = Sizes.ButtonHeight / 2,
            DelayNextClick = true,
            OnPress = onPress,
            Children =
            [
                TranslatedText(term, colour: textColour, bold: true)
                    .WithPlacement(Placement.Fill(28, 0, 28))
                    .Configure(label => (label.MaxFontSize, label.Wraps) = (48, false)),
            ],
        };

    public static SpecialButton IconButton(
        string icon,
        Action onPress,
        string colour = Colours.Blue,
        string background = Colours.PaleBlue
    ) =>
        new(icon)
        {
            Size = (Sizes.TouchTarget, Sizes.TouchTarget),
            Colour = background,
            CornerRadius = Sizes.TouchTarget / 2,
            OnPress = onPress,
            Children = [Icon(icon, colour).WithPlacement(Placement.Fill(24, 24, 24, 24))],
        };

    /// <summary>A drawing in one colour. The icons "back", "next" and "previous" are mirrored in Arabic.</summary>
    public static Picture Icon(string name, string colour = Colours.Text, double size = 56) =>
        new(name)
        {
            ImageName = "icons/" + LayoutDirection.DirectionalIcon(name),
            Colour = colour,
            AcceptsClicks = false,
            Size = (size, size),
        };

    /// <summary>A colourful drawing from the folder "things", such as a key or an animal.</summary>
    public static Picture Illustration(string name, double size = 220) =>
        new(name)
        {
            ImageName = "things/" + name,
            AcceptsClicks = false,
            Size = (size, size),
        };

    // ---- inputs

    public static InputField TextInput(string name, string hintTerm = "") =>
        new InputField(name)
        {
            Size = (0, Sizes.FieldHeight),
            FontSize = Sizes.FontSize,
            TextColour = Colours.Text,
            Placeholder = hintTerm == "" ? "" : TextLocaliser.Translate(hintTerm),
            IsRightToLeft = Language.IsArabic,
            Components = [new FixingArabicTyping()],
        }.WithFieldStyle();

    /// <summary>Gives a picture the background, border and rounded corners of an input field.</summary>
    public static T WithFieldStyle<T>(this T picture)
        where T : Picture
    {
        (picture.Colour, picture.BorderColour, picture.BorderWidth, picture.CornerRadius) = (
            Colours.CardBackground,
            Colours.FieldBorder,
            3,
            28
        );
        return picture;
    }

    /// <summary>A text input for the name of a person or thing. The server accepts at most 100 characters.</summary>
    public static InputField NameInput(string name, string hintTerm = "") =>
        TextInput(name, hintTerm).Configure(field => field.MaxLength = 100);

    /// <summary>An input with its label above it.</summary>
    public static SceneObject LabelledInput(string term, SceneObject input) =>
        new(input.Name + "Row")
        {
            Components = [new Column { FitsHeightToChildren = true, Spacing = (0, 8) }],
            Children = [TranslatedText(term, Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart), input],
        };

    /// <summary>
    /// Hides the letters of a password field, and adds a button that shows them. A note appears while the password contains Arabic letters. The field
    /// selects the whole text when it gets the focus, because hidden letters can't be corrected one by one.
    /// </summary>
    public static SceneObject PasswordInput(InputField field)
    {
        var arabicKeyboardNote = TranslatedText("ArabicKeyboard", Sizes.SmallFontSize, Colours.Orange, align: LayoutDirection.AlignEnd)
            .WithPlacement(LayoutDirection.AtEnd(Sizes.TouchTarget + 24, 320, 60))
            .Hide();
        field.TextChanged.Add(() => arabicKeyboardNote.Active = LanguageManager.hasArabicCharacters(field.Value));
        var showPasswordToggle = new Toggle("showPassword")
        {
            IsTabStop = false,
            Placement = LayoutDirection.AtEnd(14, Sizes.TouchTarget, Sizes.TouchTarget),
            Colour = "",
            CornerRadius = Sizes.TouchTarget / 2,
        };
        SceneObject visibleIcon = showPasswordToggle.Add(Icon("eye", Colours.Muted).WithPlacement(Placement.Fill(22, 22, 22, 22))),
            hiddenIcon = showPasswordToggle.Add(Icon("eye-off", Colours.Muted).WithPlacement(Placement.Fill(22, 22, 22, 22)));
        (field.IsPassword, field.SelectsAllOnFocus) = (true, true);
        field.EndPadding = Sizes.TouchTarget + 14;
        showPasswordToggle.Attach(
            new ShowHidePassword
            {
                passField = field,
                showIcon = visibleIcon,
                hideIcon = hiddenIcon,
            }
        );
        return new(field.Name + "Row")
        {
            Size = (0, Sizes.FieldHeight),
            Children = [field.WithPlacement(Placement.Fill()), arabicKeyboardNote, showPasswordToggle],
        };
    }

    /// <summary>A line with the password of the demonstration school's users. At real schools the line is hidden.</summary>
    public static Text DemoPasswordHint() =>
        TranslatedText("PasswordToTryOut", Sizes.SmallFontSize, Colours.Muted).Configure(hint => hint.Active = DemoSchool.IsActive);

    /// <summary>A check box with a label. Pressing the label also switches the box.</summary>
    public static Toggle CheckBox(string term, Action? onChange = null)
    {
        var checkMark = new Picture("mark")
        {
            Placement = Placement.Fill(),
            Colour = Colours.Blue,
            CornerRadius = 16,
            AcceptsClicks = false,
            Children = [Icon("check", "#FFFFFF").WithPlacement(Placement.Fill(12, 12, 12, 12))],
        };
        return new(term)
        {
            Size = (0, Sizes.TouchTarget),
            Colour = "",
            CornerRadius = 28,
            OnToggle = onChange ?? (() => { }),
            CheckMark = checkMark,
            Children =
            [
                new Picture
                {
                    Placement = LayoutDirection.AtStart(10, 64, 64),
                    Colour = Colours.CardBackground,
                    BorderColour = Colours.FieldBorder,
                    CornerRadius = 16,
                    AcceptsClicks = false,
                    Children = [checkMark],
                },
                TranslatedText(term, align: LayoutDirection.AlignStart).WithPlacement(LayoutDirection.Fill(100)),
            ],
        };
    }

    /// <summary>A button of a group in which one button is selected. The selected button has a blue border.</summary>
    public static Toggle OptionButton(string name, ToggleGroup group, params SceneObject[] content)
    {
        var highlight = new Picture
        {
            Placement = Placement.Fill(),
            Colour = Colours.PaleBlue,
            BorderColour = Colours.Blue,
            BorderWidth = 6,
            CornerRadius = 50,
            AcceptsClicks = false,
        };
        return new Toggle(name)
        {
            Size = (0, Sizes.TouchTarget),
            Colour = Colours.CardBackground,
            BorderColour = Colours.Outline,
            CornerRadius = 50,
            FadesWhenDisabled = false,
            Group = group,
            CheckMark = highlight,
            Children = [highlight, .. content],
        };
    }

    /// <summary>An option button with a text and, if an illustration is named, a drawing before the text.</summary>
    public static Toggle OptionButton(string term, ToggleGroup group, string illustration = "")
    {
        var label = TranslatedText(term, 46, bold: true)
            .WithPlacement(LayoutDirection.Fill(illustration == "" ? 30 : 100, 0, 30))
            .Configure(text => text.MaxFontSize = 46);
        return illustration == ""
            ? OptionButton(term, group, [label])
            : OptionButton(term, group, Illustration(illustration, 76).WithPlacement(LayoutDirection.AtStart(26, 76, 76)), label);
    }

    public static Dropdown DropdownField(string name, params string[] options) =>
        new Dropdown(name)
        {
            Size = (0, Sizes.FieldHeight),
            InitialOptions = options,
            Children = [Icon("more-below", Colours.Muted).WithPlacement(LayoutDirection.AtEnd(22, 40, 40))],
        }
            .WithFieldStyle()
            .Configure(dropdown =>
                (dropdown.Caption.Align, dropdown.Caption.Placement, dropdown.Caption.MaxFontSize) = (
                    LayoutDirection.AlignStart,
                    LayoutDirection.Fill(24, 0, 70),
                    40
                )
            );

    // ---- areas

    /// <summary>A white area with a border. Its children are arranged in a column, and its height fits them.</summary>
    public static Picture Card(params SceneObject[] children) =>
        new Picture("Card")
        {
            Children = children,
            Components =
            [
                new Column
                {
                    FitsHeightToChildren = true,
                    Spacing = (0, Sizes.Spacing),
                    Padding = (Sizes.Margin, Sizes.Margin, Sizes.Margin, Sizes.Margin),
                },
            ],
        }.WithCardStyle();

    /// <summary>Gives a picture the background and border of a card.</summary>
    public static T WithCardStyle<T>(this T picture, double cornerRadius = Sizes.CornerRadius)
        where T : Picture
    {
        (picture.Colour, picture.BorderColour, picture.BorderWidth, picture.CornerRadius) = (
            Colours.CardBackground,
            Colours.CardBorder,
            3,
            cornerRadius
        );
        return picture;
    }

    /// <summary>A column of widgets in the middle of the screen.</summary>
    public static SceneObject CentredColumn(double offsetY, params SceneObject[] children) =>
        new("Middle")
        {
            Placement = Placement.Centre(0, offsetY, Stage.CanvasWidth - 2 * Sizes.Margin, 0),
            Components = [new Column { FitsHeightToChildren = true, Spacing = (0, Sizes.Spacing) }],
            Children = children,
        };

    /// <summary>A row of widgets: from left to right in English, from right to left in Arabic.</summary>
    public static SceneObject SideBySide(params SceneObject[] children) =>
        new("Row")
        {
            Size = (0, children.Max(child => child.Size.Y)),
            Components = [LayoutDirection.Row(Sizes.Spacing)],
            Children = children,
        };

    /// <summary>The header of a screen, with its title and a back button. Other code finds the back button by its name, BackBtn.</summary>
    public static Picture Header(TermOrLiteral title, Action? onBack = null, SceneObject? endWidget = null)
    {
        // the title keeps the same distance from both sides of the header, so that it is centred
        var titleInset = Sizes.Margin + (endWidget?.Size.X ?? Sizes.TouchTarget) + 24;
        var header = new Picture("Header")
        {
            // at the upper edge, as wide as the screen
            Placement = new((0, 1), (1, 1), (.5, 1), (0, 0), (0, Sizes.HeaderHeight)),
            Colour = "",
            AcceptsClicks = false,
            Children =
            [
                TitleText(title)
                    .WithPlacement(Placement.Fill(titleInset, 20, titleInset, 20))
                    .Configure(text => text.MaxFontSize = Sizes.TitleFontSize),
            ],
        };
        // for staff, a press on the title opens the program's log
        if (CurrentUser.IsStaff)
            header
                .Add(new Button("log") { Placement = Placement.Fill(titleInset, 0, titleInset), Colour = "" })
                .Pressed.Add(LogsHolderMgr.OpenLog);
        if (onBack != null)
        {
            var backButton = IconButton("back", onBack)
                .WithPlacement(LayoutDirection.AtStart(Sizes.Margin, Sizes.TouchTarget, Sizes.TouchTarget));
            backButton.Name = "BackBtn";
            backButton.Attach(new PressedByEscape());
            header.Add(backButton);
        }
        if (endWidget != null)
            header.Add(endWidget.WithPlacement(LayoutDirection.AtEnd(Sizes.Margin, endWidget.Size.X, endWidget.Size.Y)));
        return header;
    }

    /// <summary>A row of a list: a picture, a title, a subtitle, and another widget at the end.</summary>
    public static SpecialButton ListRow(
        string title,
        string subtitle = "",
        SceneObject? picture = null,
        SceneObject? endWidget = null,
        Action? onPress = null,
        double height = Sizes.RowHeight
    )
    {
        var startInset = picture == null ? 40 : picture.Size.X + 70;
        var endInset =
            endWidget != null ? endWidget.Size.X + 60
            : onPress != null ? 110
            : 40;
        var row = new SpecialButton(title)
        {
            Size = (0, height),
            OnPress = onPress ?? (() => { }),
            Interactable = onPress != null,
            FadesWhenDisabled = false,
        }.WithCardStyle(28);
        row.Add(
            Label(title, bold: true, align: LayoutDirection.AlignStart)
                .WithPlacement(LayoutDirection.Fill(startInset, subtitle == "" ? 0 : 56, endInset))
                .Configure(text => text.MaxFontSize = Sizes.FontSize)
        );
        if (subtitle != "")
            row.Add(
                Label(subtitle, Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart)
                    .WithPlacement(LayoutDirection.Fill(startInset, 14, endInset, height - 72))
                    .Configure(text => text.MaxFontSize = Sizes.SmallFontSize)
            );
        if (picture != null)
            row.Add(picture.WithPlacement(LayoutDirection.AtStart(35, picture.Size.X, picture.Size.Y)));
        if (endWidget != null)
            row.Add(endWidget.WithPlacement(LayoutDirection.AtEnd(30, endWidget.Size.X, endWidget.Size.Y)));
        else if (onPress != null)
            row.Add(Icon("next", Colours.Muted, 44).WithPlacement(LayoutDirection.AtEnd(40, 44, 44)));
        return row;
    }

    /// <summary>An area that scrolls vertically and arranges its content in a column. The scroll bar is in the margin beside the area.</summary>
    public static ScrollView ScrollableList(string name = "List") =>
        new(
            name,
            new Column
            {
                FitsHeightToChildren = true,
                Spacing = (0, 20),
                Padding = (0, 10, 0, 10),
            }
        )
        {
            Colour = "",
            IsRightToLeft = Language.IsArabic,
            ScrollBarInset = -26,
        };

    /// <summary>A small round badge on the upper right corner of its parent, for a number.</summary>
    public static Picture CounterBadge(string text, string colour = Colours.Red) =>
        new("Badge")
        {
            Size = (64, 64),
            Placement = Placement.AnchoredAt((1, 1), (.5, .5), (-12, -12), (64, 64)),
            Colour = colour,
            BorderColour = "#FFFFFF",
            CornerRadius = 32,
            AcceptsClicks = false,
            Children = [Label(text, Sizes.FontSize, "#FFFFFF", bold: true).Configure(label => label.MaxFontSize = Sizes.FontSize)],
        };
}

/// <summary>A bar that shows progress. It fills from left to right in English, from right to left in Arabic.</summary>
public sealed class ProgressBar : Picture
{
    readonly Picture filledPart;
    double value;

    public ProgressBar(string name = "Progress")
        : base(name)
    {
        (Colour, CornerRadius, AcceptsClicks, Size) = (Colours.FieldBackground, 18, false, (0, 36));
        filledPart = Add(
            new Picture("Bar")
            {
                Colour = Colours.Green,
                CornerRadius = 18,
                AcceptsClicks = false,
            }
        );
        Value = 0;
    }

    public string BarColour
    {
        get => filledPart.Colour;
        set => filledPart.Colour = value;
    }

    /// <summary>The filled part of the bar, from 0 to 1.</summary>
    public double Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, 1);
            filledPart.Placement = Placement.Fill() with
            {
                AnchorMin = (Language.IsArabic ? 1 - this.value : 0, 0),
                AnchorMax = (Language.IsArabic ? 1 : this.value, 1),
            };
        }
    }

    /// <summary>Shows the fraction of correct answers, in the colour for that mark.</summary>
    public void ShowScore(int correctCount, int questionCount)
    {
        Value = questionCount == 0 ? 0 : (double)correctCount / questionCount;
        BarColour = Colours.ForMark((int)(100 * Value));
    }
}
