namespace Vantoq.Questions;

/// <summary>
/// Shows a figure made of cubes. If "View" names more than one view, further figures are the answer choices. With "item" and "NumberOfItems", the
/// figures are walls with a variable number of cubes. Without these parameters, the figures are blocks from which cubes were removed, and variables
/// hold the numbers of removed cubes. cube_SxFxT is the size, such as "3*2*4": the numbers of cubes to the side, to the front and upwards.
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
            int VariableAt(int index) => (int)variables[index];
            var (counts, views) = (countVarIndex.ConvertAll(VariableAt), View.Split('!'));
            return item >= 0 && NumberOfItems >= 0
                ? ThreeDShapeDrawer.CreateWalls(VariableAt(item), VariableAt(NumberOfItems), views, cube_SxFxT, counts, ColoringCube)
                : ThreeDShapeDrawer.CreateBlocksWithRemovedCubes(counts, views, cube_SxFxT, ColoringCube);
        }
    }
    public override PictureOptions PictureOptions => new(OwnFigures: Figures[1..]);

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        textQuestion?.Add(Figure.CreateWidget(Figures[0]));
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
