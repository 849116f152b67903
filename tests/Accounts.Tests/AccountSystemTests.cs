using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

public sealed class AccountSystemTests() : SchoolScreens("accounts")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_account_is_made_and_used_without_a_school(bool arabic)
    {
        Speak(arabic);
        Start(Screens.AccountSystem);
        var canvas = stage.Find<AS_CanvasUI>()!;
        Click("Register");
        window.Until(() => canvas.loginState == AS_LoginState.Registering);
        Assert.Equal(
            ["username", "password", "Confirm Password", "email", "Confirm Email", "acctype", "country"],
            canvas.registrationFieldsContainer.All<InputField>().Select(field => field.Name)
        );
        Write("username", "mona_7");
        Write("password", "oak 7");
        Write("Confirm Password", "oak");
        Write("email", "m@home.example");
        Write("Confirm Email", "m@home.example");
        Write("acctype", "1");
        Write("country", "1");
        Click("RegisterNow", "differing");
        Assert.Equal(Terms.Get("ChangePassword_NotMatch"), Message);
        Write("Confirm Password", "oak 7");
        Click("RegisterNow");
        window.Until(() => canvas.loginState == AS_LoginState.LoginPrompt);
        Assert.Equal(Terms.Get("New account registered successfully!"), Message);

        Write("username", "mona_7");
        Write("password", "oak");
        Click("LogIn", "wrong");
        window.Until(() => Message == Terms.Get("Error: Invalid Password"));
        Write("password", "oak 7");
        Click("LogIn");
        window.Until(() => stage.Root.Find("Save") != null);
        Write("name", "Patience");
        Write("number", "120");
        Click("Save", "account");
        window.Until(() => stage.Root.All<Text>().Any(text => text.Value == Terms.Get("Your info was successfully uploaded!")));
        Click("LogOut");
        Assert.Equal(AS_LoginState.LoginPrompt, canvas.loginState);

        Click("LogIn");
        window.Until(() => canvas.accountManagementGUI.accountInfo.customInfo!.stats[^1] is { name: "Patience", value: 100 });
    }

    string Message => stage.Root.All<MessageLine>(shownOnly: true).Single().Object.Need<Text>().Value;
}
