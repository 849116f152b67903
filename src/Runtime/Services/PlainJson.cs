using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantoq.Runtime;

/// <summary>Reads and writes texts by key. The code for it is generated: a native program can't look at types while it runs.</summary>
[JsonSourceGenerationOptions(ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true)]
[JsonSerializable(typeof(Dictionary<string, string>))]
[JsonSerializable(typeof(Dictionary<string, JsonElement>))]
sealed partial class PlainJson : JsonSerializerContext;
