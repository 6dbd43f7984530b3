/*
 * Fills the stat, enchant and set tabs for a piece of equipment. RefreshMidPanelEquip is the way
 * in, also on a tab click: it clears the help text and the set info, runs the one fill method for
 * the current tab and scrolls to the top. The fill methods read the shared _resItem for the kind
 * and _titem for the single piece, clearing their pooled rows before adding new ones. In a
 * comparison the stat tab also looks up the worn piece and shows the differences.
 */
using static Orvane.Formats.ResourceTag;

namespace Orvane;

// The three tabs of a piece of equipment.
public sealed partial class Panel_BagItemToolTip
{
    /// <summary>
    /// Durability is stored in hundredths of what is displayed, so 250 stands for 2.5. The second
    /// number is the opacity of the tab while a help text lies over it.
    /// </summary>
    const float DurabilityUnit = 100, UnderHelpText = 0.2f;

    readonly Box panelMiddleEquip = null!;
    readonly UITabManager equipTab = null!;
    readonly ScrollView scrollRectEquip = null!;
    readonly CanvasGroup canvasGroupMiddleEquip = null!;
    readonly Label txtEquipHelp = null!, txtEquipDesc = null!, txtEquipPrice = null!, txtEquipSetName = null!;
    readonly Label txtEquipUpgradeDurabilityTitle = null!, txtSetItem = null!;
    readonly StatList poolEquipStatRow = null!, rowEquipEnchants = null!, poolEquipSetRow = null!;
    readonly StatRow panelEquipSealable = null!, rowEquipUpgradeGuarantee = null!;
    readonly GaugeRow panelEquipDurability = null!;
    readonly DurabilityPips iconEquipUpgradeDurability = null!;
    readonly ObjectPoolManager poolEquipSetThumb = null!;
    readonly SceneObject rowEquipUpgradeDurability = null!, panelEquipSetItemShortInfo = null!;
    readonly Image iconGoldEquipPrice = null!;
    readonly Thumb thumbSetItem = null!;

    /// <summary>
    /// The order must match the tabs of equipTab, since its index is cast to this type.
    /// </summary>
    public enum TOOLTIP_TAB { STAT, ENCHANT, SET }

    /// <summary>Seals and upgrade attempts belong to one piece, and concern only its owner and its buyer.</summary>
    bool ShowsHistory => IsOwned || _exchange;

    public void OnClickEquipTab() => RefreshMidPanelEquip();

    public void OcCloseSetItemInfo() => panelEquipSetItemShortInfo.SetActive(false);

    /// <summary>
    /// Both ends use the kind's lowest grade, so only the level makes two pieces of one kind
    /// differ.
    /// </summary>
    static (int Min, int Max) AttackOf(ResourceItem weapon, int level) =>
        (weapon.minAttack.Get(level, weapon.minGrade), weapon.maxAttack.Get(level, weapon.minGrade));

    /// <summary>
    /// The part gained by upgrading follows in brackets: 12 at this level against 10 at level zero
    /// gives 12(+2). Without a gain only the value shows.
    /// </summary>
    static string WithGain(float value, float atLevelZero) => NotationRule.NumberNotation(value)
        + (value > atLevelZero ? $"<size=12.5>(+{NotationRule.NumberNotation(value - atLevelZero)})</size>".InNight("good") : "");

    void RefreshMidPanelEquip()
    {
        // A tab click can arrive before any item has been set.
        if (_resItem == null)
            return;
        ShowSection(panelMiddleEquip);
        // The help text is reset before the tab is filled, because the enchant and set tabs may
        // turn it on again.
        ShowHelpText(false);
        OcCloseSetItemInfo();
        Action fill = (TOOLTIP_TAB)equipTab.CurrentIndex switch
        {
            TOOLTIP_TAB.SET => RefreshEquipSet,
            TOOLTIP_TAB.ENCHANT => RefreshEquipEnchant,
            _ => RefreshEquipStat,
        };
        fill();
        scrollRectEquip.ScrollToTop();
    }

    /// <param name="alpha">How much of the tab shows through.</param>
    void ShowHelpText(bool isShow, string helpStr = "", float alpha = 0)
    {
        // Hiding the help brings the tab back to full opacity. With the default alpha of 0 the
        // help replaces the tab completely; a higher value lets it show through.
        canvasGroupMiddleEquip.Opacity = isShow ? alpha : 1;
        txtEquipHelp.ShowUnlessEmpty(isShow ? helpStr : null);
    }

