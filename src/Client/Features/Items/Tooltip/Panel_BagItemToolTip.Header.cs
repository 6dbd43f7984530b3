/*
 * Fills the parts that do not depend on which middle section is open. RefreshTop runs before the
 * section and RefreshWiki after it. RefreshTop takes its wording from DescribeKind, DescribeTrade
 * and DescribeBans, which return null for what has nothing to say, so that the label or the join
 * leaves it out. All of them read the item and flags that Initialize stored.
 */
using static Orvane.Formats.ResourceTag;

namespace Orvane;

// What every item shows: its name and kind, what is not allowed with it, and the small tools.
public sealed partial class Panel_BagItemToolTip
{
    const string Separator = " / ";

    readonly Thumb itemThumb = null!;
    readonly Label txtItemName = null!, txtGrade = null!, txtDescType = null!, txtRestriction = null!;
    readonly ClockLabel txtUntilAt = null!;
    readonly Label txtDescLine01 = null!, txtDescLine02 = null!, txtDescLine03 = null!;
    readonly SceneObject badgeEquipped = null!, panelKind = null!, panelUntilAt = null!, panelTools = null!;
    readonly SceneObject rowAttackPower = null!, iconPowerEqual = null!;
    readonly ChangeMark iconPowerDiff = null!;
    readonly Button btLock = null!, btSeal = null!, btAcquisition = null!, btWiki = null!;

    /// <summary>
    /// Null and empty parts drop out before joining, so no separator is left hanging: "A", null,
    /// "B" gives "A / B", and no parts at all give "".
    /// </summary>
    static string Joined(params string?[] parts) => string.Join(Separator, parts.Where(part => !string.IsNullOrEmpty(part)));

    void RefreshTop()
    {
        badgeEquipped.SetActive(_isEquiped);
        itemThumb.SetFlag(Thumb.FlagType.TOOL_TIP).ShowOwned(_titem, _isEquiped);
        txtItemName.Text = Player.gs_tplayer?.IsGameMaster() == true ? Title + $" ({_titem.id})".InNight("bad") : Title;
        txtGrade.Text = ItemGrade.GetGradeText(_resItem.minGrade);
        // Has to be set before DescribeKind runs, which borrows this ink for the type of a pet the
        // player has.
        txtGrade.Ink = ItemLooks.InkOfGrade(_resItem.minGrade);

        var (type, first, second, third) = DescribeKind();
        txtDescType.ShowUnlessEmpty(type);
        txtDescLine01.ShowUnlessEmpty(first);
        txtDescLine02.ShowUnlessEmpty(second);
        txtDescLine03.ShowUnlessEmpty(third);
        // Reads the two labels back, so it must come after the lines that fill them.
        panelKind.SetActive(txtDescLine02.Text != "" || txtDescLine03.Text != "");
        RefreshAttackPower();
        // Trim removes the line break that remains when only one of the two texts exists, and
        // leaves "" when neither does.
        txtRestriction.ShowUnlessEmpty(ItemRule.IsPet(_resItem) ? null : $"{DescribeTrade()}\n{DescribeBans()}".Trim());

        btLock.SetActive(IsOwned && ItemRule.IsEquippable(_resItem.type));
        // The icon shows the present state and the text below names the action: a locked item has
        // the "lock" icon and the unlock text.
        btLock.Icon = Symbol.Parse(_titem.locked ? "lock" : "unlock");
        btLock.Text = (_titem.locked ? "Tooltip_Unlock" : "Tooltip_Lock").L();
        btSeal.SetActive(IsOwned && ItemRule.CanSeal(_titem));
        btSeal.Text = (_titem.@sealed ? "Tooltip_Unseal" : "Tooltip_Seal").L();
        RefreshUntilAt();
    }

    /// <summary>The type and the first line stand beside the grade, the others below the icon.</summary>
    (string? Type, string? First, string? Second, string? Third) DescribeKind()
    {
        // The first match wins, in the order equipment, avatar item, pet, consumable, then
        // everything else. An item that fits two of these checks is described by the earlier one.
        var kind = _resItem;
        string type = ItemRule.GetItemTypeStr(kind);
        string wearers = Joined(type, $"{ItemRule.GetJobTypeStr(kind)} ({ItemRule.GetSexTypeStr(kind)})");
        // A limit of 0 becomes null, so Joined skips it. Equipment alone replaces a missing level
        // limit with a text of its own.
        string? level = kind.minLevel > 0 ? "LimitLevel".L(kind.minLevel) : null;
        string? jobLevel = kind.jobLevel > 0 ? "LimitJobLevel_F".L(kind.jobLevel) : null;
        if (ItemRule.IsEquipment(kind))
        {
            string needs = Panel_BagItemToolTipUse.DescribeNeeds(kind);
            // With minLevel 0, jobLevel 0 and no stat needs, the last line is just the
            // "NoLimitLevel" text, as the null and the empty string fall away.
            return (null, "PowerLevel".L(kind.itemPower), wearers, Joined(level ?? "NoLimitLevel".L(), jobLevel, needs));
        }
        if (ItemRule.IsAvatarItem(kind))
            return ("AvatarItem".L(), null, wearers, null);
        if (ItemRule.IsPet(kind))
            return (_mine && kind.GetMyPet() != null ? type.InNight(txtGrade.Ink) : null, null, null, null);
        if (ItemRule.IsConsumable(kind))
        {
            // Unlike the wearers line, which names job and sex in any case, a consumable mentions
            // them only when it is limited by them.
            string? job = kind.job > 0 ? $"{ItemRule.GetJobTypeStr(kind)} {"LimitCondition".L()}" : null;
            string? gender = kind.gender != null ? $"{ItemRule.GetSexTypeStr(kind)} {"LimitCondition".L()}" : null;
            string use = Joined("Popup_BagItemToolTip_CategoryUse".L(), ItemRule.IsEatable(kind) ? type : null);
            string? highest = kind.maxLevel > 0 ? "LimitMaxLevel_F".L(kind.maxLevel) : null;
            return (use, null, Joined(job, level, highest, jobLevel), gender);
        }
        string? scroll = kind.ContainsTag(ENCHANT_ZODIAC)
            ? Joined(ItemRule.GetZodiacEnchantString(kind), ItemRule.GetClothesZodiacEnchantString(kind))
            : null;
        return ("Type_OTHER".L(), null, scroll, null);
    }

