/*
 * Collects questions in a TriedQuestions list and hands that list to a QASceneMode. Open builds
 * the popup with its starting list, AddQues checks the typed fields and extends the list, and
 * StartExam begins the practice. The visible list doesn't follow triedQuestions by itself, so
 * ShowItems is called after each change.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup in which staff list questions to try out, by number, variant and number of repeats, and then start them.</summary>
public sealed class PopupQATest
{
    const int MaxDigits = 2;
    readonly TriedQuestions triedQuestions = new();
    readonly InputField numbersInput = TextInput("numbers", "TryNumbersHint"),
        variantInput = CreateNumberInput("state", "TryAllStates"),
        repeatsInput = CreateNumberInput("repeats");

    /// <summary>
    /// With two digits at most, 99 is the highest variant or number of repeats that can be typed.
    /// </summary>
    static InputField CreateNumberInput(string name, string hintTerm = "") =>
        TextInput(name, hintTerm).Accepting(AllowedCharacters.Digits).Configure(field => field.MaxLength = MaxDigits);

    readonly Text messageLine = MessageLine();
    readonly SearchableList<TriedQuestion> questionList = new(
        new()
        {
            Term = "QuestionsToTry",
            KeepsOrder = true,
            EmptyListTerm = "TryNothingYet",
            EmptyListIllustration = "open-book",
            ContentOf = question => new(question.Name, question.Variant == null ? Terms.Get("AllVariants") : ""),
        }
    );

    /// <param name="questionNumbers">The questions that are on the list from the beginning.</param>
    public static void Open(params IEnumerable<int> questionNumbers)
    {
        var popup = new PopupQATest();
        // Spaces are enough to separate the numbers for Add. Without any numbers the text is empty
        // and the list starts empty.
        popup.triedQuestions.Add(string.Join(' ', questionNumbers), null, 1);
        popup.questionList.ShowItems(popup.triedQuestions.Questions);
        popup.repeatsInput.Value = "1";
        SceneObject fullScreenPopup = null!;
        fullScreenPopup = Popup.Show(
            FullScreenPopup("TryQuestions", () => Close(fullScreenPopup), popup.questionList, PrimaryButton("Begin", popup.StartExam))
        );
        // Index 0 puts the inputs above the question list, which is already in the popup.
        fullScreenPopup.Find("Room")!.Add(popup.CreateInputs()).SiblingIndex = 0;
    }

    Picture CreateInputs() =>
        Card(
            LabelledInput("QuestionNumbers", numbersInput),
            SideBySide(
                LabelledInput("QuestionVariant", variantInput).WithSize(0, 180),
                LabelledInput("Repeats", repeatsInput).WithSize(0, 180)
            ),
            messageLine,
            SecondaryButton("AddToList", AddQues)
        );

    /// <summary>Adds the questions with the typed numbers to the list.</summary>
    void AddQues()
    {
        // Zeros and numbers too long for an int are also dropped by ReadNumbers, so "0" alone
        // leads to this message.
        if (!TriedQuestions.ReadNumbers(numbersInput.Value).Any())
        {
            ShowMessage("FillQuesNum");
            return;
        }
        if (!int.TryParse(repeatsInput.Value, out var repeatCount))
        {
            ShowMessage("FillNumRepet");
            return;
        }
        // An empty variant field becomes null, which means all variants. Numbers "12 15" with
        // variant 2 and 3 repeats add 12_2 three times, then 15_2 three times.
        triedQuestions.Add(numbersInput.Value, int.TryParse(variantInput.Value, out var variantNumber) ? variantNumber : null, repeatCount);
        // Variant and repeats keep their values for the next entry.
        numbersInput.Value = "";
        questionList.ShowItems(triedQuestions.Questions);
    }

    /// <summary>Starts a practice with the listed questions.</summary>
    void StartExam()
    {
        if (triedQuestions.Questions.Count == 0)
            ShowMessage("AddAQuestion");
        else
            ExerciseSceneMode.Open(new QASceneMode(triedQuestions), Stage.Current.SceneName);
    }

    void ShowMessage(string term) => messageLine.GetRequired<MessageLine>().Show(term);
}
