using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Lists questions by number, state and how often they should come, and asks them.</summary>
public sealed class PopupQATest
{
    const int MostDigits = 2;
    readonly TriedQuestions wanted = new();
    readonly InputField numbers = Entry("numbers", "TryNumbersHint"),
        state = ShortNumber("state", "TryAllStates"),
        repeats = ShortNumber("repeats");

    static InputField ShortNumber(string name, string hintTerm = "") =>
        Entry(name, hintTerm).Taking(AllowedCharacters.Digits).With(field => field.MaxLength = MostDigits);

    readonly Text line = MessageLine();
    readonly Listing<TriedQuestion> list = new(
        new()
        {
            Term = "QuestionsToTry",
            KeepsOrder = true,
            EmptyTerm = "TryNothingYet",
            EmptyIllustration = "open-book",
            Row = question => new(question.Name, question.State == null ? Terms.Get("AllVariants") : ""),
        }
    );

    /// <param name="listed">What the list begins with.</param>
    public static void Open(params IEnumerable<int> listed)
    {
        var popup = new PopupQATest();
        popup.wanted.Add(string.Join(' ', listed), null, 1);
        popup.list.Show(popup.wanted.All);
        popup.repeats.Value = "1";
        SceneObject sheet = null!;
        sheet = Popup.Show(Sheet("TryQuestions", () => Close(sheet), popup.list, MainButton("Begin", popup.StartExam)));
        sheet.Find("Room")!.Add(popup.Entries()).SiblingIndex = 0;
    }

    Picture Entries() =>
        Card(
            Named("QuestionNumbers", numbers),
            Beside(Named("QuestionVariant", state).Sized(0, 180), Named("Repeats", repeats).Sized(0, 180)),
            line,
            SecondButton("AddToList", AddQues)
        );

    void AddQues()
    {
        if (!TriedQuestions.ReadNumbers(numbers.Value).Any())
        {
            Say("FillQuesNum");
            return;
        }
        if (!int.TryParse(repeats.Value, out var often))
        {
            Say("FillNumRepet");
            return;
        }
        wanted.Add(numbers.Value, int.TryParse(state.Value, out var one) ? one : null, often);
        numbers.Value = "";
        list.Show(wanted.All);
    }

    void StartExam()
    {
        if (wanted.All.Count == 0)
            Say("AddAQuestion");
        else
            ExerciseSceneMode.Open(new QASceneMode(wanted), Stage.Current.SceneName);
    }

    void Say(string term) => line.Need<MessageLine>().Show(term);
}
