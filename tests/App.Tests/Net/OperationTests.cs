/*
 * Pins down what the client posts to the server's scripts and which words it makes of the replies.
 * Operations pairs a script and its expected fields with a call; Every_operation_posts_its_fields
 * runs each pair through Ask and compares the single request that the test server recorded. The
 * other tests set server.Reply, or dispose the server, before they call, and compare the text that
 * is told. The account me, the list rows, the server and Ask are inherited from NetTest.
 */
namespace Vantoq.App.Tests;

public class OperationTests : NetTest
{
    /// <summary>
    /// In form data a bare + is read as a space and = parts a name from its value, so this text
    /// arrives unchanged only if it was escaped.
    /// </summary>
    static readonly string cipher = "v+/=";
    /// <summary>
    /// It is given no fields, so a call with it has to find the number of the main account
    /// somewhere other than in the account.
    /// </summary>
    static readonly AS_AccountInfo pupil = new();

    /// <summary>Every named operation: what it posts, in order ("°": decoded once), and to which script.</summary>
    IEnumerable<(string Script, string Fields, Action<Action<string>> Call)> Operations()
    {
        // The + at the end of t+ and c+ would turn into a space if it were not escaped. An empty
        // condition is still expected as "cond=", because names, values and order are compared as
        // one string.
        yield return ("generalget", "tableName=t+&columns=c+&cond=", told => GeneralModel.generalGet(me, "t+", "c+", "", rows, told));
        yield return ("generaladd", "tableName=t+&columns=c+&vals='x+'", told => GeneralModel.generalAdd(me, "t+", "c+", "'x+'", told));
        yield return ("generaledit", "tableName=t+&id=9&columns=c+&vals=1", told => GeneralModel.generalEdit(me, "t+", "9", "c+", "1", told));
        yield return ("generaldelete", "tableName=t+&id=9", told => GeneralModel.generalDelete(me, "t+", "9", told));
        yield return ("getQusForBundle", "", told => QusController.TryToGetQusForBundle(me, rows, told));
        yield return ("getExerciseDetails", "exerciseID=7&devicetype=android", told => ExerciseController.TryToGetExerciseDetalis(me, "7", rows, told));

        yield return ("sendNote", "tableName=support&columns=c+&vals=1&supportEmail=s+@b.jo", told => AS_MySQLFieldMethods.TryToAddNoteInfo(me, "s+@b.jo", "support", "c+", "1", told));
        // The word "null" is posted as text and the field is not left out.
        yield return ("sendNotequestionsupport", "tableName=questionsupport&columns=c+&vals=1&supportEmail=null", told => AS_MySQLFieldMethods.TryToAddNoteInformtion(me, "null", "questionsupport", "c+", "1", told));
        yield return ("getaccountinfo", "id=3", told => AS_MySQLFieldMethods.TryToDownload(new(), 3, told));
        yield return ("deletAccount", "id=3", told => AS_MySQLFieldMethods.TryToDelet(me, "3", told));
        // The value to match is no argument of the call: the 1 is the country of me, which
        // setaccountdata below posts as well.
        yield return ("getsimilaraccounts", "fieldNameToCheck=country&fieldValueToMatch=1&fieldNameToReturn=id", told => AS_MySQLFieldMethods.TryToGetSimilar(me, "country", "id", [], told));
        // With ° after its name a value is decoded once before it is compared, and the cipher must
        // then be whole again, with its +, / and = in place.
        yield return ("changeaccountpasswordAdmin", "id=3&newPassword°=" + cipher, told => AS_MySQLFieldMethods.TryToChangeAccountPasswordAdmin(me, "3", cipher, told));
        yield return ("isaccountordinaryorfacebook", "id=3", told => AS_MySQLFieldMethods.TryToGetAccountType(me, 3, told));
        yield return ("TryToGetType", "id=3", told => AS_MySQLFieldMethods.TryToGetType(me, 3, told));
        yield return ("isstudentorteacher", "id=3", told => AS_MySQLFieldMethods.TryToGetAccountType2(me, 3, told));
        yield return ("getuserroleandpermission", "id=3", told => AS_MySQLFieldMethods.TryToGetUserRoleAndPermission(me, "3", rows, told));
        yield return ("getallquestions", "", told => AS_MySQLFieldMethods.TryToGetAllQuestions(me, rows, told));
        // The call takes the name before the e-mail, but the script gets the e-mail first.
        // AppleLogin keeps the order of its arguments, so the two are easily mixed up.
        yield return ("FBLogin", "fbUserId°=u+&fbUserEmail°=e+&displayName°=n+", told => AS_MySQLFieldMethods.TryToFBLogin("u+", "n+", "e+", told));
        yield return ("AppleLogin", "appleUserId°=u+&appleUserDisplayName°=n+&appleUserEmail°=e+", told => AS_Login.TryToAppleIDLogin("u+", "n+", "e+", told));
        yield return ("requestpasswordreset", "email=a+b@c.jo", told => AS_MySQLFieldMethods.TryToRecoverPassword("a+b@c.jo", told));
        yield return ("requestinternalpasswordreset", "email=a+b@c.jo", told => ObjectDictionaryMethods.TryToRecoverInternalPassword("a+b@c.jo", told));
        yield return ("getregistrationform", "", told => AS_MySQLFieldMethods.TryToDownloadRegistrationForm(new(), told));

        // Commas at the end of a list are dropped and those between numbers stay: "4,9,," is
        // posted as "4,9".
        yield return ("SetActive", "accid=4,9&isactive=0", told => ObjectDictionaryMethods.TryToSetActive(me, "4,9,,", "0", told));
        yield return ("SetStudntActive", "accid=4&isactive=1", told => ObjectDictionaryMethods.SetStudntActive(me, "4", "1", told));
        yield return ("ActivateStudentAccount", "accid=4&classID=7&isactive=1", told => ObjectDictionaryMethods.TryActivateStudentAccount(me, "4,", "7,", "1", told));
        // A list of nothing but commas becomes an empty value, and the request is still sent.
        yield return ("SetClassesActive", "Classid=&isactive=1", told => ObjectDictionaryMethods.SetClassesActive(me, ",,", "1", told));
        yield return ("getUser", "accid=4&accountType=1&schoolid=2", told => ObjectDictionaryMethods.TryGetUser(me, "4", 1, "2", rows, told));
        yield return ("GetClasses", "accountType=1&schoolid=2", told => ObjectDictionaryMethods.TryGetClasses(me, 1, "2", rows, told));
        yield return ("GetAllClasses", "accountType=4&schoolid=2", told => ObjectDictionaryMethods.TryGetAllClasses(me, 4, "2", rows, told));
        yield return ("numberOfTeacher", "accountType=4&schoolid=2", told => ObjectDictionaryMethods.TryGetnumberOfTeacher(me, 4, "2", rows, told));
        yield return ("TryToInsertUser", $"username=u+&Name=n+&password°={cipher}&avtar=1&newClass=null&schoolid=2&acountType=1", told => ObjectDictionaryMethods.TryToInsertUser(me, "u+", "n+", cipher, "1", "null", "2", "1", told));
        // Here too the comma after a single class is cut off: "7," and "8," arrive as 7 and 8.
        yield return ("UpdetDataUsers", $"accid=4&username=u+&Name=n+&password°={cipher}&avtar=1&newClass=7&oldClass=8", told => ObjectDictionaryMethods.TryToUpdetDataUser(me, "4", "u+", "n+", cipher, "1", "7,", "8,", told));
        yield return ("TryToInsertStudnts", $"username=u+&Name=n+&password°={cipher}&avtar=1&Classid=7&gredid=4", told => ObjectDictionaryMethods.TryToInsertStudnt(me, "u+", "n+", cipher, "1", "7", "4", told));
        // The flag for a changed class is a bool in the call and is posted as a digit, with 1 for
        // true.
        yield return ("UpdetDataStudnt", $"accid=4&username=u+&Name=n+&password°={cipher}&avtar=1&Classid=7&gredid=4&classChange=1", told => ObjectDictionaryMethods.TryToSetDataStudnt(me, "4", "u+", "n+", cipher, "1", "7", "4", true, told));
        yield return ("TryToInsertClass", "schoolid=2&gredid=4&className=أ+", told => ObjectDictionaryMethods.TryToInsertClass(me, "2", "4", "أ+", told));
        yield return ("UpdetDataClass", "classid=7&className=B+&schoolid=2&gredid=4", told => ObjectDictionaryMethods.TryUpdateClass(me, "7", "B+", "2", "4", told));
        yield return ("SetStudentLevel", "StudentID=12&Level=3", told => ObjectDictionaryMethods.tryToSetNewLevelForStd(me, "12", "3", told));
        yield return ("tryToSchoolsFeatures", "schoolid=2", told => ObjectDictionaryMethods.tryToSchoolsFeatures(me, "2", rows, told));
        // The platform is added by the method itself, while the version is taken from the
        // argument. TryToGetStudentinfo below gets no version and has to post
        // VersionReq.Installed.
        yield return ("CheckIfConnectedToFacebook", "apkver=1.0&accid=3&platform=1", told => ObjectDictionaryMethods.TryToCheckIfConnectedToFaceBook(me, "1.0", "3", rows, told));
        // No argument holds the account's number, so accid=3 is read from me.
        yield return ("CheckInternalPassword", $"accid=3&EncryptedPass°={cipher}&HashedPass°=AB", told => ObjectDictionaryMethods.TryToCheckInternalPass(me, cipher, "AB", rows, told));
        yield return ("setinternalpassword", $"id°=3&password°={cipher}", told => ObjectDictionaryMethods.TryToSetAccountInternalPass(me, 3, cipher, told));
        yield return ("ResendVerificationEmail", "accid=3&displayname=n+&email=e+", told => ObjectDictionaryMethods.TryToResendVerificationEmail(me, "e+", "n+", told));
        yield return ("AddNotificationTokenForUser", "accid=3&isaccid=1&token°=t+", told => ObjectDictionaryMethods.TryToAddUserNotificationToken(me, "3", "1", "t+", told));
        // Nothing but the account is passed, so each value here is read from the fields of me. The
        // internal password is empty and is posted all the same.
        yield return ("setaccountdata", "id°=3&displayname°=Ali&username°=ali&password°=c+==&email°=a@b.jo&phonenumber°=07&country°=1&internalpass°=&avatar°=2", told => ObjectDictionaryMethods.TryToUpdateAccountData(me, told));
        // The e-mail "e+" is an argument, but it is not among the fields expected in the request.
        yield return ("FBLinking", "fbUserId°=u+&accid°=3&type°=1", told => ObjectDictionaryMethods.TryToFBConnect("u+", "e+", "3", "1", told));
        // The account's values are the same as for setaccountdata, but the script expects other
        // names and another order, accid in place of id for instance, and a request for activation
        // by e-mail.
        yield return ("OrdinaryLinking", "accid°=3&username°=ali&password°=c+==&email°=a@b.jo&displayname°=Ali&internalpass°=&avatar°=2&requireEmailActivation°=true", told => ObjectDictionaryMethods.TryToConnectToOrdinary(me, told));

        // The names of the fields are part of the contract with the script, "gardeid" included: a
        // spelling changed in the client alone would no longer match. The call takes the pupil
        // before the grade, and the request has them the other way round.
        yield return ("getunit", "gardeid=4&stdid=12&MainAccountID=3&token°=t+&isaccid=0&countryid=1", told => UnitsController.TryToGetUnits(me, "12", "4", "1", rows, told, null, "t+", "0"));
        // The pupil "12" is handed over but does not belong to the expected fields.
        yield return ("getunitswithlesson-Custom", "GradeId=4", told => UnitsController.TryToGetExCreateUnits(me, "4", "12", rows, told));
        yield return ("getlessonsgrade", "lessonsIDs=1,2", told => UnitsController.TryToGetLessonsGrade(me, "1,2", rows, told));
        yield return ("GetSchoolUnitsWithLessons-Custom", "accID=3&schoolID=2", told => UnitsController.TryToGetSchoolUnitsWithLessons(me, "3", "2", rows, told));
        yield return ("InsertClosedSchoolLessons", "schoolID=2&lessons=1,2&accID=3", told => UnitsController.TryToSaveSchoolUnitsWithLessonsChanges(me, "3", "2", "1,2", rows, told));
        // An empty list of lessons is still posted, and true becomes isEditExam=1.
        yield return ("getUnitLessonsForBundleDownload", "gradeid=4&devicetype=android&lessonsIds=&isEditExam=1", told => UnitsController.TryToGetUnitsLessons(me, "4", "android", rows, "", true, told));
        yield return ("GetStudentSkillsCategories", "gardeid=4&stdid=12", told => UnitsController.TryToGetSkillsCategories(me, "12", "4", rows, told));
        // The account here has no fields, so MainAccountID=50 comes from StudentGUI.studentInfo,
        // where the test puts the row "12", "50". With me in its place the number would not show
        // where it came from. The -1 for schoolID is no argument either; the method supplies it.
        yield return ("getlesson-Custom", "unitid=21&stdid=12&gradeid=4&MainAccountID=50&countryid=1&devicetype=android&schoolID=-1", told => LessonController.TryToGetLessons(pupil, "12", "21", "4", "1", "", rows, told));
        yield return ("getChildrenslessons", "lessonid=101&gradeid=4&parentid=3", told => LessonController.TryToGetChildrenLessons(me, "3", "12", "101", "4", rows, told));
        yield return ("getteacherstudentsinfo", "parentid=3&startDate=2025-01-01&endDate=2025-02-01", told => LessonController.tryToGetTeacherStudentsInfo(me, "3", "2025-01-01", "2025-02-01", rows, told));
        yield return ("getCategorySkills", "SkillCatID=5&StdID=12", told => LessonController.TryToGetCategorySkills(me, "12", "5", rows, told));
        // Of the four numbers passed, the pupil's 12 is not expected in the request, and the
        // teacher's 40 moves from first to last.
        yield return ("GetStudentsLessonPrepareResults", "LessonID=101&Grade=4&TeacherID=40", told => LessonController.TryToGetStudentsLessonPrepareResults(me, "40", "12", "101", "4", rows, told));

        yield return ("getunitqus", "unitid=21", told => QusController.TryToGetUnitQus(me, "21", rows, told));
        yield return ("getRevisionQus", "lessonsID=1,2", told => QusController.TryToGetRevisionQus(me, "1,2", rows, told));
        // The device type is not passed in, so the method has to add it.
        yield return ("GetLessonPrepareQus", "qusIDs=9&lessonID=101&devicetype=android", told => QusController.TryToGetLessonsPrepareQus(me, "9", "101", rows, told));
        yield return ("GetQusSolutions", "qusIDs=-1", told => QusController.TryToGetQusSolution2(me, "-1", rows, told));
        yield return ("SolutionOfQuestionHistoryEvent", "StudentID=12&QusID=9", told => QusController.TryToAddSolutionStepsClickToHistory(me, "12", "9", told));
        yield return ("addqustodatabase", "LessonID=101&QusID=9&IsPublished=1&Difficulty=2", told => QusController.TryToAddQus(me, "101", "9", "1", "2", told));
        yield return ("addQusIDToDB", "qusId=9", told => QusController.TryToCkeckQus(me, "9", rows, told));
        yield return ("CheckQuestion", "", told => QusController.TryCheckQuestions(me, rows, told));
        yield return ("changequsdiff", "qusID=9&diffID=2", told => QuestionsController.tryToChangeQusDiff("9", "2", told));
        // Both lists are finished pieces of text with commas and quotes of their own. They must
        // arrive as they were passed, down to the + inside 'a+b', and not be split into fields.
        yield return ("addexerciseresult", "masterVals=12,35,'03:09'&detailsVals=9,'a+b'&lessonIDs=101&Accid=3", told => ExerciseController.TryToAddExerciseResult(me, "12,35,'03:09'", "9,'a+b'", "101", "3", rows, told));
        yield return ("getexerciseresresult", "lessonid=101&stdid=12&type=1&grade=4", told => ExerciseController.TryToGetExerciseResult(me, "12", "101", "1", "4", rows, told));
        // The lesson of the exercise and the lesson of its result have different numbers, 101 and
        // 191, so that swapping them would be noticed.
        yield return ("GetPrepareExerciseResults", "lessonid=101&stdid=12&type=5&grade=4&resultLessonID=191", told => ExerciseController.TryToGetLessonPrepareSkillsAndExercisesResults(me, "12", "101", "191", "5", "4", rows, told));

        yield return ("getstudents", "accid=3&token°=t+&isaccid=1", told => StudentsController.TryToGetStudents2(me, "3", "t+", "1", rows, told));
        // The parent's number is not passed: id=3 is taken from me and stands between the grade
        // and the password.
        yield return ("addstudent", "name=n+&grade=4&id=3&pswd=v+/=&avatar=1&username=u+", told => StudentsController.TryToAddStudent(me, "n+", "4", cipher, "1", "u+", rows, told));
        // The word NULL is posted in place of a password, as it was passed. The 3 is the account's
        // number from me, and the 12 is the pupil's.
        yield return ("editstudent", "accid=3&studId=12&name=n+&grade=4&pswd=NULL&avatar=1&username=u+", told => StudentsController.TryToEditStudent(me, "12", "n+", "4", "NULL", "1", "u+", told));
        yield return ("deletestudent", "studentid=12", told => StudentsController.TryToDeleteStudent(me, "12", told));
        // The caller hands over the plain password and the method encrypts it. The comparison
        // works only as long as Encrypt gives the same result for the same text each time.
        yield return ("changestudentpassword", "accid=12&pass°=" + AesEncryption.Encrypt("new"), told => StudentsController.TryToChangeStudentPassword(me, "12", "new", told));
        yield return ("getstudentinfo", $"stdID=12&AccountType=3&apkver={VersionReq.Installed}&platform=1", told => StudentsController.TryToGetStudentinfo(me, "12", "3", rows, told));
        yield return ("GetStudentPointsAndLevel", "StdID=12&GradeID=4", told => StudentsController.GetStudentPointsAndLevels(me, "12", "4", rows, told));
        yield return ("getadminschoolTeacher", "accid=50&acctype=2", told => StudentsController.TryToGetUsersForAdmin(me, "50", 2, rows, told));
        yield return ("getadminschoolstudents2", "accid=50", told => StudentsController.TryToGetStudents(me, "50", rows, told));
        yield return ("GetTeacherCLassStudents", "TeacherID=40&GradeID=4", told => StudentsController.TryToGetTeacherCLassStudents(me, "40", "4", rows, told));
        // Classrooms have no script of their own: the method builds a condition with the teacher's
        // number and sends it through generalget. The order by grade and then name is part of that
        // condition, so the rows are sorted by the database.
        yield return ("generalget", "tableName=classes&columns=id,schoolid,gradeid,name,isactive&cond=where accid = 40 ORDER BY gradeid, name", told => TeacherController.TryToGetTeacherClassrooms(me, "40", "", rows, told));
        // The pupil comes before the country in the call and after it in the request;
        // GetEventNotification follows the same pattern with its own script.
        yield return ("GetExamNotification", "Accid=3&Countryid=1&Studentid=12&token°=t+&isaccid=0", told => ExamController.GetExamNotification(me, "3", "12", "1", "t+", "0", rows, told));
        yield return ("GetEventNotification", "Accid=3&Countryid=1&Studentid=12&token°=t+&isaccid=0", told => EventsController.GetEventNotification(me, "3", "12", "1", "t+", "0", rows, told));
    }

