namespace Orvane;

/// <summary>A buff's icon, ringed as good or bad, over which a shade sweeps as its time runs out.</summary>
public sealed class Panel_Buffs_Cell : Component
{
    readonly Image Icon = null!;
    readonly Image Amount = null!;
    readonly Panel Frame = null!;

    public ResourceBuff? resBuff { get; private set; }

    /// <summary>From 0 to 1; always 0 for a buff without an end or a length.</summary>
    public static float UsedShareOf(TBuff buff) => buff is { untilAt: > 0, time: > 0 }
        ? Math.Clamp(1 - (float)(buff.untilAt - GameTime.Get().NowSeconds) / buff.time, 0, 1)
        : 0;

    public void Show(ResourceBuff data, int level = 0)
    {
        resBuff = data;
        Icon.Sprite = data.GetSprite(level);
        Frame.Color = data.type == ResourceBuff.Type.DEBUFF ? GlobalData.Get().colorDebuff : GlobalData.Get().colorBuff;
        Amount.FillAmount = 0;
    }

    public void ShowTime(TBuff buff) => Amount.FillAmount = UsedShareOf(buff);
}
