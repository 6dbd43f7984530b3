namespace Orvane.Practice;

/// <summary>
/// A clan's master has skills of their own in a siege. Their cool-downs go on for those who leave it or lose the connection.
/// </summary>
sealed class SiegeSkills
{
    readonly Dictionary<long, List<TSkill>> byMaster = [];

    public static void Lend(Player player)
    {
        if (player.Character.ClanRank != ClanRole.MASTER)
            return;
        var byMaster = player.Server.Transient<SiegeSkills>().byMaster;
        if (!byMaster.TryGetValue(player.Character.ID, out var skills))
        {
            skills = [.. GameData.CASTLEBATTLE.SKILLS.Select(id => new TSkill { data_id = (int)id, level = 1 })];
            byMaster.Add(player.Character.ID, skills);
        }

        // A bot never misses, and its boulders would fell whoever walks in.
        player.Spells.Lent = player.Character.IsBot
            ? skills.FindAll(skill => skill.GetData()?.skillType != ResourceSkill.SkillType.ATTACK) : skills;
    }
}
