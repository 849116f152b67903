namespace Vantoq.Questions;

/// <summary>A widget that many questions share and change. It knows the neutral state from which each question starts.</summary>
public interface ISharedWidget
{
    void ToNeutral();
}

public static class SharedWidgets
{
    public static void ToNeutral(this SceneObject? widget) => widget?.Get<ISharedWidget>()?.ToNeutral();
}
