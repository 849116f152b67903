/*
 * Sends the program's requests through an UnreliableConnection, lets a reply vanish, and checks
 * that repeating the action neither fails nor takes effect twice. Each test first calls
 * OpenLoginOverConnection, which creates the connection that DisposeAsync closes, and then signs
 * in. ClickAndLoseReply does the losing and answers the error that the program shows. The results
 * are read from the program's screens and lists, and for exams also from the database.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>The server has carried out a request, but its reply was lost, so people try again.</summary>
public sealed class LostReplyTests() : SchoolScreenTest("again")
{
    UnreliableConnection connection = null!;

    void OpenLoginOverConnection(bool isArabic)
    {
        connection = new(school.Server.Address);
        // Both the stored setting and the static field get the connection's address before the
        // login opens; a request sent straight to the server would not lose its reply.
        Settings.Set("VersionServiceAddress", AS_Credentials.phpScriptsLocation = connection.Address);
        OpenLogin(isArabic);
    }

    public override async ValueTask DisposeAsync()
    {
        connection.Dispose();
        await base.DisposeAsync();
    }

    void SignIn(string username, string password = "1234")
    {
        EnterText("username", username);
        EnterText("password", password);
        ClickButton("LogIn");
    }

    /// <summary>Presses a button, loses the server's reply, and answers the error message with "Retry" or another button.</summary>
    void ClickAndLoseReply(string buttonName, string nextButtonName = "Retry")
    {
        connection.CurrentState = UnreliableConnection.State.LosesReplies;
        ScrollToAndClick(stage.Root.FindAll<Button>(shownOnly: true).Last(button => button.Name == buttonName));
        // The connection works again only once the error is showing. Any earlier, the reply might
        // still get through; any later, the request sent by "Retry" would lose its reply as well.
        window.WaitUntil(() => stage.Root.FindAll<ErrorProvider>().Any(panel => panel.errorObj.Active));
        connection.CurrentState = UnreliableConnection.State.Working;
        ClickButton(nextButtonName);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Trying_again_reports_that_the_password_has_been_changed(bool isArabic)
    {
        OpenLoginOverConnection(isArabic);
        SignIn("salma");
        ClickButton("AccountButton");
        ClickButton("ChangePassword");
        foreach (var (field, password) in new[] { ("oldPassword", "1234"), ("newPassword", "big lion"), ("newPasswordRepeat", "big lion") })
            EnterText(field, password);
        // The server already has the new password, so the repeated request brings an old one,
        // "1234", that no longer fits. It must still be reported as a success, and LastLogin must
        // hold the new password.
        ClickAndLoseReply("Save");
        CheckScreen("password");
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == Terms.Get("OwnPasswordChangedText"));
        Assert.Equal("big lion", LastLogin.Password);
    }

    /// <summary>
    /// With 6 classes before, these rows expect 7, 7 and 8: "Retry" and a second AddNew with the
    /// same entries are repeats, whereas "Newer" is a class of its own.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("Retry", 1)]
    [InlineData("Cancel", 1)]
    [InlineData("Cancel", 2)] // after cancelling, the administrator adds the class under another name, so there are two new ones
    public void Trying_again_adds_a_class_only_once(string nextButtonName, int addedCount)
    {
        OpenLoginOverConnection(isArabic: false);
        SignIn("admin");
        ClickButton("Classes");
        var countBefore = FindList<AdminClassesList.Item>().Items.Count;
        ClickButton("Add", "add-class");
        stage.Root.FindAll<Dropdown>(shownOnly: true).Last(dropdown => dropdown.Name == "grade").SelectedIndex = 1;
        EnterText("className", "New");
        ClickAndLoseReply("AddNew", nextButtonName);
        if (addedCount == 2)
            EnterText("className", "Newer");
        if (nextButtonName == "Cancel")
            ClickButton("AddNew");
        Assert.Equal(countBefore + addedCount, FindList<AdminClassesList.Item>().Items.Count);
    }

    /// <summary>The exam was changed elsewhere, so its author saves it as a new one, cancels when no reply comes, and saves it once more.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Saving_an_exam_as_new_again_stores_it_only_once(bool isArabic)
    {
        OpenLoginOverConnection(isArabic);
        SignIn("huda");
        ClickButton("Exams");
        var exam = ScrollToItem<Exams.Item>(item => item.Exam.State == ExamState.Draft);
        ScrollToAndClick(FindRow<Exams.Item>(exam.Name));
        WaitUntilIdle();
        EnterText("name", "Fractions");
        // Changes the exam behind the program's back while it is open, so that Save meets a
        // conflict and offers ExamSaveAsNew. The description also marks the old exam: it must
        // still be there at the end, as nothing may be saved over it.
        school.ExecuteSql($"UPDATE exams SET description = 'Written at home' WHERE id = {exam.Exam.Id}");
        ClickButton("Save", "exam-changed");
        ClickAndLoseReply("ExamSaveAsNew", nextButtonName: "Cancel");
        ClickButton("Save");
        ClickButton("Later");
        Assert.Single(FindList<Exams.Item>().Items, item => item.Name == "Fractions");
        Assert.True(school.HasRow($"exams WHERE id = {exam.Exam.Id} AND description = 'Written at home'"));
    }

    /// <summary>
    /// The teacher stops an exam and cancels when no reply comes, sees that the exam was stopped all the same, and hands it out again.
    /// </summary>
    [AvaloniaFact]
    public void An_exam_can_be_stopped_again_after_the_first_reply_was_lost()
    {
        const string examName = "Test of today";
        OpenLoginOverConnection(isArabic: false);
        // Gives one of the teacher's exams a name of its own, by which the steps below find it
        // again. This runs before the sign-in, so that the program loads the list with the new
        // name.
        school.ExecuteSql(
            $"""
            UPDATE exams SET english_name = '{examName}' WHERE id = (SELECT e.id FROM exams e JOIN accounts a ON a.id = e.account_id
                WHERE a.username = 'huda' AND e.english_name = 'Mid-term test' LIMIT 1)
            """
        );
        SignIn("huda");
        ClickButton("Exams");
        void ChooseFromMenu(string menuEntry)
        {
            ScrollToItem<Exams.Item>(item => item.Name == examName);
            ScrollToAndClick(FindRow<Exams.Item>(examName).Find("menu")!.GetRequired<Button>());
            WaitUntilIdle();
            ClickButton(menuEntry);
        }
        ExamState CurrentState() => FindList<Exams.Item>().Items.First(item => item.Name == examName).Exam.State;
        ChooseFromMenu("ExamTakeBack");
        ClickAndLoseReply("ExamStatus_NotActive", nextButtonName: "Cancel");
        // CurrentState reads the program's list, not the database, so the list is opened anew to
        // learn what the lost reply would have told.
        ClickButton("BackBtn");
        ClickButton("Exams");
        Assert.Equal(ExamState.Stopped, CurrentState());
        ChooseFromMenu("ExamSwitchOn");
        Assert.Equal(ExamState.Running, CurrentState());
        // This stop looks just like the one whose reply was lost, but it is a new request: taken
        // for a repeat, it would leave the exam Running.
        ChooseFromMenu("ExamTakeBack");
        ClickButton("ExamStatus_NotActive");
        Assert.Equal(ExamState.Stopped, CurrentState());
        ChooseFromMenu("ExamSwitchOn");
        Assert.Equal(ExamState.Running, CurrentState());
    }
}
