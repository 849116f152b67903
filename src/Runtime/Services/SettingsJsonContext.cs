using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantoq.Runtime;

/// <summary>
/// Generated code that reads and writes the settings and preferences as JSON. Natively compiled programs can't use reflection for this.
/// </summary>
[JsonSourceGenerationOptions(ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true)]
[JsonSerializable(typeof(Dictionary<string, string>))]
[JsonSerializable(typeof(Dictionary<string, JsonElement>))]
sealed partial class SettingsJsonContext : JsonSerializerContext;
