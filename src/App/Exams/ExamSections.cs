using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>
/// The questions that everybody gets, in sections. The program suggests them or their author picks them; each can be looked at, drawn anew,
/// moved and left out.
/// </summary>
sealed class ExamSections
{
    static AS_AccountInfo Me => SignedIn.Account;

    /// <summary>A question at its place.</summary>
    sealed record Row(ExamSection Section, ExamPick Pick, int Place);

    readonly ErrorProvider panel;
    readonly ExamDraft draft;
    readonly Listing<Row> list;
    readonly Dropdown sections;
    readonly Text total;
    readonly List<ExamChoice> choices;

    public static void Open(ErrorProvider panel, ExamDraft draft, Action changed)
        => AskChoices(panel, draft, choices => _ = new ExamSections(panel, draft, changed, choices));

    /// <summary>What a pupil could be asked, where each gets questions of its own.</summary>
    public static void OpenSample(ErrorProvider panel, ExamDraft draft) => AskChoices(panel, draft, choices => Draw(panel, draft, drawn =>
    {
        List<ExamPick> picks = [.. drawn.Select(number => ExamStock.Take(number))];
        var sample = draft.Content with
        {
            Sections = [new(0, SectionName(1), picks)], Settings = draft.Settings.With(ExamOption.QusCount, Math.Max(1, picks.Count)),
        };
        _ = new ExamSections(panel, new(draft.Classes, sample) { IsReadOnly = true }, () => { }, choices);
    }));

    static void AskChoices(ErrorProvider panel, ExamDraft draft, Action<List<ExamChoice>> then)
    {
        if (draft.Content.Lessons.Count == 0) { Popup.Show(Message("ExamCheck", "atleastonelesson", Thing("books", 170))); return; }
        ReplyRows rows = [];
        panel.Send(told => ExamController.TryGetAllExamQus(Me, draft.Content.Lessons, rows, told), () => then(ExamStock.Read(rows)));
    }
    /// <summary>Draws questions by the exam's own settings.</summary>
    static void Draw(ErrorProvider panel, ExamDraft draft, Action<IEnumerable<int>> then)
    {
        ReplyRows rows = [];
        panel.Send(told => ExamController.tryGetExamSectionsAndQusRandomly(Me, draft.Content, asPupil: false, rows, told),
            () => then(rows.ConvertAll(row => ReplyRow.Whole(row[2])).Where(ReadyQuestions.Contains)));
    }

    ExamSections(ErrorProvider panel, ExamDraft draft, Action changed, List<ExamChoice> choices)
    {
        (this.panel, this.draft, this.choices) = (panel, draft, choices);
        if (All.Count == 0) All = [new(0, SectionName(1), [])];
        sections = Choice("section");
        total = Label("", Sizes.SmallText, Colours.Faint);
        list = new(new()
        {
            Term = "ExamQuestions", KeepsOrder = true, EmptyTerm = "ExamSectionEmpty", EmptyThing = "books",
            Row = row => new(QuestionLines.Of(row.Pick.Number, row.Pick.State, row.Pick.Values), ExamStock.Find(row.Pick.Number) is { } known
                ? Side.Joined(known.Lesson, known.LevelName, AnswerWays.Read(row.Pick.Methods) is { } way ? Localised.Words(way) : "") : ""),
            Columns = [new("ExamMark", row => NumberText.Of(draft.MarkOf(row.Pick))) { Width = 120 }],
            Open = row => Look(row), Menu = draft.IsReadOnly ? null : Actions,
        });
        sections.Chosen.Add(Show);
        SceneObject sheet = null!;
        sheet = Popup.Show(Sheet("ExamQuestions", Leave,
            new SceneObject("Content") { Components = [new Stack(list) { Spacing = (0, 20) }], Children = [SectionLine(), total, list] },
            [.. draft.IsReadOnly ? [] : new SceneObject[] { Beside(MainButton("ExamPickQuestions", Pick), SecondButton("ExamSuggest", Suggest)) },
                SecondButton("PickerDone", Leave)]));
        FillSections(0);

        void Leave()
        {
            Close(sheet);
            changed();
        }
    }

