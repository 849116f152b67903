using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>Checks that a field contains a whole number within limits. The error text can mention the limits.</summary>
public sealed class NumberRangeValidator(int minimum, int maximum, string problemTerm = "NumberWrong") : Validator
{
    protected override string? FindProblem() =>
        int.TryParse(Owner.GetRequired<InputField>().Value, NumberText.Culture, out var number) && number >= minimum && number <= maximum
            ? null
            : Terms.Format(problemTerm, NumberText.Format(minimum), NumberText.Format(maximum));
}

/// <summary>Creates the form fields for an exam's settings. <see cref="Settings"/> returns the settings with the fields' current values.</summary>
sealed class ExamSettingEntries(ExamSettings initialSettings)
{
    /// <summary>For each field, a function that returns the settings with the field's current value.</summary>
    readonly List<Func<ExamSettings, ExamSettings>> optionUpdates = [];
    readonly Dictionary<ExamOption, SceneObject> controlsByOption = [];

    public ExamSettings Settings => optionUpdates.Aggregate(initialSettings, (result, update) => update(result));

    public static InputField CreateNumberField(string name, int value, int minimum, int maximum, string problemTerm = "NumberWrong") =>
        TextInput(name)
            .Accepting(AllowedCharacters.WholeNumber)
            .WithValidator(new NumberRangeValidator(minimum, maximum, problemTerm))
            .Configure(field =>
            {
                (field.MaxLength, field.SelectsAllOnFocus, field.Value) = (4, true, NumberText.Format(value));
            });

    public static int ReadNumber(InputField field) => ReplyRow.ParseInteger(field.Value);

    /// <summary>Makes a form field read-only. It gets a plain background and loses its icons, but its text isn't faded.</summary>
    public static void Lock(SceneObject entry)
    {
        if (entry is InputField field)
            field.Interactable = false;
        if (entry is Button button)
            (button.Interactable, button.FadesWhenDisabled) = (false, false);
        if (entry is not (InputField or Dropdown or DateField))
            return;
        var background = (Picture)entry;
        (background.Colour, background.BorderColour) = (Colours.CardBackground, Colours.Outline);
        foreach (var icon in background.Children.OfType<Picture>())
            icon.Active = false;
    }

    void LockAllBut(IEnumerable<ExamOption> editableOptions)
    {
        foreach (var (option, control) in controlsByOption)
            if (!editableOptions.Contains(option))
                Lock(control);
    }

    public SceneObject AddNumberField(ExamOption option, string term, int minimum, int maximum, string problemTerm = "NumberWrong")
    {
        var field = CreateNumberField($"{option}", initialSettings[option], minimum, maximum, problemTerm);
        controlsByOption[option] = field;
        optionUpdates.Add(current => current.With(option, ReadNumber(field)));
        return FormField(term, field);
    }

    /// <summary>Adds a dropdown. The setting's value is the number of the selected item, counted from 1.</summary>
    public SceneObject AddDropdown(ExamOption option, string term, params string[] options) => AddDropdown(option, term, null, options);

    public SceneObject AddDropdown(ExamOption option, string term, Action<int>? onChosen, params string[] options)
    {
        var dropdown = DropdownField($"{option}", [.. options.Select(TextLocaliser.Translate)]);
        dropdown.SelectedIndex = Math.Clamp(initialSettings[option], 1, options.Length) - 1;
        if (onChosen != null)
            dropdown.SelectionChanged.Add(() => onChosen(dropdown.SelectedIndex + 1));
        controlsByOption[option] = dropdown;
        optionUpdates.Add(current => current.With(option, dropdown.SelectedIndex + 1));
        return FormField(term, dropdown);
    }

    public Toggle AddToggle(ExamOption option, string term, Action? onChanged = null)
    {
        var toggle = CheckBox(term, onChanged);
        toggle.SetWithoutNotifying(initialSettings.IsEnabled(option));
        controlsByOption[option] = toggle;
        optionUpdates.Add(current => current.With(option, toggle.IsOn ? 1 : 0));
        return toggle;
    }

    // ---- the two pages of settings

