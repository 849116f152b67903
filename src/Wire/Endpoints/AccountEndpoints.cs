namespace Vantoq.Wire;

/// <summary>The server's scripts for reading and changing one's own account, and for resetting the passwords of others.</summary>
public static class AccountEndpoints
{
    public static readonly Endpoint Information = new("getaccountinfo", "id"),
        ChangeInformation = new("setaccountinfo", "id info°", writes: true),
        SimilarAccounts = new("getsimilaraccounts", "fieldNameToCheck fieldValueToMatch fieldNameToReturn"),
        ChangePassword = new("changeaccountpassword", "id° oldPassword° newPassword° oldPassword2°", writes: true),
        ChangePasswordOfOther = new("changeaccountpasswordAdmin", "id newPassword°", writes: true),
        HasOwnPassword = new("isaccountordinaryorfacebook", "id"),
        AccountType = new("TryToGetType", "id"),
        CanUseSupportChat = new("isstudentorteacher", "id"),
        Role = new("getuserroleandpermission", "id"),
        Delete = new("deletAccount", "id", writes: true),
        CheckInternalPassword = new("CheckInternalPassword", "accid EncryptedPass° HashedPass°", writes: true, runsAgain: true),
        SetInternalPassword = new("setinternalpassword", "id° password°", writes: true),
        ChangePersonalData =
            new("setaccountdata", "id° displayname° username° password° email° phonenumber° country° internalpass° avatar°", writes: true),
        AddPasswordLogin =
            new(
                "OrdinaryLinking",
                "accid° username° password° email° displayname° internalpass° avatar° requireEmailActivation°",
                writes: true
            ),
        ResendConfirmationEmail = new("ResendVerificationEmail", "accid displayname email", writes: true),
        ChangeEmail = new("changeemail", "id email° password°", writes: true);
}
