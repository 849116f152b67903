using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>The form in which an exam is built: what it asks, whom, when, and by which rules.</summary>
sealed class ExamEditor
{
    readonly ErrorProvider panel;
    readonly ExamDraft draft;
    readonly Action saved;

    readonly InputField name, description, time, count;
    readonly Dropdown type, grade;
    readonly LessonsField lessons;
    readonly PickField<SchoolClass> classes;
    readonly PickField<MasteryGroup> levels;
    readonly PickField<SchoolPupil> pupils;
    readonly Toggle onePupilEach, openStart, openEnd;
    readonly MomentField starts, ends;
    readonly ToggleGroup questions = new();
    readonly Picture form;
    /// <summary>Where grade and kind stood when the lessons were chosen.</summary>
    (int Grade, int Type) topic;

    static AS_AccountInfo Me => SignedIn.Account;

    /// <summary>The groups in which a school's pupils learn.</summary>
    sealed record MasteryGroup(Mastery Level)
    {
        public static readonly IReadOnlyList<MasteryGroup> All = [.. Enum.GetValues<Mastery>().Select(level => new MasteryGroup(level))];
        public static ListPlan<MasteryGroup> Plan => new() { Term = "ExamLevels", KeepsOrder = true, Row = group => new(Terms.Get($"Mastery_{group.Level}")) };
    }

    public static void Open(ErrorProvider panel, ExamDraft draft, Action saved) => _ = new ExamEditor(panel, draft, saved);

    ExamEditor(ErrorProvider panel, ExamDraft draft, Action saved)
    {
        (this.panel, this.draft, this.saved) = (panel, draft, saved);
        ExamDraft.Opened = draft;
        var content = draft.Content;
        name = Entry("name").Required().With(field => (field.Value, field.MaxLength) = (content.Name, 100));
        description = Entry("description").With(field => (field.Value, field.MaxLength) = (content.Description, 500));
        type = Choice("type", [.. new[] { "ExamNormal", "ExamDiagnostic", "ExamHomework" }.Take(SchoolsFeaturesSettings.AllowRemedialPrograms == "1" ? 3 : 2)
            .Select(Localised.Words)])
            .With(choice => choice.Index = (int)content.Type - 1);
        grade = Choice("grade", [.. Grades.Select(BadgeInfoMgr.GradeName)])
            .With(choice => choice.Index = Math.Max(0, Grades.IndexOf(NumberText.Of(content.Grade))));
        lessons = new LessonsField(panel, () => Grade, () => Type, leaveOut => GiveUpQuestions(leaveOut)) { Lessons = content.Lessons };
        classes = new PickField<SchoolClass>("classes", "Classes", SchoolClass.Plan) { Items = draft.Classes };
        classes.Picked = [.. draft.Classes.Where(group => content.Classes.Contains(Id(group.Id)))];
        levels = new PickField<MasteryGroup>("levels", "ExamLevels", MasteryGroup.Plan) { Items = MasteryGroup.All };
        levels.Picked = [.. MasteryGroup.All.Where(group => content.Levels.Contains((long)group.Level))];
        pupils = new PickField<SchoolPupil>("pupils", "Pupils", SchoolPupil.Plan);
        onePupilEach = Tick("ExamPickPupils", ShowAudience);
        starts = new("starts", content.Starts);
        ends = new MomentField("ends", content.Ends).After(starts);
        (openStart, openEnd) = (Tick("ExamOpenStart", ShowTimes), Tick("ExamOpenEnd", ShowTimes));
        time = ExamSettingEntries.NumberField("time", draft.Settings[ExamOption.ExamTime], 1, 1440, "ZeroTime");
        count = ExamSettingEntries.NumberField("count", draft.Settings.QuestionCount, 1, 200, "ZeroQus");
        topic = (grade.Index, type.Index);
        grade.Chosen.Add(ChangeTopic);
        type.Chosen.Add(ChangeTopic);

        Toggle own = Option("ExamOwnQuestions", questions), same = Option("ExamSameQuestions", questions);
        form = FormSheet.Make(draft.IsNew ? "ExamNew" : draft.Content.Name, draft.IsReadOnly ? "Close" : "Save", Save,
            Field("ExamTitle", name), Beside(Field("Grade", grade), Field("ExamKind", type)).With(row => row.Height = 178), Field("ExamLessons", lessons),
            Beside(Field("ExamMinutes", time), Field("ExamQuestionCount", count)).With(row => row.Height = 178),
            Named("ExamWhichQuestions", Beside(own, same)).With(row => row.Name = "whose"),
            SecondButton("ExamChooseQuestions", () => { Collect(); ExamSections.Open(panel, draft, TakeQuestions); }).With(button => button.Name = "choose"),
            SecondButton("ExamSample", () => { Collect(); ExamSections.OpenSample(panel, draft); }),
            Field("Classes", classes), Field("ExamLevels", levels), onePupilEach, Field("Pupils", pupils),
            Field("ExamStarts", starts), openStart, Field("ExamEnds", ends), openEnd, Field("ExamDescription", description),
            Beside(SecondButton("ExamMarksPage", () => Settings("ExamMarksPage", entries => entries.Marks())),
                SecondButton("ExamDrawPage", () => Settings("ExamDrawPage", entries => entries.Questions()))),
            SecondButton("ExamTry", TryOut, Colours.Purple).With(button => button.Name = "try"));
        form.Attach(questions);
        questions.ChosenIndex = draft.Settings.Has(ExamOption.DisplaySameQus) ? 1 : 0;
        same.Switched.Add(ShowQuestions);
        count.Edited.Add(ShowQuestions);
        openStart.SetQuietly(content.OpenStart);
        openEnd.SetQuietly(content.OpenEnd);
        onePupilEach.SetQuietly(content.Pupils != null);
        ShowAudience();
        ShowTimes();
        ShowQuestions();
        if (draft.IsReadOnly) Lock();
        if (draft is { WasTried: true, IsReadOnly: false }) form.Need<FormSheet>().TakeAsChanged();
        form.Attach(new Rest(draft));
        Popup.Show(form);
    }

