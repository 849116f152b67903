#pragma warning disable CS8981 // the name is known to every screen
namespace Vantoq.App;

/// <summary>Which of the program's testers is signed in: one who checks questions, or content and answers.</summary>
public static class testing
{
    public static bool test { get => SignedIn.ChecksQuestions; set => SignedIn.ChecksQuestions = value; }
    public static bool testCA { get => SignedIn.ChecksContent; set => SignedIn.ChecksContent = value; }
}
