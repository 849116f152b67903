/*
 * Shows in one card how far the marking has come, then which attempts have wrong answers and which
 * couldn't be judged. Make attaches both the card and its AnswersMarkedAgain to the same object,
 * and Start either sets the marking going or, for a reader, asks at once for the findings. The
 * marking reports back through three callbacks, for progress, for the end and for being cut off.
 * Each state replaces the whole content through Show, so nothing drawn earlier may be relied on
 * later.
 */
using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>
/// Tells in an exam's report what came of marking its answers again. It names only those whose answers were sent as right and aren't; which mark counts is for the
/// reader to say.
/// </summary>
sealed class MarkedAgainCard : Component
{
    readonly ErrorProvider panel;
    readonly ExamRow exam;
    readonly Action changed;
    readonly AnswersMarkedAgain marking;
    /// <summary>
    /// Made by ShowProgress when first needed, and destroyed with the rest of the content whenever
    /// Show draws something else.
    /// </summary>
    ProgressBar? bar;
    readonly SceneObject content = new("MarkedAgainContent") { Components = [new Column { FitHeight = true, Spacing = (0, Sizes.Gap) }] };

    MarkedAgainCard(ErrorProvider panel, ExamRow exam, Action changed)
    {
        (this.panel, this.exam, this.changed) = (panel, exam, changed);
        marking = new(exam, ShowProgress, AskWhatWasFound, ShowThatItIsCutOff);
    }

    /// <param name="changed">Another mark counts.</param>
    public static SceneObject Make(ErrorProvider panel, ExamRow exam, Action changed)
    {
        var card = new MarkedAgainCard(panel, exam, changed);
        return Card(Words("MarkedAgain", bold: true, align: Side.AtStart), card.content).With(parts =>
        {
            parts.Attach(card.marking);
            parts.Attach(card);
        });
    }
    void Show(params IEnumerable<SceneObject> parts)
    {
        content.DestroyChildren();
        foreach (var part in parts) content.Add(part);
        Object.Above<ScrollView>()?.ScrollBy(0); // it may have become shorter than the place that was in sight
    }
    static Text Say(string term) => Words(term, Sizes.SmallText, Colours.Faint, align: Side.AtStart);
    void ShowThatItIsCutOff() => Show(Say("MarkingCutOff"));
    void ShowProgress(double part)
    {
        // The bar is built only if there is none or Show has removed it. Further reports then just
        // move its value, instead of drawing the content anew each time.
        if (bar is not { IsDestroyed: false }) Show(Say("MarkingAgain"), bar = new() { Size = (0, 32) });
        bar.Value = part;
    }

    /// <summary>Whoever only reads an exam learns what others have found.</summary>
    protected override void Start()
    {
        Show(Say("Loading"));
        if (exam.CanOnlyBeRead) AskWhatWasFound(); else marking.GoOn();
    }

    // ---- what came of it

    void AskWhatWasFound()
    {
        ReplyRows rows = [];
        ExamController.TryToGetFindings(SignedIn.Account, exam.Id, rows, message =>
        {
            // The answer can arrive after the report was left, when there is no content to draw
            // into.
            if (IsDestroyed) return;
            if (AS_ErrorHandling.IsAnError(message)) { ShowThatItIsCutOff(); return; }
            var found = rows.ConvertAll(row => new MarkedAgainRow(row));
            // The two lists can overlap: an attempt with 1 wrong answer that is also left appears
            // in both. One with Wrong 0 and NotAsked 2 counts as wrong too.
            var (wrong, left) = (found.FindAll(row => row.Wrong + row.NotAsked > 0), found.FindAll(row => row.IsLeft));
            var forged = wrong.FindAll(row => !row.IsFromElsewhere);
            // One attempt with answers that weren't asked is enough to change the heading over all
            // of the first group. "MarkedAgainFine" appears only if both lists are empty; with 0
            // wrong and 3 left, just the part for those left is shown.
            Show([.. Choices(forged.Exists(row => row.NotAsked > 0) ? "MarkedAgainNotAsked" : "MarkedAgainWrong", forged), .. Choices("MarkedElsewhere", wrong.FindAll(row => row.IsFromElsewhere)),
                .. left.Count > 0 ? Left(left) : wrong.Count > 0 ? [] : [Say("MarkedAgainFine")]]);
        });
    }
    IEnumerable<SceneObject> Choices(string term, List<MarkedAgainRow> attempts) => attempts.Count == 0 ? [] : [Say(term), .. attempts.Select(Choice)];

    /// <summary>One press has all of it judged.</summary>
    IEnumerable<SceneObject> Left(List<MarkedAgainRow> left)
    {
        yield return Words("MarkingLeftText", Sizes.SmallText, Colours.Orange, align: Side.AtStart);
        yield return ListRow(Terms.Get("MarkingLeft"), NumberText.Of(left.Count), press: () => ShowLeft(left)).With(row => row.Name = "MarkingLeft");
        // The button needs somebody who may change the exam and at least one attempt that can be
        // judged, or the press would achieve nothing.
        if (!exam.CanOnlyBeRead && left.Exists(row => row.CanBeJudged)) yield return SecondButton("ShowBothMarks", () => marking.GoOn(isWished: true));
    }

