/*
 * Offers two ways to pay for entering a siege or for using a portal within it. Init stores the
 * kind of move, and SetEntrance or SetPortal then writes the texts and fills both offers. The
 * action buttons that spend something stay locked until ChooseOffer has recorded a choice. After
 * that the kind of move decides what they do: for an entrance the left one cancels and the right
 * one enters, and for a portal they are the north and south gates.
 */
namespace Orvane;

/// <summary>The ways to a siege and about in it, each for one of two prices.</summary>
public sealed class Popup_CastleBattle_Move : UIPopup
{
    public enum MoveType { NONE, ENTRANCE, PORTAL }

    const int itemCount = 2, North = 0, South = 1;

    readonly Label txt_Info = null!;
    readonly UITabManager goodsTabs = null!;
    readonly Image[] image_Goods = [];
    readonly Label[] txt_Names = [], txt_Prices = [];
    readonly Label txt_LeftBtn = null!, txt_RightBtn = null!;
    readonly Button btn_Left = null!, btn_Right = null!;
    /// <summary>
    /// Stays -1 until an offer is chosen, and the actions that cost something test for that. It is
    /// also the index sent to the server, so the order of the tabs must match that of the items in
    /// the settings.
    /// </summary>
    int selectedIndex = -1;
    MoveType moveType;
    TCastle? tCastle;

    /// <summary>The portals are those of the siege that the player is in.</summary>
    public override PopupKind Kind => moveType == MoveType.PORTAL ? PopupKind.ClosesElsewhere : PopupKind.Ordinary;

    static GameDataCastleBattle Settings => GameData.CASTLEBATTLE;

    public static void Show(MoveType type) => Shell.ShowPopup<Popup_CastleBattle_Move>().Init(type);

    /// <summary>Closes at once for a player whose clan has no part in a siege.</summary>
    public void Init(MoveType type)
    {
        // Must be set first: the popup's kind, the state of the buttons and the choice of items
        // and prices all read it.
        moveType = type;
        tCastle = MyPlayer.Get()?.castleBattle.gs_tCastle;
        if (ResourceManager.Get().GetCastle(tCastle?.castle_id ?? 0) is not { } castle)
        {
            Hide();
            return;
        }

        // Locks the buttons again until an offer is chosen.
        SetBtnInteractable(false);
        if (type == MoveType.ENTRANCE)
            SetEntrance(castle);
        else
            SetPortal(castle);
    }

    public void SetEntrance(ResourceCastle resCastle)
    {
        txt_Info.Text = "Popup_CastleBattle_Entrance".L(resCastle.name);
        SetOffers("UI_Cancel", "UI_Move");
    }

    public void SetPortal(ResourceCastle resMap)
    {
        txt_Info.Text = "Pouup_CastleBattle_Move".L();
        // The gates are equals, and neither is the one that Enter takes.
        btn_Right.SetButtonSprite(Skin.Parse("button"));
        btn_Right.Default = false;
        SetOffers("Popup_CastleBattle_North", "Popup_CastleBattle_South");
    }

    /// <summary>An offer without an item is hidden.</summary>
    public void SetItem(int index)
    {
        bool isEntrance = moveType == MoveType.ENTRANCE;
        // The item and its price come from parallel lists, so the same index must mean the same
        // offer in both.
        var item = ResourceItem.Get((isEntrance ? Settings.ENTRANCE_ITEMS : Settings.PORTAL_ITEMS).GetSafe(index));
        goodsTabs.buttons[index].SetActive(item != null);
        if (item == null)
            return;

        int price = (isEntrance ? Settings.ENTRANCE_PRICES : Settings.PORTAL_PRICES).GetSafe(index);
        image_Goods[index].Sprite = item.sprite.Get();
        txt_Names[index].Text = item.name;
        // Tickets are shown as held against needed, such as 2/1, and other items as the price
        // alone.
        txt_Prices[index].Text = item.id == ItemIDs.TELEPORT_TICKET
            ? $"{MyPlayer.Get().CountHeld(ItemIDs.TELEPORT_TICKET)}/{price}"
            : price.ToMoneyNum();
    }

    public void SetBtnInteractable(bool interactable)
    {
        // For an entrance the left button is the way to cancel, so it works without a chosen
        // offer. For a portal it is a gate and waits like the right one.
        btn_Left.Interactable = interactable || moveType == MoveType.ENTRANCE;
        btn_Right.Interactable = interactable;
    }

    public void OnLeft()
    {
        if (moveType == MoveType.ENTRANCE)
        {
            OnCancel();
            return;
        }
        PlayClick();
        // The tests for a choice and for the state of the room are left to SendPortal, which both
        // gates share.
        SendPortal(North);
    }

    public void OnRight()
    {
        PlayClick();
        // An entrance needs both a chosen offer and a castle whose server is known; a negative
        // server_id does nothing.
        if (moveType == MoveType.PORTAL)
            SendPortal(South);
        else if (selectedIndex >= 0 && tCastle is { server_id: >= 0 } castle)
            Enter(castle.server_id);
    }

    /// <summary>It costs money, so a second click sends nothing.</summary>
    public void SendPortal(int direction)
    {
        // Checked before the choice, so a player outside a running battle is told why, while a
        // missing castle or offer ends silently.
        if (Room.Get() is not { state: Room.State.PLAYING })
        {
            Shell.ShowCenterLabel("Popup_CastleBattle_PortalDesc".L());
            return;
        }
        if (tCastle == null || selectedIndex < 0)
            return;
        Ask(new CastleBattlePortal { castle_id = tCastle.castle_id, use_index = selectedIndex, direction = direction },
            _ => Hide(), AskOptions.NoOverlay | AskOptions.OneAtATime);
    }

    void SetOffers(string left, string right)
    {
        txt_LeftBtn.Text = left.L();
        txt_RightBtn.Text = right.L();
        for (int index = 0; index < itemCount; index++)
            SetItem(index);
    }

    void ChooseOffer()
    {
        selectedIndex = goodsTabs.CurrentIndex;
        SetBtnInteractable(true);
    }

    /// <summary>A siege on another server is joined as soon as that server has told of the castle.</summary>
    void Enter(int serverID)
    {
        // Copied because the callback below runs later, when selectedIndex may have changed.
        int offer = selectedIndex;
        if (MyPlayer.Get() is not { } player)
            return;
        // On the same server the join is sent directly. Otherwise the offer travels with the event
        // raised after the change of server, and whoever handles that has to send the join.
        if (serverID == player.gs_loginResult.server?.id)
            player.castleBattle.SendJoinCastle(offer);
        else
            player.GoToServer(serverID, _ => Shell.DispatchEvent(GameEventType.CASTLE_BATTLE_SERVER_CHANGE, offer));
    }
}
