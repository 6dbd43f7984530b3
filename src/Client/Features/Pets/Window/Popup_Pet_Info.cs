/*
 * Shows what the selected pet can do and offers the actions on it. Refresh redraws all sections
 * from the selected kind, and from OwnedPet where the player has one; the stat sections share
 * pooled boxes that are emptied and refilled. Feeding and retraining send a request, store the
 * returned pet and then play an effect if that pet is still on show. Registering and summoning are
 * handed to the player's pet object, with a callback to redraw or close the window.
 */
using static Orvane.ResourceBase;

namespace Orvane;

/// <summary>The selected pet's energy and stats. Here it is fed, retrained, registered and summoned.</summary>
public sealed class Popup_Pet_Info : PetPage
{
    const float FlashSeconds = 0.2f, FlashAlpha = 0.6f;

    public readonly FeedGauge objEnergyGauge = null!;
    public readonly SceneObject objRecoveryEnergyItems = null!, objStats = null!;
    public readonly Button btnResister = null!, btnSpawn = null!;

    readonly SceneObject panelInfo = null!, panelButtons = null!;
    readonly SceneObject objAddStat = null!, objRegisterStat = null!, boxAddBuff = null!, boxChangeOption = null!;
    readonly PetHeading heading = null!;
    readonly List<PetFoodCell> summonEnergyMaterials = [];
    readonly ObjectPoolManager boxBaseStat = null!, boxAddStat = null!, boxRegisterStat = null!, poolerBuff = null!;
    readonly Label txtEmpty = null!, txtNoGainAddstat = null!, txtChangeOptionTicket = null!;
    readonly Thumb imgChangeOptionTicket = null!;
    readonly Image imgChangeOptionScreen = null!;
    readonly Button btnChangeOption = null!;

    /// <summary>
    /// Follows the button panel, which Refresh turns on for an owned pet, so the answer is current
    /// only after Refresh has run.
    /// </summary>
    public override bool HasFoot => panelButtons.ActiveInTree;

    /// <summary>
    /// Becomes 0 while the pet rules are not loaded.
    /// </summary>
    static long TicketID => GameData.PET?.CHANGE_OPTION_TICKET_ID ?? 0;

    public override void Refresh()
    {
        txtEmpty.SetActive(_parent.SelectedPet == null);
        // The panel is switched first, so that it is also hidden when nothing is selected; the
        // second test then supplies a non-null kind for the rest.
        if (!panelInfo.SetActiveReturn(_parent.SelectedPet != null) || _parent.SelectedPet is not { } kind)
            return;

        heading.Show(kind);
        RefreshSummonEnergyGauge();
        RefreshSummonEnergyMaterial(kind);
        RefreshBaseStats(kind);
        RefreshBuffs(kind);
        // The whole section disappears when the kind has no register options, instead of leaving
        // an empty heading.
        objRegisterStat.SetActive(ShowOptions(boxRegisterStat, kind, OptionDataType.REGISTER_PET));
        RefreshAddStats(kind);
        RefreshTicket();
        panelButtons.SetActive(OwnedPet != null);
        btnSpawn.Text = (OwnedPet?.IsSpawned == true ? "UI_DeSpawn_Pet" : "UI_Spawn_Pet").L();
        btnResister.Text = (MyPlayer.Get()!.IsRegisteredPet(kind.id) ? "Popup_Pet_Basic_Lift" : "Popup_Pet_Basic_Apply").L();
    }

    /// <summary>
    /// Without an owned pet the ID, the energy and the maximum are all 0.
    /// </summary>
    public void RefreshSummonEnergyGauge() => objEnergyGauge.Show(
        OwnedPet?.PetID ?? 0, "Tooltip_Pet_Energy".L(), OwnedPet?.GetSummonEnergy() ?? 0, OwnedPet?.ResPet.petSummonEnergy ?? 0);

