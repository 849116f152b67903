namespace Vantoq.Questions;

/// <summary>The settings of a question about clocks: what it shows, and how the pupil sets a time (answer method 17).</summary>
public class ClockAnswerProperties : AnswerProperties
{
    public bool showNumbers = true,
        hasClockInQuestion;

    /// <summary>Whether the question's text tells the time in words.</summary>
    public bool changeQusTxt;
    public bool show_Am_Pm_Indecation,
        isTwoClocksInQus;

    /// <summary>The time of day: a text that is empty or contains an "a" means the morning, any other text the evening.</summary>
    public string time = "";
    public bool IsMorning => time == "" || time.Contains('a', StringComparison.OrdinalIgnoreCase);
    public bool useDigitalClock;

    /// <summary>Whether times are told in minutes after the hour, "ten past two". If not, they are told as "ten to three".</summary>
    public bool after;

    /// <summary>Which hands of the clock the pupil can move: "0" the hour hand, "1" the minute hand, any other text both.</summary>
    public string showArrows = "";

    /// <summary>The step of the minute hand: with 5, the pupil can set it only to 0, 5, 10 minutes and so on.</summary>
    public int movingMultiplayerForMinArrow = 1;

    /// <summary>
    /// isAnsInMinutes: whether a duration is asked for in minutes, such as 150 for two and a half hours. isTrueFalse: whether a question without a
    /// picture is about the time of a single clock. In the question's second variant, this clock shows a wrong time.
    /// </summary>
    public bool isAnsInMinutes = true,
        isTrueFalse;

    /// <summary>The index of the question's variable that holds the right hour. With -1, the right hour is the one in the question's text.</summary>
    public int limVarIndexForHour = -1;

    /// <summary>Whether the question's stored values also say how many variables it has besides hours and minutes.</summary>
    public bool editSetValuesAndGetValues;

    /// <summary>True: if the question shows a clock, its answers always come from its own formulas, and not from the clock's time.</summary>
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
    /// What the flags mean depends on the last argument. If it is "yes" or "no", they are what their names say. If it is a time of day, the three
    /// flags set <c>changeQusTxt</c>, <c>hasClockInQuestion</c> and <c>isTwoClocksInQus</c>.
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
