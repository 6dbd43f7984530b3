/*
 * Shows the bonuses for costumes that belong together and lets the player claim the two rewards of
 * the season. InitAvatarSetTabButtons calls InitAvatarSetData for each tab, which fills _resStats
 * and, through FindSeasonSet, the season's fields; RefreshSetInfo relies on these and must come
 * after. It draws the chosen tab, counting owned pieces for the season and worn ones for a grade.
 * A claim passes through Claim to SendGetEventReward, while OnFrame and FollowEvents redraw when
 * the season ends or its event changes.
 */
using System.Text.Json;
using static Orvane.ResourceEventAvatarSet;

namespace Orvane;

// The bonuses for costumes that belong together: the season's outfit with its two rewards, and several of one grade.
public sealed partial class Popup_PlayerInfo
{
    const float MissingAlpha = 0.5f, SeasonCheckSeconds = 5;

    /// <summary>By <see cref="AvatarSet"/>.</summary>
    static readonly int[] GRADES = [-1, ItemGrade.LEGENDARY, ItemGrade.UNIQUE, ItemGrade.EPIC];

    readonly UITabManager tabSet = null!;
    readonly SceneObject panelSet = null!, panelSetEventContents = null!, panelSetEventEmpty = null!, objSetReward = null!;
    readonly SceneObject imgSeason = null!, imgExpiredSet = null!, imgStampCollect = null!, imgStampComplete = null!;
    readonly Label txtSetName = null!, txtSeasonTime = null!;
    readonly StatList txtSetStat = null!;
    readonly ObjectPoolManager setItems = null!;
    readonly Thumb thumbCollect = null!, thumbComplete = null!;

    readonly ResourceAvatarOption?[] _resStats = new ResourceAvatarOption?[GRADES.Length];
    TEvent? _evt;
    ItemSet? _itemSet;
    ResourceItemSet? _resSet;
    /// <summary>
    /// Starts at -1, which fails the test for 0 or more in HasAllAvatarItem; later it holds what
    /// ParseData returned.
    /// </summary>
    int _statusAvatarSetCollected = -1;
    float sinceSeasonCheck;

    bool IsSeasonRunning => _evt != null && GameTimeUtility.IsAfterNow(_evt.until_at);

    /// <summary>
    /// While the season runs, owning all pieces is enough. Afterwards the stored status must also
    /// be 0 or more. Without a set the comparison with true fails.
    /// </summary>
    bool HasAllAvatarItem =>
        (IsSeasonRunning || _statusAvatarSetCollected >= 0) && _resSet?.items.All(static piece => Owns(piece.id)) == true;

    /// <returns>The event's "lastCollected", or a status that says why there is none.</returns>
    public static int ParseData(string? data)
    {
        if (string.IsNullOrEmpty(data))
            return StatusCode.BAD_REQUEST;
        try
        {
            // The kinds are tested first because TryGetProperty and TryGetInt32 throw on a wrong
            // kind, and that exception is not a JsonException. A lastCollected of 3 gives 3; a
            // quoted "3", 2.5 or a number too large for an int gives the not-found status.
            return JsonElement.Parse(data) is { ValueKind: JsonValueKind.Object } root
                && root.TryGetProperty("lastCollected", out var member)
                && member.ValueKind == JsonValueKind.Number && member.TryGetInt32(out int collected)
                ? collected
                : StatusCode.NOT_FOUND_GAME_DATA;
        }
        catch (JsonException)
        {
            return StatusCode.NOT_FOUND_GAME_DATA;
        }
    }

    public void InitAvatarSetTabButtons(bool callback)
    {
        // Assigned, not added, so this method can run again without doubling the handler.
        tabSet.onChanged = RefreshSetInfo;
        int? first = null;
        for (int index = 0; index < GRADES.Length; index++)
        {
            bool isAvailable = InitAvatarSetData(index);
            tabSet.SetButtonActive(index, isAvailable);
            if (isAvailable)
                first ??= index;
        }
        // Starts on the first set that exists. If there is none it takes tab 0, the season, where
        // RefreshSetInfo shows the empty panel.
        tabSet.SetCurrentIndex(first ?? 0, callback);
    }

    /// <returns>Whether there is such a set.</returns>
    public bool InitAvatarSetData(int setIndex)
    {
        // Numbers out of range are pulled in: 7 becomes EPIC and -1 becomes SEASON. The season
        // branches off next, so the -1 in GRADES is not used for a lookup.
        int index = Math.Clamp(setIndex, AvatarSet.SEASON, AvatarSet.EPIC);
        if (index == AvatarSet.SEASON)
            return FindSeasonSet();
        _resStats[index] = ResourceManager.Get().GetAvatarOption(GameData.ITEM.GetAvatarSetOptionID(GRADES[index]));
        return _resStats[index]?.type == AvatarOptionType.SET_STAT;
    }

