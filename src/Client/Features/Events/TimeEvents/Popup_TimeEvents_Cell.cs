/*
 * Fills one row with a bonus period of either kind: UpdateCell_Hot lists raised rates, and
 * UpdateCell_On shows a gift and how it is sent. Both set the thumb and the send type, visible or
 * not, so a row may change from one kind to the other. They share ShowName, which dims a disabled
 * period, and ShowHours, which compares the period with the present time to choose the state text.
 */
using RewardType = Orvane.Popup_TimeEvents.RewardType;

namespace Orvane;

/// <summary>One bonus period: its hours, whether it is on, and what it gives.</summary>
public sealed class Popup_TimeEvents_Cell : Widget
{
    const float DimmedOpacity = 0.5f;

    /// <summary>It may end with its last second.</summary>
    static readonly TimeSpan WholeDay = new(23, 59, 0);

    readonly Label txtDate = null!, txtTime = null!, txtState = null!, txtName = null!, txtDesc = null!, txtSendType = null!;
    readonly Thumb thumb = null!;

    public void UpdateCell_Hot(THotTime thottime, bool isToday)
    {
        (float Ratio, string Key)[] bonuses =
        [
            (thottime.exp_ratio, "Popup_TimeEvents_ExpRatio"),
            (thottime.coin_ratio, "Popup_TimeEvents_CoinRatio"),
            (thottime.item_upgrade_cost_ratio, "Popup_TimeEvents_ItemUpgradeCostRatio"),
            (thottime.item_upgrade_success_ratio, "Popup_TimeEvents_ItemUpgradeSuccessRatio"),
            (thottime.compose_pet_ratio, "Popup_TimeEvents_ComposePetRatio"),
        ];
        ShowName(thottime.name, thottime.isEnabled && isToday);
        // Ratios of zero or less get no line. Rounding hides the float's error: 0.1f times 100.0
        // is slightly above 10 and is shown as 10.
        txtDesc.Text = string.Join('\n', bonuses.Where(static bonus => bonus.Ratio > 0)
            .Select(static bonus => bonus.Key.L(Math.Round(bonus.Ratio * 100.0, 2))));
        thumb.SetActive(false);
        txtSendType.SetActive(false);
        ShowHours(new(thottime.condition_time_begin, thottime.condition_time_end), thottime.startAt, thottime.endAt,
            "Popup_TimeEvent_State_BeforeEvent", "Popup_TimeEvent_State_AfterEvent", rewarded: false);
    }

    public void UpdateCell_On(TOnTime tontime, bool isToday)
    {
        var reward = ToNetwork.GetFakeTItem(tontime.reward_item_id, tontime.reward_item_level, tontime.reward_item_count);
        var type = (RewardType)tontime.reward_type;
        // An item that the resource data lacks leaves the description empty and the thumb hidden,
        // while name, hours and state are still shown.
        bool isKnown = ResourceManager.Get().GetItemByID(tontime.reward_item_id) != null;
        ShowName(tontime.name, tontime.isEnabled && isToday);
        txtDesc.Text = isKnown ? NotationRule.ItemNotation(tontime.reward_item_id, tontime.reward_item_count) : "";
        thumb.SetActive(isKnown);
        if (isKnown)
            thumb.ShowReward(reward);
        // The type is a number cast to the enum, so NONE or a value without a name hides the
        // label. The text and ink set below then go unseen.
        txtSendType.SetActive(type is RewardType.PLAYER or RewardType.WORLD);
        txtSendType.Text = (type == RewardType.WORLD ? "Reward_Mail_Type_Account" : "Reward_Mail_Type_Character").L();
        txtSendType.Ink = type == RewardType.WORLD ? "link" : "quiet";
        ShowHours(new(tontime.condition_time_begin, tontime.condition_time_end), tontime.startAt, tontime.endAt,
            "Popup_TimeEvent_State_BeforeReward", "Popup_TimeEvent_State_AfterReward", tontime.rewarded);
    }

    void ShowName(string name, bool isEnabled)
    {
        txtName.Text = name;
        // GetOrAdd reuses the group from an earlier call, and opacity is set both ways so that a
        // reused row does not stay dimmed.
        Object.GetOrAdd<CanvasGroup>().Opacity = isEnabled ? 1 : DimmedOpacity;
    }

    void ShowHours(DailyHours hours, long startAt, long endAt, string beforeKey, string afterKey, bool rewarded)
    {
        // Read once, so the date, the hours and the state all refer to the same moment.
        var now = GameTime.Get().NowLocal;
        var (start, end) = hours.Around(now, GameTime.FromSeconds(startAt), GameTime.FromSeconds(endAt));
        txtDate.Text = NotationRule.DateTimeNotation(now);
        // The hours are left out only when both are zero and the span is at least 23:59:00. A span
        // of 00:00:00 to 23:59:59 is thus blank, while zero hours with a nine-hour span are still
        // printed.
        bool hasHours = hours.Begin > 0 || hours.End > 0 || end - start < WholeDay;
        txtTime.ShowUnlessEmpty(hasHours ? $"{start.Hour:00}:{start.Minute:00} - {end.Hour:00}:{end.Minute:00}" : "");
        // The order matters: a gift already sent says so even while its period runs or after it
        // ends. Both bounds count as running, so a period ending at 14:00:00 is over only after
        // that instant.
        var (key, ink) = rewarded ? ("Popup_TimeEvent_State_Rewarded", "quiet")
            : end < now ? (afterKey, "quiet")
            : start > now ? (beforeKey, "warn")
            : ("Popup_TimeEvent_State_Doing", "good");
        txtState.Text = key.L();
        txtState.Ink = ink;
    }
}
