/*
 * Turns a score row into the texts of a certificate and draws them as a popup. The two Create
 * overloads, one for classes and one for pupils, settle all wording first, so the drawing methods
 * only read the finished record. Open shows the popup, whose paper comes from
 * CreateCertificatePicture with the help of CreatePortrait and CreateCornerStars. An empty title,
 * greeting, affiliation or points text, or a rank of 0, leaves out the matching part. The school's
 * name and logo aren't in the record: they are read from CurrentUser when the certificate is
 * drawn.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A certificate for a class or a pupil after a competition between classes.</summary>
/// <param name="Affiliation">The class of a pupil, or the teacher of a class.</param>
/// <param name="AwardText">The sentence that says what the certificate is for.</param>
/// <param name="Rank">The rank in the competition; 0 if there is none.</param>
public sealed record EventCertificate(
    string Title,
    string Greeting,
    string RecipientName,
    string Affiliation,
    string AwardText,
    int Rank,
    string Illustration,
    string PointsText,
    string DateRange
)
{
    /// <summary>Creates the certificate of a class. The first three classes are congratulated, all others are thanked for taking part.</summary>
    public static EventCertificate Create(SchoolEvent schoolEvent, ClassScoreRow score)
    {
        // Chooses both the title and the sentence below, so the two can't disagree. A class with
        // rank 0 has no place to name and gets a sentence with only the event's name.
        var hasMedal = Medals.IsMedalPlace(score.Rank);
        return new(
            Terms.Get(hasMedal ? "CertificateClassBest" : "CertificateClassOther"),
            "",
            SchoolClass.FullNameOf(score.Grade, score.ClassName),
            score.TeacherName,
            score.Rank == 0
                ? Terms.Format("CertificateClassThanks", schoolEvent.Name)
                : Terms.Format(
                    hasMedal ? "CertificateClassBestText" : "CertificateClassOtherText",
                    CompetitionText.FormatPlace(score.Rank),
                    schoolEvent.Name
                ),
            score.Rank,
            "school",
            score.Points == 0 ? "" : CompetitionText.FormatPoints(score.Points),
            schoolEvent.DateRangeText
        );
    }

    /// <param name="className">The class in which the pupil has reached the rank; empty if it is the rank in the whole event.</param>
    /// <param name="isForStaff">Whether staff open the certificate in the list of the best pupils. It then praises every pupil with points.</param>
    public static EventCertificate Create(SchoolEvent schoolEvent, PupilScoreRow score, string className, bool isForStaff)
    {
        // pupils without points get the certificate "Tried" if they have practised, and "Absent" if they haven't
        var kind =
            score.Points == 0 ? (score.HasPractised ? "Tried" : "Absent")
            : Medals.IsMedalPlace(score.Rank) ? "Best"
            : isForStaff ? "Good"
            : "Tried";
        // Starts with a space because it is inserted directly after other words of the sentence.
        // For a rank in the whole event it is empty, so no stray space is left.
        var withinClassText = className == "" ? "" : " " + Terms.Format("CertificateWithin", DisplayOrder.WithNoBreakSpaces(className));
        // The points are tested before the kind because "Tried" covers two cases: pupils without
        // points who have practised, and pupils with points but no medal. For example, rank 5 with
        // 12 points gives "Good" and CertificateBestText for staff, but "Tried" and
        // CertificateTriedText otherwise.
        var term =
            score.Points == 0 ? (kind == "Absent" ? "CertificateAbsentText" : "CertificateNoPointsText")
            : kind == "Tried" ? "CertificateTriedText"
            : "CertificateBestText";
        // The arguments must match the placeholders of the chosen term. Without points the event's
        // name is the first argument; with points the place comes first, then the event's name,
        // then the class.
        var text =
            score.Points == 0
                ? Terms.Format(term, schoolEvent.Name)
                : Terms.Format(term, CompetitionText.FormatPlace(score.Rank), schoolEvent.Name, withinClassText);
        // "Absent" has a greeting but no title, so the empty title makes the drawing skip that
        // line. Without a class name, the affiliation is built from the pupil's own row, so the
        // class is still named when the rank is for the whole event.
        return new(
            kind == "Absent" ? "" : Terms.Get("Certificate" + kind),
            Terms.Get("CertificateGreeting" + kind),
            score.Name,
            className != "" ? className : SchoolClass.FullNameOf(score.Grade, score.ClassName),
            text,
            score.Rank,
            BadgeInfoMgr.AvatarIllustration(score.Avatar),
            score.Points == 0 ? "" : CompetitionText.FormatPoints(score.Points),
            schoolEvent.DateRangeText
        );
    }

    // ---- the certificate on the screen

    const double Width = 980;
    /// <summary>
    /// Pupils have their school's data in their pupil row, all other users directly in CurrentUser.
    /// The school is therefore that of the signed-in user, whoever the certificate is for.
    /// </summary>
    static string SchoolName => CurrentUser.IsPupil ? CurrentUser.Pupil.SchoolName : CurrentUser.SchoolName;
    static string LogoAddress => CurrentUser.IsPupil ? CurrentUser.Pupil.SchoolLogoAddress : CurrentUser.SchoolLogo;

    public void Open()
    {
        // Declared before it is assigned because the Close button's action captures the variable.
        // The action runs only on a press, when Popup.Show has already returned the popup.
        SceneObject popup = null!;
        popup = Popup.Show(
            new SceneObject("Certificate")
            {
                Placement = Runtime.Placement.Centre(0, 0, Width, 0),
                Components = [new Popup(), new Column { FitsHeightToChildren = true, Spacing = (0, 30) }],
                Children = [CreateCertificatePicture(), PrimaryButton("Close", () => Close(popup)).AsCancel()],
            }
        );
    }

    Picture CreateCertificatePicture()
    {
        var colour = Medals.ColourOf(Rank);
        // Shows the standard drawing from the start. It is kept in a variable because LogoLoader
        // needs this same picture to replace its image later.
        var logo = new Picture("Logo")
        {
            Placement = Runtime.Placement.Centre(0, 0, 130, 130),
            ImageName = "things/school",
            Colour = "",
            AcceptsClicks = false,
        };
        // The lines of the certificate in the order of the column. Lines without text are null and
        // are dropped by OfType below; an empty label would still take up space and spacing in the
        // column.
        SceneObject?[] parts =
        [
            new SceneObject { Size = (0, 130), Children = [logo] },
            SchoolName == "" ? null : Label(SchoolName, 40, Colours.Muted),
            Title == "" ? null : Label(Title, 88, Medals.TextColourOf(Rank), bold: true),
            Greeting == "" ? null : Label(Greeting, 52, bold: true),
            CreatePortrait(colour),
            Label(RecipientName, 72, bold: true),
            Affiliation == "" ? null : Label(Affiliation, 40, Colours.Muted),
            Label(AwardText, 48),
            PointsText == "" ? null : Label(PointsText, 56, Medals.TextColourOf(Rank), bold: true),
            Label(DateRange, 36, Colours.Muted),
        ];
        var certificate = new Picture("Paper")
        {
            Colour = "#FFFFFF",
            BorderColour = colour,
            BorderWidth = 18,
            CornerRadius = 40,
            Components =
            [
                new Column
                {
                    FitsHeightToChildren = true,
                    Spacing = (0, 26),
                    Padding = (90, 80, 90, 80),
                },
            ],
            Children =
            [
                new Picture
                {
                    // A thin second border, 34 units inside the thick one. IgnoresLayout keeps it
                    // out of the column, which would otherwise stack it as one more line above the
                    // texts.
                    Placement = Runtime.Placement.Fill(34, 34, 34, 34),
                    Colour = "",
                    BorderColour = colour,
                    BorderWidth = 4,
                    CornerRadius = 24,
                    AcceptsClicks = false,
                    Components = [new IgnoresLayout()],
                },
                .. CreateCornerStars(colour),
                .. parts.OfType<SceneObject>(),
            ],
        };
        // Without an address nothing is loaded, and the standard drawing stays.
        if (LogoAddress != "")
            certificate.Attach(new LogoLoader(logo, LogoAddress));
        return certificate;
    }

    /// <summary>Creates the picture of the pupil or class, with a badge that shows the rank.</summary>
    SceneObject CreatePortrait(string colour) =>
        new("Portrait")
        {
            Size = (0, 300),
            Children =
            [
                new Picture
                {
                    // The corner radius is half of the side of 280, which makes the picture a
                    // circle. The inset of 50 on each side leaves 180 by 180 for the illustration
                    // inside.
                    Placement = Runtime.Placement.Centre(0, 0, 280, 280),
                    Colour = Colours.Background,
                    BorderColour = colour,
                    BorderWidth = 12,
                    CornerRadius = 140,
                    AcceptsClicks = false,
                    Children = [Widgets.Illustration(Illustration).WithPlacement(Runtime.Placement.Fill(50, 50, 50, 50))],
                },
                .. Rank == 0 ? [] : new[] { CreateRankBadge(colour) },
            ],
        };

    /// <summary>
    /// Called only for ranks other than 0. The ribbon (120 high) and the disc (130 high) share a
    /// height of 190, so they overlap by 60; change these sizes together. The number is black on
    /// medal colours and white on the colour of other ranks.
    /// </summary>
    SceneObject CreateRankBadge(string colour) =>
        new("Award")
        {
            Placement = Runtime.Placement.Centre(130, -60, 150, 190),
            Children =
            [
                Icon("ribbon", colour).WithPlacement(Runtime.Placement.Bottom(0, 120, 120)),
                new Picture
                {
                    Placement = Runtime.Placement.Top(0, 130, 130),
                    Colour = colour,
                    BorderColour = "#FFFFFF",
                    BorderWidth = 8,
                    CornerRadius = 65,
                    AcceptsClicks = false,
                    Children =
                    [
                        Label(NumberText.Format(Rank), 66, Medals.IsMedalPlace(Rank) ? Colours.Black : "#FFFFFF", bold: true)
                            .WithPlacement(Runtime.Placement.Fill(14, 0, 14))
                            .Configure(text => text.MaxFontSize = 66),
                    ],
                },
            ],
        };

    /// <summary>
    /// A corner's coordinates are 0 or 1 on each axis, and the offset points inwards: 56 at 0 and
    /// -56 at 1. The corner (1, 0), for example, gets the offset (-56, 56). The stars ignore the
    /// column's layout, like the inner border.
    /// </summary>
    static IEnumerable<SceneObject> CreateCornerStars(string colour) =>
        new Vec[] { (0, 0), (0, 1), (1, 0), (1, 1) }.Select(corner =>
            Icon("star", colour)
                .Configure(star => star.Attach(new IgnoresLayout()))
                .WithPlacement(Runtime.Placement.AnchoredAt(corner, corner, (corner.X == 0 ? 56 : -56, corner.Y == 0 ? 56 : -56), (64, 64)))
        );

    /// <summary>Downloads the school's logo, and shows it instead of the standard drawing.</summary>
    sealed class LogoLoader(Picture picture, string address) : Component
    {
        /// <summary>
        /// Doesn't test the address, because CreateCertificatePicture attaches this component only
        /// if there is one.
        /// </summary>
        protected override void OnStart() => StartTask(SchoolImageDownloader.ShowPicture(picture, address));
    }
}
