namespace Vantoq.Common;

/// <summary>Sizes in canvas units; a screen is 1125 wide.</summary>
public static class Sizes
{
    public const double Text = 44,
        SmallText = 36,
        Title = 60,
        Margin = 50,
        Gap = 34,
        Radius = 36;
    public const double Button = 132,
        Field = 124,
        Row = 150,
        Header = 190;

    /// <summary>Nothing that a finger should hit is smaller.</summary>
    public const double Touch = 96;
}

/// <summary>
/// The building blocks of every screen. Put <c>using static Vantoq.Common.Parts;</c> on top of a scene's file. Texts are given by their terms;
/// what people or the server wrote goes through <see cref="Label"/>. In a <see cref="Card"/> parts take the whole width.
/// </summary>
public static partial class Parts
{
    public static T Placed<T>(this T o, Place at)
        where T : SceneObject
    {
        o.At = at;
        return o;
    }

    public static T Sized<T>(this T o, double width, double height)
        where T : SceneObject => o.Placed(Place.Centre(0, 0, width, height));

    public static T Hide<T>(this T o)
        where T : SceneObject
    {
        o.Active = false;
        return o;
    }

    // ---- texts

    public static Text Words(
        TermOrName words,
        double size = Sizes.Text,
        string colour = Colours.Text,
        bool bold = false,
        Align align = Align.Centre
    ) =>
        words.IsWritten
            ? Label(words.Text, size, colour, bold, align)
            : Label(Localised.Words(words.Text), size, colour, bold, align).With(text => text.Attach(new Localised(words.Text)));

    /// <summary>Marks a text as written by people, for parameters that take terms as well.</summary>
    public static TermOrName AsWritten(this string text) => new(text, IsWritten: true);

    public static Text Title(TermOrName title) => Words(title, Sizes.Title, bold: true);

    /// <summary>A text from elsewhere: a name, a number, a message. It takes its colour in the shade for letters.</summary>
    public static Text Label(
        string text,
        double size = Sizes.Text,
        string colour = Colours.Text,
        bool bold = false,
        Align align = Align.Centre
    ) =>
        new(text)
        {
            At = Place.Fill(),
            Direction = Language.IsArabic ? TextDirection.RightToLeft : TextDirection.LeftToRight,
            FontSize = size,
            Colour = Colours.Ink(colour),
            Bold = bold,
            Align = align,
            HasEvenLines = true,
        };

    // ---- buttons

    /// <summary>The button for what the screen is there to do. A screen has only one.</summary>
    public static SpecialButton MainButton(string term, Action press, string colour = Colours.Blue) =>
        Pill(term, press, colour, "", "#FFFFFF");

    public static SpecialButton SecondButton(string term, Action press, string colour = Colours.Blue) =>
        Pill(term, press, Colours.Card, colour, colour);

    /// <summary>Looks like a link, for what is less important on the screen.</summary>
    public static SpecialButton QuietButton(string term, Action press, string colour = Colours.Blue) =>
        Pill(term, press, "", "", colour).With(b => b.Size = (0, Sizes.Touch));

    /// <summary>Gives a button the look of the main one or of a second one, when another button has become the main one.</summary>
    public static void ShowAsMain(SpecialButton button, bool isMain) =>
        (button.Colour, button.Border, button.Find<Text>()!.Colour) = isMain
            ? (Colours.Blue, "", "#FFFFFF")
            : (Colours.Card, Colours.Blue, Colours.Blue);

    static SpecialButton Pill(string term, Action press, string background, string border, string text) =>
        new(term)
        {
            Size = (0, Sizes.Button),
            Colour = background,
            Border = border,
            Radius = Sizes.Button / 2,
            DelayNextClick = true,
            OnPress = press,
            Children =
            [
                Words(term, colour: text, bold: true).Placed(Place.Fill(28, 0, 28)).With(t => (t.LargestSize, t.Wraps) = (48, false)),
            ],
        };

    public static SpecialButton IconButton(string icon, Action press, string colour = Colours.Blue, string background = Colours.PaleBlue) =>
        new(icon)
        {
            Size = (Sizes.Touch, Sizes.Touch),
            Colour = background,
            Radius = Sizes.Touch / 2,
            OnPress = press,
            Children = [Icon(icon, colour).Placed(Place.Fill(24, 24, 24, 24))],
        };

