namespace Orvane;

/// <summary>A clan's flag: cloth, frame and emblem in the clan's colours.</summary>
public sealed class ClanFlag : Component
{
    readonly Image imgFlag = null!;
    readonly Image imgFlagFrame = null!;
    readonly Image imgFlagEmblem = null!;

    public void SetFlag(TClan tclan) => SetFlag(tclan.emblem_id, tclan.emblem_color, tclan.flag_id, tclan.flag_color);

    public void SetFlag(TClanStub clan) => SetFlag(clan.emblem_id, clan.emblem_color, clan.flag_id, clan.flag_color);

    /// <summary>The colours are 0xAARRGGBB. An id that its table lacks shows the table's first picture.</summary>
    public void SetFlag(int emblemID, uint emblemColor, int flagID, uint flagColor)
    {
        var flag = ResourceManager.Get().GetClanFlagByID(flagID);
        Show(imgFlag, flag?.sprite, flagColor);
        Show(imgFlagFrame, flag?.sprite_Frame, emblemColor);
        Show(imgFlagEmblem, ResourceManager.Get().GetClanEmblemByID(emblemID)?.sprite, emblemColor);
    }

    static void Show(Image layer, Sprite? sprite, uint color)
    {
        layer.Sprite = sprite;
        layer.Color = color.ToColor();
        layer.Enabled = sprite != null;
    }
}
