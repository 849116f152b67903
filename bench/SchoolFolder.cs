using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>A temporary data folder for the school that is measured. Its server and its clients share the keys for passwords.</summary>
sealed class SchoolFolder : IDisposable
{
    public static readonly IReadOnlyDictionary<string, string> Keys = new Dictionary<string, string>
    {
        ["Key"] = new('k', 32),
        ["IV"] = new('v', 16),
        ["Key2"] = new('c', 32),
        ["IV2"] = new('w', 16),
    };

    public SchoolFolder() => AesEncryption.UseKeys(Keys["Key"], Keys["IV"], Keys["Key2"], Keys["IV2"]);

    public string Path { get; } = Directory.CreateTempSubdirectory("bench-").FullName;
    public string Database => System.IO.Path.Combine(Path, "school.db");

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
