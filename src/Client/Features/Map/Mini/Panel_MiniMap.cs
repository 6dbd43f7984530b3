namespace Orvane;

/// <summary>The small map in the corner of the screen. Its picture moves under the player's marker.</summary>
public sealed class Panel_MiniMap : EventBehaviour
{
    /// <summary>World units to a point of the minimap.</summary>
    public const float RATIO = 8;

    public MovableUnit? target;

    readonly RawImage imgMap = null!;
    readonly UIRect playerInMap = null!;
    readonly UIRect targetInMap = null!;
    readonly Template item = null!;
    readonly Label txtMapName = null!;

    public static Panel_MiniMap? instance => Scene_Game.FindPanel<Panel_MiniMap>();

    static Terrain2D? terrain => Scene_Game.Get()?.terrain;

    public static Panel_MiniMap? Get() => instance;

    /// <summary>The caller moves the marker, and destroys it.</summary>
    public MiniMapItem CreateItem()
    {
        var marker = item.Create(imgMap.Object);
        marker.LayOutNow();
        return new MiniMapItem(marker.Rect, marker.Get<Image>()!);
    }

    public void Follow(MovableUnit unit) => target = unit;

    /// <summary>Marks the end of a walk that the player asked for.</summary>
    public void ShowDestination(Vector2 worldPos)
    {
        targetInMap.Object.SetActive(true);
        targetInMap.Object.MoveToLast();
        targetInMap.Object.LayOutNow();
        targetInMap.AnchoredPosition = worldPos / RATIO;
    }

    public void HideDestination() => targetInMap.Object.SetActive(false);

    [OnEvent(GameEventType.FIELD_JOINED)]
    public override void Refresh()
    {
        if (terrain?.resMap is not { } map)
            return;
        var shown = imgMap.Texture;
        MapPicture.Show(map, imgMap);
        if (shown != imgMap.Texture)
            Utility.UnloadResource(shown);
        txtMapName.Text = map.name;
        imgMap.Rect.Size = GameUtility.GetMapRealSize(map) / RATIO;
        UpdateMiniMapPosition();
    }

    public void UpdateMiniMapPosition()
    {
        if (playerInMap.Object.SetActiveReturn(target.Exists()))
            imgMap.Rect.AnchoredPosition = target!.Object.Position2D / -RATIO;
    }

    protected override void OnLateFrame() => UpdateMiniMapPosition();
}
