/*
 * Takes one new account through its whole life on the account screen, once in each language: a
 * refused registration, a successful one, a refused login, a login, a change of the account's
 * data, a logout and a second login. The steps form a chain, because each relies on the account
 * and the screen that the step before has left.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

public sealed class AccountSystemTests() : SchoolScreenTest("accounts")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_account_can_be_registered_and_used_without_a_school(bool isArabic)
    {
        SetLanguage(isArabic);
        StartProgramAt(Screens.AccountSystem);
        var canvas = stage.Find<AS_CanvasUI>()!;
        ClickButton("Register");
        window.WaitUntil(() => canvas.loginState == AS_LoginState.Registering);
        Assert.Equal(
            ["username", "password", "Confirm Password", "email", "Confirm Email", "acctype", "country"],
            canvas.registrationFieldsContainer.FindAll<InputField>().Select(field => field.Name)
        );
        EnterText("username", "mona_7");
        EnterText("password", "oak tree");
        EnterText("Confirm Password", "oak");
        EnterText("email", "m@home.example");
        EnterText("Confirm Email", "m@home.example");
        EnterText("acctype", "1");
        EnterText("country", "1");
        ClickButton("RegisterNow", "differing");
        Assert.Equal(Terms.Get("ChangePassword_NotMatch"), ShownMessage);
        // Only the repeated password is typed again, so the refused registration must have kept
        // the other entries.
        EnterText("Confirm Password", "oak tree");
        ClickButton("RegisterNow");
        window.WaitUntil(() => canvas.loginState == AS_LoginState.LoginPrompt);
        Assert.Equal(Terms.Get("New account registered successfully!"), ShownMessage);

        EnterText("username", "mona_7");
        EnterText("password", "oak");
        ClickButton("LogIn", "wrong");
        window.WaitUntil(() => ShownMessage == Terms.Get("Error: Invalid Password"));
        EnterText("password", "oak tree");
        ClickButton("LogIn");
        window.WaitUntil(() => stage.Root.Find("Save") != null);
        EnterText("name", "Patience");
        EnterText("number", "120");
        ClickButton("Save", "account");
        window.WaitUntil(() => stage.Root.FindAll<Text>().Any(text => text.Value == Terms.Get("Your info was successfully uploaded!")));
        ClickButton("LogOut");
        Assert.Equal(AS_LoginState.LoginPrompt, canvas.loginState);

        // Nothing is typed before this login, so the name and password of the first one must still
        // be at hand.
        ClickButton("LogIn");
        // the entered 120 was stored as 100, the highest allowed value
        window.WaitUntil(() => canvas.accountManagementGUI.accountInfo.customInfo!.stats[^1] is { name: "Patience", value: 100 });
    }

    /// <summary>
    /// Single throws unless exactly one message line is shown, so each read also checks that
    /// messages don't pile up.
    /// </summary>
    string ShownMessage => stage.Root.FindAll<MessageLine>(shownOnly: true).Single().Owner.GetRequired<Text>().Value;
}
