namespace Vantoq.Runtime.Tests;

public class MotionTests
{
    readonly Stage stage = new();

    static Animator Popup() =>
        new() { First = "Open", States = { ["Open"] = Motion.Scale(.2, (1, 1), from: (0, 0)), ["Close"] = Motion.Scale(.1, (0, 0)) } };

    [Fact]
    public void A_popup_opens_every_time_it_is_shown()
    {
        var animator = Popup();
        var popup = stage.Show(new SceneObject { Children = [new Picture("popup") { Components = [animator] }] }).Children[0];
        for (int times = 0; times < 2; times++)
        {
            Assert.Equal(((Vec)(0, 0), "Open"), (popup.Scale, animator.State)); // the popup isn't shown at its full size before it grows
            stage.Frame(.1);
            Assert.Equal(.5, popup.Scale.X, 6);
            stage.Frame(.1);
            Assert.Equal(((Vec)(1, 1), false), (popup.Scale, animator.IsPlaying));
            animator.Play("Close");
            stage.Frame(.05);
            popup.Active = false;
            Assert.Equal((Vec)(0, 0), popup.Scale); // hiding it during the animation ends the animation
            popup.Active = true;
        }
    }

    [Fact]
    public void Triggers_wait_for_the_next_frame_and_can_be_reset()
    {
        var animator = Popup();
        stage.Show(new Picture { Components = [animator] });
        stage.Frame(.3);
        animator.Trigger("Close");
        animator.ResetTrigger("Close");
        stage.Frame(.3);
        Assert.Equal("Open", animator.State);
        animator.Trigger("Close");
        stage.Frame();
        Assert.Equal("Close", animator.State);
        Assert.Throws<ArgumentException>(() => animator.Play("Nothing"));
    }

    [Fact]
    public void A_new_fade_goes_on_from_where_the_last_one_is()
    {
        var picture = stage.Show(new Picture { Opacity = 0 });
        picture.Fade(1, .4);
        stage.Frame(.2);
        var halfway = picture.Opacity;
        picture.Fade(0, .2);
        Assert.Equal((.5, .5), (Math.Round(halfway, 6), Math.Round(picture.Opacity, 6)));
        for (int i = 0; i < 30; i++)
            stage.Frame();
        Assert.Equal(0, picture.Opacity);
    }

    [Fact]
    public void Colours_and_branches_change_together()
    {
        var branch = stage.Show(new Picture { Colour = "#000000", Components = [new CanvasGroup()] });
        Motion.Together(Motion.Tint(1, "#FF8000"), Motion.Fade(1, 0), Motion.Turn(1, 180)).Play(branch);
        stage.Frame(.5);
        Assert.Equal(("#804000", .5, 1.0, 90.0), (branch.Colour, branch.Need<CanvasGroup>().Opacity, branch.Opacity, branch.Rotation));
    }
}
