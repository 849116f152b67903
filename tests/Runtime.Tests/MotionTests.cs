/*
 * Checks animations by running frames of a known length and comparing the object's scale, opacity,
 * colour or rotation with the share of time that has passed. The tests use an Animator with named
 * animations, the shortcut Fade on an object, and a Motion that is played directly.
 */
namespace Vantoq.Runtime.Tests;

public class MotionTests
{
    readonly Stage stage = new();

    /// <summary>
    /// Open has a fixed first scale; Close starts from whatever scale the object has.
    /// </summary>
    static Animator CreatePopupAnimator() =>
        new()
        {
            InitialAnimation = "Open",
            Animations = { ["Open"] = Motion.Scale(.2, (1, 1), fromScale: (0, 0)), ["Close"] = Motion.Scale(.1, (0, 0)) },
        };

    [Fact]
    public void A_popup_opens_every_time_it_is_shown()
    {
        var animator = CreatePopupAnimator();
        var popup = stage.ShowScene(new SceneObject { Children = [new Picture("popup") { Components = [animator] }] }).Children[0];
        // The second round begins when Active becomes true again, which must play InitialAnimation
        // from its start.
        for (int i = 0; i < 2; i++)
        {
            Assert.Equal(((Vec)(0, 0), "Open"), (popup.Scale, animator.CurrentAnimation)); // the popup isn't shown at its full size before it grows
            stage.RunFrame(.1);
            Assert.Equal(.5, popup.Scale.X, 6);
            stage.RunFrame(.1);
            Assert.Equal(((Vec)(1, 1), false), (popup.Scale, animator.IsPlaying));
            animator.Play("Close");
            stage.RunFrame(.05);
            popup.Active = false;
            Assert.Equal((Vec)(0, 0), popup.Scale); // a popup that is hidden during an animation gets the animation's final size
            popup.Active = true;
        }
    }

    [Fact]
    public void Triggers_wait_for_the_next_frame_and_can_be_reset()
    {
        var animator = CreatePopupAnimator();
        stage.ShowScene(new Picture { Components = [animator] });
        stage.RunFrame(.3);
        animator.Trigger("Close");
        animator.ResetTrigger("Close");
        stage.RunFrame(.3);
        Assert.Equal("Open", animator.CurrentAnimation);
        animator.Trigger("Close");
        stage.RunFrame();
        Assert.Equal("Close", animator.CurrentAnimation);
        Assert.Throws<ArgumentException>(() => animator.Play("Nothing"));
    }

    [Fact]
    public void A_new_fade_starts_at_the_current_opacity()
    {
        var picture = stage.ShowScene(new Picture { Opacity = 0 });
        picture.Fade(1, .4);
        stage.RunFrame(.2);
        var halfwayOpacity = picture.Opacity;
        // Half of the .4 s has passed, so the opacity is .5, and the new fade must not jump back
        // to 0 or on to 1.
        picture.Fade(0, .2);
        Assert.Equal((.5, .5), (Math.Round(halfwayOpacity, 6), Math.Round(picture.Opacity, 6)));
        for (int i = 0; i < 30; i++)
            stage.RunFrame();
        Assert.Equal(0, picture.Opacity);
    }

    [Fact]
    public void Parallel_motions_change_colour_opacity_and_rotation_together()
    {
        var picture = stage.ShowScene(new Picture { Colour = "#000000", Components = [new CanvasGroup()] });
        Motion.Parallel(Motion.ChangeColour(1, "#FF8000"), Motion.Fade(1, 0), Motion.Rotate(1, 180)).Play(picture);
        stage.RunFrame(.5);
        // Half of the second has passed: FF8000 is halved to 804000 (255 / 2 = 127.5, rounded to
        // 128, or 80 in hexadecimal). The fade changes the CanvasGroup and leaves the picture's
        // own opacity at 1.
        Assert.Equal(
            ("#804000", .5, 1.0, 90.0),
            (picture.Colour, picture.GetRequired<CanvasGroup>().Opacity, picture.Opacity, picture.Rotation)
        );
    }
}
