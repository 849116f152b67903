using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Vantoq.Runtime;

/// <summary>Handles keys for buttons, dropdowns and popups. The toolkit itself handles the Tab key and typing in fields.</summary>
sealed class KeyInput
{
    readonly StageView view;
    HashSet<Node> coveredNodes = [];

    /// <summary>The open popups, each with the control that had the focus before the popup opened.</summary>
    readonly List<(Modal Popup, IInputElement? FocusedBefore)> openPopups = [];
    TopLevel? window;

    public KeyInput(StageView view)
    {
        this.view = view;
        // listens to the window, which gets the keys when no control has the focus
        view.AttachedToVisualTree += (_, _) =>
        {
            window = TopLevel.GetTopLevel(view)!;
            window.KeyDown += OnKeyDown;
            window.AddHandler(InputElement.KeyDownEvent, OnAnyKeyDown, RoutingStrategies.Tunnel);
        };
        view.DetachedFromVisualTree += (_, _) =>
        {
            window!.KeyDown -= OnKeyDown;
            window.RemoveHandler(InputElement.KeyDownEvent, OnAnyKeyDown);
        };
    }

    void OnAnyKeyDown(object? sender, KeyEventArgs e) => view.IsUsingKeyboard = true;

    void OnKeyDown(object? sender, KeyEventArgs e)
    {
        if (e.Handled)
            return;
        e.Handled = true;
        if (e.Key is Key.Enter or Key.Space && e.Source is Node { SceneObject: Button button })
            Stage.RunLoggingErrors(button, button.Press);
        else if (e.Key == Key.Escape)
            CloseOrGoBack();
        else if (e.Key is Key.Up or Key.Down && e.Source is Node { SceneObject: Dropdown or Dropdown.OptionRow } dropdownOrRow)
            MoveInDropdown(dropdownOrRow.SceneObject, e.Key == Key.Up ? -1 : 1);
        // scrolls by four fifths of the visible height
        else if (e.Key is Key.PageUp or Key.PageDown && TallestScrollView is { } scrollView)
            scrollView.ScrollBy(scrollView.Size.Y * (e.Key == Key.PageUp ? -.8 : .8));
        else
            e.Handled = false;
    }

    /// <summary>Handles the Escape key: closes the topmost popup, or presses the screen's "back" button if no popup is open.</summary>
    void CloseOrGoBack()
    {
        if (view.Stage.TopPopup is { } popup)
            Stage.RunLoggingErrors(popup.Owner, popup.EscapePressed.Notify);
        else if (view.Stage.EscapeButtons.LastOrDefault() is { } backButton)
            Stage.RunLoggingErrors(backButton, backButton.Press);
    }

    static void MoveInDropdown(SceneObject dropdownOrRow, int offset)
    {
        if (dropdownOrRow is Dropdown dropdown)
            Stage.RunLoggingErrors(dropdown, dropdown.Press);
        else
            ((Dropdown.OptionRow)dropdownOrRow).NeighbourAt(offset)?.RequestFocus();
    }

    /// <summary>
    /// The tallest scroll view that has hidden content, on the screen or in the open popup. The keys Page Up and Page Down scroll it.
    /// </summary>
    ScrollView? TallestScrollView =>
        (view.Stage.TopPopup?.Owner ?? view.Stage.Root)
            .FindAll<ScrollView>(shownOnly: true)
            .Where(candidate => candidate.CanScroll)
            .MaxBy(candidate => candidate.Size.Y);

    /// <summary>Disables the controls under the topmost popup, so that keys can't reach them, and enables them when the popup has closed.</summary>
    public void UpdateCoveredNodes()
    {
        foreach (var popup in view.Stage.Popups.Except(openPopups.Select(entry => entry.Popup)).ToList())
            openPopups.Add((popup, window?.FocusManager?.GetFocusedElement()));
        var newCoveredNodes = NodesBelow(view.Stage.TopPopup?.Owner).ToHashSet();
        foreach (var node in coveredNodes.Except(newCoveredNodes))
            node.IsCovered = false;
        foreach (var node in newCoveredNodes.Except(coveredNodes))
            node.IsCovered = true;
        coveredNodes = newCoveredNodes;
        RestoreFocusAfterPopup();
    }

    /// <summary>
    /// When a popup has closed, gives the focus back to the control that had it before, unless the screen has requested the focus for another
    /// control.
    /// </summary>
    void RestoreFocusAfterPopup()
    {
        if (openPopups.FindIndex(entry => !view.Stage.Popups.Contains(entry.Popup)) is var closedIndex && closedIndex < 0)
            return;
        var focusedBefore = openPopups[closedIndex].FocusedBefore;
        openPopups.RemoveAll(entry => !view.Stage.Popups.Contains(entry.Popup));
        // if a popup that was opened later is still open, that popup gives the focus back when it closes
        if (closedIndex < openPopups.Count)
            openPopups[closedIndex] = (openPopups[closedIndex].Popup, focusedBefore);
        else if (view.Stage.RequestedFocus == null)
            FindFocusTarget(focusedBefore)?.Focus(view.IsUsingKeyboard ? NavigationMethod.Directional : NavigationMethod.Unspecified);
    }

    /// <summary>
    /// Returns the control that had the focus before the popup opened. If this control is hidden now, for example in a deleted row, returns the last
    /// visible button before it.
    /// </summary>
    static IInputElement? FindFocusTarget(IInputElement? focusedBefore)
    {
        if (focusedBefore is not Node { SceneObject: { IsShown: false } hidden })
            return focusedBefore;
        while (hidden.Parent is { IsShown: false } hiddenParent)
            hidden = hiddenParent;
        for (var current = hidden; current.Parent is { } parent; current = parent)
        {
            var buttons = parent.Children.TakeWhile(child => child != current).SelectMany(child => child.FindAll<Button>(shownOnly: true));
            if (buttons.LastOrDefault(button => button is { Interactable: true, AcceptsInput: true }) is { ViewControl: Node buttonNode })
                return buttonNode;
        }
        return null;
    }

    /// <summary>The controls of all objects that come before the popup in the scene's tree. They are drawn under it.</summary>
    static IEnumerable<Node> NodesBelow(SceneObject? popup)
    {
        for (var current = popup; current?.Parent is { } parent; current = parent)
            foreach (var sibling in parent.Children.TakeWhile(child => child != current))
                if (sibling.ViewControl is Node node)
                    yield return node;
    }
}