    SceneObject SectionLine() => new("Section")
    {
        Size = (0, Sizes.Field), Children = [
            sections.Placed(Side.Fill(0, 0, draft.IsReadOnly ? 0 : Sizes.Touch + 20)),
            IconButton("more", OpenSectionMenu).With(menu => (menu.Name, menu.Active) = ("sectionMenu", !draft.IsReadOnly))
                .Placed(Side.End(0, Sizes.Touch, Sizes.Touch))],
    };

    IReadOnlyList<ExamSection> All { get => draft.Content.Sections; set => draft.Content = draft.Content with { Sections = value }; }
    ExamSection Chosen => All[Math.Clamp(sections.Index, 0, All.Count - 1)];
    static string SectionName(int number) => Terms.Filled("SectionDefaultName", NumberText.Of(number));

    void FillSections(int index)
    {
        sections.SetOptions([.. All.Select(section => Side.Joined(section.Name, CountableText.Of("CountQuestions", section.Picks.Count)))]);
        sections.SetQuietly(index);
        Show();
    }
    void Show()
    {
        list.Show(Chosen.Picks.Select((pick, place) => new Row(Chosen, pick, place)));
        var picked = All.Sum(section => section.Picks.Count);
        total.Value = Terms.Filled("ExamTotal", $"{NumberText.Of(picked)}/{NumberText.Of(draft.Settings.QuestionCount)}", NumberText.Of(draft.TotalMark));
    }
    void Change(ExamSection section, IEnumerable<ExamPick> picks)
    {
        All = [.. All.Select(one => one.Id == section.Id ? one with { Picks = [.. picks] } : one)];
        FillSections(sections.Index);
    }

    // ---- sections

    void OpenSectionMenu() => Popup.Show(Menu(Chosen.Name, [
        new("Addsection", () => Name("Addsection", SectionName(All.Count + 1), name =>
        {
            All = [.. All, new(All.Max(section => section.Id) + 1, name, [])];
            FillSections(All.Count - 1);
        })),
        new("SectionPopup_EditTitle", () => Name("SectionPopup_EditTitle", Chosen.Name, name =>
        {
            All = [.. All.Select(section => section.Id == Chosen.Id ? section with { Name = name } : section)];
            FillSections(sections.Index);
        })),
        .. All.Count == 1 ? [] : new[] { new MenuEntry("ExamSectionDrop", DropSection, Colours.Red) }]));

    void DropSection()
    {
        if (Chosen.Picks.Count > 0) { Popup.Show(Message(Chosen.Name, "ExamSectionNotEmpty", Thing("books", 170))); return; }
        All = [.. All.Where(section => section.Id != Chosen.Id)];
        FillSections(0);
    }

    void Name(string title, string name, Action<string> done)
    {
        // "!" stands between the sections on their way to the server
        var field = Entry("sectionName").Required().With(entry =>
            (entry.Value, entry.MaxLength, entry.Filter) = (name, 60, (_, _, sign) => sign == '!' ? '\0' : sign));
        Picture form = null!;
        form = Popup.Show(PopupPanel(title, null, Field("ExamSectionName", field), MainButton("PickerDone", () =>
        {
            if (!FormCheck.AllFine(form)) return;
            if (All.Any(section => section.Name == field.Value.Trim() && section.Name != name))
            {
                field.Need<CheckField>().Say("SectionError_NameExists");
                return;
            }
            Close(form);
            done(field.Value.Trim());
        }), SecondButton("Cancel", () => Close(form)).AsWayOut()));
    }

    // ---- questions

