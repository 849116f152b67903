namespace Vantoq.Runtime;

public static class Cloning
{
    /// <summary>
    /// A copy of this object with all below it, which has the same look and layout but no behaviour. Where behaviour is needed, call the function that
    /// made the original once more.
    /// </summary>
    public static SceneObject Clone(this SceneObject original)
    {
        var made = new Dictionary<SceneObject, SceneObject>();
        var clone = Make(original, made);
        foreach (var layout in clone.All<Layout>())
            layout.Adopt(part => made[part]);
        return clone;
    }

    static SceneObject Make(SceneObject original, Dictionary<SceneObject, SceneObject> made) =>
        made[original] = original.ShallowClone(
            original.Components.Where(c => c is Layout or IgnoresLayout or CanvasGroup).Select(c => c.ShallowClone()),
            original.Children.Select(child => Make(child, made))
        );
}
