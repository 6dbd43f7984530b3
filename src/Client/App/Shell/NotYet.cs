namespace Orvane;

/// <summary>Answers a player who reaches for something that is not built yet. It goes when its last caller does.</summary>
public static class NotYet
{
    /// <summary>Each has a line "NotYet_…" in the strings.</summary>
    public enum Feature { Other }

    public static void Say() => Say(Feature.Other);

    public static void Say(Feature feature)
    {
        // A button that is held asks again and again, which must not make the line flicker.
        var shell = MyGameManager.Get();
        var line = $"NotYet_{feature}".L();
        if (shell.GetPopup<Popup_CenterLabel>()?.Message != line)
            shell.ShowCenterLabel(line);
    }
}
