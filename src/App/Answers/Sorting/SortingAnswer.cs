namespace Vantoq.App;

/// <summary>
/// The pupil drags the items of a list into order (method 20). The question puts two widgets into the answer area: the list,
/// with its items, and a hidden one for the right order. An order is always an answer.
/// </summary>
public sealed class SortingAnswer : FatherOfTheAnswer
{
    static SceneObject PupilsCopy => Main.AnsParents!.Children[^2];
    static SceneObject CorrectCopy => Main.AnsParents!.Children[^1];
    static SortingAnswerMgr Offered => PupilsCopy.Need<SortingAnswerMgr>();
    static ArrangeItemsControl List => PupilsCopy.Need<ArrangeItemsControl>();
    static List<string> Shown => [.. List.Items.Select(item => Offered.Names[item.Item])];

    public override void storeAnswer() => Show([]);
    static void Show(string[] order) => List.Bind(Offered.Restored(order).Select(item => (item, Offered.TextUI[item])));

    // ---- marking

    public override bool getResult() => BoxMarking.InOrder(Shown, Question.theCorrectAnswer.Split('!')).IsRight;
    public override bool checkResult(ref string studentAnswer)
    {
        studentAnswer = getStudentAnswer();
        return Mark(Question.theCorrectAnswer.Split('!'));
    }
    static bool Mark(string[] correct)
    {
        var (right, verdicts) = BoxMarking.InOrder(Shown, correct);
        foreach (var (item, verdict) in List.Items.Zip(verdicts)) item.Mark(verdict);
        if (!right) ShowRight(correct);
        return right;
    }
    static void ShowRight(string[] correct)
    {
        CorrectCopy.Need<SortedOrder>().Show(Offered.Restored(correct).Select(item => Offered.TextUI[item]));
        CorrectCopy.Active = true;
    }

    // ---- stored answers

    public override string getNoAnswerString() => new('!', Math.Max(0, Question.answerNum - 1));
    public override string getStudentAnswer() => string.Join('!', Shown);
    public override string getStuAnswerForDB() => getStudentAnswer();
    public override void setStudentAnswer(string stuAnswer) => Show(stuAnswer.Split('!'));

    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        if (stuAnswer.All(NoAnswer.Is))
        {
            PupilsCopy.Active = false;
            ShowRight(correctAnswers);
            return;
        }
        Show(stuAnswer);
        Mark(correctAnswers);
    }
}
