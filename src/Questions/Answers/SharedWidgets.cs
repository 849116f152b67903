namespace Vantoq.Questions;

/// <summary>A widget that a screen uses for one question after the other. Reset brings it into the state in which each question starts.</summary>
public interface ISharedWidget
{
    void Reset();
}

public static class SharedWidgets
{
    public static void Reset(this SceneObject? widget) => widget?.Get<ISharedWidget>()?.Reset();
}
