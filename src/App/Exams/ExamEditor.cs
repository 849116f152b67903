using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The form in which an exam is built: what it asks, whom, when, and by which rules.</summary>
sealed partial class ExamEditor
{
    readonly ErrorProvider panel;
    readonly ExamDraft draft;
    readonly Action<string> saved;

    readonly InputField name,
        description,
        time,
        count;
    readonly Dropdown type,
        grade;
    readonly LessonsField lessons;
    readonly PickField<SchoolClass> classes;
    readonly PickField<MasteryGroup> levels;
    readonly PickField<SchoolPupil> pupils;
    readonly Toggle onePupilEach,
        openStart,
        openEnd,
        sameValues;
    readonly MomentField starts,
        ends;
    readonly ToggleGroup questions = new();
    readonly Picture form;

    /// <summary>Where grade and kind stood when the lessons were chosen.</summary>
    (int Grade, int Type) topic;

    static AS_AccountInfo Me => SignedIn.Account;

    /// <summary>The groups in which a school's pupils learn.</summary>
    sealed record MasteryGroup(Mastery Level)
    {
        public static readonly IReadOnlyList<MasteryGroup> All = [.. Enum.GetValues<Mastery>().Select(level => new MasteryGroup(level))];
        public static ListPlan<MasteryGroup> Plan =>
            new()
            {
                Term = "ExamLevels",
                KeepsOrder = true,
                Row = group => new(Terms.Get($"Mastery_{group.Level}")),
            };
    }

    /// <param name="saved">Hears the exam's id, which is empty for a new one.</param>
    public static void Open(ErrorProvider panel, ExamDraft draft, Action<string> saved) => new ExamEditor(panel, draft, saved).Show();

    ExamEditor(ErrorProvider panel, ExamDraft draft, Action<string> saved)
    {
        (this.panel, this.draft, this.saved) = (panel, draft, saved);
        var content = draft.Content;
        name = Entry("name").Required().With(field => (field.Value, field.MaxLength, field.TypesOver) = (content.Name, 100, draft.IsNew)); // it is a proposal
        description = Entry("description").With(field => (field.Value, field.MaxLength) = (content.Description, 500));
        // a school can have given up homework that this exam still is
        var kinds = SchoolsFeaturesSettings.AllowRemedialPrograms == "1" || content.Type == ExamType.HomeWork ? 3 : 2;
        type = Choice("type", [.. new[] { "ExamNormal", "ExamDiagnostic", "ExamHomework" }.Take(kinds).Select(Localised.Words)])
            .With(choice => choice.Index = (int)content.Type - 1);
        grade = Choice("grade", [.. Grades.Select(BadgeInfoMgr.GradeName)])
            .With(choice => choice.Index = Math.Max(0, Grades.IndexOf(NumberText.Of(content.Grade))));
        topic = (grade.Index, type.Index);
        lessons = new LessonsField(panel, () => Grade, () => Type, leaveOut => GiveUpQuestions(leaveOut)) { Lessons = content.Lessons };
        if (!draft.IsFixed)
            lessons.Required("atleastonelesson");
        classes = new PickField<SchoolClass>("classes", "Classes", SchoolClass.Plan) { Items = Fitting };
        classes.Picked = [.. Fitting.Where(group => content.Classes.Contains(Id(group.Id)))];
        levels = new PickField<MasteryGroup>("levels", "ExamLevels", MasteryGroup.Plan) { Items = MasteryGroup.All };
        levels.Picked = [.. MasteryGroup.All.Where(group => content.Levels.Contains((long)group.Level))];
        pupils = new PickField<SchoolPupil>("pupils", "Pupils", SchoolPupil.Plan);
        onePupilEach = Ticked("ExamPickPupils", content.Pupils != null, ShowAudience);
        starts = new("starts", Proposed(content.OpenStart, content.Starts, 8));
        ends = new MomentField("ends", Proposed(content.OpenEnd, content.Ends, 14)).After(starts);
        openStart = Ticked("ExamOpenStart", content.OpenStart, ShowTimes);
        openEnd = Ticked("ExamOpenEnd", content.OpenEnd, ShowTimes);
        time = ExamSettingEntries.NumberField("time", draft.Settings[ExamOption.ExamTime], 1, ExamSettings.MostMinutes, "ZeroTime");
        count = ExamSettingEntries.NumberField("count", draft.Settings.QuestionCount, 1, ExamSettings.MostQuestions, "ZeroQus");
        sameValues = Ticked("ExamSameValues", draft.Settings.Has(ExamOption.UseSameValuesForQus));
        form = FormSheet.Make(draft.IsNew ? "ExamNew" : content.Name.AsWritten(), draft.IsReadOnly ? "Close" : "Save", Save, Entries());
        form.Attach(questions);
        form.Attach(new Rest(draft, Collect));
    }

