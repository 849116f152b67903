using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>A screen that is one list, filled by the server: a title, the way back, the list, and loading and failure over it.</summary>
public abstract class ListScreen<T> : Component
    where T : class
{
    public ErrorProvider panel = null!;
    public Listing<T> list = null!;
    protected readonly ReplyRows results = [];

    protected abstract TermOrName TitleTerm { get; }

    /// <summary>The scene to which the way back leads.</summary>
    protected abstract string Home { get; }
    protected abstract ListPlan<T> Plan { get; }

    /// <summary>Asks the server for the rows.</summary>
    protected abstract void Ask(Action<string> callback);
    protected abstract IEnumerable<T> Read(ReplyRows rows);

    /// <summary>What stands between the title and the list: figures, or a period to choose.</summary>
    protected virtual IReadOnlyList<SceneObject> Above => [];

    public Picture Make()
    {
        var plan = Plan;
        list = new Listing<T>(plan);
        return new("Canvas")
        {
            Colour = Colours.Background,
            Components = [this],
            Children =
            [
                Header(TitleTerm, Leave, plan.Add == null ? null : IconButton("plus", plan.Add).With(button => button.Name = "Add"))
                    .With(ScreenshotMgr.OfferIn),
                new SceneObject("Room")
                {
                    At = Place.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.Header),
                    Components = [new FillColumn(list)],
                    Children = Above is { Count: > 0 } above ? [Head(above), list] : [list],
                },
                LoadingCanvas(out panel),
            ],
        };
    }

    /// <summary>These parts scroll away when the user scrolls down, and leave their room to the rows.</summary>
    ScrollView Head(IReadOnlyList<SceneObject> parts)
    {
        var head = List("Above");
        head.Content.Need<Column>().Padding = (0, 30, 0, 0);
        foreach (var part in parts)
            head.Content.Add(part);
        list.Follow(head);
        return head;
    }

    protected override void Start() => Load();

    /// <summary>Fills the list, or fills it anew after a change.</summary>
    public virtual void Load() => panel.Send(Ask, Show, Leave);

    /// <summary>Fills the list anew after something was done with these items. They lose their ticks, and the others keep theirs.</summary>
    protected void LoadAfter(IReadOnlyList<T> items)
    {
        list.Picked = [.. list.Picked.Except(items)];
        Load();
    }

    /// <summary>The ids of the items before a form was saved, so that a new item can be brought into sight.</summary>
    HashSet<string>? before;

    public void LoadAfterSaving()
    {
        before = [.. list.Items.Select(Plan.Id!)];
        Load();
    }

    /// <summary>
    /// Reads an item anew before a form saves it, because others may have changed it. A new item isn't on the server yet, so there is nothing to read.
    /// </summary>
    public void ReloadItem(T? item, Action<ThreeWayMerge<T>?> save)
    {
        if (item == null)
        {
            save(null);
            return;
        }
        var id = Plan.Id!;
        panel.Send(Ask, () =>
        {
            if (Read(results).FirstOrDefault(one => id(one) == id(item)) is { } today)
                save(new(item, today));
            else
                Popup.Show(Message(TitleTerm, "IsGone", then: Load));
        });
    }

    // ---- lists of items that begin and end keep themselves up to date

    /// <summary>The most seconds between two requests, so that new exams and the number of those who have taken one are soon shown.</summary>
    const double Fresh = 10;

    /// <summary>When an item begins and ends. A list with such times is drawn anew each second, and asks the server for changes by itself.</summary>
    protected virtual Func<T, DateTime[]>? ChangeTimes => null;
    DateTime next = DateTime.MaxValue;
    int second;
    bool isAsking;

    protected override void Frame()
    {
        if (ChangeTimes == null)
            return;
        if (ServerClock.Now >= next && !isAsking && !panel.Object.Active && !list.IsInUse)
            AskAgain();
        if ((int)Object.Stage!.Time == second)
            return;
        second = (int)Object.Stage.Time;
        list.Refresh();
    }

    /// <summary>Asks in the background: a failure isn't shown, because nobody waits for the answer.</summary>
    void AskAgain()
    {
        isAsking = true;
        Ask(message =>
        {
            isAsking = false;
            if (Object.IsDestroyed)
                return;
            if (AS_ErrorHandling.IsAnError(message) || panel.Object.Active || list.IsInUse)
                PlanNext();
            else
                Show();
        });
    }

    void PlanNext()
    {
        if (ChangeTimes is not { } changeTimes)
            return;
        var now = ServerClock.Now;
        // what begins or ends just now may have its old state for another second, because the server's clock can be a little behind
        next = list
            .Items.SelectMany(changeTimes)
            .Where(time => time > now.AddSeconds(-1))
            .Select(time => time > now ? time : now.AddSeconds(1))
            .Append(now.AddSeconds(Fresh))
            .Min();
    }

    protected virtual void Show()
    {
        list.Show(Read(results));
        if (before is { } known)
        {
            list.Reveal(item => !known.Contains(Plan.Id!(item)));
            if (list.Items.Count > known.Count)
                Object.Find("Add")?.TakeFocus(); // whole classes are typed in, one form after the other
        }
        before = null;
        PlanNext();
    }

    protected virtual void Leave()
    {
        list.Forget();
        Screens.Open(Home);
    }
}
