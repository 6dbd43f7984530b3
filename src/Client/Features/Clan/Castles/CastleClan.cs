namespace Orvane;

/// <summary>A clan with its part in a castle's fate, and what it has bid; or that there is none.</summary>
public sealed class CastleClan : Component
{
    readonly string caption = "", whenEmpty = "";

    readonly SceneObject content = null!;
    readonly ClanFlag flag = null!;
    readonly Label txtCaption = null!, txtClanName = null!, txtValue = null!, txtEmpty = null!;
    readonly Button btInfo = null!;

    public void Show(TCastleBid? bid) => Show(bid?.clan, bid?.clan_capital.ToMoneyNum() ?? "");

    /// <param name="name">In place of the clan's own.</param>
    public void Show(TClan? clan, string value, string? name = null)
    {
        content.SetActive(clan != null);
        txtEmpty.SetActive(clan == null);
        if (clan == null)
            return;
        flag.SetFlag(clan);
        txtClanName.Text = name ?? clan.name;
        txtValue.Text = value;
        btInfo.Click = () => Popup_ClanInfo.Show(clan.id);
    }

    protected override void OnCreated()
    {
        txtCaption.Text = caption;
        txtEmpty.Text = whenEmpty;
    }
}
