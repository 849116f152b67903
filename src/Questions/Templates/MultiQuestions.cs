namespace Vantoq.Questions;

/// <summary>Several questions under one number, one for each state.</summary>
public class MultiQuestions : Question
{
    public List<Question> questions;

    public MultiQuestions(List<Question> questions) => (this.questions, numofstates) = (questions, questions.Count);

    /// <summary>Counted from 0, unlike that of every other question.</summary>
    public override int getState() => presentstate - 1;

    public override Question GetClassQuestion() => questions[getState()];

    public override string getAIQuestion() => GetClassQuestion().getAIQuestion();

    public override List<Question> getMultiQuestionList() => [.. questions];
}
