using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvane.Formats;

/// <summary>What an update server offers: the seal of every pack, and which builds of the program may use them.</summary>
/// <param name="MinimumBuild">An older program has to be replaced.</param>
/// <param name="LatestBuild">An older program may be.</param>
public sealed partial record PatchList(
    Dictionary<string, PackSeal> Packs, Version? MinimumBuild = null, Version? LatestBuild = null)
{
    /// <summary>Null unless the text is a list with a sound seal for each of the game's packs.</summary>
    public static PatchList? Parse(string json)
    {
        try
        {
            var list = JsonSerializer.Deserialize(json, Json.Default.PatchList);
            return Pack.Names.All(name => list?.Packs.GetValueOrDefault(name) is { IsSound: true }) ? list : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public string ToJson() => JsonSerializer.Serialize(this, Json.Default.PatchList);

    [JsonSerializable(typeof(PatchList))]
    [JsonSourceGenerationOptions(
        JsonSerializerDefaults.Web,
        WriteIndented = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true)]
    sealed partial class Json : JsonSerializerContext;
}
