namespace Vantoq.Questions;

/// <summary>
/// The pupil fills in the boxes of the question's widget (answer method 11). The answer area has two copies of the widget: one for the pupil, and a
/// hidden one that shows the right answer later.
/// </summary>
public class TextBoxPrefabAnswer : FatherOfTheAnswer
{
    protected virtual SceneObject PupilsWidget => Widget.PupilsWidget;
    protected virtual SceneObject RightAnswerWidget => Widget.RightAnswerWidget;

    /// <summary>The boxes in a widget: the children of its second child. Its first child has the labels.</summary>
    protected virtual IEnumerable<InputField> BoxesIn(SceneObject widget) =>
        widget.Children[1].Children.OfType<InputField>().Take(Question.answerNum);

    /// <summary>The pupil's answer, with a text for each box.</summary>
    protected virtual List<string> GivenParts => [.. BoxesIn(PupilsWidget).Select(AnswerBoxExtensions.TypedText)];

    /// <summary>The right answer, with a text for each box.</summary>
    protected virtual string[] CorrectParts => Question.theCorrectAnswer.Split('!');

    (bool IsRight, Verdict[] Parts) Judge(IReadOnlyList<string> givenParts, string[] correctParts) =>
        CreateJudge(Question)(givenParts, correctParts);

    /// <summary>Creates the function that judges typed answers to this question. The function needs no screen.</summary>
    public virtual BoxJudge CreateJudge(Question question)
    {
        var (questionText, allTexts, otherTexts, judgeNumbers) = (
            question.ShownText,
            AllTextsOf(question),
            TextsBesideQuestion(question),
            CreateNumberJudge(question)
        );
        HashSet<int> exponents = [.. BoxGrouping.ExponentAnswerIndices(question)];
        return (givenParts, correctParts) =>
        {
            var hasAnyPart = givenParts.Any(part => part != "");
            var judgement = judgeNumbers(
                [.. givenParts.Select((part, i) => part == "" ? MeaningOfEmptyPart(i, hasAnyPart) : ReadPart(part, i))],
                correctParts
            );
            return (judgement.IsRight, [.. judgement.Parts.Zip(givenParts, (verdict, part) => part == "" ? Verdict.Open : verdict)]);
        };

        string MeaningOfEmptyPart(int boxIndex, bool hasAnyPart) =>
            !hasAnyPart ? ""
            : exponents.Contains(boxIndex) ? "1"
            : question.treatsEmptyAsZero ? "0"
            : "";

        string ReadPart(string part, int boxIndex) =>
            question.NormaliseTypedAnswer(
                AnswerText.WithoutGroupingComma(
                    TypedNumber.ReadNumber(part, $"{questionText}\n{BoxGrouping.TextBesideBox(question, boxIndex)}", otherTexts),
                    allTexts
                ),
                boxIndex
            );
    }

    /// <summary>Creates the function that judges the typed numbers. Before, permitted units and other words are removed from them.</summary>
    protected virtual BoxJudge CreateNumberJudge(Question question)
    {
        var grouping = BoxGrouping.ForQuestion(question);
        return (givenParts, correctParts) => BoxMarking.JudgeInOrder(givenParts, correctParts, grouping);
    }

    /// <summary>The text of a box in the form in which the results of practice store it.</summary>
    protected virtual string ToStored(string givenPart) => AnswerText.ToStored(givenPart);

    // ---- marking

    public override bool getResult() => ArePartsRight(GivenParts);

    protected override bool ArePartsRight(IReadOnlyList<string> typedParts) => Judge(typedParts, CorrectParts).IsRight;

    /// <summary>Marks the boxes on the screen, and returns whether the answer is right. The parameter receives the pupil's answer.</summary>
    public override bool checkResult(ref string studentAnswer)
    {
        var (givenParts, correctParts) = (GivenParts, CorrectParts);
        var (isRight, verdicts) = Judge(givenParts, correctParts);
        studentAnswer = string.Join('!', givenParts.Select(part => part == "" ? NoAnswer.Text : ToStored(part)));
        ShowMarked(verdicts, correctParts);
        RightAnswerWidget.Active = !isRight;
        return isRight;
    }

    protected virtual void ShowMarked(Verdict[] verdicts, string[] correctParts)
    {
        foreach (var (box, verdict) in BoxesIn(PupilsWidget).Zip(verdicts))
            box.Mark(verdict);
        foreach (var (box, part) in BoxesIn(RightAnswerWidget).Zip(correctParts))
        {
            box.Value = NumberText.GroupDigits(AnswerText.AsTyped(part));
            box.Mark(Verdict.Right);
        }
    }

    // ---- stored answers

    public override bool IsComplete => Question.treatsEmptyAsZero || !GivenParts.Contains("");

    public override string getNoAnswerString() => new('!', Math.Max(0, Question.answerNum - 1));

    public override string getStudentAnswer() => string.Join('!', GivenParts);

    /// <summary>The pupil's answer in the form in which an exam's results store it.</summary>
    public override string getStuAnswerForDB() => string.Join('!', GivenParts.Select(part => part == "" ? NoAnswer.Text : part));

    public override void setStudentAnswer(string stuAnswer) => FillBoxes(stuAnswer.Split('!'));

    protected virtual void FillBoxes(string[] parts)
    {
        foreach (var (box, part) in BoxesIn(PupilsWidget).Zip(parts))
            box.Value = NoAnswer.Is(part) ? "" : part;
    }

    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        FillBoxes(stuAnswer);
        var (isRight, verdicts) = Judge(GivenParts, correctAnswers);
        if (isCorrect == "1")
            (isRight, verdicts) = (true, [.. verdicts.Select(_ => Verdict.Right)]);
        ShowMarked(verdicts, correctAnswers);
        RightAnswerWidget.Active = !isRight;
    }
}

/// <summary>The pupil fills in boxes whose answers may stand in any order (answer method 16).</summary>
public sealed class TextBoxPrefabManyAnswer : TextBoxPrefabAnswer
{
    protected override BoxJudge CreateNumberJudge(Question question)
    {
        var grouping = BoxGrouping.ForQuestion(question);
        return (givenParts, correctParts) => BoxMarking.JudgeInAnyOrder(givenParts, correctParts, grouping);
    }
}

/// <summary>
/// The pupil fills in boxes for which many answers are right (answer method 15). The boxes are marked by conditions. After a wrong answer, one of the
/// right answers is shown.
/// </summary>
public sealed class TextBoxPrefabRelativeAnswer : TextBoxPrefabAnswer
{
    protected override string[] CorrectParts => Question.answer0.Split('!');

    protected override BoxJudge CreateNumberJudge(Question question)
    {
        var (conditions, requiresDecimal) = (question.theSecondCorrectAnswer, question.requiresDecimal);
        return (givenParts, _) =>
        {
            // If the question asks for a decimal, fractions and percentages are wrong. With " of " in place of "/" and "%", they can't be read as
            // numbers.
            List<string> parts = [.. givenParts.Select(part => requiresDecimal ? part.Replace("/", " of ").Replace("%", " of ") : part)];
            var judgement = BoxConditions.Judge(conditions, parts);
            return
                !judgement.IsRight
                && BoxConditions.Judge(conditions, [.. parts.Select(AnswerText.WithDecimalPoint)]) is { IsRight: true } withDecimalPoints
                ? withDecimalPoints
                : judgement;
        };
    }

    protected override string ToStored(string givenPart) => givenPart;
}
