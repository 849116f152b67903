/*
 * Supplies an account button whose press builds a new popup each time, so whether help is offered
 * follows SceneTransitionsMgr.hideHelp at that moment.
 */
using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>What every home offers at its upper end: help, and the way out.</summary>
public static class AccountMenu
{
    public static SpecialButton Button() => IconButton("person", () => Popup.Show(Make())).With(button => button.Name = "AccountButton");

    static Picture Make()
    {
        // The buttons' actions capture this variable and read it only when pressed, by which time
        // it holds the panel.
        SceneObject panel = null!;
        return (Picture)(panel = PopupPanel("Account", null,
            MainButton("LogOut", () => { Close(panel); LoginManager.LogOut(); }),
            SecondButton("Help", () => { Close(panel); Popup.Show(HelpForm()); }).With(button => button.Active = !SceneTransitionsMgr.hideHelp),
            SecondButton("QuitProgram", () => Outside.Quit(), Colours.Faint),
            QuietButton("GoBack", () => Close(panel), Colours.Faint)));
    }
}
