namespace Vantoq.App;

// Template questions whose figures depend on some of their variables, which are named by their numbers, beginning with 0.

/// <summary>The picture shows several sorts of things, each as often as a variable says.</summary>
public class NumberOfShapesSimpleQuestion2(string text, int variablesCount, int answersCount, List<List<Limitation>> limitationsGroups,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    List<string>? labels, List<int> countVarIndex, bool repeatImg = false, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "", bool useTexdraw = false)
    : SimpleQuestion2(text, variablesCount, answersCount, limitationsGroups, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim, useTexdraw)
{
    public override PictureChoice PictureChoice => new(Counts: [.. countVarIndex.Select(index => (int)variables[index])]);
}

/// <summary>Of the parts of the picture only so many are shown.</summary>
public class SimpleQuestionShowHiddenParts(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    List<string>? labels, bool repeatImg, int Index, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    public override PictureChoice PictureChoice => new(Convert.ToInt32(variables[Index]));
}

/// <summary>A solid of cubes, of which the pupil circles a view: the pictures to choose from are its views in the given order, as "Top!Front!Side".</summary>
public class SimpleQuestionCubeGrid(string text, int variablesCount, int answersCount, List<Limitation> variablesLimitations,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    List<string>? labels, bool repeatImg, int Index, string View, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion(text, variablesCount, answersCount, variablesLimitations, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    CubeSolid Solid => CubeGrid.Solid((int)variables[Index]);
    public override PictureChoice PictureChoice => new(Figures: [.. CubeGrid.Views(View).Select(view => new CubeViewFigure(Solid, view))]);

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        textQuestion?.Add(Figure.Shown(new CubesFigure(Solid)));
    }
}

/// <summary>The views of a solid, which the pupil finds among several: they stand in the order of their variables, but for the right one, which comes first there and has a place of its own.</summary>
public class SimpleQuestion2CubeGrid(string text, int variablesCount, int answersCount, List<List<Limitation>> limitationsGroups,
    string firstAnswer, string answer0, string answer1, string answer2, string answer3, string answer4, int imageNumber, int imagesCount,
    List<string>? labels, bool repeatImg, List<int> CubeNumber, int whereCube, string View, int qusPrefabsloc = 0, int qusPrefabNum = -1, string stateLim = "", string stateCountLim = "")
    : SimpleQuestion2(text, variablesCount, answersCount, limitationsGroups, firstAnswer, answer0, answer1, answer2, answer3, answer4,
        imageNumber, imagesCount, labels, repeatImg, qusPrefabsloc, qusPrefabNum, stateLim, stateCountLim)
{
    List<CubeSolid> Solids => CubeNumber.ConvertAll(index => CubeGrid.Solid((int)variables[index]));
    public override PictureChoice PictureChoice
    {
        get
        {
            var (asked, others) = (Solids[0], Solids[1..]);
            others.Insert((int)variables[whereCube], asked);
            return new(Figures: others.ConvertAll(Figure (solid) => new CubesFigure(solid)));
        }
    }

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        var views = CubeGrid.Views(View).Select((view, i) => new CubeViewFigure(Solids[0], view, DrawnQuestion.AsWritten(convertedlabels.ElementAtOrDefault(i) ?? "")));
        textQuestion?.Add(Figure.Shown(new RowFigure([.. views])));
    }
}

/// <summary>The solids that such questions number from 1. Each looks different from its three sides.</summary>
public static class CubeGrid
{
    public static readonly CubeSolid[] Solids = [CubeSolid.Piled(["311"]), CubeSolid.Piled(["322", "100"]), CubeSolid.Piled(["211", "110"]), CubeSolid.Piled(["222", "001"]), CubeSolid.Piled(["212", "100"])];
    public static CubeSolid Solid(int number) => Solids[number - 1];
    public static IEnumerable<CubeView> Views(string names) => names.Split('!').Select(name => Enum.Parse<CubeView>(name));
}
