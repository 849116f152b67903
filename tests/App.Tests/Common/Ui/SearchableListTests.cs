/*
 * Drives the searchable list and the widgets used with it in a headless Avalonia window, partly
 * for their looks and partly for their behaviour. CreateDefinition describes a list of invented
 * pupils, tests adapt it in with expressions, and ShowList puts the finished list on a canvas,
 * where clicks, key presses and chosen options act on it. The picture tests save pictures under
 * names that end in the language code and let ScreenLayout look for faults. The language and the
 * current user are static state, so a test that depends on a language sets it before it creates
 * pupils or widgets, and Dispose sets both back.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using static Vantoq.Common.Widgets;
using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

/// <summary>
/// xUnit creates a new instance for each test case and disposes it afterwards, so only static state
/// can pass from one test to the next.
/// </summary>
public sealed class SearchableListTests : IDisposable
{
    /// <summary>
    /// Everything about a pupil follows from the number, so expected results can be worked out by
    /// hand. In English pupil 10 is "Nour 10" (10 % 6 = 4), in grade 10 % 9 + 1 = 2 and class B (10
    /// / 9 % 3 = 1), with 370 % 101 = 67 points, and is blocked because 10 % 5 is 0.
    /// </summary>
    sealed class Pupil(int number)
    {
        static readonly string[] arabicNames = ["ليلى", "أحمد", "سلمى", "عمر", "نور", "يوسف"],
            englishNames = ["Layla", "Ahmad", "Salma", "Omar", "Nour", "Yousef"];
        /// <summary>
        /// The name is fixed at construction, so the language has to be set before the pupils are
        /// created. The number at the end keeps names unique although the first names repeat after
        /// six pupils.
        /// </summary>
        public string Name { get; } = $"{(Language.IsArabic ? arabicNames : englishNames)[number % 6]} {number}";
        public int Grade { get; } = number % 9 + 1;
        /// <summary>
        /// The integer division gives A for pupils 1 to 8, B for 9 to 17, C for 18 to 26 and A
        /// again for 27.
        /// </summary>
        public string Class { get; } = "ABC"[number / 9 % 3].ToString();
        /// <summary>
        /// As 101 is prime, the numbers 1 to 100 all give different points. Tests that sort by
        /// points therefore have exactly one pupil at the top and one at the bottom.
        /// </summary>
        public int Points { get; } = number * 37 % 101;
        public int Avatar => number;
        /// <summary>
        /// Can be set because the switch test changes it; the starting value blocks pupils 5, 10,
        /// 15 and so on.
        /// </summary>
        public bool IsActive { get; set; } = number % 5 != 0;
    }

    /// <summary>
    /// Builds a new definition at each call, and a with expression changes only a copy of it, so
    /// tests can't influence each other through it. SortKeyOf orders the grades by number instead
    /// of by their text. Because option 0 stands for all grades, the option at index 4 is grade 4,
    /// which the tests rely on when they set SelectedIndex.
    /// </summary>
    static ListDefinition<Pupil> CreateDefinition() =>
        new()
        {
            Term = "Pupils",
            SearchTextOf = pupil => pupil.Name,
            ContentOf = pupil =>
                new(
                    pupil.Name,
                    $"{Terms.Get("Grade_" + pupil.Grade)} {pupil.Class}",
                    BadgeInfoMgr.AvatarIllustration(pupil.Avatar),
                    pupil.IsActive ? "" : "✕"
                ),
            Columns = [new("Points", pupil => NumberText.Format(pupil.Points), pupil => pupil.Points)],
            Filters =
            [
                new("AllGrades", pupil => Terms.Get("Grade_" + pupil.Grade)) { SortKeyOf = pupil => pupil.Grade },
                new("AllClasses", pupil => pupil.Class),
            ],
        };

    /// <summary>
    /// Fills the list with the pupils 1 to pupilCount, in the language that is set at this moment,
    /// and shows it below a header. The window is returned because clicks, key presses and frames
    /// go through it.
    /// </summary>
    static Window ShowList(SearchableList<Pupil> list, int pupilCount)
    {
        list.ShowItems(Enumerable.Range(1, pupilCount).Select(i => new Pupil(i)));
        return TestWindow.Show(
            new Picture("Canvas")
            {
                Colour = Colours.Background,
                Children = [Header("Details", () => { }), list.WithPlacement(Placement.Fill(50, 30, 50, Sizes.HeaderHeight))],
            }
        );
    }

    /// <summary>
    /// Looks only at rows that are shown, so First throws if a filter hides the pupil. A test must
    /// ask for the tick before it filters the pupil away.
    /// </summary>
    static Toggle CheckBoxOf(SearchableList<Pupil> list, string pupilName) =>
        list.FindAll<SearchableListRow<Pupil>>(shownOnly: true).First(row => row.Name == pupilName).Find<ThreeStateCheckBox>()!;

    public void Dispose()
    {
        // Tests that set no language themselves get Arabic, whatever the test before them used.
        Language.SetLanguage(true);
        // Also keeps a search that a list has remembered from turning up in a later test.
        CurrentUser.Clear();
    }

    /// <summary>
    /// Switch, menu, export and bulk actions are all turned on here, so that they have to share the
    /// space with the texts. One list then goes through four states: full, with a ticked row,
    /// without results and with an open menu.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true, "ar")]
    [InlineData(false, "en")]
    public void Lists_are_shown_without_layout_faults_in_both_languages(bool isArabic, string languageCode)
    {
        Language.SetLanguage(isArabic);
        var list = new SearchableList<Pupil>(
            CreateDefinition() with
            {
                IsSwitchOn = pupil => pupil.IsActive,
                MenuOf = _ => [new("Details", () => { }), new("Close", () => { }, Colours.Red)],
                OnOpen = _ => { },
                OnExport = _ => { },
                BulkActions = [new("Yes", _ => { }), new("No", _ => { }, Colours.Red)],
            }
        );
        var window = ShowList(list, 200);
        window.SavePicture("list-" + languageCode);
        ScreenLayout.AssertNoFaults(window);
        window.Click(list.Find<ThreeStateCheckBox>("tick")!);
        window.SavePicture("list-picked-" + languageCode);
        ScreenLayout.AssertNoFaults(window);
        // No pupil's name contains this text in either language, so the list has to show its empty
        // state.
        list.Find<InputField>("search")!.Value = "xyz";
        window.SavePicture("list-nothing-" + languageCode);
        list.Find<InputField>("search")!.Value = "";
        // The rows come back only after the search is cleared, and the menu button is looked for
        // among the shown ones, so frames have to run first.
        window.RunFrames();
        window.Click(list.FindAll<SpecialButton>(shownOnly: true).First(button => button.Name == "menu"));
        window.RunFor(1);
        window.SavePicture("list-menu-" + languageCode);
    }

    /// <summary>
    /// Puts different kinds of field into one form, then looks at it untouched, after a press on
    /// Save and with its calendar open.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true, "ar")]
    [InlineData(false, "en")]
    public void Forms_are_shown_without_layout_faults_in_both_languages(bool isArabic, string languageCode)
    {
        Language.SetLanguage(isArabic);
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        var pupilPicker = new PickField<Pupil>("pupils", "Details", CreateDefinition())
        {
            Items = [.. Enumerable.Range(1, 30).Select(i => new Pupil(i))],
        };
        // The picks are taken from Items itself. Pupil compares by reference, so a newly created
        // Pupil(1) would not be equal to the one in the list.
        pupilPicker.PickedItems = [.. pupilPicker.Items.Take(2)];
        var form = Popup.Show(
            FullScreenForm.Create(
                "Details",
                "Save",
                () => { },
                AvatarManager.Create(out _, 3),
                FormField("UserName", TextInput("user").Required()),
                FormField("Password", PasswordInput(TextInput("password").Required())),
                FormField("HelpEmail", TextInput("email").WithValidator(new CheckField { isEmail = true })),
                FormField("Details", DropdownField("grade", "–", Terms.Get("Grade_4")).Required()),
                FormField("Details", pupilPicker),
                FormField("Details", new DateTimeField("start", new(2026, 12, 23, 9, 5, 0)))
            )
        );
        window.RunFor(1);
        window.SavePicture("form-" + languageCode);
        ScreenLayout.AssertNoFaults(window);
        // Nothing has been typed into the required name and password, so the next picture shows
        // the form after a check that can't succeed. The form is still needed afterwards, for the
        // date field.
        window.Click(form.Find<SpecialButton>("Save")!);
        window.SavePicture("form-checked-" + languageCode);
        window.Click(form.Find<DateField>()!);
        // Gives the calendar a second to open before it is pictured; the form gets the same time
        // above.
        window.RunFor(1);
        window.SavePicture("calendar-" + languageCode);
        ScreenLayout.AssertNoFaults(window);
    }

    /// <summary>
    /// The tiles and bars come first, as they stand on the first tab. The lessons are pictured
    /// after a click on the second tab, with one unit clicked.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true, "ar")]
    [InlineData(false, "en")]
    public void Figures_and_lessons_are_shown_without_layout_faults_in_both_languages(bool isArabic, string languageCode)
    {
        Language.SetLanguage(isArabic);
        var chart = new BarChart();
        var figures = new SceneObject
        {
            Components = [new Column { Spacing = (0, 30) }],
            Children =
            [
                SideBySide(
                    StatTile("Points", "340"),
                    StatTile("Details", "85%", Colours.Green),
                    StatTile("Details", "12:40", Colours.Orange)
                ),
                Card(LabelledBar(Terms.Get("Grade_4"), "85%", .85), LabelledBar(Terms.Get("Grade_5"), "30%", .3, Colours.Orange)),
            ],
        };
        var lessons = new LessonPicker();
        // The ids have the form unit-lesson, such as "2-1", which is what PickedLessonIds refers
        // to below. Lesson 3 of each unit gets the note "soon" and so shows how an unavailable
        // lesson looks.
        SelectableLesson CreateLesson(int unitNumber, int lessonNumber) =>
            new($"{unitNumber}-{lessonNumber}", $"{Terms.Get("Details")} {lessonNumber}", "", lessonNumber == 3 ? "soon" : "");
        SelectableUnit CreateUnit(int unitNumber) =>
            new(
                $"{unitNumber}",
                $"{Terms.Get("Grade_4")} {unitNumber}",
                "",
                [.. Enumerable.Range(1, 6).Select(lessonNumber => CreateLesson(unitNumber, lessonNumber))]
            );
        // Nine units of six lessons give 54 lessons. The units have to be there before the picks
        // are set, so that the picks belong to lessons the picker knows.
        lessons.ShowUnits(Enumerable.Range(1, 9).Select(CreateUnit));
        lessons.PickedLessonIds = ["1-1", "1-2", "2-1"];
        var tabs = Tabs(("Details", figures), ("Units", lessons));
        var window = TestWindow.Show(
            new Picture("Canvas")
            {
                Colour = Colours.Background,
                Children = [Header("Details", () => { }), tabs.WithPlacement(Placement.Fill(50, 30, 50, Sizes.HeaderHeight))],
            }
        );
        window.SavePicture("figures-" + languageCode);
        ScreenLayout.AssertNoFaults(window);
        window.Click(tabs.Find<Toggle>("Units")!);
        // Rows are named after their titles, so " 1" at the end fits unit 1 as well as a first
        // lesson. First takes the unit, which stands before its lessons.
        window.Click(lessons.FindAll<Button>().First(button => button.Name.EndsWith(" 1")));
        window.SavePicture("lessons-" + languageCode);
        ScreenLayout.AssertNoFaults(window);
    }

    /// <summary>
    /// Follows the picks while filters and search narrow the list step by step, and then checks
    /// that the action gets only what is shown and ticked.
    /// </summary>
    [AvaloniaFact]
    public void Filters_are_combined_and_bulk_actions_leave_hidden_rows_alone()
    {
        Language.SetLanguage(false);
        List<int> processedCounts = [];
        var list = new SearchableList<Pupil>(
            CreateDefinition() with
            {
                BulkActions = [new("Yes", pupils => processedCounts.Add(pupils.Count))],
            }
        );
        var window = ShowList(list, 27); // 27 pupils: each of the nine grades has one pupil in each of the classes A, B and C
        Dropdown gradeFilter = list.Find<Dropdown>("filter0")!,
            classFilter = list.Find<Dropdown>("filter1")!;
        // Ticks all 27 before any filter is set, so that the later steps have picks to hide.
        window.Click(list.Find<ThreeStateCheckBox>("tickAll")!);
        Assert.Equal(27, list.PickedItems.Count);

        // Index 4 is grade 4, which has the pupils 3, 12 and 21. PickedItems drops from 27 to 3
        // because it counts only picks that are shown.
        gradeFilter.SelectedIndex = 4;
        Assert.Equal((3, 3), (list.ShownItems.Count, list.PickedItems.Count));
        // Index 2 is class B, which leaves pupil 12 of the three.
        classFilter.SelectedIndex = 2;
        Assert.Equal("B", Assert.Single(list.ShownItems).Class);
        // The leading space and the capitals must not matter: " LAY" has to find "Layla 12".
        list.Find<InputField>("search")!.Value = " LAY";
        Assert.Equal("Layla", Assert.Single(list.ShownItems).Name[..5]);
        // The one row shown is ticked already, so the first click unticks it and the second ticks
        // it again. Both must leave the 26 hidden pupils alone.
        for (int i = 0; i < 2; i++)
            window.Click(list.Find<ThreeStateCheckBox>("tickAll")!);
        window.Click(list.Find<SpecialButton>("Yes")!);
        // The action ran once and got one pupil, not the 27 that were ticked at the start.
        Assert.Equal([1], processedCounts);
        list.ShowItems(list.Items.Where(pupil => pupil.Class != "B")); // the chosen class B has no pupils any more
        Assert.Equal((0, "B"), (list.ShownItems.Count, classFilter.Caption.Value));
        window.RunFrames();

        // The button must clear the search and both filters, as each of them alone would keep the
        // count below 18, which is 27 pupils less the nine of class B.
        window.Click(list.Find<SpecialButton>("ListShowAll")!);
        Assert.Equal(18, list.ShownItems.Count);
    }

    /// <summary>
    /// Presses Space twice on the lowest row shown. The first press adds a pick, and the second can
    /// empty the picks only if the focus is still on the same tick; on another row it would add a
    /// second pick.
    /// </summary>
    [AvaloniaFact]
    public void A_row_that_is_ticked_at_the_lower_edge_stays_visible_and_focused()
    {
        Language.SetLanguage(false);
        var list = new SearchableList<Pupil>(CreateDefinition() with { BulkActions = [new("Yes", _ => { })] });
        var window = ShowList(list, 30);
        // The focus is set directly and not by a click, because a click would already change the
        // tick.
        list.FindAll<SearchableListRow<Pupil>>(shownOnly: true).Last().Find<ThreeStateCheckBox>()!.RequestFocus();
        window.RunFrames();
        window.Press(PhysicalKey.Space);
        Assert.Single(list.PickedItems);
        window.Press(PhysicalKey.Space);
        Assert.Empty(list.PickedItems);
    }

    /// <summary>
    /// The cases cover hamza and alef forms, the order of words and doubled spaces, similar final
    /// letters, vowel marks, Latin accents and capitals, Arabic digits, and compound names written
    /// with or without a space. The last two must fail: one has a word the name lacks, so all words
    /// have to match. The other, "حمدا", would be found only if the name were joined to itself as
    /// "احمداحمد".
    /// </summary>
    [Theory]
    [InlineData("أحمد إبراهيم", "احمد", true)]
    [InlineData("أحمد إبراهيم", "ابراهيم  احمد", true)]
    [InlineData("سلمى آل مؤمن", "سلمي ال مومن", true)]
    [InlineData("فاطمة الزهراء", "فاطمه الزهرا", true)]
    [InlineData("مُحَمَّد", "محمد", true)]
    [InlineData("José Álvarez", "alvarez JOSE", true)]
    [InlineData("64835 + 3", "٦٤٨٣٥", true)]
    [InlineData("عبد الله أبو زيد", "ابوزيد عبدالله", true)]
    [InlineData("عبدالله أبوزيد", "عبد الله ابو زيد", true)]
    [InlineData("أحمد إبراهيم", "احمد سالم", false)]
    [InlineData("أحمد", "حمدا", false)]
    public void Searches_find_names_as_people_type_them(string name, string searchText, bool isFound) =>
        Assert.Equal(isFound, TextSearch.Matches(name, searchText));

    /// <summary>
    /// Pupil 1 is in grade 2 and gets the short class name "4A", while pupil 2 is in grade 3 and
    /// gets the long one. Sorted by name, pupil 1 comes first in both languages, so the expected
    /// values are in that order.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true, "ar", "الصف الرابع الأساسي – الشعبة (أ) للبنات في المبنى الجديد", "ملاحظات")]
    [InlineData(false, "en", "Fourth grade – Section A for girls in the new building", "Notes")]
    public void The_state_of_a_pupil_stands_before_a_long_class_name(
        bool isArabic,
        string languageCode,
        string longClassName,
        string stateText
    )
    {
        Language.SetLanguage(isArabic);
        var list = new SearchableList<Pupil>(
            CreateDefinition() with
            {
                ContentOf = pupil => new(pupil.Name, pupil.Grade == 2 ? "4A" : longClassName, State: stateText),
            }
        );
        var window = ShowList(list, 2);
        window.SavePicture("list-long-" + languageCode);
        Assert.Equal(
            [false, true],
            list.FindAll<SearchableListRow<Pupil>>(shownOnly: true)
                .Select(row =>
                {
                    // Single also demands that the state stands in exactly one text of the row.
                    var line = row.FindAll<Text>().Single(text => text.Value.Contains(stateText)).Value;
                    // The row with "4A" doesn't contain the long name, so IndexOf gives -1 and the
                    // comparison is false. In the other row the state must have the smaller index,
                    // so that it stays readable if the end of the line is cut off.
                    return line.IndexOf(stateText) < line.IndexOf(longClassName);
                })
        );
    }

    /// <summary>
    /// The two long options differ only in their last character, so a shortened line would make
    /// them look the same.
    /// </summary>
    [AvaloniaFact]
    public void Long_options_can_be_read_in_the_list_of_a_narrow_filter()
    {
        var filter = DropdownField(
            "class",
            "كل الشعب",
            "الصف الرابع – شعبة الخوارزمي المتميزة 3",
            "الصف الرابع – شعبة الخوارزمي المتميزة 4"
        );
        var window = TestWindow.Show(
            new Picture("Canvas") { Colour = Colours.Background, Children = [filter.WithPlacement(Placement.Left(30, 300, 88))] }
        );
        window.Click(filter);
        window.RunFor(.5);
        // The opened options are in the last scroll view under the root, so the list is searched
        // there and not inside the filter.
        var lines = window.StageOf().Root.FindAll<ScrollView>().Last().FindAll<Text>().ToList();
        Assert.Equal(filter.Options, lines.Select(line => line.Value));
        // A line has to be at least as high as its text, or wrapped text would run out of it. The
        // lower bound of 1 rules out texts that were never measured.
        Assert.All(lines, line => Assert.InRange(line.TextHeight, 1, line.Height));
    }

    /// <summary>
    /// If the class filter were cleared, somebody who is activating the blocked pupils of one class could activate those of other classes.
    /// </summary>
    [AvaloniaFact]
    public void A_chosen_class_stays_without_pupils_until_another_grade_is_chosen()
    {
        Language.SetLanguage(false);
        var list = new SearchableList<Pupil>(
            CreateDefinition() with
            {
                Filters =
                [
                    new("AllStates", pupil => pupil.IsActive ? "Active" : "Blocked"),
                    new("AllGrades", pupil => $"Grade {pupil.Grade}"),
                    new("AllClasses", pupil => [new FilterOption($"{pupil.Grade} {pupil.Class}", ParentOption: $"Grade {pupil.Grade}")]),
                ],
            }
        );
        // Pupil 10 is the only one in class 2 B and is blocked, since 10 % 5 is 0. Choosing
        // "Active" therefore empties the list without any change to the items.
        ShowList(list, 27);
        Dropdown stateFilter = list.Find<Dropdown>("filter0")!,
            gradeFilter = list.Find<Dropdown>("filter1")!,
            classFilter = list.Find<Dropdown>("filter2")!;
        // The option must be among the filter's current ones, as IndexOf gives -1 otherwise. That
        // is why the grade is chosen before its class.
        void Choose(Dropdown filter, string option) => filter.SelectedIndex = filter.Options.IndexOf(option);
        Choose(gradeFilter, "Grade 2");
        Choose(classFilter, "2 B");
        Assert.True(Assert.Single(list.ShownItems).IsActive == false);
        Choose(stateFilter, "Active");
        Assert.Equal((0, "Grade 2", "2 B"), (list.ShownItems.Count, gradeFilter.Caption.Value, classFilter.Caption.Value));
        // Grade 3 has the pupils 2, 11 and 20, and 20 is blocked, so two remain under "Active".
        // The class belongs to grade 2 as its ParentOption, so it has to give way to "All classes"
        // here.
        Choose(gradeFilter, "Grade 3");
        Assert.Equal(("All classes", 2), (classFilter.Caption.Value, list.ShownItems.Count));
        Assert.DoesNotContain("2 B", classFilter.Options);
    }

    [AvaloniaFact]
    public void A_list_remembers_its_search_for_the_same_user_only()
    {
        // Leaves the scene before and opens a new list under the same StateKey, so any text in the
        // returned field comes from what was remembered.
        InputField OpenSearchField()
        {
            TestWindow.EndLastScene(); // the search is remembered when the list is left
            var list = new SearchableList<Pupil>(CreateDefinition() with { StateKey = "Pupils" });
            ShowList(list, 20);
            return list.Find<InputField>("search")!;
        }
        OpenSearchField().Value = "Salma";
        Assert.Equal("Salma", OpenSearchField().Value);
        // The scene has to end while the user is still set. Otherwise OpenSearchField would end it
        // after Clear, and the search would be stored only then.
        TestWindow.EndLastScene();
        CurrentUser.Clear();
        Assert.Equal("", OpenSearchField().Value);
    }

    [AvaloniaFact]
    public void Headings_sort_the_list_and_reverse_its_order()
    {
        Language.SetLanguage(false);
        var list = new SearchableList<Pupil>(CreateDefinition() with { MaxRows = 20 });
        var window = ShowList(list, 30);
        Button[] headings = [.. list.FindAll<Button>().Where(button => button.Name == "heading")];
        // The list starts sorted by name, and the numbers in the names count as numbers: as plain
        // text, "Ahmad 13" would come before "Ahmad 7".
        Assert.Equal(["Ahmad 1", "Ahmad 7", "Ahmad 13"], list.ShownItems.Take(3).Select(pupil => pupil.Name));
        // The first click on Points puts the highest on top, pupil 30 with 1110 % 101 = 100.
        window.Click(headings[1]);
        Assert.Equal(list.Items.Max(pupil => pupil.Points), list.ShownItems[0].Points);
        // The second click brings up pupil 11 with 407 % 101 = 3. By name "Yousef 11" is 27th of
        // 30, behind the limit of 20 rows, so the sorting has to take in all items and not just
        // the first 20.
        window.Click(headings[1]);
        Assert.Equal(list.Items.Min(pupil => pupil.Points), list.ShownItems[0].Points);
        // Row 0 of the table holds the headings, and the items follow from row 1 in the order in
        // which they are shown.
        Assert.Equal(["Pupils", "Points"], list.ToTable()[0]);
        Assert.Equal([list.ShownItems[0].Name, NumberText.Format(list.ShownItems[0].Points)], list.ToTable()[1]);
    }

    [AvaloniaFact]
    public void A_switch_changes_only_when_its_item_has_changed()
    {
        Language.SetLanguage(false);
        var acceptsChange = false;
        // Declared before it is created because OnSwitch refers to the list itself. The handler
        // runs only on a click, when the variable has been set.
        SearchableList<Pupil> list = null!;
        list = new SearchableList<Pupil>(
            CreateDefinition() with
            {
                IsSwitchOn = pupil => pupil.IsActive,
                OnSwitch = (pupil, isOn) =>
                {
                    // Leaving without a change stands for a change that was refused. The switch
                    // must then still show the pupil's own state, which is on.
                    if (!acceptsChange)
                        return;
                    pupil.IsActive = isOn;
                    list.Refresh();
                },
            }
        );
        var window = ShowList(list, 3);
        var switchControl = list.Find<Switch>()!;
        window.Click(switchControl);
        Assert.True(switchControl.IsOn);
        acceptsChange = true;
        window.Click(switchControl);
        Assert.False(switchControl.IsOn);
    }

    /// <summary>
    /// Goes through the picker twice, once left with its done button and once with its close
    /// button, and compares what the field holds afterwards.
    /// </summary>
    [AvaloniaFact]
    public void A_picker_keeps_picked_items_that_a_filter_hides_and_discards_changes_when_it_is_closed()
    {
        Language.SetLanguage(false);
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        var field = new PickField<Pupil>("pupils", "Details", CreateDefinition())
        {
            Items = [.. Enumerable.Range(1, 27).Select(i => new Pupil(i))],
        };
        window.StageOf().Scene!.Add(field.WithPlacement(Placement.Top(300, 900, 124)));
        window.RunFrames();
        // Finds the list anew at each opening, and waits a second so that the picker is there
        // before it is used.
        SearchableList<Pupil> OpenPicker()
        {
            window.Click(field);
            window.RunFor(1);
            return window.StageOf().Find<SearchableList<Pupil>>()!;
        }
        void ClosePicker(string button)
        {
            window.Click(window.StageOf().Find<SpecialButton>(button)!);
            window.RunFor(1);
        }
        var list = OpenPicker();
        // Pupil 1 is in grade 2, so the filter for grade 5 below hides this pick.
        window.Click(CheckBoxOf(list, "Ahmad 1"));
        list.Find<Dropdown>("filter0")!.SelectedIndex = 5;
        window.RunFrames();
        // A click on the row itself must pick the pupil too, not only a click on its tick.
        window.Click(list.FindAll<SearchableListRow<Pupil>>(shownOnly: true).First());
        ClosePicker("PickerDone");
        Assert.Equal([2, 5], field.PickedItems.Select(pupil => pupil.Grade).Order());

        // Changes the picks inside the picker only. Closing it must leave the two from before in
        // the field.
        window.Click(OpenPicker().Find<ThreeStateCheckBox>("tickAll")!);
        ClosePicker("CloseBtn");
        Assert.Equal(2, field.PickedItems.Count);
    }

    [AvaloniaFact]
    public void Ticking_a_unit_picks_only_its_available_lessons()
    {
        var lessons = new LessonPicker();
        lessons.ShowUnits([
            new("1", "One", "", [new("11", "a"), new("12", "b", "", "soon")]),
            new("2", "Two", "", [new("21", "c", "", "soon")]),
        ]);
        // Ids the picker doesn't know have to survive all steps below, or picks for another grade
        // would be lost when this one is edited.
        lessons.PickedLessonIds = ["99"]; // lesson 99 belongs to another grade, so the picker doesn't show it
        var window = TestWindow.Show(
            new Picture("Canvas") { Colour = Colours.Background, Children = [lessons.WithPlacement(Placement.Fill(50, 30, 50, 200))] }
        );
        Button FindRow(string name) => lessons.FindAll<Button>(shownOnly: true).First(row => row.Name == name);
        // Unit One has the lessons 11 and 12, but 12 is marked "soon", so ticking the unit adds
        // only 11. The next click takes 11 away again.
        window.Click(FindRow("One").Find<ThreeStateCheckBox>()!);
        Assert.Equal(["11", "99"], lessons.PickedLessonIds.Order());
        window.Click(FindRow("One").Find<ThreeStateCheckBox>()!);
        Assert.Equal(["99"], lessons.PickedLessonIds);
        lessons.PickedLessonIds = ["12", "21", "99"]; // 12 and 21 were picked before they were closed
        // Opens the unit, because FindRow sees only shown rows and lesson b is inside it.
        window.Click(FindRow("One"));
        // A lesson that is no longer available can still be unpicked, here singly and in the next
        // step through its unit.
        window.Click(FindRow("b"));
        window.Click(FindRow("Two").Find<ThreeStateCheckBox>()!);
        Assert.Equal(["99"], lessons.PickedLessonIds);
        // Unit Two has no available lesson, so this tick can add nothing. A popup has to be open
        // afterwards, which the last line checks.
        window.Click(FindRow("Two").Find<ThreeStateCheckBox>()!);
        lessons.ShowUnits([]); // a grade without lessons is shown
        Assert.Equal(["99"], lessons.PickedLessonIds);
        Assert.NotNull(window.StageOf().TopPopup);
    }
}
