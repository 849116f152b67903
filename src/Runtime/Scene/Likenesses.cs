namespace Vantoq.Runtime;

public static class Likenesses
{
    /// <summary>
    /// An object that looks like this one with all below it, and arranges itself as they do, but does nothing else.
    /// What has to work, too, is made anew by the function that made it.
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
