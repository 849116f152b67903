namespace Vantoq.Tests;

/// <summary>All questions that pupils can be asked.</summary>
public abstract class WholeStockTest : IDisposable
{
    protected WholeStockTest()
    {
        QuestionStock.Banks = Banks.All;
        ReadyQuestions.Forget();
    }

    public void Dispose()
    {
        QuestionStock.Banks = [];
        Preferences.Reset();
    }
}
