/*
 * Tests an exam attempt against a clock that the tests move by hand. The constructor connects
 * Clock to the field currentTime, so a new value there takes effect at the next look at the clock,
 * and Dispose resets Clock because it is static. CreateAttempt and CreateSlot build the attempts,
 * and CollectAlerts lets time pass second by second. Other tests serialize an attempt, change the
 * time and deserialize it, as when the program is closed and opened again.
 */
namespace Vantoq.App.Tests;

/// <summary>A pupil's attempt at an exam, without the exam's screen: its clock, and the text in which it is stored.</summary>
public sealed class ExamAttemptTests : IDisposable
{
    DateTime currentTime = new(2026, 3, 11, 9, 0, 0);

    /// <summary>
    /// The lambda reads the field at each call and doesn't keep its first value, so tests only have
    /// to assign currentTime.
    /// </summary>
    public ExamAttemptTests() => Clock.Set(() => currentTime);

    public void Dispose() => Clock.Reset();

    /// <summary>
    /// Times are in whole minutes. An attempt without a closing time is limited by its own minutes
    /// alone, and one without slots is enough where only the clock matters.
    /// </summary>
    ExamAttempt CreateAttempt(
        int minutes,
        int alertMinutes = 0,
        int extraMinutes = 0,
        DateTime? closingTime = null,
        params ExamQuestionSlot[] slots
    )
    {
        var settings = ExamSettings
            .Default.With(ExamOption.ExamTime, minutes)
            .With(ExamOption.EndAlertDuration, alertMinutes)
            .With(ExamOption.ExtraPeriod, extraMinutes);
        return new("9", ExamInfo.Create("Fractions, part 1", settings), slots, closingTime);
    }

    /// <summary>
    /// An empty answer makes a slot that nobody has answered. The mark counts towards the attempt's
    /// maximum score.
    /// </summary>
    static ExamQuestionSlot CreateSlot(string givenAnswer = "", bool isRight = false, int mark = 1) =>
        new(mark, "How many?", new(givenAnswer, givenAnswer != "", new(58, "2!7!1", givenAnswer, "9", isRight, 1)));

    /// <summary>Which alerts the exam's clock gives, and at which second.</summary>
    List<(double Second, ExamAlert Alert)> CollectAlerts(ExamAttempt attempt, int seconds)
    {
        // The method moves currentTime forward and leaves it there, so what follows a call starts
        // later by that many seconds. The seconds in the result count from the start of the call,
        // not of the attempt.
        var startTime = currentTime;
        var alerts = new List<(double, ExamAlert)>();
        // Asks once a second and stops before the last one, so 400 covers the seconds 0 to 399. As
        // alerts are collected long after the end, a repeated one would show up in the list.
        for (; currentTime < startTime.AddSeconds(seconds); currentTime = currentTime.AddSeconds(1))
            if (attempt.NextAlert() is not ExamAlert.None and var alert)
                alerts.Add(((currentTime - startTime).TotalSeconds, alert));
        return alerts;
    }

    /// <summary>
    /// With 2 minutes, the alert comes 1 minute before the end, at 60. The extra minute begins at
    /// 120 and ends at 180. Without alert and extra time, only the end at 120 is left.
    /// </summary>
    [Fact]
    public void An_attempt_lasts_the_whole_time_and_the_extra_time_once()
    {
        Assert.Equal(
            [(60, ExamAlert.NearEnd), (120, ExamAlert.ExtraTime), (180, ExamAlert.TimeUp)],
            CollectAlerts(CreateAttempt(2, alertMinutes: 1, extraMinutes: 1), 400)
        );
        Assert.Equal([(120, ExamAlert.TimeUp)], CollectAlerts(CreateAttempt(2), 400));
        Assert.Equal("30:00", CreateAttempt(30).ClockText);
    }

