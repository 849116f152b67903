namespace Vantoq.Common;

/// <summary>Arranges children in a column. One child is stretched to fill the height that the other children leave.</summary>
public sealed class FillColumn(SceneObject stretchedChild) : Layout
{
    protected override double ArrangeChildren(Vec size, bool movesChildren)
    {
        List<SceneObject> children = [.. ArrangedChildren];
        var heights = children.ConvertAll(child => child == stretchedChild ? 0 : child.DesiredSize(size.X).Y);
        var remainingHeight = Math.Max(0, size.Y - heights.Sum() - Spacing.Y * (children.Count - 1));
        double y = 0;
        for (int i = 0; i < children.Count; i++)
        {
            var height = children[i] == stretchedChild ? remainingHeight : heights[i];
            if (movesChildren)
                SetChildRectangle(children[i], (0, -y), (size.X, height));
            y += height + Spacing.Y;
        }
        return size.Y;
    }
}
