using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Vantoq.Runtime;

/// <summary>Keys for buttons and popups. Entry fields have theirs from the toolkit, as has the way from one to the next by Tab.</summary>
sealed class KeyInput
{
    readonly StageView view;
    HashSet<Node> covered = [];

    /// <summary>The open popups, and what had the focus before each of them came.</summary>
    readonly List<(Modal Popup, IInputElement? Before)> open = [];
    TopLevel? window;

    public KeyInput(StageView view)
    {
        this.view = view;
        // while nothing has the focus, the window gets the keys
        view.AttachedToVisualTree += (_, _) =>
        {
            window = TopLevel.GetTopLevel(view)!;
            window.KeyDown += Press;
            window.AddHandler(InputElement.KeyDownEvent, Note, RoutingStrategies.Tunnel);
        };
        view.DetachedFromVisualTree += (_, _) =>
        {
            window!.KeyDown -= Press;
            window.RemoveHandler(InputElement.KeyDownEvent, Note);
        };
    }

    void Note(object? sender, KeyEventArgs e) => view.UsesKeys = true;

    void Press(object? sender, KeyEventArgs e)
    {
        if (e.Handled)
            return;
        e.Handled = true;
        if (e.Key is Key.Enter or Key.Space && e.Source is Node { Object: Button button })
            Stage.Guard(button, button.Press);
        else if (e.Key == Key.Escape)
            Escape();
        else if (e.Key is Key.Up or Key.Down && e.Source is Node { Object: Dropdown or Dropdown.Line } choice)
            Step(choice.Object, e.Key == Key.Up ? -1 : 1);
        else if (e.Key is Key.PageUp or Key.PageDown && Page is { } page)
            page.ScrollBy(page.Size.Y * (e.Key == Key.PageUp ? -.8 : .8));
        else
            e.Handled = false;
    }

    /// <summary>Closes the topmost popup, or else goes back. If there is nothing to close or leave, a field keeps the focus.</summary>
    void Escape()
    {
        if (view.Stage.TopPopup is { } popup)
            Stage.Guard(popup.Object, popup.Escaped.Raise);
        else if (view.Stage.EscapeButtons.LastOrDefault() is { } back)
            Stage.Guard(back, back.Press);
    }

    static void Step(SceneObject choice, int step)
    {
        if (choice is Dropdown closed)
            Stage.Guard(closed, closed.Press);
        else
            ((Dropdown.Line)choice).Beside(step)?.TakeFocus();
    }

    /// <summary>The longest list or text on show, which the page keys scroll: Tab passes by what can only be read.</summary>
    ScrollView? Page =>
        (view.Stage.TopPopup?.Object ?? view.Stage.Root)
            .All<ScrollView>(shownOnly: true)
            .Where(one => one.CanScroll)
            .MaxBy(one => one.Size.Y);

    /// <summary>What lies under the topmost popup can't be reached by keys.</summary>
    public void CoverBelowPopup()
    {
        foreach (var popup in view.Stage.Popups.Except(open.Select(one => one.Popup)).ToList())
            open.Add((popup, window?.FocusManager?.GetFocusedElement()));
        var now = Below(view.Stage.TopPopup?.Object).ToHashSet();
        foreach (var node in covered.Except(now))
            node.IsCovered = false;
        foreach (var node in now.Except(covered))
            node.IsCovered = true;
        covered = now;
        GoBackFromClosed();
    }

    /// <summary>When a popup goes, the focus returns to where it was, unless the screen has set it elsewhere.</summary>
    void GoBackFromClosed()
    {
        if (open.FindIndex(one => !view.Stage.Popups.Contains(one.Popup)) is var first && first < 0)
            return;
        var before = open[first].Before;
        open.RemoveAll(one => !view.Stage.Popups.Contains(one.Popup));
        // a popup that has taken its place, as a list after the loading panel, gives the focus back there, too
        if (first < open.Count)
            open[first] = (open[first].Popup, before);
        else if (view.Stage.NextFocus == null)
            Remaining(before)?.Focus(view.UsesKeys ? NavigationMethod.Directional : NavigationMethod.Unspecified);
    }

    /// <summary>If the object has gone meanwhile, as the last row of a list can, the button before it gets the focus.</summary>
    static IInputElement? Remaining(IInputElement? before)
    {
        if (before is not Node { Object: { IsShown: false } gone })
            return before;
        while (gone.Parent is { IsShown: false } above)
            gone = above;
        for (var o = gone; o.Parent is { } parent; o = parent)
        {
            var buttons = parent.Children.TakeWhile(child => child != o).SelectMany(child => child.All<Button>(shownOnly: true));
            if (buttons.LastOrDefault(button => button is { Interactable: true, TakesInput: true }) is { View: Node near })
                return near;
        }
        return null;
    }

    /// <summary>All that stands before the popup in the tree, and so is drawn under it.</summary>
    static IEnumerable<Node> Below(SceneObject? popup)
    {
        for (var o = popup; o?.Parent is { } parent; o = parent)
            foreach (var sibling in parent.Children.TakeWhile(child => child != o))
                if (sibling.View is Node node)
                    yield return node;
    }
}
