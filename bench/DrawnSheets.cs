/*
 * Prints the named questions to the console. Measure finds a builder for each name and passes it
 * to the first Print, which lists the content still to be written, draws the question in both
 * languages and ends with the faults found. The second Print writes a single drawn instance. The
 * banks and TheMain are set up before the first name is looked up.
 */
using Vantoq.Stock;

namespace Vantoq.Bench;

/// <summary>Shows questions as pupils meet them, for those who write and check them: <c>dotnet run --project bench -- draw 1434 statistics5</c>. See <see cref="NamedQuestion"/>.</summary>
sealed class DrawnSheets : Measurement
{
    const int Instances = 3;
    public override string Name => "draw";
    public override string What => "no speed: shows instances of the questions named, and what is wrong with them";

    protected override void Measure(string[] names)
    {
        TheMain.Banks = Banks.All;
        new TheMain().TakeOver();
        // An unknown name only gets a message, and the names after it are still printed.
        foreach (var name in names)
            if (NamedQuestion.Of(name) is { } question) Print(name, question.Build);
            else Console.WriteLine($"There is no question {name}.");
    }

    static void Print(string number, Func<Question> build)
    {
        Console.WriteLine($"\n===== {number}");
        if (ReadyQuestions.Missing(build) is { Count: > 0 } missing) Console.WriteLine("To be written: " + string.Join(", ", missing));
        foreach (var arabic in new[] { true, false })
        {
            // Must come before build, so that the question is built in the chosen language. A
            // question with two states gives 2 languages * 2 states * 3 instances = 12 sheets.
            Language.Choose(arabic);
            var question = build();
            for (int state = 1; state <= question.numofstates; state++)
                for (int i = 0; i < Instances; i++) Print(DrawnQuestion.Of(question, state), question.numofstates > 1 ? $"variant {state}: " : "");
        }
        foreach (var fault in ContentCheck.Of(build)) Console.WriteLine("FAULT " + fault);
    }

    static void Print(DrawnQuestion drawn, string variant)
    {
        Console.WriteLine($"\n{variant}{drawn.Text}");
        if (drawn.Labels.Count > 0)
            Console.WriteLine("  labels  " + string.Join(" | ", drawn.Labels.Select((label, i) => $"{{{i}}} {DrawnQuestion.AsWritten(label)}")));
        // A null thing is printed as [ ], while an empty list gives an empty text and no line.
        if (string.Join(" | ", drawn.Shown.Select(thing => thing ?? "[ ]")) is { } shown && shown.Trim() != "") Console.WriteLine("  shown   " + shown);
        if (drawn.Question.OffersChoices)
            Console.WriteLine("  choices " + string.Join(" | ", drawn.Choices.Select(DrawnQuestion.AsWritten)));
        Console.WriteLine("  right   " + DrawnQuestion.AsWritten(drawn.RightAnswer));
    }
}
