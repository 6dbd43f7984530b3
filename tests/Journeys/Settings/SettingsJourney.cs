namespace Orvane.Tests;

/// <summary>A journey of Ann's through the settings window.</summary>
public abstract class SettingsJourney(bool isSaved = true) : FightJourney(isSaved: isSaved)
{
    protected void OpenSettings(string page = "Account")
    {
        Click("[menu]");
        Pass(0.5);
        Click("Settings");
        Pass(0.5);
        Click(page);
    }

    /// <summary>Turns the wheel until the text is well in view.</summary>
    protected Seen ScrollTo(string text)
    {
        for (int turn = 0; turn < 20 && !(Sees(text) && WaitFor(text).At.Y > Window.Size.Y / 4); turn++)
        {
            Wheel(Window.Size / 2, -1);
            Pass(0.3);
        }
        return WaitFor(text);
    }

    /// <param name="end">0 for the left end, 1 for the right.</param>
    protected void Slide(string name, float end)
    {
        var track = WaitFor(name).Object.Parent!.GetInChildren<Slider>()!.Rect.World;
        Click(track.Center + new Vector2((end - 0.5f) * (track.Width - 2), 0));
    }
}
