namespace Vantoq.App;

public sealed class LoginManager : Component
{
    /// <summary>Who is logged in; without fields while nobody is, and for pupils.</summary>
    public static readonly AS_AccountInfo accountInfo = new();
}
