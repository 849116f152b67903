namespace Vantoq.Wire;

/// <summary>Where notes to the makers go, by the names that requests use: notes in general, and those about one question.</summary>
public static class NoteTables
{
    public const string General = "support",
        GeneralColumns = "accid,name,phonenumber,email,msg";
    public const string Questions = "questionsupport",
        QuestionColumns = GeneralColumns + ",qusnumber,qusstate,qusvariables,qusanswertype,createddate";
}
