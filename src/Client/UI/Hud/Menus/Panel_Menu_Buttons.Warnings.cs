/*
 * Decides when the warning buttons show and what a click on them does. Worn gear is read from the
 * game bag, missing potions from the action pad, and the curse from the unit's buffs. The Refresh
 * methods set the buttons, called by the player and bag handlers of this class or, for the curse,
 * by buff events. The smithy and inn clicks start a ServiceTrip. Timers are tied to the object
 * they change, so that they can be found or stopped through it.
 */
using static Orvane.GameEventType;

namespace Orvane;

// The buttons that warn: of worn gear and missing potions, which walk the player to help, and of a raid's curse.
public sealed partial class Panel_Menu_Buttons
{
    const float BUTTON_COOL_TIME = 1;
    const float ShortDurability = 0.1f, NoticeSeconds = 3;

    readonly Button btnShortDurability = null!;
    readonly Button btnShortPotion = null!;
    readonly Button btnRaidDebuff = null!;
    readonly SceneObject objShortDurability = null!;
    readonly Image imgDebuff = null!;
    readonly Image imgCoolRaidDebuff = null!;

    /// <summary>
    /// Empty without a player, so the searches below find nothing and IsWornOut is not reached.
    /// </summary>
    static List<TItem> BagItems => MyPlayer.Get()?.GetBagItems(ItemIDs.GAME_BAG) ?? [];

    /// <summary>
    /// A novice gets no potion warning, however empty the bag.
    /// </summary>
    static bool NeedsPotions => MyPlayer.Get() is { } player && player.GetJob() != Job.NOVICE;

    public static bool IsShortEquipmentsDurability() => BagItems.Exists(IsWornOut);

    /// <summary>No smith could help with anything that is worn out.</summary>
    public static bool IsAllNoRepairItem() =>
        !BagItems.Exists(static item => IsWornOut(item) && item.GetData()?.ContainsTag(ResourceTag.NO_REPAIR_DURABILITY) != true);

    /// <summary>For the time before the action pad has its lists.</summary>
    public static bool IsShortPotionForAwake() =>
        NeedsPotions && (MyPlayer.Get()!.GetPotionItems_HP().Count == 0 || MyPlayer.Get()!.GetPotionItems_MP().Count == 0);

    public static bool IsShortPotion() => NeedsPotions && Panel_Dpad_Buttons.Get()?.IsEmptyAutoPotions() == true;

    public void RefreshShortDurability()
    {
        // Read before SetActive overwrites it. The notice follows only a change, so it does not
        // come back with every bag update while the gear stays worn.
        bool wasShown = btnShortDurability.Object.ActiveSelf;
        bool isShort = IsShortEquipmentsDurability();
        btnShortDurability.SetActive(isShort);
        if (isShort != wasShown)
            RefreshShortDurabilityNoti(isShort);
    }

    public void RefreshShortDurabilityNoti(bool isShow)
    {
        if (objShortDurability.ActiveSelf == isShow)
            return;
        objShortDurability.SetActive(isShow);
        // Ends the timer of an earlier showing. Otherwise a notice shown at 0 s, hidden at 1 s and
        // shown again at 2 s would vanish at 3 s instead of 5 s.
        Tween.StopAll(objShortDurability);
        if (isShow)
            Tween.Sequence().Wait(NoticeSeconds).Call(() => objShortDurability.SetActive(false)).On(objShortDurability);
    }

    /// <summary>Looks once at the end of the frame, when the action pad has seen the same change of the bag.</summary>
    public void RefreshShortPotion()
    {
        // A check that is already waiting serves later calls too, as it reads the potions only
        // when it runs.
        if (!Tween.IsRunning(btnShortPotion))
            Tween.Sequence().Call(() => btnShortPotion.SetActive(IsShortPotion())).On(btnShortPotion);
    }

    [OnEvent(BUFF_ADDED, BUFF_REMOVED)]
    public void RefreshRaidDebuff()
    {
        // The first buff with the tag wins. An id without data gives null and is passed over, and
        // no unit means no curse.
        var curse = MyPlayerUnitManager.GetTUnit()?.buff.Select(static buff => ResourceBuff.Get(buff.id))
            .FirstOrDefault(static data => data?.ContainsTag(ResourceTag.RAID_DEBUFF) == true);
        btnRaidDebuff.SetActive(curse != null);
        if (curse == null)
            return;
        imgDebuff.Sprite = curse.sprite_Raid.Get() ?? curse.GetSprite(0);
        // Assigned anew each time, so the click describes the curse now shown and not an earlier
        // one.
        btnRaidDebuff.Click = () => OnRaidDebuffInfo(curse);
    }

    public void OnRaidDebuffInfo(ResourceBuff buff)
    {
        Shell.PlayClick();
        Shell.ShowCenterLabel(buff.GetDesc(0));
        // Blocks further clicks until the overlay has run from full to empty; after a quarter of
        // the second it stands at 0.75.
        btnRaidDebuff.Interactable = false;
        Tween.To(1f, 0f, BUTTON_COOL_TIME, left => imgCoolRaidDebuff.FillAmount = left).Eased(Ease.Linear)
            .OnComplete(() => btnRaidDebuff.Interactable = true).On(btnRaidDebuff);
    }

    public void OnFindSmithy()
    {
        Shell.PlayClick();
        // Also true when nothing is worn out, so the trip needs at least one worn item that can be
        // repaired.
        if (IsAllNoRepairItem())
            Shell.ShowCenterLabel("Move_Smithy_Fail_Message".L());
        else
            ServiceTrip.Smithy.Start();
    }

    public void OnFindInn() => Shell.Click(ServiceTrip.Inn.Start);

    /// <summary>
    /// Items without a maximum never count, which also avoids dividing by zero. The limit itself is
    /// not worn: 9 of 100 is, 10 of 100 is not. Only equipped items matter.
    /// </summary>
    static bool IsWornOut(TItem item) =>
        item.durability_max > 0 && (float)item.durability / item.durability_max < ShortDurability
        && MyPlayer.Get()!.IsEquipped(item.id);
}
