namespace Vantoq.App;

/// <summary>Settings for one answer method that a question carries with it.</summary>
public class AnswerProperties
{
    public int answerType;
}

/// <summary>Two choices (method 8): plain text instead of formulas.</summary>
public class TwoChoiceAnswerMethodProperties(bool useTMPTxt) : AnswerProperties
{
    public bool useTMPTxt = useTMPTxt;
}

public enum ShapeType { threePoints, fourPoints, fivePoints }

/// <summary>A shape drawn on the chart (method 13). The end is the size of the visible range.</summary>
public class DrawwithShiftingShapeAnswerProperties(string axisPos, int startAxisPoint, int endAxisPoint, ShapeType shapeType = ShapeType.fourPoints) : AnswerProperties
{
    public string axisPos = axisPos;
    public int startAxisPoint = startAxisPoint, endAxisPoint = endAxisPoint;
    public ShapeType shapeType = shapeType;
}

/// <summary>A frequency table with tally marks (method 19).</summary>
public class FrequencyTableProperties(string Table_title, string title_of_first_column, int number_of_rows, List<string> label, List<string> Images_name, string repeatName, string questionState)
    : AnswerProperties
{
    public FrequencyTableProperties(string Table_title, string title_of_first_column, int number_of_rows, List<string> label, string repeatName, string questionState)
        : this(Table_title, title_of_first_column, number_of_rows, label, [], repeatName, questionState) { }

    public List<string> label = label, Images_name = Images_name;
    public string Table_title = Table_title, title_of_first_column = title_of_first_column, repeatName = repeatName, questionState = questionState;
    public int number_of_rows = number_of_rows;
}
