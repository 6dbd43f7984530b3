using System.Numerics;
using System.Xml.Linq;

namespace Orvane.Content.Art;

/// <summary>What a prop does after dark: the pools of light that it throws, and the windows that are lit in it.</summary>
/// <param name="Panes">Laid over the prop, foot on foot; null for one without windows.</param>
sealed record NightLook(Canvas? Panes, params NightLook.Pool[] Pools)
{
    /// <summary>
    /// Colours are added to the blue of the night, so warm light has next to no blue. Where two pools meet, red is full first:
    /// what a lamp adds to its own pool has next to no green either, or the grass under it would be greener than by day.
    /// </summary>
    const string Flame = "#A46204", Glow = "#3C1602", Hearth = "#462E00", Bright = "#96783C", Magic = "#3C6E5A";

    /// <summary>Lit pixels further apart belong to two windows.</summary>
    const float WindowReach = 20;

    static readonly Dictionary<string, Pool[]> PoolsByProp = new()
    {
        ["lamp"] = [new(0, -16, 104, Flame), new(0, -46, 22, Glow)],
        ["lantern_pole"] = [new(0, -16, 120, Flame), new(-13, -64, 22, Glow), new(13, -64, 22, Glow)],
        ["campfire"] = [new(0, -8, 128, Flame), new(0, -12, 26, Glow)],
        ["candelabra"] = [new(0, -14, 84, Flame), new(0, -42, 22, Glow)],
        ["brazier"] = [new(0, -14, 92, Flame), new(0, -26, 22, Glow)],
        ["cold_brazier"] = [new(0, -14, 84, Magic), new(0, -26, 22, Magic)],
        ["portal"] = [new(0, 0, 76, Magic)],
        ["crystals"] = [new(0, -12, 60, Magic)],
        ["barrow_gate"] = [new(0, -16, 64, Magic)],
        ["sun_temple"] = [new(0, -14, 84, Flame)],
        ["moon_temple"] = [new(0, -14, 84, Flame)],
    };

    /// <summary>Null for a prop that stays dark.</summary>
    public static NightLook? Of(Prop prop) =>
        prop.House is { } house ? Of(house) : PoolsByProp.TryGetValue(prop.Name, out var pools) ? new(null, pools) : null;

    public NightLook RaisedBy(int pixels) => this with { Pools = [.. Pools.Select(pool => pool with { Y = pool.Y - pixels })] };

    /// <summary>The template that the client hangs on the prop.</summary>
    public string Markup(string panesFile = "") => new XElement("NightLight",
        Panes == null ? null : new XAttribute("panes", panesFile),
        Pools.Select(pool => new XElement("Halo",
            new XAttribute("position", FormattableString.Invariant($"{pool.X} {-pool.Y}")),
            new XAttribute("radius", pool.Radius),
            new XAttribute("color", pool.Colour)))).ToString();

    static NightLook Of(House house)
    {
        Canvas day = house.Paint(), night = (house with { IsLit = true }).Paint();
        var panes = new Canvas(day.Width, day.Height, -day.Left, -day.Top);
        List<Vector2> corners = [];
        for (int y = day.Top; y < day.Bottom; y++)
        {
            for (int x = day.Left; x < day.Right; x++)
            {
                if (day[x, y] == night[x, y])
                    continue;
                panes[x, y] = night[x, y];
                if (!corners.Exists(corner => Vector2.Distance(corner, new(x, y)) < WindowReach))
                    corners.Add(new(x, y));
            }
        }

        Pool[] door = house.Trade == null ? [] : [new(0, -2, 72, Flame)];
        var windows =
            corners.SelectMany(at => new Pool[] { new(at.X + 5, at.Y + 6, 14, Bright), new(at.X + 5, at.Y + 14, 52, Hearth) });
        return new(panes, [.. door, .. windows]);
    }

    /// <summary>In pixels from the prop's foot, y down.</summary>
    public readonly record struct Pool(float X, float Y, float Radius, string Colour);
}
