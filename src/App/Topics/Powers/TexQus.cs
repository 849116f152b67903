namespace Vantoq.App.Topics;

/// <summary>Which of four roots is the square root?</summary>
public sealed class TexQus : TopicQuestion
{
    protected override void Draw() => x = [];

    protected override void Show()
    {
        AskFormula("testtex");
        Answer(Root(2), Root(3), Root(4), Root(5));
    }

    static Phrase Root(int degree) => $@"\sqrt[{degree}]{{x}}";
}
