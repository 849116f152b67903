using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>A question as pupils will see it. It can be tried, drawn anew, kept with the numbers on show, and left to some ways of answering.</summary>
sealed class ExamQuestionPreview
{
    readonly Action<ExamPick>? change;
    readonly Action<string>? seen;
    readonly bool isSameForAll;
    readonly IReadOnlyList<int> allowed;
    readonly IReadOnlyList<string> ways;
    readonly Dropdown way;
    readonly TheMain main;
    readonly Picture sheet;
    ExamPick pick;

    /// <param name="change">Called with the question as its author has changed it; null if it can only be looked at.</param>
    /// <param name="isSameForAll">Whether all pupils answer in the same way, which is then the one on show.</param>
    /// <param name="seen">Called with the new numbers whenever some are drawn.</param>
    public static void Open(ExamPick pick, Action<ExamPick>? change = null, bool isSameForAll = false, Action<string>? seen = null) =>
        Popup.Show(new ExamQuestionPreview(pick, change, isSameForAll, seen).sheet);

    ExamQuestionPreview(ExamPick pick, Action<ExamPick>? change, bool isSameForAll, Action<string>? seen)
    {
        (this.pick, this.change, this.isSameForAll, this.seen) = (pick, change, isSameForAll, seen);
        var question = ExamStock.Find(pick.Number);
        allowed = question?.Methods ?? [];
        ways = AnswerMethodGroups.Of(allowed);
        way = Choice("way", [Localised.Words("AllAnswerWays"), .. ways.Select(Localised.Words)]);
        way.Index = AnswerMethodGroups.Read(pick.Methods) is { } chosen ? ways.ToList().IndexOf(chosen) + 1 : 0;
        way.Chosen.Add(ChooseWay);
        var room = ExerciseScene.MakePreview(out main);
        room.Attach(new FirstFrame(() => Show(pick.Values == "" ? null : pick.Values.Split('!'))));
        sheet = Sheet(
            question?.Lesson ?? "ExamLook",
            Leave,
            room,
            [
                .. SignedIn.IsStaff
                    ? [Label(TriedQuestion.NameOf(pick.Number, pick.State), Sizes.SmallText, Colours.Purple)]
                    : Array.Empty<SceneObject>(),
                .. change == null || ways.Count < 2 ? [] : new[] { way },
                Beside([
                    SecondButton("ExamDrawAnew", () => Show(null)),
                    .. change == null ? [] : new[] { SecondButton("ExamKeepNumbers", Keep) },
                ]),
                MainButton("Close", Leave).AsCancel(),
            ]
        );
    }

    void Leave() => Close(sheet);

    /// <param name="values">Null to draw new ones.</param>
    void Show(string[]? values)
    {
        try
        {
            main.ShowAlone(pick.Number, pick.State, values, Method());
            if (values == null)
                seen?.Invoke(Shown);
        }
        catch (Exception e)
        {
            Support.Report($"Question {pick.Number}_{pick.State} can't be shown", "ExamQuestionLook", e);
            Leave();
            Popup.Show(Message("ExamLook", "CannotShowQuestion", Illustration("books", 170)));
        }
    }

    int Method()
    {
        int[] methods = pick.Methods == "" ? [.. allowed] : [.. pick.Methods.Split('!').Select(ReplyRow.Whole)];
        return methods.Length == 0 ? 0
            : isSameForAll ? AnswerMethodGroups.SameForAll(pick.Number, methods)
            : Chance.One(methods);
    }

    string Shown => string.Join('!', [.. main.currentQuestion!.getValues(), NumberText.Of(pick.State)]);

    void ChooseWay()
    {
        pick = pick with { Methods = AnswerMethodGroups.Write(way.Index == 0 ? null : ways[way.Index - 1], allowed) };
        change!(pick);
        Show(Shown.Split('!'));
    }

    void Keep()
    {
        pick = pick with { Values = Shown };
        Leave();
        change!(pick);
    }

    /// <summary>Waits until the question area has been laid out, as it has no size before.</summary>
    sealed class FirstFrame(Action then) : Component
    {
        bool isDone;

        protected override void Frame()
        {
            if (isDone)
                return;
            isDone = true;
            then();
        }
    }
}
