namespace Vantoq.App;

/// <summary>Attached to an exam that its author tries out: says whether the draft behind it has unsaved changes.</summary>
sealed class TriedDraft : Component, IUnsaved
{
    public bool IsUnsaved => ExamDraft.Opened is { IsChanged: true };
}

/// <summary>An exam while its author builds it. It outlives a look at the exercise scene, where the author tries it out.</summary>
public sealed class ExamDraft(IReadOnlyList<SchoolClass> classes, ExamContent content)
{
    /// <summary>
    /// Drafts by their authors' account ids. Somebody who was signed out while editing finds the draft again, even after colleagues used the program.
    /// </summary>
    public static Dictionary<string, ExamDraft> Unfinished { get; } = [];

    /// <summary>The draft that the user is working on.</summary>
    public static ExamDraft? Opened
    {
        get => Unfinished.GetValueOrDefault(SignedIn.AccountId);
        set
        {
            if (value == null)
                Unfinished.Remove(SignedIn.AccountId);
            else
                Unfinished[SignedIn.AccountId] = value;
        }
    }

    /// <summary>Empty until it is stored.</summary>
    public string Id { get; set; } = "";
    public ExamStatus Status { get; init; } = ExamStatus.Draft;
    public bool IsReadOnly { get; init; }

    /// <summary>Pupils took the exam before it was stopped. What their marks depend on can't be changed any more.</summary>
    public bool WasTaken { get; init; }
    public bool IsFixed => IsReadOnly || WasTaken;

    /// <summary>The form's scroll position when the author tried the exam out; null before that.</summary>
    public double? TriedFrom { get; set; }
    public bool IsNew => Id == "";

    /// <summary>The classes to which the author can give exams.</summary>
    public IReadOnlyList<SchoolClass> Classes => classes;
    public ExamContent Content { get; set; } = content;

    /// <summary>The content with which the author began.</summary>
    public ExamContent AtFirst { get; } = content;

    /// <summary>The content that was sent last. The server may have stored it even if its reply was lost.</summary>
    public ExamContent Sent { get; set; } = content;

    /// <summary>Marks repeated requests to store a new exam as the same one, so that the server stores it once.</summary>
    public Press Press { get; } = new();
    public bool IsChanged => !IsReadOnly && !(Content.SaysTheSameAs(AtFirst) && Sent.SaysTheSameAs(AtFirst));
    public ExamSettings Settings
    {
        get => Content.Settings;
        set => Content = Content with { Settings = value };
    }

    public static ExamDraft New(ExamDefaultsRow defaults, IReadOnlyList<SchoolClass> classes)
    {
        var next = NextSchoolDay;
        var grade = classes[0].Grade;
        return new(
            classes,
            new(
                Terms.Filled("ExamName_New", NumberText.Of(defaults.OwnExams + 1)),
                ExamType.Normal,
                SchoolClass.GradeNumber(grade),
                next.AddHours(8),
                next.AddHours(14),
                defaults.Settings
            )
            {
                Classes = [.. classes.Where(group => group.Grade == grade).Select(group => long.Parse(group.Id, NumberText.Culture))],
                Levels = [1, 2, 3, 4],
            }
        );
    }

    /// <summary>From tomorrow on; Fridays and Saturdays are free.</summary>
    public static DateTime NextSchoolDay =>
        Enumerable
            .Range(1, 3)
            .Select(days => ServerClock.Now.Date.AddDays(days))
            .First(day => day.DayOfWeek is not (DayOfWeek.Friday or DayOfWeek.Saturday));

    /// <summary>How many questions are chosen for everybody.</summary>
    public int PickCount => Content.Sections.Sum(section => section.Picks.Count);

    public void ChangePicks(Func<ExamPick, ExamPick> change) =>
        Content = Content with
        {
            Sections = [.. Content.Sections.Select(section => section with { Picks = [.. section.Picks.Select(change)] })],
        };

    /// <summary>Draws numbers for chosen questions that have none, if everybody is to get the same ones.</summary>
    public void DrawNumbers()
    {
        if (Settings.Has(ExamOption.UseSameValuesForQus))
            ChangePicks(pick => pick.Values != "" ? pick : pick with { Values = ExamStock.DrawOrReport(pick.Number, pick.State) });
    }

