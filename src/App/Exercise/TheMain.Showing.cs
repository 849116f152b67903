using System.Text.RegularExpressions;
using Vantoq.Questions.Topics;

namespace Vantoq.App;

// This part of the class shows questions, and reads and marks their answers.
public sealed partial class TheMain
{
    /// <summary>The ids of the existing answer methods that a question allows.</summary>
    public List<int> MethodsFor(int questionId) =>
        [
            .. questionsAnswersTypes
                .GetValueOrDefault(questionId, "")
                .Split(',')
                .Select(id => int.TryParse(id, out var method) ? method : 0)
                .Where(answersTypes.ContainsKey),
        ];

    /// <summary>Removes the question, the feedback and the extra buttons, so that the next question can be shown.</summary>
    public void ClearScreen()
    {
        ClearQuestion();
        correctUI.FadeOut();
        backButton.Active = solutionBtn.Active = false;
        NextButtonTerm = "CheckAnswer";
    }

    public void ClearQuestion()
    {
        currentQuestion?.clearUI(textQuestion);
        currentAnswer?.clearUiA();
        (currentQuestion, currentAnswer, stateOfQuestionsScreen) = (null, null, "A");
        layout?.KeepsTopEdge = false;
    }

    public string NextButtonTerm
    {
        set => nextButt.FindAll<TextLocaliser>().First().Term = value;
    }

    public void ShowProgress()
    {
        questionsCount.Value = exercise.Progress.ProgressText;
        progressBar.SetCurrent(exercise.Progress.Position - 1);
        ShowClock();
    }

    /// <summary>Shows a question for answering, with new random numbers and a random answer method unless these are given.</summary>
    public void ShowNewQuestion(int questionId, int variant, string[]? storedValues = null, int methodId = 0)
    {
        ShowProgress();
        showQus(
            questionId,
            variant,
            answersTypes.ContainsKey(methodId) ? methodId : RandomSource.Pick(MethodsFor(questionId)),
            storedValues
        );
        nextButt.Interactable = true;
        FocusFirstAnswer();
        layout!.FadeIn();
    }

    /// <summary>Marks the answer on the screen. The question keeps its place when the content below it changes.</summary>
    public AnsweredQuestion MarkAnswer()
    {
        layout?.KeepsTopEdge = true;
        foreach (var hint in canvas.FindAll<DragHint>().ToList())
            hint.Stop();
        var (isGiven, answer) = (HasAnswer, "");
        var isRight = currentAnswer!.checkResult(ref answer);
        return currentQuestion!.ToAnsweredQuestion(value, selectedAnswer, isGiven ? answer : NoAnswer.StoredText, isRight);
    }

    /// <summary>
    /// The answer's text when the question appeared. A list to sort, for example, has such a text from the beginning, before the pupil has moved
    /// anything.
    /// </summary>
    string initialAnswer = "";

    /// <summary>Reads the answer on the screen. The pupil can still change it afterwards.</summary>
    public AnswerDraft ReadAnswer()
    {
        var text = currentAnswer!.getStudentAnswer();
        var isGiven = text != initialAnswer && text != currentAnswer.getNoAnswerString();
        return new(
            isGiven ? text : "",
            isGiven && currentAnswer.IsComplete && !HasNumberInWords,
            currentQuestion!.ToAnsweredQuestion(
                value,
                selectedAnswer,
                isGiven ? currentAnswer.getStuAnswerForDB() : NoAnswer.StoredText,
                isGiven && currentAnswer.getResult()
            )
        );
    }

    /// <summary>
    /// Whether the pupil has given an answer. An unchanged initial answer counts if it is right, such as a list that is already in order.
    /// </summary>
    public bool HasAnswer =>
        currentAnswer?.getStudentAnswer() is { } text
        && text != currentAnswer.getNoAnswerString()
        && (text != initialAnswer || currentAnswer.getResult());

    /// <summary>Whether the answer is complete, or right although a part is missing, such as the exponent 1 in 2³ × 5¹.</summary>
    public bool HasCompleteAnswer =>
        HasAnswer
        && (currentAnswer!.getResult() || (currentAnswer.IsComplete && !HasNumberInWords && AnswerBoxes.All(box => box.Value != "")));

    /// <summary>Whether an answer box contains a number in words, such as "four". Only numbers in digits can be marked.</summary>
    public bool HasNumberInWords => AnswerBoxes.Any(IsInWords);

    static bool IsInWords(InputField box) => box.Value.Any(char.IsLetter) && !box.Value.Any(char.IsDigit);

