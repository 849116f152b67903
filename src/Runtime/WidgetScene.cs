/*
 * Builds a sample screen that shows the widgets in many of their states, with the same structure
 * for two languages. Arabic and English only supply the words and the direction; Make turns them
 * into a tree of scene objects, with small helpers for the recurring parts. Each call builds a new
 * tree, so changes in one scene don't reach another. Apart from the start button, which opens a
 * message over the scene, the buttons do nothing.
 */
namespace Vantoq.Runtime;

/// <summary>Every widget on one screen, in Arabic and in English: to look at them, and to try a change of theirs.</summary>
public static class WidgetScene
{
    const string Blue = "#0779AC",
        Purple = "#A6529A",
        Orange = "#EE7231",
        Ground = "#FFF8EE",
        Field = "#F1F4F8",
        Line = "#D5DCE5";
    /// <summary>
    /// The height of each pair that Side makes. Make has eight of them, so one unit more here makes
    /// the whole column eight units longer.
    /// </summary>
    const double High = 110;

    /// <summary>
    /// The words go in by position, in the order of the record Words. Tags such as the sprite's
    /// have to stay intact in a translation, since they stand inside the text itself.
    /// </summary>
    public static SceneObject Arabic() =>
        Make(
            new(
                "كل الأدوات",
                "\uFEEA\uFEE0\uFEA4\uFE91 \uFEDE\uFEE4\uFE9F\uFE83 \uFE95\uFE8E\uFEF4\uFEBF\uFE8E\uFEF3\uFEAE\uFEDF\uFE8D 25",
                "النص <b>الطويل</b> ينكسر في <color=#B8322C>سطرين</color> ويقبل الصور <sprite name=\"things/apple\"> بين الكلمات.",
                "اسم الطالب",
                "كلمة المرور",
                "رقم فقط",
                "للقراءة فقط",
                "اكتب ملاحظاتك هنا",
                ["الصف الأول", "الصف الثاني", "الصف الثالث"],
                "تذكرني",
                "ابدأ",
                "إلغاء",
                "غير متاح",
                "رسالة",
                "هل تريد المتابعة؟",
                "حسنا",
                "سؤال",
                RightToLeft: true
            )
        );

    /// <summary>
    /// Has to offer the same entries in the same order as Arabic, because both go through the same
    /// Make.
    /// </summary>
    public static SceneObject English() =>
        Make(
            new(
                "All widgets",
                "25 plain letters, as they stand",
                "A <b>long</b> text breaks into <color=#B8322C>two lines</color> and takes pictures <sprite name=\"things/apple\"> between its words.",
                "Student's name",
                "Password",
                "Numbers only",
                "Read only",
                "Write your notes here",
                ["First grade", "Second grade", "Third grade"],
                "Remember me",
                "Start",
                "Cancel",
                "Disabled",
                "Message",
                "Do you want to go on?",
                "OK",
                "Question",
                RightToLeft: false
            )
        );

    /// <summary>
    /// Nearly all of these are strings, so the compiler doesn't notice two that have changed
    /// places. A new entry has to be put at the same position in both languages. Row is only the
    /// beginning of a caption: Rows adds the number, as in "Question 7".
    /// </summary>
    sealed record Words(
        string Title,
        string Plain,
        string Long,
        string Name,
        string Password,
        string Number,
        string ReadOnly,
        string Notes,
        string[] Grades,
        string Remember,
        string Start,
        string Cancel,
        string Disabled,
        string Message,
        string GoOn,
        string Yes,
        string Row,
        bool RightToLeft
    );