    /// <summary>The mark if everything is right. The difficulty of a chosen question may decide its mark.</summary>
    public int TotalMark =>
        Settings.TotalMark(
            Content.Sections.SelectMany(section => section.Picks).Select(pick => (ExamStock.LevelOf(pick.Number), pick.Mark))
        );

    public int MarkOf(ExamPick pick) => Settings.Mark(ExamStock.LevelOf(pick.Number), pick.Mark);

    /// <summary>By lesson and difficulty, if pupils get them in that order.</summary>
    public IEnumerable<ExamPick> InOrder(IEnumerable<ExamPick> picks) =>
        picks
            .OrderBy(pick => Settings.Has(ExamOption.OrderByLessons) ? ExamStock.Find(pick.Number)?.Place ?? 0 : 0)
            .ThenBy(pick => Settings.Has(ExamOption.OrderBySimplicity) ? ExamStock.LevelOf(pick.Number) : 0);

    /// <summary>The author has put the questions in order, and wants pupils to meet them so.</summary>
    public void KeepOrder() =>
        Settings = Settings.With(ExamOption.UseSameOrderForQus, 1).With(ExamOption.OrderByLessons, 0).With(ExamOption.OrderBySimplicity, 0);

    /// <summary>Each pupil gets the same questions in another order.</summary>
    public bool IsMixed => Settings.Has(ExamOption.DisplaySameQus) && !Settings.Has(ExamOption.UseSameOrderForQus) && PickCount > 1;

    IEnumerable<ExamPick> Mixed(IEnumerable<ExamPick> picks)
    {
        var mixed = picks.ToArray();
        if (!Settings.Has(ExamOption.UseSameOrderForQus))
            Chance.Shuffle(mixed);
        return InOrder(mixed);
    }

    /// <summary>The questions in rows such as the server sends to a pupil, for <see cref="Exam"/>.</summary>
    public IEnumerable<List<string>> Asked =>
        Content
            .Sections.SelectMany(section => Mixed(section.Picks))
            .Select(pick => new List<string>
            {
                "-",
                NumberText.Of(pick.Number),
                NumberText.Of((int)ExamStock.LevelOf(pick.Number)),
                "-",
                NumberText.Of(MarkOf(pick)),
                pick.Values,
                pick.Methods,
            });

    // ---- whether it can be stored

    public bool HasEnded => !Content.OpenEnd && Content.Ends <= ServerClock.Now;

    /// <summary>What still keeps the exam from being stored.</summary>
    public string? Problem
    {
        get
        {
            if (Content is { OpenStart: true } && Status == ExamStatus.Active)
                return "ExamWaitsForStart";
            if (!Content.OpenStart && Status != ExamStatus.Stopped && Content.Starts < ServerClock.Now)
                return "alreadyStarted";
            if (Content is { OpenStart: false, OpenEnd: false } && Content.Ends <= Content.Starts)
                return "longerTime";
            if (WasTaken)
                return null;
            var isSame = Settings.Has(ExamOption.DisplaySameQus);
            if (isSame && PickCount < Settings.QuestionCount)
                return "ExamNotEnoughText";
            if (isSame && PickCount > Settings.QuestionCount)
                return "ExamTooManyText";
            if (isSame && EmptySections is [_, ..] empty)
                return Terms.Filled("ExamEmptySections", string.Join(Localised.Words("ListComma"), empty));
            // a question that was taken out of all lessons has no known difficulty; it was checked when it was chosen
            var known = Content.Sections.SelectMany(section => section.Picks).Where(pick => ExamStock.Find(pick.Number) != null);
            if (isSame && known.Any(pick => MarkOf(pick) == 0))
                return "zeroQuestionMark";
            if (Content.Pupils is { Count: 0 } || Content.Pupils == null && (Content.Classes.Count == 0 || Content.Levels.Count == 0))
                return "ExamNobody";
            if (HasEnded)
                return "alreadyEnd";
            var begins = Content.OpenStart || Content.Starts < ServerClock.Now ? ServerClock.Now : Content.Starts;
            if (!Content.OpenEnd && Content.Ends < begins.AddMinutes(Settings[ExamOption.ExamTime]))
                return "longerTime";
            return ExamSettingEntries.Problem(Settings);
        }
    }

    string[] EmptySections => [.. Content.Sections.Where(section => section.Picks.Count == 0).Select(section => section.Name)];
}
