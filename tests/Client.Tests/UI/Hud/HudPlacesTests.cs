namespace Orvane.Tests;

public sealed class HudPlacesTests : ScreenTest
{
    /// <summary>Three tiles to each side of the player in the middle, in points, less a little at the edge for thin buttons.</summary>
    const float FreeInLandscape = 212, FreeInPortrait = 94;

    [Theory]
    [InlineData("Hud")]
    [InlineData("HudNewcomer")]
    [InlineData("HudFight")]
    [InlineData("HudParty")]
    [InlineData("HudSiege")]
    [InlineData("HudArena")]
    public void TheFieldAroundThePlayerCanBeSeenAndClicked(string situation)
    {
        FakeServer.Get();
        new HudSubjects().Subjects().Single(subject => subject.Name == situation).Show();
        foreach (var window in (Vector2[])[new(1280, 720), new(960, 720), new(720, 1280)])
        {
            Window.Size = window;
            Pass(0.5);
            float free = (window.X > window.Y ? FreeInLandscape : FreeInPortrait) * Canvas.ScaleFor(window);
            for (float x = -1; x <= 1; x += 0.125f)
            {
                for (float y = -1; y <= 1; y += 0.125f)
                {
                    var place = window / 2 + free * new Vector2(x, y);
                    Assert.False(Pointers.IsOverUI(place), $"{Pointers.AllAt(place).FirstOrDefault()} lies at {place} of {window}.");
                }
            }
        }
    }
}