    void RefreshEquipStat()
    {
        // Null outside a comparison or with nothing worn of this type. The lowest piece is taken
        // where several of a type can be worn, being the one worth replacing.
        var worn = _isCompare ? Player.GetAsHeld(Player.GetEquippedItemLowest(_resItem.type)) : null;
        poolEquipStatRow.Clear();
        poolEquipStatRow.AddHeading("Tooltip_Common_Stat".L());
        if (ItemRule.IsWeapon(_resItem))
            AddAttackRow(worn);
        AddOptionRows(worn);
        // The extra skill effects depend on the player's job; a job without an entry adds no rows.
        foreach (long id in _resItem.addSkillStatResourceIDMap.GetValueOrDefault(Player.GetJob()) ?? [])
        {
            if (ResourceManager.Get().GetSkillEffect(id) is { } effect)
                poolEquipStatRow.Add(effect.name).Tint("link").Explain(() => Explain(effect.name, effect.desc));
        }
        txtEquipDesc.ShowUnlessEmpty(_resItem.desc);
        RefreshEquipSealable(panelEquipSealable);
        RefreshEquipUpgrade();
        RefreshEquipDurability();
        ShowPrice(iconGoldEquipPrice, txtEquipPrice);
    }

    void AddAttackRow(TItem? worn)
    {
        // Level zero is the yardstick for the gain that WithGain puts in brackets.
        var plain = AttackOf(_resItem, 0);
        var attack = AttackOf(_resItem, _titem.level);
        var row = poolEquipStatRow.Add(
            (Job.IsMeleeAttacker(NamingJob) ? "AttackPower_Melee" : "AttackPower_Magic").L(),
            $"{WithGain(attack.Min, plain.Min)} ~ {WithGain(attack.Max, plain.Max)}");
        if (worn?.GetData() is { } other)
            row.Compare(Average(attack) - Average(AttackOf(other, worn.level)));

        // Integer division drops the half: 10 to 15 averages 12. Both sides of the comparison are
        // rounded the same way.
        static int Average((int Min, int Max) range) => (range.Min + range.Max) / 2;
    }

    /// <summary>In a comparison, what only the worn piece has follows as zero.</summary>
    void AddOptionRows(TItem? worn)
    {
        // Options are worked out twice, at level zero and at the present level, so that each row
        // can show what upgrading added.
        var plain = ItemRule.GetOptions(_resItem, 0, _resItem.minGrade);
        var own = ItemRule.GetOptions(_resItem, _titem.level, _resItem.minGrade);
        var others = worn?.GetData() is { } other ? ItemRule.GetOptions(other, worn.level, other.minGrade) : [];
        foreach (var (stat, value) in own)
        {
            if (value > 0)
                Add(stat, value, WithGain(value, plain.GetValueOrDefault(stat)));
        }
        foreach (var (stat, value) in others)
        {
            // Stats already listed in the first loop are skipped, so each gets one row. If the
            // worn piece gives 5 of something this one lacks, the row reads 0 with a difference of
            // -5.
            if (value > 0 && own.GetValueOrDefault(stat) <= 0)
                Add(stat, 0, "0");
        }

        void Add(Stat stat, float value, string text)
        {
            var row = poolEquipStatRow.Add(ResourceOption.GetName(stat, NamingJob), text);
            // With nothing worn the other side counts as zero, so the whole value appears as a
            // gain.
            if (_isCompare)
                row.Compare(value - others.GetValueOrDefault(stat));
        }
    }

    void RefreshEquipSealable(StatRow row)
    {
        // The count turns bad below 1, and a piece sealed at present gets a note behind the
        // number.
        int left = _titem.seal_available_count;
        string state = _titem.@sealed ? " " + "Tooltip_IsSeal".L().InNight("good") : "";
        row.Show("Tooltip_SealsLeft".L(), left.ToMoneyNum() + state, left < 1 ? "bad" : "text");
        // The row needs a kind that can be equipped and starts with seals, besides an owner or
        // buyer to whom the count matters.
        row.SetActive(ShowsHistory && ItemRule.IsEquippable(_resItem.type) && _resItem.initSealCount > 0);
    }

    void RefreshEquipUpgrade()
    {
        int safe = _titem.up_guarantee;
        // A guarantee of 0 is shown, in the bad colour, whereas a negative one hides the row.
        rowEquipUpgradeGuarantee
            .Show("Popup_BagItemToolTip_Upgrade_Guarantee".L(), $"+{safe.ToMoneyNum()}", safe < 1 ? "bad" : "text")
            .SetActive(ShowsHistory && !_resItem.ContainsTag(NO_UPGRADE_GUARANTEE) && safe >= 0);

        // A negative value or a maximum below 1 means there is nothing to show, so the row goes.
        // At exactly 0 it stays, and the title says that the piece can no longer be upgraded.
        rowEquipUpgradeDurability.SetActive(ShowsHistory && !_resItem.ContainsTag(NO_UPGRADE_DURABILITY)
            && _titem is { up_durability: >= 0, up_durability_max: >= 1 });
        txtEquipUpgradeDurabilityTitle.Text = _titem.up_durability > 0
            ? "Popup_BagItemToolTip_Upgrade_Durability".L()
            : "Tooltip_Upgrade_Durability_F".L("Tooltip_Can_Not_Upgrade".L().InNight("bad"));
        iconEquipUpgradeDurability.Show(_titem);
    }

