namespace Vantoq.Common;

/// <summary>Shows the program's version in a text, and opens a web page.</summary>
public sealed class LinkOpening : Component
{
    public string linkURL = "";
    public Text? versionText;

    protected override void OnStart()
    {
        if (versionText != null)
            versionText.Value = Terms.Format("ProgramVersion", ProgramVersion.Installed);
    }

    public void openLink() => Platform.OpenWebPage(linkURL);
}
