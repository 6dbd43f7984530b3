/*
 * Runs the upgrade tab, where a refresh turns the selected item and the three booster toggles into
 * a chance, a price and a status. A click asks for confirmation unless success is certain, then
 * DoUpgrade sends the item with the boosters that are on. Events are ignored from the reply until
 * FinishUpgrade, which returns the item to the bag, marks it if it can now be promoted and
 * announces the end. InitUpgrade connects the toggles to the refresh.
 */
using static Orvane.GameEventType;
using static Orvane.Wire.StatusCode;

namespace Orvane;

// Raising an item's level.
public sealed partial class Popup_Advance
{
    const int Certain = 100;

    public readonly CostButton btnUpgrade = null!;
    public readonly SceneObject panelUpgradeStats = null!;
    public readonly UIRect rt_FailLimit = null!, rt_NoLiskLimit = null!, rt_Percent = null!;

    readonly AdvanceTarget targetUpgrade = null!;
    readonly UpgradeMaterial baseScroll = null!, addScroll = null!, stabilizer = null!, accelerator = null!;
    readonly SceneObject panelUpgradeThumbs = null!, obj_GradeArrow = null!, obj_StatMaxLevel = null!;
    readonly SceneObject txt_AddPercent_Event = null!, btEventTip = null!;
    readonly DurabilityPips pipsUpgrade = null!;
    readonly StatChanges statsUpgrade = null!;
    readonly Label txt_NoLiskLimit_Value = null!, txt_Percent = null!, txt_AddPercent = null!;
    readonly Label txt_BeforeGrade = null!, txt_AfterGrade = null!;
    /// <summary>
    /// Stays set while its toggle is off; the toggle decides whether it counts and is sent.
    /// </summary>
    long _selectAddPercentItemID;

    public Toggle toggle_AddScroll => addScroll.toggle;

    public Toggle toggle_Stabilizer => stabilizer.toggle;

    public Toggle toggle_Accelerator => accelerator.toggle;

    public void OnClickUpgrade()
    {
        PlayClick();
        // Besides a passing status, the offer must carry a chance, since the question below
        // depends on it.
        if (_waitResult || ChooseMarked() || _selectedItem is not { } item || !Shell.HandleCommonStatus(_selectedStatus)
            || UpgradeOffer.For(item, Terms) is not { Chance: { } chance } offer)
            return;
        Shell.DispatchEvent(TOUCH_UPGRADE);
        // The question is skipped when nothing can go wrong: 90 with an extra 10 reaches 100, or
        // the offer is guaranteed. Otherwise the text depends on whether exactly one point of
        // durability is left.
        if (chance.percent + (toggle_AddScroll.On ? chance.addPercent : 0) >= Certain || offer.IsGuaranteed)
            DoUpgrade();
        else
            Shell.ShowQuestionOnTop($"Popup_Advance_Warning_Upgrade_{(item.up_durability == 1 ? 1 : 2)}".L(), DoUpgrade)
                .SetDeed("UI_Upgrade").AsWarning();
    }

    void InitUpgrade()
    {
        addScroll.toggled = () => FollowToggle(GameEvent.Get(TOUCH_UPGRADE_BOOST));
        // The stabilizer and the accelerator share an event type and differ by its argument, 0 or
        // 1.
        stabilizer.toggled = () => FollowToggle(GameEvent.Get(TOUCH_UPGRADE_MATERIAL, 0));
        accelerator.toggled = () => FollowToggle(GameEvent.Get(TOUCH_UPGRADE_MATERIAL, 1));

        void FollowToggle(GameEvent touch)
        {
            PlayClick();
            Shell.DispatchEvent(touch);
            RefreshUpgrade();
        }
    }

    void ResetBoosters()
    {
        _selectAddPercentItemID = GameData.ITEM.UPGRADE_DEFAULT_ADDPERCENT_ITEM_ID;
        // Switched silently, so that resetting does not set off the click sound, event and refresh
        // of FollowToggle.
        Array.ForEach([toggle_AddScroll, toggle_Stabilizer, toggle_Accelerator], static toggle => toggle.SetSilently(false));
    }

    void RefreshUpgrade()
    {
        // An item with no durability left is refused and dropped here, before anything is drawn
        // for it.
        if (_selectedItem is { up_durability: 0 })
        {
            Shell.ShowRefusal(ITEM_NO_DURABILITY);
            DropTarget();
        }
        // Read only after the possible drop above, so that the rest does not work with the dropped
        // item.
        var item = _selectedItem;
        var offer = UpgradeOffer.For(item, Terms);
        targetUpgrade.Show(offer == null ? null : item);
        panelUpgradeThumbs.SetActive(offer != null);
        _selectedStatus = offer?.Refusal ?? BAD_REQUEST;
        if (item != null && offer != null)
        {
            // May turn a SUCCESS status into a shortage of scrolls or money, so it has to run
            // before the button and the refusal text are set.
            RefreshUpgradeMaterials(offer);
            RefreshUpgradeStat(item, offer);
            pipsUpgrade.Show(item);
            txt_NoLiskLimit_Value.Text = $"+{item.up_guarantee}";
        }

        btnUpgrade.ShowPrice(offer?.Price, _selectedStatus == SUCCESS);
        // Without an offer the head already shows its hint, so SUCCESS is passed to hide the
        // refusal text.
        targetUpgrade.Explain(offer == null ? SUCCESS : _selectedStatus);
    }

