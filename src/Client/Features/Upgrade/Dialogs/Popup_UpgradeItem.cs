/*
 * Shows an item, the price, chance and materials of its next upgrade, and leaves the upgrade
 * itself to a callback. Initialize stores the item, the material and the callback, and has to come
 * first, as the other steps read them. OnOK only invokes the callback; ShowFXUpgrade then plays
 * the result, and a timer leads back to Initialize with the item's new state or closes the dialog.
 */
namespace Orvane;

/// <summary>Asks whether to upgrade an item with one material. Its opener sends the request and reports the outcome.</summary>
[Unused]
public sealed class Popup_UpgradeItem : UIPopup
{
    const float SuccessSeconds = 2.8f, FailureSeconds = 3;

    readonly CanvasGroup contentsGroup = null!;
    readonly Thumb cellItem = null!;
    readonly Label txtName = null!, txtDesc = null!, txtUpgradeRatio = null!, txtCost = null!;
    readonly Label txtBlessingCount = null!, txtFavorCount = null!;
    readonly Image imgCost = null!, imgBlessingCount = null!, imgFavorCount = null!;
    readonly Toggle toggleUseDoubleUpgrade = null!, toggleUseDownPrevention = null!;
    readonly SceneObject fxUpgradeSuccess = null!, fxUpgradeFailed = null!;
    ResourceItem _resUpgrader = null!;
    TItem _titem = null!;
    Action<bool>? _callback;

    public bool useDoubleUpgrade => toggleUseDoubleUpgrade.On;

    public bool useDownPrevention => toggleUseDownPrevention.On;

    public void Initialize(ResourceItem resUpgrader, TItem titem, Action<bool>? callback)
    {
        _resUpgrader = resUpgrader;
        _titem = titem;
        _callback = callback;
        // Lifts the lock that ShowFXUpgrade sets before it comes back here.
        contentsGroup.SetInteractable(true);

        string name = titem.GetData()?.name ?? "";
        // The level is left out at 0; at level 3 the name ends in " +3".
        txtName.Text = $"[{titem.GetGradeText()}] {name}{(titem.level > 0 ? $" +{titem.level}" : "")}";
        txtName.Ink = ItemLooks.InkOfGrade(ItemRule.GetGrade(titem));
        txtDesc.Text = "Popup_UpgradeItem_Upgrade".L(name);
        cellItem.SetFlag(Thumb.FlagType.TOOL_TIP).ShowOwned(titem, isWorn: false);

        // Price and chance are both read at the item's present level, and the cast drops any
        // fraction of the price.
        long cost = (long)resUpgrader.param1.Get(titem.level);
        imgCost.Sprite = ResourceItem.Get(ItemIDs.GOLD)?.sprite.Get();
        txtCost.Text = "GameMoney_F".L(cost.ToMoneyNum());
        // Without a player the comparison with null is false, so the price shows as out of reach.
        txtCost.Ink = cost <= MyPlayer.Get()?.GetCurrency(Currency.GOLD) ? "text" : "bad";
        txtUpgradeRatio.Text = $"{resUpgrader.param2.Get(titem.level):n0}%";
        ShowNeed(imgBlessingCount, txtBlessingCount, "UpgradeItem_BlessCount", ResourceTag.EQUIPMENT_UPGRADE_BLESS);
        ShowNeed(imgFavorCount, txtFavorCount, "UpgradeItem_FavorCount", ResourceTag.EQUIPMENT_UPGRADE_FAVOR);
    }

    /// <summary>The dialog stays open for the outcome.</summary>
    public override void OnOK()
    {
        PlayClick();
        _callback?.Invoke(true);
    }

    /// <summary>Plays the outcome, and then asks again for the item as it is now, or closes if it is gone.</summary>
    public void ShowFXUpgrade(bool success)
    {
        // Blocks a second OK while the outcome plays; Initialize unlocks the contents again.
        contentsGroup.SetInteractable(false);
        HideEffects();
        (success ? fxUpgradeSuccess : fxUpgradeFailed).SetActive(true);
        // Has to come before After: it drops the timer of an earlier outcome, which would
        // otherwise refill or close the dialog during this one.
        StopAllRoutines();
        After(success ? SuccessSeconds : FailureSeconds, () =>
        {
            HideEffects();
            // Looked up again by ID, since _titem may still hold the level from before the
            // upgrade.
            if (MyPlayer.Get()?.GetBagItem(ItemIDs.GAME_BAG, _titem.id) is { } fresh)
                Initialize(_resUpgrader, fresh, _callback);
            else
                Hide();
        });
    }

    void OnToggle(bool _) => PlayClick();

    void HideEffects()
    {
        fxUpgradeSuccess.SetActive(false);
        fxUpgradeFailed.SetActive(false);
    }

    /// <summary>
    /// Reads the level from _titem, so Initialize sets that field before it calls this.
    /// </summary>
    void ShowNeed(Image icon, Label count, string setting, ResourceTag tag)
    {
        // The list starts with the need at level 1: level 4 asks for index 3, and level 0 asks for
        // -1, which is left to GetClamp.
        int needed = GameData.Get().GetIntArray(setting).GetClamp(_titem.level - 1, 0);
        int held = MyPlayer.Get()?.GetCountBagItemsByTag(ItemIDs.GAME_BAG, tag) ?? 0;
        icon.Sprite = ItemRule.GetSpriteByTag(tag);
        icon.SetActive(icon.Sprite != null);
        count.Text = $"{held}/{needed}";
        count.Ink = held < needed ? "bad" : "text";
    }
}
