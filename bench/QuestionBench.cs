/*
 * Times the work on questions apart from showing them. One template question and one formula come
 * first; then the banks are set, and the ready topic questions take turns. DrawAndMark is the
 * common path, from drawing the values to reading them out for storage.
 */
using Vantoq.Questions.Topics;
using Vantoq.Stock;

namespace Vantoq.Bench;

sealed class QuestionBench : Measurement
{
    public override string Name => "questions";
    public override string Description => "template and topic questions, without a window";

    protected override void Measure(string[] options)
    {
        var question = new SimpleQuestion(
            "@x0@ : @x1@ = ? (@l0@)",
            3,
            1,
            [new LimitationDecimal(100, 999, 2, 2, 1, false), new(2, 10), new LimitationLabel("#@x0@*@x1@##Round(0.1)")],
            "#@x0@/@x1@#",
            "#@x2@/10#",
            "#(@x0@+1)*@x1@#",
            "#@x0@-@x1@^2#",
            "##@l0@",
            "@x2@",
            labels: ["#@x2@##DF"]
        );
        MeasureTime("a question drawn, filled, worked out and stored", () => DrawAndMark(question), 2000, limitMilliseconds: .2);
        MeasureTime("one formula", () => Arithmetic.Evaluate("((12.5+3)*7-4)/3"), 20_000);

        AvaloniaTextEngine.Start(); // questions with figures measure texts
        QuestionStock.Banks = Banks.All;
        // Built before the timing starts, so the figure covers the work on the questions and not
        // their construction.
        List<Question> topics =
        [
            .. ReadyQuestions.Numbers.Select(number => QuestionStock.FindBuilder(number)!().GetClassQuestion()).OfType<TopicQuestion>(),
        ];
        // The index runs on through repeated calls and wraps round: with 3 topics it gives 0, 1,
        // 2, 0.
        var nextIndex = 0;
        MeasureTime(
            $"a topic question, on average of {topics.Count}",
            () => DrawAndMark(topics[nextIndex++ % topics.Count]),
            topics.Count,
            limitMilliseconds: .5
        );
    }

    static void DrawAndMark(Question question)
    {
        question.getLimitations();
        question.prepareUI(null);
        question.getAnswer();
        question.checkAnswer();
        question.getValues();
    }
}
