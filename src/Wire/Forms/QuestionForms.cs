/*
 * Declares each form once, as its name and then its field names, separated by spaces.
 */
namespace Vantoq.Wire;

/// <summary>Which questions an exercise draws from, and their solutions.</summary>
public static class QuestionForms
{
    /// <summary>
    /// Only NoteSolutionView sets writes; the others keep that parameter's default.
    /// </summary>
    public static readonly Form OfUnit = new("getunitqus", "unitid"),
        ForRevision = new("getRevisionQus", "lessonsID"),
        ForPreparation = new("GetLessonPrepareQus", "qusIDs lessonID devicetype"),
        Solutions = new("GetQusSolutions", "qusIDs"),
        NoteSolutionView = new("SolutionOfQuestionHistoryEvent", "StudentID QusID", writes: true);
}
