namespace Vantoq.Wire;

/// <summary>The server's scripts about a family's children and about the pupils of classes.</summary>
public static class PupilEndpoints
{
    public static readonly Endpoint Children = new("getstudents", "accid token° isaccid"),
        AddChild = new("addstudent", "name grade id pswd avatar username", writes: true),
        EditChild = new("editstudent", "accid studId name grade pswd avatar username", writes: true),
        DeleteChild = new("deletestudent", "studentid", writes: true),
        ChangePassword = new("changestudentpassword", "accid pass°", writes: true),
        PupilsOfTeacher = new("GetTeacherCLassStudents", "TeacherID GradeID"),
        SetMastery = new("SetStudentLevel", "StudentID Level", writes: true),
        ClassesOfStaff = new("GetGredeID", "accid accountType");
}
