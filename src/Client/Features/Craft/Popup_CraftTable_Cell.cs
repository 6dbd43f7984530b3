/*
 * Draws one craft slot and carries out its buttons. The table hands over a slot through SetTSlot,
 * which looks up the recipe and its product and redraws. From then on OnFrame compares Moment with
 * the drawn one and redraws only when they differ, so the countdown, the price and the rental time
 * stay current without work on every frame. Collecting a craft asks the server, shows the result
 * and has the table update.
 */
namespace Orvane;

/// <summary>A crafting slot: empty, counting down, finished, or for rent.</summary>
public sealed class Popup_CraftTable_Cell : Component
{
    const double FinishedBelow = 0.01;

    readonly SceneObject existCell = null!, nullCell = null!, objLock = null!;
    readonly Thumb icon = null!;
    readonly Label resultName = null!, state = null!, remainTime = null!, txtRemainSlotTime = null!;
    readonly Button btnResult = null!;

    /// <summary>
    /// Moment as of the last RefreshResult; OnFrame redraws when the two differ.
    /// </summary>
    Popup_CraftTable _parent = null!;
    (long Second, bool IsFinished) drawn;

    public TCraftSlot? TSlot { get; private set; }

    public ResourceCraft? ResCraft { get; private set; }

    /// <summary>The item that the recipe is meant to make.</summary>
    public ResourceItem? ResRepresent { get; private set; }

    /// <summary>
    /// Zero for no slot and for a time already past, so IsFinished is also true of an empty cell;
    /// HasWork has to be asked as well.
    /// </summary>
    public double Seconds =>
        TSlot == null ? 0 : GameTime.Get().SpanFromNowMilliseconds(TSlot.until_at, noNegative: true).TotalSeconds;

    /// <summary>
    /// Recipe chance plus the slot's bonus, capped: 80 and 30 give 100.
    /// </summary>
    public float Percent => Math.Min(100, (ResCraft?.percent ?? 0) + (TSlot?.add_percent ?? 0));

    public int NowCost =>
        CraftRule.GetNowCost(Seconds, MyPlayerUnit.Get()?.HasBuffByTag(ResourceTag.TUTORIAL_BUFF_CRAFT) == true);

    public bool IsDefault => Is(CraftRule.SlotKind.Default);

    public bool IsBuy => Is(CraftRule.SlotKind.Bought);

    public bool IsPremium => Is(CraftRule.SlotKind.Premium);

    CostButton btnComplete => field ??= Object.Get<CostButton>("Button_Doing")!;

    bool HasWork => ResRepresent != null && TSlot?.state is CraftSlotState.STARTED or CraftSlotState.ENDED;

    bool IsFinished => TSlot?.state == CraftSlotState.ENDED || Seconds < FinishedBelow;

    /// <summary>What the cell shows changes only with this.</summary>
    (long, bool) Moment => (HasWork && !IsFinished ? (long)Seconds : (long)GameTime.Get().NowSeconds, IsFinished);

    public Popup_CraftTable_Cell Initialize(Popup_CraftTable parent)
    {
        _parent = parent;
        return this;
    }

    /// <summary>
    /// ResCraft and ResRepresent are set only here and are null whenever the slot is, which lets
    /// other methods test ResCraft alone. Refresh comes after SetActive because it may hide a
    /// locked slot again.
    /// </summary>
    public void SetTSlot(TCraftSlot? slot)
    {
        TSlot = slot;
        ResCraft = slot == null ? null : ResourceManager.Get().GetCraftByID(slot.craft_id);
        ResRepresent = ResCraft == null ? null : ResourceItem.Get(ResCraft.resultID);
        SetActive(slot != null);
        Refresh();
    }

    public void Refresh()
    {
        if (TSlot != null && ResRepresent is { } result)
        {
            icon.InitClear().SetFlag(Thumb.FlagType.BASIC).RefreshItem(result).SetOnClick(_ => Popup_Craft.Describe(result.id));
            resultName.Text = ItemRule.IsEquipment(result) ? result.name : NotationRule.ItemNotation(result.id, TSlot.count);
        }
        RefreshSlotUntilAt();
        RefreshResult();
    }

