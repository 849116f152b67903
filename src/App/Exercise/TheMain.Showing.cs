using System.Text.RegularExpressions;
using Vantoq.Questions.Topics;

namespace Vantoq.App;

// How a question comes onto the screen.
public sealed partial class TheMain
{
    /// <summary>The answer methods that suit a question and exist.</summary>
    public List<int> MethodsFor(int number) =>
        [
            .. questionsAnswersTypes
                .GetValueOrDefault(number, "")
                .Split(',')
                .Select(id => int.TryParse(id, out var method) ? method : 0)
                .Where(answersTypes.ContainsKey),
        ];

    /// <summary>Ready for the next question.</summary>
    public void ClearScreen()
    {
        ClearQuestion();
        correctUI.FadeOut();
        backButton.Active = solutionBtn.Active = false;
        NextTerm = "CheckAnswer";
    }

    public void ClearQuestion()
    {
        currentQuestion?.clearUI(textQuestion);
        currentAnswer?.clearUiA();
        (currentQuestion, currentAnswer, stateOfQuestionsScreen) = (null, null, "A");
        layout?.KeepsTop = false;
    }

    public string NextTerm
    {
        set => nextButt.All<Localised>().First().Term = value;
    }

    public void ShowPlace()
    {
        questionsCount.Value = exercise.Run.Place;
        progress.Stand(exercise.Run.Position - 1);
        ShowTime();
    }

    /// <summary>Asks a new instance of a question, with any of its answer methods.</summary>
    public void ShowNew(int number, int state, string[]? stored = null, int method = 0)
    {
        ShowPlace();
        showQus(number, state, answersTypes.ContainsKey(method) ? method : Chance.One(MethodsFor(number)), stored);
        nextButt.Interactable = true;
        BeginAnswering();
        layout!.FadeIn();
    }

    /// <summary>Marks the answer on the screen. The question stays where it is, so that the pupil can compare.</summary>
    public AnsweredQuestion MarkAnswer()
    {
        layout?.KeepsTop = true;
        foreach (var hint in canvas.All<DragHint>().ToList())
            hint.End();
        var (isGiven, answer) = (HasAnswer, "");
        var isRight = currentAnswer!.checkResult(ref answer);
        return currentQuestion!.Answered(value, selectedAnswer, isGiven ? answer : NoAnswer.Stored, isRight);
    }

    /// <summary>What the answer was when the question appeared. Lists to sort and tables to fill show something before anybody has touched them.</summary>
    string untouched = "";

    /// <summary>Reads the answer on the screen and leaves it open.</summary>
    public AnswerDraft ReadAnswer()
    {
        var text = currentAnswer!.getStudentAnswer();
        var isGiven = text != untouched && text != currentAnswer.getNoAnswerString();
        return new(
            isGiven ? text : "",
            isGiven && currentAnswer.IsComplete && !HasWords,
            currentQuestion!.Answered(
                value,
                selectedAnswer,
                isGiven ? currentAnswer.getStuAnswerForDB() : NoAnswer.Stored,
                isGiven && currentAnswer.getResult()
            )
        );
    }

    /// <summary>Whether there is an answer. An untouched one counts if it is right as it stands, such as a list in order.</summary>
    public bool HasAnswer =>
        currentAnswer?.getStudentAnswer() is { } text
        && text != currentAnswer.getNoAnswerString()
        && (text != untouched || currentAnswer.getResult());

    /// <summary>Whether no part of the answer is missing, or it is right without that part, such as the exponent in 2³ × 5¹.</summary>
    public bool HasWholeAnswer =>
        HasAnswer && (currentAnswer!.getResult() || (currentAnswer.IsComplete && !HasWords && Boxes.All(box => box.Value != "")));

    /// <summary>Whether a number is written in words, such as «يومان» or "four". Marking finds only digits.</summary>
    public bool HasWords => Boxes.Any(IsInWords);

    static bool IsInWords(InputField box) => box.Value.Any(char.IsLetter) && !box.Value.Any(char.IsDigit);

    /// <summary>Says what is missing to somebody who wants to go on without an answer, or with a part of it.</summary>
    public void SayWhatIsMissing() =>
        correctUI.Say(
            Localised.Words(
                HasWords ? "WriteDigitsFirst"
                : HasAnswer ? "CompleteFirst"
                : currentAnswer is ChoiceAnswer ? "ChooseFirst"
                : Boxes.Any() ? "WriteFirst"
                : "AnswerFirst"
            )
        );

    // ---- with keys alone

    /// <summary>
    /// Enter moves to the next empty box. Without one, or once a practice's answer is right without it, it presses the button that goes on. An exam wouldn't
    /// say what is missing, so there the button only gets the focus while something beside the boxes is left to do, such as tally marks.
    /// </summary>
    public void GoOnFrom(InputField box)
    {
        if (!(exercise.MarksAtOnce && HasWholeAnswer) && FocusEmptyBox(after: box))
            return;
        if (HasOptions || !exercise.MarksAtOnce && currentAnswer is { IsComplete: false })
            nextButt?.TakeFocus();
        else
        {
            nextButt?.Press();
            FocusBox(); // if the press came too early and did nothing, the caret stays in its box
        }
    }

    public bool FocusEmptyBox(InputField? after = null)
    {
        var empty = Boxes.SkipWhile(box => box != after).Skip(1).Concat(Boxes).FirstOrDefault(box => box.Value == "");
        empty?.TakeFocus();
        return empty != null;
    }

    /// <summary>
    /// Whether there are options below the boxes, such as morning and evening. One of them is on from the start, so Enter only moves to the button.
    /// </summary>
    bool HasOptions => AnsParents?.All<Toggle>(shownOnly: true).Any() == true;

