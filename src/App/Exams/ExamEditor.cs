using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The form for creating or changing an exam: its questions, its classes or pupils, its times and its settings.</summary>
sealed partial class ExamEditor
{
    readonly ErrorProvider loadingPanel;
    readonly ExamDraft draft;
    readonly Action<string> onSaved;

    readonly InputField nameField,
        descriptionField,
        minutesField,
        questionCountField;
    readonly Dropdown typeDropdown,
        gradeDropdown;
    readonly LessonsField lessonsField;
    readonly PickField<SchoolClass> classesField;
    readonly PickField<MasteryGroup> levelsField;
    readonly PickField<SchoolPupil> pupilsField;
    readonly Toggle picksPupilsToggle,
        openStartToggle,
        openEndToggle,
        suggestQuestionsToggle,
        sameValuesToggle;
    readonly DateTimeField startField,
        endField;
    readonly ToggleGroup questionSource = new();
    readonly Picture form;

    /// <summary>The items of the grade and type dropdowns to which the form returns if the author cancels a change.</summary>
    (int GradeIndex, int TypeIndex) confirmedSelection;

    static AS_AccountInfo Account => CurrentUser.Account;

    /// <summary>The pupils of one mastery level, as an item of the form's list of levels.</summary>
    sealed record MasteryGroup(Mastery Level)
    {
        public static readonly IReadOnlyList<MasteryGroup> AllGroups =
        [
            .. Enum.GetValues<Mastery>().Select(level => new MasteryGroup(level)),
        ];
        public static ListDefinition<MasteryGroup> Definition =>
            new()
            {
                Term = "ExamLevels",
                KeepsOrder = true,
                ContentOf = group => new(Terms.Get($"Mastery_{group.Level}")),
            };
    }

    /// <param name="onSaved">Called with the exam's id, which is empty for a new exam.</param>
    public static void Open(ErrorProvider loadingPanel, ExamDraft draft, Action<string> onSaved) =>
        new ExamEditor(loadingPanel, draft, onSaved).Show();

