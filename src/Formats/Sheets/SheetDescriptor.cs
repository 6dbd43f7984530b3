/*
 * Converts between a sheet's JSON text and its actions and shots. Parse reads the root, then
 * ReadAction and ReadShot go down a level each, and both take their values through Text and
 * Number. ToJson goes the same way down through WriteAction and WriteShot, so a key renamed on one
 * side must be renamed on the other.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvane.Formats;

/// <summary>The text file that goes with a sprite sheet: which picture it is, and where each action's frames lie in it.</summary>
public sealed record SheetDescriptor(string SourceName, IReadOnlyList<SheetAction> Actions)
{
    /// <exception cref="DataException">The text is not a descriptor.</exception>
    public static SheetDescriptor Parse(string json, string file)
    {
        try
        {
            using var document = JsonDocument.Parse(json, new JsonDocumentOptions { AllowTrailingCommas = true });
            var root = document.RootElement;
            string source = Text(root, "sourceName") ?? throw new FormatException("\"sourceName\" is missing");
            if (!root.TryGetProperty("actions", out var actions))
                throw new FormatException("\"actions\" is missing");
            // The spread reads all actions here, while the document is still open; a lazy sequence
            // would outlive it.
            return new SheetDescriptor(source, [.. actions.EnumerateArray().Select(ReadAction)]);
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidOperationException)
        {
            // LineNumber counts from zero, hence the 1 added; errors of other kinds carry no line
            // and pass 0.
            int line = error is JsonException { LineNumber: { } counted } ? (int)counted + 1 : 0;
            throw new DataException($"{new DataOrigin(file).Describe(line)}: {error.Message}", error);
        }
    }

    public string ToJson() => new JsonObject
    {
        ["sourceName"] = SourceName,
        ["actions"] = new JsonArray([.. Actions.Select(WriteAction)]),
    }.ToJsonString();

    static SheetAction ReadAction(JsonElement action)
    {
        string name = Text(action, "name")?.Trim() ?? "";
        if (!ValueGrammar.TryParse(Text(action, "delayTime"), out int delay))
            throw new FormatException($"the action \"{name}\" has no whole number as its \"delayTime\"");

        // Missing shots, or a value that is no array, give an action without frames rather than an
        // error.
        SheetShot[] shots = action.TryGetProperty("shots", out var list) && list.ValueKind == JsonValueKind.Array
            ? [.. list.EnumerateArray().Select(ReadShot)]
            : [];
        return new SheetAction(name, delay, shots, Number(action, "scaleX", 1));
    }

    static SheetShot ReadShot(JsonElement shot) => new(
        Number(shot, "x"), Number(shot, "y"), Number(shot, "width"), Number(shot, "height"),
        Number(shot, "pivotX", SheetShot.Middle), Number(shot, "pivotY", SheetShot.Middle));

    /// <summary>
    /// A number comes back as its raw text and a string without its quotes, so 5 and "5" read
    /// alike. An owner that is no object throws InvalidOperationException, which Parse turns into a
    /// DataException.
    /// </summary>
    static string? Text(JsonElement owner, string key) => owner.TryGetProperty(key, out var value) ? value.ToString() : null;

    /// <summary>
    /// The default is for an absent key only; for a present one, ParseOr is given 0 to fall back
    /// on, even for a pivot.
    /// </summary>
    static float Number(JsonElement owner, string key, float missing = 0) =>
        Text(owner, key) is { } text ? ValueGrammar.ParseOr(text, 0f) : missing;

    /// <summary>
    /// Tint and Source are not written, so they do not survive a round trip.
    /// </summary>
    static JsonObject WriteAction(SheetAction action) => new()
    {
        ["name"] = action.Name,
        ["delayTime"] = action.DelayMilliseconds,
        ["scaleX"] = action.Scale,
        ["shots"] = new JsonArray([.. action.Shots.Select(WriteShot)]),
    };

    static JsonObject WriteShot(SheetShot shot) => new()
    {
        ["x"] = shot.X,
        ["y"] = shot.Y,
        ["width"] = shot.Width,
        ["height"] = shot.Height,
        ["pivotX"] = shot.PivotX,
        ["pivotY"] = shot.PivotY,
    };
}
