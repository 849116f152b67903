/*
 * Runs one command-line tool: the first argument picks it by its Name, and the remaining arguments
 * are parsed into the options for its Run. Set-up comes first, in a fixed order: the question
 * definitions, a headless Avalonia that draws with Skia, the banks together with the trial
 * questions, then a current TheMain. The tool's result, or an exception, decides the exit code.
 */
using Avalonia;
using Avalonia.Headless;
using Vantoq.Tools;

Tool[] tools =
[
    new DrawTool(),
    new CheckTool(),
    new SheetTool(),
    new StepsTool(),
    new SolvedTool(),
    new SolveTool(),
    new MarkTool(),
    new OpenTool(),
    new RowsTool(),
];

if (args is not [var name, .. var toolArguments] || Array.Find(tools, tool => tool.Name == name) is not { } selectedTool)
{
    Console.WriteLine("For those who write questions. Name one of these:\n");
    foreach (var tool in tools)
        Console.WriteLine($"  {tool.Name + " " + tool.Usage, -28} {tool.Description}");
    Console.WriteLine(
        """

        QUESTIONS are numbers (1434 1440-1450), a bank (MainOld2), a file of content (MainOld2/Fractions, Statistics),
        a unit (unit_401), a lesson (lesson_364; "draw" lists its questions with their files), a class of src/Questions/Topics that no bank
        asks for yet (HowManyNumbers), or what a lesson's set asks otherwise than the banks (S1_C2_U1_L1).
        --seed 7     draws the same instances again
        --draws 5    how many instances of each variant
        """
    );
    // Calling without arguments just asks for this list and exits with 0; an unknown tool name
    // prints the same list but exits with 1.
    return args.Length == 0 ? 0 : 1;
}
try
{
    QuestionFiles.ReadDefinitions();
    // Questions with pictures measure texts when they are drawn, which needs a running UI toolkit.
    ViewApplication
        .Builder.UseSkia()
        .UseHarfBuzz()
        .UseHeadless(new AvaloniaHeadlessPlatformOptions { UseHeadlessDrawing = false })
        .SetupWithoutStarting();
    QuestionStock.Banks = [.. Banks.All, QuestionFinder.TrialQuestions];
    new TheMain().BecomeCurrent(); // tools ask this object for a question's answer methods
    return selectedTool.Run(ToolOptions.Parse(toolArguments)) ? 0 : 1;
}
catch (Exception e)
{
    // A UsageException already speaks to the user, so its message is printed as it is.
    Console.Error.WriteLine(e is UsageException ? e.Message : QuestionCheck.MessageOf(e));
    return 1;
}