    /// <summary>What is chosen on other pages. Whoever leaves the form leaves the draft; trying the exam out doesn't close it.</summary>
    sealed class Rest(ExamDraft draft) : Component, IEntry
    {
        public string State => string.Join('\n', draft.Content.Sections.Select(section => $"{section.Name}: {string.Join(' ', section.Picks)}")
            .Prepend($"{draft.Settings}"));
        protected override void Frame() { if (Object.Get<Popup>() is { IsOpen: false }) ExamDraft.Opened = null; }
    }

    static long Id(string text) => long.Parse(text, NumberText.Culture);
    List<string> Grades => [.. draft.Classes.Select(group => group.Grade).Append(NumberText.Of(draft.Content.Grade)).Distinct()
        .OrderBy(SchoolClass.GradeNumber)];
    int Grade => SchoolClass.GradeNumber(Grades[grade.Index]);
    ExamType Type => (ExamType)(type.Index + 1);

    // ---- what belongs together

    /// <summary>Another grade or kind brings other lessons. Only a diagnostic exam asks about those of an ordinary one, too.</summary>
    void ChangeTopic()
    {
        var now = (grade.Index, type.Index);
        if (now == topic) return;
        if (now == (topic.Grade, (int)ExamType.Diagnostic - 1) && topic.Type == (int)ExamType.Normal - 1) { topic = now; return; }
        GiveUpQuestions(() =>
        {
            if (grade.Index != topic.Grade)
            {
                classes.Picked = [.. draft.Classes.Where(group => group.Grade == Grades[grade.Index])];
                pupils.Items = [];
                pupils.Picked = [];
                ShowAudience();
            }
            topic = now;
            lessons.Lessons = [];
        }, () =>
        {
            grade.SetQuietly(topic.Grade);
            type.SetQuietly(topic.Type);
        });
    }

    /// <summary>Questions that were chosen from other lessons go, if their author agrees.</summary>
    void GiveUpQuestions(Action then, Action? goBack = null)
    {
        if (draft.PickCount == 0) Go();
        else Popup.Show(Question("ExamGiveUpQuestions", "ExamGiveUpQuestionsText", "ExamGiveUpYes", Go, "Cancel", Thing("books", 170), Colours.Red, goBack));

        void Go()
        {
            draft.Content = draft.Content with { Sections = [.. draft.Content.Sections.Select(section => section with { Picks = [] })] };
            then();
            ShowQuestions();
        }
    }

    void ShowAudience()
    {
        classes.Parent!.Active = levels.Parent!.Active = !onePupilEach.On;
        pupils.Parent!.Active = onePupilEach.On;
        if (!onePupilEach.On || pupils.Items.Count > 0) return;
        ReplyRows rows = [];
        panel.Send(told => StudentsController.TryToGetTeacherCLassStudents(Me, Me["id"] ?? "", NumberText.Of(Grade), rows, told), () =>
        {
            pupils.Items = rows.ConvertAll(row => new SchoolPupil(row[0], row[1], new(row[2], row[3], NumberText.Of(Grade)), row[5], ReplyRow.Whole(row[6])));
            pupils.Picked = [.. pupils.Items.Where(pupil => draft.Content.Pupils?.Contains(Id(pupil.Id)) == true)];
        });
    }

    void ShowTimes() => (starts.Active, ends.Active) = (!openStart.On, !openEnd.On);

