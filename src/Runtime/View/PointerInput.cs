using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Vantoq.Runtime;

/// <summary>Converts the window's mouse and touch events to clicks, drags and pointer events of scene objects.</summary>
sealed class PointerInput
{
    /// <summary>How far the pointer must move, in canvas units, before a press becomes a drag. Fingers are never quite still.</summary>
    const double DragThreshold = 20;

    /// <summary>The longest time between the two presses of a double click.</summary>
    const double DoubleClickSeconds = .5;
    const double WheelScrollDistance = 120;
    static readonly Cursor handCursor = new(StandardCursorType.Hand);

    readonly StageView view;
    readonly Pointer pointer;
    IPointer? activePointer;

    // pressedObject lies under the pointer when it goes down; clickTarget is the object that will be clicked if the pointer goes up over it
    SceneObject? pressedObject,
        clickTarget;
    Vec pressPosition;

    /// <summary>The popup in which the previous press was; null for the screen.</summary>
    Modal? pressedPopup;
    double pressTime;

    public PointerInput(StageView view)
    {
        (this.view, pointer) = (view, view.Stage.Pointer);
        // handledEventsToo, because text boxes mark their presses as handled, and the scene needs them, too
        view.AddHandler(InputElement.PointerPressedEvent, OnPressed, RoutingStrategies.Bubble, handledEventsToo: true);
        view.AddHandler(InputElement.PointerMovedEvent, OnMoved, RoutingStrategies.Bubble, handledEventsToo: true);
        view.AddHandler(InputElement.PointerReleasedEvent, OnReleased, RoutingStrategies.Bubble, handledEventsToo: true);
        view.PointerCaptureLost += (_, e) =>
        {
            if (e.Pointer == activePointer)
                EndPress();
        };
        view.PointerExited += (_, _) =>
        {
            if (!pointer.IsDown)
                SetHoveredObject(null);
        };
        view.PointerWheelChanged += OnWheel;
    }

    // ---- what the devices report

