namespace Vantoq.Questions;

/// <summary>A widget that many questions share and change. It knows the neutral state from which each question starts.</summary>
public interface ISharedWidget
{
    void Reset();
}

public static class SharedWidgets
{
    public static void Reset(this SceneObject? widget) => widget?.Get<ISharedWidget>()?.Reset();
}
