using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>A whole number within limits, which its warning can name.</summary>
public sealed class CheckNumber(int least, int most, string problemTerm = "NumberWrong") : Validator
{
    protected override string? Problem() =>
        int.TryParse(Object.Need<InputField>().Value, NumberText.Culture, out var number) && number >= least && number <= most
            ? null
            : Terms.Filled(problemTerm, NumberText.Of(least), NumberText.Of(most));
}

/// <summary>Entries for an exam's settings. They are filled from some settings, and <see cref="Settings"/> holds what they say now.</summary>
sealed class ExamSettingEntries(ExamSettings settings)
{
    readonly List<Func<ExamSettings, ExamSettings>> entries = [];
    readonly Dictionary<ExamOption, SceneObject> controls = [];

    public ExamSettings Settings => entries.Aggregate(settings, (now, take) => take(now));

    public static InputField NumberField(string name, int value, int least, int most, string problemTerm = "NumberWrong") =>
        Entry(name)
            .Taking(AllowedCharacters.Whole)
            .Validated(new CheckNumber(least, most, problemTerm))
            .With(field =>
            {
                (field.MaxLength, field.SelectsAllOnFocus, field.Value) = (4, true, NumberText.Of(value));
            });

    public static int Read(InputField field) => ReplyRow.Whole(field.Value);

    /// <summary>Makes an entry read-only. It stays easy to read, but loses everything that invites a press.</summary>
    public static void Lock(SceneObject entry)
    {
        if (entry is InputField field)
            field.Interactable = false;
        if (entry is Button button)
            (button.Interactable, button.FadesWhenOff) = (false, false);
        if (entry is not (InputField or Dropdown or DateField))
            return;
        var background = (Picture)entry;
        (background.Colour, background.Border) = (Colours.Card, Colours.Line);
        foreach (var sign in background.Children.OfType<Picture>())
            sign.Active = false;
    }

    void LockAllBut(IEnumerable<ExamOption> free)
    {
        foreach (var (option, control) in controls)
            if (!free.Contains(option))
                Lock(control);
    }

    public SceneObject Number(ExamOption option, string term, int least, int most, string problemTerm = "NumberWrong")
    {
        var field = NumberField($"{option}", settings[option], least, most, problemTerm);
        controls[option] = field;
        entries.Add(now => now.With(option, Read(field)));
        return Field(term, field);
    }

    /// <summary>The first option stands for 1.</summary>
    public SceneObject OneOf(ExamOption option, string term, params string[] options) => OneOf(option, term, null, options);

    public SceneObject OneOf(ExamOption option, string term, Action<int>? chosen, params string[] options)
    {
        var choice = Choice($"{option}", [.. options.Select(Localised.Words)]);
        choice.Index = Math.Clamp(settings[option], 1, options.Length) - 1;
        if (chosen != null)
            choice.Chosen.Add(() => chosen(choice.Index + 1));
        controls[option] = choice;
        entries.Add(now => now.With(option, choice.Index + 1));
        return Field(term, choice);
    }

    public Toggle OnOff(ExamOption option, string term, Action? changed = null)
    {
        var tick = Tick(term, changed);
        tick.SetQuietly(settings.Has(option));
        controls[option] = tick;
        entries.Add(now => now.With(option, tick.On ? 1 : 0));
        return tick;
    }

    // ---- the two pages

    /// <summary>Marks, results, attempts, and what happens when the time runs out.</summary>
    public SceneObject[] Marks()
    {
        var levels = FieldsBeside([.. Levels.Select(level => Number(ExamOption.Level1Mark + (int)level - 1, $"Mastery_{level}", 0, 100))]);
        void ShowLevels(int nature) => levels.Active = nature == (int)MarkNature.ByLevel;
        ShowLevels((int)settings.MarkNature);
        var early = Words("ExamAnswersEarly", Sizes.SmallText, Colours.Orange, align: Side.AtStart);
        void Warn()
        {
            var now = Settings;
            early.Active = now is { ResultsShown: ResultsShown.AtOnce, AnswersShown: AnswersShown.WithResults };
            early.Need<Localised>().Term = now[ExamOption.AllowedAttemptsCount] > 1 ? "ExamAnswersEarlyAgain" : "ExamAnswersEarly";
        }
        var answers = OneOf(ExamOption.DisplayAns, "ExamAnswersWhen", _ => Warn(), "ExamWithResults", "ExamWhenAnnounced");
        var correctness = OnOff(ExamOption.DisplayAnsCorrectness, "ExamShowsAnswers");
        correctness.Switched.Add(() => answers.Active = correctness.On);
        correctness.Switched.Add(Warn);
        answers.Active = correctness.On;
        SceneObject[] page =
        [
            Number(ExamOption.PassingGrade, "ExamPassShare", 1, 100, "passMarkZero"),
            OneOf(
                ExamOption.MarkNature,
                "ExamMarks",
                ShowLevels,
                "EachQuestionIndividually",
                "BasedDifficultyLevel",
                "AllQuestionsSameMark"
            ),
            levels,
            OneOf(ExamOption.WhenToDisplayResults, "ExamResultsWhen", _ => Warn(), "ExamAtOnce", "ExamAfterEnd", "ExamWhenAnnounced"),
            correctness,
            answers,
            early,
            Number(ExamOption.AllowedAttemptsCount, "ExamAttempts", 1, 100, "TheNumberOfTimes"),
            OneOf(ExamOption.GradeCalculationMethod, "ExamCounts", "Highest1", "Lowest1", "Mean1", "LastAttempt1"),
            Number(ExamOption.EndAlertDuration, "ExamAlert", 0, 1000),
            ExtraTime(),
        ];
        ((InputField)controls[ExamOption.AllowedAttemptsCount]).Edited.Add(Warn);
        Warn();
        return page;
    }

