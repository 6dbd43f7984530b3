/*
 * Draws one row of the pet list from a kind of pet and the player's own copy of it. Refresh sets
 * both and redraws the whole row, which also clears the selection, so a caller must call
 * SetSelected, and any extra SetDeactive, after it. For a pet on loan, petState keeps asking
 * TimeLeft for the time to show.
 */
namespace Orvane;

/// <summary>A row of the pet list: the icon with its spare copies, the name, and the energy or why there is none.</summary>
public sealed class PetListCell : Component
{
    public readonly Thumb icon = null!;

    const float DimmedIcon = 0.5f;

    readonly Label petName = null!, registeredSign = null!, energyValue = null!;
    readonly ClockLabel petState = null!;
    readonly UIGauge energyGauge = null!;

    public ResourceItem? ResPet { get; private set; }

    public MyPet? Pet { get; private set; }

    Button Button => field ??= Get<Button>()!;

    /// <summary>
    /// With no owned pet the comparison with null is false, so ResPet is not touched and may be
    /// null.
    /// </summary>
    bool IsOnLoan => Pet?.TPet.until_at > 0 && ResPet!.ContainsTag(ResourceTag.TIME_LIMITED);

    public void Refresh(ResourceItem? resPet)
    {
        ResPet = resPet;
        Pet = resPet?.GetMyPet();
        Button.Interactable = resPet != null;
        DrawIcon();
        SetSelected(false);
        // True for a pet that is not owned as well as for an expired one, and for an empty row.
        SetDeactive(Pet is not { IsExpired: false });
        registeredSign.SetActive(Pet != null && MyPlayer.Get()!.IsRegisteredPet(Pet.PetID));
        petState.SetActive(IsOnLoan || (resPet != null && Pet == null));
        // Ends the countdown of the pet that the row showed before, ahead of a new countdown or
        // the fixed text.
        petState.Stop();
        if (IsOnLoan)
            petState.Follow(TimeLeft, GameTimeUtility.ToString15);
        else
            petState.Text = "Popup_Pet_Not_Obtained".L();
        energyGauge.SetActive(Pet != null);
        energyGauge.fillAmount = Pet?.GetSummonEnergyRatio() ?? 0;
        energyValue.Text = Pet == null ? "" : PetTexts.Percent(Pet.GetSummonEnergy(), Pet.ResPet.petSummonEnergy);
    }

    public void SetSelected(bool isSelected) => Button.Chosen = isSelected;

    public void SetDeactive(bool isGrey)
    {
        icon.SetGray(isGrey ? 1 : 0).SetAlpha(isGrey ? DimmedIcon : 1);
        petName.Text = ResPet?.name ?? "";
        petName.Ink = isGrey || ResPet == null ? "quiet" : ItemLooks.InkOfGrade(ResPet.minGrade);
    }

    public void RemoveNew()
    {
        if (Pet == null)
            return;
        MyPlayer.Get()?.RemoveNewPetDataID(Pet.PetID);
        icon.SetNew(false);
    }

    /// <summary>
    /// An owned pet is described by its own data, another by its kind with zeros, and an empty row
    /// gives null.
    /// </summary>
    public TItem? GetFakeTItem() =>
        Pet != null ? ToNetwork.GetFakeTItem(Pet) : ResPet != null ? ToNetwork.GetFakeTItem(ResPet, 0, 0) : null;

    protected override void OnCreated() => icon.SetFlag(Thumb.FlagType.PET_LIST);

    /// <summary>Rounded to the units of the text, so that it is only written anew when it changes.</summary>
    TimeSpan? TimeLeft()
    {
        var left = GameTime.Get().SpanFromNowSeconds(Pet!.TPet.until_at, noNegative: true);
        // 2 days and 5 hours become 2 days, 5:20:40 becomes 5:20:00, and below one hour the
        // seconds stay.
        return left.Days > 0 ? TimeSpan.FromDays(left.Days) : left.Hours > 0 ? new(left.Hours, left.Minutes, 0) : left;
    }

    void DrawIcon() => icon.InitClear().RefreshItem(ResPet)
        .SetItemCount(Pet?.GetComposeRemainCount() is > 0 and var spare ? spare : -1)
        .SetNew(Pet != null && MyPlayer.Get()!.GetNewPetDataIDs().Contains(Pet.PetID));
}