    ExamEditor(ErrorProvider loadingPanel, ExamDraft draft, Action<string> onSaved)
    {
        (this.loadingPanel, this.draft, this.onSaved) = (loadingPanel, draft, onSaved);
        var content = draft.Content;
        // a new exam has a suggested name, which is selected on focus so that typing replaces it
        nameField = TextInput("name")
            .Required()
            .Configure(field => (field.Value, field.MaxLength, field.SelectsAllOnFocus) = (content.Name, 100, draft.IsNew));
        descriptionField = TextInput("description").Configure(field => (field.Value, field.MaxLength) = (content.Description, 500));
        // homework is the third kind of exam: offered if the school allows it, or if this exam already is homework
        var typeCount = SchoolsFeaturesSettings.AllowRemedialPrograms == "1" || content.Type == ExamType.HomeWork ? 3 : 2;
        typeDropdown = DropdownField(
                "type",
                [.. new[] { "ExamNormal", "ExamDiagnostic", "ExamHomework" }.Take(typeCount).Select(TextLocaliser.Translate)]
            )
            .Configure(dropdown => dropdown.SelectedIndex = (int)content.Type - 1);
        gradeDropdown = DropdownField("grade", [.. Grades.Select(BadgeInfoMgr.GradeName)])
            .Configure(dropdown => dropdown.SelectedIndex = Math.Max(0, Grades.IndexOf(NumberText.Format(content.Grade))));
        confirmedSelection = (gradeDropdown.SelectedIndex, typeDropdown.SelectedIndex);
        lessonsField = new LessonsField(loadingPanel, () => SelectedGrade, () => SelectedType, ConfirmRemovingLessons)
        {
            LessonIds = content.LessonIds,
        };
        if (!draft.IsLocked)
            lessonsField.Required("atleastonelesson");
        classesField = new PickField<SchoolClass>("classes", "Classes", SchoolClass.ListDefinition) { Items = ClassesOfGrade };
        classesField.PickedItems = [.. ClassesOfGrade.Where(option => content.ClassIds.Contains(ParseId(option.Id)))];
        levelsField = new PickField<MasteryGroup>("levels", "ExamLevels", MasteryGroup.Definition) { Items = MasteryGroup.AllGroups };
        levelsField.PickedItems = [.. MasteryGroup.AllGroups.Where(option => content.MasteryLevels.Contains((long)option.Level))];
        pupilsField = new PickField<SchoolPupil>("pupils", "Pupils", SchoolPupil.ListDefinition);
        picksPupilsToggle = CreateToggle("ExamPickPupils", content.PickedPupilIds != null, UpdateAudience);
        startField = new("starts", ProposeTime(content.HasOpenStart, content.StartTime, 8));
        endField = new DateTimeField("ends", ProposeTime(content.HasOpenEnd, content.EndTime, 14)).MoveWithStart(startField);
        openStartToggle = CreateToggle("ExamOpenStart", content.HasOpenStart, UpdateTimeFields);
        openEndToggle = CreateToggle("ExamOpenEnd", content.HasOpenEnd, UpdateTimeFields);
        minutesField = ExamSettingEntries.CreateNumberField(
            "time",
            draft.Settings[ExamOption.ExamTime],
            1,
            ExamSettings.MaxMinutes,
            "ZeroTime"
        );
        questionCountField = ExamSettingEntries.CreateNumberField(
            "count",
            draft.Settings.QuestionCount,
            1,
            ExamSettings.MaxQuestions,
            "ZeroQus"
        );
        suggestQuestionsToggle = CreateToggle("ExamSuggested", draft.Settings.IsEnabled(ExamOption.IsQusAutoGenerated));
        sameValuesToggle = CreateToggle("ExamSameValues", draft.Settings.IsEnabled(ExamOption.UseSameValuesForQus));
        form = FullScreenForm.Create(
            draft.IsNew ? "ExamNew" : content.Name.AsLiteral(),
            draft.IsReadOnly ? "Close" : "Save",
            Save,
            CreateEntries()
        );
        form.Attach(questionSource);
        form.Attach(new DraftTracker(draft, UpdateDraft));
    }

    static Toggle CreateToggle(string term, bool isOn, Action? onChanged = null) =>
        CheckBox(term, onChanged).Configure(toggle => toggle.SetWithoutNotifying(isOn));

    /// <summary>The form's fields and buttons, from top to bottom.</summary>
    SceneObject[] CreateEntries() =>
        [
            FormField("ExamTitle", nameField),
            FieldsSideBySide(FormField("Grade", gradeDropdown), FormField("ExamKind", typeDropdown)),
            FormField("ExamLessons", lessonsField),
            FieldsSideBySide(FormField("ExamMinutes", minutesField), FormField("ExamQuestionCount", questionCountField)),
            LabelledInput(
                    "ExamWhichQuestions",
                    SideBySide(OptionButton("ExamOwnQuestions", questionSource), OptionButton("ExamSameQuestions", questionSource))
                )
                .Configure(row => row.Name = "whose"),
            TranslatedText("ExamHomeworkAsks", Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart)
                .Configure(line => line.Name = "homework"),
            suggestQuestionsToggle,
            sameValuesToggle,
            SecondaryButton("ExamChooseQuestions", ChooseQuestions).Configure(button => button.Name = "choose"),
            SecondaryButton("ExamSample", ShowSample),
            FormField("Classes", classesField),
            FormField("ExamLevels", levelsField),
            picksPupilsToggle,
            FormField("Pupils", pupilsField),
            FormField("ExamStarts", startField),
            openStartToggle,
            FormField("ExamEnds", endField),
            openEndToggle,
            FormField("ExamDescription", descriptionField),
            SideBySide(
                SecondaryButton("ExamMarksPage", () => OpenSettings("ExamMarksPage", entries => entries.CreateMarkEntries())),
                SecondaryButton("ExamDrawPage", () =>
                    OpenSettings("ExamDrawPage", entries => [.. entries.CreateSchoolNote(), .. entries.CreateQuestionEntries()])
                )
            ),
            SecondaryButton("ExamTry", TryOut, Colours.Purple).Configure(button => button.Name = "try"),
        ];

