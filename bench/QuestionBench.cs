namespace Vantoq.Bench;

sealed class QuestionBench : Measurement
{
    public override string Name => "questions";
    public override string What => "template questions, without a window";

    protected override void Measure(string[] options)
    {
        var question = new SimpleQuestion("@x0@ : @x1@ = ? (@l0@)", 3, 1, [new LimitationDecimal(100, 999, 2, 2, 1, false), new(2, 10), new LimitationLabel("#@x0@*@x1@##Round(0.1)")],
            "#@x0@/@x1@#", "#@x2@/10#", "#(@x0@+1)*@x1@#", "#@x0@-@x1@^2#", "##@l0@", "@x2@", labels: ["#@x2@##DF"]);
        Time("a question drawn, filled, worked out and stored", () =>
        {
            question.getLimitations();
            question.prepareUI(null);
            question.getAnswer();
            question.checkAnswer();
            question.getValues();
        }, 2000, limit: .2);
        Time("one formula", () => Arithmetic.Evaluate("((12.5+3)*7-4)/3"), 20_000);
    }
}
