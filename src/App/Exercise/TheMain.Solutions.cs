namespace Vantoq.App;

// Worked solutions, which the server keeps for some questions.
public sealed partial class TheMain
{
    void LoadSolutions() { }
    void OfferSolution() => solutionBtn.Active = false;
    public void SolutionPopupOpen() { }
}
