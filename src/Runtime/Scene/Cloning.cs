namespace Vantoq.Runtime;

public static class Cloning
{
    /// <summary>
    /// Copies an object with its descendants. The copies have the same appearance and layout, but none of the other components.
    /// To get a copy with all components, call the function that created the original once more.
    /// </summary>
    public static SceneObject Clone(this SceneObject original)
    {
        var clones = new Dictionary<SceneObject, SceneObject>();
        var clone = CloneTree(original, clones);
        foreach (var layout in clone.FindAll<Layout>())
            layout.ReplaceChildReferences(child => clones[child]);
        return clone;
    }

    static SceneObject CloneTree(SceneObject original, Dictionary<SceneObject, SceneObject> clones) =>
        clones[original] = original.ShallowClone(
            original.Components.Where(c => c is Layout or IgnoresLayout or CanvasGroup).Select(c => c.ShallowClone()),
            original.Children.Select(child => CloneTree(child, clones))
        );
}