    /// <summary>A one-coloured drawing; "back", "next" and "previous" point in the reading direction.</summary>
    public static Picture Icon(string name, string colour = Colours.Text, double size = 56) =>
        new(name)
        {
            Source = "icons/" + Side.Turned(name),
            Colour = colour,
            TakesClicks = false,
            Size = (size, size),
        };

    /// <summary>One of the colourful drawings of everyday things.</summary>
    public static Picture Illustration(string name, double size = 220) =>
        new(name)
        {
            Source = "things/" + name,
            TakesClicks = false,
            Size = (size, size),
        };

    // ---- entry

    public static InputField Entry(string name, string hintTerm = "") =>
        new InputField(name)
        {
            Size = (0, Sizes.Field),
            FontSize = Sizes.Text,
            TextColour = Colours.Text,
            Hint = hintTerm == "" ? "" : Localised.Words(hintTerm),
            RightToLeft = Language.IsArabic,
            Components = [new FixingArabicTyping()],
        }.AsField();

    /// <summary>Gives an area the look of an entry field, with an edge that pale screens show, too.</summary>
    public static T AsField<T>(this T area)
        where T : Picture
    {
        (area.Colour, area.Border, area.BorderWidth, area.Radius) = (Colours.Card, Colours.FieldEdge, 3, 28);
        return area;
    }

    /// <summary>What somebody or something is called; the server takes no longer names.</summary>
    public static InputField NameEntry(string name, string hintTerm = "") => Entry(name, hintTerm).With(field => field.MaxLength = 100);

    /// <summary>An entry with its name above it.</summary>
    public static SceneObject Named(string term, SceneObject entry) =>
        new(entry.Name + "Row")
        {
            Components = [new Column { FitHeight = true, Spacing = (0, 8) }],
            Children = [Words(term, Sizes.SmallText, Colours.Faint, align: Side.AtStart), entry],
        };

    /// <summary>An entry whose letters can be shown and hidden. A note says when they are Arabic, which nobody sees while they are hidden.</summary>
    public static SceneObject Password(InputField field)
    {
        var keyboard = Words("ArabicKeyboard", Sizes.SmallText, Colours.Orange, align: Side.AtEnd)
            .Placed(Side.End(Sizes.Touch + 24, 320, 60))
            .Hide();
        field.Edited.Add(() => keyboard.Active = LanguageManager.hasArabicCharacters(field.Value));
        var eye = new Toggle("showPassword")
        {
            IsTabStop = false,
            At = Side.End(14, Sizes.Touch, Sizes.Touch),
            Colour = "",
            Radius = Sizes.Touch / 2,
        };
        SceneObject shown = eye.Add(Icon("eye", Colours.Faint).Placed(Place.Fill(22, 22, 22, 22))),
            hidden = eye.Add(Icon("eye-off", Colours.Faint).Placed(Place.Fill(22, 22, 22, 22)));
        field.Secret = true;
        field.RoomAtEnd = Sizes.Touch + 14;
        eye.Attach(
            new ShowHidePassword
            {
                passField = field,
                showIcon = shown,
                hideIcon = hidden,
            }
        );
        return new(field.Name + "Row") { Size = (0, Sizes.Field), Children = [field.Placed(Place.Fill()), keyboard, eye] };
    }

    /// <summary>The demonstration's password, below the field that asks for it. At real schools the line is hidden.</summary>
    public static Text DemoPassword() =>
        Words("PasswordToTryOut", Sizes.SmallText, Colours.Faint).With(line => line.Active = DemoSchool.IsThere);

    /// <summary>A box to tick; its words can be hit too.</summary>
    public static Toggle Tick(string term, Action? change = null)
    {
        var mark = new Picture("mark")
        {
            At = Place.Fill(),
            Colour = Colours.Blue,
            Radius = 16,
            TakesClicks = false,
            Children = [Icon("check", "#FFFFFF").Placed(Place.Fill(12, 12, 12, 12))],
        };
        return new(term)
        {
            Size = (0, Sizes.Touch),
            Colour = "",
            Radius = 28,
            OnSwitch = change ?? (() => { }),
            Mark = mark,
            Children =
            [
                new Picture
                {
                    At = Side.Start(10, 64, 64),
                    Colour = Colours.Card,
                    Border = Colours.FieldEdge,
                    Radius = 16,
                    TakesClicks = false,
                    Children = [mark],
                },
                Words(term, align: Side.AtStart).Placed(Side.Fill(100)),
            ],
        };
    }