    void ShowQuestions()
    {
        // homework prepares each pupil for what it needs
        form.Find("whose")!.Active = Type != ExamType.HomeWork;
        var button = form.Find<SpecialButton>("choose")!;
        (button.Active, form.Find("ExamSample")!.Active) = (IsSame, !IsSame);
        button.All<Localised>().First().Term = Side.Joined(Terms.Get(draft.IsReadOnly ? "ExamQuestions" : "ExamChooseQuestions"),
            $"{NumberText.Of(draft.PickCount)}/{NumberText.Of(ExamSettingEntries.Read(count))}");
    }
    /// <summary>Whoever chooses more questions wants them asked.</summary>
    void TakeQuestions()
    {
        if (draft.PickCount > ExamSettingEntries.Read(count)) count.SetQuietly(NumberText.Of(draft.PickCount));
        ShowQuestions();
    }
    bool IsSame => questions.ChosenIndex == 1 && Type != ExamType.HomeWork;

    void Lock()
    {
        foreach (var field in form.All<InputField>()) field.Interactable = false;
        foreach (var button in form.Find<ScrollView>()!.All<Button>()) button.Interactable = button.Name is "choose" or "ExamSample" or "try";
    }

    void Settings(string title, Func<ExamSettingEntries, SceneObject[]> page)
    {
        Collect();
        ExamSettingEntries.Open(title, draft.Settings, page, settings => draft.Settings = settings);
    }

    // ---- the way out

    /// <summary>Takes what the form says into the draft.</summary>
    void Collect() => draft.Content = draft.Content with
    {
        Name = name.Value.Trim(), Description = description.Value.Trim(), Type = Type, Grade = Grade,
        Starts = starts.Moment, Ends = ends.Moment, OpenStart = openStart.On, OpenEnd = openEnd.On,
        Lessons = lessons.Lessons, Classes = [.. classes.Picked.Select(group => Id(group.Id))], Levels = [.. levels.Picked.Select(group => (long)group.Level)],
        Pupils = onePupilEach.On ? [.. pupils.Picked.Select(pupil => Id(pupil.Id))] : null,
        Settings = draft.Settings.With(ExamOption.ExamTime, ExamSettingEntries.Read(time)).With(ExamOption.QusCount, ExamSettingEntries.Read(count))
            .With(ExamOption.DisplaySameQus, IsSame ? 1 : 0),
    };

    /// <summary>The term of what still keeps the exam from being stored.</summary>
    string? Problem()
    {
        var content = draft.Content;
        var isSame = draft.Settings.Has(ExamOption.DisplaySameQus);
        if (content.Lessons.Count == 0) return "atleastonelesson";
        if (isSame && draft.PickCount < draft.Settings.QuestionCount) return "ExamNotEnoughText";
        if (isSame && draft.PickCount > draft.Settings.QuestionCount) return "ExamTooManyText";
        if (content.Pupils is { Count: 0 } || content.Pupils == null && (content.Classes.Count == 0 || content.Levels.Count == 0)) return "ExamNobody";
        if (!content.OpenStart && draft.Status == ExamStatus.Draft && content.Starts < ServerClock.Now) return "alreadyStarted";
        var begins = content.OpenStart || content.Starts < ServerClock.Now ? ServerClock.Now : content.Starts;
        if (!content.OpenEnd && content.Ends < begins.AddMinutes(draft.Settings[ExamOption.ExamTime])) return "longerTime";
        return ExamSettingEntries.Problem(draft.Settings);
    }

    void Save()
    {
        if (draft.IsReadOnly) { Close(form); return; }
        Collect();
        if (Problem() is { } problem) { Popup.Show(Message("ExamCheck", problem, Thing("scales", 170))); return; }
        draft.DrawNumbers();
        panel.Send(told =>
        {
            if (draft.IsNew) ExamController.TryInsertExamSetting(Me, SignedIn.SchoolId, draft.Content, draft.TotalMark, told);
            else ExamController.TryUPDATEExamSetting(Me, SignedIn.SchoolId, draft.Id, draft.Status, draft.Content, draft.TotalMark, told);
        }, () =>
        {
            Close(form);
            saved();
        });
    }

    /// <summary>As a pupil would take it; the form is there again afterwards.</summary>
    void TryOut()
    {
        Collect();
        draft.WasTried = true;
        var isSame = draft.Settings.Has(ExamOption.DisplaySameQus);
        if (draft.Content.Lessons.Count == 0 || isSame && !draft.Asked.Any())
        {
            Popup.Show(Message("ExamCheck", isSame ? "ExamNothingToTry" : "atleastonelesson", Thing("books", 170)));
            return;
        }
        var info = ExamInfo.Of(draft.Content.Name, draft.Settings);
        Exercise.Open(new Exam(info, (rows, told) =>
        {
            if (!isSame) { ExamController.tryGetExamSectionsAndQusRandomly(Me, draft.Content, asPupil: true, rows, told); return; }
            rows.Clear();
            rows.AddRange(draft.Asked);
            told("The questions are there.");
        }), Screens.Exams);
    }
}
