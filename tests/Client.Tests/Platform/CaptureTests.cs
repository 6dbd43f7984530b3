/*
 * Takes a photo of part of a painted screen, saves it to a temporary album and checks that one
 * callback reports the outcome. The three callbacks write into outcomes: the path, "refused" or
 * "error". Take carries a photo through its frames and the saving thread.
 */
namespace Orvane.Tests;

public class CaptureTests : StageTest
{
    readonly DirectoryInfo album = Directory.CreateTempSubdirectory("orvane-album");
    readonly CaptureAndSave capture;
    readonly List<string> outcomes = [];

    public CaptureTests()
    {
        capture = new SceneObject("Camera").Add(new CaptureAndSave());
        capture.SetAlbumPath(album.FullName);
        Stage.Renderer = new Backdrop();
    }

    public override void Dispose()
    {
        album.Delete(recursive: true);
        base.Dispose();
    }

    [Fact]
    public void APartIsCountedFromTheUpperLeftAndSavedEvenIfItsSceneGoes()
    {
        Take(x: 10);

        var photo = Texture.Decode(File.ReadAllBytes(Assert.Single(outcomes)))!;
        // Two opposite corners are white only if the part was cut out exactly.
        Assert.Equal((100, 50, true, true), (photo.Width, photo.Height, photo[0, 0].R > 0.9f, photo[99, 49].R > 0.9f));
    }

    [Theory]
    [InlineData(-1, "album")]
    [InlineData(10, "file/album")]
    public void AFailureEndsInOneCallbackToo(int x, string folder)
    {
        // A regular file stands where the second case needs a folder, so the album cannot be
        // created; the first case starts left of the screen.
        File.WriteAllText(Path.Combine(album.FullName, "file"), "");
        capture.SetAlbumPath(Path.Combine(album.FullName, folder));

        Take(x);

        Assert.Equal(["error"], outcomes);
    }

    void Take(int x)
    {
        capture.CaptureAndSaveToAlbum(x, 20, 100, 50, outcomes.Add, _ => outcomes.Add("refused"), _ => outcomes.Add("error"));
        // The camera goes before any frame has run, so the saving must not depend on it.
        capture.Object.Destroy();
        Stage.Step(3);
        Assert.True(SpinWait.SpinUntil(static () => Loom.Current!.numThreads == 0, TimeSpan.FromSeconds(60)));
        // The callback is delivered in a frame, so one more is needed after the thread is done.
        Stage.Step();
    }

    /// <summary>A black screen, with white just where the photo is taken.</summary>
    sealed class Backdrop : IRenderer
    {
        public void Draw(Stage stage) { }

        public void Draw(Camera camera, RenderTexture target) { }

        public Texture Read(RenderTexture texture) => texture;

        public Texture Capture(Stage stage)
        {
            var screen = new Texture(320, 200);
            // Rows count from the bottom here: 20 from the top with a height of 50 gives row 130.
            screen.Paste(new Texture(100, 50, [.. Enumerable.Repeat(uint.MaxValue, 100 * 50)]), 10, 200 - 20 - 50);
            return screen;
        }
    }
}
