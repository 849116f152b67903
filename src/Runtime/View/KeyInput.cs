using Avalonia.Controls;
using Avalonia.Input;

namespace Vantoq.Runtime;

/// <summary>Keys for buttons and popups. Entry fields have theirs from the toolkit, as has the way from one to the next by Tab.</summary>
sealed class KeyInput
{
    readonly StageView view;
    HashSet<Node> covered = [];

    public KeyInput(StageView view)
    {
        this.view = view;
        TopLevel window = null!; // without a focus the keys come here
        view.AttachedToVisualTree += (_, _) => (window = TopLevel.GetTopLevel(view)!).KeyDown += Press;
        view.DetachedFromVisualTree += (_, _) => window.KeyDown -= Press;
    }

    void Press(object? sender, KeyEventArgs e)
    {
        if (e.Handled) return;
        e.Handled = true;
        if (e.Key is Key.Enter or Key.Space && e.Source is Node { Object: Button button }) Stage.Guard(button, button.Press);
        else if (e.Key == Key.Escape && view.Stage.TopPopup is { } popup) Stage.Guard(popup.Object, popup.Escaped.Tell);
        else e.Handled = false;
    }

    /// <summary>What lies under the topmost popup can't be reached by keys.</summary>
    public void CoverBelowPopup()
    {
        var now = Below(view.Stage.TopPopup?.Object).ToHashSet();
        foreach (var node in covered.Except(now)) node.IsCovered = false;
        foreach (var node in now.Except(covered)) node.IsCovered = true;
        covered = now;
    }

    /// <summary>All that stands before the popup in the tree, and so is drawn under it.</summary>
    static IEnumerable<Node> Below(SceneObject? popup)
    {
        for (var o = popup; o?.Parent is { } parent; o = parent)
            foreach (var sibling in parent.Children.TakeWhile(child => child != o))
                if (sibling.View is Node node) yield return node;
    }
}
