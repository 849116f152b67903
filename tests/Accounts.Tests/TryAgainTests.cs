/*
 * Checks that repeating a request does no harm when the server carried it out but the program
 * never heard so. Each test calls OpenThroughLine first, which puts a LossyLine between program
 * and server, then signs in and works normally. ClickTwice loses the answer to one press and
 * either retries from the error panel or cancels, after which the test itself repeats the action.
 * The final checks count what is stored or read its state.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>The server has done what it was asked for, but its answer was lost.</summary>
public sealed class TryAgainTests() : SchoolScreens("again")
{
    /// <summary>
    /// Set by OpenThroughLine, so that has to run before ClickTwice or DisposeAsync uses it.
    /// </summary>
    LossyLine line = null!;

    void OpenThroughLine(bool arabic)
    {
        line = new(school.Server.Address);
        // Both addresses must point to the line before the login screen opens, so that the sign-in
        // already goes through it.
        Settings.Set("VersionServiceAddress", AS_Credentials.phpScriptsLocation = line.Address);
        OpenLogin(arabic);
    }

    public override async ValueTask DisposeAsync()
    {
        // The line leads to the school's server, so it is closed before the base class cleans up.
        line.Dispose();
        await base.DisposeAsync();
    }

    void SignIn(string name, string password = "1234")
    {
        Write("username", name);
        Write("password", password);
        Click("LogIn");
    }

    /// <summary>Presses a button whose answer is lost, and tries again.</summary>
    void ClickTwice(string button, string again = "Retry")
    {
        // Answers are lost only until the error panel appears, and the line is whole again before
        // the next press, so that one gets its answer. Last picks the form's button when the
        // screen beneath has one of the same name. With "Cancel" as again, nothing is repeated
        // here and the caller has to do it.
        line.Now = LossyLine.State.LosesAnswers;
        ClickOn(stage.Root.All<Button>(shownOnly: true).Last(one => one.Name == button));
        window.Until(() => stage.Root.All<ErrorProvider>().Any(panel => panel.errorObj.Active));
        line.Now = LossyLine.State.Whole;
        Click(again);
    }

    /// <summary>
    /// The lost first try has already made "lion" the password, so the retry sends an old password,
    /// "1234", that is no longer right. It must still be reported as a success.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_password_that_was_changed_is_told_so(bool arabic)
    {
        OpenThroughLine(arabic);
        SignIn("salma");
        Click("AccountButton");
        Click("ChangePassword");
        foreach (var (field, typed) in new[] { ("oldPassword", "1234"), ("newPassword", "lion"), ("newPasswordRepeat", "lion") })
            Write(field, typed);
        ClickTwice("Save");
        Look("password");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get("OwnPasswordChangedText"));
        Assert.Equal("lion", LastLogin.Password);
    }

    /// <summary>
    /// With "Retry" the panel repeats the request, and with "Cancel" the test presses AddNew again.
    /// The same name must give one more class in both cases, while a changed name gives two, "New"
    /// and "Newer".
    /// </summary>
    [AvaloniaTheory]
    [InlineData("Retry", 1)]
    [InlineData("Cancel", 1)]
    [InlineData("Cancel", 2)] // the second time, under another name
    public void A_class_is_added_once_and_stands_in_the_list(string answer, int classes)
    {
        OpenThroughLine(arabic: false);
        SignIn("admin");
        Click("Classes");
        var before = List<AdminClassesList.Item>().Items.Count;
        Click("Add", "add-class");
        stage.Root.All<Dropdown>(shownOnly: true).Last(choice => choice.Name == "grade").Index = 1;
        Write("className", "New");
        ClickTwice("AddNew", answer);
        if (classes == 2)
            Write("className", "Newer");
        if (answer == "Cancel")
            Click("AddNew");
        Assert.Equal(before + classes, List<AdminClassesList.Item>().Items.Count);
    }

    /// <summary>The exam was changed elsewhere, so its author saves it as a new one, gives up, and saves it once more.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_exam_is_stored_once(bool arabic)
    {
        OpenThroughLine(arabic);
        SignIn("huda");
        Click("Exams");
        var exam = Reveal<Exams.Item>(item => item.Exam.State == ExamState.Draft);
        ClickOn(Row<Exams.Item>(exam.Name));
        Settle();
        Write("name", "Fractions");
        // Changes the exam behind the open form, so that Save meets a conflict and offers to save
        // a new exam.
        school.Change($"UPDATE exams SET description = 'Written at home' WHERE id = {exam.Exam.Id}");
        Click("Save", "exam-changed");
        ClickTwice("ExamSaveAsNew", again: "Cancel");
        Click("Save");
        Click("Later");
        // The lost try and the later Save must end in a single copy, and the exam changed
        // elsewhere must keep its description.
        Assert.Single(List<Exams.Item>().Items, item => item.Name == "Fractions");
        Assert.True(school.Has($"exams WHERE id = {exam.Exam.Id} AND description = 'Written at home'"));
    }

    /// <summary>The teacher cancels the first try, sees that the exam was stopped all the same, and hands it out again.</summary>
    [AvaloniaFact]
    public void An_exam_is_stopped_as_often_as_somebody_wants_it()
    {
        const string exam = "Test of today";
        OpenThroughLine(arabic: false);
        // Gives one exam a name of its own, so that Choose and State can find it by name.
        school.Change(
            $"""
            UPDATE exams SET english_name = '{exam}' WHERE id = (SELECT e.id FROM exams e JOIN accounts a ON a.id = e.account_id
                WHERE a.username = 'huda' AND e.english_name = 'Mid-term test' LIMIT 1)
            """
        );
        SignIn("huda");
        Click("Exams");
        void Choose(string entry)
        {
            Reveal<Exams.Item>(item => item.Name == exam);
            ClickOn(Row<Exams.Item>(exam).Find("menu")!.Need<Button>());
            Settle();
            Click(entry);
        }
        ExamState State() => List<Exams.Item>().Items.First(item => item.Name == exam).Exam.State;
        Choose("ExamTakeBack");
        ClickTwice("ExamStatus_NotActive", again: "Cancel");
        // After Cancel the list hasn't heard of the stop, so the screen is left and opened again
        // to read the state from the server.
        Click("BackBtn");
        Click("Exams");
        Assert.Equal(ExamState.Stopped, State());
        Choose("ExamSwitchOn");
        Assert.Equal(ExamState.Running, State());
        // This second stop looks just like the first, whose answer was lost. It must take effect
        // all the same and not be dismissed as a repetition.
        Choose("ExamTakeBack");
        Click("ExamStatus_NotActive");
        Assert.Equal(ExamState.Stopped, State());
        Choose("ExamSwitchOn");
        Assert.Equal(ExamState.Running, State());
    }
}
