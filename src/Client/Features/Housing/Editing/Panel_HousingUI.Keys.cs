namespace Orvane;

// Furnishing by keys, and moving the view.
public sealed partial class Panel_HousingUI
{
    const float PanSpeed = 480, FirstRepeat = 0.35f, Repeat = 0.08f;

    /// <summary>The part of the view, around its middle, in which the keys keep the cursor.</summary>
    const float CursorRoom = 0.2f;

    static readonly (Key Arrow, Key Pan, Vector2Int Way)[] Ways =
        [(Key.Left, Key.A, new(-1, 0)), (Key.Right, Key.D, new(1, 0)), (Key.Up, Key.W, new(0, 1)), (Key.Down, Key.S, new(0, -1))];

    double repeatAt;

    /// <summary>The Enter that picks a tile or answers a dialog must not place one too.</summary>
    bool hadKeys;

    /// <summary>Escape lets go of the tile first, and then leads to the way out.</summary>
    public void OnBack()
    {
        if (cursor.gs_selectedTile != null)
            cursor.OnReleaseSelected();
        else
            OnShowSaveField();
    }

    protected override void OnFrame()
    {
        if (Scene_Game.Get() is not { gs_isEditing: true, terrain.followCamera: { } camera })
            return;
        bool hasKeys = !Shell.IsBlockControl && !Shell.isLoading && Focus.Current is not { IsVisible: true, Holder: not null };

        // A clicked button keeps the focus, and would receive Enter and the arrows.
        if (hasKeys && Focus.Current.Holder != null && Input.Current.Touches.IsEmpty)
            Focus.Current.Give(null);
        if (hasKeys && hadKeys)
            ReadKeys(Input.Current, camera);
        hadKeys = hasKeys;
        camera.position = Vector2.Clamp(camera.position, terrain.mapBounds.Min, terrain.mapBounds.Max);
    }

    void ReadKeys(Input input, FollowCamera camera)
    {
        var before = cursor.TilePos;
        foreach (var (arrow, pan, way) in Ways)
        {
            if (input.IsHeld(pan))
                camera.position += new Vector2(way.X, way.Y) * PanSpeed * Time.UnscaledDelta;
            bool isPressed = input.WasPressed(arrow);
            if (!isPressed && !(input.IsHeld(arrow) && Time.Unscaled >= repeatAt))
                continue;
            repeatAt = Time.Unscaled + (isPressed ? FirstRepeat : Repeat);
            cursor.Initialize(new Vector2Int(cursor.TilePos.X + way.X, cursor.TilePos.Y + way.Y), null);
        }

        if (cursor.IsShown && (input.TakePress(Key.Enter) || input.TakePress(Key.Space)))
            cursor.OnPlaceTile();
        if (cursor.IsShown && input.WasPressed(Key.Delete))
            cursor.OnDeleteTile();
        if (cursor.IsShown && input.WasPressed(Key.Backspace))
            cursor.OnRevertTile();
        if (cursor.TilePos == before)
            return;
        var marked = terrain.ConvToWorldPos(cursor.TilePos);
        var room = camera.Camera.ViewRect.Size * CursorRoom;
        camera.position = Vector2.Clamp(camera.position, marked - room, marked + room);
    }
}
