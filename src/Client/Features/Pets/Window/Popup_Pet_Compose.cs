/*
 * Draws the merge page of the pet window and carries one merge through from choice to result.
 * Refresh paints everything from the chosen pets, ComposeType and ComposeGrade, while the click
 * handlers change that state and then redraw. OnCompose checks the choice and sends it; TakeCopies
 * then updates the player's pets from the reply, and Reveal plays the result. IsComposingPet spans
 * the time between, so a second request cannot start before the first has ended in a reply or a
 * failure.
 */
using static Orvane.PetComposeType;

namespace Orvane;

/// <summary>Merges spare copies of pets into a new one.</summary>
public sealed partial class Popup_Pet_Compose : PetPage
{
    const float Dimmed = 0.5f;

    public readonly SceneObject objComposeMats = null!;
    public readonly CostButton btnCompose = null!;

    readonly UITabManager tabCompose = null!;
    readonly Image imgBg = null!, imgEmblem = null!;

    /// <summary>They load when the tab is first shown, and not with the window.</summary>
    readonly LazyLoad<Sprite> spriteBgNormal = null!, spriteBgComposeTransform = null!, emblemNormal = null!, emblemTransform = null!;

    readonly Label txtComposeTip = null!, txtUpgradePercent = null!;
    readonly SceneObject objUpgradePercent = null!;
    readonly List<MatCompose> matComposes = [];

    /// <summary>From the request to its reply. The choice cannot be changed meanwhile.</summary>
    public bool IsComposingPet { get; private set; }

    public override bool HasFoot => true;

    static GameDataPet Rules => GameData.PET!;

    public override void Init(Popup_Pet parent)
    {
        base.Init(parent);
        // The handler reads slot.petID at the moment of the click, so it removes the pet that the
        // slot holds then and need not be set again on each redraw.
        foreach (var slot in matComposes)
            slot.btnCancel.Click = () => OnRemove(slot.petID);
    }

    public void Reset()
    {
        // The tab moves without its callback, so OnChangeComposeTab is not relied on here and
        // ComposeType has to be set by hand to agree with tab 0.
        tabCompose.SetCurrentIndex(0, callBack: false);
        ComposeType = NORMAL;
    }

    public override void Refresh()
    {
        // A missing or closed window is left undrawn, which also keeps the lazy sprites below from
        // being read.
        if (_parent is not { IsOpen: true })
            return;
        bool isNormal = ComposeType == NORMAL;
        bool isEnough = _materialPets.Count >= Rules.COMPOSE_CONSUME_COUNT_MIN;
        // LEGENDARY itself still counts as upgradable; a grade above it switches to the max-grade
        // tips and a bonus of 0%.
        bool isHighest = ComposeGrade > ItemGrade.LEGENDARY;
        float alpha = isEnough ? 1 : Dimmed;
        imgBg.Sprite = isNormal ? spriteBgNormal : spriteBgComposeTransform;
        imgEmblem.Sprite = isNormal ? emblemNormal : emblemTransform;
        imgEmblem.Alpha = alpha;
        string tip = (isNormal, isHighest) switch
        {
            (true, true) => "Popup_Pet_Tip_Compose_MaxGrade",
            (true, false) => "Popup_Pet_Tip_Compose_1",
            (false, true) => "Popup_Pet_Tip_Compose_Transform_MaxGrade",
            (false, false) => "Popup_Pet_Tip_Compose_Transform",
        };
        txtComposeTip.Text = tip.L();
        // Below the minimum count all slots are dimmed. Once it is reached the filled slots turn
        // bright, while the empty ones after them stay at 0.5.
        foreach (var (index, slot) in matComposes.Index())
            slot.Show(_materialPets.GetSafe(index), index < _materialPets.Count ? alpha : Dimmed);

        objUpgradePercent.SetActive(isEnough);
        txtUpgradePercent.Text =
            $"+{(isHighest ? 0 : Rules.Get_COMPOSE_GRADE_UP_ADD_PERCENTS(ComposeGrade, _materialPets.Count))}%";
        int cost = Rules.Get_COMPOSE_COSTS(ComposeGrade);
        // A cost of 0 hides the price, leaving the button with its name alone.
        btnCompose.SetName("UI_Compose".L()).SetPrice(Currency.GOLD, cost).SetShowCost(cost > 0);
        btnCompose.Object.GetOrAdd<CanvasGroup>().Opacity = alpha;
    }

