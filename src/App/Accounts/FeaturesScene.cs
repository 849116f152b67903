/*
 * Builds the scene that presents the program's features as pages to turn, with a row of dots,
 * arrow buttons and a button to the login scene. Create makes the pages first, then a dot for
 * each, and hands the pages to a FeaturesPagesManager, which is both the component that turns them
 * and the holder of the current page number. The manager reports a shown page through OnPageShown,
 * which recolours the dots.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A scene with a page for each of the program's features. In the demonstration, a last page describes the school's users.</summary>
public static class FeaturesScene
{
    /// <summary>
    /// The order here is the order of the pages. Each name also selects a picture and two terms:
    /// "exams" needs the pictures "features/exams-en" and "features/exams-ar" and the terms
    /// "Feature_exams" and "Feature_exams_text".
    /// </summary>
    static readonly string[] featureNames = ["question", "lessons", "exams", "points", "report"];

    // the screenshots have 480 × 682 pixels
    const double PictureWidth = 760,
        PictureHeight = PictureWidth * 682 / 480;

    public static SceneObject Create()
    {
        // The guide page has to join the list before the dots are made from it, or it would have
        // no dot: there are five dots normally and six in the demonstration.
        var pager = new FeaturesPagesManager { pages = [.. featureNames.Select(CreateFeaturePage)] };
        if (MainSceneGui.IsDemonstration)
            pager.pages.Add(CreateGuidePage());
        var dots = pager.pages.ConvertAll(_ => new Picture("dot")
        {
            Size = (24, 24),
            CornerRadius = 12,
            AcceptsClicks = false,
        });
        // The dots are created without a colour and get it only here, so the handler is assigned
        // before setPage(0) is called.
        pager.OnPageShown = () =>
        {
            // Page numbers count from 0, like the dots' indices: on page 2 the third dot is blue.
            // Going through the whole row also resets the dot of the page just left, whichever way
            // the user turned.
            foreach (var (i, dot) in dots.Index())
                dot.Colour = i == pager.pageNumber ? Colours.Blue : Colours.Outline;
        };
        pager.setPage(0);
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Children =
            [
                Header("SeeFeatures", () => Screens.Open(Screens.Start)),
                new Picture("Pages")
                {
                    Placement = Placement.Fill(Sizes.Margin, 370, Sizes.Margin, Sizes.HeaderHeight),
                    Colour = "",
                    Components = [pager],
                    Children = pager.pages,
                },
                new SceneObject("Turning")
                {
                    Placement = Placement.Bottom(230, 800, Sizes.TouchTarget),
                    Children =
                    [
                        IconButton("previous", pager.prevPage)
                            .WithPlacement(LayoutDirection.AtStart(0, Sizes.TouchTarget, Sizes.TouchTarget)),
                        new SceneObject("Dots")
                        {
                            Placement = Placement.Centre(0, 0, 500, 24),
                            Components = [LayoutDirection.Row(20, fitsHeight: true)],
                            Children = dots,
                        },
                        IconButton("next", pager.nextPage).WithPlacement(LayoutDirection.AtEnd(0, Sizes.TouchTarget, Sizes.TouchTarget)),
                    ],
                },
                PrimaryButton("LogIn", MainSceneGui.goToLoginScene)
                    .WithPlacement(Placement.Bottom(60, Stage.CanvasWidth - 2 * Sizes.Margin, Sizes.ButtonHeight)),
            ],
        };
    }

    /// <summary>
    /// The language is read while the page is being created, so the picture's name stays as it is
    /// until the scene is created again.
    /// </summary>
    static SceneObject CreateFeaturePage(string feature) =>
        new(feature)
        {
            Placement = Placement.Fill(),
            Children =
            [
                CentredColumn(
                    0,
                    new SceneObject
                    {
                        Size = (0, PictureHeight),
                        Children =
                        [
                            new Picture
                            {
                                // The frame is larger than the picture by its border of 6 on each
                                // side: 772 wide around a picture 760 wide and about 1080 high. If
                                // the border's width changes, both the 12 here and the insets of 6
                                // below have to change with it.
                                Placement = Placement.Centre(0, 0, PictureWidth + 12, PictureHeight + 12),
                                BorderColour = Colours.Outline,
                                BorderWidth = 6,
                                CornerRadius = 20,
                                AcceptsClicks = false,
                                Children =
                                [
                                    new Picture
                                    {
                                        // Insets equal to the border's width leave exactly
                                        // PictureWidth × PictureHeight, so the screenshot keeps
                                        // its proportions and isn't covered by the border.
                                        Placement = Placement.Fill(6, 6, 6, 6),
                                        ImageName = $"features/{feature}-{(Language.IsArabic ? "ar" : "en")}",
                                        AcceptsClicks = false,
                                    },
                                ],
                            },
                        ],
                    },
                    TranslatedText($"Feature_{feature}", 54, bold: true),
                    TranslatedText($"Feature_{feature}_text", 40, Colours.Muted)
                ),
            ],
        };

    /// <summary>Creates the page that describes the users of the demonstration school.</summary>
    static SceneObject CreateGuidePage()
    {
        // The list, its label and the icon are made ahead of the page because each is used twice:
        // as part of what the page shows and as a reference for InstructionsMgr. The label starts
        // empty.
        var scrollView = ScrollableList();
        var text = scrollView.Content.Add(Label("", 46, align: LayoutDirection.AlignStart));
        var moreBelowIcon = Icon("more-below", Colours.Muted).WithPlacement(Placement.Bottom(0, 56, 56));
        return new("guide")
        {
            Placement = Placement.Fill(),
            Children = [scrollView.WithPlacement(Placement.Fill(0, 60, 0, 20)), moreBelowIcon],
            Components =
            [
                new InstructionsMgr
                {
                    // These have to be the same objects that the page contains, or the manager
                    // would work on a list, text and icon that nobody sees.
                    scroll = scrollView,
                    instructionsTxt = text,
                    moreBelowHint = moreBelowIcon,
                    emojiesKey = "features/guide",
                    I2Key = "DemonstrationGuide",
                },
            ],
        };
    }
}
