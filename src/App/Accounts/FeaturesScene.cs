using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>What the program can do, page by page, in pictures of its own screens.</summary>
public static class FeaturesScene
{
    static readonly string[] features = ["question", "lessons", "exams", "points", "report"];
    const double PictureWidth = 760,
        PictureHeight = PictureWidth * 682 / 480;

    public static SceneObject Make()
    {
        var pager = new FeaturesPagesManager { pages = [.. features.Select(Page)] };
        if (MainSceneGui.IsDemonstration)
            pager.pages.Add(Guide());
        var dots = pager.pages.ConvertAll(_ => new Picture("dot")
        {
            Size = (24, 24),
            Radius = 12,
            TakesClicks = false,
        });
        pager.Turned = () =>
        {
            foreach (var (i, dot) in dots.Index())
                dot.Colour = i == pager.pageNumber ? Colours.Blue : Colours.Line;
        };
        pager.setPage(0);
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Children =
            [
                Header("SeeFeatures", () => Screens.Open(Screens.Opening)),
                new Picture("Pages")
                {
                    At = Place.Fill(Sizes.Margin, 370, Sizes.Margin, Sizes.Header),
                    Colour = "",
                    Components = [pager],
                    Children = pager.pages,
                },
                new SceneObject("Turning")
                {
                    At = Place.Bottom(230, 800, Sizes.Touch),
                    Children =
                    [
                        IconButton("previous", pager.prevPage).Placed(Side.Start(0, Sizes.Touch, Sizes.Touch)),
                        new SceneObject("Dots")
                        {
                            At = Place.Centre(0, 0, 500, 24),
                            Components = [Side.Row(20, fitsHeight: true)],
                            Children = dots,
                        },
                        IconButton("next", pager.nextPage).Placed(Side.End(0, Sizes.Touch, Sizes.Touch)),
                    ],
                },
                MainButton("LogIn", MainSceneGui.goToLoginScene)
                    .Placed(Place.Bottom(60, Stage.CanvasWidth - 2 * Sizes.Margin, Sizes.Button)),
            ],
        };
    }

    static SceneObject Page(string feature) =>
        new(feature)
        {
            At = Place.Fill(),
            Children =
            [
                Middle(
                    0,
                    new SceneObject
                    {
                        Size = (0, PictureHeight),
                        Children =
                        [
                            new Picture
                            {
                                At = Place.Centre(0, 0, PictureWidth + 12, PictureHeight + 12),
                                Border = Colours.Line,
                                BorderWidth = 6,
                                Radius = 20,
                                TakesClicks = false,
                                Children =
                                [
                                    new Picture
                                    {
                                        At = Place.Fill(6, 6, 6, 6),
                                        Source = $"features/{feature}-{(Language.IsArabic ? "ar" : "en")}",
                                        TakesClicks = false,
                                    },
                                ],
                            },
                        ],
                    },
                    Words($"Feature_{feature}", 54, bold: true),
                    Words($"Feature_{feature}_text", 40, Colours.Faint)
                ),
            ],
        };

    /// <summary>Who is who in the demonstration.</summary>
    static SceneObject Guide()
    {
        var list = List();
        var text = list.Content.Add(Label("", 46, align: Side.AtStart));
        var more = Icon("more-below", Colours.Faint).Placed(Place.Bottom(0, 56, 56));
        return new("guide")
        {
            At = Place.Fill(),
            Children = [list.Placed(Place.Fill(0, 60, 0, 20)), more],
            Components =
            [
                new InstructionsMgr
                {
                    scroll = list,
                    instructionsTxt = text,
                    moreBelow = more,
                    emojiesKey = "features/guide",
                    I2Key = "DemonstrationGuide",
                },
            ],
        };
    }
}
