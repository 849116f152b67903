namespace Vantoq.App;

/// <summary>Staff tries out the questions that it has listed, as pupils would meet them.</summary>
public sealed class QASceneMode(TriedQuestions wanted)
    : Practice(
        PracticeType.QuestionCheck,
        "",
        (rows, callback) => Ask(Conditions.OfQuestions(wanted.Numbers), PracticeQuestion.Columns, rows, callback),
        spansLessons: false
    )
{
    readonly ReplyRows places = [];

    /// <summary>The lessons to which the questions belong.</summary>
    public override string Lessons => string.Join(',', Places.Select(place => place.Lesson).Distinct());
    protected override bool AsksEveryOne => true;
    IEnumerable<QuestionPlace> Places => places.Select(row => new QuestionPlace(row));

    static void Ask(string condition, string columns, ReplyRows rows, Action<string> callback) =>
        QusController.TryToGetQus(SignedIn.Account, columns, condition, rows, callback);

    public override void Begin() =>
        Main.CanvasForLoading.Send(
            callback => Ask(Conditions.LessonsOfQuestions(wanted.Numbers), QuestionPlace.Columns, places, callback),
            base.Begin,
            Main.Leave
        );

    /// <summary>The listed questions, in their order. A message names those that don't exist.</summary>
    protected override IEnumerable<QuestionInstance> Choose(IEnumerable<QuestionInstance> all)
    {
        var there = all.DistinctBy(question => question.Id).ToDictionary(question => question.Id);
        string[] missing = [.. wanted.Missing(there.Keys)];
        string[] asked = [.. wanted.Among(there.Keys)];
        if (missing.Length > 0)
            Popup.Show(
                Parts.Message(
                    "QuestionsLeftOut",
                    string.Join(Localised.Words("ListComma"), missing),
                    then: asked.Length == 0 ? Main.Leave : null
                )
            );
        return asked.Select(id => there[id]);
    }

    /// <summary>Does nothing, as Choose has already named the missing questions.</summary>
    protected override void TellThatNothingIsThere() { }

    protected override void Show(int number, int state)
    {
        var kept = wanted.All.FirstOrDefault(question => question.Values != null && question.Fits($"{number}_{state}"));
        Main.ShowNew(number, state, kept?.Values, kept?.Method ?? 0);
    }

    public override string NoteOn(int number) =>
        Side.Joined(base.NoteOn(number), Terms.Get(Places.First(place => place.Question == number).LessonNameKey));
}
