namespace Vantoq.Tests;

public sealed class ContentTests : IDisposable
{
    public ContentTests()
    {
        TheMain.Banks = Banks.All;
        new TheMain().TakeOver();
        ReadyQuestions.Forget();
    }
    public void Dispose()
    {
        TheMain.Banks = [];
        Preferences.Reset();
    }

    /// <summary>Questions that lack a text, a picture or a widget aren't offered to anybody, so they may wait.</summary>
    [Fact]
    public void What_is_ready_can_be_read_and_answered()
    {
        List<int> ready = [.. ReadyQuestions.All];
        TestContext.Current.SendDiagnosticMessage($"{ready.Count} of {Banks.All.Sum(bank => bank.AnswerTypes.Count)} questions are ready.");
        var faults = ready.SelectMany(number => ContentCheck.Of(ReadyQuestions.Builder(number)!).Select(fault => $"{number}, {fault}")).ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
