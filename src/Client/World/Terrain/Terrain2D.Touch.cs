namespace Orvane;

// Touches on the player's own house.
public sealed partial class Terrain2D : TouchListener
{
    const int TouchPriority = 1000;

    bool isTouchedInHouse;

    public static Terrain2DCursor? cursor => Scene_Game.FindPanel<Terrain2DCursor>();

    public bool OnTouchBegan(int touchID, Vector2 pt) =>
        isTouchedInHouse = Room.Get() is { gs_isHousingField: true, gs_isMyField: true };

    /// <summary>Only a tap acts, since a drag moves the view.</summary>
    public bool OnTouchClick(int touchID, Vector2 pt)
    {
        if (isTouchedInHouse && Scene_Game.Get()?.gs_isEditing == true)
        {
            var at = TileUnder(pt);
            if (GetTile(at.X, at.Y)?.id == HousingRule.LockTileID)
                Popup_Upgrade_HousingField.Show();
            else
                cursor?.Initialize(at, null);
        }
        isTouchedInHouse = false;
        return false;
    }

    /// <param name="pt">In window pixels.</param>
    public Vector2Int TileUnder(Vector2 pt) => ConvToTilePos(followCamera!.Camera.ScreenToWorld(pt));
}
