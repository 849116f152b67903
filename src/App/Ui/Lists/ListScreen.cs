using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>A screen that is one list, filled by the server: a title, the way back, the list, and loading and failure over it.</summary>
public abstract class ListScreen<T> : Component where T : class
{
    public ErrorProvider panel = null!;
    public Listing<T> list = null!;
    protected readonly ReplyRows results = [];

    protected abstract string TitleTerm { get; }
    /// <summary>The scene to which the way back leads.</summary>
    protected abstract string Home { get; }
    protected abstract ListPlan<T> Plan { get; }
    /// <summary>Asks the server for the rows.</summary>
    protected abstract void Ask(Action<string> told);
    protected abstract IEnumerable<T> Read(ReplyRows rows);

    /// <summary>What stands between the title and the list: figures, or a period to choose.</summary>
    protected virtual IReadOnlyList<SceneObject> Above => [];

    public Picture Make()
    {
        var plan = Plan;
        list = new Listing<T>(plan);
        return new("Canvas")
        {
            Colour = Colours.Ground, Components = [this], Children = [
                Header(TitleTerm, Leave, plan.Add == null ? null : IconButton("plus", plan.Add).With(button => button.Name = "Add")),
                new SceneObject("Room") { At = Place.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.Header),
                    Components = [new Stack(list) { Spacing = (0, 24) }], Children = [.. Above, list] },
                LoadingCanvas(out panel)],
        };
    }

    protected override void Start() => Load();
    /// <summary>Fills the list, or fills it anew after a change.</summary>
    public virtual void Load() => panel.Send(Ask, () => list.Show(Read(results)), Leave);

    protected void Leave()
    {
        list.Forget();
        Screens.Open(Home);
    }
}
