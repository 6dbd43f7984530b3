namespace Orvane.Practice;

/// <summary>A clan's master has skills of their own in a siege. To leave it and come back does not end their cool-downs.</summary>
sealed class SiegeSkills
{
    readonly List<TSkill> skills = [.. GameData.CASTLEBATTLE.SKILLS.Select(id => new TSkill { data_id = (int)id, level = 1 })];

    public static void Lend(Player player)
    {
        if (player.Character.ClanRank != ClanRole.MASTER)
            return;
        var skills = player.Transient<SiegeSkills>().skills;
        // A bot never misses, and its boulders would fell whoever walks in.
        player.Spells.Lent = player.Character.IsBot
            ? skills.FindAll(skill => skill.GetData()?.skillType != ResourceSkill.SkillType.ATTACK) : skills;
    }
}
