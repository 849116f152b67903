namespace Vantoq.Common;

/// <summary>Signs the user out.</summary>
public static class MyAccountSettings
{
    /// <summary>The term of a message that the login screen shows when it opens, such as why the user was signed out. Empty for none.</summary>
    public static string LogoutReasonTerm { get; set; } = "";

    /// <summary>Signs the user out and opens the login screen, which shows the reason if there is one.</summary>
    public static void LogOut(string reasonTerm = "")
    {
        Session.SignOut();
        CurrentUser.Clear();
        LastLogin.DisableAutomaticLogin();
        LogoutReasonTerm = reasonTerm;
        Screens.Open(Screens.SignIn);
    }
}
