namespace Vantoq.Questions;

/// <summary>
/// A question about one time or two: told in words, shown on clocks or in digits, to be set on a clock, read from one, or counted between two.
/// </summary>
public sealed class ClockSimpleQuestion(Template template, ClockAnswerProperties properties, string NewState = "")
    : SimpleQuestionNewState(template, NewState),
        IAskedTime
{
    public ClockAnswerProperties properties { get; } = properties;
    readonly string original = template.text;

    /// <summary>The widget for answers in boxes; it stands there only when they are asked for.</summary>
    readonly int qPrefNum = template.qusPrefabNum;

    List<int> hours = [],
        mins = [];

    /// <summary>The numbers that the text shows.</summary>
    List<string> vals = [];

    bool ReadsClock => properties.hasClockInQuestion && imageNumber < 1;
    bool IsChosen => AnswerWay is SingleChoice or TexSingleChoice;
    bool IsTyped => AnswerWay is TextBoxAnswerMethod or TextBoxPrefabAnswer;

    // ---- the times of an instance: the first variables are the hours, then come the minutes

    public override void getLimitations()
    {
        base.getLimitations();
        TakeTimes();
    }

    const string More = "SECONDVAR";
    IEnumerable<string> MoreVariables => variables.Skip(2 * hours.Count).Select(NumberText.Of);

    /// <summary>Stored are how many numbers the times have, the times, what else was drawn, the numbers of the text, picture, widget and layout.</summary>
    public override List<string> getValues() =>
        [
            NumberText.Of(2 * hours.Count) + (properties.editSetValuesAndGetValues ? More + NumberText.Of(MoreVariables.Count()) : ""),
            .. hours.Concat(mins).Select(NumberText.Of),
            .. MoreVariables,
            .. vals.Select(number => NumberText.Of(int.Parse(number, NumberText.Culture))),
            NumberText.Of(imageNumber),
            NumberText.Of(qPrefNum),
            questionState,
        ];

    public override void setValues(string[] values)
    {
        var times = int.Parse(values[0].Split(More)[0], NumberText.Culture);
        var end = Array.FindLastIndex(values, value => value is [>= 'A' and <= 'H']);
        double[] numbers = [.. values[1..(end - 2)].Select(value => double.Parse(value, NumberText.Culture))];
        var told = HasTextNumbers ? times : 0;
        (variables, questionState) = ([.. numbers[..^told]], values[end]);
        hours = [.. numbers[..(times / 2)].Select(hour => (int)hour)];
        mins = [.. numbers[(times / 2)..times].Select(minute => (int)minute)];
        vals = [.. numbers[^told..].Select(TwoDigits)];
        if (TellsMinutesLeft)
            (variables[hours.Count - 1], variables[times - 1]) = (hours[^1] % 12 + 1, 60 - mins[^1]); // as they were drawn
        if (told > 0)
            variables[0] = numbers[^told]; // another variable may have taken the place of the first hour
        (rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3) = (0, 1, 2);
    }

    bool HasTextNumbers => !properties.isTwoClocksInQus && !ReadsClock;

    static string TwoDigits(double number) => NumberText.Of(number, "00");

    void TakeTimes()
    {
        var count =
            properties.isTwoClocksInQus ? 2
            : ReadsClock ? (properties.isTrueFalse || properties.useQuestionAnswers ? 1 : 2)
            : variables.Count < 4 ? 1
            : 2;
        if (variables.Count < 2 * count)
            throw new NothingFitsException($"{this}: {count} times need {2 * count} variables, not {variables.Count}.");
        List<int> drawn = [.. variables.Take(2 * count).Select(value => (int)value)];
        (hours, mins, vals) = (drawn[..count], drawn[count..], []);
        if (properties.isTwoClocksInQus)
            return;
        if (HasTextNumbers)
        {
            vals = [.. hours.Zip(mins, (hour, minute) => new[] { TwoDigits(hour), TwoDigits(minute) }).SelectMany(time => time)];
            if (properties.limVarIndexForHour >= 0)
                hours[0] = (int)variables[properties.limVarIndexForHour];
        }
        else if (TellsMinutesLeft)
            (hours[^1], mins[^1]) = (hours[^1] == 1 && count == 1 ? 12 : hours[^1] - 1, 60 - mins[^1]);
    }

    /// <summary>The minutes of the last time were drawn as those that are left to the hour.</summary>
    bool TellsMinutesLeft =>
        ReadsClock
        && !properties.isTwoClocksInQus
        && mins[^1] > 0
        && (hours.Count == 2 || !(properties.after || properties.useQuestionAnswers));

    // ---- texts and screen

    public override void prepareUI(SceneObject? textQuestion)
    {
        (basicText, qusPrefabNum) = (WithTimes(original), IsTyped ? qPrefNum : -1);
        base.prepareUI(textQuestion);
        questionState =
            imagesCount > 0 || properties.hasClockInQuestion || properties.isTwoClocksInQus ? "A"
            : imagesCount == -2 ? "D"
            : "B";
        if (textQuestion != null && Shown() is { } figure)
            textQuestion.Add(Figure.Shown(figure));
    }

    /// <summary>The clocks or digits that the question shows, unless it has a picture.</summary>
    TimesFigure? Shown()
    {
        if (imageNumber > 0)
            return null;
        if (properties.isTwoClocksInQus)
            return new(
                [(hours[0], mins[0]), (hours[1], mins[1])],
                Localised.Words(properties.IsMorning ? "TimeMorning" : "TimeEvening"),
                "",
                false,
                properties.showNumbers
            );
        if (properties.hasClockInQuestion)
            return new([(hours[0], IsFalseClock ? WrongMinute(mins[0]) : mins[0])], "", "", false, properties.showNumbers);
        return properties.show_Am_Pm_Indecation
            ? new([(hours[0], mins[0])], "", properties.IsMorning ? "sun" : "moon", !properties.useDigitalClock, true)
            : null;
    }

    public override IEnumerable<string?> AlsoShown =>
        Shown() == null ? [] : hours.Concat(mins).Append(IsFalseClock ? 0 : 1).Select(NumberText.Of);

    /// <summary>The second variant of "Is this clock right?" shows a wrong time.</summary>
    bool IsFalseClock => properties.isTrueFalse && hours.Count == 1 && getState() > 1;

    static int WrongMinute(int minute) => minute is 0 or 30 ? 30 - minute : 60 - minute;

    string WithTimes(string text) => Placeholders.Fill(text, ValueOf);

    string? ValueOf(char kind, int i) =>
        kind switch
        {
            't' => Told(i),
            'x' when !properties.changeQusTxt => vals.ElementAtOrDefault(i),
            _ => null,
        };

    /// <summary>The hour and the minutes of the first time, then of the second, which is told as minutes to the next hour.</summary>
    string Told(int place)
    {
        int time = place / 2,
            minute = mins[time];
        var after = minute == 0 || (properties.hasClockInQuestion && hours.Count == 2 ? time == 0 : properties.after);
        return place % 2 == 0 ? TimeWords.Hour(hours[time] + (after ? 0 : 1)) : TimeWords.Told(after ? minute : 60 - minute, after);
    }

    // ---- answers

    /// <summary>The answers come from the bank's formulas: they name the choices, or the only thing that can be asked of a clock without numbers.</summary>
    bool HasOwnAnswers =>
        AnswerWay is TwoChoiceAnswerMethod
        || properties is { isTrueFalse: true, changeQusTxt: true }
        || (answer0.Contains('@') && (IsChosen || !properties.showNumbers))
        || (properties.hasClockInQuestion && (properties.useQuestionAnswers || (hours.Count == 1 && IsTyped)));

    public override void getAnswer()
    {
        if (IsTyped)
            return;
        base.getAnswer();
        if (HasOwnAnswers || !IsChosen)
            return;
        Offer(Choices());
    }

    public override void checkAnswer()
    {
        if (HasOwnAnswers)
            base.checkAnswer();
        else
            theCorrectAnswer = IsChosen ? Choices()[0] : RightTime();
    }

    /// <summary>Hour and minute to be set or typed, or the minutes that have passed.</summary>
    public string RightTime()
    {
        if (!properties.hasClockInQuestion && (properties.show_Am_Pm_Indecation || properties.changeQusTxt))
        {
            var half = properties.IsMorning ? "!a" : "!p";
            return trueAnswer.Contains('@') ? correctAnswer : $"{hours[0]}!{mins[0]}{(properties.show_Am_Pm_Indecation ? half : "")}";
        }
        var (hour, minute) = Passed();
        return properties is { hasClockInQuestion: true, isAnsInMinutes: true } ? NumberText.Of(60 * hour + minute) : $"{hour}!{minute}";
    }

    /// <summary>The time that has passed between the two times, or for a single one since twelve.</summary>
    (int Hours, int Minutes) Passed()
    {
        if (hours.Count == 1)
            return (hours[0], mins[0]);
        var minutes = 60 * (hours[1] - hours[0]) + mins[1] - mins[0];
        return (minutes / 60, minutes % 60);
    }

    /// <summary>Durations in words, the right one first.</summary>
    List<string> Choices()
    {
        var (hour, minute) = Passed();
        if (properties.isAnsInMinutes && hours.Count == 2)
        {
            var all = 60 * hour + minute;
            return [.. new[] { all, all == 30 ? 29 : Math.Abs(60 - all), all > 5 ? all - 5 : all - 1, all + 5 }.Select(TimeWords.Minutes)];
        }
        var rest = (60 - minute) % 60;
        return
        [
            TimeWords.Duration(hour, minute),
            TimeWords.Duration(hour + 1, rest),
            TimeWords.Duration(hour + 2, rest),
            TimeWords.Duration(hour > 1 ? hour - 1 : hour + 3, minute),
        ];
    }
}
