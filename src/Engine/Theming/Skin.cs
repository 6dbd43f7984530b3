using System.Xml.Linq;

namespace Orvane.Engine;

/// <summary>
/// The ground of a widget as a pile of flat layers. An attribute with states before its name ("on.hover.color") holds only in
/// those states, and of two that hold the later wins.
/// </summary>
public sealed class Skin
{
    const int StateCount = 2 * (int)SkinState.Wrong;

    readonly XElement markup;
    readonly Theme theme;
    readonly SkinFace?[] faces = new SkinFace?[StateCount];

    /// <summary>
    /// A skin that is like another takes its attributes and layers; a layer with the same name is changed, not added.
    /// </summary>
    internal Skin(string name, XElement entry, Skin? like, Theme theme)
    {
        Name = name;
        this.theme = theme;
        markup = new XElement(like?.markup ?? new XElement("Skin"));
        Merge(entry, markup);
        foreach (var layer in entry.Elements())
        {
            string? layerName = (string?)layer.Attribute("name");
            if (layerName != null
                && markup.Elements().FirstOrDefault(old => (string?)old.Attribute("name") == layerName) is { } same)
                Merge(layer, same);
            else
                markup.Add(layer);
        }

        // With all states at once every attribute is read, so that a mistake shows now and not under the player's pointer.
        In((SkinState)(StateCount - 1));
    }

    public string Name { get; }

    public static Skin Parse(string name) => Theme.Pick(Theme.Current.Skins, name);

    internal SkinFace In(SkinState state) => faces[(int)state] ??= Read(state);

    static void Merge(XElement from, XElement into)
    {
        foreach (var attribute in from.Attributes())
            into.SetAttributeValue(attribute.Name, attribute.Value);
    }

    static IEnumerable<(string Name, string Text)> Holding(XElement element, SkinState state) =>
        from attribute in element.Attributes()
        let words = attribute.Name.LocalName.Split('.')
        where words[^1] is not ("name" or "like")
            && words[..^1].All(word => state.HasFlag(Enum.Parse<SkinState>(word, ignoreCase: true)))
        select (words[^1], attribute.Value);

    SkinFace Read(SkinState state)
    {
        SkinLayer[] layers =
        [
            .. markup.Elements().Select(layer =>
                Holding(layer, state)
                    .Aggregate(new SkinLayer(), (read, setting) => read.With(setting.Name, setting.Text, theme))),
        ];
        return Holding(markup, state).Aggregate(new SkinFace(layers), (face, setting) => setting.Name switch
        {
            "tone" => face with { Tone = Theme.Pick(theme.Tones, setting.Text) },
            "ink" => face with { Ink = theme.InkOf(setting.Text) },
            "sink" => face with { Sink = TemplateValues.Number(setting.Text) },
            _ => throw new FormatException($"A skin has no \"{setting.Name}\"."),
        });
    }
}

/// <summary>A skin in one state: its layers, and the tone, ink and drop that it gives to what lies on it.</summary>
sealed record SkinFace(SkinLayer[] Layers, Tone? Tone = null, Ink Ink = default, float Sink = 0);
