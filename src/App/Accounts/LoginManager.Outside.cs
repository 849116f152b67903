namespace Vantoq.App;

// Families can sign in through Facebook or Apple. They type no password then, so what is remembered is their session.
public sealed partial class LoginManager
{
    public void FBLogin() => OutsideWay.Go(OutsideKind.Facebook, proof => SignInThrough(OutsideKind.Facebook, "", proof));

    public void SignInWithApple() => OutsideWay.Go(OutsideKind.Apple, proof => SignInThrough(OutsideKind.Apple, "", proof));

    /// <param name="id">The user's id at the service, to go on with the last session. Empty where the service has just sent a proof.</param>
    void SignInThrough(OutsideKind service, string id, OutsideProof? proof = null) =>
        panel.Send(
            told =>
            {
                if (service == OutsideKind.Facebook)
                    AS_MySQLFieldMethods.TryToFBLogin(id, "", "", told, proof: proof);
                else
                    AS_Login.TryToAppleIDLogin(id, "", "", told, proof: proof);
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

    void Arrive(OutsideKind service, string[] fields)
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
