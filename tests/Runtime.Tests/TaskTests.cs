namespace Vantoq.Runtime.Tests;

public class TaskTests
{
    sealed class Blinker : Component
    {
        public readonly List<string> Log = [];
        public void Go() { Run(Steps()); Log.Add("called"); }
        IEnumerable<Wait> Steps()
        {
            Log.Add("first");
            yield return Wait.Frame;
            Log.Add("second");
            yield return Wait.Seconds(1);
            Log.Add("third");
        }
    }

    [Fact]
    public void A_task_starts_inside_the_call_and_ends_with_its_object()
    {
        var stage = new Stage();
        var blinker = new Blinker();
        var o = stage.Show(new SceneObject { Components = [blinker] });
        blinker.Go();
        Assert.Equal(["first", "called"], blinker.Log);
        stage.Frame();
        stage.Frame(.5);
        Assert.Equal(["first", "called", "second"], blinker.Log);
        o.Destroy();
        stage.Frame(5);
        Assert.Equal(3, blinker.Log.Count);
    }
}
