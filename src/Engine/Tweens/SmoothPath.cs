/*
 * Samples a curve at ten steps per leg and sums the straight distances between samples. At turns a
 * share of that total length back into a place, so equal shares cover nearly equal distances.
 */
namespace Orvane.Engine;

/// <summary>A Catmull-Rom curve through points, measured so that it can be travelled at an even speed.</summary>
public sealed class SmoothPath
{
    const int Resolution = 10;

    readonly Vector2[] samples;
    readonly float[] distances;

    public SmoothPath(Vector2[] points)
    {
        // Three points give 21 samples, the last being the end point itself. At least one point is
        // needed.
        samples = new Vector2[(points.Length - 1) * Resolution + 1];
        distances = new float[samples.Length];
        for (int i = 0; i < samples.Length; i++)
        {
            int leg = i / Resolution;
            float t = i % Resolution / (float)Resolution;
            Vector2 a = Point(leg - 1), b = Point(leg), c = Point(leg + 1), d = Point(leg + 2);
            samples[i] = b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
            distances[i] = i == 0 ? 0 : distances[i - 1] + Vector2.Distance(samples[i - 1], samples[i]);
        }

        Vector2 Point(int index) => points[Math.Clamp(index, 0, points.Length - 1)];
    }

    public Vector2 At(float share)
    {
        float distance = Math.Clamp(share, 0, 1) * distances[^1];
        // Without an exact hit, the complement is the index of the first larger distance, so the
        // two neighbours differ and the division is sound.
        int found = Array.BinarySearch(distances, distance), next = ~found;
        return found >= 0
            ? samples[found]
            : Vector2.Lerp(samples[next - 1], samples[next],
                (distance - distances[next - 1]) / (distances[next] - distances[next - 1]));
    }
}
