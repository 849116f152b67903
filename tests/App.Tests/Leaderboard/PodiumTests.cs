using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class PodiumTests
{
    [AvaloniaTheory]
    [InlineData(1, 2)]
    [InlineData(1, 2, 3, 3)]
    public void All_who_share_a_place_are_on_the_podium(params int[] places)
    {
        var podium = Podium.Make([.. places.Select((place, i) => new BoardLine(place, $"عبد الرحمن محمد {i}", "", "lion", "120"))]);
        var window = TestWindow.Show(
            new Picture("Canvas") { Colour = Colours.Background, Children = [podium.Placed(Place.Top(200, 980, 470))] }
        );
        window.Save($"podium-{places.Length}");
        Assert.All(places.Index(), place => Assert.Contains(podium.All<Text>(), text => text.Value.EndsWith($" {place.Index}")));
        Looks.AreFine(window);
    }
}