    static Toggle Ticked(string term, bool on, Action? change = null) => Tick(term, change).With(tick => tick.SetQuietly(on));

    /// <summary>From top to bottom, with the ways to further pages.</summary>
    SceneObject[] Entries() =>
        [
            Field("ExamTitle", name),
            FieldsBeside(Field("Grade", grade), Field("ExamKind", type)),
            Field("ExamLessons", lessons),
            FieldsBeside(Field("ExamMinutes", time), Field("ExamQuestionCount", count)),
            Named("ExamWhichQuestions", Beside(Option("ExamOwnQuestions", questions), Option("ExamSameQuestions", questions)))
                .With(row => row.Name = "whose"),
            Words("ExamHomeworkAsks", Sizes.SmallText, Colours.Faint, align: Side.AtStart).With(line => line.Name = "homework"),
            sameValues,
            SecondButton("ExamChooseQuestions", ChooseQuestions).With(button => button.Name = "choose"),
            SecondButton("ExamSample", ShowSample),
            Field("Classes", classes),
            Field("ExamLevels", levels),
            onePupilEach,
            Field("Pupils", pupils),
            Field("ExamStarts", starts),
            openStart,
            Field("ExamEnds", ends),
            openEnd,
            Field("ExamDescription", description),
            Beside(
                SecondButton("ExamMarksPage", () => Settings("ExamMarksPage", entries => entries.Marks())),
                SecondButton("ExamDrawPage", () => Settings("ExamDrawPage", entries => [.. entries.OfSchool(), .. entries.Questions()]))
            ),
            SecondButton("ExamTry", TryOut, Colours.Purple).With(button => button.Name = "try"),
        ];

    void Show()
    {
        questions.ChosenIndex = draft.Settings.Has(ExamOption.DisplaySameQus) ? 1 : 0;
        ShowTimes();
        ShowQuestions();
        grade.Chosen.Add(ChangeTopic);
        type.Chosen.Add(ChangeTopic);
        count.Edited.Add(ShowQuestions);
        questions.Members[^1].Switched.Add(ShowQuestions);
        if (draft.IsFixed)
            Lock();
        var sheet = form.Need<FormSheet>();
        if (draft.IsChanged)
            sheet.TakeAsChanged();
        // picked pupils are no change of their author's, so they are there first
        ShowAudience(() =>
        {
            ExamDraft.Opened = draft;
            Popup.Show(form);
            if (draft.TriedFrom is { } place)
                sheet.GoBackTo(place, form.Find("try")!);
        });
    }

    /// <summary>What is chosen on other pages. Whoever leaves the form leaves the draft; trying the exam out doesn't close it.</summary>
    sealed class Rest(ExamDraft draft, Action collect) : Component, IEntry
    {
        public string State =>
            string.Join(
                '\n',
                draft.Content.Sections.Select(section => $"{section.Name}: {string.Join(' ', section.Picks)}").Prepend($"{draft.Settings}")
            );

        protected override void Frame()
        {
            if (Object.Get<Popup>() is { IsOpen: false })
                ExamDraft.Opened = null;
        }