    /// <summary>Both marks of an attempt. The one that counts is chosen, and a press on the other one changes that.</summary>
    SceneObject Choice(MarkedAgainRow attempt)
    {
        var marks = new ToggleGroup();
        Toggle Mark(string term, int mark) => Option(term, marks, [Label(Terms.Filled(term, NumberText.Of(mark)), Sizes.SmallText, bold: true).Placed(Place.Fill(20, 0, 20))
            .With(text => text.LargestSize = Sizes.SmallText)]);
        // The sent mark is made before the found one, which is why index 1 below stands for the
        // found mark.
        var (sent, found) = (Mark("MarkSent", attempt.SentMark), Mark("MarkFound", attempt.FoundMark));
        marks.ChosenIndex = attempt.FoundCounts ? 1 : 0;
        sent.Interactable = found.Interactable = !exam.CanOnlyBeRead;
        // Listening to one toggle is enough, as the group swaps the two: found.On is true if the
        // found mark was chosen and false if the sent one was. The listener is added after
        // ChosenIndex is set, so the first choice sends no request.
        found.Switched.Add(() => panel.Send(told => ExamController.TryToChooseMark(exam.Id, attempt.Attempt, found.On, told), changed, changed));
        return new SceneObject(attempt.Pupil)
        {
            Components = [new Column { FitHeight = true, Spacing = (0, 12) }, marks], Children = [
                Label(attempt.Pupil, bold: true, align: Side.AtStart),
                Label(TimeText.Moment(attempt.TakenAt), Sizes.SmallText, Colours.Faint, align: Side.AtStart),
                .. Faults(attempt).Select(Say),
                Beside(sent, found)],
        };
    }

    static IEnumerable<string> Faults(MarkedAgainRow attempt)
    {
        if (attempt.Wrong > 0) yield return Terms.Filled("WrongAnswers", NumberText.Of(attempt.Wrong));
        if (attempt.NotAsked > 0) yield return Terms.Filled("NotAskedAnswers", NumberText.Of(attempt.NotAsked));
    }

    void ShowLeft(List<MarkedAgainRow> left)
    {
        // Declared before it has its value because the closing action needs it; that action runs
        // only on a press, when Popup.Show has returned.
        SceneObject sheet = null!;
        // Whether rows can be opened is decided for the whole list: a single attempt with
        // DrawnElsewhere above 0 opens all of them, and AskAbout then fits its text to the attempt
        // pressed.
        var list = new Listing<MarkedAgainRow>(new()
        {
            Term = "ExamAttempts", KeepsOrder = true, HasLineBelow = true,
            Row = attempt => new(attempt.Pupil, TimeText.Moment(attempt.TakenAt)) { Below = Side.Joined([.. WhyLeft(attempt)]) },
            Open = exam.CanOnlyBeRead || !left.Exists(attempt => attempt.DrawnElsewhere > 0) ? null : AskAbout,
        });
        list.Show(left);
        sheet = Popup.Show(Sheet("MarkingLeft", () => Close(sheet), list));

        // a whole class that isn't up to date would look like forgers, so this is for each by itself
        void AskAbout(MarkedAgainRow attempt)
        {
            var reasons = string.Join('\n', WhyLeft(attempt));
            Popup.Show(Question(attempt.Pupil, attempt.DrawnElsewhere > 0 ? Terms.Filled("DrawnElsewhereText", reasons) : reasons, "ShowBothMarks", () =>
            {
                // The sheet goes first, since its list is out of date once this attempt is marked.
                // Passing the attempt limits the marking to it, unlike the button in Left.
                Close(sheet);
                marking.GoOn(isWished: true, attempt.Attempt);
            }, picture: Thing("scales", 170)));
        }
    }
    /// <summary>
    /// Reasons add up: an attempt with Elsewhere 2 and Unmarked 1 gives two texts, in this order.
    /// Counts of 0 are passed over.
    /// </summary>
    static IEnumerable<string> WhyLeft(MarkedAgainRow attempt)
    {
        if (attempt.Elsewhere > 0) yield return Terms.Filled("LeftElsewhere", NumberText.Of(attempt.Elsewhere));
        if (attempt.DrawnElsewhere > 0) yield return Terms.Filled("LeftDrawnElsewhere", NumberText.Of(attempt.DrawnElsewhere));
        if (attempt.NotDrawn > 0) yield return Terms.Filled("LeftNotDrawn", NumberText.Of(attempt.NotDrawn));
        if (attempt.NoChoice > 0) yield return Terms.Filled("LeftNoChoice", NumberText.Of(attempt.NoChoice));
        if (attempt.InPlaceOfOthers > 0) yield return Terms.Filled("LeftInPlaceOfOthers", NumberText.Of(attempt.InPlaceOfOthers));
        if (attempt.Unmarked > 0) yield return Terms.Filled("LeftUnmarked", NumberText.Of(attempt.Unmarked));
    }
}