    /// <summary>
    /// Lays out everything in one column whose children bring their own heights: 110, 60 and 130
    /// for the texts, eight pairs of 110, 200 for the notes and 250 for the list. That makes 1630,
    /// and 1942 with the twelve gaps of 26, so another row needs room to be found for it. The
    /// direction of the language decides the alignment, the order within pairs and the direction of
    /// input fields, whereas each Script set here is the same for both languages.
    /// </summary>
    static Picture Make(Words words)
    {
        // Held in a variable because the start button's action needs it later: each press adds a
        // new message to the scene itself, beside the column, so that the column doesn't arrange
        // it as one more row.
        var scene = new Picture("Widgets") { Colour = Ground };
        var near = words.RightToLeft ? Align.Right : Align.Left;
        scene.Add(
            new SceneObject("Column")
            {
                At = Place.Fill(60, 40, 60, 40),
                Components = [new Column { Spacing = (0, 26), ChildHeight = false }],
                Children =
                [
                    new Text(words.Title)
                    {
                        Height = 110,
                        FontSize = 76,
                        Bold = true,
                        Script = Script.RightToLeft,
                    },
                    new Text(words.Plain) { Height = 60, FontSize = 42 },
                    new Text(words.Long)
                    {
                        Height = 130,
                        FontSize = 42,
                        Script = Script.RightToLeft,
                        Align = near,
                    },
                    Side(words, Entry(words, "name", words.Name), Entry(words, "password", words.Password, f => f.Secret = true)),
                    Side(
                        words,
                        Entry(words, "number", words.Number, f => f.Filter = (_, _, typed) => char.IsDigit(typed) ? typed : '\0'),
                        Entry(words, "readOnly", "", f =>
                        {
                            // The words go into the value and the hint stays empty, because this
                            // field shows content that can't be changed, not a request to type.
                            f.Value = words.ReadOnly;
                            f.Interactable = false;
                        })
                    ),
                    new InputField("notes")
                    {
                        Height = 200,
                        Colour = Field,
                        Border = Line,
                        Radius = 24,
                        Hint = words.Notes,
                        RightToLeft = words.RightToLeft,
                        MultiLine = true,
                    },
                    Side(
                        words,
                        new Dropdown("grade")
                        {
                            Colour = "#FFFFFF",
                            Border = Line,
                            Radius = 24,
                            Choices = words.Grades,
                        }.With(d => d.Caption.Align = near),
                        Remember(words, near)
                    ),
                    Side(words, Press("start", words.Start, Blue, () => scene.Add(Message(words))), Press("cancel", words.Cancel, Purple)),
                    Side(words, Press("disabled", words.Disabled, Orange).With(b => b.Interactable = false), Fills()),
                    Side(
                        words,
                        new Picture("apple") { Source = "things/apple", TakesClicks = false },
                        new Picture("shape")
                        {
                            Source = "things/apple",
                            Colour = Blue,
                            TakesClicks = false,
                        }
                    ),
                    Side(
                        words,
                        new Slider("slider")
                        {
                            Maximum = 10,
                            WholeSteps = true,
                            Value = 4,
                        },
                        new RangeSlider("range").With(r => (r.Low.Value, r.High.Value) = (.2, .7))
                    ),
                    Side(
                        words,
                        new Text("\\frac{3}{4} + \\sqrt{16} = x^2") { FontSize = 56, Script = Script.LeftToRight },
                        new SceneObject("SwitchPlace") { Children = [new Switch("switch") { At = Place.Centre(0, 0, 150, 88) }] }
                    ),
                    Rows(words, near),
                ],
            }
        );
        return scene;
    }

    /// <summary>
    /// Callers name the two parts in reading order for either language. The list of children stays
    /// the same, and Reverse lets the row begin at the right for Arabic, so nobody has to swap
    /// them.
    /// </summary>
    static SceneObject Side(Words words, SceneObject first, SceneObject second) =>
        new("Side")
        {
            Height = High,
            Components = [new Row { Spacing = (25, 0), Reverse = words.RightToLeft }],
            Children = [first, second],
        };

    /// <summary>
    /// The common look of the single-line fields. What differs comes in through "also": the
    /// password field becomes secret, and the number field gets a filter that answers '\0' for
    /// whatever is no digit. IsDigit also accepts the digits of other scripts, such as the Arabic
    /// ones.
    /// </summary>
    static InputField Entry(Words words, string name, string hint, Action<InputField>? also = null)
    {
        var field = new InputField(name)
        {
            Colour = Field,
            Border = Line,
            Radius = 24,
            Hint = hint,
            RightToLeft = words.RightToLeft,
        };
        // Runs after the common settings, so it can override each of them.
        also?.Invoke(field);
        return field;
    }

    /// <summary>
    /// The caption is a child that fills the button, and it is white in every case, so the colour
    /// passed in has to be dark enough to read it. Without an action the button gets an empty one
    /// instead of null.
    /// </summary>
    static Button Press(string name, string caption, string colour, Action? press = null) =>
        new(name)
        {
            Colour = colour,
            Radius = 28,
            OnPress = press ?? (() => { }),
            Children =
            [
                new Text(caption)
                {
                    At = Place.Fill(),
                    FontSize = 48,
                    Colour = "#FFFFFF",
                    Script = Script.RightToLeft,
                },
            ],
        };

