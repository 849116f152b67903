using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>A child on the family's home. A press leads to the child's own home, after its password if it has one.</summary>
public sealed class StudentItem(ChildRow child, ErrorProvider panel) : Component
{
    public static SpecialButton Make(ChildRow child, ErrorProvider panel)
    {
        var item = new StudentItem(child, panel);
        return new SpecialButton(child.Name)
        {
            DelayNextClick = true,
            OnPress = item.havepass,
            Components = [item],
            Children =
            [
                new Picture
                {
                    At = Place.Top(34, 210, 210),
                    Colour = Colours.PaleBlue,
                    Radius = 105,
                    TakesClicks = false,
                    Children = [Illustration(BadgeInfoMgr.AvatarPicture(child.Avatar)).Placed(Place.Fill(32, 32, 32, 32))],
                },
                Label(child.Name, 50, bold: true).Placed(Place.Fill(20, 84, 20, 256)).With(name => name.LargestSize = 50),
                Label(BadgeInfoMgr.GradeName(child.Grade), Sizes.SmallText, Colours.Faint)
                    .Placed(Place.Fill(20, 24, 20, 346))
                    .With(grade => grade.LargestSize = Sizes.SmallText),
            ],
        }.AsCard();
    }

    public void havepass()
    {
        if (child.HasPassword)
            AskForPassword();
        else
            goToUnitsScene();
    }

    void AskForPassword()
    {
        var password = Entry("childPassword");
        var line = MessageLine();
        SceneObject popup = null!;
        password.Entered.Add(Enter);
        popup = Popup.Show(
            PopupPanel(
                child.Name.AsWritten(),
                Illustration(BadgeInfoMgr.AvatarPicture(child.Avatar), 180),
                Words("ChildPassword"),
                Password(password),
                line,
                DemoPassword(),
                MainButton("LetsGo", Enter),
                SecondButton("Cancel", () => Close(popup)).AsCancel()
            )
        );

        void Enter() => truepass(password, line.Need<MessageLine>(), () => Close(popup));
    }

    public void truepass(InputField password, MessageLine line, Action then) =>
        ParentAccountMgr.Check(
            panel,
            password,
            line,
            "passincorrect",
            () =>
            {
                then();
                goToUnitsScene();
            },
            child.Id
        );

    public void goToUnitsScene()
    {
        ChildSceneGui.Take(child);
        Screens.Open(Screens.ChildHome);
    }
}
