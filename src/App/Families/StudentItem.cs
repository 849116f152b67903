using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The button for a child on the family's home screen. It opens the child's own home screen, after asking for the password if there is one.
/// </summary>
public sealed class StudentItem(ChildRow child, ErrorProvider loadingPanel) : Component
{
    public static SpecialButton Create(ChildRow child, ErrorProvider loadingPanel)
    {
        var item = new StudentItem(child, loadingPanel);
        return new SpecialButton(child.Name)
        {
            DelayNextClick = true,
            OnPress = item.havepass,
            Components = [item],
            Children =
            [
                new Picture
                {
                    Placement = Placement.Top(34, 210, 210),
                    Colour = Colours.PaleBlue,
                    CornerRadius = 105,
                    AcceptsClicks = false,
                    Children = [Illustration(BadgeInfoMgr.AvatarIllustration(child.Avatar)).WithPlacement(Placement.Fill(32, 32, 32, 32))],
                },
                Label(child.Name, 50, bold: true).WithPlacement(Placement.Fill(20, 84, 20, 256)).Configure(name => name.MaxFontSize = 50),
                Label(BadgeInfoMgr.GradeName(child.Grade), Sizes.SmallFontSize, Colours.Muted)
                    .WithPlacement(Placement.Fill(20, 24, 20, 346))
                    .Configure(grade => grade.MaxFontSize = Sizes.SmallFontSize),
            ],
        }.WithCardStyle();
    }

    /// <summary>Opens the child's home screen, or asks for the child's password first if there is one.</summary>
    public void havepass()
    {
        if (child.HasPassword)
            ShowPasswordPopup();
        else
            goToUnitsScene();
    }

    void ShowPasswordPopup()
    {
        var passwordInput = TextInput("childPassword");
        var messageText = MessageLine();
        SceneObject popup = null!;
        passwordInput.EnterPressed.Add(CheckPassword);
        popup = Popup.Show(
            PopupPanel(
                child.Name.AsLiteral(),
                Illustration(BadgeInfoMgr.AvatarIllustration(child.Avatar), 180),
                TranslatedText("ChildPassword"),
                PasswordInput(passwordInput),
                messageText,
                DemoPasswordHint(),
                PrimaryButton("LetsGo", CheckPassword),
                SecondaryButton("Cancel", () => Close(popup)).AsCancel()
            )
        );

        void CheckPassword() => truepass(passwordInput, messageText.GetRequired<MessageLine>(), () => Close(popup));
    }

    /// <summary>Checks the child's password, and opens the child's home screen if the password is right.</summary>
    public void truepass(InputField password, MessageLine messageLine, Action onCorrect) =>
        ParentAccountMgr.CheckPassword(
            loadingPanel,
            password,
            messageLine,
            "passincorrect",
            () =>
            {
                onCorrect();
                goToUnitsScene();
            },
            child.Id
        );

    /// <summary>Opens the child's home screen.</summary>
    public void goToUnitsScene()
    {
        ChildSceneGui.SelectChild(child);
        Screens.Open(Screens.ChildHome);
    }
}
