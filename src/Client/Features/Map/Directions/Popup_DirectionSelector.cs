/*
 * Offers four directions and hands the chosen number, 1 to 4, to the callback. The choice comes
 * from its own buttons or from the region map that it can open, and both paths end in
 * OnClickDirectionButton. Initialize has to run first, because the window's position is loaded
 * there and saved in Hide under a key made from the skill's id.
 */
namespace Orvane;

/// <summary>Asks in which direction a travel skill is to lead. It remembers its place for each skill.</summary>
public sealed class Popup_DirectionSelector : UIPopupMovable
{
    Callback<int>? _callback;
    long _skillID;

    public override PopupKind Kind => PopupKind.LeavesControl;

    string PlaceKey => ValueGrammar.Print(_skillID);

    public static void Show(long skillID, Callback<int> callback) =>
        Shell.ShowPopup<Popup_DirectionSelector>().Initialize(skillID, callback);

    public void Initialize(long skillID, Callback<int>? callback)
    {
        _skillID = skillID;
        _callback = callback;
        SetPrevPositionByKey(PlaceKey);
    }

    public void OnClickDirectionButton(int direction)
    {
        PlayClick();
        _callback?.Invoke(direction);
        Shell.ShowCenterLabel("Popup_DirectSelector_CenterLabel_F".L($"UI_{Direction.GetDirectionString(direction)}".L()));
        Hide();
    }

    public void OnClickShowMap()
    {
        PlayClick();
        // The region is the map whose id is the current map's castleID. Nothing opens if there is
        // none or if a direction map is already up.
        if (ResourceMap.Get(Room.Get()?.ResMap?.castleID ?? 0) is not { } region || Shell.GetPopup<Popup_DirectionMap>() != null)
            return;
        var map = Shell.ShowPopup<Popup_DirectionMap>();
        map.Initialize(region, this);
        map.Object.MoveToFirst();
    }

    public override void Hide()
    {
        if (!IsOpen)
            return;
        SavePrevPositionByKey(PlaceKey);
        // The map's buttons call back into this window, so the map must not outlive it.
        Shell.HideAllPopupByType<Popup_DirectionMap>();
        base.Hide();
    }

    [OnEvent(GameEventType.MY_ROOM_JOINED)]
    void CloseWhereForbidden(Room room)
    {
        if (!MapRule.CasUseMapDirSelector(room.troom.mode, room.ResMap))
            Hide();
    }

    void OnEast() => OnClickDirectionButton(Direction.EAST);

    void OnWest() => OnClickDirectionButton(Direction.WEST);

    void OnSouth() => OnClickDirectionButton(Direction.SOUTH);

    void OnNorth() => OnClickDirectionButton(Direction.NORTH);

    public static class Direction
    {
        public const int EAST = 1, WEST = 2, SOUTH = 3, NORTH = 4;

        /// <summary>
        /// The index is the direction's number, so the order must follow the constants above. The
        /// empty entry at 0 puts East at 1.
        /// </summary>
        static readonly string[] Names = ["", "East", "West", "South", "North"];

        public static string GetDirectionString(int dir) => Names.GetSafe(dir) ?? "";

        /// <returns>Less than 1 for a name that is no direction's.</returns>
        public static int Named(string name) => Array.IndexOf(Names, name);
    }
}