        /// <summary>Whoever is signed out over the form goes on with it later.</summary>
        protected override void Destroyed() => collect();
    }

    static long Id(string text) => long.Parse(text, NumberText.Culture);

    List<string> Grades =>
        [
            .. draft
                .Classes.Select(group => group.Grade)
                .Append(NumberText.Of(draft.Content.Grade))
                .Distinct()
                .OrderBy(SchoolClass.GradeNumber),
        ];
    int Grade => SchoolClass.GradeNumber(Grades[grade.Index]);

    /// <summary>The classes that can take an exam of this grade.</summary>
    IReadOnlyList<SchoolClass> Fitting => [.. draft.Classes.Where(group => group.Grade == Grades[grade.Index])];
    ExamType Type => (ExamType)(type.Index + 1);

    // ---- what belongs together

    /// <summary>Another grade has other lessons, classes and pupils. Another kind of exam keeps the lessons that it can ask, too.</summary>
    void ChangeTopic()
    {
        var now = (grade.Index, type.Index);
        if (now == topic)
            return;
        if (now == (topic.Grade, (int)ExamType.Diagnostic - 1) && topic.Type == (int)ExamType.Normal - 1)
        {
            topic = now;
            return;
        }
        var isOtherGrade = grade.Index != topic.Grade;
        GiveUpQuestions(
            () =>
            {
                topic = now;
                if (!isOtherGrade)
                {
                    lessons.KeepFitting(ShowQuestions);
                    return;
                }
                (classes.Items, classes.Picked) = (Fitting, Fitting);
                pupils.Items = [];
                pupils.Picked = [];
                ShowAudience();
                lessons.Lessons = [];
            },
            () =>
            {
                grade.SetQuietly(topic.Grade);
                type.SetQuietly(topic.Type);
            },
            isOtherGrade && lessons.Lessons.Count > 0
        );
    }

    /// <summary>Questions that were chosen from other lessons go, if their author agrees.</summary>
    /// <param name="losesLessons">The lessons themselves go as well.</param>
    void GiveUpQuestions(Action then, Action? goBack = null, bool losesLessons = false)
    {
        var seesQuestions = questions.ChosenIndex == 1 && draft.PickCount > 0;
        if (!seesQuestions && !losesLessons)
            Go();
        else
            Popup.Show(
                Question(
                    losesLessons ? "ExamGiveUpLessons" : "ExamGiveUpQuestions",
                    losesLessons ? "ExamGiveUpLessonsText" : "ExamGiveUpQuestionsText",
                    "ExamGiveUpYes",
                    Go,
                    "Cancel",
                    Thing("books", 170),
                    Colours.Red,
                    goBack
                )
            );

        void Go()
        {
            draft.Content = draft.Content with { Sections = [.. draft.Content.Sections.Select(section => section with { Picks = [] })] };
            then();
            ShowQuestions();
        }
    }

    void ShowAudience() => ShowAudience(() => { });

    void ShowAudience(Action then)
    {
        classes.Parent!.Active = levels.Parent!.Active = !onePupilEach.On;
        pupils.Parent!.Active = onePupilEach.On;
        if (!onePupilEach.On || pupils.Items.Count > 0)
        {
            then();
            return;
        }
        // whoever only reads it may teach others, and pupils go to other classes
        if (draft.IsReadOnly)
            panel.Ask(
                (rows, told) => ReportsController.TryGetExamSpecificStudentsRapport(Me, draft.Id, rows, told),
                rows =>
                {
                    pupils.Picked = [.. rows.Select(row => PupilOf(new ExamPupilRow(row)))];
                    then();
                }
            );
        else
            panel.Ask(
                (rows, told) => StudentsController.TryToGetTeacherCLassStudents(Me, Me["id"] ?? "", NumberText.Of(Grade), rows, told),
                rows =>
                {
                    pupils.Items = rows.ConvertAll(OwnPupil);
                    pupils.Picked = [.. pupils.Items.Where(pupil => draft.Content.Pupils?.Contains(Id(pupil.Id)) == true)];
                    then();
                }
            );
    }

