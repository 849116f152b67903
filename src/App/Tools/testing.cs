#pragma warning disable CS8981 // the name is given
namespace Vantoq.App;

/// <summary>Given names for what <see cref="SignedIn"/> knows of those who try out the program.</summary>
public static class testing
{
    public static bool test { get => SignedIn.ChecksQuestions; set => SignedIn.ChecksQuestions = value; }
    public static bool testCA { get => SignedIn.ChecksContent; set => SignedIn.ChecksContent = value; }
}