    void Show()
    {
        questionSource.SelectedIndex = draft.Settings.IsEnabled(ExamOption.DisplaySameQus) ? 1 : 0;
        UpdateTimeFields();
        UpdateQuestionEntries();
        gradeDropdown.SelectionChanged.Add(OnGradeOrTypeChanged);
        typeDropdown.SelectionChanged.Add(OnGradeOrTypeChanged);
        questionCountField.TextChanged.Add(UpdateQuestionEntries);
        questionSource.Members[^1].Toggled.Add(UpdateQuestionEntries);
        if (draft.IsLocked)
            Lock();
        var popup = form.GetRequired<FullScreenForm>();
        if (draft.IsChanged)
            popup.MarkAsChanged();
        // the form opens after the pupils are loaded: filling them in later would count as a change by the author
        UpdateAudience(() =>
        {
            ExamDraft.Current = draft;
            Popup.Show(form);
            var hasLostSome = picksPupilsToggle.IsOn
                ? pupilsField.PickedItems.Count < draft.Content.PickedPupilIds?.Count
                : classesField.PickedItems.Count < draft.Content.ClassIds.Count;
            if (!draft.IsLocked && hasLostSome)
                Popup.Show(MessagePopup("ExamForOthers", "ExamOthersLeftOut", Illustration("pupil", 170)));
            if (draft.ScrollPositionBeforeTrial is { } scrollPosition)
                popup.RestorePosition(scrollPosition, form.Find("try")!);
        });
    }

    /// <summary>
    /// Makes the form notice changes to settings and questions, which are edited on other pages, and removes the draft when the form is closed.
    /// </summary>
    sealed class DraftTracker(ExamDraft draft, Action updateDraft) : Component, IFormInput
    {
        public string ValueAsText =>
            string.Join(
                '\n',
                draft
                    .Content.Sections.Select(section => $"{section.Name}: {string.Join(' ', section.Questions)}")
                    .Prepend($"{draft.Settings}")
            );

        protected override void OnFrame()
        {
            if (Owner.Get<Popup>() is { IsOpen: false })
                ExamDraft.Current = null;
        }

        /// <summary>Saves the form's entries in the draft when the scene closes, for example because the user is signed out.</summary>
        protected override void OnDestroyed() => updateDraft();
    }

    static long ParseId(string text) => long.Parse(text, NumberText.Culture);

    List<string> Grades =>
        [
            .. draft
                .Classes.Select(schoolClass => schoolClass.Grade)
                .Append(NumberText.Format(draft.Content.Grade))
                .Distinct()
                .OrderBy(SchoolClass.ParseGradeNumber),
        ];
    int SelectedGrade => SchoolClass.ParseGradeNumber(Grades[gradeDropdown.SelectedIndex]);

    /// <summary>The author's classes in the selected grade.</summary>
    IReadOnlyList<SchoolClass> ClassesOfGrade =>
        [.. draft.Classes.Where(schoolClass => schoolClass.Grade == Grades[gradeDropdown.SelectedIndex])];
    ExamType SelectedType => (ExamType)(typeDropdown.SelectedIndex + 1);

    // ---- fields that depend on each other

