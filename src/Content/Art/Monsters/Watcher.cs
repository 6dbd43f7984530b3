/*
 * Paints the floating eye with each length taken from Size, apart from some fixed trims, so the
 * nested class gets a small one by changing the radius. Tendrils and crown go in before the body,
 * which hides their roots, and the eye goes on last. The view from behind has a few lines in place
 * of the eye.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>One great eye that floats on a skirt of tendrils, under a crown of crystal.</summary>
[PaintsUnit(21281)]
class Watcher(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    /// <summary>The radius of the body; all else is measured by it.</summary>
    protected virtual float Size => 23;

    protected virtual bool IsCrowned => true;

    protected override void Paint()
    {
        float r = Size;
        // Alive, the centre floats at 2.2 radii, 50.6 for the large one. Dead, it drops to 0.8 of
        // a radius and no longer bobs.
        var at = pose.Dead ? new Vector2(0, -r * 0.8f)
            : new(pose.Side ? Lunge * 1.4f : 0, LungeDown - r * 2.2f - pose.Breath * 2 + MathF.Round(MathF.Sin(pose.Phase) * 2));
        // Working from the outside in leaves the middle tendril on top.
        foreach (int i in new[] { -2, 2, -1, 1, 0 })
            Tendril(at, i);
        if (IsCrowned)
        {
            // The spikes fan out in turns of 27, and the outer ones are shorter: tips stand 16, 13
            // and 10 beyond the radius. Their feet lie 3 inside the body's edge, so no gap opens.
            foreach (int i in new[] { -2, 2, -1, 1, 0 })
                c.Part(Poly(-4, 3 - r, 0, Math.Abs(i) * 3 - r - 16, 4, 3 - r).Turned(i * 27).Moved(at), Water, 3, 0.4f, 0.6f);
        }
        c.Part(Disc(at, r), Berry, 2, 0.25f, 0.62f, 0.88f);
        if (pose.Back)
            c.Fill(Stroke(0.6f, r * 0.2f, -r * 0.5f, r * 0.45f, 0, r * 0.3f, r * 0.5f).Pair.Moved(at), Berry[1]);
        else
            GreatEye(at + new Vector2(pose.Side ? r * 0.4f : 0, 0));
    }

    void Tendril(Vector2 at, int place)
    {
        float r = Size, x = place * r * 0.34f;
        // The offset of 1.7 for each place keeps the tendrils from waving in step.
        float wave = MathF.Sin(pose.Phase + pose.Breath + place * 1.7f) * r * 0.16f - (pose.Side ? r * 0.2f : 0);
        float spread = pose.Dead ? 2.2f : pose.Strikes ? pose.Pick(0.8f, 2.2f, 1.7f) : 1.3f;
        float length = r * (pose.Dead ? 0.75f : 2 - Math.Abs(place) * 0.14f);
        // The wave is taken from the bend and added at the tip, which gives an S. The middle
        // tendril is 2 radii long, the outer ones 1.72.
        var limb = Taper(r * 0.22f, 1, x, r * 0.5f, x * spread - wave, length * 0.72f, x * spread * 1.1f + wave, length);
        c.Part(limb.Moved(at), Berry, Math.Abs(place) == 1 ? 2 : 1);
    }

    void GreatEye(Vector2 at)
    {
        float r = Size, wide = r * (pose.Side ? 0.5f : 0.72f);
        if (pose.Dead)
        {
            c.Fill(Stroke(0.9f, -wide, 0, 0, r * 0.2f, wide, 0).Moved(at), Line);
            return;
        }

        var white = Oval(at, wide, r * (pose.Strikes ? 0.6f : 0.48f));
        var iris = at + new Vector2(pose.Side ? r * 0.16f : 0, 0);
        c.Part(white, Cream, 4, 0.3f, 0.85f);
        // The mask matters in profile: the iris reaches 0.56 of the radius from the eye's centre,
        // past the white's 0.5.
        c.Form(Disc(iris, r * 0.4f) & white, pose.Strikes ? Fire : Water, 3);
        c.Fill(Oval(iris, r * 0.12f, r * 0.32f), Line);
        // One number fills both coordinates of the vector, so the glint sits up and to the left of
        // the iris.
        c.Fill(Disc(iris - new Vector2(r * 0.2f), r * 0.08f), White);
    }

    [PaintsUnit(21291)]
    sealed class StrayEye(Canvas canvas, Pose frame) : Watcher(canvas, frame)
    {
        protected override float Size => 12;

        protected override bool IsCrowned => false;
    }
}
