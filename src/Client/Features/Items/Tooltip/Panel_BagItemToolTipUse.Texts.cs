/*
 * Writes items and skills as coloured text. RefreshItemInfo is the main path for items: it fills a
 * name and a description label, joining the pieces from WearerLine, StatsLine, GetOptionsText and
 * DurabilityLine. The pieces bring their own line breaks, so they are appended in order without
 * separators, and a final Trim cleans the ends. GetSkillText stands apart and serves skills. The
 * colour helpers pass through to Panel_BagItemToolTip, so both classes write the same tags.
 */
using System.Text;

namespace Orvane;

// An item or a skill as one rich text, for a place that has only a label.
public sealed partial class Panel_BagItemToolTipUse
{
    const int DetailedSkillText = 1;
    const float WornOut = 0.5f;

    public static string BeginColor(byte r, byte g, byte b, byte a) => Panel_BagItemToolTip.BeginColor(r, g, b, a);

    public static string EndColor() => Panel_BagItemToolTip.EndColor();

    public static string ColorTag(object text, byte r, byte g, byte b, byte a) => Panel_BagItemToolTip.ColorTag(text, r, g, b, a);

    public static string Bold(object x) => Panel_BagItemToolTip.Bold(x);

    public static string GetSkillText(TSkill tskill, int type)
    {
        // Only type 1 gives a text, and only while a player exists and the skill is known;
        // everything else gets "".
        if (type != DetailedSkillText || MyPlayer.Get() == null || tskill.GetData() is not { } skill)
            return "";
        int level = tskill.level;
        // The level limit is read one step lower than the other values: a skill at level 3 uses
        // levelLimit.Get(2) but coolTime.Get(3).
        return "SkillStat_LevelLimit_F".L(Yellow($"Lv.{skill.levelLimit.Get(level - 1)}")) + "\n"
            + "SkillStat_CoolTime_F".L(Yellow("TimeSecond_F".L(skill.coolTime.Get(level)))) + "\n"
            + Attack("SkillStat_MinAttack", skill.minAttack, skill.minAttackPercent)
            + Attack("SkillStat_MaxAttack", skill.maxAttack, skill.maxAttackPercent) + "\n"
            + ColorTag(Cost("SkillStat_ConsumeHP_F", skill.consumeHP), 255, 80, 80, 255)
            + ColorTag(Cost("SkillStat_ConsumeMP_F", skill.consumeMP), 50, 155, 255, 255);

        static string Yellow(object text) => ColorTag(text, 255, 255, 0, 255);

        // Flat and percent values are separate lines under the same caption, and either can be
        // missing. The cast cuts decimals off and does not round: 12.9 shows as 12%.
        string Attack(string key, ConditionValue<int> flat, ConditionValue<float> percent) =>
            (flat.Has() ? $"{key.L()}: {Yellow(flat.Get(level))}\n" : "")
            + (percent.Has() ? $"{key.L()}: {Yellow($"{(int)percent.Get(level)}%")}\n" : "");

        // The line break belongs to the cost, so a skill without one adds only an empty colour
        // pair and no blank line.
        string Cost(string key, ConditionValue<int> amount) => amount.Has() ? key.L(amount.Get(level)) + "\n" : "";
    }

    public static string GetOptionsText(TItem titem)
    {
        if (titem.GetData() is not { } data)
            return "";
        var text = new StringBuilder();
        if (ItemRule.IsWeapon(data))
        {
            // The item's own job comes first, then the player's, then NOVICE when there is no
            // player. It only picks the melee or magic caption; the range stays the same.
            int job = data.job >= 1 ? data.job : MyPlayer.Get()?.GetJob() ?? Job.NOVICE;
            string range = $"{data.minAttack.Get(titem.level, data.minGrade)} ~ {data.maxAttack.Get(titem.level, data.minGrade)}";
            text.Append($"{(Job.IsMeleeAttacker(job) ? "AttackPower_Melee" : "AttackPower_Magic").L()}: {Bold(range)}\n");
        }
        if (data.pvpAttackPower.Has())
            text.Append($"{"PVPAttackPower_F".L(data.pvpAttackPower.Get(titem.level))}\n");
        text.Append($"{ItemRule.GetStaticOptionsDesc(data, titem, showNext: false)}\n");
        // The chain is null only if all four options are, so a single one in any place is enough
        // for the block. The leading break sets it off with a blank line.
        if ((titem.option1 ?? titem.option2 ?? titem.option3 ?? titem.option4) != null)
            text.Append($"\n{ItemRule.GetOptionsDesc(data, titem)}\n");
        if (titem.special_option != null)
            text.Append($"\n{ItemRule.GetSpecialOptionsDesc(data, titem)}\n");
        return text.ToString();
    }