    public void RefreshSetInfo()
    {
        bool isShown = IsOnAvatars && bagTab.CurrentIndex == TabBag.AVATAR_SET;
        panelSet.SetActive(isShown);
        panelItemsBag.ShowList(!isShown);
        if (!isShown)
            return;

        bool isSeason = tabSet.CurrentIndex == AvatarSet.SEASON;
        // FindSeasonSet stores the season's option before its last checks, so the option alone
        // proves nothing; _resSet is set only when all of them have passed.
        var option = isSeason && _resSet == null ? null : _resStats[tabSet.CurrentIndex];
        panelSetEventContents.SetActive(option != null);
        panelSetEventEmpty.SetActive(option == null);
        if (option == null)
            return;

        imgSeason.SetActive(isSeason);
        txtSeasonTime.SetActive(isSeason);
        objSetReward.SetActive(isSeason);
        imgExpiredSet.SetActive(isSeason && !IsSeasonRunning);
        // The pieces of the last drawing must go first, because the next line adds new cells.
        setItems.Clear();
        // The pieces are drawn while the argument is worked out; their count then decides which
        // bonuses are tinted.
        ShowSetBonuses(option, isSeason ? ShowSeasonSet() : ShowGradeSet(option.grade));
    }

    public void OnGetRewardCollect(bool isOn) => Claim(COLLECT_KEY, HasAllAvatarItem);

    /// <summary>
    /// Unlike the collect reward, this one also requires that the season is over.
    /// </summary>
    public void OnGetRewardComplete(bool isOn) => Claim(COMPLETE_KEY, HasAllAvatarItem && !IsSeasonRunning);

    public void SendGetEventReward(long eventID, int key) => Ask(new GetEventReward { eventID = eventID, key = key }, reply =>
    {
        // AnyStatus brings failures here too, so the status must be checked before the key is
        // marked as received. The mark lets RefreshSetInfo show the stamp before the requested
        // update arrives.
        if (!StatusCode.IsSuccess(reply.status))
            Shell.HandleCommonStatusAsPopup(reply.status);
        else if (_evt?.rewarded_keys.Contains(key) == false)
            _evt.rewarded_keys.Add(key);
        if (reply.status == StatusCode.SUCCESS_SEND_EVENT_REWARD_IN_MAIL)
            Shell.ShowCenterLabel(reply.status);
        RefreshSetInfo();
        RequestUpdate(showLoading: true);
    }, AskOptions.AnyStatus | AskOptions.OneAtATime);

    // The season may end while it is looked at.
    protected override void OnFrame()
    {
        sinceSeasonCheck += Time.Delta;
        if (sinceSeasonCheck < SeasonCheckSeconds)
            return;
        sinceSeasonCheck = 0;
        // The expired picture should be shown exactly when the season is not running, so equal
        // values mean that it is out of date. After the redraw they differ, and the next checks do
        // nothing.
        if (IsMe && _resSet != null && tabSet.CurrentIndex == AvatarSet.SEASON && imgExpiredSet.ActiveSelf == IsSeasonRunning)
            RefreshSetInfo();
    }

    static bool Owns(long dataID) => Me.HasBagItemByDataID(ItemIDs.AVATAR_BAG, dataID);

    bool FindSeasonSet()
    {
        // Cleared first, so that each early return leaves no set behind from an earlier call.
        _resSet = null;
        // Searches by display_end_at, not until_at, so a season that has ended is still found
        // while it is on display. The complete reward depends on this.
        _evt = Me.gs_loginResult.events.Find(static one =>
            one.type == (int)PlayEventType.SEASON_AVATAR_SET && GameTimeUtility.IsAfterNow(one.display_end_at));
        if (_evt is not { is_enabled: true } || ResourceEvent.Get(_evt.param_1) is not ResourceEventAvatarSet season
            || Me.gs_tplayer?.@public is not { } known)
            return false;

        _resStats[AvatarSet.SEASON] = ResourceManager.Get().GetAvatarOption(season.statID);
        _itemSet = season.GetItemSet(known.gender);
        // A set with job 0 fits any job, while the gender must match.
        if (_resStats[AvatarSet.SEASON]?.type != AvatarOptionType.SEASON_STAT || ResourceItemSet.Get(_itemSet.id) is not { } set
            || !set.ContainsTag(ResourceTag.AVATAR_SET) || set.gender != known.gender || (set.job != 0 && set.job != known.job))
            return false;
        _resSet = set;
        _statusAvatarSetCollected = ParseData(_evt.data);
        return true;
    }

