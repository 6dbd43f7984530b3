/*
 * Fills the status frame, the buff panel, a buff row and the buff popup with sample data. The buff
 * samples draw on Panel_BuffsSample.Buffs, which makes new records at each call, timed from that
 * moment.
 */
namespace Orvane;

sealed class Panel_PlayerSample : SceneSample<Panel_Player>, IHudSample
{
    protected override void Fill(Panel_Player frame)
    {
        var record = MyPlayer.Get()!.gs_tplayer!;
        record.@public!.totalAttackPower = 2_840;
        frame.HandleTPlayer(record);
    }
}

sealed class Panel_HeadSample : Sample<Panel_Head>
{
    public override void Prepare() => SamplePlayer.LogIn();
}

sealed class Panel_BuffsSample : Sample<Panel_Buffs>, IHudSample
{
    /// <summary>Some good and some bad, in all stages of running out.</summary>
    public static List<TBuff> Buffs() => [Buff(6, 300, 270), Buff(1, 20, 14), Buff(2, 20, 8), Buff(101, 12, 9)];

    protected override void Fill(Panel_Buffs panel)
    {
        var buffs = Buffs();
        // The unit's record gets them too, since a later HandleTBuffs with the unit's own list
        // removes whatever that list lacks.
        MyPlayerUnitManager.GetTUnit()?.buff.AddRange(buffs);
        panel.HandleTBuffs(0, buffs);
    }

    /// <summary>
    /// The shade follows from both numbers: 8 of 20 seconds left gives 1 - 8/20 = 0.6.
    /// </summary>
    static TBuff Buff(int id, int seconds, int left) =>
        new() { id = id, level = 1, time = seconds, untilAt = (long)GameTime.Get().NowSeconds + left };
}

sealed class BuffRowSample : Sample<BuffRow>
{
    protected override void Fill(BuffRow row) =>
        row.Show(new Panel_Buffs.UnitBuff(ResourceBuff.Get(6), null) { tbuff = Panel_BuffsSample.Buffs()[0] });
}

sealed class Popup_BuffsSample : Sample<Popup_Buffs>
{
    protected override void Fill(Popup_Buffs screen)
    {
        // The popup reads its entries from a panel, so one is built under an inactive parent,
        // where it stays out of the picture.
        var panel = Template.Of<Panel_Buffs>().Create<Panel_Buffs>(new SceneObject("Unseen", null, active: false));
        panel.HandleTBuffs(0, Panel_BuffsSample.Buffs());
        screen.Initialize(panel);
    }
}

/// <summary>
/// Without Initialize the popup has no panel, and its table gets an empty list.
/// </summary>
sealed class Popup_BuffsEmptySample : Sample<Popup_Buffs>;
