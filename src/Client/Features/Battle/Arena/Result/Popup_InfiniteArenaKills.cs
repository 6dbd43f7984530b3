namespace Orvane;

/// <summary>The banner that names whom the player has felled.</summary>
public sealed class Popup_InfiniteArenaKills : UIPopup
{
    const float Seconds = 1.5f;

    readonly Label txtName = null!;
    Routine? end;

    public static void Show(string name)
    {
        (Shell.GetPopup<Popup_InfiniteArenaKills>() ?? Shell.ShowPopup<Popup_InfiniteArenaKills>()).Initialize(name);
    }

    /// <summary>Each name has its full time.</summary>
    public void Initialize(string name)
    {
        txtName.Text = name;
        end?.Stop();
        end = After(Seconds, Hide);
    }
}