    /// <summary>Shows a message about what is missing in the answer, after the pupil has tried to continue.</summary>
    public void ShowWhatIsMissing() =>
        correctUI.ShowMessage(
            TextLocaliser.Translate(
                HasNumberInWords ? "WriteDigitsFirst"
                : HasAnswer ? "CompleteFirst"
                : currentAnswer is ChoiceAnswer ? "ChooseFirst"
                : AnswerBoxes.Any() ? "WriteFirst"
                : "AnswerFirst"
            )
        );

    // ---- answering with the keyboard

    /// <summary>
    /// Called when Enter is pressed in an answer box. Moves the focus to the next empty box or, if the answer needs no more, presses the main button.
    /// If the answer has other parts besides the boxes, only moves the focus to the button.
    /// </summary>
    public void AdvanceFrom(InputField box)
    {
        if (!(exercise.MarksImmediately && HasCompleteAnswer) && FocusEmptyBox(previousBox: box))
            return;
        // Enter in an empty box doesn't give the question up; but in exams, the box may be left empty on purpose, such as for "no coins"
        if (box.Value == "" && !(exercise.MarksImmediately ? HasCompleteAnswer : HasAnswer))
            box.RequestFocus();
        else if (HasToggles || !exercise.MarksImmediately && currentAnswer is { IsComplete: false })
            nextButt?.RequestFocus();
        else
        {
            nextButt?.Press();
            FocusAnswerBox(); // if the button ignored the press because it came too early, the answer box keeps the focus
        }
    }

    public bool FocusEmptyBox(InputField? previousBox = null)
    {
        List<InputField?> boxes = [.. AnswerBoxes];
        var previousIndex = boxes.IndexOf(previousBox);
        var emptyBox = boxes.Skip(previousIndex + 1).Concat(boxes.Take(previousIndex).Reverse()).FirstOrDefault(box => box!.Value == "");
        emptyBox?.RequestFocus();
        return emptyBox != null;
    }

    /// <summary>
    /// Whether the answer has toggles besides its boxes, such as "morning" and "evening". One of them is selected from the beginning, so it can't be
    /// told whether the pupil has chosen it.
    /// </summary>
    bool HasToggles => AnsParents?.FindAll<Toggle>(shownOnly: true).Any() == true;

    /// <summary>Moves the focus to the first answer box or, if there is none, away from the button that was pressed last.</summary>
    public void FocusFirstAnswer()
    {
        if (!FocusEmptyBox())
            canvas.ClearFocus();
    }

    /// <summary>Moves the focus to an answer box: an empty one, else one with a number in words, else the last one.</summary>
    public void FocusAnswerBox()
    {
        if (!FocusEmptyBox())
            (AnswerBoxes.FirstOrDefault(IsInWords) ?? AnswerBoxes.LastOrDefault())?.RequestFocus();
    }

    IEnumerable<InputField> AnswerBoxes =>
        canvas
            .FindAll<InputField>(shownOnly: true)
            .Where(box => box.Interactable && box.Get<AnswerBox>() != null)
            .OrderBy(box => box.TabIndex);

    /// <summary>Shows a single question that doesn't belong to an exercise. Numbers and answer method are random unless they are given.</summary>
    public void ShowSingleQuestion(int questionId, int variant, string[]? storedValues = null, int methodId = 0)
    {
        ClearQuestion();
        initQuestions(true, [NumberText.Format(questionId)]);
        showQus(questionId, variant, methodId > 0 ? methodId : RandomSource.Pick(MethodsFor(questionId)), storedValues);
    }

    /// <summary>Shows a single question that isn't in any question bank.</summary>
    public void ShowSingleQuestion(Question question)
    {
        ClearQuestion();
        allQuestionsDictionary = new() { [0] = question };
        showQus(0, 1, AnswerMethods.Choose);
    }

    /// <summary>Shows a question with its answer widgets. Without stored values, the question gets new random numbers.</summary>
    /// <param name="stateNum">The question's variant.</param>
    /// <param name="answerType">The id of the answer method.</param>
    /// <param name="values">The stored numbers of the question; null for new ones.</param>
    public void showQus(int qusId, int stateNum, int answerType, string[]? values = null, bool canAnswer = true)
    {
        (value, selectedAnswer) = (qusId, answerType);
        BuildQuestion(stateNum, values);
        if (canAnswer)
            currentAnswer!.storeAnswer();
        currentQuestion!.checkAnswer();
        if (canAnswer)
            initialAnswer = currentAnswer!.getStudentAnswer();
    }