    /// <summary>Pupils could set the clock back to get more time, and some computers correct their clock only when they reach the network.</summary>
    [Theory]
    [InlineData(-30)]
    [InlineData(300)]
    public void Setting_the_computers_clock_doesnt_change_the_remaining_time(int minutes)
    {
        var elapsedTime = TimeSpan.Zero;
        // The second function gives the time that has really passed, apart from the date and time
        // of the computer. The test can therefore move one and hold the other.
        Clock.Set(() => currentTime, () => elapsedTime);
        // Both have 40 minutes left, one by its own length and one because the exam closes before
        // its 60 minutes are over. They must be created before the clock is changed.
        ExamAttempt[] attempts = [CreateAttempt(40), CreateAttempt(60, closingTime: currentTime.AddMinutes(40))];
        currentTime = currentTime.AddMinutes(minutes);
        Assert.All(attempts, attempt => Assert.Equal((ExamAlert.None, "40:00"), (attempt.NextAlert(), attempt.ClockText)));
        elapsedTime += TimeSpan.FromMinutes(10);
        Assert.All(attempts, attempt => Assert.Equal("30:00", attempt.ClockText));
        elapsedTime += TimeSpan.FromMinutes(30);
        // By now 10 + 30 minutes have passed, so the second attempt has reached its closing time.
        attempts[1].UpdateFrom(null);
        Assert.False(attempts[1].IsEndedEarly); // the exam has reached its own end
    }

    [Fact]
    public void An_attempt_never_continues_after_the_exams_own_end()
    {
        // The closing time at 90 seconds comes before the 2 minutes are over, so the 5 extra
        // minutes are never offered.
        Assert.Equal(
            [(90, ExamAlert.TimeUp)],
            CollectAlerts(CreateAttempt(2, extraMinutes: 5, closingTime: currentTime.AddSeconds(90)), 400)
        );
        var attempt = CreateAttempt(30, extraMinutes: 5);
        attempt.ClosingTime = currentTime; // the exam's author has ended the exam
        Assert.Equal(ExamAlert.TimeUp, attempt.NextAlert());
    }

    [Fact]
    public void A_pupil_who_began_late_gets_the_whole_time_when_the_exam_is_extended()
    {
        // After 60 seconds 30 are left, because the exam closes at 90. Once it closes later, the
        // attempt's own 2 minutes count again, which leaves 120 - 60 = 60 seconds. The stored text
        // must therefore keep the full length and not just the time left.
        var attempt = CreateAttempt(2, closingTime: currentTime.AddSeconds(90), slots: CreateSlot());
        Assert.Empty(CollectAlerts(attempt, 60));
        Assert.Equal("00:30", attempt.ClockText);
        attempt = ExamAttempt.Deserialize(attempt.Serialize())!;
        attempt.ClosingTime = currentTime.AddHours(1);
        Assert.Equal([(60, ExamAlert.TimeUp)], CollectAlerts(attempt, 400));
    }

    [Fact]
    public void Extra_minutes_for_everybody_are_added_to_a_running_attempt_only_once()
    {
        var attempt = CreateAttempt(2, slots: CreateSlot());
        Assert.Empty(CollectAlerts(attempt, 90));
        // The argument is the new total length and not an addition, so the second call changes
        // nothing: 3 minutes less the 90 seconds used are 01:30.
        attempt.ExtendTo(3);
        attempt.ExtendTo(3);
        Assert.Equal("01:30", attempt.ClockText);
        currentTime = currentTime.AddMinutes(5);
        attempt = ExamAttempt.Deserialize(attempt.Serialize())!; // the program was closed when no time was left
        Assert.Equal("00:00", attempt.ClockText);
        // The attempt had used up its 3 minutes, so 13 - 3 = 10 are left. The time after its end
        // doesn't count as used.
        attempt.ExtendTo(13);
        Assert.Equal("10:00", attempt.ClockText);
    }

