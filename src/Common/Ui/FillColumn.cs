namespace Vantoq.Common;

/// <summary>Parts one below the other; one of them takes the room that the others leave.</summary>
public sealed class FillColumn(SceneObject growing) : Layout
{
    protected override double LayOut(Vec size, bool place)
    {
        List<SceneObject> parts = [.. Items];
        var heights = parts.ConvertAll(part => part == growing ? 0 : part.DesiredSize(size.X).Y);
        var left = Math.Max(0, size.Y - heights.Sum() - Spacing.Y * (parts.Count - 1));
        double y = 0;
        for (int i = 0; i < parts.Count; i++)
        {
            var height = parts[i] == growing ? left : heights[i];
            if (place)
                Put(parts[i], (0, -y), (size.X, height));
            y += height + Spacing.Y;
        }
        return size.Y;
    }
}
