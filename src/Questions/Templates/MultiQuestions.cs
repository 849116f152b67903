namespace Vantoq.Questions;

/// <summary>A list of questions that share one question number. Each of them is a variant.</summary>
public class MultiQuestions : Question
{
    public List<Question> questions;

    public MultiQuestions(List<Question> questions) => (this.questions, numofstates) = (questions, questions.Count);

    /// <summary>Returns the current variant, counted from 0. All other question classes count it from 1.</summary>
    public override int getState() => presentstate - 1;

    public override Question GetClassQuestion() => questions[getState()];

    public override string getAIQuestion() => GetClassQuestion().getAIQuestion();

    public override List<Question> getMultiQuestionList() => [.. questions];
}
