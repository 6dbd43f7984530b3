/*
 * Paints the small pictures of weather and sparks for the catalogue, mostly in white or pale
 * colours; Fog works out its own opacity for each pixel.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What weather and sparks are made of. The client scatters, stretches and tints them.</summary>
static class Particles
{
    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => new()
    {
        ["Image/particle_rain.png"] = () => Canvas.Centred(8, 24, c =>
            c.Paint(Stroke(0.6f, 3, -11, -3, 11), (_, y) => Faded(y > 6 ? White : Sky[4], 0.6f + y / 28f))),
        ["Image/particle_splash.png"] = () =>
            Canvas.Centred(12, 8, c => c.Fill(Ring(0, 1, 6, 3, 1) | Rect(2, -4, 1, 2).Pair, Water[5])),
        ["Image/particle_snow.png"] = () =>
            Canvas.Centred(6, 6, c => c.Grid(-3, -3, Frost, "..5", ".555", "55552", ".552", "..2")),
        ["Image/particle_flake.png"] = () => Canvas.Centred(12, 12, c => c.Grid(-5, -5, Frost,
            "....5", ".5.555.5", "..5.5.5", ".5.555.5", "555545555", ".5.555.5", "..5.5.5", ".5.555.5", "....5")),
        ["Image/overcast.png"] = () => Canvas.Centred(8, 8, c => c.Fill(c.All, Faded(Sky[0], 0.3f))),
        ["Image/particle_spark.png"] = () => Canvas.Centred(10, 10, c => c.Fill(Star(0, 0, 4, 6, 1.6f), White)),
        ["Image/particle_fog.png"] = () => Canvas.Centred(192, 96, Fog),
    };

    static void Fog(Canvas c) => c.Paint(c.All, (x, y) =>
    {
        const float Opacity = 0.55f, Wisps = 0.7f;
        // This is 1 in the middle and 0 on the oval that touches the rims; the corners fall below
        // 0, hence the Max that follows.
        float near = 1 - float.Hypot((x + 0.5f) / c.Right, (y + 0.5f) / c.Bottom);
        // Noise takes away up to 70 percent. Dividing x by 3 draws the wisps out to three times
        // their height.
        float thick = Noise.Ease(MathF.Max(0, near)) * (1 - Wisps * Noise.Soft(x / 3f, y, 12, 1));
        // Opacity falls in steps of a sixteenth: a thickness of 0.53 becomes 8 / 16 * 0.55 =
        // 0.275, and below 1 / 16 nothing shows.
        return Faded(White, MathF.Floor(thick * 16) / 16 * Opacity);
    });
}
