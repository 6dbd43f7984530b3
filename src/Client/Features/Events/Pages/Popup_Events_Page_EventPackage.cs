/*
 * Draws a package that the player may own and an advertised one with the same code. For an advert,
 * FindAdvertised first puts a made-up package into _tpackage and its product into
 * _movableShopItemId; the rest of RefreshPage reads _tpackage in both cases, so that step has to
 * come first. Claims for a mission, for the bonus or for all go through SendGetPackageReward,
 * whose reply handler shares awaited and showSuccess with the methods that start a claim.
 */
using static Orvane.ResourcePackage.State;

namespace Orvane;

/// <summary>A package's missions with their rewards, and the bonus for all of them; or what an advertised one would hold.</summary>
[EventPage(Popup_Events.EventType.PACKAGE, Popup_Events.EventType.ADVERTISE)]
public sealed class Popup_Events_Page_EventPackage : Popup_Events_Page
{
    /// <summary>
    /// A claim carries the mission's id as its key, or BonusKey for the bonus.
    /// </summary>
    const int BonusKey = -1, NoProduct = -1;

    readonly UITableView missions = null!;
    readonly EventBonusPanel bonus = null!;
    readonly SceneObject foot = null!;
    readonly Button btGetAllMissionReward = null!;

    /// <summary>The rewards that were asked for, so that a double click asks once.</summary>
    readonly HashSet<(int PackageID, int Key)> awaited = [];

    /// <summary>The next claim that succeeds says so; the others of a claim for all are silent.</summary>
    bool showSuccess;

    /// <summary>
    /// The product that OnMoveShop opens. It is NoProduct unless the last refresh found an
    /// advertised package.
    /// </summary>
    long _movableShopItemId = NoProduct;

    bool IsAdvert => _tevent?.type == (int)PlayEventType.ADVERTISE_ITEM;

    List<TPackageMission> Completed => _tpackage?.missions?.missions.FindAll(static mission => mission.state == COMPLETED) ?? [];

    public override bool RefreshPage()
    {
        // Cleared on each refresh, so that the product of an earlier advert does not linger when
        // none is found now.
        _movableShopItemId = NoProduct;
        if (IsAdvert)
            FindAdvertised();
        if (_tpackage is not { } package || ResourcePackage.Get(package.packageID) is not { } data)
            return false;

        // An advert fills _tpackage too, so having one says nothing about ownership; the player is
        // asked instead.
        bool isOwned = MyPlayer.Get()?.HasPackageByPackageID(package.packageID) == true;
        bool isClaimedHere = isOwned && data.ContainsTag(ResourceTag.PACKAGE_GET_REWARD_SELF);
        foot.SetActive(isClaimedHere);
        btGetAllMissionReward.Interactable = Completed.Count > 0;
        missions.Show(data.missionMap.Values, (mission, cell) =>
            Fill(mission, cell.Get<Popup_Events_Page_EventAchievements_Cell>()!, isOwned, isClaimedHere));
        // Without ownership the bonus counts as under way, and the panel is handed the way to the
        // shop.
        bonus.Show("Popup_Events_Package_Bonus_Desc".L(), data.bonusReward, isOwned ? package.state : DOING,
            () => OnGetPackageReward(BonusKey), isOwned ? null : OnMoveShop);
        return true;
    }

    public void OnGetPackageReward(int key)
    {
        PlayClaimSound();
        showSuccess = true;
        SendGetPackageReward(key);
    }

    public void SendGetPackageReward(int key)
    {
        var reward = (_tpackage!.packageID, key);
        // Add returns false while the same package and key are still waiting, and then no request
        // goes out. Both the reply and a failure have to remove the pair, or this reward could not
        // be asked for again.
        if (!awaited.Add(reward))
            return;
        parentPopup.Ask(new GetPackageReward { packageID = reward.packageID, key = key }, reply =>
        {
            awaited.Remove(reward);
            // A refusal is always shown, even within a claim for all; only successes depend on the
            // flag.
            if (!StatusCode.IsSuccess(reply.status))
                Shell.HandleCommonStatusAsPopup(reply.status);
            else if (showSuccess)
                Shell.HandleCommonStatus(reply.status);
            // The first reply lowers the flag, whether refused or not, so three claims sent
            // together give at most one message of success.
            showSuccess = false;
        }, AskOptions.AnyStatus | AskOptions.EveryReply, onFailed: () => awaited.Remove(reward));
    }

