/*
 * Shows an exam's sections in a popup sheet and edits them in the shared ExamDraft. Opening first
 * asks ExamSuggestions for the possible questions, and the sheet is built once they arrive. Each
 * action writes new sections or settings into the draft at once and then redraws, mostly by way of
 * Change, FillSections and Show, so closing the sheet only tells the caller and can't undo
 * anything. Rows name a section by its id and a question by its place, so they hold only until the
 * picks change and are made anew by Show. A fixed draft gets the same sheet without the means to
 * edit.
 */
using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// The questions that everybody gets, in sections. The program suggests them or their author picks them; each can be looked at, drawn anew,
/// moved and left out.
/// </summary>
sealed class ExamSections
{
    /// <summary>A question's place in its section.</summary>
    sealed record Row(int Section, int Place);

    readonly ExamDraft draft;
    readonly Listing<Row> list;
    readonly Dropdown sections;
    readonly Text total;

    /// <summary>They work on one section.</summary>
    readonly SceneObject adding,
        sectionMenu;
    readonly SpecialButton add,
        done,
        markEach;
    readonly List<ExamChoice> choices;
    readonly ExamSuggestions suggestions;

    public static void Open(ErrorProvider panel, ExamDraft draft, Action changed) =>
        ExamSuggestions.AskChoices(panel, draft, choices => _ = new ExamSections(panel, draft, changed, choices));

    /// <summary>What a pupil could be asked, where each gets questions of its own.</summary>
    public static void OpenSample(ErrorProvider panel, ExamDraft draft) =>
        ExamSuggestions.AskChoices(panel, draft, choices =>
            new ExamSuggestions(panel, draft, choices).Draw(draft.Settings.QuestionCount, drawn =>
            {
                // The draw can bring the same question number more than once. Each is kept once,
                // so there can be fewer picks than QuestionCount asks for.
                List<ExamPick> picks = [.. drawn.Distinct().Select(number => ExamStock.Take(number))];
                // The question count is set to what was really drawn, so that the sheet shows
                // 17/17 and not 17/20 when three of twenty were repeats. It is at least 1, even if
                // nothing was drawn.
                var sample = draft.Content with
                {
                    Sections = [new(0, SectionName(1), picks)],
                    Settings = draft.Settings.With(ExamOption.QusCount, Math.Max(1, picks.Count)),
                };
                // The sample lives in a draft of its own, so the author's draft keeps its sections
                // and settings, and there is nothing to report when the sheet closes.
                _ = new ExamSections(panel, new(draft.Classes, sample) { IsReadOnly = true }, () => { }, choices);
            })
        );

    ExamSections(ErrorProvider panel, ExamDraft draft, Action changed, List<ExamChoice> choices)
    {
        (this.draft, this.choices, suggestions) = (draft, choices, new(panel, draft, choices));
        // From here on there is at least one section. Chosen relies on it: with none, its upper
        // limit would be -1 and Math.Clamp would throw.
        if (All.Count == 0)
            All = [new(0, SectionName(1), [])];
        sections = Choice("section");
        total = Label("", Sizes.SmallText, Colours.Faint);
        list = new(
            new()
            {
                Term = "ExamQuestions",
                LinesOfSentence = 2,
                KeepsOrder = true,
                EmptyTerm = "ExamSectionEmpty",
                EmptyThing = "books",
                Row = LookOf,
                Open = Look,
                Menu = draft.IsFixed ? null : Actions,
                Move = draft.IsFixed ? null : PutAt,
                Columns =
                [
                    new("ExamMark", row => NumberText.Of(draft.MarkOf(PickAt(row))))
                    {
                        Width = 130,
                        Write = draft.IsFixed ? null : SetMark,
                        MayWrite = () => HasOwnMarks,
                        LimitsTerm = "ExamMarkLimits",
                    },
                ],
            }
        );
        // Choosing another section leaves the names and counts as they are, so Show is enough and
        // the options needn't be filled again.
        sections.Chosen.Add(Show);
        adding = Beside(add = SecondButton("ExamPickQuestions", Pick), SecondButton("ExamSuggest", Suggest));
        // Leave refers to the sheet and is handed to its buttons before the sheet exists. The
        // variable gets its value below, before anybody can press them.
        SceneObject sheet = null!;
        markEach = QuietButton("ExamMarkEach", MarkEach);
        done = SecondButton("PickerDone", Leave);
        sectionMenu = IconButton("more", OpenSectionMenu)
            .With(menu => menu.Name = "sectionMenu")
            .Placed(Side.End(0, Sizes.Touch, Sizes.Touch));
        sheet = Popup.Show(
            Sheet(
                "ExamQuestions",
                Leave,
                new SceneObject("Content")
                {
                    Components = [new Stack(list) { Spacing = (0, 20) }],
                    Children = [SectionLine(), total, markEach, list],
                },
                adding,
                Beside([.. draft.IsFixed ? [] : new[] { SecondButton("Addsection", AddSection) }, done])
            )
        );
        // This comes last because Show switches the buttons, the list and the total, all of which
        // must exist by then.
        FillSections(0);

        void Leave()
        {
            Close(sheet);
            changed();
        }
    }

