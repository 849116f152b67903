namespace Vantoq.Tests;

/// <summary>The base class of tests that use the questions of all banks.</summary>
public abstract class WholeStockTest : IDisposable
{
    protected WholeStockTest()
    {
        QuestionStock.Banks = Banks.All;
        ReadyQuestions.ClearCache();
    }

    public void Dispose()
    {
        QuestionStock.Banks = [];
        Preferences.Reset();
    }
}
