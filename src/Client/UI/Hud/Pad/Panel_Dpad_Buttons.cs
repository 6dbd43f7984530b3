/*
 * Draws the fight buttons and runs the action of the large one. Events mostly just raise a flag
 * through Refresh; OnFrame then calls RefreshUI, which reads the player and the unit afresh, and
 * does so after a second even if nobody asked. OnDpadR runs the override while it is valid and
 * otherwise attacks through MyPlayerUnitManager. The buttons for automatic play and following
 * remember the mode they last drew, so that unforced calls return early while it is unchanged.
 * Clicks on the small buttons handled here pass to Scene_Game.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>
/// The buttons of a fight: the large one that acts, and around it picking up, the next target, automatic play, following and the
/// potions. Most of them run a handler of the scene; this decides which show, and how.
/// </summary>
public sealed partial class Panel_Dpad_Buttons : EventBehaviour
{
    /// <summary>
    /// Only ENABLED lets OnDpadR act. DISABLED blocks it but keeps the picture white, while
    /// DISABLED_GRAY blocks it and greys the picture too.
    /// </summary>
    public enum DpadRState { DISABLED_GRAY = -1, DISABLED, ENABLED }

    const float RedrawSeconds = 1;
    const float MarkerSeconds = 1.5f, MarkerStartScale = 1.5f, MarkerEndAlpha = 0.04f;

    static readonly Color Greyed = new(0.4f, 0.4f, 0.4f, 1);

    public readonly DpadController dpadR = null!;
    public readonly Image imgDpadR = null!;
    public readonly Button btnGetDropItem = null!, btnNextTarget = null!, btnAuto = null!;

    readonly Button btnFollow = null!, btnCallPartyPlayer = null!;
    readonly SceneObject objAutoActive = null!, objSemiAutoActive = null!, objBareHand = null!;
    readonly Image imgQuestDropItemEffect = null!;
    readonly Panel_PotionWarning potionHints = null!;

    DpadRState _enabledDpadR = DpadRState.ENABLED;
    /// <summary>
    /// isInit turns true at the end of the first RefreshUI that finds a player and a unit, so later
    /// redraws do not check again for outgrown potions.
    /// </summary>
    bool isInit, _isRefresh;
    int _oldAutoEnabled, _oldFollowEnabled;
    float sinceRedraw;

    public UIRect rtDpadR => dpadR.Rect;

    /// <summary>What the large button does in place of the attack.</summary>
    public IDpadButton? OverrideDpadR
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Refresh();
        }
    }

    public static Panel_Dpad_Buttons? Get() => Scene_Game.FindPanel<Panel_Dpad_Buttons>();

    /// <summary>However often it is asked for, there is one redraw in the next frame.</summary>
    [OnEvent(GAME_SCENE_REFRESHED, FIELD_JOINED, MY_PLAYER_BAG_ITEM_UPDATED)]
    public override void Refresh() => _isRefresh = true;

    public void OnDpadR()
    {
        if (_enabledDpadR != DpadRState.ENABLED)
            return;
        // An override that is set but no longer valid falls through to the attack. If the attack
        // fails, the method returns before the event, so listeners hear only of presses that did
        // something.
        if (OverrideDpadR is { } action && action.IsValid())
            action.OnClick();
        else if (MyPlayerUnitManager.Attack())
            Refresh();
        else
            return;
        Shell.DispatchEvent(TOUCH_DPAD_ATTACK);
    }

    public void SetDpadRButtonEnable(DpadRState state)
    {
        if (state == _enabledDpadR)
            return;
        _enabledDpadR = state;
        imgDpadR.Color = GetImgDpadRColor();
        // Disabling the button also stops automatic play, unless the player has a gs_pet_2. The
        // early return above limits this to real changes of state, which include a step from
        // DISABLED to DISABLED_GRAY.
        if (state != DpadRState.ENABLED && Scene_Game.IsAutoOn && MyPlayer.Get()?.gs_pet_2 == null)
            Scene_Game.StopAuto();
    }

    public void RefreshAutoButton(bool forced)
    {
        // The first draw has to be forced: _oldAutoEnabled starts at 0, so a mode of 0 would look
        // unchanged and the objects would never be set. OnFirstActivate takes care of this.
        if (!forced && Scene_Game.AutoEnabled == _oldAutoEnabled)
            return;
        _oldAutoEnabled = Scene_Game.AutoEnabled;
        objAutoActive.SetActive(_oldAutoEnabled == AutoMode.FULL_AUTO);
        objSemiAutoActive.SetActive(_oldAutoEnabled == AutoMode.SEMI_AUTO);
        btnAuto.Chosen = _oldAutoEnabled is AutoMode.FULL_AUTO or AutoMode.SEMI_AUTO;
    }

    public void RefreshFollowButton(bool forced)
    {
        if (!forced && Scene_Game.GetFollow() == _oldFollowEnabled)
            return;
        _oldFollowEnabled = Scene_Game.GetFollow();
        btnFollow.SetActive(_oldFollowEnabled != FollowMode.BUTTON_OFF);
        btnFollow.Chosen = _oldFollowEnabled == FollowMode.ENABLED;
    }

    /// <summary>
    /// Shows only for the master of a party. Having no room at all passes the last test; a room
    /// passes if it is neither in instant nor arena mode and does not group by hometown.
    /// </summary>
    [OnEvent(MY_PARTY_UPDATED)]
    public void RefreshCallPartyPlayerButton() => btnCallPartyPlayer.SetActive(
        MyPlayer.Get() is { } player && player.HasParty() && player.IsPartyMaster()
        && Room.Get() is null or { IsInstantMode: false, IsArenaMode: false, IsCheckGroupByHometown: false });

    /// <summary>Hides what is of no use to the dead.</summary>
    [OnEvent(MY_UNIT_DEAD, MY_UNIT_RESPAWN)]
    public void RefreshToggleButtonActive()
    {
        // Without a unit the pattern fails as well, so the buttons hide just as they do for a dead
        // player.
        bool isAlive = MyPlayerUnitManager.GetTUnit() is { dead: false };
        foreach (var control in (ReadOnlySpan<Component>)[btnGetDropItem, btnNextTarget, btnAuto, potionHP, potionMP, potionHints])
            control.SetActive(isAlive);
    }

    /// <summary>The pick-up button pulses from the step onto a thing that a quest needs until the step off all drops.</summary>
    public void RefreshGetDropButton(DropItem? dropItem)
    {
        if (dropItem == null)
            imgQuestDropItemEffect.SetActive(false);
        else if (dropItem.tdropItem is { item: { } item } drop && DropItemTypeExtension.Of(drop.type) == DropItemType.FIELD_ITEM
            && MyPlayer.Get()?.quest.CanGetQuestDropItem(item.data_id) == true)
            imgQuestDropItemEffect.SetActive(true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Each round of 1.5 seconds shrinks the marker from 1.5 times its size to 1 while it fades
        // from 1 to 0.04. At a share of 0.5, the scale is 1.25 and the alpha 0.52.
        Tween.Over(MarkerSeconds, share =>
        {
            imgQuestDropItemEffect.Object.LocalScale = new(float.Lerp(MarkerStartScale, 1, share));
            imgQuestDropItemEffect.Alpha = float.Lerp(1, MarkerEndAlpha, share);
        }).Eased(Ease.OutSine).Loop().On(this);
    }

    // Both modes outlive the scene.
    protected override void OnFirstActivate()
    {
        RefreshModeButtons();
        RefreshUI();
    }

    protected override void OnFrame()
    {
        sinceRedraw += Time.Delta;
        if (_isRefresh || sinceRedraw >= RedrawSeconds)
            RefreshUI();
    }

    protected override void OnLateFrame() => FollowSummonedPet();

    [OnEvent(SCREEN_ORIENTATION_CHANGED)]
    void RefreshModeButtons()
    {
        RefreshAutoButton(forced: true);
        RefreshFollowButton(forced: true);
    }

    [OnEvent(MY_PLAYER_UPDATED)]
    void FollowPlayer(GameEvent e)
    {
        // The quick slots are checked only if the update touched the game bag; the redraw is
        // requested either way.
        if (e.subTypes.Contains(MY_PLAYER_GAME_BAG_UPDATED))
            MyPlayer.Get()?.CheckAllQuickSlots();
        Refresh();
    }

    void RefreshUI()
    {
        // Lowered before the work, so that a Refresh raised during it survives until the next
        // frame. It is lowered even when player or unit is missing; the next try then comes with
        // an event or after a second.
        _isRefresh = false;
        sinceRedraw = 0;
        if (MyPlayer.Get() is not { } player || MyPlayerUnit.Get() is not { } unit)
            return;
        // The ride's action ends once no RIDE pet is summoned. The setter calls Refresh, so one
        // more redraw follows in the next frame; by then the override is null and the chain stops.
        if (OverrideDpadR is DpadButtonRideListener && !player.IsPetSummoned(ItemPetType.RIDE))
            OverrideDpadR = null;

        // Without a valid override, the picture is that of the equipped weapon. A unit lacking
        // clothes or an equip slot gives null, which hides the picture and brings up objBareHand.
        imgDpadR.Sprite = OverrideDpadR?.IsValid() == true
            ? OverrideDpadR.GetIcon()
            : unit.gs_tunit?.clothes?.equip_slot?.weapon.GetData()?.sprite.Get();
        imgDpadR.Color = GetImgDpadRColor();
        objBareHand.SetActive(!imgDpadR.SetActiveReturn(imgDpadR.Sprite != null));
        RefreshToggleButtonActive();
        RefreshCallPartyPlayerButton();
        RefreshPotions(showPotionInfo: !isInit && IsInDanger);
        isInit = true;
    }

    Color GetImgDpadRColor() => _enabledDpadR == DpadRState.DISABLED_GRAY ? Greyed : Color.White;

    void OnGetDropItem() => Scene_Game.Get()?.OnGetDropItem();

    void OnNextTarget() => Scene_Game.Get()?.OnNextTarget();

    void OnToggleAuto() => Scene_Game.OnToggleAuto();

    void OnToggleFollow() => Scene_Game.OnToggleFollow();

    void OnCallPartyPlayerButton() => Scene_Game.Get()?.OnCallPartyPlayerButton();
}