    [Fact]
    public void A_stored_attempt_continues_as_it_was_left()
    {
        // Quotes, separators, a backslash and a line break must come back unchanged from the
        // stored text.
        const string specialCharacters = "a?b!c$d|e'f\\g\n(1,5)";
        var attempt = CreateAttempt(
            30,
            alertMinutes: 25,
            extraMinutes: 3,
            closingTime: currentTime.AddHours(2),
            CreateSlot(specialCharacters, isRight: true, mark: 3),
            CreateSlot(),
            CreateSlot("4")
        );
        attempt.GoTo(2);
        attempt.CurrentSlot.IsFlagged = true;
        attempt.AddTime(75);
        // 20 of 30 minutes are left, so the alert for the last 25 has been due for 5 minutes. It
        // still comes at the first question, and it must be stored that it was given.
        currentTime = currentTime.AddMinutes(10);
        Assert.Equal(ExamAlert.NearEnd, attempt.NextAlert());
        var storedText = attempt.Serialize();

        // Adds one hour in all, while the attempt is closed. It may not use up working time, so 20
        // minutes remain, and the closing time is still 50 minutes away.
        currentTime = currentTime.AddDays(1).AddHours(-23);
        var restored = ExamAttempt.Deserialize(storedText)!;
        Assert.Equal(storedText, restored.Serialize());
        Assert.Equal(
            (2, true, specialCharacters, 20.0, "Fractions, part 1"),
            (
                restored.Position,
                restored.CurrentSlot.IsFlagged,
                restored.Slots[0].AnswerDraft.Text,
                restored.RemainingTime.TotalMinutes,
                restored.Settings.ExamTitle
            )
        );
        // The alert was given before storing and must not come again.
        Assert.Equal(ExamAlert.None, restored.NextAlert());
        // the stored text doesn't say which answers are right
        Assert.Equal((0, 0, 5), (restored.Score, restored.RightCount, restored.MaximumScore));
        Assert.DoesNotContain("True,'9'", storedText);
        Assert.Equal("12,3,3,1,2,'00:01:15',null,3,4,9", attempt.ToRecord(pupilId: 12, grade: 4).SummaryRow);
        // in an answer that is sent, the question's numbers are followed by its mark, whether it is flagged, and its variant
        var answer = restored.ToRecord(7, 4).Answers[0];
        Assert.Equal(("2!7!1!3!0!1", 3), (answer.DrawnValues, answer.WithoutExamValues().Mark));
        // A text that has lost its end gives null instead of an attempt with parts missing.
        Assert.Null(ExamAttempt.Deserialize(storedText[..^9]));
    }

    /// <summary>A teacher can open an exam again after the pupil has begun another one.</summary>
    [Fact]
    public void Unfinished_exams_dont_overwrite_each_other_on_the_computer()
    {
        var dataFolder = Directory.CreateTempSubdirectory("kept-").FullName;
        Settings.Set("DataFolder", dataFolder);
        try
        {
            // The row has 19 columns, with the exam's id first and its key last.
            PupilExamRow CreateRow(string id, string key) => new([id, "2026-03-11 10:00:00", .. Enumerable.Repeat("", 16), key]);
            foreach (var examId in new[] { "9", "10" })
                UnfinishedExamStore.Save(
                    new ExamAttempt(examId, ExamInfo.Create(examId, ExamSettings.Default), [CreateSlot(examId)])
                    {
                        EncryptionKey = "key " + examId,
                    }
                );
            // Without this the attempts could come from memory, and the test would not show that
            // they can be read from the folder.
            EncryptedStore.ClearMemory();
            Assert.Equal(
                ["9", "10"],
                UnfinishedExamStore
                    .LoadAll(CreateRow("9", "key 9"), CreateRow("10", "key 10"), CreateRow("11", ""))
                    .Select(attempt => attempt.Slots[0].AnswerDraft.Text)
            );
            // The key has to fit the stored attempt: the one of exam 10 doesn't open exam 9.
            Assert.Empty(UnfinishedExamStore.LoadAll(CreateRow("9", "key 10")));
        }
        finally
        {
            // The memory is emptied and the setting put back even after a failure, so that no
            // later test uses the deleted folder.
            EncryptedStore.ClearMemory();
            Settings.Set("DataFolder", "");
            Directory.Delete(dataFolder, recursive: true);
        }
    }
}