    void RefreshAttackPower()
    {
        // Null means there is nothing to compare and hides the row. A change of 0 shows the equal
        // icon alone; 12 or -12 shows the change mark alone.
        float? change = ItemRule.IsEquipment(_resItem) ? Player.GetPowerChange(_titem) : null;
        rowAttackPower.SetActive(change != null);
        iconPowerEqual.SetActive(change == 0);
        iconPowerDiff.Show(change ?? 0);
        iconPowerDiff.SetActive(change is not (null or 0));
    }

    /// <summary>
    /// The first true case decides. An item without a creation time says nothing. One that cannot
    /// be registered for exchange, is not sealed and has 2 seals left says that it can be sealed;
    /// with 0 left it says that it cannot be dealt.
    /// </summary>
    string? DescribeTrade() =>
        _titem.created_at <= 0 ? null
        : ItemRule.CanRegisterForExchange(_titem) ? "CanCondition".L("UI_Deal".L()).InNight("speaker")
        : _titem.@sealed || _titem.seal_available_count < 1 ? "CanNotCondition".L("UI_Deal".L()).InNight("bad")
        : "CanCondition".L("UI_Seal".L()).InNight("good");

    /// <summary>
    /// Four of the bans are listed for equipment only, because of the isEquipment test, while the
    /// repair ban can appear for any kind. Decomposing counts as banned through the tag and also
    /// when decomposeID leads to no entry.
    /// </summary>
    string? DescribeBans()
    {
        var kind = _resItem;
        bool isEquipment = ItemRule.IsEquipment(kind);
        (bool IsBanned, string Key)[] bans =
        [
            (kind.ContainsTag(NO_STORAGE), "UI_Storage"),
            (!kind.canDestroy, "UI_Destroy"),
            (kind.ContainsTag(NO_DECOMPOSE) || ResourceDecompose.Get(kind.decomposeID) == null, "UI_Decompose"),
            (isEquipment && kind.ContainsTag(NO_ENCHANT), "Tooltip_Trait_Enchant"),
            (isEquipment && kind.ContainsTag(NO_UPGRADE), "Tooltip_Trait_Upgrade"),
            (isEquipment && kind.ContainsTag(NO_REPAIR_UP_DURABILITY), "Cannot_Repair_Upgrade_Durability"),
            (isEquipment && kind.ContainsTag(NO_REPAIR_UP_DURABILITY_MATERIAL), "Cannot_Repair_Upgrade_Durability_Material"),
            (kind.ContainsTag(NO_REPAIR_DURABILITY), "Tooltip_Trait_Repair"),
        ];
        string list = Joined([.. bans.Where(ban => ban.IsBanned).Select(ban => ban.Key.L())]);
        return list == "" ? null : "CanNotCondition".L(list).InNight("bad");
    }

    void RefreshUntilAt()
    {
        // All three are needed: an item with a real id, an end time, and the tag on its kind. An
        // end time without the tag shows no clock.
        bool isTimed = _isRealTitem && _titem.until_at > 0 && _resItem.ContainsTag(TIME_LIMITED);
        panelUntilAt.SetActive(isTimed);
        if (!isTimed)
            return;
        // The callback captures this local and not _titem, so a later Initialize with another item
        // cannot change the time that it counts towards.
        long until = _titem.until_at;
        txtUntilAt.Follow(
            () => GameTimeUtility.SpanFromNowSeconds(until),
            static left => left > TimeSpan.Zero ? left.ToString14() : "OutDated".L());
    }

    void RefreshWiki()
    {
        // The caller's flag alone is not enough: the item needs a known acquisition, and there
        // must be a current room whose mode allows showing it.
        btAcquisition.SetActive(_showAcquisition && Popup_ItemAcquisition.HasAcquisition(_resItem.id)
            && Room.Get() is { } room && Room.Mode.CanShowItemAcquisition(room.mode));
        btWiki.SetActive(_showWiki && Popup_StatCalculator.CanShow(_resItem));
        // Counts the buttons' active flags, so all four must be set by now; the panel goes when
        // none is left.
        panelTools.SetActive(new[] { btLock, btSeal, btAcquisition, btWiki }.Any(tool => tool.Object.ActiveSelf));
    }
}
