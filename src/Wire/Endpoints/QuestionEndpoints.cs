namespace Vantoq.Wire;

/// <summary>Which questions an exercise draws from, and their solutions.</summary>
public static class QuestionEndpoints
{
    public static readonly Endpoint OfUnit = new("getunitqus", "unitid"),
        ForRevision = new("getRevisionQus", "lessonsID"),
        ForPreparation = new("GetLessonPrepareQus", "qusIDs lessonID devicetype"),
        Solutions = new("GetQusSolutions", "qusIDs"),
        NoteSolutionView = new("SolutionOfQuestionHistoryEvent", "StudentID QusID", writes: true);
}
