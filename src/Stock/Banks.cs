namespace Vantoq.Stock;

/// <summary>The question banks, in the order in which a question number is looked for.</summary>
public static class Banks;
