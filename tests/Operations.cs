/*
 * Lists the program's requests as data, each with the script and the posted text that are expected
 * and a call that should produce them. All builds the entries one by one while a caller enumerates
 * it, and ends with those of OfExams. Nothing is sent until the caller runs an entry's Call with a
 * callback for the reply. Where the arguments and the posted text differ, the entry records what
 * the called method does itself: it cuts commas, encrypts, reorders or adds fixed values. Changing
 * such a method means changing its entry, down to the order of the fields.
 */
using Vantoq.App;
using Vantoq.Wire;

namespace Vantoq.Tests;

/// <summary>A request of the program: to which script it goes, what it posts, in order ("°": escaped once), and the call that sends it.</summary>
public sealed record Operation(string Script, string Fields, Action<Action<string>> Call)
{
    /// <summary>All of them, as somebody sends them about a pupil, a teacher and a school.</summary>
    public static IEnumerable<Operation> All(AS_AccountInfo me, string pupil, string teacher, string school)
    {
        // Plus, slash and equals signs have a meaning of their own in posted forms, so a value
        // that is escaped wrongly doesn't arrive as it was. Methods that take the cipher post it
        // unchanged, while those that take a plain password encrypt it first.
        const string cipher = "v+/=", answer = "58,'2!7!1','a+b','9',False,1";
        // The account's id must be a number, because some calls below parse it as an int. The note
        // and the result are whole lists of values that travel as one field, with their quotes and
        // commas.
        var (account, note, result) = (me["id"]!, "3,'n+','07','null','x+'", $"{pupil},0,1,0,1,'03:09',null,1,4,null");
        // One list is shared by the entries, as the place for replies. No entry here reads it.
        List<List<string>> rows = [];

        // An empty condition is still posted, as a field without a value. This script and the next
        // two appear again further down, called by other methods, so a script's name doesn't
        // identify an entry.
        yield return new("generalget", "tableName=t+&columns=c+&cond=", told => GeneralModel.generalGet(me, "t+", "c+", "", rows, told));
        // The quotes belong to the value: the caller has to put them around texts, and numbers go
        // without them, as in the next entry.
        yield return new("generaladd", "tableName=t+&columns=c+&vals='x+'", told => GeneralModel.generalAdd(me, "t+", "c+", "'x+'", told));
        yield return new("generaledit", "tableName=t+&id=9&columns=c+&vals=1", told => GeneralModel.generalEdit(me, "t+", "9", "c+", "1", told));
        yield return new("generaldelete", "tableName=t+&id=9", told => GeneralModel.generalDelete(me, "t+", "9", told));
        // The device type isn't an argument. The method adds it, as several others below do.
        yield return new("versioncheck2", "devicetype=android", told => VersionController.TryToGetVersionNum(me, rows, told));
        yield return new("getnewstudentsdatatofix", "classid=7", told => StudentsController.TryToGetStudentNeedsFix("7", rows, told));
        yield return new("getallschooldata", $"schoolid={school}", told => StudentsController.TryToGetAllSchoolData(school, rows, told));
        yield return new("getQusForBundle", "", told => QusController.TryToGetQusForBundle(me, rows, told));
        yield return new("getExerciseDetails", "exerciseID=7&devicetype=android", told => ExerciseController.TryToGetExerciseDetalis(me, "7", rows, told));

        // The last part of the arguments is posted in another order: the address comes first in
        // the call and last in the fields.
        yield return new("sendNote", $"tableName=support&columns={NoteTables.GeneralColumns}&vals={note}&supportEmail=s+@b.jo",
            told => AS_MySQLFieldMethods.TryToAddNoteInfo(me, "s+@b.jo", NoteTables.General, NoteTables.GeneralColumns, note, told));
        // Takes the same values as the note before and four more for the question. The word "null"
        // is posted as text when there is no address.
        yield return new("sendNotequestionsupport", $"tableName=questionsupport&columns={NoteTables.QuestionColumns}&vals={note},9,1,'2','6'&supportEmail=null",
            told => AS_MySQLFieldMethods.TryToAddNoteInformtion(me, "null", NoteTables.Questions, NoteTables.QuestionColumns, note + ",9,1,'2','6'", told));
        // The account passed here is empty, so the posted id can come only from the number next to
        // it.
        yield return new("getaccountinfo", $"id={account}", told => AS_MySQLFieldMethods.TryToDownload(new(), int.Parse(account), told));
        // Encrypted here for the expected text and once more inside the calls, so the two agree
        // only as long as Encrypt gives the same result for the same input.
        var password = AesEncryption.Encrypt("1234");
        // The old password is posted twice, first hashed and then encrypted. As the old and the
        // new password are both "1234" here, one encrypted text stands in both places.
        yield return new("changeaccountpassword", $"id°={account}&oldPassword°={AS_Methods.Hash("1234")}&newPassword°={password}&oldPassword2°={password}",
            told => AS_MySQLFieldMethods.TryToChangeAccountPassword(me, int.Parse(account), "1234", "1234", told));
        yield return new("deletAccount", $"id={account}", told => AS_MySQLFieldMethods.TryToDelet(me, account, told));
        // The call names the column to compare but not its value, so finding the 1 is left to the
        // method.
        yield return new("getsimilaraccounts", "fieldNameToCheck=country&fieldValueToMatch=1&fieldNameToReturn=id",
            told => AS_MySQLFieldMethods.TryToGetSimilar(me, "country", "id", [], told));
        // Unlike the change of one's own password, this one gets a password that is already
        // encrypted, and posts no old one.
        yield return new("changeaccountpasswordAdmin", $"id={pupil}&newPassword°={cipher}",
            told => AS_MySQLFieldMethods.TryToChangeAccountPasswordAdmin(me, pupil, cipher, told));
        yield return new("isaccountordinaryorfacebook", $"id={account}", told => AS_MySQLFieldMethods.TryToGetAccountType(me, int.Parse(account), told));
        yield return new("TryToGetType", $"id={account}", told => AS_MySQLFieldMethods.TryToGetType(me, int.Parse(account), told));
        yield return new("isstudentorteacher", $"id={account}", told => AS_MySQLFieldMethods.TryToGetAccountType2(me, int.Parse(account), told));
        yield return new("getuserroleandpermission", $"id={account}", told => AS_MySQLFieldMethods.TryToGetUserRoleAndPermission(me, account, rows, told));
        yield return new("getallquestions", "", told => AS_MySQLFieldMethods.TryToGetAllQuestions(me, rows, told));
        // The call passes id, name and address, but the address is posted before the name. The
        // entry for Apple below keeps the order of its arguments.
        yield return new("FBLogin", "fbUserId°=u+&fbUserEmail°=e+&displayName°=n+", told => AS_MySQLFieldMethods.TryToFBLogin("u+", "n+", "e+", told));
        yield return new("AppleLogin", "appleUserId°=u+&appleUserDisplayName°=n+&appleUserEmail°=e+",
            told => AS_Login.TryToAppleIDLogin("u+", "n+", "e+", told));
        // This request and the next post the same field to two different scripts, one for each
        // kind of password. Neither gets an account.
        yield return new("requestpasswordreset", "email=a+b@c.jo", told => AS_MySQLFieldMethods.TryToRecoverPassword("a+b@c.jo", told));
        yield return new("requestinternalpasswordreset", "email=a+b@c.jo", told => ObjectDictionaryMethods.TryToRecoverInternalPassword("a+b@c.jo", told));
        yield return new("getregistrationform", "", told => AS_MySQLFieldMethods.TryToDownloadRegistrationForm(new(), told));

        // Lists of ids may end in commas, which the method cuts off: "5,5,," is posted as "5,5".
        // An id that occurs twice stays twice.
        yield return new("SetActive", $"accid={teacher},{teacher}&isactive=0", told => ObjectDictionaryMethods.TryToSetActive(me, $"{teacher},{teacher},,", "0", told));
        yield return new("SetStudntActive", $"accid={pupil}&isactive=1", told => ObjectDictionaryMethods.SetStudntActive(me, pupil, "1", told));
        // Both lists lose their last comma, so "7," becomes "7".
        yield return new("ActivateStudentAccount", $"accid={pupil}&classID=7&isactive=1",
            told => ObjectDictionaryMethods.TryActivateStudentAccount(me, pupil + ",", "7,", "1", told));
        // A list of nothing but commas leaves an empty value, and the field is posted all the
        // same.
        yield return new("SetClassesActive", "Classid=&isactive=1", told => ObjectDictionaryMethods.SetClassesActive(me, ",,", "1", told));
        yield return new("getUser", $"accid={pupil}&accountType=1&schoolid={school}",
            told => ObjectDictionaryMethods.TryGetUser(me, pupil, 1, school, rows, told));
        yield return new("GetClasses", $"accountType=1&schoolid={school}", told => ObjectDictionaryMethods.TryGetClasses(me, 1, school, rows, told));
        yield return new("GetAllClasses", $"accountType=4&schoolid={school}", told => ObjectDictionaryMethods.TryGetAllClasses(me, 4, school, rows, told));
        yield return new("numberOfTeacher", $"accountType=4&schoolid={school}",
            told => ObjectDictionaryMethods.TryGetnumberOfTeacher(me, 4, school, rows, told));
        // Field names are expected letter for letter, with spellings such as "avtar" and
        // "acountType", and they vary between scripts. The word "null" stands for no class and is
        // posted as text.
        yield return new("TryToInsertUser", $"username=u+&Name=n+&password°={cipher}&avtar=1&newClass=null&schoolid={school}&acountType=1",
            told => ObjectDictionaryMethods.TryToInsertUser(me, "u+", "n+", cipher, "1", "null", school, "1", told));
        // The new and the old classes are lists like those above: "7," and "8," arrive as 7 and 8.
        yield return new("UpdetDataUsers", $"accid={teacher}&username=u+&Name=n+&password°={cipher}&avtar=1&newClass=7&oldClass=8",
            told => ObjectDictionaryMethods.TryToUpdetDataUser(me, teacher, "u+", "n+", cipher, "1", "7,", "8,", told));
        yield return new("TryToInsertStudnts", $"username=u+&Name=n+&password°={cipher}&avtar=1&Classid=7&gredid=4",
            told => ObjectDictionaryMethods.TryToInsertStudnt(me, "u+", "n+", cipher, "1", "7", "4", told));
        // The flag true is posted as 1.
        yield return new("UpdetDataStudnt", $"accid={pupil}&username=u+&Name=n+&password°={cipher}&avtar=1&Classid=7&gredid=4&classChange=1",
            told => ObjectDictionaryMethods.TryToSetDataStudnt(me, pupil, "u+", "n+", cipher, "1", "7", "4", true, told));
        // Takes a list of pupils and no account. With a single pupil, the field is just that
        // pupil's id.
        yield return new("MoveStudents", $"accid={pupil}&Classid=7", told => ObjectDictionaryMethods.MovePupils([pupil], "7", told));
        // The class name has an Arabic letter and a plus sign, so it checks characters outside
        // ASCII together with one that has to be escaped.
        yield return new("TryToInsertClass", $"schoolid={school}&gredid=4&className=أ+",
            told => ObjectDictionaryMethods.TryToInsertClass(me, school, "4", "أ+", told));
        yield return new("UpdetDataClass", $"classid=7&className=B+&schoolid={school}&gredid=4",
            told => ObjectDictionaryMethods.TryUpdateClass(me, "7", "B+", school, "4", told));
        yield return new("SetStudentLevel", $"StudentID={pupil}&Level=3", told => ObjectDictionaryMethods.tryToSetNewLevelForStd(me, pupil, "3", told));
        yield return new("tryToSchoolsFeatures", $"schoolid={school}", told => ObjectDictionaryMethods.tryToSchoolsFeatures(me, school, rows, told));
        // The version is an argument here, but the platform is added by the method.
        yield return new("CheckIfConnectedToFacebook", $"apkver=1.0&accid={account}&platform=1",
            told => ObjectDictionaryMethods.TryToCheckIfConnectedToFaceBook(me, "1.0", account, rows, told));
        // The account's id isn't an argument of its own, so it is taken from the account
        // information.
        yield return new("CheckInternalPassword", $"accid={account}&EncryptedPass°={cipher}&HashedPass°=AB",
            told => ObjectDictionaryMethods.TryToCheckInternalPass(me, cipher, "AB", rows, told));
        yield return new("setinternalpassword", $"id°={account}&password°={cipher}",
            told => ObjectDictionaryMethods.TryToSetAccountInternalPass(me, int.Parse(account), cipher, told));
        // The address comes before the name in the call, but after it in the fields.
        yield return new("ResendVerificationEmail", $"accid={account}&displayname=n+&email=e+",
            told => ObjectDictionaryMethods.TryToResendVerificationEmail(me, "e+", "n+", told));
        yield return new("AddNotificationTokenForUser", $"accid={account}&isaccid=1&token°=t+",
            told => ObjectDictionaryMethods.TryToAddUserNotificationToken(me, account, "1", "t+", told));
        yield return new("setaccountdata", $"id°={account}&displayname°=Ali&username°=ali&password°=c+==&email°=a@b.jo&phonenumber°=07&country°=1&internalpass°=&avatar°=2",
            told => ObjectDictionaryMethods.TryToUpdateAccountData(me, told));
        // The address "e+" is passed but not posted.
        yield return new("FBLinking", $"fbUserId°=u+&accid°={account}&type°=1",
            told => ObjectDictionaryMethods.TryToFBConnect("u+", "e+", account, "1", told));
        // Takes the same values from the account as the update above, but in another order and
        // without phone number and country. The method adds the request for activation by email.
        yield return new("OrdinaryLinking", $"accid°={account}&username°=ali&password°=c+==&email°=a@b.jo&displayname°=Ali&internalpass°=&avatar°=2&requireEmailActivation°=true",
            told => ObjectDictionaryMethods.TryToConnectToOrdinary(me, told));

        // The null before the token leaves no trace in the fields. Grade and country are the two
        // numbers after the pupil.
        yield return new("getunit", $"gardeid=4&stdid={pupil}&MainAccountID={account}&token°=t+&isaccid=0&countryid=1",
            told => UnitsController.TryToGetUnits(me, pupil, "4", "1", rows, told, null, "t+", "0"));
        // The pupil is passed but not posted. The same holds for getChildrenslessons and
        // GetStudentsLessonPrepareResults below.
        yield return new("getunitswithlesson-Custom", "GradeId=4", told => UnitsController.TryToGetExCreateUnits(me, "4", pupil, rows, told));
        yield return new("getlessonsgrade", "lessonsIDs=1,2", told => UnitsController.TryToGetLessonsGrade(me, "1,2", rows, told));
        yield return new("GetSchoolUnitsWithLessons-Custom", $"accID={account}&schoolID={school}",
            told => UnitsController.TryToGetSchoolUnitsWithLessons(me, account, school, rows, told));
        // The call passes account, school and lessons, while the fields have school, lessons and
        // account.
        yield return new("InsertClosedSchoolLessons", $"schoolID={school}&lessons=1,2&accID={account}",
            told => UnitsController.TryToSaveSchoolUnitsWithLessonsChanges(me, account, school, "1,2", rows, told));
        // The empty list of lessons is posted as an empty field, and the flag true as 1. Here the
        // device type is an argument.
        yield return new("getUnitLessonsForBundleDownload", "gradeid=4&devicetype=android&lessonsIds=&isEditExam=1",
            told => UnitsController.TryToGetUnitsLessons(me, "4", "android", rows, "", true, told));
        yield return new("GetStudentSkillsCategories", $"gardeid=4&stdid={pupil}",
            told => UnitsController.TryToGetSkillsCategories(me, pupil, "4", rows, told));
        // The account passed is empty, yet the posted id is that of the real account, so the
        // method must get it from elsewhere than its arguments. An empty school is posted as -1.
        yield return new("getlesson-Custom", $"unitid=21&stdid={pupil}&gradeid=4&MainAccountID={account}&countryid=1&devicetype=android&schoolID=-1",
            told => LessonController.TryToGetLessons(new(), pupil, "21", "4", "1", "", rows, told));
        yield return new("getChildrenslessons", $"lessonid=101&gradeid=4&parentid={account}",
            told => LessonController.TryToGetChildrenLessons(me, account, pupil, "101", "4", rows, told));
        yield return new("getteacherstudentsinfo", $"parentid={account}&startDate=2025-01-01&endDate=2025-02-01",
            told => LessonController.tryToGetTeacherStudentsInfo(me, account, "2025-01-01", "2025-02-01", rows, told));
        yield return new("getCategorySkills", $"SkillCatID=5&StdID={pupil}", told => LessonController.TryToGetCategorySkills(me, pupil, "5", rows, told));
        yield return new("GetStudentsLessonPrepareResults", $"LessonID=101&Grade=4&TeacherID={account}",
            told => LessonController.TryToGetStudentsLessonPrepareResults(me, account, pupil, "101", "4", rows, told));

        // The words "all" and "now" can stand in place of dates and are posted as they are.
        yield return new("GetStudentDashboardReport", $"StdID={pupil}&StartDate=all&EndDate=now&DataType=BASIC",
            told => ReportsController.TryGetStudentDashboardInfo(pupil, "all", "now", "BASIC", rows, told));
        yield return new("GetSchoolDashboardReport", $"SchoolID={school}&ForClasses=1&isAllCategory=0&ChoosedCategories=4&StartDate=all&EndDate=now",
            told => ReportsController.TryGetSchoolDashboardInfo(school, "1", "0", "4", "all", "now", rows, told));
        yield return new("GetSchoolDashboardForExcelExport", $"SchoolID={school}&StartDate=2026-03-01&EndDate=2026-03-31",
            told => ReportsController.TryGetSchoolDashboard_ForExcel(school, "2026-03-01", "2026-03-31", rows, told));
        // The flag is the fourth argument but the last field, where true becomes 1. The class 0 is
        // posted along with the grade.
        yield return new("GetNotActiveStudentsReport", $"SchoolID={school}&Grade=4&Classid=0&StartDate=2026-03-01&EndDate=2026-03-31&IsByGrade=1",
            told => ReportsController.TryGetNotActiveStudents(school, "4", "0", isByGrade: true, "2026-03-01", "2026-03-31", rows, told));

        yield return new("getunitqus", "unitid=21", told => QusController.TryToGetUnitQus(me, "21", rows, told));
        yield return new("getRevisionQus", "lessonsID=1,2", told => QusController.TryToGetRevisionQus(me, "1,2", rows, told));
        yield return new("GetLessonPrepareQus", "qusIDs=9&lessonID=101&devicetype=android",
            told => QusController.TryToGetLessonsPrepareQus(me, "9", "101", rows, told));
        yield return new("GetQusSolutions", "qusIDs=-1", told => QusController.TryToGetQusSolution2(me, "-1", rows, told));
        yield return new("SolutionOfQuestionHistoryEvent", $"StudentID={pupil}&QusID=9",
            told => QusController.TryToAddSolutionStepsClickToHistory(me, pupil, "9", told));
        // The same request with a difficulty goes to a script of its own, which is the next entry.
        yield return new("editQusPublish", "lessonid=101&qusId=9&isPublished=1", told => QusController.TryToEditQus(me, "101", "9", "1", rows, told));
        yield return new("editQusPublishWithDifficulty", "lessonid=101&qusId=9&isPublished=1&difficulty=2",
            told => QusController.TryToEditQusWithDifficulty(me, "101", "9", "1", "2", rows, told));
        yield return new("addqustodatabase", "LessonID=101&QusID=9&IsPublished=1&Difficulty=2",
            told => QusController.TryToAddQus(me, "101", "9", "1", "2", told));
        yield return new("addQusIDToDB", "qusId=9", told => QusController.TryToCkeckQus(me, "9", rows, told));
        yield return new("CheckQuestion", "", told => QusController.TryCheckQuestions(me, rows, told));
        yield return new("changequsdiff", "qusID=9&diffID=2", told => QuestionsController.tryToChangeQusDiff("9", "2", told));
        // The result and the answer are each posted as one field. The exclamation marks inside the
        // answer separate its parts and must stay.
        yield return new("addexerciseresult", $"masterVals={result}&detailsVals={answer}&lessonIDs=101&Accid={account}",
            told => ExerciseController.TryToAddExerciseResult(me, result, answer, "101", account, rows, told));
        yield return new("getexerciseresresult", $"lessonid=101&stdid={pupil}&type=1&grade=4",
            told => ExerciseController.TryToGetExerciseResult(me, pupil, "101", "1", "4", rows, told));
        // The second lesson, 191, follows the first in the call but is posted last.
        yield return new("GetPrepareExerciseResults", $"lessonid=101&stdid={pupil}&type=5&grade=4&resultLessonID=191",
            told => ExerciseController.TryToGetLessonPrepareSkillsAndExercisesResults(me, pupil, "101", "191", "5", "4", rows, told));

        // Dates are passed as finished texts. Their spaces and colons are in fields that are
        // marked as escaped once.
        const string starts = "2026-01-01 08:00:00", ends = "2026-01-08 08:00:00";
        yield return new("GetClassesForEvent", $"accountId={account}&roleID=1&schoolid={school}",
            told => EventsController.TryGetClassesForEvent(me, account, 1, school, rows, told));
        // The classes "3,4,," are posted as "3,4".
        yield return new("InsertEvent", $"accId={account}&EventName=n+&StartDateTime°={starts}&EndDateTime°={ends}&schoolid={school}&avatar=2&newClass=3,4",
            told => EventsController.TryToInsertEvent(account, "n+", starts, ends, school, "2", "3,4,,", told));
        // The old classes come before the new ones in the call and in the fields, and the comma
        // after 3 is cut off.
        yield return new("UpdateEvent", $"accId={account}&EventsID=1&EventName=m+&StartDateTime°={starts}&EndDateTime°={ends}&avatar=2&oldClass=4&newClass=3",
            told => EventsController.TryToUpdateEvent(account, "1", "m+", starts, ends, "2", "4", "3,", told));
        yield return new("GetEvents", $"accountId={account}", told => EventsController.TryGetEvents(me, account, rows, told));
        yield return new("TryGeGredeEventID", $"accid={account}&accountType=4&schoolid={school}",
            told => EventsController.TryGeGredeEventID(me, account, "4", school, rows, told));
        yield return new("GetEventsForStudnt", $"accid={account}", told => EventsController.TryGetEventsForStudnt(me, account, rows, told));
        // This script calls its field EventsID while the next one has EventID, so the names can't
        // be made alike on one side only.
        yield return new("UpdateResultsEvents", "EventsID=1", told => EventsController.UpdateResultsEvents(me, "1", rows, told));
        yield return new("EventScoresClasses", "EventID=1", told => EventsController.EventScoresClasses(me, "1", rows, told));
        yield return new("TopStudentsEvent", "EventID=1", told => EventsController.TryGetTopStudentsEvent(me, "1", rows, told));
        yield return new("TopStudentsEventForStudent", $"EventID=1&Student_ID={account}", told => EventsController.TryGetTopEventStudents(me, "1", account, rows, told));
        yield return new("StudentsEventClass", "EventID=1&Classid=3", told => EventsController.TryGetStudentsEventClass(me, "1", "3", rows, told));
        yield return new("EventClassStudents", $"EventID=1&Classid=3&accid={account}",
            told => EventsController.TryGetEventClassStudents(me, "1", "3", account, rows, told));
        yield return new("Change_event_status", "EventsID=1&isactive=0", told => EventsController.EventStatus_Active(me, "1", "0", rows, told));
        yield return new("DropEvent", "EventID=1", told => EventsController.TryDropEvent(me, "1", rows, told));

        yield return new("TryGetJewelsName", "", told => EventsController.TryGetJewelsName(me, rows, told));
        yield return new("StudentLevelsSemester", $"Student_ID={pupil}&countryId=1", told => EventsController.StudentLevelsSemester(me, pupil, "1", rows, told));
        yield return new("TryGetStudentsLevels", $"Student_ID={pupil}&countryID=1&Grade=4",
            told => EventsController.TryGetStudentsLevels(me, pupil, "1", "4", rows, told));
        yield return new("TryGetStudentsLevelsHistory", $"Student_ID={pupil}&Grade=4&LeaderBoard_ID=1",
            told => EventsController.TryGetStudentsLevelsHistory(me, pupil, "4", "1", rows, told));
        yield return new("GetDateLeaderBoard", "countryID=1", told => EventsController.GetDataLeaderBoard(me, "1", rows, told));
        // The empty teacher at the end of the call becomes -1. The type of the board isn't an
        // argument, and the method posts 1.
        yield return new("GetLeaderBoard", $"countryID=1&studentID={pupil}&leaderBoardType=1&filter=4&grade=4&isTeacher=0&classid=all&teacherid=-1",
            told => LeaderBoardController.TryToGetLeaderBoard("1", pupil, "4", "4", "0", "all", "", rows, told));

        yield return new("getstudents", $"accid={account}&token°=t+&isaccid=1",
            told => StudentsController.TryToGetStudents2(me, account, "t+", "1", rows, told));
        // The password is the same cipher as above, but this field isn't marked as escaped once,
        // unlike the password fields of TryToInsertStudnts.
        yield return new("addstudent", $"name=n+&grade=4&id={account}&pswd=v+/=&avatar=1&username=u+",
            told => StudentsController.TryToAddStudent(me, "n+", "4", cipher, "1", "u+", rows, told));
        // The word "NULL" is posted unchanged in place of a password.
        yield return new("editstudent", $"accid={account}&studId={pupil}&name=n+&grade=4&pswd=NULL&avatar=1&username=u+",
            told => StudentsController.TryToEditStudent(me, pupil, "n+", "4", "NULL", "1", "u+", told));
        yield return new("deletestudent", $"studentid={pupil}", told => StudentsController.TryToDeleteStudent(me, pupil, told));
        // The method gets the plain password and encrypts it, so the expected text is encrypted
        // here too.
        yield return new("changestudentpassword", $"accid={pupil}&pass°=" + AesEncryption.Encrypt("new"),
            told => StudentsController.TryToChangeStudentPassword(me, pupil, "new", told));
        // The version is read from the running program, so this entry stays right when the version
        // changes.
        yield return new("getstudentinfo", $"stdID={pupil}&AccountType=3&apkver={ProgramVersion.Installed}&platform=1",
            told => StudentsController.TryToGetStudentinfo(me, pupil, "3", rows, told));
        yield return new("GetStudentPointsAndLevel", $"StdID={pupil}&GradeID=4",
            told => StudentsController.GetStudentPointsAndLevels(me, pupil, "4", rows, told));
        yield return new("getadminschoolTeacher", $"accid={account}&acctype=2", told => StudentsController.TryToGetUsersForAdmin(me, account, 2, rows, told));
        yield return new("getadminschoolstudents2", $"accid={account}", told => StudentsController.TryToGetStudents(me, account, rows, told));
        yield return new("GetTeacherCLassStudents", $"TeacherID={account}&GradeID=4",
            told => StudentsController.TryToGetTeacherCLassStudents(me, account, "4", rows, told));
        // The method writes the columns and the condition itself and uses the general script. Only
        // the account's id in the condition comes from the call, so a change in its wording or
        // spaces shows up here.
        yield return new("generalget", $"tableName=classes&columns=id,schoolid,gradeid,name,isactive&cond=where accid = {account} ORDER BY gradeid, name",
            told => TeacherController.TryToGetTeacherClassrooms(me, account, "", rows, told));
        // The pupil comes before the country in the call, but after it in the fields. The
        // notification of events below posts the same fields to another script.
        yield return new("GetExamNotification", $"Accid={account}&Countryid=1&Studentid={pupil}&token°=t+&isaccid=0",
            told => ExamController.GetExamNotification(me, account, pupil, "1", "t+", "0", rows, told));
        yield return new("GetEventNotification", $"Accid={account}&Countryid=1&Studentid={pupil}&token°=t+&isaccid=0",
            told => EventsController.GetEventNotification(me, account, pupil, "1", "t+", "0", rows, told));

        // The requests about exams share an example exam, so they are built apart and passed on
        // one at a time.
        foreach (var operation in OfExams(me, pupil, school)) yield return operation;
    }

