namespace Vantoq.Questions;

/// <summary>
/// A question about one or two times. Depending on its properties, the pupil sets a clock, reads a clock, or computes the time between two clocks.
/// </summary>
public sealed class ClockSimpleQuestion(Template template, ClockAnswerProperties properties, string NewState = "")
    : SimpleQuestionNewState(template, NewState),
        ITimeQuestion
{
    public ClockAnswerProperties properties { get; } = properties;
    readonly string originalText = template.text;

    /// <summary>The number of the widget with answer boxes. The widget is only shown if the pupil types the answer.</summary>
    readonly int qPrefNum = template.qusPrefabNum;

    List<int> hours = [],
        mins = [];

    /// <summary>The numbers in the question's text: the hour and the minutes of each time, with two digits.</summary>
    List<string> vals = [];

    bool ShowsClockToRead => properties.hasClockInQuestion && imageNumber < 1;
    bool IsMultipleChoice => AnswerWay is SingleChoice or TexSingleChoice;
    bool IsTyped => AnswerWay is TextBoxAnswerMethod or TextBoxPrefabAnswer;

    // ---- the times of an instance: the first variables are the hours, the next ones the minutes

    public override void getLimitations()
    {
        base.getLimitations();
        SetTimesFromVariables();
    }

    const string FurtherVariablesMarker = "SECONDVAR";
    IEnumerable<string> FurtherVariables => variables.Skip(2 * hours.Count).Select(NumberText.Format);

    /// <summary>
    /// The values to store: the total count of hours and minutes, the hours, the minutes, further variables, the numbers in the text, the numbers of
    /// picture and widget, and the screen letter.
    /// </summary>
    public override List<string> getValues() =>
        [
            NumberText.Format(2 * hours.Count)
                + (properties.editSetValuesAndGetValues ? FurtherVariablesMarker + NumberText.Format(FurtherVariables.Count()) : ""),
            .. hours.Concat(mins).Select(NumberText.Format),
            .. FurtherVariables,
            .. vals.Select(number => NumberText.Format(int.Parse(number, NumberText.Culture))),
            NumberText.Format(imageNumber),
            NumberText.Format(qPrefNum),
            questionState,
        ];

    public override void setValues(string[] values)
    {
        var hourAndMinuteCount = int.Parse(values[0].Split(FurtherVariablesMarker)[0], NumberText.Culture);
        var screenLetterIndex = Array.FindLastIndex(values, value => value is [>= 'A' and <= 'H']);
        double[] numbers = [.. values[1..(screenLetterIndex - 2)].Select(value => double.Parse(value, NumberText.Culture))];
        var textNumberCount = HasTextNumbers ? hourAndMinuteCount : 0;
        (variables, questionState) = ([.. numbers[..^textNumberCount]], values[screenLetterIndex]);
        hours = [.. numbers[..(hourAndMinuteCount / 2)].Select(hour => (int)hour)];
        mins = [.. numbers[(hourAndMinuteCount / 2)..hourAndMinuteCount].Select(minute => (int)minute)];
        vals = [.. numbers[^textNumberCount..].Select(TwoDigits)];
        if (DrawsMinutesToHour)
            // converts the last time back to the drawn values, the next hour and the minutes before it: 2:50 becomes 3 and 10
            (variables[hours.Count - 1], variables[hourAndMinuteCount - 1]) = (hours[^1] % 12 + 1, 60 - mins[^1]);
        if (textNumberCount > 0)
            variables[0] = numbers[^textNumberCount]; // restores the drawn hour; hours[0] may come from another variable (limVarIndexForHour)
        (rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3) = (0, 1, 2);
    }

    bool HasTextNumbers => !properties.isTwoClocksInQus && !ShowsClockToRead;

    static string TwoDigits(double number) => NumberText.Format(number, "00");

    void SetTimesFromVariables()
    {
        var timeCount =
            properties.isTwoClocksInQus ? 2
            : ShowsClockToRead ? (properties.isTrueFalse || properties.useQuestionAnswers ? 1 : 2)
            : variables.Count < 4 ? 1
            : 2;
        if (variables.Count < 2 * timeCount)
            throw new NoValidValueException($"{this}: {timeCount} times need {2 * timeCount} variables, not {variables.Count}.");
        List<int> drawnNumbers = [.. variables.Take(2 * timeCount).Select(value => (int)value)];
        (hours, mins, vals) = (drawnNumbers[..timeCount], drawnNumbers[timeCount..], []);
        if (properties.isTwoClocksInQus)
            return;
        if (HasTextNumbers)
        {
            vals = [.. hours.Zip(mins, (hour, minute) => new[] { TwoDigits(hour), TwoDigits(minute) }).SelectMany(time => time)];
            if (properties.limVarIndexForHour >= 0)
                hours[0] = (int)variables[properties.limVarIndexForHour];
        }
        else if (DrawsMinutesToHour)
            (hours[^1], mins[^1]) = (hours[^1] == 1 && timeCount == 1 ? 12 : hours[^1] - 1, 60 - mins[^1]);
    }

    /// <summary>Whether the variable for the last time's minutes holds the minutes before the next hour: 10 for 2:50.</summary>
    bool DrawsMinutesToHour =>
        ShowsClockToRead
        && !properties.isTwoClocksInQus
        && mins[^1] > 0
        && (hours.Count == 2 || !(properties.after || properties.useQuestionAnswers));

    // ---- texts and pictures

    public override void prepareUI(SceneObject? textQuestion)
    {
        (basicText, qusPrefabNum) = (FillTimes(originalText), IsTyped ? qPrefNum : -1);
        base.prepareUI(textQuestion);
        // the screen letter, which is only stored: "A" is for questions with a picture or with clocks to read, "D" is for some other pictures, and "B" for the rest
        questionState =
            imagesCount > 0 || properties.hasClockInQuestion || properties.isTwoClocksInQus ? "A"
            : imagesCount == -2 ? "D"
            : "B";
        if (textQuestion != null && CreateTimesFigure() is { } figure)
            textQuestion.Add(Figure.CreateWidget(figure));
    }

    /// <summary>Creates the figure with clocks or digital times. Returns null if the question has a picture or shows no time.</summary>
    ClockTimesFigure? CreateTimesFigure()
    {
        if (imageNumber > 0)
            return null;
        if (properties.isTwoClocksInQus)
            return new(
                [(hours[0], mins[0]), (hours[1], mins[1])],
                TextLocaliser.Translate(properties.IsMorning ? "TimeMorning" : "TimeEvening"),
                "",
                false,
                properties.showNumbers
            );
        if (properties.hasClockInQuestion)
            return new([(hours[0], ShowsWrongTime ? WrongMinute(mins[0]) : mins[0])], "", "", false, properties.showNumbers);
        return properties.show_Am_Pm_Indecation
            ? new([(hours[0], mins[0])], "", properties.IsMorning ? "sun" : "moon", !properties.useDigitalClock, true)
            : null;
    }

    public override IEnumerable<string?> AdditionalContent =>
        CreateTimesFigure() == null ? [] : hours.Concat(mins).Append(ShowsWrongTime ? 0 : 1).Select(NumberText.Format);

    /// <summary>Whether the clock shows a wrong time. This is the second variant of the question "Is this clock right?".</summary>
    bool ShowsWrongTime => properties.isTrueFalse && hours.Count == 1 && getState() > 1;

    static int WrongMinute(int minute) => minute is 0 or 30 ? 30 - minute : 60 - minute;

    string FillTimes(string text) => Placeholders.Fill(text, PlaceholderValue);

    string? PlaceholderValue(char kind, int index) =>
        kind switch
        {
            't' => TimeInWords(index),
            'x' when !properties.changeQusTxt => vals.ElementAtOrDefault(index),
            _ => null,
        };

    /// <summary>Returns a part of a time in words. Index 0 is the first time's hour, 1 its minutes, 2 and 3 are those of the second time.</summary>
    string TimeInWords(int index)
    {
        int timeIndex = index / 2,
            minute = mins[timeIndex];
        var isAfterHour = minute == 0 || (properties.hasClockInQuestion && hours.Count == 2 ? timeIndex == 0 : properties.after);
        return index % 2 == 0
            ? TimeWords.HourName(hours[timeIndex] + (isAfterHour ? 0 : 1))
            : TimeWords.FormatMinutesToOrPast(isAfterHour ? minute : 60 - minute, isAfterHour);
    }

    // ---- answers

    /// <summary>Whether the template's formulas define the answers. Otherwise the answers are computed from the times.</summary>
    bool UsesTemplateAnswers =>
        AnswerWay is TwoChoiceAnswerMethod
        || properties is { isTrueFalse: true, changeQusTxt: true }
        || (answer0.Contains('@') && (IsMultipleChoice || !properties.showNumbers))
        || (properties.hasClockInQuestion && (properties.useQuestionAnswers || (hours.Count == 1 && IsTyped)));

    public override void getAnswer()
    {
        if (IsTyped)
            return;
        base.getAnswer();
        if (UsesTemplateAnswers || !IsMultipleChoice)
            return;
        SetShuffledChoices(DurationChoices());
    }

    public override void checkAnswer()
    {
        if (UsesTemplateAnswers)
            base.checkAnswer();
        else
            theCorrectAnswer = IsMultipleChoice ? DurationChoices()[0] : GetCorrectTime();
    }

    /// <summary>Returns the right answer: the hour and minute to set or type ("2!50"), or the elapsed minutes.</summary>
    public string GetCorrectTime()
    {
        if (!properties.hasClockInQuestion && (properties.show_Am_Pm_Indecation || properties.changeQusTxt))
        {
            var halfOfDay = properties.IsMorning ? "!a" : "!p";
            return trueAnswer.Contains('@') ? correctAnswer : $"{hours[0]}!{mins[0]}{(properties.show_Am_Pm_Indecation ? halfOfDay : "")}";
        }
        var (hour, minute) = ElapsedTime();
        return properties is { hasClockInQuestion: true, isAnsInMinutes: true }
            ? NumberText.Format(60 * hour + minute)
            : $"{hour}!{minute}";
    }

    /// <summary>Returns the time between the two clocks. If there is a single clock, returns its time.</summary>
    (int Hours, int Minutes) ElapsedTime()
    {
        if (hours.Count == 1)
            return (hours[0], mins[0]);
        var minutes = 60 * (hours[1] - hours[0]) + mins[1] - mins[0];
        return (minutes / 60, minutes % 60);
    }

    /// <summary>Returns four durations in words as answer choices, the right one first.</summary>
    List<string> DurationChoices()
    {
        var (hour, minute) = ElapsedTime();
        if (properties.isAnsInMinutes && hours.Count == 2)
        {
            var totalMinutes = 60 * hour + minute;
            return
            [
                .. new[]
                {
                    totalMinutes,
                    totalMinutes == 30 ? 29 : Math.Abs(60 - totalMinutes),
                    totalMinutes > 5 ? totalMinutes - 5 : totalMinutes - 1,
                    totalMinutes + 5,
                }.Select(TimeWords.FormatMinutes),
            ];
        }
        var minutesToHour = (60 - minute) % 60;
        return
        [
            TimeWords.FormatDuration(hour, minute),
            TimeWords.FormatDuration(hour + 1, minutesToHour),
            TimeWords.FormatDuration(hour + 2, minutesToHour),
            TimeWords.FormatDuration(hour > 1 ? hour - 1 : hour + 3, minute),
        ];
    }
}
