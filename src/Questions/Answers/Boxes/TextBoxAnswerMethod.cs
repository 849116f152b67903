namespace Vantoq.Questions;

/// <summary>The pupil types the answer into a single field (answer method 5). A second field shows the right answer after a wrong one.</summary>
public sealed class TextBoxAnswerMethod : FatherOfTheAnswer
{
    /// <summary>The field in which the pupil types. For a stored answer, it shows the right answer.</summary>
    static InputField UpperField => Screen.UpperAnswerField!;

    /// <summary>The field that shows the right answer after a wrong one. For a stored answer, it shows the pupil's answer.</summary>
    static InputField LowerField => Screen.LowerAnswerField!;

    static string CorrectAnswer => WithoutUnit(Question.theCorrectAnswer.Split('!')[0]);

    /// <summary>Removes the unit from a right answer such as @"5\ \ \ cm". Pupils needn't type the unit.</summary>
    static string WithoutUnit(string answer) => answer.Split(@"\ \ \")[0];

    /// <summary>Shows the empty field in which the pupil types the answer.</summary>
    public override void storeAnswer()
    {
        clearUiA();
        UpperField.Active = true;
    }

    public override bool getResult() => ArePartsRight([UpperField.Value]);

    protected override bool ArePartsRight(IReadOnlyList<string> typedParts) => CreateJudge(Question)(typedParts, [CorrectAnswer]).IsRight;

    /// <summary>Creates the function that judges typed answers to this question. The function needs no screen.</summary>
    public static BoxJudge CreateJudge(Question question)
    {
        var questionText = question.ShownText;
        var allTexts = AllTextsOf(question);
        var otherTexts = TextsBesideQuestion(question);
        var linesWithGap = LineWithGap.FindAll(question);
        var requiresDecimal = question.requiresDecimal;
        return (givenParts, correctParts) =>
        {
            var (typedNumber, correctAnswer) = (
                TypedNumber.ReadNumber(givenParts[0], questionText, otherTexts),
                WithoutUnit(correctParts[0])
            );
            if (!requiresDecimal)
                typedNumber = AnswerText.WithoutGroupingComma(typedNumber, allTexts);
            var isRight =
                !AnswerText.RepeatsQuestion(typedNumber, allTexts) && AnswerText.IsRight(typedNumber, correctAnswer, requiresDecimal);
            return (isRight || linesWithGap.Exists(line => line.MatchesWithAnswer(givenParts[0], correctAnswer)), []);
        };
    }

    /// <summary>Marks the answer on the screen, and returns whether it is right. The parameter receives the pupil's answer.</summary>
    public override bool checkResult(ref string studentAnswer)
    {
        var (typedText, isRight) = (getStudentAnswer(), getResult());
        studentAnswer = typedText == "" ? "" : AnswerText.ToStored(typedText);
        var verdict =
            isRight ? Verdict.Right
            : typedText == "" ? Verdict.Open
            : Verdict.Wrong;
        UpperField.Mark(verdict);
        if (!isRight)
        {
            ShowMarked(LowerField, CorrectAnswer, Verdict.Right);
            AddTabs(pupilsField: UpperField, rightAnswerField: LowerField);
        }
        return isRight;
    }

    public override string getStudentAnswer() => UpperField.TypedText();

    public override void setStudentAnswer(string stuAnswer) => UpperField.Value = stuAnswer;

    /// <summary>Shows a stored answer: the right answer in the upper field, and the pupil's answer in the lower field.</summary>
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        clearUiA();
        ShowMarked(UpperField, WithoutUnit(correctAnswers[0]), Verdict.Right);
        ShowMarked(LowerField, NoAnswer.Is(stuAnswer[0]) ? NoAnswer.Text : stuAnswer[0], isCorrect == "1" ? Verdict.Right : Verdict.Wrong);
        AddTabs(pupilsField: LowerField, rightAnswerField: UpperField);
    }

    static void AddTabs(InputField pupilsField, InputField rightAnswerField)
    {
        pupilsField.AddTab(AnswerTab.PupilsAnswerTerm);
        rightAnswerField.AddTab(AnswerTab.RightAnswerTerm);
    }

    static void ShowMarked(InputField field, string answer, Verdict verdict)
    {
        (field.Active, field.Value) = (true, AnswerText.AsTyped(answer));
        field.Mark(verdict);
    }
}
