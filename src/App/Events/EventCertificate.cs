using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>What somebody gets after an event, to hang up: the kind of certificate, who gets it, and for what.</summary>
public sealed record EventCertificate(
    string Title,
    string Greeting,
    string Name,
    string Below,
    string Text,
    int Place,
    string Illustration,
    string Points,
    string Days
)
{
    /// <summary>The first three classes are congratulated, the others thanked.</summary>
    public static EventCertificate Of(SchoolEvent from, ClassScoreRow one)
    {
        var isBest = Medals.Has(one.Place);
        return new(
            Terms.Get(isBest ? "CertificateClassBest" : "CertificateClassOther"),
            "",
            SchoolClass.FullNameOf(one.Grade, one.Name),
            one.Teacher,
            one.Place == 0
                ? Terms.Filled("CertificateClassThanks", from.Name)
                : Terms.Filled(isBest ? "CertificateClassBestText" : "CertificateClassOtherText", CompetitionText.Of(one.Place), from.Name),
            one.Place,
            "school",
            one.Points == 0 ? "" : CompetitionText.Points(one.Points),
            from.Days
        );
    }

    /// <param name="group">The class within which the place counts; empty for the whole event.</param>
    /// <param name="isForStaff">Whether staff see the board of all pupils. There the certificates congratulate everybody who has points.</param>
    public static EventCertificate Of(SchoolEvent from, PupilScoreRow one, string group, bool isForStaff)
    {
        // whoever has practised was there, also when it was too little for points
        var kind =
            one.Points == 0 ? (one.HasPractised ? "Tried" : "Absent")
            : Medals.Has(one.Place) ? "Best"
            : isForStaff ? "Good"
            : "Tried";
        var within = group == "" ? "" : " " + Terms.Filled("CertificateWithin", DisplayOrder.Unbroken(group));
        var term =
            one.Points == 0 ? (kind == "Absent" ? "CertificateAbsentText" : "CertificateNoPointsText")
            : kind == "Tried" ? "CertificateTriedText"
            : "CertificateBestText";
        var text = one.Points == 0 ? Terms.Filled(term, from.Name) : Terms.Filled(term, CompetitionText.Of(one.Place), from.Name, within);
        return new(
            kind == "Absent" ? "" : Terms.Get("Certificate" + kind),
            Terms.Get("CertificateGreeting" + kind),
            one.Name,
            group != "" ? group : SchoolClass.FullNameOf(one.Grade, one.ClassName),
            text,
            one.Place,
            BadgeInfoMgr.AvatarPicture(one.Avatar),
            one.Points == 0 ? "" : CompetitionText.Points(one.Points),
            from.Days
        );
    }

    // ---- the sheet itself

    const double Wide = 980;
    static string SchoolName => SignedIn.IsPupil ? SignedIn.Pupil.SchoolName : SignedIn.SchoolName;
    static string Logo => SignedIn.IsPupil ? SignedIn.Pupil.LogoAddress : SignedIn.SchoolLogo;

    public void Open()
    {
        SceneObject popup = null!;
        popup = Popup.Show(
            new SceneObject("Certificate")
            {
                At = Runtime.Place.Centre(0, 0, Wide, 0),
                Components = [new Popup(), new Column { FitHeight = true, Spacing = (0, 30) }],
                Children = [Paper(), MainButton("Close", () => Close(popup)).AsCancel()],
            }
        );
    }

    Picture Paper()
    {
        var colour = Medals.ColourOf(Place);
        var logo = new Picture("Logo")
        {
            At = Runtime.Place.Centre(0, 0, 130, 130),
            Source = "things/school",
            Colour = "",
            TakesClicks = false,
        };
        SceneObject?[] parts =
        [
            new SceneObject { Size = (0, 130), Children = [logo] },
            SchoolName == "" ? null : Label(SchoolName, 40, Colours.Faint),
            Title == "" ? null : Label(Title, 88, Medals.InkOf(Place), bold: true),
            Greeting == "" ? null : Label(Greeting, 52, bold: true),
            Portrait(colour),
            Label(Name, 72, bold: true),
            Below == "" ? null : Label(Below, 40, Colours.Faint),
            Label(Text, 48),
            Points == "" ? null : Label(Points, 56, Medals.InkOf(Place), bold: true),
            Label(Days, 36, Colours.Faint),
        ];
        var paper = new Picture("Paper")
        {
            Colour = "#FFFFFF",
            Border = colour,
            BorderWidth = 18,
            Radius = 40,
            Components =
            [
                new Column
                {
                    FitHeight = true,
                    Spacing = (0, 26),
                    Padding = (90, 80, 90, 80),
                },
            ],
            Children =
            [
                new Picture
                {
                    At = Runtime.Place.Fill(34, 34, 34, 34),
                    Colour = "",
                    Border = colour,
                    BorderWidth = 4,
                    Radius = 24,
                    TakesClicks = false,
                    Components = [new IgnoresLayout()],
                },
                .. Corners(colour),
                .. parts.OfType<SceneObject>(),
            ],
        };
        if (Logo != "")
            paper.Attach(new Fetching(logo, Logo));
        return paper;
    }

    /// <summary>The face with the medal, or with its place on a badge.</summary>
    SceneObject Portrait(string colour) =>
        new("Portrait")
        {
            Size = (0, 300),
            Children =
            [
                new Picture
                {
                    At = Runtime.Place.Centre(0, 0, 280, 280),
                    Colour = Colours.Background,
                    Border = colour,
                    BorderWidth = 12,
                    Radius = 140,
                    TakesClicks = false,
                    Children = [Parts.Illustration(Illustration).Placed(Runtime.Place.Fill(50, 50, 50, 50))],
                },
                .. Place == 0 ? [] : new[] { Award(colour) },
            ],
        };

    SceneObject Award(string colour) =>
        new("Award")
        {
            At = Runtime.Place.Centre(130, -60, 150, 190),
            Children =
            [
                Icon("ribbon", colour).Placed(Runtime.Place.Bottom(0, 120, 120)),
                new Picture
                {
                    At = Runtime.Place.Top(0, 130, 130),
                    Colour = colour,
                    Border = "#FFFFFF",
                    BorderWidth = 8,
                    Radius = 65,
                    TakesClicks = false,
                    Children =
                    [
                        Label(NumberText.Of(Place), 66, Medals.Has(Place) ? Colours.Black : "#FFFFFF", bold: true)
                            .Placed(Runtime.Place.Fill(14, 0, 14))
                            .With(text => text.LargestSize = 66),
                    ],
                },
            ],
        };

    static IEnumerable<SceneObject> Corners(string colour) =>
        new Vec[] { (0, 0), (0, 1), (1, 0), (1, 1) }.Select(corner =>
            Icon("star", colour)
                .With(star => star.Attach(new IgnoresLayout()))
                .Placed(Runtime.Place.Held(corner, corner, (corner.X == 0 ? 56 : -56, corner.Y == 0 ? 56 : -56), (64, 64)))
        );

    /// <summary>The school's own picture takes the place of the drawing once it is there.</summary>
    sealed class Fetching(Picture picture, string address) : Component
    {
        protected override void Start() => Run(SchoolImageDownloader.Show(picture, address));
    }
}
