/*
 * Fills the middle of the tooltip for a pet. RefreshMidPanelSummon opens the section, then builds
 * the stats, the buffs and the energy gauge from _resItem and the player's own pet of that kind.
 * TiringPet links the last two: when it is null, because the kind has no energy or the player has
 * no such pet, both are hidden.
 */
namespace Orvane;

// The section of a companion, a mount or a shape.
public sealed partial class Panel_BagItemToolTip
{
    readonly ScrollView panelMiddleSummom = null!;
    readonly Label txtSummonDesc = null!;
    readonly StatList poolSummonRow = null!;
    readonly SceneObject panelSummonBuff = null!;
    readonly ObjectPoolManager poolSummonBuff = null!;
    readonly GaugeRow panelSummonPower = null!;

    /// <summary>The player's pet of this kind, if it is one that tires.</summary>
    MyPet? TiringPet => _resItem.petSummonEnergy > 0 ? _resItem.GetMyPet() : null;

    void RefreshMidPanelSummon()
    {
        ShowSection(panelMiddleSummom);
        RefreshSummonStat();
        RefreshSummonBuff();
        RefreshSummonPower();
        panelMiddleSummom.ScrollToTop();
    }

    void RefreshSummonStat()
    {
        txtSummonDesc.ShowUnlessEmpty(_resItem.desc);
        // The list is reused, so it is emptied first. The rows then stand in the order of the
        // calls below.
        poolSummonRow.Clear();
        AddPetStats("Popup_BagItemToolTip_Pet_Base_Stat", ResourceBase.OptionDataType.BASE);
        if (_resItem.petType == ItemPetType.RIDE)
        {
            poolSummonRow.AddHeading("Popup_BagItemToolTip_Pet_Ride_Stat".L());
            poolSummonRow.Add("Pet_Stat_Ride_Speed".L(), _resItem.rideSpeed.ToMoneyNum());
            poolSummonRow.Add("Pet_Stat_Ride_Dash_Speed".L(), _resItem.rideDashSpeed.ToMoneyNum());
            poolSummonRow.Add("Pet_Stat_Ride_Dash_Time".L(), _resItem.rideDashTime.ToMoneyNum());
            poolSummonRow.Add("Pet_Stat_Ride_Dash_Cooltime".L(), _resItem.rideDashCoolTime.ToMoneyNum());
        }
        AddRolledStats();
        AddPetStats("Popup_BagItemToolTip_Pet_Regist_Stat", ResourceBase.OptionDataType.REGISTER_PET);
    }

    /// <summary>
    /// Reads the options at level 1 and the kind's lowest grade, whatever level _titem has.
    /// </summary>
    void AddPetStats(string headingKey, ResourceBase.OptionDataType kind) => poolSummonRow.AddSection(
        headingKey.L(), ItemRule.GetOptions(_resItem, 1, _resItem.minGrade, new() { type = kind }), NamingJob);

    void AddRolledStats()
    {
        // Rolled options come only from a pet of the player's. Without any, a kind with
        // addOptionCount 2 gets the heading and one row that mentions the 2, and a kind with 0
        // gets no heading.
        var rolled = (_mine ? _resItem.GetMyPet()?.TPet.options : null) ?? [];
        if (rolled.Count == 0 && _resItem.addOptionCount <= 0)
            return;
        poolSummonRow.AddHeading("Popup_BagItemToolTip_Pet_Additional_Stat".L());
        foreach (var option in rolled)
            poolSummonRow.Add(ResourceOption.GetName(option.data_id, Job.NONE), option.value.ToMoneyNum());
        if (rolled.Count == 0)
            poolSummonRow.Add("Popup_BagItemToolTip_Pet_Additional_Stat_None_F".L(_resItem.addOptionCount));
    }

    void RefreshSummonBuff()
    {
        var added = TiringPet != null ? _resItem.GetAddBuffs() : [];
        panelSummonBuff.SetActive(added.Count > 0);
        // OfType drops the ids for which no buff is found, so the cells only get real ones.
        poolSummonBuff.Show(added.Select(entry => ResourceBuff.Get(entry.id)).OfType<ResourceBuff>(), (buff, cell) =>
            cell.Get<Thumb>()!.RefreshBuff(buff.id).SetOnClick(_ => Explain(buff.name, buff.desc.Get())));
    }

    void RefreshSummonPower()
    {
        // Hidden first, so that the early return leaves no gauge from the pet shown before.
        panelSummonPower.SetActive(false);
        // _mine is tested as well, because TiringPet finds the player's pet of this kind even when
        // the item shown belongs to someone else.
        if (!_mine || TiringPet is not { } pet)
            return;
        int energy = pet.GetSummonEnergy();
        int max = _resItem.petSummonEnergy;
        panelSummonPower.Show(
            "Tooltip_Pet_Energy".L(), NotationRule.NumberNotation(energy),
            NotationRule.NumberNotation(max).InNight(max < energy ? "bad" : "text"), pet.GetSummonEnergyRatio());
    }
}