    /// <summary>Creates the fields for marks, results, attempts, and the end of the exam's time.</summary>
    public SceneObject[] CreateMarkEntries()
    {
        var levelMarkFields = FieldsSideBySide([
            .. Levels.Select(level => AddNumberField(ExamOption.Level1Mark + (int)level - 1, $"Mastery_{level}", 0, 100)),
        ]);
        void ShowLevelMarks(int markNature) => levelMarkFields.Active = markNature == (int)MarkNature.ByLevel;
        ShowLevelMarks((int)initialSettings.MarkNature);
        var earlyAnswersWarning = TranslatedText(
            "ExamAnswersEarly",
            Sizes.SmallFontSize,
            Colours.Orange,
            align: LayoutDirection.AlignStart
        );
        void UpdateWarning()
        {
            var currentSettings = Settings;
            earlyAnswersWarning.Active =
                currentSettings is { ResultVisibility: ResultVisibility.AtOnce, AnswerVisibility: AnswerVisibility.WithResults };
            earlyAnswersWarning.GetRequired<TextLocaliser>().Term =
                currentSettings[ExamOption.AllowedAttemptsCount] > 1 ? "ExamAnswersEarlyAgain" : "ExamAnswersEarly";
        }
        var answersEntry = AddDropdown(
            ExamOption.DisplayAns,
            "ExamAnswersWhen",
            _ => UpdateWarning(),
            "ExamWithResults",
            "ExamWhenAnnounced"
        );
        var correctnessToggle = AddToggle(ExamOption.DisplayAnsCorrectness, "ExamShowsAnswers");
        correctnessToggle.Toggled.Add(() => answersEntry.Active = correctnessToggle.IsOn);
        correctnessToggle.Toggled.Add(UpdateWarning);
        answersEntry.Active = correctnessToggle.IsOn;
        SceneObject[] page =
        [
            AddNumberField(ExamOption.PassingGrade, "ExamPassShare", 1, 100, "passMarkZero"),
            AddDropdown(
                ExamOption.MarkNature,
                "ExamMarks",
                ShowLevelMarks,
                "EachQuestionIndividually",
                "BasedDifficultyLevel",
                "AllQuestionsSameMark"
            ),
            levelMarkFields,
            AddDropdown(
                ExamOption.WhenToDisplayResults,
                "ExamResultsWhen",
                _ => UpdateWarning(),
                "ExamAtOnce",
                "ExamAfterEnd",
                "ExamWhenAnnounced"
            ),
            correctnessToggle,
            answersEntry,
            earlyAnswersWarning,
            AddNumberField(ExamOption.AllowedAttemptsCount, "ExamAttempts", 1, 100, "TheNumberOfTimes"),
            AddDropdown(ExamOption.GradeCalculationMethod, "ExamCounts", "Highest1", "Lowest1", "Mean1", "LastAttempt1"),
            AddNumberField(ExamOption.EndAlertDuration, "ExamAlert", 0, 1000),
            CreateExtraTimeEntry(),
        ];
        ((InputField)controlsByOption[ExamOption.AllowedAttemptsCount]).TextChanged.Add(UpdateWarning);
        UpdateWarning();
        return page;
    }

    /// <summary>
    /// The field for extra minutes after the time is up. It also sets the option WhatToDoAfterTimeUp: 1 gives the extra time, 2 hands the exam in
    /// immediately.
    /// </summary>
    SceneObject CreateExtraTimeEntry()
    {
        optionUpdates.Add(current => current.With(ExamOption.WhatToDoAfterTimeUp, current[ExamOption.ExtraPeriod] > 0 ? 1 : 2));
        var field = AddNumberField(ExamOption.ExtraPeriod, "ExamExtra", 0, 1000);
        // swaps the last two updates: the one for WhatToDoAfterTimeUp reads ExtraPeriod, so it has to run after the one for ExtraPeriod
        optionUpdates.Reverse(optionUpdates.Count - 2, 2);
        return field;
    }