    /// <summary>
    /// Each item is listed with a need of 1, matching the test in RecoverSummonEnergy that at least
    /// one is held.
    /// </summary>
    public void RefreshSummonEnergyMaterial(ResourceItem petResItem) => ShowFoods(
        summonEnergyMaterials, petResItem.PetRecoveryItemIDs.Select(static id => ((long)id, 1)),
        (id, _) => RecoverSummonEnergy(id));

    public void RecoverSummonEnergy(long itemDataID)
    {
        if (OwnedPet is not { } pet)
            return;
        // Kept from before the request, as ShowRefill needs it to work out how much was added.
        int last = pet.GetSummonEnergy();
        var request = new UseItemPetEnergy { use_data_id = (int)itemDataID, pet_id = pet.PetID };
        // A missing item is reported before a full gauge when both apply.
        if (MyPlayer.Get().CountHeld(itemDataID) < 1)
            Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_ITEM);
        else if (last >= pet.ResPet.petSummonEnergy)
            Shell.HandleCommonStatus(StatusCode.ALREADY_FULL_CHARGED);
        else
            Send(request, _ => ShowRefill(pet, last), static reply => MyPlayer.Get()?.UpdateMyPet(reply.pet));
    }

    public void OnChangeOption()
    {
        Shell.PlayClick();
        if (OwnedPet is not { } pet)
            return;
        // Tested before the question is asked, so the player is not asked to confirm something
        // that cannot be paid for. The request goes out when the question is accepted.
        if (MyPlayer.Get().CountHeld(TicketID) < 1)
        {
            Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_MATERIAL);
            return;
        }
        Shell.ShowQuestionOnTop(
            "Popup_Pet_Change_Option_Desc".L(), () => Send(
                new ChangePetOption { pet_id = pet.PetID }, _ => ShowNewOptions(pet),
                static reply => MyPlayer.Get()?.UpdateMyPet(reply.pet)))
            .SetDeed("Popup_Pet_Change_Option").AsWarning();
    }

    public void OnPetChangeItemInfo() => Describe(TicketID);

    public void OnResister()
    {
        Shell.PlayClick();
        MyPlayer.Get()?.pet.ToggleRegisterPet(OwnedPet, _parent.Refresh);
    }

    public void OnSpawn()
    {
        Shell.PlayClick();
        if (OwnedPet is not { } pet)
            return;
        // The event goes out whatever the status. The window closes only after a success that
        // leaves the pet summoned, so sending a pet away keeps it open, as does having moved on to
        // another pet.
        MyPlayer.Get()?.pet.ToggleSpawnPet(pet.PetID, status =>
        {
            Shell.DispatchEvent(GameEventType.TOUCH_PET_SPAWN);
            PetTexts.SayIfCooling(pet, status);
            if (StatusCode.IsSuccess(status) && pet.IsSpawned && IsShowing(pet))
                _parent.Hide();
        });
    }

    static Popup_Pet_Stat_Cell AddRow(ObjectPoolManager box) => box.CloneCell().Get<Popup_Pet_Stat_Cell>()!;

    /// <returns>Whether the pet has any.</returns>
    static bool ShowOptions(ObjectPoolManager box, ResourceItem kind, OptionDataType type)
    {
        int job = MyPlayer.Get()?.GetJob() ?? Job.NONE;
        // Rows are cloned anew on each call, so the old ones must go first or they would pile up.
        box.Clear();
        foreach (var (stat, value) in ItemRule.GetOptions(kind, 1, kind.minGrade, new() { type = type }))
            AddRow(box).Show(ResourceOption.GetName(stat, job), value);
        return box.GetUsedCellCount() > 0;
    }

    void RefreshBaseStats(ResourceItem kind)
    {
        // Has to come first, because it clears the box to which the ride rows are then added.
        ShowOptions(boxBaseStat, kind, OptionDataType.BASE);
        if (kind.petType != ItemPetType.RIDE)
            return;
        AddRow(boxBaseStat).Show("Pet_Stat_Ride_Speed".L(), kind.rideSpeed);
        AddRow(boxBaseStat).Show("Pet_Stat_Ride_Dash_Speed".L(), kind.rideDashSpeed);
        AddRow(boxBaseStat).Show("Pet_Stat_Ride_Dash_Time".L(), kind.rideDashTime);
        AddRow(boxBaseStat).Show("Pet_Stat_Ride_Dash_Cooltime".L(), kind.rideDashCoolTime);
    }

    void RefreshBuffs(ResourceItem kind)
    {
        // OfType drops the nulls left by IDs for which no buff is found.
        var buffs = kind.GetAddBuffs().Select(static given => ResourceBuff.Get(given.id)).OfType<ResourceBuff>();
        poolerBuff.Show(buffs, static (buff, cell) => cell.Get<Thumb>()!.RefreshBuff(buff.id)
            .SetOnClick(_ => Panel_BagItemToolTip.Explain(buff.name, buff.desc.Get())));
        boxAddBuff.SetActive(poolerBuff.GetUsedCellCount() > 0);
    }

    void RefreshAddStats(ResourceItem kind)
    {
        var rolled = OwnedPet?.TPet.options ?? [];
        boxAddStat.Clear();
        foreach (var option in rolled)
            AddRow(boxAddStat).Show(ResourceOption.GetName(option.data_id, Job.NONE), option.value, option.grade);
        // With nothing rolled but room for 2 options, the section still appears and its text names
        // the 2. With neither, it is hidden.
        objAddStat.SetActive(rolled.Count > 0 || kind.addOptionCount > 0);
        txtNoGainAddstat.SetActive(rolled.Count == 0);
        txtNoGainAddstat.Text = "Popup_BagItemToolTip_Pet_Additional_Stat_None_F".L(kind.addOptionCount);
    }

    void RefreshTicket()
    {
        var ticket = ResourceItem.Get(TicketID);
        // If the ticket item is unknown the whole retraining box is hidden, and the lines below
        // can count on a ticket.
        if (!boxChangeOption.SetActiveReturn(ticket != null))
            return;
        imgChangeOptionTicket.SetFlag(Thumb.FlagType.BACK_BORDER).RefreshItem(ticket).SetOnClick(_ => OnPetChangeItemInfo());
        txtChangeOptionTicket.Text = MaterialCell.HaveAndNeed(MyPlayer.Get().CountHeld(TicketID), 1);
        btnChangeOption.Interactable = OwnedPet != null;
    }

    void ShowRefill(MyPet pet, int last)
    {
        if (IsShowing(pet))
        {
            // Going from 20 to 50 of 100 shows 30 as added and starts the gauge at 0.2.
            // RecoverSummonEnergy sends only while last is below the maximum, so with last at 0 or
            // more the divisor is above 0.
            objEnergyGauge.ShowGain(
                "Popup_Pet_Main_Text_Gauge_Added".L(pet.TPet.summon_energy - last), (float)last / pet.ResPet.petSummonEnergy);
        }
    }

    void ShowNewOptions(MyPet pet)
    {
        // The sound plays even if another pet is now on show; the flash below does not.
        Shell.PlaySE("sfx_ui_pet_enchant_1");
        if (!IsShowing(pet))
            return;
        // An earlier flash is stopped first, so that two tweens do not write the same alpha.
        Tween.StopAll(imgChangeOptionScreen);
        imgChangeOptionScreen.SetActive(true);
        // Fades from 0.6 to 0 in 0.2 seconds. The image is switched off when alpha reaches 0, so
        // it does not stay active unseen.
        Tween.To(FlashAlpha, 0, FlashSeconds, alpha =>
        {
            imgChangeOptionScreen.Alpha = alpha;
            imgChangeOptionScreen.SetActive(alpha > 0);
        }).On(imgChangeOptionScreen);
    }
}