    /// <summary>Of the slots that are not rented, only the first shows.</summary>
    public void RefreshSlotUntilAt()
    {
        if (TSlot == null)
            return;
        var rented = GameTime.Get().SpanFromNowMilliseconds(TSlot.slot_until_at, noNegative: true);
        // A slot that still holds a recipe does not count as locked, even when its rental has run
        // out, so the craft in it can still be collected.
        bool isLocked = !IsDefault && ResCraft == null && rented == TimeSpan.Zero;
        // Cells are filled in index order, so the lowest locked slot makes the claim. With slots 2
        // and 3 both locked, 2 claims and shows, and 3 finds another slot there and hides.
        if (isLocked && _parent.GetLocked() == null)
            _parent.SetLocked(TSlot);
        SetActive(!isLocked || _parent.GetLocked() == TSlot);
        objLock.SetActive(isLocked);
        existCell.SetActive(HasWork);
        nullCell.SetActive(!isLocked && !HasWork);
        if (txtRemainSlotTime.SetActiveReturn(!IsDefault && rented > TimeSpan.Zero))
            txtRemainSlotTime.Text = rented.ToString6();
    }

    public void RefreshResult()
    {
        // Noted before the early return; otherwise a cell without work would never match Moment
        // and would redraw on every frame.
        drawn = Moment;
        if (!HasWork)
            return;
        state.Text = (IsFinished ? "Popup_Craft_Complete" : "Popup_Craft_Doing").L();
        state.Ink = IsFinished ? "good" : "quiet";
        remainTime.Text = Utility.BeautyTime2(Seconds);
        remainTime.SetActive(!IsFinished);
        btnResult.SetActive(IsFinished);
        btnComplete.SetName("Popup_CraftDirectComplete".L()).SetPrice(Currency.RUBY, NowCost).SetActive(!IsFinished);
    }

    public void OnGetComplete() => ActOnCraft(() => GetCraftReward(TSlot!.slot_id, direct: false));

    public void OnPayComplete() => ActOnCraft(() => Shell.ShowPopup<Popup_CraftDirectComplete>().Initialize(this));

    public void OnBuySlot()
    {
        Shell.PlayClick();
        Panel_ToolTip.Get()?.HideAll();
        Shell.HideAllPopupByType<Popup_CashShop>();
        // The premium service is offered only for a premium slot and only when its ID is above
        // zero; every other case leads to the craft slot item.
        Popup_CashShop.Show(IsPremium && GameData.PREMIUM.CRAFT_SLOT_SERVICE_ID is > 0 and var service ? service : ItemIDs.CRAFT_SLOT);
    }

    public void GetCraftRewardByPay() => GetCraftReward(TSlot?.slot_id ?? -1, direct: true);

    public void GetCraftReward(int slotID, bool direct) =>
        this.Ask(new GetCraftReward { slot_id = slotID, direct = direct }, ShowResult, AskOptions.OneAtATime);

    protected override void OnFrame()
    {
        if (Moment == drawn)
            return;
        RefreshSlotUntilAt();
        RefreshResult();
    }

    bool Is(CraftRule.SlotKind kind) => TSlot != null && CraftRule.KindOf(TSlot) == kind;

    void ShowResult(GetCraftReward.Result reply)
    {
        Shell.ShowPopup<Popup_CraftResult>().Initialize(TSlot, reply.results);
        // READY ends HasWork at once, so the collected craft is not offered again while the table
        // waits for its update.
        TSlot?.state = CraftSlotState.READY;
        _parent.RequestUpdate();
    }

    /// <summary>
    /// Both ways to finish a craft pass through here. Without a recipe the action is not run and a
    /// bad request is reported, which is why OnGetComplete can rely on TSlot.
    /// </summary>
    void ActOnCraft(Action act)
    {
        Shell.PlayClick();
        if (ResCraft == null)
            Shell.HandleCommonStatus(StatusCode.BAD_REQUEST);
        else
            act();
    }
}