    /// <summary>
    /// Called when another grade or kind of exam is selected, which usually removes the chosen questions. A new grade also removes lessons and
    /// pupils, and selects all classes of the grade. A new kind also removes the lessons that it can't have.
    /// </summary>
    void OnGradeOrTypeChanged()
    {
        var newSelection = (gradeDropdown.SelectedIndex, typeDropdown.SelectedIndex);
        if (newSelection == confirmedSelection)
            return;
        // an ordinary exam became a diagnostic exam, which can have the same lessons, so nothing is removed
        if (
            newSelection == (confirmedSelection.GradeIndex, (int)ExamType.Diagnostic - 1)
            && confirmedSelection.TypeIndex == (int)ExamType.Normal - 1
        )
        {
            confirmedSelection = newSelection;
            return;
        }
        var isOtherGrade = gradeDropdown.SelectedIndex != confirmedSelection.GradeIndex;
        ConfirmRemovingQuestions(
            () =>
            {
                confirmedSelection = newSelection;
                if (!isOtherGrade)
                {
                    lessonsField.RemoveUnsuitable(UpdateQuestionEntries);
                    return;
                }
                (classesField.Items, classesField.PickedItems) = (ClassesOfGrade, ClassesOfGrade);
                pupilsField.Items = [];
                pupilsField.PickedItems = [];
                UpdateAudience();
                lessonsField.LessonIds = [];
            },
            () =>
            {
                gradeDropdown.SetWithoutNotifying(confirmedSelection.GradeIndex);
                typeDropdown.SetWithoutNotifying(confirmedSelection.TypeIndex);
            },
            isOtherGrade && lessonsField.LessonIds.Count > 0
        );
    }

    /// <summary>Removes lessons that the author has deselected, with their questions. Asks the author first if any of these were chosen.</summary>
    void ConfirmRemovingLessons(IReadOnlyList<long> remainingLessonIds, Action removeLessons)
    {
        if (draft.PickedQuestionCount == 0)
        {
            removeLessons();
            return;
        }
        // only the server knows the lessons of a stored exam's questions, and a question can belong to several lessons
        loadingPanel.FetchRows(
            (rows, callback) => ExamController.TryGetAllExamQus(Account, remainingLessonIds, rows, callback),
            rows =>
            {
                var remainingQuestionIds = rows.Select(row => new SelectableQuestionRow(row))
                    .Where(row => row.IsQuestion)
                    .Select(row => row.QuestionId)
                    .ToHashSet();
                ConfirmKeepingOnly(remainingQuestionIds, removeLessons);
            }
        );
    }

    void ConfirmKeepingOnly(HashSet<int> questionIds, Action onConfirmed)
    {
        ExamSection[] remainingSections =
        [
            .. draft.Content.Sections.Select(section =>
                section with
                {
                    Questions = [.. section.Questions.Where(pick => questionIds.Contains(pick.QuestionId))],
                }
            ),
        ];
        if (remainingSections.Sum(section => section.Questions.Count) == draft.PickedQuestionCount)
            onConfirmed();
        else
            Popup.Show(
                ConfirmationPopup(
                    "ExamGiveUpQuestions",
                    "ExamGiveUpOnlyTheirs",
                    "ExamGiveUpYes",
                    RemoveOthers,
                    picture: Illustration("books", 170),
                    colour: Colours.Red
                )
            );

        void RemoveOthers()
        {
            draft.Content = draft.Content with { Sections = remainingSections };
            onConfirmed();
            UpdateQuestionEntries();
        }
    }

    /// <summary>Removes all chosen questions because the grade or the kind of exam changes. Asks the author first if that loses anything.</summary>
    /// <param name="losesLessons">Whether the lessons are removed as well.</param>
    void ConfirmRemovingQuestions(Action onConfirmed, Action? onCancelled = null, bool losesLessons = false)
    {
        var losesQuestions = questionSource.SelectedIndex == 1 && draft.PickedQuestionCount > 0;
        if (!losesQuestions && !losesLessons)
            RemoveQuestions();
        else
            Popup.Show(
                ConfirmationPopup(
                    losesLessons ? "ExamGiveUpLessons" : "ExamGiveUpQuestions",
                    losesLessons ? "ExamGiveUpLessonsText" : "ExamGiveUpQuestionsText",
                    "ExamGiveUpYes",
                    RemoveQuestions,
                    "Cancel",
                    Illustration("books", 170),
                    Colours.Red,
                    onCancelled
                )
            );

        void RemoveQuestions()
        {
            draft.RemoveQuestions();
            onConfirmed();
            UpdateQuestionEntries();
        }
    }

