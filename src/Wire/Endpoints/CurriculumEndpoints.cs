namespace Vantoq.Wire;

/// <summary>The server's scripts about units, lessons and skills, and about the lessons that a school has closed for its pupils.</summary>
public static class CurriculumEndpoints
{
    public static readonly Endpoint Units = new("getunit", "gardeid stdid MainAccountID token° isaccid countryid"),
        Lessons = new("getlesson-Custom", "unitid stdid gradeid MainAccountID countryid devicetype schoolID"),
        LessonsWithoutSchool = new("getlesson", "unitid stdid gradeid MainAccountID countryid"),
        UnitsWithLessons = new("getunitswithlesson-Custom", "GradeId"),
        LessonsOfSchool = new("GetSchoolUnitsWithLessons-Custom", "accID schoolID"),
        CloseLessons = new("InsertClosedSchoolLessons", "schoolID lessons accID", writes: true),
        GradesOfLessons = new("getlessonsgrade", "lessonsIDs"),
        LessonArchives = new("getUnitLessonsForBundleDownload", "gradeid devicetype lessonsIds isEditExam"),
        Skills = new("GetStudentSkillsCategories", "gardeid stdid"),
        SkillMark = new("getCategorySkills", "SkillCatID StdID");
}
