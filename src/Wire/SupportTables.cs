namespace Vantoq.Wire;

/// <summary>Where messages for support go, by the names that requests use: messages in general, and those about one question.</summary>
public static class SupportTables
{
    public const string General = "support",
        GeneralColumns = "accid,name,phonenumber,email,msg";
    public const string Questions = "questionsupport",
        QuestionColumns = GeneralColumns + ",qusnumber,qusstate,qusvariables,qusanswertype,createddate";
}