    void UpdateAudience() => UpdateAudience(() => { });

    void UpdateAudience(Action onShown)
    {
        classesField.Parent!.Active = levelsField.Parent!.Active = !picksPupilsToggle.IsOn;
        pupilsField.Parent!.Active = picksPupilsToggle.IsOn;
        if (!picksPupilsToggle.IsOn || pupilsField.Items.Count > 0)
        {
            onShown();
            return;
        }
        // a read-only form takes the names of the pupils from the exam's report, which also contains pupils whom the user doesn't teach
        if (draft.IsReadOnly)
            loadingPanel.FetchRows(
                (rows, callback) => ReportsController.TryGetExamSpecificStudentsRapport(Account, draft.Id, rows, callback),
                rows =>
                {
                    pupilsField.PickedItems = [.. rows.Select(row => ToSchoolPupil(new ExamPupilRow(row)))];
                    onShown();
                }
            );
        else
            loadingPanel.FetchRows(
                (rows, callback) =>
                    StudentsController.TryToGetTeacherCLassStudents(
                        Account,
                        Account["id"] ?? "",
                        NumberText.Format(SelectedGrade),
                        rows,
                        callback
                    ),
                rows =>
                {
                    pupilsField.Items = rows.ConvertAll(row => ToSchoolPupil(new SelectablePupilRow(row)));
                    pupilsField.PickedItems =
                    [
                        .. pupilsField.Items.Where(pupil => draft.Content.PickedPupilIds?.Contains(ParseId(pupil.Id)) == true),
                    ];
                    onShown();
                }
            );
    }

    SchoolPupil ToSchoolPupil(ExamPupilRow pupil) =>
        new(pupil.Id, pupil.Name, new("", pupil.ClassName, NumberText.Format(SelectedGrade)), Avatar: pupil.Avatar);

    SchoolPupil ToSchoolPupil(SelectablePupilRow pupil) =>
        new(
            pupil.Id,
            pupil.Name,
            new(pupil.ClassId, pupil.ClassName, NumberText.Format(SelectedGrade)),
            pupil.MasteryLevelName,
            pupil.Avatar,
            pupil.MasteryLevel
        );

    /// <summary>
    /// The time that a field shows at first: usually the exam's own time. Unless the exam is read-only or was already taken, the next school day is
    /// proposed if the exam is over, or if it had an open start or end and the field's unused time has passed.
    /// </summary>
    DateTime ProposeTime(bool hasOpenTime, DateTime time, int proposedHour) =>
        !draft.IsLocked && (draft.HasEnded || hasOpenTime && time < ServerClock.Now)
            ? ExamDraft.NextSchoolDay.AddHours(proposedHour)
            : time;

    void UpdateTimeFields()
    {
        SetEnabled(startField, !openStartToggle.IsOn);
        SetEnabled(endField, !openEndToggle.IsOn);
    }

    /// <summary>
    /// Enables or fades a time field. Only a read-only form hides disabled fields: elsewhere the fields below would move while somebody is clicking.
    /// </summary>
    void SetEnabled(DateTimeField timeField, bool isEnabled)
    {
        timeField.Active = isEnabled || !draft.IsReadOnly;
        var canvasGroup = timeField.Get<CanvasGroup>() ?? timeField.Attach(new CanvasGroup());
        (canvasGroup.AcceptsInput, canvasGroup.Opacity) = (isEnabled, isEnabled ? 1 : .35);
        foreach (var field in timeField.FindAll<InputField>())
            field.Interactable = isEnabled;
    }

