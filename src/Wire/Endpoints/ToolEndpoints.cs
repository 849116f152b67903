namespace Vantoq.Wire;

/// <summary>For those who look after the stock of questions and the schools' data.</summary>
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
        PupilsToMend = new("getnewstudentsdatatofix", "classid"),
        AllSchoolData = new("getallschooldata", "schoolid");
}
