using System.Collections;

namespace Orvane;

// What the premium services let the player do in the field.
public sealed partial class Scene_Game
{
    /// <summary>The character is to hunt on, and the game is about to quit.</summary>
    bool isLeavingToHunt;

    public void EnterPremiumDungeon(int mapID)
    {
        if (MyPlayer.Get() is not { } player)
            return;
        int tickets = player.CountHeld(ItemIDs.PREMIUN_DUNGEON_TICKET, ItemIDs.CABINET_BAG);
        if (Room.Get() is { IsPremium: true, IsAlive: true })
            Shell.ShowAlert(Popup_Alert.Type.OK, "Alert_Already_Using_Premium_Dungeon".L());
        else if (tickets > 0)
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Alert_Premium_Dungeon_Enter_F".L(tickets), Enter).SetDeed("UI_Entry");
        else
            Shell.ShowAlert(Popup_Alert.Type.OK, "Alert_Not_Have_Premium_Dungeon_Ticket".L());

        void Enter() => player.JoinRoomByMapID(mapID, forced: true, usePremiumTicket: true);
    }

    /// <param name="verbose">Tell the player why not.</param>
    public bool CanUsePremiumShopNPC(bool verbose)
    {
        if (!HoldsService(GameData.PREMIUM.SHOP_NPC_SERVICE_ID, verbose ? "Alert_Premium_Buy_ShopNPC" : null))
            return false;
        bool isAllowed = Room.Get() is { } room && !GameData.PLAYER.PREMIUM_SHOP_NPC_FORBIDDEN_MAP_IDS.Contains(room.troom.mapID);
        if (!isAllowed && verbose)
            Shell.ShowRefusal("System_CannotUsedHere".L());
        return isAllowed;
    }

    public void ShowPremiumShopNPC()
    {
        if (!CanUsePremiumShopNPC(verbose: true))
            return;
        WorldClient.Get().SendPacket(new OpenPremiumShop());
        MyPlayerUnitManager.ClearLastTouchedUnitID();
    }

    /// <summary>Lets the character hunt on alone, and quits the game after a countdown that nothing stops.</summary>
    /// <param name="onCountDown">Gets the seconds that are left, down to 0.</param>
    public bool SetOfflineBattle(Action<int> onCountDown)
    {
        if (Room.Get() is not { IsInstantMode: false })
        {
            Shell.ShowRefusal("System_CannotUsedHere".L());
            return false;
        }
        if (GameData.PREMIUM.OFFLINE_BATTLE_SERVICE_ID is > 0 and var service && !HoldsService(service, "Alert_Premium_Buy_Offline"))
            return false;
        isLeavingToHunt = true;
        ReserveOfflineBattle();
        CoroutineManager.StartGetID(QuitAfterCountdown(onCountDown));
        return true;
    }

    /// <summary>Tells the server, again after a lost connection, that the character is to hunt on.</summary>
    public void ReserveOfflineBattle()
    {
        if (isLeavingToHunt)
            WorldClient.Get().SendPacket(new ReserveNextOfflineBattle());
    }

    /// <param name="offer">The text that leads to a missing service in the shop; null to say nothing.</param>
    static bool HoldsService(long serviceID, string? offer)
    {
        bool isHeld = MyPlayer.Get()?.GetPremiumServiceByDataID(serviceID) is { } service
            && (service.until_at <= 0 || !GameTime.Get().IsBeforeNow(service.until_at));
        if (!isHeld && offer != null)
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, offer.L(), () => Popup_CashShop.Show(serviceID))
                .SetDeed("Popup_Event_Package_GoShop");
        return isHeld;
    }

    static IEnumerator QuitAfterCountdown(Action<int> onCountDown)
    {
        yield return Utility.CountDown(Constants.OFFLINE_BATTLE_COUNTDOWN_SECOND, 1, onCountDown);
        onCountDown(0);
        Stage.Current.Quit();
    }
}
