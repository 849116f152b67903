namespace Vantoq.Questions;

/// <summary>What a clock question shows and how it is answered (method 17).</summary>
public class ClockAnswerProperties : AnswerProperties
{
    public bool showNumbers = true,
        hasClockInQuestion;

    /// <summary>The text tells the time in words.</summary>
    public bool changeQusTxt;
    public bool show_Am_Pm_Indecation,
        isTwoClocksInQus;

    /// <summary>Empty or with an "a": before noon.</summary>
    public string time = "";
    public bool IsMorning => time == "" || time.Contains('a', StringComparison.OrdinalIgnoreCase);
    public bool useDigitalClock;

    /// <summary>Minutes after the hour; otherwise minutes before the next one.</summary>
    public bool after;

    /// <summary>Which hands move: "0" the hour hand, "1" the minute hand, any other text both.</summary>
    public string showArrows = "";
    public int movingMultiplayerForMinArrow = 1;
    public bool isAnsInMinutes = true,
        isTrueFalse;

    /// <summary>The variable that replaces the first hour, or -1.</summary>
    public int limVarIndexForHour = -1;

    /// <summary>Stored instances say how many variables they hold besides the times.</summary>
    public bool editSetValuesAndGetValues;

    /// <summary>The question's own formulas are the answers.</summary>
    public bool useQuestionAnswers;

    public ClockAnswerProperties(bool isAnsInMinutes) => this.isAnsInMinutes = isAnsInMinutes;

    public ClockAnswerProperties(
        bool changeQusTxt,
        bool hasClockInQuestion,
        bool isTwoClocksInQus,
        string time,
        bool show_Am_Pm_Indecation,
        bool after,
        bool isAnsInMinutes,
        bool isTrueFalse
    )
    {
        this.changeQusTxt = changeQusTxt;
        this.hasClockInQuestion = hasClockInQuestion;
        this.isTwoClocksInQus = isTwoClocksInQus;
        this.time = time;
        this.show_Am_Pm_Indecation = show_Am_Pm_Indecation;
        this.after = after;
        this.isAnsInMinutes = isAnsInMinutes;
        this.isTrueFalse = isTrueFalse;
    }

    public ClockAnswerProperties(string time, bool show_Am_Pm_Indecation, bool useDigitalClock) =>
        (this.time, this.show_Am_Pm_Indecation, this.useDigitalClock) = (time, show_Am_Pm_Indecation, useDigitalClock);

    public ClockAnswerProperties(bool changeQusTxt, bool after, string showArrows, int movingMultiplayerForMinArrow, int limVarIndexForHour)
    {
        (this.changeQusTxt, this.after, this.showArrows) = (changeQusTxt, after, showArrows);
        (this.movingMultiplayerForMinArrow, this.limVarIndexForHour) = (movingMultiplayerForMinArrow, limVarIndexForHour);
    }

    public ClockAnswerProperties(
        bool changeQusTxt,
        bool hasClockInQuestion,
        bool after,
        bool isTrueFalse,
        bool showNumbers,
        bool isAnsInMinutes
    )
    {
        (this.changeQusTxt, this.hasClockInQuestion, this.after) = (changeQusTxt, hasClockInQuestion, after);
        (this.isTrueFalse, this.showNumbers, this.isAnsInMinutes) = (isTrueFalse, showNumbers, isAnsInMinutes);
    }

    public ClockAnswerProperties(bool changeQusTxt, bool hasClockInQuestion, bool isTwoClocksInQus, bool showNumbers, string time)
    {
        this.changeQusTxt = changeQusTxt;
        this.hasClockInQuestion = hasClockInQuestion;
        this.isTwoClocksInQus = isTwoClocksInQus;
        this.showNumbers = showNumbers;
        this.time = time;
    }

    /// <summary>
    /// What the flags mean depends on the last argument: with "yes" or "no", what their names say; with a time of day, <c>changeQusTxt,
    /// hasClockInQuestion, isTwoClocksInQus</c>.
    /// </summary>
    public ClockAnswerProperties(bool hasClockInQuestion, bool useQuestionAnswers, bool showNumbers, string editValues)
    {
        if (editValues is "yes" or "no")
        {
            this.hasClockInQuestion = hasClockInQuestion;
            this.useQuestionAnswers = useQuestionAnswers;
            this.showNumbers = showNumbers;
            editSetValuesAndGetValues = editValues == "yes";
        }
        else
        {
            changeQusTxt = hasClockInQuestion;
            this.hasClockInQuestion = useQuestionAnswers;
            isTwoClocksInQus = showNumbers;
            time = editValues;
        }
    }

    public ClockAnswerProperties(string showArrows, bool changeQusTxt, bool after, bool useQuestionAnswers) =>
        (this.showArrows, this.changeQusTxt, this.after, this.useQuestionAnswers) = (showArrows, changeQusTxt, after, useQuestionAnswers);
}
