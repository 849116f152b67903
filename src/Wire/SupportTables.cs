namespace Vantoq.Wire;

/// <summary>The names of the tables with messages for support: one for messages in general, one for messages about a question.</summary>
public static class SupportTables
{
    public const string GeneralTable = "support",
        GeneralColumns = "accid,name,phonenumber,email,msg";
    public const string QuestionTable = "questionsupport",
        QuestionColumns = GeneralColumns + ",qusnumber,qusstate,qusvariables,qusanswertype,createddate";
}
