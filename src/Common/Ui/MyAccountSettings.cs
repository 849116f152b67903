namespace Vantoq.Common;

/// <summary>The way out of an account.</summary>
public static class MyAccountSettings
{
    /// <summary>Why somebody was led back to the login; it says so when it opens.</summary>
    public static string WhyLeft { get; set; } = "";

    /// <summary>Back to the login, which can say why. Name and password stay in its form, if they were to be remembered.</summary>
    public static void LogOut(string why = "")
    {
        Session.End();
        SignedIn.Forget();
        LastLogin.DontRepeat();
        WhyLeft = why;
        Screens.Open(Screens.SignIn);
    }
}
