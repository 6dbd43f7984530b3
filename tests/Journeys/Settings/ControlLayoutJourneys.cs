/*
 * Drags the walk control about the layout screen and reopens the screen to see which position was
 * kept. Escape must drop a move and OK must keep it.
 */
namespace Orvane.Tests;

public sealed class ControlLayoutJourneys : SettingsJourney
{
    [Fact]
    public void AMovedControlStaysOnlyAfterOKAndAResetMirrorsTheDefaults()
    {
        EnterWorld();
        var home = Open();
        Drag(home, home + new Vector2(40, 20));
        Press(Key.Escape);
        Assert.Equal(home, Open());

        Drag(home, home + new Vector2(40, 20));
        var moved = WaitFor("[walk]").At;
        Assert.NotEqual(home, moved);
        Click("OK");
        Assert.Equal(0, Vector2.Distance(moved, Open()), 0.5);

        Click("Pad right");
        Pass(0.5);
        // The reset mirrors the default place, not the dragged one: in a window 1000 wide, a home
        // at 100 becomes 900.
        Assert.Equal(Window.Size.X - home.X, WaitFor("[walk]").At.X, 0.5);
        Assert.Equal(Popup_KeySettings.PadRight, Preferences.Current.GetInt(Constants.Key.KEY_SETTINGS_ALIGN));

        Vector2 Open()
        {
            Shell.ShowPopup<Popup_KeySettings>();
            Pass(0.5);
            return WaitFor("[walk]").At;
        }
    }
}