    SceneObject SectionLine() =>
        new("Section")
        {
            Size = (0, Sizes.Field),
            Children = [sections.Placed(Side.Fill(0, 0, draft.IsFixed ? 0 : Sizes.Touch + 20)), sectionMenu],
        };

    /// <summary>
    /// The sections as the draft holds them. Setting them replaces the draft's content by a copy,
    /// so an ExamSection that was fetched before a change still shows the old picks and must be
    /// fetched again.
    /// </summary>
    IReadOnlyList<ExamSection> All
    {
        get => draft.Content.Sections;
        set => draft.Content = draft.Content with { Sections = value };
    }
    bool HasOwnMarks => draft.Settings.MarkNature == MarkNature.EachItsOwn;

    /// <summary>Behind the sections the whole exam can be chosen, to be read.</summary>
    bool IsWhole => sections.Index == All.Count;
    /// <summary>
    /// The section that the buttons work on. While the whole exam is shown the index is one too
    /// high, and the last section is taken: with three sections, index 3 becomes 2.
    /// </summary>
    ExamSection Chosen => All[Math.Clamp(sections.Index, 0, All.Count - 1)];

    /// <summary>
    /// Found by id, as a section's position changes when one before it is dropped. It throws if the
    /// section is gone.
    /// </summary>
    ExamSection SectionOf(Row row) => All.First(section => section.Id == row.Section);

    static string SectionName(int number) => Terms.Filled("SectionDefaultName", NumberText.Of(number));

    /// <summary>One that was named by a mere number, which suits every language, is called as others are by default.</summary>
    static string TitleOf(ExamSection section) =>
        section.Name != "" && section.Name.All(char.IsAsciiDigit) ? Terms.Filled("SectionDefaultName", section.Name) : section.Name;

    /// <summary>
    /// The first default name that no section has. It tries one name more than there are sections,
    /// so one must be free: with two sections it tries the numbers 3, 4 and 5, and the two can hold
    /// only two of those names.
    /// </summary>
    string FreeName =>
        Enumerable.Range(All.Count + 1, All.Count + 1).Select(SectionName).First(name => All.All(section => section.Name != name));

    ExamPick PickAt(Row row) => SectionOf(row).Picks[row.Place];

    /// <summary>Of so many letters all can be read beside the mark. The level and a chosen way to answer matter more than the topic.</summary>
    const int LongestLine = 64,
        LongestDetail = 37,
        ShortestTopic = 12;

    /// <summary>Numbered as in the whole exam.</summary>
    RowLook LookOf(Row row)
    {
        var pick = PickAt(row);
        // The questions of all sections before this one are counted first. With 4 questions in the
        // first section, the one at place 2 of the second has the number 4 + 2 + 1 = 7.
        var number = All.TakeWhile(section => section.Id != row.Section).Sum(section => section.Picks.Count) + row.Place + 1;
        var line = $"{NumberText.Of(number)}. {QuestionLines.Of(pick.Number, pick.State, pick.Values, LongestLine)}";
        // A question that the stock doesn't know has no topic or level to show, so only its line
        // appears.
        if (ExamStock.Find(pick.Number) is not { } known)
            return new(line);
        var way = AnswerWays.Read(pick.Methods) is { } chosen ? Localised.Words(chosen) : "";
        // In the whole exam the section's title stands where the topic stands otherwise, to tell
        // which section a row belongs to.
        var (place, rest) = (IsWhole ? TitleOf(SectionOf(row)) : known.Topic, Side.Joined(known.LevelName, way));
        // The topic or title gets what the level and the way leave over. If those take 20 letters,
        // it is cut to 17; if they take 30, only 7 would be left, which is under ShortestTopic,
        // and it is dropped.
        var room = LongestDetail - rest.Length;
        return new(line, room < ShortestTopic ? rest : Side.Joined(QuestionLines.Cut(place, room), rest));
    }

