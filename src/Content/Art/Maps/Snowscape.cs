using static Orvane.Content.Art.Noise;
using static Orvane.Content.Art.Palette;

namespace Orvane.Content.Art;

/// <summary>
/// The ground of a map under snow: step 4 of the ramp is the ground, 5 what the light meets, the lower ones are shade.
/// </summary>
static class Snowscape
{
    static readonly Ramp Rock = new(Ink[1], Ink[2], Ink[3], Ink[4]);

    /// <summary>What lies inside a kind of ground.</summary>
    /// <param name="depth">Pixels to its edge.</param>
    /// <param name="above">How far that edge is above, from -1 to 1.</param>
    public static uint Inside(Ground kind, int x, int y, float depth, float above) => kind switch
    {
        Ground.Meadow when above < -0.15f && depth < 6 => Snow[depth < 2.5f ? 2 : depth < 4 || Dither(x, y) < 0.5f ? 3 : 4],
        Ground.Meadow or Ground.Highland => Ripples(x, y),
        Ground.Undergrowth => depth < 1.2f ? Snow[1] : Thicket(x, y),
        Ground.Paving => Road(x, y, depth, above),
        _ => Trodden(x, y, depth, above),
    };

    /// <summary>What a ground does to the snow round it.</summary>
    public static uint Outside(Ground kind, float depth, float above) => kind switch
    {
        Ground.Meadow when above < -0.1f && depth > -4 => Snow[3],
        Ground.Undergrowth when above < 0.3f => Snow[depth > -3 ? 2 : 3],
        Ground.Path or Ground.Paving or Ground.Water when depth > -2.4f => Snow[5],
        _ => Clear,
    };

    /// <summary>Rock with snow on its brow and its ledges, and a drift against its foot.</summary>
    public static uint Cliff(int x, int y, int below, int height, uint crag)
    {
        float brow = 4 + Soft(x, 0, 7, 31) * 7, foot = height - 1 - Soft(x, 0, 13, 32) * 5;
        if (below < brow)
            return Snow[below > brow - 2.4f ? 2 : below < 3 ? 4 : 5];
        if (below > foot)
            return Snow[below < foot + 2 ? 5 : 4];
        int step = Earth.StepOf(crag);
        return step == 3 && Soft(x, y, 9, 33) > 0.4f ? Snow[4] : Rock[below < brow + 2 ? 0 : step];
    }

    /// <summary>The side of high land: a steep bank of snow, darker towards its foot.</summary>
    public static uint Flank(float depth) => Snow[depth > -2 ? 3 : depth > -4.4f ? 2 : 1];

    /// <summary>A pond freezes from its shore; above the ice stands a bank of snow.</summary>
    public static uint Ice(int x, int y, float depth, uint open)
    {
        float reach = 7 + Soft(x, y, 17, 41) * 16;
        return depth < 0 ? Snow[depth > -1.6f ? 1 : depth > -4 ? 2 : 3]
            : depth < reach ? Snow[depth < 1.4f || Hash(Div(x + y, 9), Div(y - x, 13), 42) > 0.9f ? 2 : 3]
            : depth < reach + 1.6f ? Water[4] : depth < reach + 4 ? Water[1] : open;
    }

    /// <summary>Short arcs that the wind has drawn. They repeat after three tiles, so that the sheet stays small.</summary>
    static uint Ripples(int x, int y)
    {
        int row = Mod(Div(y, 16), 6), along = Mod(x + row * 11, 96), across = Mod(along, 32) - 16;
        float chance = Hash(along / 32, row, 34);
        int down = Mod(y, 16) - (int)(chance * 37) % 10 - across * across / 40;
        bool drawn = chance > 0.55f && Math.Abs(across) < chance * 14;
        return Snow[drawn && down == 0 ? 3 : drawn && down == 1 ? 4 : 5];
    }

    static uint Thicket(int x, int y)
    {
        int step = Leaf.StepOf(Textures.Thicket(x, y));
        bool twig = step == 0 && Hash(x + y / 2, Div(y, 5), 35) > 0.98f;
        return twig ? Earth[2] : Snow[step switch { 3 => 5, 2 => 4, 1 => 3, _ => 2 }];
    }

    /// <summary>Snow that many feet have pressed.</summary>
    static uint Trodden(int x, int y, float depth, float above)
    {
        if (depth < 3 && above > 0.1f)
            return Snow[2];
        bool scuffed = Hash(Div(x + y % 2, 3), y, 36) > 0.965f;
        return Snow[scuffed ? 2 : Soft(x, y, 17, 40) * 0.7f + Soft(x, y, 6, 37) * 0.3f > 0.6f ? 4 : 3];
    }

    /// <summary>An old road: its stones show where the snow is worn away.</summary>
    static uint Road(int x, int y, float depth, float above)
    {
        float worn = Soft(x, y, 26, 38) * 0.7f + Soft(x, y, 9, 39) * 0.3f + MathF.Min(depth, 30) / 120;
        if (worn < 0.62f)
            return Trodden(x, y, depth, above);
        return worn < 0.645f ? Snow[2] : Over(Faded(Snow[1], 0.4f), Textures.Cobbles(x, y, Ink, 5));
    }
}
