namespace Orvane;

/// <summary>The ground of the daily dungeon's screen, in the colours of the chosen map.</summary>
public sealed class DailyBackGround : Component
{
    /// <summary>By the map's index, one for each day of the week. The nearest serves an index that has none.</summary>
    public Color[] bgColor = [], mobGrow = [];

    readonly Image img_BackPanel = null!, img_Background = null!, img_BgColor = null!, img_Mob = null!, img_MobGrow = null!;

    public void SetImage(ResourceMap map)
    {
        img_Background.Sprite = map.sprite.Get();
        img_Mob.Sprite = map.mobSprite.Get();
        img_BgColor.Color = img_BackPanel.Color = OfTheDay(bgColor);
        img_MobGrow.Color = OfTheDay(mobGrow);

        Color OfTheDay(Color[] colors) =>
            colors.Length == 0 ? Color.Clear : colors[Math.Clamp(map.mapIndex, 0, colors.Length - 1)];
    }
}