    /// <summary>One of a few options beside each other, of which one is chosen.</summary>
    public static Toggle Option(string name, ToggleGroup group, params SceneObject[] content)
    {
        var chosen = new Picture
        {
            At = Place.Fill(),
            Colour = Colours.PaleBlue,
            Border = Colours.Blue,
            BorderWidth = 6,
            Radius = 50,
            TakesClicks = false,
        };
        return new Toggle(name)
        {
            Size = (0, Sizes.Touch),
            Colour = Colours.Card,
            Border = Colours.Line,
            Radius = 50,
            FadesWhenOff = false,
            Group = group,
            Mark = chosen,
            Children = [chosen, .. content],
        };
    }

    /// <summary>An option in words; a drawing can stand before them.</summary>
    public static Toggle Option(string term, ToggleGroup group, string illustration = "")
    {
        var words = Words(term, 46, bold: true).Placed(Side.Fill(illustration == "" ? 30 : 100, 0, 30)).With(text => text.LargestSize = 46);
        return illustration == ""
            ? Option(term, group, [words])
            : Option(term, group, Illustration(illustration, 76).Placed(Side.Start(26, 76, 76)), words);
    }

    public static Dropdown Choice(string name, params string[] options) =>
        new Dropdown(name)
        {
            Size = (0, Sizes.Field),
            Choices = options,
            Children = [Icon("more-below", Colours.Faint).Placed(Side.End(22, 40, 40))],
        }
            .AsField()
            .With(choice =>
                (choice.Caption.Align, choice.Caption.At, choice.Caption.LargestSize) = (Side.AtStart, Side.Fill(24, 0, 70), 40)
            );

    // ---- areas

    /// <summary>Holds parts one below the other and is as high as they are.</summary>
    public static Picture Card(params SceneObject[] parts) =>
        new Picture("Card")
        {
            Children = parts,
            Components =
            [
                new Column
                {
                    FitHeight = true,
                    Spacing = (0, Sizes.Gap),
                    Padding = (Sizes.Margin, Sizes.Margin, Sizes.Margin, Sizes.Margin),
                },
            ],
        }.AsCard();

    /// <summary>Gives something the background and the edge of a card.</summary>
    public static T AsCard<T>(this T area, double radius = Sizes.Radius)
        where T : Picture
    {
        (area.Colour, area.Border, area.BorderWidth, area.Radius) = (Colours.Card, Colours.CardEdge, 3, radius);
        return area;
    }

    /// <summary>Parts one below the other, together in the middle of a screen or a little off it.</summary>
    public static SceneObject Middle(double up, params SceneObject[] parts) =>
        new("Middle")
        {
            At = Place.Centre(0, up, Stage.CanvasWidth - 2 * Sizes.Margin, 0),
            Components = [new Column { FitHeight = true, Spacing = (0, Sizes.Gap) }],
            Children = parts,
        };

    /// <summary>Parts side by side, from where reading begins.</summary>
    public static SceneObject Beside(params SceneObject[] parts) =>
        new("Row")
        {
            Size = (0, parts.Max(p => p.Size.Y)),
            Components = [Side.Row(Sizes.Gap)],
            Children = parts,
        };

    /// <summary>The upper end of a screen: its title and the way back. The back button carries the name by which other screens look for it.</summary>
    public static Picture Header(TermOrName title, Action? back = null, SceneObject? atEnd = null)
    {
        var room = Sizes.Margin + (atEnd?.Size.X ?? Sizes.Touch) + 24; // on both sides, so that the title stands in the middle
        var header = new Picture("Header")
        {
            At = new((0, 1), (1, 1), (.5, 1), (0, 0), (0, Sizes.Header)),
            Colour = "",
            TakesClicks = false,
            Children = [Title(title).Placed(Place.Fill(room, 20, room, 20)).With(t => t.LargestSize = Sizes.Title)],
        };
        if (SignedIn.IsStaff)
            header.Add(new Button("log") { At = Place.Fill(room, 0, room), Colour = "" }).Pressed.Add(LogsHolderMgr.OpenLog);
        if (back != null)
        {
            var button = IconButton("back", back).Placed(Side.Start(Sizes.Margin, Sizes.Touch, Sizes.Touch));
            button.Name = "BackBtn";
            button.Attach(new EscapeKey());
            header.Add(button);
        }
        if (atEnd != null)
            header.Add(atEnd.Placed(Side.End(Sizes.Margin, atEnd.Size.X, atEnd.Size.Y)));
        return header;
    }

