namespace Orvane;

/// <summary>How the entrances write the level that a map asks for.</summary>
static class NeededLevel
{
    /// <summary>In red while the player is below it.</summary>
    public static void ShowNeededLevel(this Label label, ResourceMap? map)
    {
        label.Text = map == null ? "" : "PlayerLevel_F".L(map.minLevel);
        label.Ink = MyPlayer.Get()?.GetPlayerLevel() < map?.minLevel ? "bad" : "text";
    }
}
