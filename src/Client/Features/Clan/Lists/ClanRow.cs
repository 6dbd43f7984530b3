namespace Orvane;

/// <summary>A clan in a list: its mark and its main facts. Its children in a template stand at its end.</summary>
public sealed class ClanRow : Button
{
    readonly ClanFlag flag = null!;
    readonly RankBadge rank = null!;
    readonly Label txtName = null!, txtLevel = null!, txtMaster = null!, txtCount = null!, txtDesc = null!;

    public ClanRow Show(TClanStub clan)
    {
        flag.SetFlag(clan);
        txtName.Text = clan.name;
        txtLevel.Text = $"Lv.{clan.level}";
        txtMaster.Text = clan.master_player_name;
        txtCount.Text = ClanTexts.Count(clan.players, clan.maxPlayers);
        txtDesc.Text = clan.desc;
        return this;
    }

    public void ShowRank(int place)
    {
        rank.SetActive(true);
        rank.Show(place);
    }

    /// <summary>Shows or hides one of the buttons that the template gave the row.</summary>
    public Button Bind(string name, bool isShown, Action? click)
    {
        var button = Object.Get<Button>(name)!;
        button.SetActive(isShown);
        button.Click = click;
        return button;
    }
}