    SchoolPupil PupilOf(ExamPupilRow pupil) =>
        new(pupil.Id, pupil.Name, new("", pupil.ClassName, NumberText.Of(Grade)), Avatar: pupil.Avatar);

    SchoolPupil OwnPupil(List<string> row) =>
        new(row[0], row[1], new(row[2], row[3], NumberText.Of(Grade)), row[5], ReplyRow.Whole(row[6]), ReplyRow.Whole(row[4]));

    /// <summary>Whoever gives up an open start or end chooses a time to come. A copy of an exam that is over needs both anew.</summary>
    DateTime Proposed(bool isOpen, DateTime time, int hour) =>
        !draft.IsFixed && (draft.HasEnded || isOpen && time < ServerClock.Now) ? ExamDraft.NextSchoolDay.AddHours(hour) : time;

    void ShowTimes()
    {
        SetNeeded(starts, !openStart.On);
        SetNeeded(ends, !openEnd.On);
    }

    /// <summary>A time that isn't needed stays in its place, pale: nothing below moves away from the next press.</summary>
    void SetNeeded(MomentField time, bool isNeeded)
    {
        time.Active = isNeeded || !draft.IsReadOnly;
        var group = time.Get<CanvasGroup>() ?? time.Attach(new CanvasGroup());
        (group.TakesInput, group.Opacity) = (isNeeded, isNeeded ? 1 : .35);
        foreach (var field in time.All<InputField>())
            field.Interactable = isNeeded;
    }

    void ShowQuestions()
    {
        // homework prepares each pupil for what it needs
        var isHomework = Type == ExamType.HomeWork;
        (form.Find("whose")!.Active, form.Find("homework")!.Active) = (!isHomework, isHomework);
        var button = form.Find<SpecialButton>("choose")!;
        (sameValues.Active, button.Active, form.Find("ExamSample")!.Active) = (IsSame, IsSame, !IsSame);
        button.All<Localised>().First().Term = Side.Joined(
            Terms.Get(draft.IsFixed ? "ExamQuestions" : "ExamChooseQuestions"),
            $"{NumberText.Of(draft.PickCount)}/{NumberText.Of(ExamSettingEntries.Read(count))}"
        );
    }

    void ChooseQuestions()
    {
        Collect();
        ExamSections.Open(panel, draft, TakeQuestions);
    }

    void ShowSample()
    {
        Collect();
        ExamSections.OpenSample(panel, draft);
    }

    /// <summary>Whoever chooses more questions wants them asked, and whoever chooses their numbers wants them for everybody.</summary>
    void TakeQuestions()
    {
        sameValues.SetQuietly(draft.Settings.Has(ExamOption.UseSameValuesForQus));
        count.SetQuietly(NumberText.Of(draft.Settings.QuestionCount));
        ShowQuestions();
    }

    bool IsSame => questions.ChosenIndex == 1 && Type != ExamType.HomeWork;

    /// <summary>Lists and pages open all the same, to be read.</summary>
    void Lock()
    {
        lessons.IsReadOnly = classes.IsReadOnly = levels.IsReadOnly = true;
        foreach (var entry in new SceneObject[] { type, grade, time, count, onePupilEach, sameValues }.Concat(questions.Members))
            ExamSettingEntries.Lock(entry);
        if (!draft.IsReadOnly)
            return;
        pupils.IsReadOnly = true;
        foreach (var entry in new SceneObject[] { name, description, openStart, openEnd })
            ExamSettingEntries.Lock(entry);
        foreach (var entry in new[] { starts, ends }.SelectMany(moment => moment.All<SceneObject>()))
            ExamSettingEntries.Lock(entry);
    }

    void Settings(string title, Func<ExamSettingEntries, SceneObject[]> page)
    {
        Collect();
        ExamSettingEntries.Open(title, draft, page, TakeSettings);
    }

