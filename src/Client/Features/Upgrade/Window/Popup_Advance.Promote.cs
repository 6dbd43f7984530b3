/*
 * Runs the promote tab, where a refresh compares the item's present grade with the next and stores
 * in _selectedStatus what stands in the way. A click that passes that status asks for
 * confirmation, and DoPromote then sends the request. The reply is shown against a copy of the
 * item taken before sending.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane;

// Raising an item's grade.
public sealed partial class Popup_Advance
{
    public readonly CostButton btn_promote = null!;
    public readonly UIRect rt_GradeInfo = null!, rt_PercentInfo = null!;

    readonly AdvanceTarget targetPromote = null!;
    readonly UpgradeMaterial promoteScroll = null!;
    readonly StatChanges statsPromote = null!;
    readonly SceneObject obj_Promote_Stat_Panel = null!, obj_pro_grade_change = null!;
    readonly Label txt_pro_grade_0 = null!, txt_pro_grade_1 = null!, txt_pro_grade_max = null!;
    readonly Label txt_UpgradeMax_0 = null!, txt_UpgradeMax_1 = null!, txt_pro_percent = null!, txtPromoteTime = null!;

    public Thumb thumb_pro_target => targetPromote.thumb;

    public void OnClickPromote()
    {
        if (_waitResult)
            return;
        PlayClick();
        if (ChooseMarked() || !Shell.HandleCommonStatus(_selectedStatus))
            return;
        Shell.DispatchEvent(GameEventType.TOUCH_PROMOTE);
        Shell.ShowQuestionOnTop("Popup_Advance_Promote_Confirm".L(), DoPromote).SetDeed("UI_Promote").AsWarning();
    }

    void RefreshPromote()
    {
        var item = _selectedItem;
        var offer = PromoteOffer.For(item, Terms);
        // Text 1 asks for an item when none is chosen; text 2 is for a chosen item that gets no
        // offer.
        targetPromote.Show(offer == null ? null : item, $"Popup_Advance_Promote_ErrorMsg{(item == null ? 1 : 2)}");
        obj_Promote_Stat_Panel.SetActive(offer != null);
        if (offer == null || ItemStage.Of(item) is not { } now)
        {
            _selectedStatus = BAD_REQUEST;
            btn_promote.ShowPrice(null, isEnabled: false);
            return;
        }

        bool hasNext = now.Grade < now.Kind.maxGrade;
        // At the top grade the next stage is the present one, so the labels below still have
        // something to read.
        var next = hasNext ? now.Promoted : now;
        promoteScroll.SetActive(hasNext);
        promoteScroll.Show(offer.Scroll);
        statsPromote.Show(now, hasNext ? next : null);
        obj_pro_grade_change.SetActive(hasNext);
        txt_pro_grade_0.ShowGrade(now.Grade);
        txt_pro_grade_1.ShowGrade(next.Grade);
        txt_pro_grade_max.SetActive(!hasNext);
        txt_pro_grade_max.Text = "Popup_Advance_Max_Grade_F".L(ItemGrade.GetGradeText(now.Grade));
        txt_pro_grade_max.Ink = ItemLooks.InkOfGrade(now.Grade);
        txt_UpgradeMax_0.Text = $"+{TopLevelOf(now)}";
        txt_UpgradeMax_1.Text = $"+{TopLevelOf(next)}";
        // Chance is a fraction: 0.35 is shown as 35%.
        txt_pro_percent.Text = $"{offer.Chance * 100:0}%";
        txtPromoteTime.Text = $"+{offer.Bonus * 100:0}%";
        txtPromoteTime.SetActive(offer.Bonus > 0);

        _selectedStatus = offer.Refusal != SUCCESS ? offer.Refusal
            : !promoteScroll.IsHeld ? NOT_ENOUGH_PROMOTE_SCROLL
            : CanPay(offer.Price) ? SUCCESS
            : NOT_ENOUGH_GAME_MONEY;
        // Only the level enables the button, unlike on the enchant tab. A missing scroll or lack
        // of money leaves it enabled, and the click then meets _selectedStatus.
        btn_promote.ShowPrice(hasNext ? offer.Price : null, isEnabled: now.Level >= TopLevelOf(now));
        targetPromote.Explain(_selectedStatus);

        // A grade without an entry in the list counts as top level 0.
        static int TopLevelOf(ItemStage stage) => stage.Kind.upgradeMaxLevels.GetSafe(stage.Grade, 0);
    }

    void DoPromote()
    {
        // The answer to the question comes later, when the window may be closed or the item gone.
        if (!IsOpen || _selectedItem is not { } item)
            return;
        // Copied before sending, so that the result can set the old state beside the new one
        // whatever happens to the bag's item.
        var before = WireCodec.Clone(item);
        Send(new PromoteItem { itemID = item.id }, reply =>
        {
            // Every status other than SUCCESS_PROMOTED takes the failure placement.
            PlatformManager.Get().ShowPlacement(reply.status == SUCCESS_PROMOTED ? "TranscendenceSuccess" : "TranscendenceFail");
            Result.Get_ItemPromote()?.Play(new Result_ItemPromote.Data
            {
                resItem = before.GetData(), titem_0 = before, titem_1 = reply.item, status = reply.status,
            });
        }, static reply => reply.item, AskOptions.Alert);
    }
}
