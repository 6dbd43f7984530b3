/*
 * Shows one clan buff and lets the master start it. Initialize fills in the texts that depend on
 * the buff and its level, then calls Refresh, which finds the state from two sources: the buffs on
 * the player's unit tell whether it runs, the product held by the clan whether it cools down.
 * Refresh is also handed to the countdown, so that the cell can move to its next state by itself.
 */
namespace Orvane;

/// <summary>A buff of the clan: running, cooling down, or ready for the master to start.</summary>
public sealed class Popup_ClanBuff_Cell : Widget
{
    readonly SceneObject objSelected = null!, objCoolTime = null!;
    readonly Thumb thumb = null!;
    readonly Label txtState = null!, txtName = null!, txtDesc = null!, txtBuffTimeF = null!, txtCoolTimeF = null!;
    readonly ClockLabel txtCoolTime = null!;
    readonly CostButton btBuy = null!;

    public ClanBuff Buff { get; private set; } = null!;

    static TClan? Clan => MyPlayer.Get()?.gs_tClan;

    /// <param name="isBuyable">The player is the clan's master.</param>
    public void Initialize(ClanBuff buff, bool isBuyable, Popup_ClanBuff parents)
    {
        // Set first, because Refresh works on this property.
        Buff = buff;
        int level = buff.GetLevel(Clan);
        thumb.RefreshBuff(buff.Buff.id, level);
        txtName.Text = $"LV.{level} {buff.Buff.name}";
        txtDesc.Text = buff.Buff.GetDesc(level);
        txtBuffTimeF.Text = "Clan_Buff_BuffTime_F".L(TimeSpan.FromSeconds(buff.Buff.time).ToString10());
        txtCoolTimeF.Text = "Clan_Buff_CoolTime_F".L(TimeSpan.FromSeconds(buff.GetCoolTime(level)).ToString10());
        // Must precede Refresh, which looks at whether this button is active to decide if the
        // state is written in txtState instead.
        btBuy.SetActive(isBuyable);
        objSelected.SetActive(parents.IsSelected(buff.Item));
        Refresh();
    }

    public void Refresh()
    {
        // Compares in whole seconds: at 100.7 now is 100, so a buff until 100 has ended and one
        // until 101 still runs.
        double now = Math.Floor(GameTime.Get().NowSeconds);
        var running = MyPlayerUnitManager.GetTUnit()?.buff.Find(buff => buff.id == Buff.Buff.id && buff.untilAt > now);
        var held = ClanRule.GetHeld(Clan, Buff.Product);
        // False when the clan does not hold the product, as a comparison with null is.
        bool isCooling = held?.until_at > now;
        bool isReady = running == null && !isCooling;
        // Running comes before cooling when both hold.
        string state = (running != null ? "Popup_ClanBuff_Doing" : isReady ? "Popup_ClanBuff_Active" : "Popup_ClanBuff_Cooling").L();
        btBuy.SetName(state);

        // Members read what the master's button says, but for the offer.
        txtState.SetActive(!isReady && !btBuy.Object.ActiveSelf);
        txtState.Text = state;
        btBuy.SetPrice(Currency.CLANCAPITAL, Buff.GetStartPrice(Buff.GetLevel(Clan))).SetShowCost(isReady).SetInteractable(isReady);
        objCoolTime.SetActive(!isReady);
        // Not ready and not running means cooling, so held is not null below. With a buff until
        // 160 and cooling until 400, the clock first counts to 160, and a Refresh after that
        // counts on to 400.
        if (isReady)
            txtCoolTime.Stop();
        else
            txtCoolTime.CountDown(running?.untilAt ?? held!.until_at, GameTimeUtility.ToString15, Refresh);
    }

    public static void RequestUpdate() => MyPlayer.Get()?.RequestClan();

    public void OnSelect() => Shell.DispatchEvent(GameEventType.SELECT_CLAN_BUFF, this);

    public void OnBuy()
    {
        Shell.PlayClick();
        // The cell does not change its own state here; the reply asks for the clan, and the new
        // data redraws it.
        this.Ask(new ClanBuyBuff { clan_product_id = (int)Buff.Product.id }, static _ => RequestUpdate(),
            AskOptions.Alert | AskOptions.ShowSuccess | AskOptions.OneAtATime);
    }
}
