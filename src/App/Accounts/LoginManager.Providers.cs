namespace Vantoq.App;

// This part signs families in through Facebook or Apple. Such users type no password in this program, so their session is remembered instead.
public sealed partial class LoginManager
{
    public void FBLogin() => BrowserLogin.Start(LoginProvider.Facebook, proof => SignInWithProvider(LoginProvider.Facebook, "", proof));

    public void SignInWithApple() => BrowserLogin.Start(LoginProvider.Apple, proof => SignInWithProvider(LoginProvider.Apple, "", proof));

    /// <param name="providerUserId">The user's id at the provider, to continue the last session. Empty if the provider has just sent a proof.</param>
    void SignInWithProvider(LoginProvider provider, string providerUserId, LoginProof? proof = null) =>
        panel.Send(
            callback =>
            {
                if (provider == LoginProvider.Facebook)
                    AS_MySQLFieldMethods.TryToFBLogin(providerUserId, "", "", callback, proof: proof);
                else
                    AS_Login.TryToAppleIDLogin(providerUserId, "", "", callback, proof: proof);
            },
            reply => FinishProviderSignIn(provider, reply.Split(Separators.Field)),
            handleRefusal: message =>
            {
                if (proof != null || !RefusalTexts.IsPermanent(message))
                    return false;
                Session.SignOut();
                LastLogin.Delete();
                ShowMessage("SessionEnded");
                return true;
            }
        );

    void FinishProviderSignIn(LoginProvider provider, string[] fields)
    {
        var (providerUserId, accountId) = (fields[0], fields[1]);
        CurrentUser.Clear();
        typedForm = null;
        if (RememberMe.remember)
            LastLogin.Save(provider, providerUserId, Session.Token);
        else
            LastLogin.Delete();
        (username, password) = ("", "");
        (CurrentUser.AccountTypeNumber, CurrentUser.PupilId) = (NumberText.Format((int)AccountType.Family), accountId);
        tryToDownloadAccountInfo(int.Parse(accountId, NumberText.Culture));
    }
}