    /// <summary>What other sections hold isn't offered again.</summary>
    void Pick()
    {
        var section = Chosen;
        static bool IsOf(ExamChoice choice, ExamPick pick) => (choice.Number, choice.State) == (pick.Number, pick.State);
        var elsewhere = All.Where(one => one.Id != section.Id).SelectMany(one => one.Picks).ToList();
        List<ExamChoice> offered = [.. choices.Where(choice => !elsewhere.Exists(pick => IsOf(choice, pick)))];
        List<ExamChoice> kept = offered.FindAll(choice => section.Picks.Any(pick => IsOf(choice, pick)));
        Popup.Show(Picker("ExamPickQuestions", new ListPlan<ExamChoice>
        {
            Term = "ExamQuestions", KeepsOrder = true, Searched = choice => choice.Line, EmptyTerm = "ExamSectionEmpty", EmptyThing = "books",
            Row = choice => new(choice.Line, Side.Joined(choice.Lesson, choice.LevelName)),
            Filters = [new("ExamAllLessons", choice => choice.Lesson), new("AllLevels", choice => choice.LevelName) { Order = choice => choice.Level },
                new("AllSkills", choice => choice.Skill), new("AllAnswerWays", choice => AnswerWays.Of(choice.Methods).Select(Localised.Words))],
            Menu = choice => [new("ExamLook", () => ExamQuestionLook.Open(ExamStock.Take(choice.Number, choice.State)))],
        }, offered, kept, now =>
        {
            List<ExamChoice> gone = [.. kept.Except(now)];
            Change(section, section.Picks.Where(pick => !gone.Exists(choice => IsOf(choice, pick)))
                .Concat(now.Except(kept).Select(choice => ExamStock.Take(choice.Number, choice.State))));
        }));
    }

    /// <summary>Fills the section up.</summary>
    void Suggest()
    {
        var section = Chosen;
        var taken = All.SelectMany(one => one.Picks).Select(pick => pick.Number).ToHashSet();
        var missing = Math.Max(0, draft.Settings.QuestionCount - taken.Count);
        Draw(panel, draft, drawn =>
        {
            // what is drawn may be taken already or can't be shown yet; others of the lessons take its place
            var fresh = drawn.Concat(choices.Select(choice => choice.Number)).Distinct().Where(number => !taken.Contains(number)).Take(missing);
            Change(section, section.Picks.Concat(fresh.Select(number => ExamStock.Take(number))));
            draft.Settings = draft.Settings.With(ExamOption.IsQusAutoGenerated, 1);
        });
    }

    List<MenuEntry> Actions(Row row)
    {
        var (picks, place) = (row.Section.Picks.ToList(), row.Place);
        void Move(int to)
        {
            picks.RemoveAt(place);
            picks.Insert(to, row.Pick);
            Change(row.Section, picks);
        }
        return [
            new("ExamLook", () => Look(row)),
            .. draft.Settings.MarkNature == MarkNature.EachItsOwn ? [new MenuEntry("ExamSetMark", () => SetMark(row))] : Array.Empty<MenuEntry>(),
            .. place > 0 ? [new MenuEntry("ExamMoveUp", () => Move(place - 1))] : Array.Empty<MenuEntry>(),
            .. place < picks.Count - 1 ? [new MenuEntry("ExamMoveDown", () => Move(place + 1))] : Array.Empty<MenuEntry>(),
            new("ExamLeaveOut", () => Change(row.Section, picks.Where((_, i) => i != place)), Colours.Red)];
    }
    void Look(Row row) => ExamQuestionLook.Open(row.Pick, draft.IsReadOnly ? null : now =>
    {
        // whoever chooses the numbers wants everybody to get them
        if (now.Values != row.Pick.Values) draft.Settings = draft.Settings.With(ExamOption.UseSameValuesForQus, 1);
        Change(row.Section, row.Section.Picks.Select((pick, place) => place == row.Place ? now : pick));
    });

    /// <summary>All variants of a question are worth the same.</summary>
    void SetMark(Row row)
    {
        var field = ExamSettingEntries.NumberField("mark", row.Pick.Mark, 1, 100);
        Picture form = null!;
        form = Popup.Show(PopupPanel("ExamSetMark", null, Field("ExamMark", field), MainButton("PickerDone", () =>
        {
            if (!FormCheck.AllFine(form)) return;
            Close(form);
            var mark = ExamSettingEntries.Read(field);
            draft.ChangePicks(pick => pick.Number == row.Pick.Number ? pick with { Mark = mark } : pick);
            Show();
        }), SecondButton("Cancel", () => Close(form)).AsWayOut()));
    }
}
