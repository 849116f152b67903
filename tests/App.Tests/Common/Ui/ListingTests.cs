/*
 * Tests the list with its search, filters, sorting, ticks and bulk actions, and the pickers, forms
 * and charts used beside it. Most list tests start from the shared Plan, change it with a "with"
 * expression and put the list into a headless window through Show. The pupils are computed from
 * their number, so the expected counts and names can be worked out by hand. The language has to be
 * chosen before pupils are made, since their names are fixed at that moment, and Dispose undoes
 * the static state after each test.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using static Vantoq.Common.Parts;
using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

public sealed class ListingTests : IDisposable
{
    /// <summary>
    /// Everything follows from the number. Pupil 10, for example, is "Nour 10" in English (10 % 6 =
    /// 4), in grade 2 (10 % 9 + 1) and class B (10 / 9 = 1), has 67 points (370 % 101) and is
    /// blocked because 10 is divisible by 5.
    /// </summary>
    sealed class Pupil(int number)
    {
        static readonly string[] arabic = ["ليلى", "أحمد", "سلمى", "عمر", "نور", "يوسف"],
            english = ["Layla", "Ahmad", "Salma", "Omar", "Nour", "Yousef"];
        public string Name { get; } = $"{(Language.IsArabic ? arabic : english)[number % 6]} {number}";
        public int Grade { get; } = number % 9 + 1;
        /// <summary>
        /// Changes after every nine numbers, so the pupils 1 to 27 fill each pair of grade and
        /// class exactly once; 27 wraps round to class A.
        /// </summary>
        public string Class { get; } = "ABC"[number / 9 % 3].ToString();
        /// <summary>
        /// Since 37 and 101 share no factor, no two pupils numbered below 101 have equal points,
        /// and sorting by them has no ties.
        /// </summary>
        public int Points { get; } = number * 37 % 101;
        public int Avatar => number;
        public bool IsActive { get; set; } = number % 5 != 0;
    }

    /// <summary>
    /// Makes a new plan on each call, with grade as "filter0" and class as "filter1". Tests find
    /// the filters by these names, so changing their order here breaks them. The grade filter sorts
    /// by the number instead of the translated text.
    /// </summary>
    static ListPlan<Pupil> Plan() =>
        new()
        {
            Term = "Pupils",
            SearchText = pupil => pupil.Name,
            Row = pupil =>
                new(
                    pupil.Name,
                    $"{Terms.Get("Grade_" + pupil.Grade)} {pupil.Class}",
                    BadgeInfoMgr.AvatarPicture(pupil.Avatar),
                    pupil.IsActive ? "" : "✕"
                ),
            Columns = [new("Points", pupil => NumberText.Of(pupil.Points), pupil => pupil.Points)],
            Filters =
            [
                new("AllGrades", pupil => Terms.Get("Grade_" + pupil.Grade)) { Order = pupil => pupil.Grade },
                new("AllClasses", pupil => pupil.Class),
            ],
        };

    /// <summary>
    /// Fills the list with pupils numbered from 1 before the window opens. A later change of
    /// language doesn't alter their names.
    /// </summary>
    static Window Show(Listing<Pupil> list, int pupils)
    {
        list.Show(Enumerable.Range(1, pupils).Select(i => new Pupil(i)));
        return TestWindow.Show(
            new Picture("Canvas")
            {
                Colour = Colours.Background,
                Children = [Header("Details", () => { }), list.Placed(Place.Fill(50, 30, 50, Sizes.Header))],
            }
        );
    }

    /// <summary>
    /// Looks among the shown rows only, so the pupil has to be in sight and not filtered out, or
    /// First throws.
    /// </summary>
    static Toggle Tick(Listing<Pupil> list, string name) =>
        list.All<ListRow<Pupil>>(shownOnly: true).First(row => row.Name == name).Find<TickBox>()!;

    /// <summary>
    /// The language and the signed-in user are static; without this, a test that chose English or
    /// left a remembered search behind would influence the next one.
    /// </summary>
    public void Dispose()
    {
        Language.Choose(true);
        SignedIn.Forget();
    }

    [AvaloniaTheory]
    [InlineData(true, "ar")]
    [InlineData(false, "en")]
    public void Staff_screens_in_both_languages(bool arabic, string name)
    {
        Language.Choose(arabic);
        // Switches on every optional part at once (switch, menu, opening, export and bulk
        // actions), so that rows and toolbar are as crowded as they can get.
        var list = new Listing<Pupil>(
            Plan() with
            {
                IsOn = pupil => pupil.IsActive,
                Menu = _ => [new("Details", () => { }), new("Close", () => { }, Colours.Red)],
                Open = _ => { },
                Export = _ => { },
                Bulk = [new("Yes", _ => { }), new("No", _ => { }, Colours.Red)],
            }
        );
        var window = Show(list, 200);
        window.Save("list-" + name);
        Looks.AreFine(window);
        window.Click(list.Find<TickBox>("tick")!);
        window.Save("list-picked-" + name);
        Looks.AreFine(window);
        // No name in either language contains "xyz", so this brings up the empty state of the
        // list.
        list.Find<InputField>("search")!.Value = "xyz";
        window.Save("list-nothing-" + name);
        list.Find<InputField>("search")!.Value = "";
        // The rows have to come back after the search is cleared before a menu button can be
        // clicked.
        window.Settle();
        window.Click(list.All<SpecialButton>(shownOnly: true).First(button => button.Name == "menu"));
        window.Pass(1);
        window.Save("list-menu-" + name);
    }

    [AvaloniaTheory]
    [InlineData(true, "ar")]
    [InlineData(false, "en")]
    public void Forms_in_both_languages(bool arabic, string name)
    {
        Language.Choose(arabic);
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        var classes = new PickField<Pupil>("pupils", "Details", Plan()) { Items = [.. Enumerable.Range(1, 30).Select(i => new Pupil(i))] };
        // Taken from Items, so the picked pupils are the same objects that the field offers.
        classes.Picked = [.. classes.Items.Take(2)];
        var form = Popup.Show(
            FormSheet.Make(
                "Details",
                "Save",
                () => { },
                AvatarManager.Make(out _, 3),
                Field("UserName", Entry("user").Required()),
                Field("Password", Password(Entry("password").Required())),
                Field("HelpEmail", Entry("email").Validated(new CheckField { isEmail = true })),
                Field("Details", Choice("grade", "–", Terms.Get("Grade_4")).Required()),
                Field("Details", classes),
                Field("Details", new DateTimeField("start", new(2026, 12, 23, 9, 5, 0)))
            )
        );
        window.Pass(1);
        window.Save("form-" + name);
        Looks.AreFine(window);
        // User name, password and grade are still empty, so this click makes the messages of the
        // required fields appear instead of saving.
        window.Click(form.Find<SpecialButton>("Save")!);
        window.Save("form-checked-" + name);
        window.Click(form.Find<DateField>()!);
        window.Pass(1);
        window.Save("calendar-" + name);
        Looks.AreFine(window);
    }

    [AvaloniaTheory]
    [InlineData(true, "ar")]
    [InlineData(false, "en")]
    public void Figures_and_lessons_in_both_languages(bool arabic, string name)
    {
        Language.Choose(arabic);
        var chart = new BarChart();
        var figures = new SceneObject
        {
            Components = [new Column { Spacing = (0, 30) }],
            Children =
            [
                Beside(StatTile("Points", "340"), StatTile("Details", "85%", Colours.Green), StatTile("Details", "12:40", Colours.Orange)),
                Card(Bar(Terms.Get("Grade_4"), "85%", .85), Bar(Terms.Get("Grade_5"), "30%", .3, Colours.Orange)),
            ],
        };
        var lessons = new LessonPicker();
        // The third lesson of each unit carries the note "soon", so the layout is also checked
        // with a lesson that can't be picked yet.
        PickLesson Lesson(int u, int l) => new($"{u}-{l}", $"{Terms.Get("Details")} {l}", "", l == 3 ? "soon" : "");
        PickUnit Unit(int u) => new($"{u}", $"{Terms.Get("Grade_4")} {u}", "", [.. Enumerable.Range(1, 6).Select(l => Lesson(u, l))]);
        lessons.Show(Enumerable.Range(1, 9).Select(Unit));
        // Two lessons of the first unit and one of the second, so that neither is picked
        // completely.
        lessons.Picked = ["1-1", "1-2", "2-1"];
        var tabs = Tabs(("Details", figures), ("Units", lessons));
        var window = TestWindow.Show(
            new Picture("Canvas")
            {
                Colour = Colours.Background,
                Children = [Header("Details", () => { }), tabs.Placed(Place.Fill(50, 30, 50, Sizes.Header))],
            }
        );
        window.Save("figures-" + name);
        Looks.AreFine(window);
        window.Click(tabs.Find<Toggle>("Units")!);
        // The first button whose name ends with " 1" belongs to unit 1; the click opens it to show
        // its lessons.
        window.Click(lessons.All<Button>().First(b => b.Name.EndsWith(" 1")));
        window.Save("lessons-" + name);
        Looks.AreFine(window);
    }

    [AvaloniaFact]
    public void Filters_narrow_each_other_and_nothing_happens_to_hidden_rows()
    {
        Language.Choose(false);
        // Records how many pupils each bulk action receives, which shows whether hidden ones were
        // included.
        List<int> done = [];
        var list = new Listing<Pupil>(Plan() with { Bulk = [new("Yes", pupils => done.Add(pupils.Count))] });
        var window = Show(list, 27); // three in each grade, one of them in each class
        Dropdown grade = list.Find<Dropdown>("filter0")!,
            group = list.Find<Dropdown>("filter1")!;
        window.Click(list.Find<TickBox>("tickAll")!);
        Assert.Equal(27, list.Picked.Count);

        // Index 0 stands for all grades, so 4 is grade 4 with the pupils 3, 12 and 21. The other
        // 24 ticks no longer count, because a bulk action must not reach rows that can't be seen.
        grade.Index = 4;
        Assert.Equal((3, 3), (list.Shown.Count, list.Picked.Count));
        // Class B leaves pupil 12 alone, who is "Layla 12" because 12 % 6 is 0. The search " LAY"
        // still finds her, since capitals and the leading space don't matter.
        group.Index = 2;
        Assert.Equal("B", Assert.Single(list.Shown).Class);
        list.Find<InputField>("search")!.Value = " LAY";
        Assert.Equal("Layla", Assert.Single(list.Shown).Name[..5]);
        // The first click unticks the only row and the second ticks it again, so the action must
        // receive exactly one pupil.
        for (int i = 0; i < 2; i++)
            window.Click(list.Find<TickBox>("tickAll")!);
        window.Click(list.Find<SpecialButton>("Yes")!);
        Assert.Equal([1], done);
        // Without class B 18 of the 27 pupils remain, but none passes the filters. The class
        // filter keeps "B" although no item has it any more; jumping back to all classes would
        // show rows nobody asked for.
        list.Show(list.Items.Where(pupil => pupil.Class != "B")); // nobody is left there
        Assert.Equal((0, "B"), (list.Shown.Count, group.Caption.Value));
        window.Settle();

        // Clears the search and both filters together, which brings back all 18.
        window.Click(list.Find<SpecialButton>("ListShowAll")!);
        Assert.Equal(18, list.Shown.Count);
    }

    [AvaloniaFact]
    public void A_row_that_is_ticked_at_the_lower_edge_stays_in_sight_and_keeps_the_keys()
    {
        Language.Choose(false);
        var list = new Listing<Pupil>(Plan() with { Bulk = [new("Yes", _ => { })] });
        var window = Show(list, 30);
        // The last row in view is the one that a change of layout would push out first. Both
        // presses of Space go to whatever has the focus, so the second unticks the row only if the
        // focus has stayed on the same tick box.
        list.All<ListRow<Pupil>>(shownOnly: true).Last().Find<TickBox>()!.TakeFocus();
        window.Settle();
        window.Press(PhysicalKey.Space);
        Assert.Single(list.Picked);
        window.Press(PhysicalKey.Space);
        Assert.Empty(list.Picked);
    }

    /// <summary>
    /// Every typed word must occur in the name, in any order. Hamza forms, final letters, vowel
    /// marks, accents, capitals and Arabic digits are levelled before comparing. One missing word
    /// is enough to fail, and letters in another order, as in "حمدا", don't match.
    /// </summary>
    [Theory]
    [InlineData("أحمد إبراهيم", "احمد", true)]
    [InlineData("أحمد إبراهيم", "ابراهيم  احمد", true)]
    [InlineData("سلمى آل مؤمن", "سلمي ال مومن", true)]
    [InlineData("فاطمة الزهراء", "فاطمه الزهرا", true)]
    [InlineData("مُحَمَّد", "محمد", true)]
    [InlineData("José Álvarez", "alvarez JOSE", true)]
    [InlineData("64835 + 3", "٦٤٨٣٥", true)]
    [InlineData("أحمد إبراهيم", "احمد سالم", false)]
    [InlineData("أحمد", "حمدا", false)]
    public void Searches_find_names_as_people_type_them(string name, string typed, bool isFound) =>
        Assert.Equal(isFound, Listings.Holds(name, typed));

    [AvaloniaTheory]
    [InlineData(true, "ar", "الصف الرابع الأساسي – الشعبة (أ) للبنات في المبنى الجديد", "ملاحظات")]
    [InlineData(false, "en", "Fourth grade – Section A for girls in the new building", "Notes")]
    public void The_state_of_a_pupil_is_seen_beside_a_long_class_name(bool arabic, string name, string longClass, string state)
    {
        Language.Choose(arabic);
        // Pupil 1 is in grade 2 and gets the short class "4A"; pupil 2 is in grade 3 and gets the
        // long one.
        var list = new Listing<Pupil>(Plan() with { Row = pupil => new(pupil.Name, pupil.Grade == 2 ? "4A" : longClass, State: state) });
        var window = Show(list, 2);
        window.Save("list-long-" + name);
        Assert.Equal(
            [false, true],
            list.All<ListRow<Pupil>>(shownOnly: true)
                .Select(row =>
                {
                    var line = row.All<Text>().Single(text => text.Value.Contains(state)).Value;
                    // True if the state stands before the long class, where it can't be cut off at
                    // the end of the line. The short row doesn't contain the long class, so
                    // IndexOf gives -1 and the result is false.
                    return line.IndexOf(state) < line.IndexOf(longClass);
                })
        );
    }

    [AvaloniaFact]
    public void Long_options_can_be_read_in_the_list_of_a_narrow_filter()
    {
        var choice = Choice("class", "كل الشعب", "الصف الرابع – شعبة الخوارزمي المتميزة 3", "الصف الرابع – شعبة الخوارزمي المتميزة 4");
        var window = TestWindow.Show(
            new Picture("Canvas") { Colour = Colours.Background, Children = [choice.Placed(Place.Left(30, 300, 88))] }
        );
        window.Click(choice);
        window.Pass(.5);
        // The options open above the scene, so their scroll view is the last one under the root.
        var lines = window.StageOf().Root.All<ScrollView>().Last().All<Text>().ToList();
        Assert.Equal(choice.Options, lines.Select(line => line.Value));
        // A text taller than its line would be cut off. The lower limit of 1 makes sure that the
        // text was measured at all.
        Assert.All(lines, line => Assert.InRange(line.TextHeight, 1, line.Height));
    }

    /// <summary>Otherwise somebody who looks for a class's blocked pupils could see, and activate, those of other classes.</summary>
    [AvaloniaFact]
    public void A_chosen_class_stays_though_nobody_is_left_and_gives_way_to_another_grade_only()
    {
        Language.Choose(false);
        // Here the class options name the grade they belong to through Above, so the same letter
        // in two grades gives two options, "2 B" and "3 B".
        var list = new Listing<Pupil>(
            Plan() with
            {
                Filters =
                [
                    new("AllStates", pupil => pupil.IsActive ? "Active" : "Blocked"),
                    new("AllGrades", pupil => $"Grade {pupil.Grade}"),
                    new("AllClasses", pupil => [new FilterOption($"{pupil.Grade} {pupil.Class}", Above: $"Grade {pupil.Grade}")]),
                ],
            }
        );
        Show(list, 27);
        Dropdown state = list.Find<Dropdown>("filter0")!,
            grade = list.Find<Dropdown>("filter1")!,
            group = list.Find<Dropdown>("filter2")!;
        // Chooses by caption, because the position of an option changes as the filters narrow each
        // other.
        void Choose(Dropdown filter, string option) => filter.Index = filter.Options.IndexOf(option);
        Choose(grade, "Grade 2");
        Choose(group, "2 B");
        // Grade 2 and class B leave pupil 10 only, who is blocked.
        Assert.True(Assert.Single(list.Shown).IsActive == false);
        Choose(state, "Active");
        Assert.Equal((0, "Grade 2", "2 B"), (list.Shown.Count, grade.Caption.Value, group.Caption.Value));
        // Grade 3 has the pupils 2, 11 and 20, and 20 is blocked, so two remain. "2 B" belongs to
        // grade 2 and has to give way, or the list would stay empty.
        Choose(grade, "Grade 3");
        Assert.Equal(("All classes", 2), (group.Caption.Value, list.Shown.Count));
        Assert.DoesNotContain("2 B", group.Options);
    }

    [AvaloniaFact]
    public void A_list_comes_back_as_its_user_left_it_and_fresh_for_others()
    {
        // Each call leaves the previous list and builds a new one with the same SettingsKey, so a
        // text found in the new field can only come from what was remembered.
        InputField Search()
        {
            TestWindow.EndLast(); // the search is remembered when the list is left
            var list = new Listing<Pupil>(Plan() with { SettingsKey = "Pupils" });
            Show(list, 20);
            return list.Find<InputField>("search")!;
        }
        Search().Value = "Salma";
        Assert.Equal("Salma", Search().Value);
        // The list is left before the user is forgotten; otherwise leaving it afterwards could
        // store "Salma" again.
        TestWindow.EndLast();
        SignedIn.Forget();
        Assert.Equal("", Search().Value);
    }

    [AvaloniaFact]
    public void Headings_sort_and_turn_the_order_round()
    {
        Language.Choose(false);
        var list = new Listing<Pupil>(Plan() with { Most = 20 });
        var window = Show(list, 30);
        Button[] headings = [.. list.All<Button>().Where(button => button.Name == "heading")];
        // Names are sorted with their numbers read as numbers: as plain text, "Ahmad 13" would
        // come before "Ahmad 7".
        Assert.Equal(["Ahmad 1", "Ahmad 7", "Ahmad 13"], list.Shown.Take(3).Select(pupil => pupil.Name));
        // The first click on Points puts the highest first and the second turns the order round.
        // Both extremes are taken from all 30 items, more than the 20 given as Most.
        window.Click(headings[1]);
        Assert.Equal(list.Items.Max(pupil => pupil.Points), list.Shown[0].Points);
        window.Click(headings[1]);
        Assert.Equal(list.Items.Min(pupil => pupil.Points), list.Shown[0].Points);
        // The table begins with a row of headings, followed by the pupils in the order in which
        // the list shows them.
        Assert.Equal(["Pupils", "Points"], list.Table()[0]);
        Assert.Equal([list.Shown[0].Name, NumberText.Of(list.Shown[0].Points)], list.Table()[1]);
    }

    [AvaloniaFact]
    public void A_switch_moves_only_with_its_item()
    {
        Language.Choose(false);
        var answer = false;
        // Declared before it is built because the Switch callback refers to the list itself.
        Listing<Pupil> list = null!;
        list = new Listing<Pupil>(
            Plan() with
            {
                IsOn = pupil => pupil.IsActive,
                Switch = (pupil, on) =>
                {
                    // While the answer is no, the item stays as it is, and the switch must stay on
                    // despite the click. Otherwise the item changes first and Refresh then makes
                    // the switch follow it.
                    if (!answer)
                        return;
                    pupil.IsActive = on;
                    list.Refresh();
                },
            }
        );
        var window = Show(list, 3);
        var first = list.Find<Switch>()!;
        window.Click(first);
        Assert.True(first.On);
        answer = true;
        window.Click(first);
        Assert.False(first.On);
    }

    [AvaloniaFact]
    public void A_picker_keeps_what_a_filter_hides_and_hands_over_nothing_when_it_is_left()
    {
        Language.Choose(false);
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        var field = new PickField<Pupil>("pupils", "Details", Plan()) { Items = [.. Enumerable.Range(1, 27).Select(i => new Pupil(i))] };
        window.StageOf().Scene!.Add(field.Placed(Place.Top(300, 900, 124)));
        window.Settle();
        // Looks the list up again after each opening and doesn't reuse the one from an earlier
        // popup.
        Listing<Pupil> Open()
        {
            window.Click(field);
            window.Pass(1);
            return window.StageOf().Find<Listing<Pupil>>()!;
        }
        void Leave(string button)
        {
            window.Click(window.StageOf().Find<SpecialButton>(button)!);
            window.Pass(1);
        }
        var list = Open();
        window.Click(Tick(list, "Ahmad 1"));
        // Grade 5 hides "Ahmad 1", who is in grade 2. Unlike the ticks of a list with bulk
        // actions, this one is kept, so the finished choice holds one pupil of each grade.
        list.Find<Dropdown>("filter0")!.Index = 5;
        window.Settle();
        window.Click(list.All<ListRow<Pupil>>(shownOnly: true).First());
        Leave("PickerDone");
        Assert.Equal([2, 5], field.Picked.Select(pupil => pupil.Grade).Order());

        // Ticks everybody but leaves with the close button, so the field keeps its two pupils.
        window.Click(Open().Find<TickBox>("tickAll")!);
        Leave("CloseBtn");
        Assert.Equal(2, field.Picked.Count);
    }

    [AvaloniaFact]
    public void A_unit_takes_the_lessons_that_can_be_picked()
    {
        var lessons = new LessonPicker();
        // Lessons 12 and 21 carry "soon" and can't be picked; unit Two therefore has nothing to
        // offer.
        lessons.Show([
            new("1", "One", "", [new("11", "a"), new("12", "b", "", "soon")]),
            new("2", "Two", "", [new("21", "c", "", "soon")]),
        ]);
        lessons.Picked = ["99"]; // of another grade
        var window = TestWindow.Show(
            new Picture("Canvas") { Colour = Colours.Background, Children = [lessons.Placed(Place.Fill(50, 30, 50, 200))] }
        );
        Button Row(string name) => lessons.All<Button>(shownOnly: true).First(row => row.Name == name);
        // Ticking the unit adds lesson 11 only. "99" belongs to no unit shown here and must
        // survive each step below.
        window.Click(Row("One").Find<TickBox>()!);
        Assert.Equal(["11", "99"], lessons.Picked.Order());
        window.Click(Row("One").Find<TickBox>()!);
        Assert.Equal(["99"], lessons.Picked);
        lessons.Picked = ["12", "21", "99"]; // 12 and 21 were picked before they were closed
        // Opens the unit so that lesson b can be clicked. Closed lessons can't be added, but those
        // picked earlier can still be taken out: 12 through its own row and 21 through the tick
        // box of its unit.
        window.Click(Row("One"));
        window.Click(Row("b"));
        window.Click(Row("Two").Find<TickBox>()!);
        Assert.Equal(["99"], lessons.Picked);
        // Nothing in unit Two can be picked, so this click adds no lesson, and the test expects a
        // popup to be open at the end.
        window.Click(Row("Two").Find<TickBox>()!);
        lessons.Show([]); // yet another grade, without lessons
        Assert.Equal(["99"], lessons.Picked);
        Assert.NotNull(window.StageOf().TopPopup);
    }
}
