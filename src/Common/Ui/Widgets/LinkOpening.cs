namespace Vantoq.Common;

/// <summary>Shows the program's version, and opens a page.</summary>
public sealed class LinkOpening : Component
{
    public string linkURL = "";
    public Text? versionText;

    protected override void Start()
    {
        if (versionText != null)
            versionText.Value = Terms.Filled("ProgramVersion", ProgramVersion.Installed);
    }

    public void openLink() => Platform.Open(linkURL);
}