    [Fact]
    public void Every_operation_posts_its_fields()
    {
        // This has to be set before the loop, because getlesson-Custom looks up the main account
        // 50 of pupil 12 in it.
        StudentGUI.studentInfo = [["12", "50"]];
        foreach (var (script, fields, call) in Operations())
        {
            // Calls pile up in the server, so they are cleared for each operation; Single then
            // fails if one sends no request or more than one.
            server.ForgetCalls();
            Ask(call);
            var got = Assert.Single(server.Calls);
            // The script stands in front of both strings, so a failure names the operation it
            // belongs to.
            Assert.Equal($"{script}: {fields}", $"{got.Script}: {got.Fields(fields)}");
        }
    }

    /// <summary>
    /// The codes -1 to -3 become sentences, and a reply with its parts divided by "!" is passed on
    /// untouched. Other text, such as "welcome", counts as a failed connection. Two replies that
    /// both start with "error:" still end differently: only the refused connection becomes
    /// DB_Error.
    /// </summary>
    [Theory]
    [InlineData("-1", "Error: Account is Inactive - Please check your emails.")]
    [InlineData("-2", "Error: Invalid Username")]
    [InlineData("-3", "Error: Invalid Password")]
    [InlineData("40!4!2!Cedar", "40!4!2!Cedar")]
    [InlineData("welcome", "Error: Could not connect. Please try again later!")]
    [InlineData("error: MySQL has gone away", "Error: Could not connect. Please try again later!")]
    [InlineData("error: connection refused", "DB_Error")]
    public void A_login_answers_in_words_for_people(string reply, string message)
    {
        server.Reply = _ => reply;
        Assert.Equal(message, Ask(told => AS_MySQLFieldMethods.TryToLogin("ali", "pass&+", "4", told)));
        // Fields is given names and marks without values here, so the values compared can only
        // come from the request. The password itself is not among them, just its hash and its
        // encrypted form.
        Assert.Equal($"username°=ali&passwordHashed°={AS_Methods.Hash("pass&+")}&passwordEncrypted°={AesEncryption.Encrypt("pass&+")}", server.Calls[0].Fields("username°=&passwordHashed°=&passwordEncrypted°="));
    }