    /// <summary>Creates the question's numbers, text and pictures, but not yet the widgets of its answer method.</summary>
    void BuildQuestion(int variant, string[]? storedValues)
    {
        currentQuestion = allQuestionsDictionary[value].SelectVariant(variant);
        currentAnswer = answersTypes[selectedAnswer];
        qusid?.Show(value, variant, exercise.StaffNoteOn(value));
        currentQuestion.clearUI(textQuestion);
        if (storedValues != null)
            StoredValueCheck.ThrowIfTooLarge(value, variant, storedValues);
        if (storedValues == null)
            currentQuestion.getLimitations();
        else
            currentQuestion.setValues(ForeignAnswerConverter.ConvertValues(currentQuestion, storedValues));
        currentQuestion.fixAnswerWay(currentAnswer);
        IsCurrentQuestionRepeated = false;
        if (storedValues == null)
            AvoidRepetition(currentQuestion);
        currentAnswer.clearUiA();
        currentQuestion.prepareUI(textQuestion);
        stateOfQuestionsScreen = currentQuestion.getValues().LastOrDefault(drawnValue => drawnValue is [>= 'A' and <= 'H']) ?? "A";
        ShowText(currentQuestion.setPicInQuestion(currentQuestion.getQuestion()));
        currentQuestion.getAnswer();
        if (storedValues != null)
            StoredValueCheck.ThrowIfUnreadable(currentQuestion);
    }

    /// <summary>Whether the question on the screen repeats an earlier one, because no different numbers were found for it.</summary>
    public bool IsCurrentQuestionRepeated { get; private set; }

    /// <summary>Generates new numbers, up to 20 times, as long as the question looks the same as an earlier one of this exercise.</summary>
    void AvoidRepetition(Question question)
    {
        question.RedrawWhileChoicesEqual();
        for (
            int remainingTries = 20;
            (IsCurrentQuestionRepeated = exercise.HasAsked(FingerprintOf(question))) && remainingTries > 0;
            remainingTries--
        )
        {
            question.getLimitations();
            question.fixAnswerWay(currentAnswer); // gives the question's new numbers to number lines and tables
            question.RedrawWhileChoicesEqual();
        }
    }

    /// <summary>Returns a text that is equal for two questions if they look the same to pupils.</summary>
    static string FingerprintOf(Question question)
    {
        question.prepareUI(null);
        return QuestionFingerprint.Compute(question, question.answers);
    }

    public void ShowText(string text)
    {
        textQuestionTMP!.Value = ExtractFigures(RepeatedSpacesPattern().Replace(text.Trim(), " "));
        textQuestionTMP.Active = text != "";
    }

    /// <summary>Moves comparisons and formulas at the end of the question's text into figures below it, and returns the remaining text.</summary>
    string ExtractFigures(string text) => ExtractFormula(ExtractComparison(NumberText.GroupDigits(text)));

    /// <summary>If the text's last line is a comparison such as "796 ◻ 698", shows it as a figure and removes it from the text.</summary>
    string ExtractComparison(string text)
    {
        if (ComparisonPattern().Match(text) is not { Success: true } comparison)
            return text;
        textQuestion!.Add(Figure.CreateWidget(new ComparisonFigure(comparison.Groups[1].Value, comparison.Groups[2].Value)));
        return text[..comparison.Index];
    }

    /// <summary>
    /// If the text ends with lines without words, shows them as a large formula and removes them from the text, unless they are too long for that.
    /// </summary>
    string ExtractFormula(string text)
    {
        var lines = text.Split('\n');
        var sentence = string.Join('\n', lines[..Math.Max(1, Array.FindLastIndex(lines, LargeFormula.HasWords) + 1)]);
        if (
            sentence == text
            || LargeFormula.Create(text[(sentence.Length + 1)..], maxFontSize: 84, minFontSize: 60, QuestionLayout.TextWidth)
                is not { } formula
        )
            return text;
        textQuestion!.Add(formula).MakeFirstChild();
        return sentence;
    }

    /// <summary>Matches the text's last line if it is a comparison such as "796 ◻ 698", but not a calculation such as "5 + ◻ = 7".</summary>
    [GeneratedRegex(@"\n([^\n\u25FB]*[^\n\u25FB+−×÷]) \u25FB ([^\n\u25FB+−×÷][^\n\u25FB]*)$")]
    private static partial Regex ComparisonPattern();

    [GeneratedRegex(" {2,}")]
    private static partial Regex RepeatedSpacesPattern();
}
