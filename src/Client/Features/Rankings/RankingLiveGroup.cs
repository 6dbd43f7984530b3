namespace Orvane;

/// <summary>One group of the live ranking, the best first. The player's own row is marked.</summary>
public sealed class RankingLiveGroup : Widget
{
    readonly UITableView table = null!;
    bool isByPower;

    /// <param name="isByPower">Shows the attack power; else the pool that the job lives by, which the server lists first.</param>
    public void Show(List<TPlayer> players, bool isByPower)
    {
        this.isByPower = isByPower;
        table.Show(players, Fill, static player => Popup_PlayerInfo.Show(player.id));
        table.Chosen = players.FindIndex(static player => player.id == MyPlayer.Get()?.gs_id);
    }

    void Fill(TPlayer player, SceneObject cell)
    {
        bool livesByMana = player.@public?.job is Job.MAGICIAN or Job.SHAMAN;
        cell.Get<Label>("Name")!.Text = player.@public?.name ?? "";
        cell.Get<Label>("Score")!.Text = isByPower
            ? (player.@public?.totalAttackPower ?? 0).ToMoneyNum()
            : (player.stats?.stats.FirstOrDefault() ?? 0).ToMoneyNum();
        cell.Find("iconPower")!.SetActive(isByPower);
        cell.Find("iconHp")!.SetActive(!isByPower && !livesByMana);
        cell.Find("iconMp")!.SetActive(!isByPower && livesByMana);
    }
}