    static IEnumerable<Operation> OfExams(AS_AccountInfo me, string pupil, string school)
    {
        var account = me["id"]!;
        // One exam serves for inserting, updating and previewing. Its name has a plus sign, a
        // comma and a space, and its lists of lessons and levels have two items each, so that the
        // separators are seen.
        var exam = new ExamContent("a+b, c", ExamType.Normal, 1, new(2026, 3, 11, 8, 0, 0), new(2026, 3, 11, 10, 0, 0), ExamSettings.Usual)
        {
            Lessons = [101, 102], Classes = [7], Levels = [1, 2], Sections = [new(0, "A", [new(58, 1, "2!7!1", "1!6")])],
        };
        // The times of the exam appear as text with the year first and with seconds: 8 o'clock on
        // 11 March 2026 becomes "2026-03-11 08:00:00".
        var values = $"{account},{school},1,3,1,1,2026-03-11 08:00:00,2026-03-11 10:00:00,0,10,0,0,0,1,0,0";
        // Shared by the insert and the update. The lists are joined with commas, so the levels 1
        // and 2 become "1,2", and a further 0 follows the usual settings.
        var content = $"Name=a+b, c&Description=&data={ExamSettings.Usual},0&LessonID=101,102&Classes=7&GroupStudnt=1,2";
        List<List<string>> rows = [];

        // The account type is read from the program's shared state when the entry is built, not
        // when it is called. It has to stay the same in between.
        yield return new("GetGredeID", $"accid={account}&accountType={UserRolesAndPermissions.accType}", told => ExamController.TryGeGredeID(me, rows, told));
        yield return new("GetExams", $"Accid={account}", told => ExamController.TryGetExam(me, rows, told));
        yield return new("EditExams", "ExamID=9", told => ExamController.TryEditExam(me, "9", rows, told));
        yield return new("AdvancedSettings", "ExamID=9", told => ExamController.TryGetExamAdvancedSetting(me, "9", rows, told));
        yield return new("ExamSetting", $"Accid={account}&CountryID={me["country"]}", told => ExamController.TryGetExamSetting(me, rows, told));
        yield return new("GetSettingExam", $"Accid={account}&CountryID={me["country"]}&SchoolID={school}", told => ExamController.TryGetSchoolDefaults(me, school, rows, told));
        // The values are joined with exclamation marks. With country 1, school 5 and account 7,
        // the text starts with "1!5!1!2!7!", and the settings follow.
        yield return new("InsertExamSetting", $"data={me["country"]}!{school}!1!2!{account}!{string.Join('!', ExamSettings.Usual.Values)}",
            told => ExamController.TrySaveSchoolDefaults(me, school, ExamSettings.Usual, told));
        // The section and its question are posted in two fields, joined only by the section's
        // number 1. The exam names no picked pupils, and -1 is posted for them.
        yield return new("InsertExamSettings", $"DataExams={values}&{content}&Sections=1,A&SectionsQus=58,1,1,2!7!1,1!6&IsQusGenerated=1&PickedStudents=-1",
            told => ExamController.TryInsertExamSetting(me, school, exam, 10, told));
        // Rows of an existing exam begin with its id: the section "1,A" becomes "9,0,1,A", and the
        // question "58,1,1,…" becomes "9,58,1,1,…". The advanced settings are posted as the word
        // True, not as 1.
        yield return new("UpdateExam", $"ExamID=9&AdvancedSettings=True&DataExams={values}&{content}&Sections=9,0,1,A&SectionsQus=9,58,1,1,2!7!1,1!6&IsQusGenerated=1&PickedStudents=-1&UpdateSectionAndQus=0",
            told => ExamController.TryUPDATEExamSetting(me, school, "9", ExamStatus.Draft, exam, 10, told));
        yield return new("CopyExam", "ExamID=9&ExamName=a+", told => ExamController.CopyExam("9", "a+", told));
        yield return new("DropExam", "ExamID=9", told => ExamController.TryDropExam("9", told));
        // The first list holds the exams to change and is joined to "9,10". The second one goes
        // into a field of its own, and the status Active is posted as 1.
        yield return new("EditExamStatus", "ExamID=9,10&value=1&ExamIdDateStart=11", told => ExamController.TryEditExamStatus(["9", "10"], ["11"], ExamStatus.Active, told));
        // The column is posted by its name, so renaming ExamColumn's member could change the
        // request.
        yield return new("MuneEditExams", $"ExamID=9&value=1&Column=IsAnsAnnounced&Accid={account}", told => ExamController.updateExamsColumn(me, "9", ExamColumn.IsAnsAnnounced, "1", told));
        // One flag fills two fields: with ends true, IsStart is 0 and IsEnd is 1.
        yield return new("DateExams", $"ExamID=9&IsStart=0&IsEnd=1&Accid={account}", told => ExamController.updateDateExams(me, "9", ends: true, told));
        // The lessons are passed as numbers and joined with a comma. No exam is passed, and -1 is
        // posted for it.
        yield return new("GetAllExamQus", $"LessonsID=101,102&CountryID={me["country"]}&ExamID=-1", told => ExamController.TryGetAllExamQus(me, [101, 102], rows, told));
        yield return new("GetExamSectionsAndQus", "ExamID=9", told => ExamController.TryGetExamSectionsAndQus(me, "9", rows, told));
        // The settings are written out here, while the exam gets them from ExamSettings.Usual, so
        // this text has to follow when those change. The exam is new and has an empty id, and
        // asPupil false is posted as 0.
        yield return new("GetExamSectionsAndQusForRandomPreview2", "examID=&settings=25,25,25,25,10,0,0,0,0,1,0,1,0&lessonsIDs=101,102&IsNewExam=1&IsExecuting=0",
            told => ExamController.tryGetExamSectionsAndQusRandomly(me, exam, asPupil: false, rows, told));
        yield return new("getexamqus", "examId=9", told => ExamController.TryGetQusForExam(me, "9", rows, told));
        yield return new("GetStudentExam", $"Accid={account}&AccType=3", told => ExamController.TryToGetStudentExam(me, account, "3", rows, told));
        yield return new("getcheckesabilitytoattemptexam", $"stuId={pupil}&examId=9", told => ExamController.TryGetAttemptExamCheck(me, pupil, "9", rows, told));
        yield return new("upadteExamMark", $"StdID={pupil}&ExamID=9", told => ExamController.TryUpdateExamMark(me, pupil, "9", told));
        yield return new("AddOneMoreTryForStudent", $"ExamID=2&StdID={pupil}", told => ExamController.AddOneMoreTryForUser("2", pupil, told));
        yield return new("getExamLessonsDetails", "examID=2&devicetype=android", told => ExamController.TryToGetExamLessonsData(me, "2", rows, told));
        // The classes are passed as a list of numbers, while the account's id and country come
        // from the account information.
        yield return new("GetStudentGroup", $"Accid={account}&CountryID={me["country"]}&ClassesID=7", told => ExamController.StudentGroups(me, [7], rows, told));
        yield return new("ExamStudentsRapport", "ExamID=2", told => ReportsController.TryGetExamStudentsRapport(me, "2", rows, told));
        yield return new("ExamSpecificStudentsRapport", "ExamID=2", told => ReportsController.TryGetExamSpecificStudentsRapport(me, "2", rows, told));
        // The flag forPicked isn't posted. It chooses the script, as the next entry shows with the
        // same field.
        yield return new("GetStudentCountExam", "ExamID=2", told => ExamController.GetStudentCountExam(me, "2", forPicked: false, rows, told));
        yield return new("GetStudentCountExamStudent", "ExamID=2", told => ExamController.GetStudentCountExam(me, "2", forPicked: true, rows, told));
        yield return new("GetStudentNotTakeTest", "ExamID=2", told => ExamController.GetStudentNotTakeTest(me, "2", rows, told));
        yield return new("GetStudentTakeTest", "ExamID=2", told => ExamController.GetStudentTakeTest(me, "2", rows, told));
        yield return new("StudentsMark", "ExamID=2", told => ExamController.TryGetExamStudentsMark(me, "2", rows, told));
        // The lesson is given by its name here. The request for Excel below posts the number 101
        // in the field of the same name, and no difficulty.
        yield return new("GetStudentsStatusForSkill", $"ExamID=2&SchoolID={school}&DiffID=1&LessonName=l+",
            told => ReportsController.TryGetStudentsStatusForSkill("2", school, "1", "l+", rows, told));
        yield return new("GetStudentsStatusForSkillForExcel", $"ExamID=2&SchoolID={school}&LessonName=101",
            told => ReportsController.TryGetStudentsStatusForSkill_ForExcel("2", school, "101", rows, told));
        yield return new("GetReportData", "ExamID=2", told => ExamController.GetReportData(me, "2", rows, told));
        yield return new("TryGetLessonsSkills", "ExamID=2", told => ExamController.TryGetLessonsSkills(me, "2", rows, told));
        // The method builds the columns and values for the general script. The time is an SQL
        // expression and no text from this computer, so it stands without quotes, and its plus
        // signs must arrive unharmed.
        yield return new("generaladd", $"tableName=studentexamattempt&columns=`examid`, `studentid`, `enterdatetime`&vals=9,{pupil},NOW() + INTERVAL +8 Hour",
            told => ExamController.TryAddExamAttempt(me, "9", pupil, told));
        // The method takes just the exam's id and adds the table, the column and the value 1 for
        // the general script.
        yield return new("generaledit", "tableName=Exams&id=9&columns=IsStarted&vals=1", told => ExamController.TryUpdateIsStarted(me, "9", told));
    }
}