    void TakeSettings(ExamSettings now)
    {
        var hasOtherShares = Enum.GetValues<Mastery>().Any(level => now.Ratio(level) != draft.Settings.Ratio(level));
        draft.Settings = now;
        if (draft.IsFixed)
            return;
        draft.DrawNumbers();
        if (hasOtherShares && draft.PickCount > 0 && now.Has(ExamOption.IsQusAutoGenerated))
            Popup.Show(
                Question(
                    "ExamSuggestAnew",
                    "ExamOtherShares",
                    "ExamSuggestAnew",
                    () => ExamSuggestions.Renew(panel, draft, ShowQuestions),
                    "ExamKeepQuestions",
                    Thing("books", 170)
                )
            );
    }

    // ---- the way out

    /// <summary>Takes what the form says into the draft.</summary>
    void Collect()
    {
        if (draft.IsReadOnly)
            return;
        var before = draft.Content;
        draft.Content = Written;
        // the author may have other classes by now, and only a new exam is for these
        if (draft.WasTaken && !draft.IsNew)
            draft.Content = draft.Content with { Classes = before.Classes, Settings = before.Settings };
    }

    ExamContent Written =>
        draft.Content with
        {
            Name = name.Value.Trim(),
            Description = description.Value.Trim(),
            Type = Type,
            Grade = Grade,
            Starts = starts.Moment,
            Ends = ends.Moment,
            OpenStart = openStart.On,
            OpenEnd = openEnd.On,
            Lessons = lessons.Lessons,
            Classes = [.. classes.Picked.Select(group => Id(group.Id))],
            Levels = [.. levels.Picked.Select(group => (long)group.Level)],
            Pupils = onePupilEach.On ? [.. pupils.Picked.Select(pupil => Id(pupil.Id))] : null,
            Settings = InTime(
                draft
                    .Settings.With(ExamOption.ExamTime, ExamSettingEntries.Read(time))
                    .With(ExamOption.QusCount, ExamSettingEntries.Read(count))
                    .With(ExamOption.DisplaySameQus, IsSame ? 1 : 0)
                    .With(ExamOption.UseSameValuesForQus, HasSameValues ? 1 : 0)
                    .With(ExamOption.UseSameOrderForChoices, HasSameValues ? draft.Settings[ExamOption.UseSameOrderForChoices] : 0)
            ),
        };

    /// <summary>Only the same questions can have the same numbers, and only these the same order of the choices.</summary>
    bool HasSameValues => IsSame && sameValues.On;

    /// <summary>The usual warning doesn't fit into a very short exam. One without minutes will get some.</summary>
    static ExamSettings InTime(ExamSettings settings) =>
        settings[ExamOption.ExamTime] is var minutes && (minutes == 0 || settings[ExamOption.EndAlertDuration] < minutes)
            ? settings
            : settings.With(ExamOption.EndAlertDuration, minutes / 2);

    /// <summary>As a pupil would take it; the form is there again afterwards.</summary>
    void TryOut()
    {
        if (!FormCheck.AllFine(form))
            return;
        Collect();
        var isSame = draft.Settings.Has(ExamOption.DisplaySameQus);
        if (isSame && !draft.Asked.Any())
        {
            Popup.Show(Message("ExamCheck", "ExamNothingToTry", Thing("books", 170)));
            return;
        }
        LearnLevels(() => Try(isSame));
    }

    void Try(bool isSame)
    {
        draft.TriedFrom = form.Need<FormSheet>().Place;
        var info = ExamInfo.Of(draft.Content.Name, draft.Settings, draft.Content.Description);
        ExerciseSceneMode.Open(new Exam(info, Ask), Screens.Exams);

        void Ask(ReplyRows rows, Action<string> told)
        {
            if (!isSame)
            {
                ExamController.tryGetExamSectionsAndQusRandomly(Me, draft.Content, asPupil: true, rows, told);
                return;
            }
            rows.Clear();
            rows.AddRange(draft.Asked);
            told("The questions are there.");
        }
    }
}
