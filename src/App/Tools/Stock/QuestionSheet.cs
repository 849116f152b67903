/*
 * Shows a question's lessons in one popup and sends staff's changes to the server. Open checks
 * that the program has the question, then Load sends two requests in turn and ShowLessons joins
 * their rows into the list. From there the user can change the difficulty, edit one lesson or add
 * further lessons, and each of these paths ends in Load again, so the list shows what the server
 * holds and not what was entered. Reading, editing and adding use the development server, while a
 * new difficulty goes to all addresses. The lessons of the last load are kept, because the lesson
 * picker needs them.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// A popup with what the server knows about a question: its lessons, and for each
/// lesson the publishing state and the difficulty. Staff can change all of this.
/// </summary>
public sealed class QuestionSheet
{
    /// <summary>
    /// Joins data from two replies: the id comes from the lesson rows and is what an edit request
    /// needs, while the state and difficulty come from the registration.
    /// </summary>
    sealed record LessonOfQuestion(string LessonId, QuestionRegistration Registration)
    {
        public string LessonName => Terms.Get(Registration.LessonNameKey);
    }

    static AS_AccountInfo Me => CurrentUser.Account;
    readonly ErrorProvider loadingPanel;
    readonly string questionNumber;
    readonly SearchableList<LessonOfQuestion> lessonList;
    readonly SpecialButton difficultyButton;
    /// <summary>
    /// Replaced as a whole by each load, and empty until the first one is done. AddToPickedLessons
    /// uses it to leave out lessons that already have the question.
    /// </summary>
    LessonOfQuestion[] lessonsOfQuestion = [];

    /// <summary>Opens the popup. If the program has no such question, a message says so, because it could be added to lessons otherwise.</summary>
    public static void Open(ErrorProvider loadingPanel, int number)
    {
        if (QuestionStock.FindBuilder(number) == null)
            Popup.Show(MessagePopup("QuestionsLeftOut", NumberText.Format(number)));
        else
            new QuestionSheet(loadingPanel, number).Load();
    }

    /// <summary>
    /// Only builds the controls. Nothing is requested or shown before Load, and later loads fill
    /// the same controls again. The number is kept as text, the form in which the requests take it.
    /// </summary>
    QuestionSheet(ErrorProvider loadingPanel, int number)
    {
        (this.loadingPanel, questionNumber) = (loadingPanel, NumberText.Format(number));
        difficultyButton = SecondaryButton("ChangeDifficulty", AskForDifficulty);
        lessonList = new(
            new()
            {
                Term = "Lessons",
                KeepsOrder = true,
                EmptyListTerm = "QuestionNowhere",
                EmptyListIllustration = "box",
                OnOpen = ShowEditForm,
                ContentOf = lesson =>
                    new(
                        lesson.LessonName,
                        DisplayNameOf(lesson.Registration.Difficulty),
                        State: DisplayNameOf(lesson.Registration.State),
                        StateColour: lesson.Registration.State == PublishState.Published ? Colours.Green : Colours.Orange
                    ),
            }
        );
    }

    /// <summary>
    /// The key contains the name of the enum member, such as "Question_Published", so renaming a
    /// member also changes the term that is looked up.
    /// </summary>
    public static string DisplayNameOf(PublishState state) => Terms.Get($"Question_{state}");

    public static string DisplayNameOf(Mastery difficulty) => Terms.Get($"Mastery_{difficulty}");

    void Load()
    {
        // Both requests get one of these lists to fill, and the last step reads them. They are
        // created anew for each load, so rows of an earlier load can't appear twice.
        ReplyRows registrationRows = [],
            lessonRows = [];
        var columns = QuestionLessonRow.Columns;
        var condition = Conditions.LessonsOfQuestions(questionNumber);
        loadingPanel.SendSequentially(
            [
                callback => QusController.TryToGetQus(Me, columns, condition, lessonRows, callback, MaintenanceServers.DevelopmentAddress),
                callback =>
                    QusController.TryToCkeckQus(Me, questionNumber, registrationRows, callback, MaintenanceServers.DevelopmentAddress),
            ],
            () => ShowLessons(registrationRows, lessonRows.Select(row => new QuestionLessonRow(row)))
        );
    }

    /// <summary>
    /// Runs after the first load and after each reload, so it has to cope with a popup that is not
    /// yet shown, still open or already closed.
    /// </summary>
    void ShowLessons(ReplyRows registrationRows, IEnumerable<QuestionLessonRow> lessons)
    {
        // this popup was closed while the form of a lesson was open, so it opens again
        if (lessonList.IsDestroyed)
        {
            // The controls of this sheet are gone, so a new sheet takes over and loads the rows
            // itself. The rows passed to this call are dropped.
            Open(loadingPanel, int.Parse(questionNumber, NumberText.Culture));
            return;
        }
        var registrations = registrationRows.Select(row => new QuestionRegistration(row));
        // An inner join by the key of the lesson's name: a registration without a matching lesson
        // is left out, and one that matches two lessons gives two entries. The order of the
        // registrations is kept.
        lessonsOfQuestion = registrations
            .Join(
                lessons,
                row => row.LessonNameKey,
                lesson => lesson.LessonNameKey,
                (row, lesson) => new LessonOfQuestion(lesson.LessonId, row)
            )
            .ToArray();
        lessonList.ShowItems(lessonsOfQuestion);
        difficultyButton.Interactable = lessonsOfQuestion.Length > 0;
        // A list that is already on a stage needs no second popup, as the new items and the
        // button's state are set above.
        if (lessonList.Stage != null)
            return;
        // Declared before it is assigned because the closing action captures the variable. It is
        // read only when the user closes the popup.
        SceneObject popup = null!;
        popup = Popup.Show(
            FullScreenPopup(
                Terms.Format("QuestionNumber", questionNumber),
                () => Close(popup),
                lessonList,
                difficultyButton,
                PrimaryButton("AddToLessons", ShowLessonPicker)
            )
        );
    }

    // ---- the difficulty, in all lessons and on all servers

    void AskForDifficulty() =>
        Popup.Show(
            MenuPopup(
                Terms.Get("ChangeDifficulty"),
                [.. Enum.GetValues<Mastery>().Select(difficulty => new MenuEntry($"Mastery_{difficulty}", () => SetDifficulty(difficulty)))]
            )
        );

    void SetDifficulty(Mastery difficulty) => SetDifficulty(difficulty, [.. MaintenanceServers.AllAddresses]);

    /// <summary>
    /// Sets the difficulty on one server after the other. If the user gives up on a server that can't be reached, the next one follows.
    /// </summary>
    void SetDifficulty(Mastery difficulty, string[] servers)
    {
        // The pattern takes the first server off the array and fails on an empty one, which ends
        // the recursion. With two servers A and B, the calls get [A, B], then [B], then [], and
        // only the last one reloads the sheet.
        if (servers is not [var server, .. var remainingServers])
        {
            Load();
            return;
        }
        // Passed to Send twice, for success and for giving up, so both lead to the next server.
        void Continue() => SetDifficulty(difficulty, remainingServers);
        loadingPanel.Send(
            callback => QuestionsController.tryToChangeQusDiff(questionNumber, NumberText.Format((int)difficulty), callback, server),
            Continue,
            Continue
        );
    }

    // ---- editing the question in one lesson

    static readonly PublishState[] publishStates = [PublishState.Published, PublishState.ComingSoon, PublishState.Hidden];

    /// <summary>
    /// The selected index is a position in publishStates and not the number of the enum member.
    /// Whoever reads the dropdown has to look the state up in the same array.
    /// </summary>
    static Dropdown CreateStateDropdown(PublishState selectedState) =>
        DropdownField("state", [.. publishStates.Select(DisplayNameOf)])
            .Configure(dropdown => dropdown.SetWithoutNotifying(Array.IndexOf(publishStates, selectedState)));

    /// <summary>
    /// Relies on the values of Mastery running from 1 without gaps: value 1 is at index 0, value 2
    /// at index 1. The requests add the 1 again.
    /// </summary>
    static Dropdown CreateDifficultyDropdown(Mastery selectedDifficulty) =>
        DropdownField("difficulty", [.. Enum.GetValues<Mastery>().Select(DisplayNameOf)])
            .Configure(dropdown => dropdown.SetWithoutNotifying((int)selectedDifficulty - 1));

    /// <summary>
    /// The server gets the number of the enum member as text, so these numbers are part of the
    /// request's format.
    /// </summary>
    static string ToRequestText(PublishState state) => NumberText.Format((int)state);

    void ShowEditForm(LessonOfQuestion lesson)
    {
        var (stateDropdown, difficultyDropdown) = (
            CreateStateDropdown(lesson.Registration.State),
            CreateDifficultyDropdown(lesson.Registration.Difficulty)
        );
        SceneObject form = null!;
        form = Popup.Show(
            FullScreenForm.Create(
                lesson.LessonName,
                "SaveEdit",
                () => loadingPanel.Send(Save, ShowSaved),
                FormField("QuestionState", stateDropdown),
                FormField("Difficulty", difficultyDropdown)
            )
        );

        // The form closes first, so that the reloaded list isn't covered by it.
        void ShowSaved()
        {
            Close(form);
            Load();
        }

        // Reads the dropdowns when the request is sent, not when the form is created, so it sends
        // what the user has selected by then.
        void Save(Action<string> callback) =>
            QusController.TryToEditQusWithDifficulty(
                Me,
                lesson.LessonId,
                questionNumber,
                ToRequestText(publishStates[stateDropdown.SelectedIndex]),
                NumberText.Format(difficultyDropdown.SelectedIndex + 1),
                [],
                SkipFirstReply(callback),
                MaintenanceServers.DevelopmentAddress
            );
    }

    /// <summary>
    /// Wraps the callback of an edit. If the edit succeeds, the callback is called twice: when the edit is done, and when its rows have been read. The
    /// first of these two calls is ignored.
    /// </summary>
    static Action<string> SkipFirstReply(Action<string> callback) =>
        message =>
        {
            // Any other message, such as a failure, is passed on at once. Success is held back, so
            // the caller goes on only after the second call, when the rows have been read.
            if (message != ChangeMessages.Edit.Success)
                callback(message);
        };

    // ---- adding the question to further lessons

    void ShowLessonPicker()
    {
        var (picker, messageLine) = (new LessonPicker(), MessageLine());
        var gradeDropdown = DropdownField("grade", [.. Terms.GradeNumbers.Select(Terms.GradeName)]);
        var (stateDropdown, difficultyDropdown) = (CreateStateDropdown(PublishState.ComingSoon), CreateDifficultyDropdown(Mastery.Basic));
        // Covers later changes of the grade. The units of the grade selected at the start are
        // requested by the direct call after the popup is shown.
        gradeDropdown.SelectionChanged.Add(ShowUnits);
        SceneObject popup = null!;
        popup = Popup.Show(
            FullScreenPopup(
                "AddToLessons",
                () => Close(popup),
                new SceneObject("Lessons")
                {
                    Components = [new FillColumn(picker) { Spacing = (0, 20) }],
                    Children = [gradeDropdown, picker],
                },
                SideBySide(stateDropdown, difficultyDropdown),
                messageLine,
                PrimaryButton("AddNew", AddToPickedLessons)
            )
        );
        ShowUnits();

        // Index 0 is sent as grade 1, so Terms.GradeNumbers has to start at 1 and have no gaps.
        void ShowUnits() =>
            LessonPickerData.RequestLessons(loadingPanel, NumberText.Format(gradeDropdown.SelectedIndex + 1), rows =>
                picker.ShowUnits(LessonPickerData.CreateUnits(rows))
            );
        void AddToPickedLessons()
        {
            if (picker.PickedLessonIds.Count == 0)
            {
                messageLine.GetRequired<MessageLine>().Show("atleastonelesson");
                return;
            }
            // Picking lessons 3 and 5 when the question is already in 5 leaves only 3. Existing
            // lessons thus keep their state and difficulty, whatever the dropdowns show.
            var newLessons = picker.PickedLessonIds.Except(lessonsOfQuestion.Select(lesson => lesson.LessonId));
            loadingPanel.SendSequentially([.. newLessons.Select(CreateRequest)], () =>
            {
                Close(popup);
                Load();
            });
        }
        // Returns a function instead of sending at once, so that SendSequentially can start each
        // request in its turn.
        Action<Action<string>> CreateRequest(string lessonId) =>
            callback =>
                QusController.TryToAddQus(
                    Me,
                    lessonId,
                    questionNumber,
                    ToRequestText(publishStates[stateDropdown.SelectedIndex]),
                    NumberText.Format(difficultyDropdown.SelectedIndex + 1),
                    callback,
                    MaintenanceServers.DevelopmentAddress
                );
    }
}
