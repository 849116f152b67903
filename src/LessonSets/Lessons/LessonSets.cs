/*
 * Joins the units' arrays into one list, which LessonsGeneralMgr indexes by lesson id and
 * MainOrvyCombined passes to TakeForms.
 */
namespace Vantoq.Stock;

/// <summary>The lessons' questions, a file for each unit, by grade, unit and lesson.</summary>
static partial class LessonSets
{
    /// <summary>
    /// A unit that is not spread here is unknown to both readers. Lesson ids must be unique, as
    /// ToDictionary throws on a duplicate, and a search by question number takes the first matching
    /// lesson. Each read builds the arrays again.
    /// </summary>
    public static LessonSet[] All =>
    [
        .. Grade2Unit1, .. Grade2Unit2, .. Grade2Unit3, .. Grade2Unit4, .. Grade2Unit5, .. Grade2Unit6, .. Grade2Unit7, .. Grade2Unit8, .. Grade2Unit9,
        .. Grade2Unit10, .. Grade3Unit1, .. Grade3Unit2, .. Grade3Unit3, .. Grade3Unit4, .. Grade3Unit5, .. Grade3Unit6, .. Grade3Unit7, .. Grade3Unit8,
        .. Grade3Unit9, .. Grade3Unit10, .. Grade3Unit11, .. Grade3Unit12, .. Grade4Unit1, .. Grade4Unit2, .. Grade4Unit3, .. Grade4Unit4, .. Grade4Unit5,
        .. Grade4Unit6, .. Grade4Unit7, .. Grade4Unit8, .. Grade4Unit9, .. Grade4Unit10, .. Grade5Unit1, .. Grade5Unit2, .. Grade5Unit3, .. Grade5Unit4,
        .. Grade5Unit5, .. Grade5Unit6, .. Grade5Unit7, .. Grade5Unit8, .. Grade5Unit9, .. Grade5Unit10, .. Grade5Unit11, .. Grade6Unit1, .. Grade6Unit2,
        .. Grade6Unit3, .. Grade6Unit4, .. Grade6Unit5, .. Grade6Unit6, .. Grade6Unit7, .. Grade6Unit8,
    ];
}
