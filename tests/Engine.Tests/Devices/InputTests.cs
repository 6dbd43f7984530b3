/*
 * Posts input events to a stage, steps it frame by frame and reads the touches, keys, axes and
 * pointer place that result. Posting only queues an event and the next step hands it on, so a
 * check follows a step. The last test covers which addresses may be opened in a browser.
 */
namespace Orvane.Tests;

public sealed class InputTests : StageTest
{
    Input Input => Stage.Input;

    [Fact]
    public void TapsWithinOneFrameStillShowEveryPhase()
    {
        foreach (var happened in new[] { InputEvent.Down(new(1, 1)), InputEvent.Up(new(4, 1)), InputEvent.Down(new(9, 9)) })
            Input.Post(happened);

        var seen = new List<Touch>();
        for (int frame = 0; frame < 4; frame++)
        {
            Stage.Step();
            seen.AddRange(Input.Touches);
        }

        // Each event of the one finger gets a frame of its own, or Began and Ended would fall into
        // the same frame and one would go unseen. The fourth frame has no event left, hence
        // Stationary.
        Assert.Equal([TouchPhase.Began, TouchPhase.Ended, TouchPhase.Began, TouchPhase.Stationary],
            seen.Select(touch => touch.Phase));
        // The finger went from 1 to 4 between touching and lifting.
        Assert.Equal(new Vector2(3, 0), seen[1].Delta);
    }

    /// <summary>Menus open there.</summary>
    [Fact]
    public void ThePointersPlaceIsWhereAFingerTappedWhileAnotherSteers()
    {
        foreach (var happened in new[]
        {
            InputEvent.Move(new(1, 1)), InputEvent.Down(new(5, 5), 1), InputEvent.Down(new(70, 9), 2),
            InputEvent.Up(new(70, 9), 2), InputEvent.Move(new(6, 5), 1),
        })
        {
            Input.Post(happened);
            Stage.Step();
        }

        // Finger 1 moves last, yet the place stays where finger 2 went down.
        Assert.Equal(new Vector2(70, 9), Input.MousePosition);
    }

    [Fact]
    public void AKeyIsPressedOnceAndLetGoWithTheFocus()
    {
        Input.Post(InputEvent.KeyDown(Key.A));
        Stage.Step();
        Assert.True(Input.WasPressed(Key.A));

        Input.Post(InputEvent.KeyDown(Key.A, isRepeat: true));
        Stage.Step();
        Assert.Equal((false, new Vector2(-1, 0)), (Input.WasPressed(Key.A), Input.Axes));

        // No key-up is posted here: losing the focus alone must let the key go.
        Window.HasFocus = false;
        Stage.Step();
        Assert.Equal((false, Vector2.Zero), (Input.IsHeld(Key.A), Input.Axes));
    }

    [Theory]
    [InlineData("https://example.org/news", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/bin/sh", false)]
    [InlineData(null, false)]
    public void OnlyWebAddressesReachTheBrowser(string? address, bool opens)
    {
        Assert.Equal((opens, opens), (Stage.OpenWebPage(address), Window.Browsed.Count == 1));
    }
}
