namespace Vantoq.Common;

/// <summary>Shows one of several pages. Buttons or a swipe show the next or the previous page. After the last page comes the first.</summary>
public sealed class FeaturesPagesManager : Component, IDragBegin, IDragEnd
{
    public List<SceneObject> pages = [];

    /// <summary>The index of the visible page. The first page has the index 0.</summary>
    public int pageNumber;

    /// <summary>Runs after another page has been shown, for example to update the dots below the pages.</summary>
    public Action OnPageShown = () => { };
    double startPositionX;

    public void nextPage() => setPage(pageNumber + 1);

    public void prevPage() => setPage(pageNumber - 1);

    public void setPage(int index)
    {
        pageNumber = (index + pages.Count) % pages.Count;
        for (int i = 0; i < pages.Count; i++)
            pages[i].Active = i == pageNumber;
        OnPageShown();
    }

    public void OnDragBegin(Pointer pointer) => startPositionX = pointer.Position.X;

    public void OnDragEnd(Pointer pointer)
    {
        if (pointer.Position.X < startPositionX)
            nextPage();
        else
            prevPage();
    }
}
