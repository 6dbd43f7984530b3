using System.Xml.Linq;

namespace Orvane.Engine;

/// <summary>One ground to draw on, with the colour that each role has there.</summary>
public sealed class Tone
{
    readonly Dictionary<string, string> recipes;
    readonly Dictionary<string, Color> roles = [];

    /// <summary>A recipe taken over from the other tone is mixed again, from this tone's own colours.</summary>
    internal Tone(int index, XElement entry, Tone? like, Palette palette)
    {
        Index = index;
        recipes = new(like?.recipes ?? []);
        foreach (var attribute in entry.Attributes().Where(attribute => attribute.Name.LocalName is not ("name" or "like")))
            recipes[attribute.Name.LocalName] = attribute.Value;
        foreach (var (role, recipe) in recipes)
            roles[role] = Palette.Mix(recipe, part => palette.Find(part) ?? Role(part));
        Text = Role("text");
    }

    public IReadOnlyDictionary<string, Color> Roles => roles;

    internal int Index { get; }

    internal Color Text { get; }

    public static Tone Parse(string name) => Theme.Pick(Theme.Current.Tones, name);

    public Color Role(string role) =>
        roles.TryGetValue(role, out var color) ? color : throw new FormatException($"The theme has no colour role \"{role}\".");
}