    /// <summary>
    /// Fills the dropdown anew, since its options contain the counts of questions, and then draws
    /// the rest for the given section.
    /// </summary>
    void FillSections(int index)
    {
        // The whole exam must stay behind the last section, because IsWhole knows it by the index
        // All.Count. With a single section it would show the same list and isn't offered.
        sections.SetOptions([
            .. All.Select(section => Side.Joined(TitleOf(section), CountableText.Of("CountQuestions", section.Picks.Count))),
            .. All.Count == 1 ? [] : new[] { Localised.Words("ExamWhole") },
        ]);
        sections.SetQuietly(index);
        Show();
    }

    void Show()
    {
        adding.Active = sectionMenu.Active = !draft.IsFixed && !IsWhole;
        list.Show((IsWhole ? All : [Chosen]).SelectMany(section => section.Picks.Select((_, place) => new Row(section.Id, place))));
        // Once the exam has all its questions, the main button changes from adding to leaving. In
        // a fixed draft leaving is the main one from the start.
        var isFull = draft.IsFixed || draft.PickCount >= draft.Settings.QuestionCount;
        ShowAsMain(add, !isFull);
        ShowAsMain(done, isFull);
        markEach.Active = !draft.IsFixed && !HasOwnMarks && draft.PickCount > 0;
        ShowTotal();
    }

    void ShowTotal()
    {
        total.Value = Terms.Filled(
            "ExamTotal",
            $"{NumberText.Of(draft.PickCount)}/{NumberText.Of(draft.Settings.QuestionCount)}",
            NumberText.Of(draft.TotalMark)
        );
        // The section's own total is only worth a line where it can differ from the exam's.
        if (All.Count > 1 && !IsWhole)
            total.Value += "\n" + Terms.Filled("ExamSectionTotal", NumberText.Of(Chosen.Picks.Sum(draft.MarkOf)));
        if (draft.IsMixed)
            total.Value += "\n" + Terms.Get("ExamOrderDiffers");
    }

    /// <summary>
    /// Gives one section new picks and redraws. Nearly all changes to questions end here, so that
    /// the question count is kept at least as high as the number of picks.
    /// </summary>
    void Change(int section, IEnumerable<ExamPick> picks)
    {
        All = [.. All.Select(one => one.Id == section ? one with { Picks = [.. picks] } : one)];
        // The count is raised but not lowered: with 20 wanted and 22 picked it becomes 22, and it
        // stays 22 when two are left out again.
        if (draft.PickCount > draft.Settings.QuestionCount)
            draft.Settings = draft.Settings.With(ExamOption.QusCount, draft.PickCount);
        FillSections(sections.Index);
    }

    // ---- sections

    void AddSection()
    {
        Name("Addsection", FreeName, isNew: true, Add);

        void Add(string name)
        {
            // One more than the highest id, not the number of sections: after a drop the ids can
            // be 0 and 2, and counting would give 2 a second time.
            All = [.. All, new(All.Max(section => section.Id) + 1, name, [])];
            FillSections(All.Count - 1);
        }
    }

    /// <summary>
    /// The last remaining section can't be dropped, which keeps All from becoming empty.
    /// </summary>
    void OpenSectionMenu() =>
        Popup.Show(
            Menu(
                TitleOf(Chosen),
                [
                    new("SectionPopup_EditTitle", RenameSection),
                    .. All.Count == 1 ? [] : new[] { new MenuEntry("ExamSectionDrop", DropSection, Colours.Red) },
                ]
            )
        );

    void RenameSection()
    {
        Name("SectionPopup_EditTitle", Chosen.Name, isNew: false, Rename);

        void Rename(string name)
        {
            All = [.. All.Select(section => section.Id == Chosen.Id ? section with { Name = name } : section)];
            FillSections(sections.Index);
        }
    }

    void DropSection()
    {
        // Only an empty section is dropped. Its questions have to be moved or left out first.
        if (Chosen.Picks.Count > 0)
        {
            Popup.Show(Message(TitleOf(Chosen).AsWritten(), "ExamSectionNotEmpty", Thing("books", 170)));
            return;
        }
        All = [.. All.Where(section => section.Id != Chosen.Id)];
        FillSections(0);
    }

