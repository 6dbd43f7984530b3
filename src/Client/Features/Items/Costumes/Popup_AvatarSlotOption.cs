/*
 * Shows the current bonus of one costume slot and lets the player spend a ticket to draw another.
 * Show opens the popup and hands it the row and slot index; OnOK sends the request, writes the
 * reply into the player's option ids and redraws the row behind. ShowOption then plays the effect,
 * and _isWaiting blocks further draws until it ends.
 */
namespace Orvane;

/// <summary>The bonus of a costume slot, which a ticket draws again.</summary>
public sealed class Popup_AvatarSlotOption : UIPopup
{
    const float EffectSeconds = 1.5f, TicketIconSize = 28;

    readonly Label txtName = null!, txtStat = null!;
    readonly CostButton btnChange = null!;
    readonly SceneObject objEffect = null!;

    AvatarSlotOption? _parent;
    /// <summary>
    /// Stays -1 until Initialize; Describe then writes empty texts, and the range check in OnOK
    /// keeps the ids untouched.
    /// </summary>
    int _slot = -1;
    bool _isWaiting;

    static int TicketID => GameData.ITEM.AVATAR_OPTION_GACHA_TICKET_ID;

    static int Tickets => MyPlayer.Get().CountHeld(TicketID);

    public static void Show(AvatarSlotOption parent, int slot) =>
        Shell.ShowPopup<Popup_AvatarSlotOption>().Initialize(parent, slot);

    public void Initialize(AvatarSlotOption? parent, int slot)
    {
        _parent = parent;
        _slot = slot;
    }

    [OnEvent(GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    public override void Refresh()
    {
        AvatarSlotOption.Describe(_slot, txtName, txtStat);
        btnChange.SetName("AvatarSlotOption_Change".L())
            .SetIcon(ResourceItem.Get(TicketID)?.sprite.Get(), TicketIconSize)
            .SetCost($"{Tickets}/1")
            .SetAffordable(Tickets > 0);
    }

    public override void OnOK()
    {
        // Stops a second request while one is under way or its effect still plays.
        if (_isWaiting)
            return;
        PlayClick();
        if (Tickets < 1)
        {
            Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_ITEM);
            return;
        }

        // Released at once on failure, but after success only when the effect has run for
        // EffectSeconds.
        _isWaiting = true;
        Ask(new ChangeAvatarOption { slot_index = _slot }, _ => ShowOption(), onFailed: () => _isWaiting = false, apply: reply =>
        {
            if (MyPlayer.Get() is { gs_avatarOptionIDs: var ids } player && _slot >= 0 && _slot < ids.Length)
            {
                ids[_slot] = reply.option_id;
                // The stats are cached, so they must be worked out again once the slot's option id
                // has changed.
                player.RefreshCachedCalcStat();
            }
            // The row may be gone by the time the reply comes.
            _parent.OrNull()?.Refresh();
        });
    }

    void ShowOption()
    {
        Refresh();
        objEffect.SetActive(true);
        After(EffectSeconds, () =>
        {
            _isWaiting = false;
            objEffect.SetActive(false);
        });
    }
}
