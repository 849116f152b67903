namespace Vantoq.Wire;

/// <summary>The server's scripts for starting the program, signing in, and loading a home screen.</summary>
public static class SignInEndpoints
{
    public static readonly Endpoint ScriptsAddress = new("getdbinfo", "apkver"),
        NewestVersion = new("versioncheck2", "devicetype"),
        SignIn = new("checklogin", "username° passwordHashed° passwordEncrypted°", writes: true, runsAgain: true),
        SignOut = new("signout", writes: true, runsAgain: true),
        Register = new("register", "newAccountInfo° requireEmailActivation°", writes: true),
        RegistrationForm = new("getregistrationform"),
        ResetPassword = new("requestpasswordreset", "email", writes: true),
        ResetInternalPassword = new("requestinternalpasswordreset", "email", writes: true),
        PupilInformation = new("getstudentinfo", "stdID AccountType apkver platform"),
        SchoolFeatures = new("tryToSchoolsFeatures", "schoolid"),
        LinkedService = new("CheckIfConnectedToFacebook", "apkver accid platform"),
        SavePushToken = new("AddNotificationTokenForUser", "accid isaccid token°", writes: true),
        SendPushMessages = new("sendNotification");

    /// <summary>Signing in through Facebook or Apple. The code from the server and the program's secret together prove the user's identity.</summary>
    public static readonly Endpoint FacebookSignIn =
            new("FBLogin", "fbUserId° fbUserEmail° displayName° code° secret°", writes: true, runsAgain: true),
        AppleSignIn = new("AppleLogin", "appleUserId° appleUserDisplayName° appleUserEmail° code° secret°", writes: true, runsAgain: true),
        LinkFacebook = new("FBLinking", "fbUserId° accid° type° code° secret°", writes: true);
}
