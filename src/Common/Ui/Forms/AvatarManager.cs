/*
 * Builds a picture chooser and keeps the index of the chosen picture. Create adds the pictures as
 * children of one parent, and from then on a picture's number is its place among those children.
 * Both buttons compute a new index and pass it to setvAvatarbyIndex, which stores it and switches
 * the pictures on or off. A form reads the index as text to notice a change.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>Lets the user choose a picture for a person. One picture is visible, and two buttons show the next and the previous picture.</summary>
public sealed class AvatarManager : Component, IFormInput
{
    const double CircleSize = 240,
        PictureInset = 36,
        CaptionHeight = 60;

    public SceneObject avatarsParent = null!;
    public int activeAvatarIndex;

    /// <summary>
    /// Wraps at the end: with five pictures, index 4 gives 5 % 5 = 0. There must be at least one
    /// picture, as the remainder by zero throws.
    /// </summary>
    public void setNextAvatar() => setvAvatarbyIndex((activeAvatarIndex + 1) % avatarsParent.Children.Count);

    /// <summary>
    /// At index 0 the count takes the index's place, so that five pictures give 5 - 1 = 4.
    /// </summary>
    public void setPrevAvatar() => setvAvatarbyIndex((activeAvatarIndex <= 0 ? avatarsParent.Children.Count : activeAvatarIndex) - 1);

    public void setvAvatarbyIndex(int index)
    {
        activeAvatarIndex = index;
        for (int i = 0; i < avatarsParent.Children.Count; i++)
            avatarsParent.Children[i].Active = i == index;
    }

    public string ValueAsText => NumberText.Format(activeAvatarIndex);

    /// <summary>Creates the widget. Pupils choose among animals; for staff and parents the caller passes other illustrations.</summary>
    /// <param name="captionTerms">Terms of the captions below the pictures, or null for no captions.</param>
    public static SceneObject Create(
        out AvatarManager manager,
        int avatarIndex = 0,
        IReadOnlyList<string>? illustrations = null,
        IReadOnlyList<string>? captionTerms = null
    )
    {
        var newManager = manager = new AvatarManager
        {
            avatarsParent = new SceneObject("avatars")
            {
                Placement = Placement.Fill(PictureInset, PictureInset, PictureInset, PictureInset),
            },
        };
        illustrations ??= BadgeInfoMgr.Avatars;
        foreach (var illustration in illustrations)
            newManager.avatarsParent.Add(Illustration(illustration).WithPlacement(Placement.Fill()));
        // Zip stops at the shorter list, so pictures without a term get no caption. A caption is a
        // child of its picture and therefore appears and disappears with it.
        foreach (var (picture, captionTerm) in newManager.avatarsParent.Children.Zip(captionTerms ?? []))
            picture.Add(
                TranslatedText(captionTerm, Sizes.SmallFontSize, Colours.Muted)
                    .WithPlacement(Placement.Bottom(-PictureInset - CaptionHeight, 600, CaptionHeight))
            );
        // Brings a stored index into range: -1 becomes 0, and 7 with five pictures becomes 2.
        newManager.setvAvatarbyIndex(Math.Max(0, avatarIndex) % illustrations.Count);
        // Captions make the widget 60 higher while the circle stays at the top, so the buttons are
        // shifted by half of that to stay level with the circle's centre.
        var captionSpace = captionTerms == null ? 0 : CaptionHeight;
        return new SceneObject("Avatar")
        {
            Size = (0, CircleSize + captionSpace),
            Components = [newManager],
            Children =
            [
                new Picture
                {
                    Placement = Placement.Top(0, CircleSize, CircleSize),
                    Colour = Colours.PaleBlue,
                    CornerRadius = CircleSize / 2,
                    AcceptsClicks = false,
                    Children = [newManager.avatarsParent],
                },
                IconButton("previous", newManager.setPrevAvatar)
                    .WithPlacement(LayoutDirection.AtStart(170, Sizes.TouchTarget, Sizes.TouchTarget, captionSpace / 2)),
                IconButton("next", newManager.setNextAvatar)
                    .WithPlacement(LayoutDirection.AtEnd(170, Sizes.TouchTarget, Sizes.TouchTarget, captionSpace / 2)),
            ],
        };
    }
}