    /// <returns>False for an unknown item, which leaves the labels as they are.</returns>
    public static bool RefreshItemInfo(TItem titem, Label? txtName, Label txtDesc)
    {
        if (titem.GetData() is not { } data)
            return false;
        // Without a name label the right side is not evaluated at all. The level is added from 1
        // upwards, as in " +5", and the line break follows in either case.
        txtName?.Text = ItemRule.GetNameByCanTrade(titem) + (titem.level > 0 ? $" +{titem.level}\n" : "\n");
        txtName?.Ink = GlobalData.Get().GetGradeColor(data.minGrade);

        // An id of 0 stands for a kind and not for a piece someone has, so the trade notice is
        // left out.
        bool isReal = titem.id > 0;
        var text = new StringBuilder($"ItemGrade_{data.minGrade}".L());
        text.Append(isReal && !ItemRule.CanTrade(titem) ? $" {"Item_Status_CannotTrade".L()}\n" : "\n");
        text.Append(WearerLine(titem, data)).Append(StatsLine(titem, data)).Append(GetOptionsText(titem));
        // This test also guards DurabilityLine, which divides by durability_max.
        if (titem.durability_max > 0)
            text.Append(DurabilityLine(titem));
        if (ItemRule.IsPet(data))
            text.Append($"{$"PetType_{data.petType}".L()}\n");
        if (titem.@sealed)
            text.Append($"{"Item_Status_Sealed".L()}\n");
        // A sealed item always shows its remaining seals; an unsealed one does so only if it is
        // real and its kind starts with some.
        if (titem.@sealed || (isReal && data.initSealCount > 0))
            text.Append($"{"InitSealCount".L()}: {Bold(titem.seal_available_count)}\n");
        if (data.gameMoneyPrice > 0)
            text.Append($"{"ItemPrice".L()}: {Bold(data.gameMoneyPrice)}\n");
        txtDesc.Text = text.Append($"\n{data.desc}").ToString().Trim();
        return true;
    }

    static string WearerLine(TItem titem, ResourceItem data)
    {
        // A minLevel of 1 is not mentioned; the limit appears from 2. With no gender, no job,
        // minLevel 10 and jobLevel 0, the line is the level text alone, as OfType drops the nulls
        // before the join.
        string?[] parts =
        [
            data.gender != null ? ItemRule.GetSexTypeStr(data) : null,
            data.job >= 1 ? GameData.JOB.GetJobName(data.job) : null,
            data.minLevel > 1 ? "MinLevel_F".L(data.minLevel) : null,
        ];
        string jobLevel = data.jobLevel > 0 ? "LimitJobLevel_F".L(data.jobLevel) : "";
        string line = $"{string.Join('/', parts.OfType<string>())} {jobLevel}".Trim();
        return Requirement(line, MyPlayer.Get()?.CanEquipItemGenderJobLevel(titem)) + (line == "" ? "" : "\n");
    }

    /// <summary>The stats that a wearer needs, or nothing.</summary>
    public static string DescribeNeeds(ResourceItem data)
    {
        (Stat Stat, int Least)[] needs = [(Stat.STR, data.minStr), (Stat.DEX, data.minDex), (Stat.INT, data.minInt)];
        // Needs of 0 are left out. With minStr 10, minDex 0 and minInt 5, the list is the strength
        // name with 10, a space, then the intelligence name with 5.
        string list = string.Join(' ', needs.Where(need => need.Least > 0)
            .Select(need => $"{ResourceOption.GetName(need.Stat, Job.NONE)} {need.Least}"));
        return list == "" ? "" : "UI_More_F".L(list);
    }

    static string StatsLine(TItem titem, ResourceItem data) => DescribeNeeds(data) is { Length: > 0 } needs
        ? Requirement(needs, MyPlayer.Get()?.CanEquipItemStats(titem)) + "\n"
        : "";

    /// <summary>
    /// isMet is null when there is no player, and then the text is grey just as for an unmet need.
    /// </summary>
    static string Requirement(string text, bool? isMet) =>
        isMet == true ? ColorTag(text, 180, 199, 231, 255) : ColorTag(text, 127, 127, 127, 255);

    static string DurabilityLine(TItem titem)
    {
        float ratio = (float)titem.durability / titem.durability_max;
        // The arms are tried from the top. 0 of 100 is red, 30 of 100 gives 0.3 and the orange
        // tone, and 50 of 100 is exactly WornOut, not below it, so it stays white. The tag opened
        // here is ended in the returned line.
        string color = ratio switch
        {
            <= 0 => BeginColor(255, 0, 0, 255),
            < WornOut => BeginColor(244, 177, 131, 255),
            _ => BeginColor(255, 255, 255, 255),
        };
        return $"{"Durability".L()}: {color}{titem.durability}/{titem.durability_max} ({ratio * 100:n0}%){EndColor()}\n";
    }

    public sealed record OptionKeyValue(string caption, string current, string next);
}