    /// <summary>
    /// Asks for a section's name and passes it on, trimmed, once it is filled in and no other
    /// section has it. The form is closed before the name is passed on.
    /// </summary>
    void Name(string title, string name, bool isNew, Action<string> done)
    {
        // "!" stands between the sections on their way to the server
        var field = Entry("sectionName")
            .Required()
            .With(entry => (entry.Value, entry.MaxLength, entry.Filter) = (name, 60, (_, _, sign) => sign == '!' ? '\0' : sign));
        Picture form = null!;
        form = Popup.Show(
            PopupPanel(
                title,
                null,
                Field("ExamSectionName", field),
                MainButton("PickerDone", Done),
                SecondButton("Cancel", () => Close(form)).AsWayOut()
            )
        );
        GoOnByEnter(form, Done);

        void Done()
        {
            if (!FormCheck.AllFine(form))
                return;
            // A renamed section may keep its own name, so it is left out of the comparison. A new
            // one is compared with all.
            if (All.Any(section => section.Name == field.Value.Trim() && (isNew || section.Id != Chosen.Id)))
            {
                field.Need<CheckField>().Say("SectionError_NameExists");
                return;
            }
            Close(form);
            done(field.Value.Trim());
        }
    }

    // ---- questions

    /// <summary>What other sections hold isn't offered again.</summary>
    void Pick()
    {
        // The section is remembered here, as the picker answers later by way of Take.
        var section = Chosen;
        var elsewhere = All.Where(one => one.Id != section.Id).SelectMany(one => one.Picks).ToList();
        var offered = choices.Where(choice => !elsewhere.Exists(choice.Asks)).Select(WithPickedNumbers).ToList();
        var kept = offered.FindAll(choice => Held(choice) != null);
        ExamPicker.Open(offered, kept, elsewhere.Count, draft.Settings.QuestionCount, Take);

        ExamPick? Held(ExamChoice choice) => section.Picks.FirstOrDefault(choice.Asks);
        // A choice that is already in the section shows the numbers of its pick, not freshly drawn
        // ones.
        ExamChoice WithPickedNumbers(ExamChoice choice) =>
            Held(choice) is { } pick ? choice with { Values = new(() => pick.Values) } : choice;
        // Compared by reference: if a choice fits several picks, only the first, whose numbers it
        // was given, takes them from it.
        ExamPick WithSeenNumbers(ExamPick pick) =>
            kept.Find(choice => ReferenceEquals(Held(choice), pick)) is { } choice ? pick with { Values = choice.Values.Value } : pick;
        void Take(IReadOnlyList<ExamChoice> now)
        {
            // With A and B in the section and B and C chosen now, A is gone, B stays with its mark
            // and C comes in. A pick that no offered choice asks for can't be among those gone, so
            // it stays too.
            var gone = kept.Except(now).ToList();
            var staying = section.Picks.Where(pick => !gone.Exists(choice => choice.Asks(pick))).Select(WithSeenNumbers);
            var coming = now.Except(kept).Select(choice => choice.Pick);
            Change(section.Id, draft.InOrder(staying.Concat(coming)));
        }
    }

    /// <summary>Fills the exam up. When it is full, the section gets other questions, if its author agrees; an empty one gets some more.</summary>
    void Suggest()
    {
        // With 20 wanted and 14 picked, 6 are missing. A single section gets them at once; with
        // several, the author is asked how many this one should get, with 6 as the proposal. In a
        // full exam an empty section is proposed 5, and one with questions is drawn anew in the
        // same number. The emptied section passed on for that is a copy, so the old questions stay
        // until the new ones arrive.
        var (section, missing) = (Chosen, draft.Settings.QuestionCount - draft.PickCount);
        if (missing > 0 && All.Count == 1)
            Suggest(section, missing);
        else if (missing > 0 || section.Picks.Count == 0)
            AskHowMany(missing > 0 ? missing : 5, count => Suggest(section, count));
        else
            Popup.Show(
                Question(
                    "ExamSuggestAnew",
                    Terms.Filled("ExamSuggestAnewText", TitleOf(section)),
                    "ExamSuggestAnew",
                    () => Suggest(section with { Picks = [] }, section.Picks.Count),
                    picture: Thing("books", 170)
                )
            );
    }

    /// <summary>
    /// What comes back replaces all the section's picks, so it has to include those that should
    /// stay.
    /// </summary>
    void Suggest(ExamSection section, int count) => suggestions.Fill(section, count, picks => Change(section.Id, picks));

    void AskHowMany(int count, Action<int> done)
    {
        var field = ExamSettingEntries.NumberField("howMany", count, 1, ExamSettings.MostQuestions);
        Picture form = null!;
        form = Popup.Show(
            PopupPanel(
                "ExamSuggest",
                null,
                Field("ExamHowMany", field),
                MainButton("ExamSuggest", Done),
                SecondButton("Cancel", () => Close(form)).AsWayOut()
            )
        );
        GoOnByEnter(form, Done);

        void Done()
        {
            if (!FormCheck.AllFine(form))
                return;
            Close(form);
            done(ExamSettingEntries.Read(field));
        }
    }

