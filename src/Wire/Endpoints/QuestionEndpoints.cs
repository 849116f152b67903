namespace Vantoq.Wire;

/// <summary>The server's scripts for the questions that an exercise can ask, and for their solutions.</summary>
public static class QuestionEndpoints
{
    public static readonly Endpoint QuestionsOfUnit = new("getunitqus", "unitid"),
        RevisionQuestions = new("getRevisionQus", "lessonsID"),
        PreparationQuestions = new("GetLessonPrepareQus", "qusIDs lessonID devicetype"),
        Solutions = new("GetQusSolutions", "qusIDs"),
        LogSolutionView = new("SolutionOfQuestionHistoryEvent", "StudentID QusID", writes: true);
}