    /// <returns>How many pieces count.</returns>
    int ShowGradeSet(int grade)
    {
        txtSetName.Text = "UI_Set_F".L(ItemGrade.GetGradeText(grade));
        // The grades are matched to WornSlot.Costumes by index, so both must have the same order.
        // A null entry equals no grade and does not count.
        int?[] worn = StatRule.GetAvatarSlotGrades(Me.gs_tplayer?.clothes);
        foreach (var (index, slot) in WornSlot.Costumes.Index())
            AddSetPiece(Panel_Items_PlayerInfo.IconOf(slot), counts: worn[index] == grade);
        return worn.Count(one => one == grade);
    }

    /// <returns>How many pieces count.</returns>
    int ShowSeasonSet()
    {
        txtSetName.Text = _resSet!.name;
        txtSeasonTime.Text = "AvatarSet_SeasonTime_F".L(DateOf(_evt!.start_at), DateOf(_evt.until_at));
        foreach (var piece in _resSet.items)
            AddSetPiece(ResourceItem.Get(piece.id)?.sprite.Get(), Counts(piece));
        ShowReward(thumbCollect, imgStampCollect, COLLECT_KEY, _itemSet!.collectRewardID, _itemSet.collectRewardCount)
            .SetOnClick(OnGetRewardCollect);
        ShowReward(thumbComplete, imgStampComplete, COMPLETE_KEY, _itemSet.completeRewardID, _itemSet.completeRewardCount)
            .SetGray(IsSeasonRunning ? 1 : 0)
            .SetOnClick(OnGetRewardComplete);
        return _resSet.items.Count(Counts);

        // After the season no piece counts, even if it is owned: the icons fade and no bonus is
        // tinted. The rewards go by HasAllAvatarItem instead.
        bool Counts(LazyResourceItem piece) => IsSeasonRunning && Owns(piece.id);

        static string DateOf(long seconds) => NotationRule.DateTimeNotation(GameTime.FromSeconds(seconds));
    }

    void AddSetPiece(Sprite? picture, bool counts)
    {
        var cell = setItems.CloneCell();
        var icon = cell.Get<Image>("icon")!;
        icon.Sprite = picture;
        icon.Alpha = counts ? 1 : MissingAlpha;
        cell.Find("screen")!.SetActive(counts);
    }

    void ShowSetBonuses(ResourceAvatarOption option, int pieces)
    {
        txtSetStat.Clear();
        foreach (var entry in option.options)
        {
            string name = ResourceOption.GetName(entry.stat, Me.GetJob());
            var row = txtSetStat.Add("AvatarSet_SetStat_F".L(entry.count, name, entry.value));
            // Each entry is a threshold: with 3 pieces the rows for 2 and 3 are tinted, and a row
            // for 5 is listed plain.
            if (pieces >= entry.count)
                row.Tint("good");
        }
    }

    IThumbView ShowReward(Thumb thumb, SceneObject stamp, int key, int itemID, int count)
    {
        bool isReceived = _evt!.rewarded_keys.Contains(key);
        // Repeats the conditions of the two claim handlers. Change them together, or a reward
        // would look ready and then be refused.
        bool isDue = HasAllAvatarItem && !isReceived && (key == COLLECT_KEY || !IsSeasonRunning);
        stamp.SetActive(isReceived);
        return thumb.RefreshRewardItem(itemID, count).SetSelect(isDue).SetAlpha(isDue ? 1 : MissingAlpha);
    }

    void Claim(int key, bool isEarned)
    {
        PlayClick();
        // The order picks the message: no season set, then already received, then not yet earned.
        // Only a claim that passes all three is sent.
        if (tabSet.CurrentIndex != AvatarSet.SEASON || _evt == null || _resSet == null)
            Shell.HandleCommonStatus(StatusCode.BAD_REQUEST);
        else if (_evt.rewarded_keys.Contains(key))
            Shell.HandleCommonStatus(StatusCode.ALREADY_GOT_EVENT_REWARD);
        else if (!isEarned)
            Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_REWARD_CONDITION);
        else
            SendGetEventReward(_evt.id, key);
    }

    [OnEvent(GameEventType.MY_EVENT_UPDATED)]
    void FollowEvents(List<TEvent> events)
    {
        if (!IsMe || !events.Exists(static one => one.type == (int)PlayEventType.SEASON_AVATAR_SET))
            return;
        // The given events only tell that a season is concerned; FindSeasonSet reads the event
        // from Me.gs_loginResult.
        tabSet.SetButtonActive(AvatarSet.SEASON, InitAvatarSetData(AvatarSet.SEASON));
        RefreshSetInfo();
    }

    /// <summary>
    /// These numbers index the tabs, GRADES and _resStats alike, so a new set must be added to all
    /// of them in the same place.
    /// </summary>
    public static class AvatarSet
    {
        public const int SEASON = 0, LEGENDARY = 1, UNIQUE = 2, EPIC = 3;
    }
}
