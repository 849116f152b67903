namespace Vantoq.Wire;

/// <summary>What people read and change about their own accounts, and the passwords that staff resets.</summary>
public static class AccountEndpoints
{
    public static readonly Endpoint Information = new("getaccountinfo", "id"),
        ChangeInformation = new("setaccountinfo", "id info°", writes: true),
        Similar = new("getsimilaraccounts", "fieldNameToCheck fieldValueToMatch fieldNameToReturn"),
        ChangePassword = new("changeaccountpassword", "id° oldPassword° newPassword° oldPassword2°", writes: true),
        ChangePasswordOfOther = new("changeaccountpasswordAdmin", "id newPassword°", writes: true),
        OrdinaryOrLinked = new("isaccountordinaryorfacebook", "id"),
        Type = new("TryToGetType", "id"),
        MayChat = new("isstudentorteacher", "id"),
        Role = new("getuserroleandpermission", "id"),
        Delete = new("deletAccount", "id", writes: true),
        CheckInternalPassword = new("CheckInternalPassword", "accid EncryptedPass° HashedPass°", writes: true, repeats: true),
        SetInternalPassword = new("setinternalpassword", "id° password°", writes: true),
        ChangeData =
            new("setaccountdata", "id° displayname° username° password° email° phonenumber° country° internalpass° avatar°", writes: true),
        GiveLogin =
            new(
                "OrdinaryLinking",
                "accid° username° password° email° displayname° internalpass° avatar° requireEmailActivation°",
                writes: true
            ),
        ConfirmEmail = new("ResendVerificationEmail", "accid displayname email", writes: true),
        ChangeEmail = new("changeemail", "id email° password°", writes: true);
}