    void UpdateQuestionEntries()
    {
        // in homework the program chooses the questions for each pupil, so the author can't choose any
        var isHomework = SelectedType == ExamType.HomeWork;
        (form.Find("whose")!.Active, form.Find("homework")!.Active) = (!isHomework, isHomework);
        var button = form.Find<SpecialButton>("choose")!;
        suggestQuestionsToggle.Active = sameValuesToggle.Active = button.Active = HasSameQuestions;
        form.Find("ExamSample")!.Active = !HasSameQuestions;
        button.FindAll<TextLocaliser>().First().Term = LayoutDirection.JoinTexts(
            Terms.Get(draft.IsLocked ? "ExamQuestions" : "ExamChooseQuestions"),
            $"{NumberText.Format(draft.PickedQuestionCount)}/{NumberText.Format(ExamSettingEntries.ReadNumber(questionCountField))}"
        );
    }

    void ChooseQuestions()
    {
        UpdateDraft();
        draft.UnopenedSuggestions = null;
        ExamSectionsEditor.Open(loadingPanel, draft, ShowDraftQuestions);
    }

    void ShowSample()
    {
        UpdateDraft();
        ExamSectionsEditor.OpenSample(loadingPanel, draft);
    }

    /// <summary>
    /// Updates the form after questions were chosen on their own page, which can change their number and the "same numbers" setting.
    /// </summary>
    void ShowDraftQuestions()
    {
        sameValuesToggle.SetWithoutNotifying(draft.Settings.IsEnabled(ExamOption.UseSameValuesForQus));
        questionCountField.SetWithoutNotifying(NumberText.Format(draft.Settings.QuestionCount));
        UpdateQuestionEntries();
    }

    bool HasSameQuestions => questionSource.SelectedIndex == 1 && SelectedType != ExamType.HomeWork;

    /// <summary>
    /// Makes fields read-only: all of them in a read-only form, otherwise only those that can't change after pupils have taken the exam. Lists and
    /// other pages can still be opened.
    /// </summary>
    void Lock()
    {
        lessonsField.IsReadOnly = classesField.IsReadOnly = levelsField.IsReadOnly = true;
        foreach (
            var entry in new SceneObject[]
            {
                typeDropdown,
                gradeDropdown,
                minutesField,
                questionCountField,
                picksPupilsToggle,
                suggestQuestionsToggle,
                sameValuesToggle,
            }.Concat(questionSource.Members)
        )
            ExamSettingEntries.Lock(entry);
        if (!draft.IsReadOnly)
            return;
        pupilsField.IsReadOnly = true;
        foreach (var entry in new SceneObject[] { nameField, descriptionField, openStartToggle, openEndToggle })
            ExamSettingEntries.Lock(entry);
        foreach (var entry in new[] { startField, endField }.SelectMany(timeField => timeField.FindAll<SceneObject>()))
            ExamSettingEntries.Lock(entry);
    }

    void OpenSettings(string title, Func<ExamSettingEntries, SceneObject[]> createEntries)
    {
        UpdateDraft();
        ExamSettingEntries.Open(title, draft, createEntries, ApplySettings);
    }

    void ApplySettings(ExamSettings newSettings)
    {
        var hasNewRatios = Enum.GetValues<Mastery>().Any(level => newSettings.PercentageOf(level) != draft.Settings.PercentageOf(level));
        draft.Settings = newSettings;
        if (draft.IsLocked)
            return;
        draft.GenerateMissingValues();
        if (hasNewRatios && draft.PickedQuestionCount > 0 && newSettings.IsEnabled(ExamOption.IsQusAutoGenerated))
            Popup.Show(
                ConfirmationPopup(
                    "ExamSuggestAnew",
                    "ExamOtherShares",
                    "ExamSuggestAnew",
                    () => ExamSuggestions.ReplaceAll(loadingPanel, draft, ChooseQuestions),
                    "ExamKeepQuestions",
                    Illustration("books", 170),
                    onNo: () => draft.UnopenedSuggestions = null
                )
            );
    }

    // ---- reading the form, and trying the exam out

