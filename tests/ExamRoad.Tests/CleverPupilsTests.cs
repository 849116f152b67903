using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>What pupils could try to learn more about an exam than the others, or to get easier questions.</summary>
public sealed class CleverPupilsTests : ExamScreens
{
    /// <summary>
    /// The pupil goes to another question and comes back. The answer looks as it was left, whether it is right or not. Pictures to circle, which are stored in
    /// one order, are shown in another.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true, "1:1", "4:3", "1571:5", "309:6", "169:8", "2250:10", "386:11", "466:12", "1532:14", "2378:15")]
    [InlineData(false, "1:1", "4:3", "1571:5", "309:6", "169:8", "2250:10", "386:11", "466:12", "1532:14", "2378:15")]
    [InlineData(true, "1365:16", "2712:17", "2655:18", "2706:19", "4024:20", "5933:21", "5053:22", "5078:23", "5254:24", "5245:25")]
    public void No_question_tells_whether_its_answer_is_right(bool right, params string[] ways)
    {
        school.Change("DELETE FROM exam_questions WHERE id NOT IN (SELECT min(id) FROM exam_questions GROUP BY exam_id)");
        foreach (var way in ways.Select(way => way.Split(':')))
            school.Change(
                $"""
                INSERT INTO exam_questions (exam_id, section_no, position, number, mark, drawn_values, methods)
                SELECT exam_id, section_no, position + id, {way[0]}, 1, '', '{way[1]}' FROM exam_questions GROUP BY exam_id
                """
            );
        school.Change("DELETE FROM exam_questions WHERE id IN (SELECT min(id) FROM exam_questions GROUP BY exam_id)");
        TakeExam(arabic: true);
        Main.enableUpdate = false;
        Assert.Equal(ways.Length, Run.Count);
        Main.progress.Active = Main.timer.Active = false; // progress and time differ from picture to picture
        for (int position = 1; position <= Run.Count; position++)
        {
            if (position > 1)
                Main.exercise.GoOn();
            if (Main.currentAnswer is ImageChoiceAnswerCircler)
                Assert.Contains(Widget.PupilsCopy.Need<imageChoiceAnswerMgr>().buttons2.Index(), picture =>
                    picture.Item.SiblingIndex != picture.Index
                );
            Main.Give(right);
            var (left, way) = (Picture(), Run.Slot.Kept.Result.Method);
            if (position < Run.Count)
            {
                Main.exercise.GoOn();
                Main.exercise.GoBack();
            }
            else
            {
                Main.exercise.GoBack();
                Main.exercise.GoOn();
            }
            if (!left.AsSpan().SequenceEqual(Picture()))
                Assert.Fail($"Way {way} looks different: see {window.Proof($"back-{way}")}.");
            Assert.Equal((way, right), (way, Run.Slot.Kept.Result.IsRight));
        }

        byte[] Picture()
        {
            window.Pass(.6);
            window.FocusManager!.Focus(null); // no caret blinks
            return window.Points();
        }
    }

    /// <summary>An exam can ask all questions of a lesson, and during the exam its pupils can't practise these.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_is_in_an_exam_learns_why_a_lesson_has_no_questions(bool arabic)
    {
        Speak(arabic, "practice");
        BeginTyping(arabic);
        school.Change(
            """
            INSERT INTO attempt_questions (attempt_id, position, number, difficulty, mark, drawn_values, methods)
            SELECT (SELECT max(id) FROM exam_attempts), 100 + id, number, 1, 1, '', '' FROM questions WHERE lesson_id = 211
            """
        );
        ExerciseSceneMode.Open(Practice.OfLesson("211"), Screens.Lessons);
        window.Until(() => stage.Root.All<Text>(shownOnly: true).Any(text => text.Value == Localised.Words("AskedInExam")));
        Look("nothing-left");
    }

    /// <summary>A pupil who has handed in may know the right answers, and have a copy of the file with the earlier try.</summary>
    [AvaloniaFact]
    public void What_was_kept_of_an_earlier_try_is_worth_nothing_in_the_next()
    {
        school.Change("UPDATE exams SET settings = substr(settings, 1, length(settings) - length('1,10')) || '2,10'");
        TakeExam(arabic: true);
        var file = Path.Combine(Settings.DataFolder, "kept", $"exam-{SignedIn.PupilId}-{Run.Exam}");
        var before = File.ReadAllBytes(file);
        AnswerTheRest(onlyEven: true);
        HandIn();
        Click("ExamAgain");
        StartExam();
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);

        Main.enableUpdate = false;
        EncryptedStore.Restart();
        File.WriteAllBytes(file, before);
        Begin("salma", Screens.PupilHome);
        window.Pass(2);
        Assert.Null(stage.Find("ExamGoOn"));
    }

    /// <summary>After handing in at one computer, a pupil could try other answers at a second one to learn whether they are right.</summary>
    [AvaloniaFact]
    public void Only_the_first_answers_that_arrive_are_told_their_mark()
    {
        school.Change(
            $"UPDATE exams SET settings = '{ExamSettings.Default.With(ExamOption.WhenToDisplayResults, (int)ResultsShown.AtOnce)}'"
        );
        TakeExam(arabic: true);
        school.Change(
            "UPDATE exam_attempts SET practice_id = (SELECT max(id) FROM practices) WHERE id = (SELECT max(id) FROM exam_attempts)"
        );
        AnswerTheRest();
        HandIn();
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get("ExamAnsweredBefore"));
        Assert.Null(stage.Find("ExamYourMark"));
        Assert.False(UnfinishedExam.IsThere);
    }

    /// <summary>In its first minute, an exam can be begun again in case its questions never arrived. Pupils can't use this to get easier questions.</summary>
    [AvaloniaFact]
    public void Who_begins_again_gets_the_same_numbers()
    {
        List<string> Begun()
        {
            TakeExam(arabic: true);
            Main.enableUpdate = false;
            UnfinishedExam.Forget(Run);
            return [.. Run.Slots.Select(slot => $"{slot.Kept.Result.Number}: {slot.Kept.Result.Values}")];
        }
        var numbers = Begun();
        school.Change("UPDATE exam_attempts SET at = datetime(at, '-30 seconds')");
        Assert.Equal(numbers, Begun());
    }
}