    public void OnGetAllPackageMissionReward()
    {
        PlayClaimSound();
        // Raised only when something will be sent: with nothing completed no reply would come to
        // lower it again.
        showSuccess = Completed.Count > 0;
        Completed.ForEach(mission => SendGetPackageReward(mission.id));
    }

    public void OnMoveShop()
    {
        // Goes on only for an advert whose product the shop still lists; for a package that is not
        // an advert this does nothing.
        if (!IsAdvert || ResourceManager.Get().GetShopItemByID(_movableShopItemId) == null)
            return;
        long product = _movableShopItemId;
        parentPopup.Hide();
        Popup_CashShop.Show(product);
    }

    static string Times(string key, int count) => count == 1 ? $"{key}_Once".L() : $"{key}_F".L(count);

    /// <summary>What the mission asks for, and what it says besides.</summary>
    static (string Name, string Desc) WordsOf(ResourcePackage.Mission mission)
    {
        // A mission's own name comes before the one made from its goal.
        string Named(string otherwise) => mission.name != "" ? mission.name : otherwise;
        string map = ResourceMap.Get(mission.mapID)?.name ?? "";
        string rewards = string.Join(", ", mission.rewards.Take(2).Select(static reward => ItemIDs.GetName(reward.id, reward.count)));
        switch (mission.goalType)
        {
            case "ACHIEVE_LEVEL":
                return (Named("PlayerLevel_F".L(mission.complete)), rewards);
            case "ACHIEVE_ATTACK_POWER":
                return (Named($"{"Total_Attack_Power".L()} {mission.complete.ToMoneyNum()}"), rewards);
            // For map goals the map's name is the heading, and the mission's own name or the
            // number of times moves to the description.
            case "ENTER_MAP":
                return (map, Named(Times("Popup_Event_Package_Entry", mission.complete)));
            case "CLEAR_MAP":
                return (map, Named(Times("Popup_Event_Package_Clear", mission.complete)));
            case "ATTENDANCE":
                return (Named("Popup_Event_Package_Attend_F".L(mission.complete)), rewards);
            case "ACHIEVEMENT_COMPLETE":
                // Only the first achievement counts. If it is not found, the description falls
                // back to the rewards, as for other goals; otherwise it shows progress, such as
                // (3/10).
                var achievement = ResourceManager.Get().GetAchievementByID(mission.achievementIDs.FirstOrDefault());
                return (Named(achievement?.name ?? ""), achievement == null
                    ? rewards
                    : $"({EventTexts.ProgressOf(achievement.id).ToMoneyNum()}/{achievement.completeParam1.ToMoneyNum()})");
            default:
                return (mission.name, rewards);
        }
    }

    void FindAdvertised()
    {
        // Emptied first, so that RefreshPage returns false when no product yields a package. The
        // first one that does ends the search.
        _tpackage = null;
        foreach (long product in DataAs<ResourceEvent>()?.itemIDs ?? [])
        {
            _tpackage = parentPopup.GetFakePackageData(product);
            if (_tpackage == null)
                continue;
            _movableShopItemId = product;
            return;
        }
    }

    void Fill(ResourcePackage.Mission mission, Popup_Events_Page_EventAchievements_Cell cell, bool isOwned, bool isClaimedHere)
    {
        // Null means there is no progress to show, and such a row is locked. A mission absent from
        // the held list counts as under way.
        var held = isOwned ? _tpackage!.missions?.missions : null;
        int state = held?.Find(one => one.id == mission.id)?.state ?? DOING;
        var (name, desc) = WordsOf(mission);
        cell.SetInfo(name, desc).SetThumbs(mission.rewards);
        if (isClaimedHere && held != null)
            cell.SetGetRewardButton(state, () => OnGetPackageReward(mission.id), pending: "UI_State_Doing");
        else
            cell.HideGetRewardButton(isLocked: held == null);
        cell.SetDimmed(state == GOT_REWARD, showStamp: true);
    }
}
