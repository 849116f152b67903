/*
 * Tests an exam run with a clock held in the field now, which the constructor hands to Clock and
 * the tests move forward or back. Exam and Slot build a run, and Alerts steps through the seconds
 * and notes what NextAlert returns. Write and Read carry a run over a pause, and UnfinishedExam
 * stores several of them in a folder. Clock, Settings and EncryptedStore are static, so they are
 * reset after use.
 */
namespace Vantoq.App.Tests;

/// <summary>An exam without its screen: its clock, and the file in which it is stored.</summary>
public sealed class ExamRunTests : IDisposable
{
    DateTime now = new(2026, 3, 11, 9, 0, 0);

    /// <summary>
    /// Reads the field anew at each call, so assigning now is enough to move the clock.
    /// </summary>
    public ExamRunTests() => Clock.Set(() => now);

    public void Dispose() => Clock.Reset();

    /// <summary>
    /// Without a closing time only the run's own minutes limit it. The slots can be left out where
    /// nothing is answered or written.
    /// </summary>
    ExamRun Exam(int minutes, int alert = 0, int extra = 0, DateTime? closes = null, params ExamSlot[] slots)
    {
        var settings = ExamSettings
            .Default.With(ExamOption.ExamTime, minutes)
            .With(ExamOption.EndAlertDuration, alert)
            .With(ExamOption.ExtraPeriod, extra);
        return new("9", ExamInfo.Of("Fractions, part 1", settings), slots, closes);
    }

    static ExamSlot Slot(string given = "", bool isRight = false, int mark = 1) =>
        new(mark, "How many?", new(given, given != "", new(58, "2!7!1", given, "9", isRight, 1)));

    /// <summary>Which alerts the exam's clock gives, and at which second.</summary>
    List<(double Second, ExamAlert Alert)> Alerts(ExamRun run, int seconds)
    {
        // The call uses up time: now stays where the loop ends, and a second call on the same run
        // continues from there, counting from 0 again.
        var began = now;
        var alerts = new List<(double, ExamAlert)>();
        // One question per second, from 0 to seconds - 1.
        for (; now < began.AddSeconds(seconds); now = now.AddSeconds(1))
            if (run.NextAlert() is not ExamAlert.None and var alert)
                alerts.Add(((now - began).TotalSeconds, alert));
        return alerts;
    }

    /// <summary>
    /// 2 minutes with an alert 1 minute before the end give 60, then 120 for the extra minute and
    /// 180 for the end. The 220 seconds after it must stay silent.
    /// </summary>
    [Fact]
    public void It_lasts_its_whole_time_and_the_extra_time_once()
    {
        Assert.Equal(
            [(60, ExamAlert.NearEnd), (120, ExamAlert.ExtraTime), (180, ExamAlert.TimeUp)],
            Alerts(Exam(2, alert: 1, extra: 1), 400)
        );
        Assert.Equal([(120, ExamAlert.TimeUp)], Alerts(Exam(2), 400));
        Assert.Equal("30:00", Exam(30).Time);
    }

    /// <summary>Pupils could do it to get more time, and old computers do it when they learn the right time from the network.</summary>
    [Theory]
    [InlineData(-30)]
    [InlineData(300)]
    public void Setting_the_computers_clock_changes_no_time_left(int minutes)
    {
        var passed = TimeSpan.Zero;
        // Separates the computer's date and time from the time that has passed, so that the first
        // can jump while the second stands still.
        Clock.Set(() => now, () => passed);
        // The second run would last 60 minutes but closes after 40, so both show 40:00, whichever
        // limit applies.
        ExamRun[] runs = [Exam(40), Exam(60, closes: now.AddMinutes(40))];
        now = now.AddMinutes(minutes);
        Assert.All(runs, run => Assert.Equal((ExamAlert.None, "40:00"), (run.NextAlert(), run.Time)));
        passed += TimeSpan.FromMinutes(10);
        Assert.All(runs, run => Assert.Equal("30:00", run.Time));
        passed += TimeSpan.FromMinutes(30);
        // All 40 minutes have passed at this point.
        runs[1].Take(null);
        Assert.False(runs[1].IsEndedEarly); // the exam has reached its own end
    }

    [Fact]
    public void It_never_goes_on_after_the_exams_own_end()
    {
        Assert.Equal([(90, ExamAlert.TimeUp)], Alerts(Exam(2, extra: 5, closes: now.AddSeconds(90)), 400));
        var run = Exam(30, extra: 5);
        // The closing time outweighs the 30 minutes and the extra 5, so the end comes at once.
        run.Closes = now; // the author has ended the exam
        Assert.Equal(ExamAlert.TimeUp, run.NextAlert());
    }

