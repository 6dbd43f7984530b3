/*
 * Turns events about the player's experience, buffs and skills into localized lines and hands them
 * to AddBattleInfo, which colours them by their InfoType.
 */
using static Orvane.GameEventType;

namespace Orvane;

// The lines about the player's own experience, buffs and skills.
public sealed partial class Panel_BattleInfo
{
    [OnEvent(MY_EXP_UPDATED)]
    void HandleEventExpUpdate(int change, int penalty)
    {
        if (MyPlayer.Get() is not { } player)
            return;

        // A new level starts at 0 again.
        long gained = change < 0 ? change + player.GetPrevZodiacMaxExp() : change;
        // With a change of -900 and a previous maximum of 1000, gained is 100, and against a new
        // maximum of 2000 that reads 5.00 percent. A maximum of 0 gives 0 instead of a division by
        // zero.
        float percent = player.GetMaxExp() is > 0 and var needed ? 100f * gained / needed : 0;
        AddBattleInfo(InfoType.NORMAL, "BattleInfo_PlayerExpUpdated".L(NotationRule.NumberNotation(gained), $"{percent:0.00}"));
        if (penalty > 0)
            AddBattleInfo(InfoType.NORMAL, "BattleInfo_PlayerExpUpdated_ApplyPenalty".L(penalty));
    }

    [OnEvent(BUFF_ADDED, BUFF_REMOVED)]
    void LogBuff(GameEvent e)
    {
        if (e.args[0] is not int id || ResourceBuff.Get(id) is not { } buff)
            return;
        bool isAdded = e.type == BUFF_ADDED;
        // A buff that comes or a debuff that ends is good news; a debuff that comes or a buff that
        // ends is bad.
        bool isGoodNews = isAdded != (buff.type == ResourceBuff.Type.DEBUFF);
        string line = isAdded ? "BattleInfo_PlayerGotBuffDebuff" : "BattleInfo_PlayerBuffDebuffEnded";
        AddBattleInfo(isGoodNews ? InfoType.BENEFICIAL : InfoType.HARMFUL, line.L(buff.name));
    }

    [OnEvent(USE_PLAYER_SKILL)]
    void LogSkill(long id)
    {
        // Normal attacks and pet specials are left out, as each line pushes another out of a full
        // log.
        if (ResourceSkill.Get(id) is { } skill && MyPlayer.Get() is { } player
            && !skill.ContainsTag(ResourceTag.NORMAL_ATTACK) && !skill.ContainsTag(ResourceTag.PET_SPECIAL_ATTACK))
            AddBattleInfo(InfoType.NORMAL, "BattleInfo_PlayerUsedSkill".L(skill.GetName(player.gs_zodiacType)));
    }
}
