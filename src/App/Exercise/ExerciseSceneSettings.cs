namespace Vantoq.App;

/// <summary>What a screen asks of the exercise scene before it opens it.</summary>
public sealed class ExerciseSceneSettings
{
    public int numberOfExerciseQuestions;
    /// <summary>Replays a stored practice.</summary>
    public bool showReport;
    public bool isUnitQus, isRevisionExam;
    public float startExcSeconds, startExcMinutes;
    public bool QATest;
    public bool lessonPrepareExercise_OneLesson, lessonPrepareExercise_ManyLesson;

    public ExerciseSceneSettings() => setDefaultSettings();

    public void setDefaultSettings()
    {
        numberOfExerciseQuestions = 10;
        (startExcSeconds, startExcMinutes) = (0, 0);
        showReport = isUnitQus = isRevisionExam = QATest = lessonPrepareExercise_OneLesson = lessonPrepareExercise_ManyLesson = false;
    }
}