    /// <summary>
    /// The box changes sides with the language, while the caption keeps one place for both and only
    /// changes its alignment.
    /// </summary>
    static Toggle Remember(Words words, Align near)
    {
        // Made first, because the same object is needed twice: as a child of the box, where it is
        // shown, and as the Mark of the toggle. A second picture in either place would leave the
        // toggle with a mark that isn't the visible one.
        var mark = new Picture("mark")
        {
            At = Place.Fill(14, 14, 14, 14),
            Colour = Blue,
            Radius = 8,
            TakesClicks = false,
        };
        // Neither the box nor the mark takes clicks, which leaves them to the toggle around both.
        var box = new Picture("box")
        {
            At = words.RightToLeft ? Place.Right(0, 64, 64) : Place.Left(0, 64, 64),
            Border = Blue,
            Radius = 14,
            TakesClicks = false,
            Children = [mark],
        };
        return new Toggle("remember")
        {
            Colour = "",
            Mark = mark,
            Children =
            [
                box,
                new Text(words.Remember)
                {
                    At = Place.Fill(90, 0, 90),
                    Align = near,
                    Script = Script.RightToLeft,
                },
            ],
        };
    }

    /// <summary>
    /// Shows partly filled pictures: a bar and a round one. The radii are half the heights, 18 of
    /// 36 and 50 of 100, which makes the ends round and the last picture a circle; change them
    /// together.
    /// </summary>
    static SceneObject Fills() =>
        new("Fills")
        {
            Children =
            [
                new Picture("track")
                {
                    // Track and bar have the same place, and the bar comes later, so it lies on
                    // the track, which shows where the bar isn't filled. Move or resize both
                    // alike.
                    At = Place.Centre(-70, 0, 330, 36),
                    Colour = Line,
                    Radius = 18,
                },
                new Picture("bar")
                {
                    At = Place.Centre(-70, 0, 330, 36),
                    Colour = Orange,
                    Radius = 18,
                    Fill = .6,
                },
                new Picture("round")
                {
                    At = Place.Centre(180, 0, 100, 100),
                    Colour = Purple,
                    Radius = 50,
                    Fill = .7,
                    FillFrom = FillFrom.Round,
                },
            ],
        };

    /// <summary>
    /// A list that is far longer than its window, so that there is something to scroll: 40 rows of
    /// 96 with 39 gaps of 4 make 3996, against a height of 250.
    /// </summary>
    static ScrollView Rows(Words words, Align near)
    {
        // The column belongs to the content, not to the view. It fits its height to the rows, and
        // the rows keep the height they set themselves.
        var list = new ScrollView(
            "rows",
            new Column
            {
                FitHeight = true,
                ChildHeight = false,
                Spacing = (0, 4),
            }
        )
        {
            Height = 250,
            Colour = Line,
            Radius = 24,
            RightToLeft = words.RightToLeft,
        };
        // Rows go into Content, which the column arranges. Counting from 1 keeps names and
        // captions alike: "row7" shows the number 7.
        for (int i = 1; i <= 40; i++)
            list.Content.Add(
                new Button("row" + i)
                {
                    Height = 96,
                    Children =
                    [
                        new Text($"{words.Row} {i}")
                        {
                            At = Place.Fill(40, 0, 40),
                            Align = near,
                            Script = Script.RightToLeft,
                        },
                    ],
                }
            );
        return list;
    }

    /// <summary>
    /// Makes a new message for each press. Escape and the button both call Destroy on the whole
    /// popup, so the card and the Modal go with it and nothing has to be reset for the next one.
    /// </summary>
    static Picture Message(Words words)
    {
        // Covers the whole scene and not just the card. The card is its child, and so disappears
        // together with it.
        var popup = new Picture("Message") { At = Place.Fill(), Colour = "#803D4D65" };
        popup.Attach(new Modal { OnEscape = popup.Destroy });
        popup.Add(
            new Picture("Card")
            {
                At = Place.Centre(0, 100, 860, 560),
                Radius = 48,
                Children =
                [
                    new Text(words.Message)
                    {
                        At = Place.Top(50, 760, 90),
                        FontSize = 60,
                        Bold = true,
                        Script = Script.RightToLeft,
                    },
                    new Text(words.GoOn)
                    {
                        At = Place.Centre(0, 20, 760, 160),
                        FontSize = 48,
                        Script = Script.RightToLeft,
                    },
                    Press("yes", words.Yes, Blue, popup.Destroy).With(b => b.At = Place.Bottom(50, 400, 120)),
                ],
            }
        );
        return popup;
    }
}
