namespace Vantoq.Wire;

/// <summary>The server's scripts for saving the results of practices and for reading them later.</summary>
public static class PracticeEndpoints
{
    public static readonly Endpoint Save = new("addexerciseresult", "masterVals detailsVals lessonIDs Accid attempt", writes: true),
        PracticesOfLesson = new("getexerciseresresult", "lessonid stdid type grade"),
        PreparationResults = new("GetPrepareExerciseResults", "lessonid stdid type grade resultLessonID"),
        Answers = new("getExerciseDetails", "exerciseID devicetype");
}