    void RefreshUpgradeMaterials(UpgradeOffer offer)
    {
        // At 100 percent the extra scroll and the stabilizer are given this reason. The
        // accelerator is not, as it is shown without one.
        string? needless = offer.Percent >= Certain ? "Not_Use_Upgrade_Material_Percent_100" : null;
        baseScroll.Show(offer.Scroll);
        addScroll.Show(new(_selectAddPercentItemID, offer.ExtraScrollCount), needless);
        accelerator.Show(offer.Accelerator);
        // The guarantee takes precedence over the needless text when both apply.
        if (offer.IsGuaranteed)
            stabilizer.Show(offer.Stabilizer, "CenterLabel_Advance_Upgrade_IsGuarantee", "Popup_Advance_IsGuarantee");
        else
            stabilizer.Show(offer.Stabilizer, needless);

        // Zero while the toggle is off or the item has no resource. The total is capped, so 95 and
        // 10 show 100%, while the label for the scroll still shows 10.
        int extra = toggle_AddScroll.On ? ResourceItem.Get(_selectAddPercentItemID)?.upgradeAddPercent ?? 0 : 0;
        txt_Percent.Text = $"{Math.Min(offer.Percent + extra, Certain)}%";
        txt_AddPercent.Text = "Popup_Advance_WithScroll_F".L(extra);
        txt_AddPercent.SetActive(extra > 0);
        txt_AddPercent_Event.SetActive(offer.Bonus >= 1);
        btEventTip.SetActive(offer.Bonus >= 1 || offer.Discount > 0);
        rt_Percent.Object.SetActive(offer.Chance != null);

        // A booster that the player is short of has been switched off by now.
        if (_selectedStatus == SUCCESS)
            _selectedStatus = !baseScroll.IsHeld ? NOT_ENOUGH_UPGRADE_SCROLL
                : CanPay(offer.Price) ? SUCCESS
                : NOT_ENOUGH_GAME_MONEY;
    }

    void RefreshUpgradeStat(TItem titem, UpgradeOffer offer)
    {
        bool hasNext = titem.level < offer.TopLevel;
        // Relies on the item having a stage; the caller comes here only with an item that has an
        // offer.
        var now = ItemStage.Of(titem)!.Value;
        // At the top level there is no next stage, so null is passed and the arrow and the second
        // label are hidden below.
        statsUpgrade.Show(now, hasNext ? now with { Level = now.Level + 1 } : null);
        txt_BeforeGrade.Text = $"+{titem.level}";
        txt_AfterGrade.Text = $"+{titem.level + 1}";
        txt_AfterGrade.SetActive(hasNext);
        obj_GradeArrow.SetActive(hasNext);
        obj_StatMaxLevel.SetActive(!hasNext);
    }

    void OnGuaranteeTip() => Utility.ShowTextToolTipByKey("Popup_Advance_Tip_Upgrade_Guarantee");

    void OnDurabilityTip() => Utility.ShowTextToolTipByKey("Popup_Advance_Tip_Upgrade_Durability");

    void OnEventTip()
    {
        if (UpgradeOffer.For(_selectedItem, Terms) is not { } offer)
            return;
        // A reason that does not apply is null and is filtered out before joining, so no blank
        // line appears. A discount of 0.5 reads as 50, and the cast cuts off any fraction.
        string?[] lines =
        [
            offer.Discount > 0 ? "Popup_Advance_Discount_Upgrade_F".L((int)(offer.Discount * 100)) : null,
            offer.Bonus > 0 ? "Popup_Advance_IncreaseRatio_Upgrade".L() : null,
        ];
        Utility.ShowTextToolTip(string.Join('\n', lines.OfType<string>()));
    }

    void DoUpgrade()
    {
        // The question may be answered after the window has closed or the item has gone.
        if (!IsOpen || _selectedItem is not { } item)
            return;
        // Keeps the old level for the result, which shows it beside the item from the reply.
        var before = WireCodec.Clone(item);
        var request = new UpgradeItem
        {
            item_id = item.id,
            use_add_percent_id = toggle_AddScroll.On ? _selectAddPercentItemID : 0,
            use_stabilizer = toggle_Stabilizer.On,
            use_accelerator = toggle_Accelerator.On,
        };
        Send(request, reply =>
        {
            // Stays set until FinishUpgrade, which the result calls through onComplete.
            _ignoreEvents = true;
            Result.Get_ItemUpgrade()?.Play(new Result_ItemUpgrade.Data
            {
                status = reply.status,
                resItem = before.GetData(),
                beforeItem = before,
                afterItem = reply.item,
                onComplete = () => FinishUpgrade(reply.item),
            });
        }, static reply => reply.item);
    }

    /// <summary>
    /// Bag and promotion mark are updated even if the window has closed meanwhile. A reply without
    /// an item changes neither the bag nor the target.
    /// </summary>
    void FinishUpgrade(TItem? item)
    {
        if (item != null)
            Me?.ReturnToBag(item);
        // Also if the bag knew of it before the reply.
        if (BagItem(item?.id ?? 0) is { } upgraded && ItemRule.CanPromoteItem(upgraded))
            AddCanPromoteItem(upgraded.id);
        _ignoreEvents = false;
        // Drops the item only if it is still the target and has reached the top level for its
        // grade. A null item fails the comparison of ids.
        if (IsOpen && item?.id == _selectedItemID && ItemRule.IsItemMaxLevel(item.GetData(), item.level, ItemRule.GetGrade(item)))
            DropTarget();
        // Sent last, after the bag, the mark and the target are settled, and also when the window
        // is closed.
        Shell.DispatchEvent(UPGRADE_END);
    }
}
