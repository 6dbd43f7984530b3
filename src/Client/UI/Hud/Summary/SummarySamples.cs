/*
 * Writes one good, one bad and one neutral line into the battle log, for the log's own sample and
 * for the side summary's.
 */
using static Orvane.Panel_BattleInfo.InfoType;

namespace Orvane;

sealed class Panel_BattleInfoSample : SceneSample<Panel_BattleInfo>
{
    public static void Tell(Panel_BattleInfo log)
    {
        // Buffs 1 and 101 must exist in the resources, or reading their names throws.
        log.AddBattleInfo(BENEFICIAL, "BattleInfo_PlayerGotBuffDebuff".L(ResourceBuff.Get(1)!.name));
        log.AddBattleInfo(HARMFUL, "BattleInfo_PlayerGotBuffDebuff".L(ResourceBuff.Get(101)!.name));
        log.AddBattleInfo(NORMAL, "BattleInfo_PlayerExpUpdated".L("150", "1.00"));
    }

    protected override void Fill(Panel_BattleInfo log) => Tell(log);
}

sealed class Panel_SideSummaryInfoSample : SceneSample<Panel_SideSummaryInfo>
{
    protected override void Fill(Panel_SideSummaryInfo summary)
    {
        // The battle tab is chosen first, so that the log is what shows.
        summary.tabs.SetCurrentIndex((int)Panel_SideSummaryInfo.TabIndex.BATTLE_INFO);
        Panel_BattleInfoSample.Tell(summary.panelBattleInfo);
    }
}
