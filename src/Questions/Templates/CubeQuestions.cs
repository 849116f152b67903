namespace Vantoq.Questions;

/// <summary>
/// Shows a solid made of cubes. The pupil circles one of its views. "View" lists the views in the order of the answer choices: "Top!Front!Side".
/// The variable with the index "Index" selects the solid.
/// </summary>
public class SimpleQuestionCubeGrid(Template template, int Index, string View) : SimpleQuestion(template)
{
    CubeSolid Solid => CubeGrid.SolidByNumber((int)variables[Index]);
    public override PictureOptions PictureOptions =>
        new(OwnFigures: [.. CubeGrid.ParseViews(View).Select(view => new CubeViewFigure(Solid, view))]);

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        textQuestion?.Add(Figure.CreateWidget(new CubesFigure(Solid)));
    }
}

/// <summary>
/// Shows the views of a solid. The pupil has to find this solid among several solids. "CubeNumber" holds the indices of the variables that select the
/// solids; the first of them selects the right solid. The variable with the index "whereCube" holds the right solid's position among the answer
/// choices.
/// </summary>
public class SimpleQuestion2CubeGrid(Template template, List<int> CubeNumber, int whereCube, string View) : SimpleQuestion(template)
{
    List<CubeSolid> Solids => CubeNumber.ConvertAll(index => CubeGrid.SolidByNumber((int)variables[index]));
    public override PictureOptions PictureOptions
    {
        get
        {
            var (shownSolid, solidsToChooseFrom) = (Solids[0], Solids[1..]);
            solidsToChooseFrom.Insert((int)variables[whereCube], shownSolid);
            return new(OwnFigures: solidsToChooseFrom.ConvertAll(Figure (solid) => new CubesFigure(solid)));
        }
    }

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        var views = CubeGrid
            .ParseViews(View)
            .Select((view, i) => new CubeViewFigure(Solids[0], view, convertedlabels.ElementAtOrDefault(i) ?? ""));
        textQuestion?.Add(Figure.CreateWidget(new RowFigure([.. views])));
    }
}

/// <summary>The solids that cube questions select by a number from 1 on. Each solid has three different views.</summary>
public static class CubeGrid
{
    public static readonly CubeSolid[] Solids =
    [
        CubeSolid.FromHeights(["311"]),
        CubeSolid.FromHeights(["322", "100"]),
        CubeSolid.FromHeights(["211", "110"]),
        CubeSolid.FromHeights(["222", "001"]),
        CubeSolid.FromHeights(["212", "100"]),
    ];

    public static CubeSolid SolidByNumber(int number) => Solids[number - 1];

    public static IEnumerable<CubeView> ParseViews(string names) => names.Split('!').Select(name => Enum.Parse<CubeView>(name));
}
