namespace Vantoq.Questions;

/// <summary>The settings of a frequency table with tally marks (answer method 19).</summary>
public class FrequencyTableProperties(
    string Table_title,
    string title_of_first_column,
    int number_of_rows,
    List<string> label,
    List<string> Images_name,
    string repeatName,
    string questionState
) : AnswerProperties
{
    public FrequencyTableProperties(
        string Table_title,
        string title_of_first_column,
        int number_of_rows,
        List<string> label,
        string repeatName,
        string questionState
    )
        : this(Table_title, title_of_first_column, number_of_rows, label, [], repeatName, questionState) { }

    /// <summary>The names of the rows, and the names of the pictures above the table.</summary>
    public List<string> label = label,
        Images_name = Images_name;

    /// <summary>
    /// The keys of the table's title, and of the headings above the names and the numbers. The last text is the screen letter
    /// (<see cref="Question.questionState"/>).
    /// </summary>
    public string Table_title = Table_title,
        title_of_first_column = title_of_first_column,
        repeatName = repeatName,
        questionState = questionState;
    public int number_of_rows = number_of_rows;
}
