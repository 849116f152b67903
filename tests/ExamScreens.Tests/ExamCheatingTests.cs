using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Pupils can't cheat: these are ways in which they could try to learn right answers during an exam, or to get easier questions.</summary>
public sealed class ExamCheatingTests : ExamScreenTest
{
    /// <summary>
    /// The pupil goes to another question and comes back. The screen must look exactly as before, whether the answer is right or wrong. Pictures to
    /// circle must not be shown in the order in which they are stored.
    /// </summary>
    [AvaloniaTheory]
    // "1571:5" is question 1571, answered with method 5 of AnswerMethods
    [InlineData(true, "1:1", "4:3", "1571:5", "309:6", "169:8", "2250:10", "386:11", "466:12", "1532:14", "2378:15")]
    [InlineData(false, "1:1", "4:3", "1571:5", "309:6", "169:8", "2250:10", "386:11", "466:12", "1532:14", "2378:15")]
    [InlineData(true, "1365:16", "2712:17", "2655:18", "2706:19", "4024:20", "5933:21", "5053:22", "5078:23", "5254:24", "5245:25")]
    public void The_screen_looks_the_same_for_right_and_wrong_answers_after_coming_back(bool isRight, params string[] numbersAndMethods)
    {
        school.ExecuteSql("DELETE FROM exam_questions WHERE id NOT IN (SELECT min(id) FROM exam_questions GROUP BY exam_id)");
        foreach (var numberAndMethod in numbersAndMethods.Select(pair => pair.Split(':')))
            school.ExecuteSql(
                $"""
                INSERT INTO exam_questions (exam_id, section_no, position, number, mark, drawn_values, methods)
                SELECT exam_id, section_no, position + id, {numberAndMethod[0]}, 1, '', '{numberAndMethod[
                    1
                ]}' FROM exam_questions GROUP BY exam_id
                """
            );
        school.ExecuteSql("DELETE FROM exam_questions WHERE id IN (SELECT min(id) FROM exam_questions GROUP BY exam_id)");
        BeginMidTermTest(isArabic: true);
        Main.enableUpdate = false;
        Assert.Equal(numbersAndMethods.Length, Attempt.QuestionCount);
        Main.progressBar.Active = Main.timer.Active = false; // the progress bar and the timer would differ between the pictures
        for (int position = 1; position <= Attempt.QuestionCount; position++)
        {
            if (position > 1)
                Main.exercise.OnMainButton();
            if (Main.currentAnswer is ImageChoiceAnswerCircler)
                Assert.Contains(Widget.PupilsWidget.GetRequired<imageChoiceAnswerMgr>().buttons2.Index(), picture =>
                    picture.Item.SiblingIndex != picture.Index
                );
            Main.EnterAnswer(isRight);
            var (pixelsBefore, method) = (CapturePixels(), Attempt.CurrentSlot.AnswerDraft.AnsweredQuestion.AnswerMethod);
            if (position < Attempt.QuestionCount)
            {
                Main.exercise.OnMainButton();
                Main.exercise.OnBackButton();
            }
            else
            {
                Main.exercise.OnBackButton();
                Main.exercise.OnMainButton();
            }
            if (!pixelsBefore.AsSpan().SequenceEqual(CapturePixels()))
                Assert.Fail($"Way {method} looks different: see {window.SaveFailurePicture($"back-{method}")}.");
            Assert.Equal((method, isRight), (method, Attempt.CurrentSlot.AnswerDraft.AnsweredQuestion.IsRight));
        }

        byte[] CapturePixels()
        {
            window.RunFor(.6);
            window.FocusManager!.Focus(null); // hides the blinking caret, which would differ between the pictures
            return window.PixelBytes();
        }
    }

    /// <summary>Pupils can't practise the questions of an exam that they are taking, and an exam can ask all questions of a lesson.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_who_are_in_an_exam_read_why_a_lesson_has_no_questions_to_practise(bool isArabic)
    {
        SetLanguage(isArabic, "practice");
        BeginExamWithTypedAnswer(isArabic);
        school.ExecuteSql(
            """
            INSERT INTO attempt_questions (attempt_id, position, number, difficulty, mark, drawn_values, methods)
            SELECT (SELECT max(id) FROM exam_attempts), 100 + id, number, 1, 1, '', '' FROM questions WHERE lesson_id = 211
            """
        );
        ExerciseSceneMode.Open(Practice.ForLesson("211"), Screens.Lessons);
        window.WaitUntil(() => stage.Root.FindAll<Text>(shownOnly: true).Any(text => text.Value == TextLocaliser.Translate("AskedInExam")));
        CheckScreen("nothing-left");
    }

    /// <summary>
    /// After handing in, a pupil may know the right answers, and could put back a copy of the file in which the first attempt was saved.
    /// </summary>
    [AvaloniaFact]
    public void The_saved_file_of_an_earlier_attempt_is_ignored_during_the_next_one()
    {
        // allows two attempts: the settings end with the numbers of attempts and of questions
        school.ExecuteSql("UPDATE exams SET settings = substr(settings, 1, length(settings) - length('1,10')) || '2,10'");
        BeginMidTermTest(isArabic: true);
        var savedExamPath = Path.Combine(Settings.DataFolder, "kept", $"exam-{CurrentUser.PupilId}-{Attempt.ExamId}");
        var firstAttemptFile = File.ReadAllBytes(savedExamPath);
        AnswerRemainingQuestions(onlyEvenRight: true);
        HandIn();
        Click("ExamAgain");
        ClickStart();
        window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt);

        Main.enableUpdate = false;
        EncryptedStore.ClearMemory();
        File.WriteAllBytes(savedExamPath, firstAttemptFile);
        SignInPupil("salma", Screens.PupilHome);
        window.RunFor(2);
        Assert.Null(stage.Find("ExamGoOn"));
    }

    /// <summary>After handing in at one computer, a pupil could try other answers at a second one to learn whether they are right.</summary>
    [AvaloniaFact]
    public void Only_the_first_computer_that_hands_in_an_attempt_shows_its_mark()
    {
        school.ExecuteSql(
            $"UPDATE exams SET settings = '{ExamSettings.Default.With(ExamOption.WhenToDisplayResults, (int)ResultVisibility.AtOnce)}'"
        );
        BeginMidTermTest(isArabic: true);
        school.ExecuteSql(
            "UPDATE exam_attempts SET practice_id = (SELECT max(id) FROM practices) WHERE id = (SELECT max(id) FROM exam_attempts)"
        );
        AnswerRemainingQuestions();
        HandIn();
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == Terms.Get("ExamAnsweredBefore"));
        Assert.Null(stage.Find("ExamYourMark"));
        Assert.False(UnfinishedExamStore.HasAny);
    }

    /// <summary>
    /// In the first minute of an attempt, pupils can begin it again in case the questions never arrived. This must not give them easier ones.
    /// </summary>
    [AvaloniaFact]
    public void Beginning_an_exam_again_gives_the_same_numbers_in_its_questions()
    {
        List<string> BeginAndReadNumbers()
        {
            BeginMidTermTest(isArabic: true);
            Main.enableUpdate = false;
            UnfinishedExamStore.Delete(Attempt);
            return
            [
                .. Attempt.Slots.Select(slot =>
                    $"{slot.AnswerDraft.AnsweredQuestion.QuestionId}: {slot.AnswerDraft.AnsweredQuestion.DrawnValues}"
                ),
            ];
        }
        var numbers = BeginAndReadNumbers();
        school.ExecuteSql("UPDATE exam_attempts SET at = datetime(at, '-30 seconds')");
        Assert.Equal(numbers, BeginAndReadNumbers());
    }
}
