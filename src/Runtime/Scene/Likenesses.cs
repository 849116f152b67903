namespace Vantoq.Runtime;

public static class Likenesses
{
    /// <summary>
    /// A copy of this object with all below it, which has the same look and layout but no behaviour. Where behaviour is needed, call the function that
    /// made the original once more.
    /// </summary>
    public static SceneObject Likeness(this SceneObject original)
    {
        var made = new Dictionary<SceneObject, SceneObject>();
        var likeness = Make(original, made);
        foreach (var group in likeness.All<Group>())
            group.Adopt(part => made[part]);
        return likeness;
    }

    static SceneObject Make(SceneObject original, Dictionary<SceneObject, SceneObject> made) =>
        made[original] = original.Shallow(
            original.Components.Where(c => c is Group or FreePlace or CanvasGroup).Select(c => c.Shallow()),
            original.Children.Select(child => Make(child, made))
        );
}
