/*
 * Builds a podium from places that may be shared, shows it in a headless window, and checks that
 * each pupil is named on it and the layout has no faults.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class PodiumTests
{
    [AvaloniaTheory]
    [InlineData(1, 2)]
    [InlineData(1, 2, 3, 3)]
    public void All_pupils_who_share_a_place_are_on_the_podium(params int[] places)
    {
        var podium = Podium.Create([
            .. places.Select((place, i) => new LeaderboardEntry(place, $"عبد الرحمن محمد {i}", "", "lion", "120")),
        ]);
        var window = TestWindow.Show(
            new Picture("Canvas") { Colour = Colours.Background, Children = [podium.WithPlacement(Placement.Top(200, 980, 470))] }
        );
        window.SavePicture($"podium-{places.Length}");
        // Each name ends in its index, so the second pupil in place 3 is found by " 3".
        Assert.All(places.Index(), place => Assert.Contains(podium.FindAll<Text>(), text => text.Value.EndsWith($" {place.Index}")));
        ScreenLayout.AssertNoFaults(window);
    }
}
