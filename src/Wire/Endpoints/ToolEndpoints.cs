namespace Vantoq.Wire;

/// <summary>The server's scripts for the staff who maintain the questions and the schools' data.</summary>
public static class ToolEndpoints
{
    public static readonly Endpoint QuestionsForBundles = new("getQusForBundle"),
        AllQuestions = new("getallquestions"),
        CheckQuestions = new("CheckQuestion"),
        AddQuestion = new("addqustodatabase", "LessonID QusID IsPublished Difficulty", writes: true),
        FindQuestion = new("addQusIDToDB", "qusId"),
        PublishQuestion = new("editQusPublish", "lessonid qusId isPublished", writes: true),
        PublishQuestionWithDifficulty = new("editQusPublishWithDifficulty", "lessonid qusId isPublished difficulty", writes: true),
        ChangeDifficulty = new("changequsdiff", "qusID diffID", writes: true),
        PupilsToRepair = new("getnewstudentsdatatofix", "classid"),
        AllSchoolData = new("getallschooldata", "schoolid");
}
