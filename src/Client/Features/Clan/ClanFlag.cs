namespace Orvane;

/// <summary>A clan's flag: cloth, frame and emblem in the clan's colours.</summary>
public sealed class ClanFlag : Component
{
    readonly Image imgFlag = null!;
    readonly Image imgFlagFrame = null!;
    readonly Image imgFlagEmblem = null!;

    public void SetFlag(TClan tclan)
    {
        var flag = ResourceManager.Get().GetClanFlagByID(tclan.flag_id);
        Show(imgFlag, flag?.sprite, tclan.flag_color);
        Show(imgFlagFrame, flag?.sprite_Frame, tclan.emblem_color);
        Show(imgFlagEmblem, ResourceManager.Get().GetClanEmblemByID(tclan.emblem_id)?.sprite, tclan.emblem_color);
    }

    static void Show(Image layer, Sprite? sprite, uint color)
    {
        layer.Sprite = sprite;
        layer.Color = color.ToColor();
        layer.Enabled = sprite != null;
    }
}
