namespace Vantoq.Wire;

/// <summary>The server's scripts with which administrators manage a school's staff, pupils and classes.</summary>
public static class AdministrationEndpoints
{
    public static readonly Endpoint Staff = new("getadminschoolTeacher", "accid acctype"),
        Pupils = new("getadminschoolstudents2", "accid"),
        SetStaffActive = new("SetActive", "accid isactive", writes: true),
        SetPupilsActive = new("SetStudntActive", "accid isactive", writes: true),
        ActivatePupils = new("ActivateStudentAccount", "accid classID isactive", writes: true),
        SetClassesActive = new("SetClassesActive", "Classid isactive", writes: true),
        StaffMember = new("getUser", "accid accountType schoolid"),
        Classes = new("GetClasses", "accountType schoolid"),
        ClassesWithPupilCounts = new("GetAllClasses", "accountType schoolid"),
        ClassesWithTeacherCounts = new("numberOfTeacher", "accountType schoolid"),
        AddStaff = new("TryToInsertUser", "username Name password° avtar newClass schoolid acountType", writes: true),
        EditStaff = new("UpdetDataUsers", "accid username Name password° avtar newClass oldClass", writes: true),
        AddPupil = new("TryToInsertStudnts", "username Name password° avtar Classid gredid", writes: true),
        EditPupil = new("UpdetDataStudnt", "accid username Name password° avtar Classid gredid classChange", writes: true),
        MovePupils = new("MoveStudents", "accid Classid", writes: true),
        AddClass = new("TryToInsertClass", "schoolid gredid className", writes: true),
        EditClass = new("UpdetDataClass", "classid className schoolid gredid", writes: true);
}
