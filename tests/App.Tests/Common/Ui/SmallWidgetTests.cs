/*
 * Checks small widgets one at a time: the column count of an icon grid, the colours a button
 * accepts, the stacking of added items, and a popup with image and text. Each test builds what it
 * needs itself, and those that depend on layout or popups show a window first.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public class SmallWidgetTests
{
    /// <summary>
    /// Columns starts at 5, and the layout may lower it: 6 icons get 2 columns and 9 get 3, while
    /// 12 keep all 5. The inactive picture added at the end must not count as an icon.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(6, 2)]
    [InlineData(9, 3)]
    [InlineData(12, 5)]
    public void Few_icons_stand_in_few_columns(int iconCount, int columnCount)
    {
        var grid = new Grid { Columns = 5 };
        TestWindow.Show(
            new SceneObject("Canvas")
            {
                Components = [grid, new GridLayoutIcon()],
                Children = [.. Enumerable.Range(0, iconCount).Select(_ => new Picture()), new Picture { Active = false }],
            }
        );
        Assert.Equal(columnCount, grid.Columns);
    }

    [Fact]
    public void Buttons_accept_only_valid_colours()
    {
        var button = new Button { Colour = "#FFFFFF" };
        var colours = new ColorMgr { Buttons = [button] };
        // The cases build on each other. "sky" is no colour and leaves white, "1E90FF" is accepted
        // and gets its "#", and "#12" is too short, so the colour from the case before stays.
        foreach (var (text, colour) in new[] { ("sky", "#FFFFFF"), ("1E90FF", "#1E90FF"), ("#12", "#1E90FF") })
        {
            colours.BtnColor(text);
            colours.BtnColorHex(0);
            Assert.Equal(colour, button.Colour);
        }
    }

    [AvaloniaFact]
    public void Small_and_large_items_are_stacked_at_even_distances()
    {
        SceneObject CreateItem(string name) => new(name) { Children = [new("inner")] };
        var list = new SceneObject("Canvas");
        var scroll = new TextScroll
        {
            obj1 = CreateItem("large"),
            obj2 = CreateItem("small"),
            content = list,
        };
        foreach (var isLarge in new[] { false, true, false, false })
            scroll.add(isLarge);
        // The positions are those of the inner objects, in the order of adding. The first two stay
        // at 0, and the next two follow in steps of 240.
        Assert.Equal([0, 0, 240, 480], list.Children.Select(item => item.Children[0].Position.Y));
    }

    [AvaloniaFact]
    public void A_popup_shows_an_image_and_a_text_about_it()
    {
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        window
            .StageOf()
            .Scene!.Attach(
                new EquipmentPopupOpener
                {
                    popupPrefab = () => EquipmentPopup.Create("ThankYou"),
                    iconSprite = "trophy",
                    iconText = "10",
                }
            )
            .OpenPopup();
        // The popup is looked for only after a second, when it has been opened.
        window.RunFor(1);
        var popup = window.StageOf().Find<EquipmentPopup>()!;
        // The opener is given just "trophy", and the folder "things/" is put in front of it on the
        // way to the image.
        Assert.Equal(("things/trophy", "10"), (popup.image.ImageName, popup.text.Value));
    }
}
