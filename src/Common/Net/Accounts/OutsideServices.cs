namespace Vantoq.Common;

/// <summary>Other services through which families can sign in at this school. The server says which, and shared computers have none: whoever comes next would find them open.</summary>
public static class OutsideServices
{
    static string address = "";
    static string[] names = [];

    /// <param name="address">Where their pages begin.</param>
    /// <param name="names">With commas between them.</param>
    public static void Take(string address, string names) => (OutsideServices.address, OutsideServices.names) = (address, names.Split(','));

    public static bool Have(OutsideKind service) => names.Contains($"{service}") && Settings.Flag("RememberLogins", missing: true);

    /// <summary>Leads to the service, and from there back to this computer.</summary>
    internal static string Page(OutsideKind service, int port, string hash) =>
        $"{address}/{service}/{(Language.IsArabic ? "ar" : "en")}?port={NumberText.Of(port)}&hash={hash}";
}

/// <summary>Shows the server whom another service has just named.</summary>
public sealed record OutsideProof(string Code, string Secret)
{
    internal Field[] Fields => [("code", Code), ("secret", Secret)];
}