    void RefreshEquipDurability()
    {
        int whenNew = _resItem.durability;
        // The lowered maximum is shown only to the owner; others see that of a new piece. In the
        // same way an item that is not a real one counts as undamaged.
        int max = IsOwned ? _titem.durability_max : whenNew;
        int current = _isRealTitem ? _titem.durability : whenNew;
        // Current durability is rounded up and the maximum down: 250 of 1050 reads 3 of 10, and 0
        // appears only when nothing is left. A maximum below 1 gives an empty gauge instead of a
        // division by zero.
        panelEquipDurability.Show(
            "Durability".L(),
            MathF.Ceiling(current / DurabilityUnit).ToMoneyNum(),
            MathF.Floor(max / DurabilityUnit).ToMoneyNum().InNight(max < whenNew ? "bad" : "text"),
            max >= 1 ? (float)current / max : 0);
        panelEquipDurability.SetActive(whenNew > 0);
    }

    void RefreshEquipEnchant()
    {
        rowEquipEnchants.Clear();
        // A kind that cannot be enchanted shows just the help text. The rows have been cleared by
        // then, so none from the previous item remain.
        if (_resItem.ContainsTag(NO_ENCHANT))
        {
            ShowHelpText(true, "ITEM_CAN_NOT_ADJUST_ECHANT".L());
            return;
        }
        bool isBare = true;
        foreach (var (slot, option) in new[] { _titem.option1, _titem.option2, _titem.option3, _titem.option4 }.Index())
        {
            // An empty slot, or one whose option is unknown, gets a placeholder row named after
            // its slot, 0 to 3, and does not count as an enchantment.
            if (option == null || ResourceOption.Get(option.data_id) == null)
            {
                rowEquipEnchants.Add($"Item_Enchant_{slot}".L(), "-");
                continue;
            }
            isBare = false;
            rowEquipEnchants.Add(ResourceOption.GetName(option.data_id, NamingJob), option.value.ToMoneyNum(), "warn")
                .Tint(ItemLooks.InkOfGrade(option.grade));
        }
        // Without any enchantment the help text lies over the empty slots, which stay faintly
        // visible.
        ShowHelpText(isBare, "ITEM_NOT_ADJUST_ECHANT".L(), UnderHelpText);
    }

    void RefreshEquipSet()
    {
        poolEquipSetThumb.Clear();
        poolEquipSetRow.Clear();
        // Before the player's data is there, an empty record stands in, so the lookup has a gender
        // and job to go by.
        var wearer = Player.gs_tplayer?.@public ?? new();
        var set = ResourceManager.Get().GetItemSetbyItemDataID(_resItem.id, wearer.gender, wearer.job);
        txtEquipSetName.Text = set?.name ?? "";
        // Thumbs and rows were cleared above, so a piece without a set leaves only the help text.
        if (set == null)
        {
            ShowHelpText(true, "ITEM_NO_SET_EFFECT".L());
            return;
        }

        // Pieces whose reference leads to no item are dropped, and get neither a thumb nor a place
        // in the count.
        var pieces = set.items.Select(piece => piece.TryGetNode()).OfType<ResourceItem>().ToList();
        var worn = pieces.Where(IsWornSetPiece).ToHashSet();
        foreach (var piece in pieces)
        {
            // Pieces that are not worn are drawn as disabled, yet each one can be clicked for its
            // name and grade.
            poolEquipSetThumb.CloneCell().Get<Thumb>()!.SetFlag(Thumb.FlagType.TOOL_TIP_SETITEM).RefreshItem(piece)
                .SetOnClick(_ => ShowSetPiece(piece)).SetDisable(!worn.Contains(piece));
        }
        // Each step maps a number of pieces to its effects, flattened here to one row per effect.
        // With 3 worn, the steps for 2 and 3 are tinted good and the one for 5 stays quiet.
        foreach (var (needed, effect) in set.effects.SelectMany(step => step.Value.Select(effect => (step.Key, effect))))
        {
            string name = $"{"Popup_BagItemToolTip_ItemSet_F".L(needed)}  {ResourceOption.GetName(effect.statType, set.job)}";
            poolEquipSetRow.Add(name, effect.optionValue.ToMoneyNum(), "warn").Tint(worn.Count >= needed ? "good" : "quiet");
        }
    }

    /// <summary>
    /// A piece counts if any equipment slot holds an item of its kind, so the piece on show need
    /// not be worn itself. Kinds that IsClanSubAcc accepts never count.
    /// </summary>
    static bool IsWornSetPiece(ResourceItem piece) => !ItemRule.IsClanSubAcc(piece)
        && WornSlot.Equipment.Any(slot => slot.Get(Player.gs_tplayer?.clothes).GetData()?.IsKindOf(piece.id) == true);

    void ShowSetPiece(ResourceItem piece)
    {
        // The short info stays open until it is closed or the tab is refreshed; another click just
        // replaces its contents.
        panelEquipSetItemShortInfo.SetActive(true);
        thumbSetItem.RefreshItem(piece);
        txtSetItem.Text = $"{piece.name}\n<size=12.5>{ItemGrade.GetGradeText(piece.minGrade, withSquareBracket: true)}</size>";
        txtSetItem.Ink = ItemLooks.InkOfGrade(piece.minGrade);
    }
}
