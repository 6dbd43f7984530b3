namespace Orvane;

/// <summary>A row of the skill book: a skill, followed by those that replace it rank by rank.</summary>
public sealed class SkillChainRow : Component
{
    readonly Label txtName = null!;
    readonly ObjectPoolManager pool = null!;

    public List<SkillRankCell> Cells { get; } = [];

    /// <summary>The last one that is learned, or else the first.</summary>
    public static ResourceSkill RankInUse(List<ResourceSkill> chain, MyPlayer player) =>
        chain.FindLast(skill => player.GetTSkillByDataID(skill.id) != null) ?? chain[0];

    public void Show(List<ResourceSkill> chain, MyPlayer player, long selectedID, Action<ResourceSkill> pick)
    {
        txtName.Text = RankInUse(chain, player).GetName(player.gs_zodiacType) ?? "";
        Cells.Clear();
        pool.Show(chain, (ResourceSkill skill, SkillRankCell cell) =>
        {
            cell.Show(skill, player, isLast: skill == chain[^1], () => pick(skill));
            Cells.Add(cell);
        });
        Mark(selectedID);
    }

    public void Mark(long selectedID) => Cells.ForEach(cell => cell.thumb.SetSelect(cell.SkillID == selectedID));
}
