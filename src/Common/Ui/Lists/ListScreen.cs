using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>A screen with a list of items from the server, a title and a back button.</summary>
public abstract class ListScreen<T> : Component
    where T : class
{
    public ErrorProvider loadingPanel = null!;
    public SearchableList<T> list = null!;
    protected readonly ReplyRows replyRows = [];

    protected abstract TermOrLiteral Title { get; }

    /// <summary>The scene that the back button opens.</summary>
    protected abstract string ReturnScene { get; }
    protected abstract ListDefinition<T> Definition { get; }

    /// <summary>Requests the list's rows from the server. They are stored in <see cref="replyRows"/>.</summary>
    protected abstract void SendRequest(Action<string> callback);
    protected abstract IEnumerable<T> ReadItems(ReplyRows rows);

    /// <summary>Widgets between the title and the list, such as statistics.</summary>
    protected virtual IReadOnlyList<SceneObject> WidgetsAboveList => [];

    public Picture Create()
    {
        var definition = Definition;
        list = new SearchableList<T>(definition);
        return new("Canvas")
        {
            Colour = Colours.Background,
            Components = [this],
            Children =
            [
                Header(
                        Title,
                        GoBack,
                        definition.OnAdd == null ? null : IconButton("plus", definition.OnAdd).Configure(button => button.Name = "Add")
                    )
                    .Configure(ScreenshotMgr.AddButtonTo),
                new SceneObject("Room")
                {
                    Placement = Placement.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.HeaderHeight),
                    Components = [new FillColumn(list)],
                    Children = WidgetsAboveList is { Count: > 0 } widgetsAbove ? [CreateScrollingArea(widgetsAbove), list] : [list],
                },
                ScreenLoadingPanel(out loadingPanel),
            ],
        };
    }

    /// <summary>
    /// Creates the area with the widgets above the list. It scrolls away when the user scrolls down, so that the list gets more space.
    /// </summary>
    ScrollView CreateScrollingArea(IReadOnlyList<SceneObject> widgets)
    {
        var area = ScrollableList("Above");
        area.Content.GetRequired<Column>().Padding = (0, 30, 0, 0);
        foreach (var widget in widgets)
            area.Content.Add(widget);
        list.ShareScrolling(area);
        return area;
    }

    protected override void OnStart() => LoadItems();

    /// <summary>Loads the items from the server, for the first time or after a change.</summary>
    public virtual void LoadItems() => loadingPanel.Send(SendRequest, ShowItems, GoBack);

    /// <summary>Loads the items again after an action for the given items. These are unticked, and the other items stay ticked.</summary>
    protected void ReloadAfterAction(IReadOnlyList<T> items)
    {
        list.PickedItems = [.. list.PickedItems.Except(items)];
        LoadItems();
    }

    /// <summary>The ids of the items before a form was saved, to find the new item afterwards and scroll to it.</summary>
    HashSet<string>? idsBeforeSaving;

    public void ReloadAfterSaving()
    {
        idsBeforeSaving = [.. list.Items.Select(Definition.IdOf!)];
        LoadItems();
    }

    /// <summary>
    /// Loads an item's current version before a form saves it, because other users may have changed it. For a new item, the callback gets null at
    /// once.
    /// </summary>
    public void ReloadItem(T? item, Action<ThreeWayMerge<T>?> onReloaded)
    {
        if (item == null)
        {
            onReloaded(null);
            return;
        }
        var idOf = Definition.IdOf!;
        loadingPanel.Send(SendRequest, () =>
        {
            if (ReadItems(replyRows).FirstOrDefault(candidate => idOf(candidate) == idOf(item)) is { } currentItem)
                onReloaded(new(item, currentItem));
            else
                Popup.Show(MessagePopup(Title, "IsGone", onClosed: LoadItems));
        });
    }

    // ---- automatic updates for lists of items with a beginning and an end, such as exams

    /// <summary>The longest time between two automatic requests, in seconds. While rows are ticked or a filter is open, no request is sent.</summary>
    const double MaxRefreshIntervalSeconds = 10;

    /// <summary>
    /// Returns the times at which an item's state changes, such as its beginning and its end. With this function the list is redrawn each second, and
    /// its items are loaded again automatically.
    /// </summary>
    protected virtual Func<T, DateTime[]>? StateChangeTimesOf => null;
    DateTime nextRefreshTime = DateTime.MaxValue;
    int lastDrawnSecond;
    bool isRefreshing;

    protected override void OnFrame()
    {
        if (StateChangeTimesOf == null)
            return;
        if (ServerClock.Now >= nextRefreshTime && !isRefreshing && !loadingPanel.Owner.Active && !list.IsInUse)
            RefreshInBackground();
        if ((int)Owner.Stage!.ElapsedSeconds == lastDrawnSecond)
            return;
        lastDrawnSecond = (int)Owner.Stage.ElapsedSeconds;
        list.Refresh();
    }

    /// <summary>Loads the items again in the background. Errors aren't shown, because the user hasn't asked for an update.</summary>
    void RefreshInBackground()
    {
        isRefreshing = true;
        SendRequest(message =>
        {
            isRefreshing = false;
            if (Owner.IsDestroyed)
                return;
            if (AS_ErrorHandling.IsAnError(message) || loadingPanel.Owner.Active || list.IsInUse)
                ScheduleRefresh();
            else
                ShowItems();
        });
    }

    void ScheduleRefresh()
    {
        if (StateChangeTimesOf is not { } stateChangeTimesOf)
            return;
        var now = ServerClock.Now;
        // an item that begins or ends now is loaded again a second later, because the server's clock can be a little behind
        nextRefreshTime = list
            .Items.SelectMany(stateChangeTimesOf)
            .Where(time => time > now.AddSeconds(-1))
            .Select(time => time > now ? time : now.AddSeconds(1))
            .Append(now.AddSeconds(MaxRefreshIntervalSeconds))
            .Min();
    }

    protected virtual void ShowItems()
    {
        list.ShowItems(ReadItems(replyRows));
        if (idsBeforeSaving is { } oldIds)
        {
            list.HighlightNew(item => !oldIds.Contains(Definition.IdOf!(item)));
            if (list.Items.Count > oldIds.Count)
                Owner.Find("Add")?.RequestFocus(); // the focus goes to the Add button, because users often add many items in a row
        }
        idsBeforeSaving = null;
        ScheduleRefresh();
    }

    protected virtual void GoBack()
    {
        list.ForgetState();
        Screens.Open(ReturnScene);
    }
}
