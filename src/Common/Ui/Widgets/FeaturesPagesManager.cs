namespace Vantoq.Common;

/// <summary>Pages to leaf through by buttons or by a swipe; after the last comes the first.</summary>
public sealed class FeaturesPagesManager : Component, IDragBegin, IDragEnd
{
    public List<SceneObject> pages = [];
    public int pageNumber;

    /// <summary>Runs after another page was shown, for marks that say which one it is.</summary>
    public Action Turned = () => { };
    double startPositionX;

    public void nextPage() => setPage(pageNumber + 1);

    public void prevPage() => setPage(pageNumber - 1);

    public void setPage(int index)
    {
        pageNumber = (index + pages.Count) % pages.Count;
        for (int i = 0; i < pages.Count; i++)
            pages[i].Active = i == pageNumber;
        Turned();
    }

    public void DragBegin(Pointer pointer) => startPositionX = pointer.Position.X;

    public void DragEnd(Pointer pointer)
    {
        if (pointer.Position.X < startPositionX)
            nextPage();
        else
            prevPage();
    }
}