    List<MenuEntry> Actions(Row row)
    {
        var picks = SectionOf(row).Picks;
        var last = picks.Count - 1;
        // The moves to the first and last place are only offered where they do more than a single
        // step. Of four questions, the one at place 1 can go up, down or last, but isn't offered
        // the first place, since moving up leads there.
        MenuEntry[] OfferMove(string term, int to, bool isPossible) => isPossible ? [new(term, () => Put(row, row.Section, to))] : [];
        MenuEntry OfferSection(ExamSection section) =>
            new(Terms.Filled("ExamMoveTo", TitleOf(section)), () => Put(row, section.Id, section.Picks.Count));
        return
        [
            new("ExamLook", () => Look(row)),
            .. OfferMove("ExamMoveFirst", 0, row.Place > 1),
            .. OfferMove("ExamMoveUp", row.Place - 1, row.Place > 0),
            .. OfferMove("ExamMoveDown", row.Place + 1, row.Place < last),
            .. OfferMove("ExamMoveLast", last, row.Place < last - 1),
            .. All.Where(section => section.Id != row.Section).Select(OfferSection),
            new("ExamLeaveOut", () => Change(row.Section, picks.Where((_, i) => i != row.Place)), Colours.Red),
        ];
    }

    /// <summary>A question that is dragged into another section stands behind the one there that it has passed, or before it on the way up.</summary>
    void PutAt(Row row, Row other)
    {
        // it stays there, unless each pupil gets them in another order anyway
        if (!draft.IsMixed)
            draft.KeepOrder();
        // Put counts places without the moved question. Within a section, place 1 dragged onto 3
        // thus lands behind the one it has passed, without adding 1. In a later section nothing
        // was taken out, so 1 is added. Later is judged by the ids, which rise as sections are
        // added at the end.
        Put(row, other.Section, other.Section > row.Section ? other.Place + 1 : other.Place);
    }

    /// <summary>It takes its numbers and its mark along. Whoever only chooses its section doesn't put the questions in order.</summary>
    void Put(Row row, int section, int place)
    {
        // The pick is read before it is taken out, as the row would point to the next question
        // afterwards.
        var pick = PickAt(row);
        if (section == row.Section)
            draft.KeepOrder();
        // Taken out first, then put in, so the place counts in the shortened list: B moved to
        // place 3 in A B C D gives A C D, then A C D B. The draft is one question short until
        // Change puts it back.
        All = [.. All.Select(one => one.Id == row.Section ? one with { Picks = [.. one.Picks.Where((_, i) => i != row.Place)] } : one)];
        var picks = All.First(one => one.Id == section).Picks;
        Change(section, draft.InOrder([.. picks.Take(place), pick, .. picks.Skip(place)]));
    }

    void Look(Row row)
    {
        // Without a function to take the changes, the question of a fixed draft can only be looked
        // at.
        ExamQuestionLook.Open(PickAt(row), draft.IsFixed ? null : Take, draft.Settings.Has(ExamOption.UseSameValuesForQus));

        void Take(ExamPick now)
        {
            // whoever chooses the numbers wants everybody to get them
            if (now.Values != PickAt(row).Values)
                draft.Settings = draft.Settings.With(ExamOption.UseSameValuesForQus, 1);
            Change(row.Section, SectionOf(row).Picks.Select((pick, place) => place == row.Place ? now : pick));
        }
    }

    void MarkEach()
    {
        // The setting must change first, because MayWrite asks for it before a mark can be typed.
        // Show then hides this button, and typing starts in the only column, the marks.
        draft.Settings = draft.Settings.With(ExamOption.MarkNature, (int)MarkNature.EachItsOwn);
        Show();
        list.TypeFromTop(column: 0);
    }

    /// <summary>All variants of a question are worth the same.</summary>
    void SetMark(Row row, int mark)
    {
        // A mark outside 1 to 100 is ignored and the old one stays.
        if (mark is < 1 or > 100)
            return;
        var number = PickAt(row).Number;
        draft.ChangePicks(pick => pick.Number == number ? pick with { Mark = mark } : pick);
        ShowTotal();
        // Other rows may show the same question with its old mark, so the list is redrawn if the
        // number occurs more than once in the exam, whichever section is shown.
        if (All.Sum(section => section.Picks.Count(pick => pick.Number == number)) > 1)
            list.Refresh();
    }
}