    [Fact]
    public void Who_began_late_gets_its_whole_time_when_the_exam_is_extended()
    {
        // Closing at 90 seconds leaves 30 after the first 60. With the later closing time the
        // run's own 2 minutes apply again, and 120 - 60 = 60 seconds remain, even though it was
        // written and read in between.
        var run = Exam(2, closes: now.AddSeconds(90), slots: Slot());
        Assert.Empty(Alerts(run, 60));
        Assert.Equal("00:30", run.Time);
        run = ExamRun.Read(run.Write())!;
        run.Closes = now.AddHours(1);
        Assert.Equal([(60, ExamAlert.TimeUp)], Alerts(run, 400));
    }

    [Fact]
    public void Minutes_for_everybody_reach_those_who_are_in_it_and_once_only()
    {
        var run = Exam(2, slots: Slot());
        Assert.Empty(Alerts(run, 90));
        // Lengthen takes the whole new length, so repeating it adds nothing: 180 - 90 = 90
        // seconds.
        run.Lengthen(3);
        run.Lengthen(3);
        Assert.Equal("01:30", run.Time);
        now = now.AddMinutes(5);
        run = ExamRun.Read(run.Write())!; // the program was closed when no time was left
        Assert.Equal("00:00", run.Time);
        // Only the 3 minutes the run had count as used, not the time after its end, so 13 - 3 = 10
        // remain.
        run.Lengthen(13);
        Assert.Equal("10:00", run.Time);
    }

    [Fact]
    public void It_goes_on_with_what_was_written_down()
    {
        const string odd = "a?b!c$d|e'f\\g\n(1,5)";
        var run = Exam(30, alert: 25, extra: 3, closes: now.AddHours(2), Slot(odd, isRight: true, mark: 3), Slot(), Slot("4"));
        run.GoTo(2);
        run.Slot.IsFlagged = true;
        // These 75 seconds appear as '00:01:15' in the record below.
        run.Pass(75);
        // 10 minutes in, 20 are left. That is less than the 25 of the alert, so it is due although
        // nobody asked at the exact minute.
        now = now.AddMinutes(10);
        Assert.Equal(ExamAlert.NearEnd, run.NextAlert());
        var text = run.Write();

        // A day forward and 23 hours back make one hour, in which the run is closed. It must keep
        // its 20 minutes and give the same text when written again.
        now = now.AddDays(1).AddHours(-23);
        var again = ExamRun.Read(text)!;
        Assert.Equal(text, again.Write());
        Assert.Equal(
            (2, true, odd, 20.0, "Fractions, part 1"),
            (again.Position, again.Slot.IsFlagged, again.Slots[0].Kept.Text, again.Left.TotalMinutes, again.Info.ExamTitle)
        );
        // The text also keeps that the alert was given, or it would come twice.
        Assert.Equal(ExamAlert.None, again.NextAlert());
        // the file doesn't say which answers are right
        Assert.Equal((0, 0, 5), (again.Score, again.Right, again.Total));
        Assert.DoesNotContain("True,'9'", text);
        // the question's values are followed by its mark, its flag and its state
        Assert.Equal("12,3,3,1,2,'00:01:15',null,3,4,9", run.Record(pupil: 12, grade: 4).Master);
        var answer = again.Record(7, 4).Answers[0];
        Assert.Equal(("2!7!1!3!0!1", 3), (answer.Values, answer.OutOfExam().Mark));
        // Text that is cut off at its end can't be read and gives null.
        Assert.Null(ExamRun.Read(text[..^9]));
    }

    /// <summary>A teacher can open an exam again after the pupil has begun another one.</summary>
    [Fact]
    public void One_exam_takes_no_others_place_on_the_computer()
    {
        var folder = Directory.CreateTempSubdirectory("kept-").FullName;
        Settings.Set("DataFolder", folder);
        try
        {
            // The id comes first and the key last, with 16 empty columns between the date and the
            // key.
            PupilExamRow Listed(string id, string key) => new([id, "2026-03-11 10:00:00", .. Enumerable.Repeat("", 16), key]);
            foreach (var exam in new[] { "9", "10" })
                UnfinishedExam.Save(new ExamRun(exam, ExamInfo.Of(exam, ExamSettings.Default), [Slot(exam)]) { Key = "key " + exam });
            // Empties what is held in memory, so that the runs have to come from the folder. Exam
            // 11 has nothing stored there and adds no run.
            EncryptedStore.Restart();
            Assert.Equal(
                ["9", "10"],
                UnfinishedExam.Of(Listed("9", "key 9"), Listed("10", "key 10"), Listed("11", "")).Select(run => run.Slots[0].Kept.Text)
            );
            // A run is found only with its own key, not with that of another exam.
            Assert.Empty(UnfinishedExam.Of(Listed("9", "key 10")));
        }
        finally
        {
            // Comes before the folder is deleted, and in the finally block, so that a failed test
            // leaves nothing behind for the next one.
            EncryptedStore.Restart();
            Settings.Set("DataFolder", "");
            Directory.Delete(folder, recursive: true);
        }
    }
}