    [Fact]
    public void Replies_become_the_terms_that_screens_show()
    {
        // The reply must be set before Ask starts the call, since the server answers while Ask is
        // waiting.
        string Answer(string reply, Action<Action<string>> call) { server.Reply = _ => reply; return Ask(call); }
        void Add(Action<string> told) => StudentsController.TryToAddStudent(me, "n", "4", "NULL", "1", "", rows, told);
        void Delete(Action<string> told) => StudentsController.TryToDeleteStudent(me, "12", told);
        void Save(Action<string> told) => ObjectDictionaryMethods.TryToUpdateAccountData(me, told);
        void Internal(Action<string> told) => ObjectDictionaryMethods.TryToSetAccountInternalPass(me, 3, "c", told);
        void Change(Action<string> told) => AS_MySQLFieldMethods.TryToChangeAccountPassword(me, 3, "old", "new", told);
        void Link(Action<string> told) => ObjectDictionaryMethods.TryToConnectToOrdinary(me, told);
        void Register(Action<string> told) => AS_MySQLFieldMethods.TryToRegister(me, "new", told);
        void Recover(Action<string> told) => AS_MySQLFieldMethods.TryToRecoverPassword("a@b.jo", told);
        // The same reply means different things to different operations: "success" is
        // "successfully edited!" after Delete and "Success" after Save. Codes must be compared
        // whole, as "10" stands for a taken username and "1" for a taken e-mail. For replies they
        // don't know, the operations fall back on a failure: "?" gives ParentInternalPassError for
        // Add, and an empty reply gives ChangePassword_Failed for Change.
        foreach (var (reply, call, message) in new (string, Action<Action<string>>, string)[] {
            ("0", Add, "Error_Student_Already_Exist"), ("-1", Add, "Error_StudentUsername_Already_Exist"), ("?", Add, "ParentInternalPassError"), ("Success", Add, "successfully added!"),
            ("Cant", Delete, "cant"), ("no", Delete, "Error: Could not edit"), ("success", Delete, "successfully edited!"),
            ("10", Save, "Error: There is an existing account with that Username"), ("1", Save, "Error: There is an existing account with that Email"), ("success", Save, "Success"), ("Error: db", Save, "Error: db"),
            ("error: duplicate", Internal, "ParentInternalPassError"), ("ok", Internal, "ParentInternalPass_Success"),
            ("currentPassWrong", Change, "ChangePassword_CurrPassNotMatch"), ("success", Change, "ChangePassword_Success"), ("", Change, "ChangePassword_Failed"),
            ("error email taken", Link, "Error: There is an existing account with that Email"), ("error username taken", Link, "Error: There is an existing account with that Username"), ("success", Link, "OrdinaryLinkingSuccess"),
            ("MySQL error 1062 accounts.email", Register, "Error: There is an existing account with that Email"), ("success", Register, "New account registered successfully!"),
            ("MySQL error: could not find the specified email", Recover, "Error: Could not find an account with that email"), ("success", Recover, "Emailed password reset link!") })
            Assert.Equal(message, Answer(reply, call));
    }