    /// <summary>Creates the fields that say how questions are chosen and ordered.</summary>
    /// <param name="sameQuestionsToggle">The toggle for giving all pupils the same questions; null if another form contains this setting.</param>
    public SceneObject[] CreateQuestionEntries(Toggle? sameQuestionsToggle = null)
    {
        var suggestQuestionsToggle = sameQuestionsToggle == null ? null : AddToggle(ExamOption.IsQusAutoGenerated, "ExamSuggested");
        var sameValuesToggle = sameQuestionsToggle == null ? null : AddToggle(ExamOption.UseSameValuesForQus, "ExamSameValues");
        var sameChoicesToggle = AddToggle(ExamOption.UseSameOrderForChoices, "ExamSameChoices");
        sameQuestionsToggle?.Toggled.Add(UpdateToggles);
        sameValuesToggle?.Toggled.Add(UpdateToggles);
        UpdateToggles();
        return
        [
            .. suggestQuestionsToggle == null ? [] : new[] { suggestQuestionsToggle },
            TranslatedText("ExamRatios", Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart),
            FieldsSideBySide([
                .. Levels.Select(level => AddNumberField(ExamOption.DefLevelRatio1 + (int)level - 1, $"Mastery_{level}", 0, 100)),
            ]),
            AddToggle(ExamOption.UseSameOrderForQus, "ExamSameOrder"),
            .. sameValuesToggle == null ? [] : new[] { sameValuesToggle },
            sameChoicesToggle,
            AddToggle(ExamOption.OrderByLessons, "ExamByLessons"),
            AddToggle(ExamOption.OrderBySimplicity, "ExamByDifficulty"),
        ];

        // "suggested" and "same numbers" are available only with "same questions", and "same order of choices" only with "same numbers"
        void UpdateToggles()
        {
            foreach (var toggle in new[] { suggestQuestionsToggle, sameValuesToggle }.OfType<Toggle>())
                SetAvailable(toggle, sameQuestionsToggle!.IsOn);
            SetAvailable(sameChoicesToggle, sameValuesToggle?.IsOn ?? initialSettings.IsEnabled(ExamOption.UseSameValuesForQus));
        }
    }

    static void SetAvailable(Toggle toggle, bool isAvailable)
    {
        toggle.Interactable = isAvailable;
        if (!isAvailable)
            toggle.SetWithoutNotifying(false);
    }

    /// <summary>A note with the school's rule that exams should cover all skills; empty if the school has no such rule.</summary>
    public SceneObject[] CreateSchoolNote()
    {
        if (!initialSettings.IsEnabled(ExamOption.CoverAllSkills))
            return [];
        var text = Terms.Format("ExamSchoolWants", NumberText.Format(initialSettings[ExamOption.MinQusPerSkills]));
        return [Label(text, Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart)];
    }

    static Mastery[] Levels => Enum.GetValues<Mastery>();

    /// <summary>Checks whether the settings fit together. Returns the key of the error text, or null if there is no problem.</summary>
    public static string? FindProblemTerm(ExamSettings settings) =>
        Levels.Sum(settings.PercentageOf) != 100 ? "TheTotalNumber"
        : settings.MarkNature == MarkNature.ByLevel
        && Levels.Any(level => settings.PercentageOf(level) > 0 && settings.MarkOfDifficulty(level) == 0)
            ? "zeroQuestionMark"
        : settings[ExamOption.ExamTime] > 0 && settings[ExamOption.EndAlertDuration] >= settings[ExamOption.ExamTime] ? "ExceedExam"
        : null;

    /// <summary>Opens a page of settings as a form. Fields that can't be changed any more are shown read-only.</summary>
    /// <param name="onDone">Called with the new settings when the form is closed by its main button.</param>
    public static void Open(
        string titleTerm,
        ExamDraft draft,
        Func<ExamSettingEntries, SceneObject[]> createEntries,
        Action<ExamSettings> onDone
    )
    {
        var entries = new ExamSettingEntries(draft.Settings);
        var editableOptions =
            draft.IsReadOnly ? []
            : draft.WasTaken ? ExamSettings.AlwaysEditableOptions
            : Enum.GetValues<ExamOption>();
        Picture form = null!;
        form = Popup.Show(FullScreenForm.Create(titleTerm, draft.IsReadOnly ? "Close" : "PickerDone", Submit, createEntries(entries)));
        entries.LockAllBut(editableOptions);

        void Submit()
        {
            var newSettings = editableOptions.Aggregate(draft.Settings, (result, option) => result.With(option, entries.Settings[option]));
            if (!draft.IsLocked && FindProblemTerm(newSettings) is { } problem)
            {
                Popup.Show(MessagePopup("ExamCheck", problem, Illustration("scales", 170)));
                return;
            }
            Close(form);
            onDone(newSettings);
        }
    }
}
