using System.Security.Cryptography;

namespace Vantoq.Server;

/// <summary>Scripts for the questions of exams: those that can be asked, those that the teacher has chosen, and those that a pupil gets.</summary>
static class ExamQuestions
{
    public static readonly Script[] Scripts =
    [
        new(ExamEndpoints.QuestionsOfLessons, AllowedCallers.SchoolStaff, GetQuestionsOfLessons),
        new(ExamEndpoints.Sections, ExamRights.CanManage, GetSections),
        new(ExamEndpoints.SuggestQuestions, AllowedCallers.SchoolStaff, SuggestQuestions),
        new(ExamEndpoints.AttemptQuestions, AllowedCallers.SignedIn, GetQuestionsOfAttempt),
        new(ExamEndpoints.Lessons, ExamsOfPupils.AboutVisibleExam(r => r.NumberOf("examID")), GetLessonsOfExam),
    ];

    /// <summary>Returns the skills, difficulties and questions of lessons. The third column is -1 for a skill and -2 for a difficulty.</summary>
    static Reply GetQuestionsOfLessons(Request r)
    {
        var lessonIds = r.NumberListOf("LessonsID");
        var skills = r.Db.Query(
            $"""
            SELECT id, replace({r.LocalisedName($"skills")}, '!', ' '), -1 FROM skills
            WHERE id IN (SELECT skill_id FROM questions WHERE lesson_id IN {lessonIds}) ORDER BY id
            """
        );
        var difficulties = r.Db.Query($"SELECT id, {r.LocalisedName($"mastery_levels")}, -2 FROM mastery_levels ORDER BY id");
        var questions = r.Db.Query(
            $"""
            SELECT q.number, q.lesson_id, q.difficulty, q.skill_id, l.name_key, u.grade
            FROM questions q JOIN lessons l ON l.id = q.lesson_id JOIN units u ON u.id = l.unit_id
            WHERE q.published = 1 AND q.lesson_id IN {lessonIds} ORDER BY u.grade, u.number, l.number, q.id
            """
        );
        return new Reply().AddRows(skills).AddRows(difficulties).AddRows(questions);
    }

    static Reply GetSections(Request r) =>
        r.Db.Query(
            $"""
            SELECT s.section_no, s.name, iif(q.id, -1, ''), iif(q.id, -1, ''), coalesce(q.number, ''), coalesce(q.mark, ''), iif(q.id, s.section_no, ''),
                coalesce(q.position, ''), coalesce(q.drawn_values, ''), coalesce(q.methods, '')
            FROM exam_sections s LEFT JOIN exam_questions q ON q.exam_id = s.exam_id AND q.section_no = s.section_no
            WHERE s.exam_id = {r.NumberOf("ExamID")} ORDER BY s.position, q.position, q.id
            """
        );

    /// <summary>
    /// Returns questions that a pupil could get in an exam. If the field "IsExecuting" is 1, the teacher tries the exam out, otherwise the teacher
    /// chooses from these questions.
    /// </summary>
    static Reply SuggestQuestions(Request r)
    {
        var storedExam = r.TextOf("examID") != "" ? Exams.FindRequestedExam(r, "examID") : null;
        if (storedExam != null)
            ExamRights.Enforce(r, storedExam.Id, ExamAccessLevel.Manage);
        var (settings, type) =
            storedExam != null ? (storedExam.Settings, storedExam.Type) : ParseSelectionSettings(r.TextOf("settings"), r.TextOf("marks"));
        var questions =
            storedExam != null
                ? ExamQuestionPool.SelectQuestions(r.Db, storedExam, Random.Shared)
                : new ExamQuestionSelector(settings, Random.Shared, Random.Shared.Next()).SelectRandomly(
                    ExamQuestionPool.FindAvailableQuestions(r.Db, r.NumberListOf("lessonsIDs"), type)
                );
        return r.TextOf("IsExecuting") == "1"
            ? FormatQuestions(questions)
            : GetDescribedQuestions(r, questions.DistinctBy(question => question.QuestionId));
    }

    /// <summary>
    /// Reads the settings for selecting random questions, and the settings for marks. The last of the thirteen values is 1 for homework.
    /// </summary>
    static (ExamSettings, ExamType) ParseSelectionSettings(string selectionSettings, string marks)
    {
        var values = selectionSettings.Split(',');
        if (values.Length != 13)
            throw new FormatException("A draw follows thirteen settings.");
        var settings = ExamSettings.Default.Values.Select(value => $"{value}").ToArray();
        var markTexts = marks.Split(',', StringSplitOptions.RemoveEmptyEntries);
        foreach (var (value, option) in values.Zip(ExamSettings.DrawingOptions).Concat(markTexts.Zip(ExamSettings.MarkOptions)))
            settings[(int)option] = value;
        return (ExamSettings.Parse(settings), values[12] == "1" ? ExamType.HomeWork : ExamType.Normal);
    }

    /// <summary>
    /// Returns questions with the names of their lesson, skill and difficulty, in the columns of <see cref="SuggestedQuestionRow"/>.
    /// </summary>
    static Reply GetDescribedQuestions(Request r, IEnumerable<ExamQuestion> questions)
    {
        var reply = new Reply();
        foreach (var question in questions)
            reply.AddRows(
                r.Db.Query(
                    $"""
                    SELECT -1, -1, q.number, {question.Mark}, 1, l.id, l.name_key, q.skill_id, replace({r.LocalisedName($"s")}, '!', ' '),
                        q.difficulty, {r.LocalisedName($"m")}, u.grade
                    FROM questions q JOIN lessons l ON l.id = q.lesson_id JOIN units u ON u.id = l.unit_id JOIN mastery_levels m ON m.id = q.difficulty LEFT JOIN skills s ON s.id = q.skill_id
                    WHERE q.number = {question.QuestionId} AND q.skill_id IS {question.SkillId} LIMIT 1
                    """
                )
            );
        return reply;
    }

    /// <summary>
    /// Returns the questions of the caller's open attempt. Each row ends with the attempt's id and the key for the copy on the pupil's computer.
    /// </summary>
    static Reply GetQuestionsOfAttempt(Request r)
    {
        var attempts = ExamsOfPupils.AttemptsOfCaller(r, r.NumberOf("examId"));
        var questions = attempts.GetQuestions(Random.Shared, key: RandomNumberGenerator.GetHexString(32));
        return FormatQuestions(questions, attempts.NewestAttemptId, attempts.NewestAttemptKey);
    }

    /// <summary>Returns questions in the columns of <see cref="AskedQuestionRow"/>.</summary>
    static Reply FormatQuestions(IEnumerable<ExamQuestion> questions, params object?[] attemptColumns)
    {
        var reply = new Reply();
        foreach (var question in questions)
            reply.AddRow([
                "-",
                question.QuestionId,
                (int)question.Difficulty,
                "-",
                question.Mark,
                question.DrawnValues == "" ? "NULL" : question.DrawnValues,
                question.AnswerMethods == "" ? "NULL" : question.AnswerMethods,
                .. attemptColumns,
            ]);
        return reply;
    }

    static Reply GetLessonsOfExam(Request r) =>
        r.Db.Query(
            $"""
            SELECT id, name_key, bundle_file IS NOT NULL, bundle_version, bundle_forced, coalesce({r.FilesUrl} || bundle_file, '-')
            FROM lessons WHERE id IN (SELECT lesson_id FROM exam_lessons WHERE exam_id = {r.NumberOf("examID")}) ORDER BY id
            """
        );
}