    /// <summary>One entry of a list: a picture, a title with a line below it, and what stands at the end.</summary>
    public static SpecialButton ListRow(
        string title,
        string detail = "",
        SceneObject? picture = null,
        SceneObject? atEnd = null,
        Action? press = null,
        double height = Sizes.Row
    )
    {
        var before = picture == null ? 40 : picture.Size.X + 70;
        var after =
            atEnd != null ? atEnd.Size.X + 60
            : press != null ? 110
            : 40;
        var row = new SpecialButton(title)
        {
            Size = (0, height),
            OnPress = press ?? (() => { }),
            Interactable = press != null,
            FadesWhenOff = false,
        }.AsCard(28);
        row.Add(
            Label(title, bold: true, align: Side.AtStart)
                .Placed(Side.Fill(before, detail == "" ? 0 : 56, after))
                .With(t => t.LargestSize = Sizes.Text)
        );
        if (detail != "")
            row.Add(
                Label(detail, Sizes.SmallText, Colours.Faint, align: Side.AtStart)
                    .Placed(Side.Fill(before, 14, after, height - 72))
                    .With(t => t.LargestSize = Sizes.SmallText)
            );
        if (picture != null)
            row.Add(picture.Placed(Side.Start(35, picture.Size.X, picture.Size.Y)));
        if (atEnd != null)
            row.Add(atEnd.Placed(Side.End(30, atEnd.Size.X, atEnd.Size.Y)));
        else if (press != null)
            row.Add(Icon("next", Colours.Faint, 44).Placed(Side.End(40, 44, 44)));
        return row;
    }

    /// <summary>Rows to scroll through. The scroll bar runs in the margin beside them.</summary>
    public static ScrollView List(string name = "List") =>
        new(
            name,
            new Column
            {
                FitHeight = true,
                Spacing = (0, 20),
                Padding = (0, 10, 0, 10),
            }
        )
        {
            Colour = "",
            RightToLeft = Language.IsArabic,
            ScrollBarInset = -26,
        };

    /// <summary>A round counter on the corner of what it belongs to.</summary>
    public static Picture Badge(string text, string colour = Colours.Red) =>
        new("Badge")
        {
            Size = (64, 64),
            At = Place.Held((1, 1), (.5, .5), (-12, -12), (64, 64)),
            Colour = colour,
            Border = "#FFFFFF",
            Radius = 32,
            TakesClicks = false,
            Children = [Label(text, Sizes.Text, "#FFFFFF", bold: true).With(t => t.LargestSize = Sizes.Text)],
        };
}

/// <summary>How much of something is done; it fills from where reading begins.</summary>
public sealed class ProgressBar : Picture
{
    readonly Picture bar;
    double value;

    public ProgressBar(string name = "Progress")
        : base(name)
    {
        (Colour, Radius, TakesClicks, Size) = (Colours.Field, 18, false, (0, 36));
        bar = Add(
            new Picture("Bar")
            {
                Colour = Colours.Green,
                Radius = 18,
                TakesClicks = false,
            }
        );
        Value = 0;
    }

    public string BarColour
    {
        get => bar.Colour;
        set => bar.Colour = value;
    }

    /// <summary>From 0 to 1.</summary>
    public double Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, 1);
            bar.At = Place.Fill() with
            {
                AnchorMin = (Language.IsArabic ? 1 - this.value : 0, 0),
                AnchorMax = (Language.IsArabic ? 1 : this.value, 1),
            };
        }
    }

    /// <summary>How many answers were right, in the colour of that mark.</summary>
    public void ShowRight(int right, int questions)
    {
        Value = questions == 0 ? 0 : (double)right / questions;
        BarColour = Colours.OfMark((int)(100 * Value));
    }
}