    [Fact]
    public void A_lost_connection_never_looks_like_a_mail_that_went_out()
    {
        server.Dispose();
        // The comparison minds capitals, so the text has to contain "error" in small letters; a
        // message with only "Error" would not pass.
        Assert.Contains("error", Ask(told => AS_MySQLFieldMethods.TryToRecoverPassword("a@b.jo", told)));
        Assert.Contains("error", Ask(told => AS_MySQLFieldMethods.TryToDownloadRegistrationForm(new(), told)));
    }

    [Fact]
    public void An_account_takes_over_the_servers_fields()
    {
        string Entry(params string[] parts) => string.Join(Separators.NameValue, parts);
        // An entry holds name, value, database type and two flags. The reply tests the edges:
        // "TRUE" in capitals, an empty entry between two separators, an e-mail without a value and
        // a custominfo that is not whole.
        server.Reply = _ => string.Join(Separators.Field, Entry("ID", "7", "int(11)", "TRUE", "true"), "", Entry("email", "", "varchar(100)", "true", "true"), Entry("custominfo", "<damaged", "longtext", "false", "false"));
        Assert.Equal("Account Info downloaded successfully for user with id 7", Ask(told => AS_MySQLFieldMethods.TryToDownload(me, 7, told)));
        Assert.Equal(new AS_MySQLField("ID", "7", AS_MySQLFieldType.Int, true, true), me.fields[0]);
        // Three of the four entries become fields, as the empty one is skipped. The username that
        // me had before is gone, so a download replaces the fields and does not merge them.
        Assert.Equal((3, "7", null), (me.fields.Count, me["id"], me["username"]));
        Assert.Null(AS_Methods.AccInfoToString(me, checkForOmmit: true)); // the required e-mail is missing
        // A reply that can't be read must be reported and leave the account as it was, which the
        // id 7 shows.
        server.Reply = _ => "cut off";
        Assert.Contains("error", Ask(told => AS_MySQLFieldMethods.TryToDownload(me, 7, told)));
        Assert.Equal("7", me["id"]);
    }
}
