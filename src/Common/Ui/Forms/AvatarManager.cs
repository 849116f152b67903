using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>The pictures that a person can have, one at a time, with a way to the next and to the one before. After the last comes the first.</summary>
public sealed class AvatarManager : Component, IEntry
{
    const double Round = 240,
        Inside = 36,
        Below = 60;

    public SceneObject avatarsParent = null!;
    public int activeAvatarIndex;

    public void setNextAvatar() => setvAvatarbyIndex((activeAvatarIndex + 1) % avatarsParent.Children.Count);

    public void setPrevAvatar() => setvAvatarbyIndex((activeAvatarIndex <= 0 ? avatarsParent.Children.Count : activeAvatarIndex) - 1);

    public void setvAvatarbyIndex(int index)
    {
        activeAvatarIndex = index;
        for (int i = 0; i < avatarsParent.Children.Count; i++)
            avatarsParent.Children[i].Active = i == index;
    }

    public string State => NumberText.Of(activeAvatarIndex);

    /// <summary>Pupils choose among the animals of the badge; staff brings pictures of its own.</summary>
    /// <param name="names">The terms of texts below the pictures, where a picture alone doesn't say enough.</param>
    public static SceneObject Make(
        out AvatarManager manager,
        int avatar = 0,
        IReadOnlyList<string>? illustrations = null,
        IReadOnlyList<string>? names = null
    )
    {
        var m = manager = new AvatarManager
        {
            avatarsParent = new SceneObject("avatars") { At = Place.Fill(Inside, Inside, Inside, Inside) },
        };
        illustrations ??= BadgeInfoMgr.Avatars;
        foreach (var illustration in illustrations)
            m.avatarsParent.Add(Illustration(illustration).Placed(Place.Fill()));
        foreach (var (picture, name) in m.avatarsParent.Children.Zip(names ?? []))
            picture.Add(Words(name, Sizes.SmallText, Colours.Faint).Placed(Place.Bottom(-Inside - Below, 600, Below)));
        m.setvAvatarbyIndex(Math.Max(0, avatar) % illustrations.Count);
        var below = names == null ? 0 : Below;
        return new SceneObject("Avatar")
        {
            Size = (0, Round + below),
            Components = [m],
            Children =
            [
                new Picture
                {
                    At = Place.Top(0, Round, Round),
                    Colour = Colours.PaleBlue,
                    Radius = Round / 2,
                    TakesClicks = false,
                    Children = [m.avatarsParent],
                },
                IconButton("previous", m.setPrevAvatar).Placed(Side.Start(170, Sizes.Touch, Sizes.Touch, below / 2)),
                IconButton("next", m.setNextAvatar).Placed(Side.End(170, Sizes.Touch, Sizes.Touch, below / 2)),
            ],
        };
    }
}
