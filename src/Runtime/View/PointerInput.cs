using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Vantoq.Runtime;

/// <summary>Turns what the mouse or a finger does in the window into events of the scene's objects.</summary>
sealed class PointerInput
{
    /// <summary>How far the pointer goes, in canvas units, before a press becomes a drag; fingers are never quite still.</summary>
    const double DragStart = 20;

    /// <summary>Two presses at one place within so many seconds are a double click.</summary>
    const double DoubleClick = .5;
    const double WheelStep = 120;
    static readonly Cursor hand = new(StandardCursorType.Hand);

    readonly StageView view;
    readonly Pointer pointer;
    IPointer? device;
    SceneObject? pressed,
        clickable;
    Vec pressedAt;
    Modal? pressedIn;
    double pressedTime;

    public PointerInput(StageView view)
    {
        (this.view, pointer) = (view, view.Stage.Pointer);
        // Text boxes keep their presses to themselves, but the scene has to know of them too.
        view.AddHandler(InputElement.PointerPressedEvent, Press, RoutingStrategies.Bubble, handledEventsToo: true);
        view.AddHandler(InputElement.PointerMovedEvent, Move, RoutingStrategies.Bubble, handledEventsToo: true);
        view.AddHandler(InputElement.PointerReleasedEvent, Release, RoutingStrategies.Bubble, handledEventsToo: true);
        view.PointerCaptureLost += (_, e) =>
        {
            if (e.Pointer == device)
                LetGo();
        };
        view.PointerExited += (_, _) =>
        {
            if (!pointer.Held)
                GoOver(null);
        };
        view.PointerWheelChanged += Wheel;
    }

    // ---- what the devices report

    void Press(object? sender, PointerPressedEventArgs e)
    {
        if (pointer.Held || !e.GetCurrentPoint(view).Properties.IsLeftButtonPressed)
            return;
        device = e.Pointer;
        view.UsesKeys = false;
        Follow(e.GetPosition(view));
        var isAimed = IsAimed(pointer.Over?.Closest<Modal>());
        (pointer.Held, pointer.WentDown, pressedAt, pressed) = (true, true, pointer.Position, pointer.Over);
        clickable = isAimed ? Nearest(pressed, TakesClick) : null;
        ShowHeld(true);
        Tell<IPointerDown>(pressed, c => c.PointerDown(pointer));
        if (pressed is InputField)
            return;
        device.Capture(view);
        TopLevel.GetTopLevel(view)?.FocusManager?.Focus(null);
    }

    /// <summary>
    /// Whether a press is meant for this popup, or for the screen. The second half of a double click isn't, if its first half has opened or closed a
    /// popup.
    /// </summary>
    bool IsAimed(Modal? panel)
    {
        if (panel != pressedIn && view.Stage.Time - pressedTime < DoubleClick && (pointer.Position - pressedAt).Length < DragStart)
            return false;
        (pressedIn, pressedTime) = (panel, view.Stage.Time);
        return true;
    }

    void Move(object? sender, PointerEventArgs e)
    {
        if (pointer.Held && e.Pointer != device)
            return;
        foreach (var point in e.GetIntermediatePoints(view)) // on a slow computer one event can stand for several steps
            Move(point.Position);
    }

    void Move(Point at)
    {
        Follow(at);
        if (!pointer.Held || pressed is InputField)
            return;
        if (pointer.Dragged == null && (pointer.Position - pressedAt).Length > DragStart)
            BeginDrag();
        if (pointer.Dragged is ScrollView scroll)
            scroll.ScrollBy(pointer.Step.Y);
        Tell<IDrag>(pointer.Dragged, c => c.Drag(pointer));
    }

    void Release(object? sender, PointerReleasedEventArgs e)
    {
        if (!pointer.Held || e.Pointer != device)
            return;
        Follow(e.GetPosition(view));
        var clicked = Nearest(pointer.Over, TakesClick) == clickable ? clickable : null;
        if (pointer.Dragged != null)
            Tell<IDrop>(pointer.Over, c => c.Drop(pointer));
        LetGo();
        if (clicked.Alive() is { } target)
            Click(target);
    }

    void Wheel(object? sender, PointerWheelEventArgs e) =>
        (Nearest(Under(e.GetPosition(view)), o => o is ScrollView { CanScroll: true }) as ScrollView)?.ScrollBy(-e.Delta.Y * WheelStep);

    // ---- what it means for the scene

    void Follow(Point at)
    {
        var place = view.ToCanvas(at);
        (pointer.Step, pointer.Position) = (place - pointer.Position, place);
        GoOver(Under(at));
    }

    SceneObject? Under(Point at) => (view.InputHitTest(at) as Visual)?.FindAncestorOfType<Node>(includeSelf: true)?.Object;

    void GoOver(SceneObject? now)
    {
        if (now == pointer.Over)
            return;
        var before = pointer.Over.Alive();
        pointer.Over = now;
        if (Holder<IPointerLeave>(before) is { } left && left != Holder<IPointerLeave>(now))
            Tell<IPointerLeave>(left, c => c.PointerLeave(pointer));
        if (Holder<IPointerEnter>(now) is { } entered && entered != Holder<IPointerEnter>(before))
            Tell<IPointerEnter>(entered, c => c.PointerEnter(pointer));
        view.Cursor = Nearest(now, TakesClick) is Button { CanPress: true } ? hand : Cursor.Default;
    }

    void BeginDrag()
    {
        pointer.Dragged = Nearest(pressed, o => o is ScrollView { CanScroll: true } || Has<IDrag>(o) || Has<IDragBegin>(o));
        if (pointer.Dragged == null)
            return;
        ShowHeld(false);
        clickable = null; // a drag presses nothing
        Tell<IDragBegin>(pointer.Dragged, c => c.DragBegin(pointer));
    }

    void LetGo()
    {
        var (held, dragged) = (pressed.Alive(), pointer.Dragged.Alive());
        ShowHeld(false);
        (pointer.Held, pointer.Dragged, pressed, clickable, device) = (false, null, null, null, null);
        Tell<IPointerUp>(held, c => c.PointerUp(pointer));
        Tell<IDragEnd>(dragged, c => c.DragEnd(pointer));
    }

    void Click(SceneObject target)
    {
        if (target is Button button)
            Stage.Guard(button, button.Press);
        Tell<IPointerClick>(target, c => c.PointerClick(pointer));
    }

    void ShowHeld(bool held)
    {
        if (clickable is Button { CanPress: true, View: Node node })
            node.IsHeld = held;
    }

    // ---- who is told

    /// <summary>Whoever presses an entry within a row wants to type, not to open the row.</summary>
    static bool TakesClick(SceneObject o) => o is Button or InputField { Interactable: true } || Has<IPointerClick>(o);

    static bool Has<T>(SceneObject o)
        where T : class => o.Components.Any(c => c is T);

    static SceneObject? Holder<T>(SceneObject? from)
        where T : class => Nearest(from, Has<T>);

    static SceneObject? Nearest(SceneObject? from, Func<SceneObject, bool> fits)
    {
        while (from != null && !fits(from))
            from = from.Parent;
        return from;
    }

    /// <summary>Tells the components of the nearest object that has such ones.</summary>
    void Tell<T>(SceneObject? from, Action<T> tell)
        where T : class
    {
        if (Holder<T>(from) is not { } holder)
            return;
        foreach (var component in holder.Components.OfType<T>().ToList())
            Stage.Guard(holder, () => tell(component));
    }
}