    /// <summary>Copies the form's entries into the draft.</summary>
    void UpdateDraft()
    {
        if (draft.IsReadOnly)
            return;
        var previousContent = draft.Content;
        draft.Content = EnteredContent;
        // an exam that pupils have taken keeps its classes, even if its author doesn't teach them any more
        if (draft.WasTaken && !draft.IsNew)
            draft.Content = draft.Content with { ClassIds = previousContent.ClassIds, Settings = previousContent.Settings };
    }

    ExamContent EnteredContent =>
        draft.Content with
        {
            Name = nameField.Value.Trim(),
            Description = descriptionField.Value.Trim(),
            Type = SelectedType,
            Grade = SelectedGrade,
            StartTime = startField.Value,
            EndTime = endField.Value,
            HasOpenStart = openStartToggle.IsOn,
            HasOpenEnd = openEndToggle.IsOn,
            LessonIds = lessonsField.LessonIds,
            ClassIds = [.. classesField.PickedItems.Select(option => ParseId(option.Id))],
            MasteryLevels = [.. levelsField.PickedItems.Select(option => (long)option.Level)],
            PickedPupilIds = picksPupilsToggle.IsOn ? [.. pupilsField.PickedItems.Select(pupil => ParseId(pupil.Id))] : null,
            Settings = ShortenWarning(
                draft
                    .Settings.With(ExamOption.ExamTime, ExamSettingEntries.ReadNumber(minutesField))
                    .With(ExamOption.QusCount, ExamSettingEntries.ReadNumber(questionCountField))
                    .With(ExamOption.DisplaySameQus, HasSameQuestions ? 1 : 0)
                    .With(ExamOption.IsQusAutoGenerated, HasSameQuestions && suggestQuestionsToggle.IsOn ? 1 : 0)
                    .With(ExamOption.UseSameValuesForQus, HasSameValues ? 1 : 0)
                    .With(ExamOption.UseSameOrderForChoices, HasSameValues ? draft.Settings[ExamOption.UseSameOrderForChoices] : 0)
            ),
        };

    /// <summary>Whether all pupils get the same questions with the same numbers.</summary>
    bool HasSameValues => HasSameQuestions && sameValuesToggle.IsOn;

    /// <summary>Moves the warning before the exam's end to half of the exam's time if the exam is too short for it.</summary>
    static ExamSettings ShortenWarning(ExamSettings settings) =>
        settings[ExamOption.ExamTime] is var minutes && (minutes == 0 || settings[ExamOption.EndAlertDuration] < minutes)
            ? settings
            : settings.With(ExamOption.EndAlertDuration, minutes / 2);

    /// <summary>Opens the exam as a pupil would see it. The form opens again afterwards.</summary>
    void TryOut()
    {
        if (!Validator.ValidateAll(form))
            return;
        UpdateDraft();
        var hasSameQuestions = draft.Settings.IsEnabled(ExamOption.DisplaySameQus);
        PrepareQuestions(() =>
        {
            if (hasSameQuestions && draft.PickedQuestionCount == 0)
                Popup.Show(MessagePopup("ExamCheck", "ExamNothingToTry", Illustration("books", 170)));
            else
                StartTrial(hasSameQuestions);
        });
    }

    void StartTrial(bool hasSameQuestions)
    {
        draft.ScrollPositionBeforeTrial = form.GetRequired<FullScreenForm>().ScrollPosition;
        var trialSettings = ExamInfo.Create(draft.Content.Name, draft.Settings, draft.Content.Description);
        ExerciseSceneMode.Open(new Exam(trialSettings, ProvideQuestions), Screens.Exams);

        void ProvideQuestions(ReplyRows rows, Action<string> callback)
        {
            if (!hasSameQuestions)
            {
                ExamController.tryGetExamSectionsAndQusRandomly(Account, draft.Content, asPupil: true, rows, callback);
                return;
            }
            rows.Clear();
            rows.AddRange(draft.QuestionRows);
            callback("The questions are there.");
        }
    }
}
