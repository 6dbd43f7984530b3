/*
 * Holds the click handlers that lead from the main tab to the clan's other screens. Most go
 * through Open, which plays the click sound and then runs the given action at once.
 */
namespace Orvane;

// The links from the main tab to the clan's other screens.
public sealed partial class Scene_Clan_Tab_Main
{
    public void OnDonate() => Open(static () => Shell.ShowPopup<Popup_ClanDonate>());

    public void OnClanBuff() => Open(static () => Shell.ShowPopup<Popup_ClanBuff>().Initialize());

    public void OnClanBenefit() => Open(static () => Shell.ShowPopup<Popup_ClanBenefits>().Initialize(Clan?.level ?? 0));

    public void OnClanStorage() => Open(static () => Shell.Reopen<Popup_Clan_Storage>().Initialize());

    public void OnOpenHistory() => Open(static () => Shell.ShowPopup<Popup_ClanHistory>());

    /// <summary>
    /// The clan window closes in the reply callback, so it stays up while the request is under way.
    /// </summary>
    public void OnJoinBase() => Open(() => Ask(new JoinClanBase(), static _ => Shell.HideAllPopupByType<Popup_Clan>()));

    public void OnRaid() => Open(static () => MyPlayer.Get()?.ShowRaidPopup(isClanRaid: true, -1, initDiff: false, null));

    public void OnClanBattle() => Open(static () => Shell.ShowAlert(Popup_Alert.Type.OK, "Alert_ComingSoon".L()));

    /// <summary>
    /// Without a clan the popup is asked for castle 0.
    /// </summary>
    public void OnShowClanCastleInfo() => Popup_CastleBattle.Show((int)(Clan?.castle_id ?? 0), onReserve: true);

    static void Open(Action open)
    {
        Shell.PlayClick();
        open();
    }
}