    public void OnAutoSelect()
    {
        Shell.PlayClick();
        // Tested before anything is selected, so a refusal leaves the present choice as it was.
        if (!HasEnoughGradeCount())
        {
            Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_MATERIAL);
            return;
        }
        SelectAutoComposePet();
        Redraw();
    }

    public void OnCompose()
    {
        if (IsComposingPet)
            return;
        Shell.PlayClick();
        long? gold = MyPlayer.Get()?.GetCurrency(Currency.GOLD);
        // The first failing test decides the message: too few pets, then too many, then too little
        // gold.
        int status = _materialPets.Count < Rules.COMPOSE_CONSUME_COUNT_MIN ? StatusCode.NOT_ENOUGH_MATERIAL
            : _materialPets.Count > Rules.COMPOSE_CONSUME_COUNT_MAX ? StatusCode.BAD_REQUEST
            : gold < Rules.Get_COMPOSE_COSTS(ComposeGrade) ? StatusCode.NOT_ENOUGH_GAME_MONEY
            : StatusCode.SUCCESS;
        if (status != StatusCode.SUCCESS)
        {
            Shell.HandleCommonStatus(status);
            return;
        }

        // The request keeps its own type, grade and IDs. Reveal and TakeCopies work from it, since
        // the page's choice may be cleared before they are done.
        var request = new ComposePet { compose_type = ComposeType, compose_grade = ComposeGrade };
        request.pet_ids.AddRange(_materialPets.Select(static pet => (long)pet.id));
        Shell.SetDelayMessage(true);
        IsComposingPet = true;
        Shell.Ask(request, reply => Reveal(request, reply.pet_data_id), onFailed: () =>
        {
            // A failure must lower the flag too, or OnCompose would ignore later clicks.
            IsComposingPet = false;
            Shell.SetDelayMessage(false);
        }, apply: reply => TakeCopies(request.pet_ids, reply.pet_data_id));
        Shell.DispatchEvent(GameEventType.TOUCH_PET_COMPOSE);
    }

    /// <summary>The server leaves it to the client to take the used copies away.</summary>
    void TakeCopies(List<long> petIDs, long gainedID)
    {
        UnselectComposePetAll();
        // One copy is taken per entry, so an ID listed twice loses two. A pet the player no longer
        // has is skipped.
        petIDs.ForEach(static id => MyPlayer.Get()?.GetMyPet(id)?.TPet.count -= 1);
        Shell.DispatchEvent(GameEventType.MY_PET_UPDATED, gainedID);
    }

    void Reveal(ComposePet request, long petID)
    {
        // Lowered before the result is played, so the page is free again even if there is no
        // result screen to show.
        IsComposingPet = false;
        Result.Get_PetCompose()?.Play(new Result_PetCompose.Data
        {
            composeType = request.compose_type,
            composeGrade = request.compose_grade,
            tpet = ToNetwork.GetFakeTPet(petID),
            onClick = () => _parent.OrNull()?.Refresh(),
        });
    }

    void OnChangeComposeTab()
    {
        // Tab 0 gives 1 and tab 1 gives 2 before the clamp, which keeps an index such as -1 within
        // NORMAL to TRANSFORM.
        ComposeType = Math.Clamp(tabCompose.CurrentIndex + 1, NORMAL, TRANSFORM);
        UnselectComposePetAll();
        _parent.Refresh();
    }

    void OnRemove(long petID)
    {
        Shell.PlayClick();
        UnselectComposePet(petID);
        Redraw();
    }

    /// <summary>
    /// The list and this page both depend on the choice, so the two are redrawn together.
    /// </summary>
    void Redraw()
    {
        _parent.RefreshList();
        Refresh();
    }
}
