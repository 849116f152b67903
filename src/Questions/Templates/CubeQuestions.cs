namespace Vantoq.Questions;

/// <summary>A solid of cubes, of which the pupil circles a view: the pictures to choose from are its views in the given order, as "Top!Front!Side".</summary>
public class SimpleQuestionCubeGrid(Template template, int Index, string View) : SimpleQuestion(template)
{
    CubeSolid Solid => CubeGrid.Solid((int)variables[Index]);
    public override PictureChoice PictureChoice => new(Figures: [.. CubeGrid.Views(View).Select(view => new CubeViewFigure(Solid, view))]);

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        textQuestion?.Add(Figure.Shown(new CubesFigure(Solid)));
    }
}

/// <summary>
/// Shows the views of one solid, which the pupil finds among several solids. The first number picks that solid, and a variable says where it stands
/// among the others.
/// </summary>
public class SimpleQuestion2CubeGrid(Template template, List<int> CubeNumber, int whereCube, string View) : SimpleQuestion(template)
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
        var views = CubeGrid
            .Views(View)
            .Select((view, i) => new CubeViewFigure(Solids[0], view, convertedlabels.ElementAtOrDefault(i) ?? ""));
        textQuestion?.Add(Figure.Shown(new RowFigure([.. views])));
    }
}

/// <summary>The solids that these questions pick by number, from 1. Each looks different from its three sides.</summary>
public static class CubeGrid
{
    public static readonly CubeSolid[] Solids =
    [
        CubeSolid.Piled(["311"]),
        CubeSolid.Piled(["322", "100"]),
        CubeSolid.Piled(["211", "110"]),
        CubeSolid.Piled(["222", "001"]),
        CubeSolid.Piled(["212", "100"]),
    ];

    public static CubeSolid Solid(int number) => Solids[number - 1];

    public static IEnumerable<CubeView> Views(string names) => names.Split('!').Select(name => Enum.Parse<CubeView>(name));
}