    void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        if (pointer.IsDown || !e.GetCurrentPoint(view).Properties.IsLeftButtonPressed)
            return;
        activePointer = e.Pointer;
        view.IsUsingKeyboard = false;
        UpdatePosition(e.GetPosition(view));
        var isIntended = IsIntendedFor(pointer.HoveredObject?.FindClosest<Modal>());
        (pointer.IsDown, pointer.WentDownThisFrame, pressPosition, pressedObject) = (true, true, pointer.Position, pointer.HoveredObject);
        clickTarget = isIntended ? FindNearest(pressedObject, AcceptsClick) : null;
        ShowButtonDown(true);
        NotifyNearest<IPointerDown>(pressedObject, c => c.OnPointerDown(pointer));
        if (pressedObject is InputField)
            return;
        activePointer.Capture(view);
        TopLevel.GetTopLevel(view)?.FocusManager?.Focus(null);
    }

    /// <summary>
    /// Whether a press on this popup (null: on the screen) is intended. The second press of a double click isn't intended if the first press has
    /// opened or closed a popup.
    /// </summary>
    bool IsIntendedFor(Modal? popup)
    {
        if (
            popup != pressedPopup
            && view.Stage.ElapsedSeconds - pressTime < DoubleClickSeconds
            && (pointer.Position - pressPosition).Length < DragThreshold
        )
            return false;
        (pressedPopup, pressTime) = (popup, view.Stage.ElapsedSeconds);
        return true;
    }

    void OnMoved(object? sender, PointerEventArgs e)
    {
        if (pointer.IsDown && e.Pointer != activePointer)
            return;
        foreach (var point in e.GetIntermediatePoints(view)) // on a slow computer, one event can contain several movements
            MoveTo(point.Position);
    }

    void MoveTo(Point position)
    {
        UpdatePosition(position);
        if (!pointer.IsDown || pressedObject is InputField)
            return;
        if (pointer.DraggedObject == null && (pointer.Position - pressPosition).Length > DragThreshold)
            StartDrag();
        if (pointer.DraggedObject is ScrollView scrollView)
            scrollView.ScrollBy(pointer.Movement.Y);
        NotifyNearest<IDragMove>(pointer.DraggedObject, c => c.OnDragMove(pointer));
    }

    void OnReleased(object? sender, PointerReleasedEventArgs e)
    {
        if (!pointer.IsDown || e.Pointer != activePointer)
            return;
        UpdatePosition(e.GetPosition(view));
        var clicked = FindNearest(pointer.HoveredObject, AcceptsClick) == clickTarget ? clickTarget : null;
        if (pointer.DraggedObject != null)
            NotifyNearest<IDrop>(pointer.HoveredObject, c => c.OnDrop(pointer));
        EndPress();
        if (clicked.AliveOrNull() is { } target)
            Click(target);
    }

    void OnWheel(object? sender, PointerWheelEventArgs e) =>
        (FindNearest(ObjectAt(e.GetPosition(view)), candidate => candidate is ScrollView { CanScroll: true }) as ScrollView)?.ScrollBy(
            -e.Delta.Y * WheelScrollDistance
        );

    // ---- what it means for the scene

    void UpdatePosition(Point viewPoint)
    {
        var canvasPoint = view.ToCanvas(viewPoint);
        (pointer.Movement, pointer.Position) = (canvasPoint - pointer.Position, canvasPoint);
        SetHoveredObject(ObjectAt(viewPoint));
    }

    SceneObject? ObjectAt(Point viewPoint) =>
        (view.InputHitTest(viewPoint) as Visual)?.FindAncestorOfType<Node>(includeSelf: true)?.SceneObject;

    void SetHoveredObject(SceneObject? newObject)
    {
        if (newObject == pointer.HoveredObject)
            return;
        var oldObject = pointer.HoveredObject.AliveOrNull();
        pointer.HoveredObject = newObject;
        if (FindWithComponent<IPointerLeave>(oldObject) is { } leftObject && leftObject != FindWithComponent<IPointerLeave>(newObject))
            NotifyNearest<IPointerLeave>(leftObject, c => c.OnPointerLeave(pointer));
        if (
            FindWithComponent<IPointerEnter>(newObject) is { } enteredObject
            && enteredObject != FindWithComponent<IPointerEnter>(oldObject)
        )
            NotifyNearest<IPointerEnter>(enteredObject, c => c.OnPointerEnter(pointer));
        view.Cursor = FindNearest(newObject, AcceptsClick) is Button { CanBePressed: true } ? handCursor : Cursor.Default;
    }

    void StartDrag()
    {
        pointer.DraggedObject = FindNearest(pressedObject, candidate =>
            candidate is ScrollView { CanScroll: true } || HasComponent<IDragMove>(candidate) || HasComponent<IDragBegin>(candidate)
        );
        if (pointer.DraggedObject == null)
            return;
        ShowButtonDown(false);
        clickTarget = null; // after a drag, releasing the pointer doesn't click
        NotifyNearest<IDragBegin>(pointer.DraggedObject, c => c.OnDragBegin(pointer));
    }

    void EndPress()
    {
        var (releasedObject, draggedObject) = (pressedObject.AliveOrNull(), pointer.DraggedObject.AliveOrNull());
        ShowButtonDown(false);
        (pointer.IsDown, pointer.DraggedObject, pressedObject, clickTarget, activePointer) = (false, null, null, null, null);
        NotifyNearest<IPointerUp>(releasedObject, c => c.OnPointerUp(pointer));
        NotifyNearest<IDragEnd>(draggedObject, c => c.OnDragEnd(pointer));
    }

    void Click(SceneObject target)
    {
        if (target is Button button)
            Stage.RunLoggingErrors(button, button.Press);
        NotifyNearest<IPointerClick>(target, c => c.OnPointerClick(pointer));
    }

    /// <summary>Makes the pressed button look pressed, or normal again.</summary>
    void ShowButtonDown(bool isDown)
    {
        if (clickTarget is Button { CanBePressed: true, ViewControl: Node node })
            node.IsHeldDown = isDown;
    }

    // ---- which object gets an event

    /// <summary>
    /// Whether clicks go to this object, and not to its parents. Enabled input fields count, so that a click on one doesn't press the row around it.
    /// </summary>
    static bool AcceptsClick(SceneObject candidate) =>
        candidate is Button or InputField { Interactable: true } || HasComponent<IPointerClick>(candidate);

    static bool HasComponent<T>(SceneObject candidate)
        where T : class => candidate.Components.Any(c => c is T);

    static SceneObject? FindWithComponent<T>(SceneObject? start)
        where T : class => FindNearest(start, HasComponent<T>);

    static SceneObject? FindNearest(SceneObject? current, Func<SceneObject, bool> matches)
    {
        while (current != null && !matches(current))
            current = current.Parent;
        return current;
    }

    /// <summary>
    /// Calls a function for all components of type T on one object: the start object, or else its closest ancestor that has such components.
    /// </summary>
    void NotifyNearest<T>(SceneObject? start, Action<T> notify)
        where T : class
    {
        if (FindWithComponent<T>(start) is not { } receiver)
            return;
        foreach (var component in receiver.Components.OfType<T>().ToList())
            Stage.RunLoggingErrors(receiver, () => notify(component));
    }
}
