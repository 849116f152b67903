using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// What the server knows of a question: in which lessons it stands, whether pupils meet it there, and how hard it is. All of it can be changed.
/// </summary>
public sealed class QuestionSheet
{
    sealed record Place(string Lesson, QuestionRegistration Row)
    {
        public string Name => Terms.Get(Row.LessonNameKey);
    }

    static AS_AccountInfo Me => SignedIn.Account;
    readonly ErrorProvider panel;
    readonly string number;
    readonly Listing<Place> list;
    readonly SpecialButton difficulty;
    Place[] places = [];

    public static void Open(ErrorProvider panel, int number) => new QuestionSheet(panel, number).Load();

    QuestionSheet(ErrorProvider panel, int question)
    {
        (this.panel, number) = (panel, NumberText.Of(question));
        difficulty = SecondButton("ChangeDifficulty", AskForDifficulty);
        list = new(
            new()
            {
                Term = "Lessons",
                KeepsOrder = true,
                EmptyTerm = "QuestionNowhere",
                EmptyIllustration = "box",
                Open = Edit,
                Row = place =>
                    new(
                        place.Name,
                        WordsOf(place.Row.Difficulty),
                        State: WordsOf(place.Row.State),
                        StateColour: place.Row.State == PublishState.Published ? Colours.Green : Colours.Orange
                    ),
            }
        );
    }

    public static string WordsOf(PublishState state) => Terms.Get($"Question_{state}");

    public static string WordsOf(Mastery difficulty) => Terms.Get($"Mastery_{difficulty}");

    void Load()
    {
        ReplyRows rows = [],
            lessonRows = [];
        var columns = QuestionPlace.Columns;
        var condition = Conditions.LessonsOfQuestions(number);
        panel.SendInTurn(
            [
                callback => QusController.TryToGetQus(Me, columns, condition, lessonRows, callback, ToolServers.Development),
                callback => QusController.TryToCkeckQus(Me, number, rows, callback, ToolServers.Development),
            ],
            () => Show(rows, lessonRows.Select(row => new QuestionPlace(row)))
        );
    }

    void Show(ReplyRows rows, IEnumerable<QuestionPlace> lessons)
    {
        // its sheet was closed while one of its lessons opened
        if (list.IsDestroyed)
        {
            Open(panel, int.Parse(number, NumberText.Culture));
            return;
        }
        var registrations = rows.Select(row => new QuestionRegistration(row));
        places = registrations
            .Join(lessons, row => row.LessonNameKey, one => one.LessonNameKey, (row, one) => new Place(one.Lesson, row))
            .ToArray();
        list.Show(places);
        difficulty.Interactable = places.Length > 0;
        if (list.Stage != null)
            return;
        SceneObject sheet = null!;
        sheet = Popup.Show(
            Sheet(Terms.Filled("QuestionNumber", number), () => Close(sheet), list, difficulty, MainButton("AddToLessons", Add))
        );
    }

    // ---- how hard it is, in all its lessons and on all servers

    void AskForDifficulty() =>
        Popup.Show(
            Menu(
                Terms.Get("ChangeDifficulty"),
                [.. Enum.GetValues<Mastery>().Select(difficulty => new MenuEntry($"Mastery_{difficulty}", () => SetDifficulty(difficulty)))]
            )
        );

    void SetDifficulty(Mastery difficulty) => SetDifficulty(difficulty, [.. ToolServers.All]);

    /// <summary>Who gives up on a server that can't be reached goes on with the others.</summary>
    void SetDifficulty(Mastery difficulty, string[] servers)
    {
        if (servers is not [var server, .. var others])
        {
            Load();
            return;
        }
        void GoOn() => SetDifficulty(difficulty, others);
        panel.Send(
            callback => QuestionsController.tryToChangeQusDiff(number, NumberText.Of((int)difficulty), callback, server),
            GoOn,
            GoOn
        );
    }

    // ---- one lesson

    static readonly PublishState[] states = [PublishState.Published, PublishState.ComingSoon, PublishState.Hidden];

    static Dropdown StateChoice(PublishState now) =>
        Choice("state", [.. states.Select(WordsOf)]).With(choice => choice.SetQuietly(Array.IndexOf(states, now)));

    static Dropdown DifficultyChoice(Mastery now) =>
        Choice("difficulty", [.. Enum.GetValues<Mastery>().Select(WordsOf)]).With(choice => choice.SetQuietly((int)now - 1));

    static string Sent(PublishState state) => NumberText.Of((int)state);

    void Edit(Place place)
    {
        var (state, difficulty) = (StateChoice(place.Row.State), DifficultyChoice(place.Row.Difficulty));
        SceneObject form = null!;
        form = Popup.Show(
            FormSheet.Make(
                place.Name,
                "SaveEdit",
                () => panel.Send(Save, ShowSaved),
                Field("QuestionState", state),
                Field("Difficulty", difficulty)
            )
        );

        void ShowSaved()
        {
            Close(form);
            Load();
        }

        void Save(Action<string> callback) =>
            QusController.TryToEditQusWithDifficulty(
                Me,
                place.Lesson,
                number,
                Sent(states[state.Index]),
                NumberText.Of(difficulty.Index + 1),
                [],
                Once(callback),
                ToolServers.Development
            );
    }

    /// <summary>Leaves out the first of an edit's two replies: it comes when the edit is done, the second one when its rows have been read.</summary>
    static Action<string> Once(Action<string> callback) =>
        message =>
        {
            if (message != Command.Edit.Done)
                callback(message);
        };

    // ---- further lessons

    void Add()
    {
        var (picker, line) = (new LessonPicker(), MessageLine());
        var grade = Choice("grade", [.. Terms.Grades.Select(Terms.Grade)]);
        var (state, difficulty) = (StateChoice(PublishState.ComingSoon), DifficultyChoice(Mastery.Basic));
        grade.Chosen.Add(ShowUnits);
        SceneObject sheet = null!;
        sheet = Popup.Show(
            Sheet(
                "AddToLessons",
                () => Close(sheet),
                new SceneObject("Lessons") { Components = [new FillColumn(picker) { Spacing = (0, 20) }], Children = [grade, picker] },
                Beside(state, difficulty),
                line,
                MainButton("AddNew", Send)
            )
        );
        ShowUnits();

        void ShowUnits() => UnitsToPick.Ask(panel, NumberText.Of(grade.Index + 1), rows => picker.Show(UnitsToPick.Of(rows)));
        void Send()
        {
            if (picker.Picked.Count == 0)
            {
                line.Need<MessageLine>().Show("atleastonelesson");
                return;
            }
            var further = picker.Picked.Except(places.Select(place => place.Lesson));
            panel.SendInTurn([.. further.Select(AddTo)], () =>
            {
                Close(sheet);
                Load();
            });
        }
        Action<Action<string>> AddTo(string lesson) =>
            callback =>
                QusController.TryToAddQus(
                    Me,
                    lesson,
                    number,
                    Sent(states[state.Index]),
                    NumberText.Of(difficulty.Index + 1),
                    callback,
                    ToolServers.Development
                );
    }
}
