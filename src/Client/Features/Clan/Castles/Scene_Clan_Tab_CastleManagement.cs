/*
 * Fills the castle tab from two calls. Initialize shows the notice and keeps whether the clan owns
 * a castle and which one; Refresh then uses both to draw the name, picture and buffs, so it must
 * come second. Without a castle, Refresh leaves the labels and list untouched.
 */
namespace Orvane;

/// <summary>The clan window's tab for a clan that holds a castle: its announcement, and the buffs that it grants.</summary>
public sealed class Scene_Clan_Tab_CastleManagement : Component
{
    readonly Label txtNotice = null!, txtCastle = null!;
    readonly Image imgCastle = null!;
    readonly UITableView buffs = null!;
    bool ownCastle;
    long castleId;

    public void Initialize(bool ownCastle, string castleNotice, int fee, long castleId)
    {
        txtNotice.ShowOrHint(castleNotice, "Clan_Castle_Notice_None");
        this.ownCastle = ownCastle;
        this.castleId = castleId;
    }

    public void Refresh()
    {
        if (!ownCastle)
            return;
        var map = ResourceMap.Get(castleId);
        txtCastle.Text = map?.name ?? "";
        imgCastle.Sprite = ResourceManager.Get().GetCastle(castleId)?.sprite;
        // OfType drops ids that have no ResourceBuff, so Fill and ShowBuff get no null.
        buffs.Show((map?.buffs ?? []).Select(id => ResourceBuff.Get(id)).OfType<ResourceBuff>(), Fill, ShowBuff);
    }

    static void Fill(ResourceBuff buff, SceneObject cell)
    {
        cell.Get<Label>("Name")!.Text = buff.name;
        cell.Get<Image>("Icon")!.Sprite = buff.GetSprite(0);
    }

    static void ShowBuff(ResourceBuff buff) => Shell.ShowAlertOnTop(buff.GetDesc(0));
}