    /// <summary>Puts the focus on the first answer, not on the button that led here.</summary>
    public void BeginAnswering()
    {
        if (!FocusEmptyBox())
            canvas.ResetFocus();
    }

    /// <summary>Puts the caret back into an answer box: an empty one, or one with words in place of digits, or the last one.</summary>
    public void FocusBox()
    {
        if (!FocusEmptyBox())
            (Boxes.FirstOrDefault(IsInWords) ?? Boxes.LastOrDefault())?.TakeFocus();
    }

    IEnumerable<InputField> Boxes =>
        canvas.All<InputField>(shownOnly: true).Where(box => box.Interactable && box.Get<AnswerBox>() != null).OrderBy(box => box.TabIndex);

    /// <summary>Shows one question outside of a run, ready to be answered: a new instance or a stored one, with any answer method or a certain one.</summary>
    public void ShowAlone(int number, int state, string[]? stored = null, int method = 0)
    {
        ClearQuestion();
        initQuestions(true, [NumberText.Of(number)]);
        showQus(number, state, method > 0 ? method : Chance.One(MethodsFor(number)), stored);
    }

    /// <summary>Shows a question that no bank has, ready to be answered.</summary>
    public void ShowAlone(Question question)
    {
        ClearQuestion();
        allQuestionsDictionary = new() { [0] = question };
        showQus(0, 1, AnswerMethods.Choose);
    }

    /// <summary>Asks a question: a stored instance, or a new one where no values are given.</summary>
    public void showQus(int qusId, int stateNum, int answerType, string[]? values = null, bool canAnswer = true)
    {
        (value, selectedAnswer) = (qusId, answerType);
        Build(stateNum, values);
        if (canAnswer)
            currentAnswer!.storeAnswer();
        currentQuestion!.checkAnswer();
        if (canAnswer)
            untouched = currentAnswer!.getStudentAnswer();
    }

    /// <summary>Brings the question onto the screen, still without ways to answer it.</summary>
    void Build(int state, string[]? stored)
    {
        currentQuestion = allQuestionsDictionary[value].InState(state);
        currentAnswer = answersTypes[selectedAnswer];
        qusid?.Show(value, state, exercise.NoteOn(value));
        currentQuestion.clearUI(textQuestion);
        if (stored != null)
            StoredValueCheck.RefuseTooMuch(value, state, stored);
        if (stored == null)
            currentQuestion.getLimitations();
        else
            currentQuestion.setValues(ForeignValues.Converted(currentQuestion, stored));
        currentQuestion.fixAnswerWay(currentAnswer);
        IsRepetition = false;
        if (stored == null)
            AvoidWhatWasAsked(currentQuestion);
        currentAnswer.clearUiA();
        currentQuestion.prepareUI(textQuestion);
        stateOfQuestionsScreen = currentQuestion.getValues().LastOrDefault(value => value is [>= 'A' and <= 'H']) ?? "A";
        ShowText(currentQuestion.setPicInQuestion(currentQuestion.getQuestion()));
        currentQuestion.getAnswer();
        if (stored != null)
            StoredValueCheck.RefuseUnreadable(currentQuestion);
    }

    /// <summary>The question on the screen has nothing else to ask than what was asked before.</summary>
    public bool IsRepetition { get; private set; }

    /// <summary>Nobody is asked the very same twice, as long as the question has something else to ask.</summary>
    void AvoidWhatWasAsked(Question question)
    {
        question.AvoidEqualChoices();
        for (int tries = 20; (IsRepetition = exercise.HasAsked(FingerprintOf(question))) && tries > 0; tries--)
        {
            question.getLimitations();
            question.fixAnswerWay(currentAnswer); // number lines and tables follow what was drawn
            question.AvoidEqualChoices();
        }
    }

    static string FingerprintOf(Question question)
    {
        question.prepareUI(null);
        return QuestionFingerprint.Of(question, question.answers);
    }

    public void ShowText(string text)
    {
        textQuestionTMP!.Value = Sentence(Blanks().Replace(text.Trim(), " "));
        textQuestionTMP.Active = text != "";
    }

    /// <summary>The question's text without what is drawn below it.</summary>
    string Sentence(string written) => WithoutFormula(WithoutComparison(NumberText.Grouped(written)));

    /// <summary>Draws a last line such as "796 ◻ 698" as a figure, and takes it out of the text.</summary>
    string WithoutComparison(string written)
    {
        if (Comparison().Match(written) is not { Success: true } compared)
            return written;
        textQuestion!.Add(Figure.Shown(new CompareFigure(compared.Groups[1].Value, compared.Groups[2].Value)));
        return written[..compared.Index];
    }

    /// <summary>Last lines without words are what the question is about, and stand large below its sentence. Longer ones, such as lists of numbers, stay in the text.</summary>
    string WithoutFormula(string written)
    {
        var lines = written.Split('\n');
        var sentence = string.Join('\n', lines[..Math.Max(1, Array.FindLastIndex(lines, LargeFormula.HasWords) + 1)]);
        if (
            sentence == written
            || LargeFormula.Of(written[(sentence.Length + 1)..], largest: 84, smallest: 60, QuestionLayout.TextWidth) is not { } formula
        )
            return written;
        textQuestion!.Add(formula).PutFirst();
        return sentence;
    }

    [GeneratedRegex(@"\n([^\n\u25FB]*[^\n\u25FB+−×÷]) \u25FB ([^\n\u25FB+−×÷][^\n\u25FB]*)$")]
    private static partial Regex Comparison();

    [GeneratedRegex(" {2,}")]
    private static partial Regex Blanks();
}
