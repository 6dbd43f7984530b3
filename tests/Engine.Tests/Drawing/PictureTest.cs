using System.Runtime.CompilerServices;

namespace Orvane.Tests;

/// <summary>
/// A stage that is really drawn, with no display, and the means to compare it with a picture that somebody has approved.
/// </summary>
public abstract class PictureTest : StageTest
{
    /// <summary>Drivers and font files differ a little in how they smooth edges.</summary>
    const float ChannelTolerance = 0.1f;
    const float ShareThatMayDiffer = 0.002f;

    protected OffscreenRenderer Renderer { get; } = new();

    public override void Dispose()
    {
        Renderer.Dispose();
        base.Dispose();
    }

    /// <summary>A texture from rows of letters: R, G, B, W, K for black, and a dot for nothing.</summary>
    protected static Texture Pixels(params string[] rows) =>
        new(rows[0].Length, rows.Length, [.. string.Concat(rows).Select(Packed)]);

    /// <summary>The picture in the letters of <see cref="Pixels"/>, with a question mark for any other colour.</summary>
    protected static string[] Letters(Texture picture) =>
    [
        .. picture.Pixels.Chunk(picture.Width)
            .Select(row => string.Concat(row.Select(pixel => "RGBWK.".FirstOrDefault(letter => Packed(letter) == pixel, '?')))),
    ];

    protected static void AssertNear(Color expected, Color actual) =>
        Assert.True(Difference(expected, actual) < 0.01f, $"Expected {expected}, found {actual}.");

    protected static void AssertApproved(Texture picture, string name, [CallerFilePath] string testFile = "")
    {
        string path = Path.Combine(Path.GetDirectoryName(testFile)!, "Golden", name + ".png");
        if (Approved.IsWrittenAnew)
            picture.SavePng(path);

        var approved = Texture.Decode(File.ReadAllBytes(path))!;
        int differing = approved.Pixels.Zip(picture.Pixels)
            .Count(pair => Difference(Color.FromPacked(pair.First), Color.FromPacked(pair.Second)) > ChannelTolerance);
        if (approved.Size == picture.Size && differing <= picture.Pixels.Length * ShareThatMayDiffer)
            return;

        string found = Path.Combine(AppContext.BaseDirectory, name + ".found.png");
        picture.SavePng(found);
        Assert.Fail($"{differing} pixels of {found} differ from {path}.");
    }

    protected Texture Capture() => Renderer.Capture(Stage);

    /// <summary>The picture that results from painting on a black screen of this size.</summary>
    protected Texture Painted(int width, int height, Action<Painter> paint)
    {
        Window.Size = new Vector2(width, height);
        var easel = new SceneObject().Add(new Easel(paint));
        var picture = Capture();
        easel.Object.DestroyNow();
        return picture;
    }

    static float Difference(Color one, Color other)
    {
        var apart = Vector4.Abs(one.ToVector() - other.ToVector());
        return Math.Max(Math.Max(apart.X, apart.Y), Math.Max(apart.Z, apart.W));
    }

    static uint Packed(char letter) => (letter switch
    {
        'R' => Color.Red,
        'G' => Color.Green,
        'B' => Color.Blue,
        'W' => Color.White,
        'K' => Color.Black,
        _ => Color.Clear,
    }).Packed;

    protected sealed class Easel(Action<Painter> paint) : Overlay
    {
        protected override void Paint(Painter painter) => paint(painter);
    }
}
