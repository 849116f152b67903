namespace Vantoq.App;

// Families can sign in through Facebook or Apple. They type no password then, so what is remembered is their session.
public sealed partial class LoginManager
{
    public void FBLogin() => BrowserLogin.Go(LoginProvider.Facebook, proof => SignInThrough(LoginProvider.Facebook, "", proof));

    public void SignInWithApple() => BrowserLogin.Go(LoginProvider.Apple, proof => SignInThrough(LoginProvider.Apple, "", proof));

    /// <param name="id">The user's id at the service, to go on with the last session. Empty where the service has just sent a proof.</param>
    void SignInThrough(LoginProvider service, string id, LoginProof? proof = null) =>
        panel.Send(
            callback =>
            {
                if (service == LoginProvider.Facebook)
                    AS_MySQLFieldMethods.TryToFBLogin(id, "", "", callback, proof: proof);
                else
                    AS_Login.TryToAppleIDLogin(id, "", "", callback, proof: proof);
            },
            row => Arrive(service, row.Split(Separators.Field)),
            refused: message =>
            {
                if (proof != null || !Refusals.IsFinal(message))
                    return false;
                Session.End();
                LastLogin.Delete();
                Say("SessionEnded");
                return true;
            }
        );

    void Arrive(LoginProvider service, string[] fields)
    {
        var (id, account) = (fields[0], fields[1]);
        SignedIn.Forget();
        typed = null;
        if (RememberMe.remember)
            LastLogin.Keep(service, id, Session.Id);
        else
            LastLogin.Delete();
        (username, password) = ("", "");
        (SignedIn.TypeNumber, SignedIn.PupilId) = (NumberText.Of((int)AccountType.Family), account);
        tryToDownloadAccountInfo(int.Parse(account, NumberText.Culture));
    }
}
