namespace Vantoq.Questions;

/// <summary>
/// A figure of cubes that the drawn numbers change, and others to choose from, one for each further view. Either cubes are taken from a block,
/// as many as the variables at the given places say, or a wall is built of so many cubes, of which one can be coloured.
/// </summary>
public class Questions3DShapes(
    Template template,
    string cube_SxFxT,
    string View,
    List<int> countVarIndex,
    bool ColoringCube = false,
    int NumberOfItems = -1,
    int item = -1
) : SimpleQuestion(template)
{
    List<Figure> Figures
    {
        get
        {
            int Variable(int index) => (int)variables[index];
            var (counts, views) = (countVarIndex.ConvertAll(Variable), View.Split('!'));
            return item >= 0 && NumberOfItems >= 0
                ? ThreeDShapeDrawer.Building(Variable(item), Variable(NumberOfItems), views, cube_SxFxT, counts, ColoringCube)
                : ThreeDShapeDrawer.Removing(counts, views, cube_SxFxT, ColoringCube);
        }
    }
    public override PictureChoice PictureChoice => new(Figures: Figures[1..]);

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        textQuestion?.Add(Figure.Shown(Figures[0]));
    }
}

public class Questions3DShapes2(
    Template template,
    string cube_SxFxT,
    string View,
    List<int> countVarIndex,
    bool ColoringCube = false,
    int NumberOfItems = -1,
    int item = -1
) : Questions3DShapes(template, cube_SxFxT, View, countVarIndex, ColoringCube, NumberOfItems, item);
