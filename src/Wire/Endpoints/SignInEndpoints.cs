namespace Vantoq.Wire;

/// <summary>The start of the program, the sign-in, and what a home screen asks first.</summary>
public static class SignInEndpoints
{
    public static readonly Endpoint ScriptsAddress = new("getdbinfo", "apkver"),
        NewestVersion = new("versioncheck2", "devicetype"),
        SignIn = new("checklogin", "username° passwordHashed° passwordEncrypted°", writes: true, repeats: true),
        SignOut = new("signout", writes: true, repeats: true),
        Register = new("register", "newAccountInfo° requireEmailActivation°", writes: true),
        RegistrationForm = new("getregistrationform"),
        ResetPassword = new("requestpasswordreset", "email", writes: true),
        ResetInternalPassword = new("requestinternalpasswordreset", "email", writes: true),
        PupilInformation = new("getstudentinfo", "stdID AccountType apkver platform"),
        SchoolFeatures = new("tryToSchoolsFeatures", "schoolid"),
        LinkedService = new("CheckIfConnectedToFacebook", "apkver accid platform"),
        KeepPushToken = new("AddNotificationTokenForUser", "accid isaccid token°", writes: true),
        SendPushMessages = new("sendNotification");

    /// <summary>Sign-in through Facebook or Apple. The server's code and the program's secret prove together who it is; an id alone proves nothing.</summary>
    public static readonly Endpoint FacebookSignIn =
            new("FBLogin", "fbUserId° fbUserEmail° displayName° code° secret°", writes: true, repeats: true),
        AppleSignIn = new("AppleLogin", "appleUserId° appleUserDisplayName° appleUserEmail° code° secret°", writes: true, repeats: true),
        LinkFacebook = new("FBLinking", "fbUserId° accid° type° code° secret°", writes: true);
}