    /// <summary>Extra minutes to check the answers once the time is up. Without any the exam is handed in at once, which the setting calls 2.</summary>
    SceneObject ExtraTime()
    {
        entries.Add(now => now.With(ExamOption.WhatToDoAfterTimeUp, now[ExamOption.ExtraPeriod] > 0 ? 1 : 2));
        var field = Number(ExamOption.ExtraPeriod, "ExamExtra", 0, 1000);
        entries.Reverse(entries.Count - 2, 2);
        return field;
    }

    /// <summary>How questions are drawn and ordered.</summary>
    /// <param name="sameForAll">The switch that gives everybody the same questions. Null in an exam's own form, which has it elsewhere.</param>
    public SceneObject[] Questions(Toggle? sameForAll = null)
    {
        var suggested = sameForAll == null ? null : OnOff(ExamOption.IsQusAutoGenerated, "ExamSuggested");
        var values = sameForAll == null ? null : OnOff(ExamOption.UseSameValuesForQus, "ExamSameValues");
        var choices = OnOff(ExamOption.UseSameOrderForChoices, "ExamSameChoices");
        sameForAll?.Switched.Add(ShowWhatFits);
        values?.Switched.Add(ShowWhatFits);
        ShowWhatFits();
        return
        [
            .. suggested == null ? [] : new[] { suggested },
            Words("ExamRatios", Sizes.SmallText, Colours.Faint, align: Side.AtStart),
            FieldsBeside([.. Levels.Select(level => Number(ExamOption.DefLevelRatio1 + (int)level - 1, $"Mastery_{level}", 0, 100))]),
            OnOff(ExamOption.UseSameOrderForQus, "ExamSameOrder"),
            .. values == null ? [] : new[] { values },
            choices,
            OnOff(ExamOption.OrderByLessons, "ExamByLessons"),
            OnOff(ExamOption.OrderBySimplicity, "ExamByDifficulty"),
        ];

        // only the same questions can be suggested or have the same numbers, and only these the same choices
        void ShowWhatFits()
        {
            foreach (var tick in new[] { suggested, values }.OfType<Toggle>())
                Allow(tick, sameForAll!.On);
            Allow(choices, values?.On ?? settings.Has(ExamOption.UseSameValuesForQus));
        }
    }

    static void Allow(Toggle tick, bool isPossible)
    {
        tick.Interactable = isPossible;
        if (!isPossible)
            tick.SetQuietly(false);
    }

    /// <summary>What the school wants of all exams.</summary>
    public SceneObject[] OfSchool()
    {
        if (!settings.Has(ExamOption.CoverAllSkills))
            return [];
        var wish = Terms.Filled("ExamSchoolWants", NumberText.Of(settings[ExamOption.MinQusPerSkills]));
        return [Label(wish, Sizes.SmallText, Colours.Faint, align: Side.AtStart)];
    }

    static Mastery[] Levels => Enum.GetValues<Mastery>();

    /// <summary>The key of the text that says what doesn't fit together; null if everything does.</summary>
    public static string? Problem(ExamSettings settings) =>
        Levels.Sum(settings.Ratio) != 100 ? "TheTotalNumber"
        : settings.MarkNature == MarkNature.ByLevel && Levels.Any(level => settings.Ratio(level) > 0 && settings.LevelMark(level) == 0)
            ? "zeroQuestionMark"
        : settings[ExamOption.ExamTime] > 0 && settings[ExamOption.EndAlertDuration] >= settings[ExamOption.ExamTime] ? "ExceedExam"
        : null;

    /// <summary>A form over the screen that hands the settings over once they fit. It can be read even where nothing can be changed any more.</summary>
    public static void Open(string titleTerm, ExamDraft draft, Func<ExamSettingEntries, SceneObject[]> page, Action<ExamSettings> done)
    {
        var entries = new ExamSettingEntries(draft.Settings);
        var free =
            draft.IsReadOnly ? []
            : draft.WasTaken ? ExamSettings.AlwaysEditable
            : Enum.GetValues<ExamOption>();
        Picture form = null!;
        form = Popup.Show(FormSheet.Make(titleTerm, draft.IsReadOnly ? "Close" : "PickerDone", HandOver, page(entries)));
        entries.LockAllBut(free);

        void HandOver()
        {
            var now = free.Aggregate(draft.Settings, (taken, option) => taken.With(option, entries.Settings[option]));
            if (!draft.IsFixed && Problem(now) is { } problem)
            {
                Popup.Show(Message("ExamCheck", problem, Illustration("scales", 170)));
                return;
            }
            Close(form);
            done(now);
        }
    }
}
