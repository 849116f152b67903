namespace Vantoq.Wire;

/// <summary>Results of practising, and what can be read about them later.</summary>
public static class PracticeEndpoints
{
    public static readonly Endpoint Save = new("addexerciseresult", "masterVals detailsVals lessonIDs Accid attempt", writes: true),
        OfLesson = new("getexerciseresresult", "lessonid stdid type grade"),
        Preparation = new("GetPrepareExerciseResults", "lessonid stdid type grade resultLessonID"),
        Answers = new("getExerciseDetails", "exerciseID devicetype");
}
