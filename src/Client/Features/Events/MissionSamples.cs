/*
 * Supplies the mission, shop, season pass and package views with sample data. Page samples pass an
 * event number to EventPageSample and adjust the event in Edit, or extend Prepare when the player
 * or a server reply must be set up too. Cell and panel samples share MissionSample<T>, whose
 * Prepare logs in a player with achievements and whose Mission gives them one common mission to
 * show.
 */
namespace Orvane;

sealed class Popup_EventsMissionsSample() : EventPageSample(910010)
{
    /// <summary>
    /// The achievements page looks for mission ids in rewarded_keys, so this entry dims the row of
    /// mission 910311.
    /// </summary>
    protected override void Edit(TEvent e) => e.rewarded_keys.Add(910311);
}

sealed class Popup_EventsTrialSample() : EventPageSample(910011);

sealed class Popup_EventsErrandsSample() : EventPageSample(910012);

sealed class Popup_EventsPathSample() : EventPageSample(7)
{
    protected override void Edit(TEvent e)
    {
        // The linear page uses play_counter as a zero-based index into the missions, so 1 makes
        // the second one current; day_counter 1 leaves gifts with keys above 1 to come.
        e.play_counter = 1;
        e.day_counter = 1;
    }
}

sealed class Popup_EventsWatchSample() : EventPageSample(910013)
{
    protected override void Edit(TEvent e) => e.play_counter = 1;
}

sealed class Popup_EventsCrossingSample() : EventPageSample(910014);

sealed class Popup_EventsStepsSample() : EventPageSample(12)
{
    protected override void Edit(TEvent e) => e.play_counter = 1;
}

sealed class Popup_EventsStallSample() : EventPageSample(10)
{
    public override void Prepare()
    {
        base.Prepare();
        ItemManager.Get().InitShopItems();
        // The receipt has buy_count equal to buylimit_count, so product 910212 appears as bought
        // up to its limit.
        Answer((ShopProductReceipts _) => new ShopProductReceipts.Result
        {
            receipts = { new() { product_id = 910212, buy_count = 1, buylimit_count = 1, limited_at = int.MaxValue } },
        });
    }
}

class Popup_EventsPassSample() : EventPageSample(20)
{
    protected override void Edit(TEvent e)
    {
        e.day_counter = 4;
        e.play_counter = 60;
        e.rewarded_keys.AddRange([0, 2]);
    }
}

sealed class Popup_EventsPassTicketSample : Popup_EventsPassSample
{
    protected override void Edit(TEvent e)
    {
        // The base sets the same progress as the plain pass sample, so the two differ just in the
        // ticket written to data.
        base.Edit(e);
        e.data = EventRule.WriteSeasonPassTicket(isHeld: true);
    }
}

sealed class Popup_EventsAdvertSample() : EventPageSample(910015);

sealed class Popup_EventsPackageSample() : EventPageSample(1)
{
    /// <summary>
    /// Each read builds a new package. The one added to the login result and the one given to
    /// SelectPackage are separate objects with equal ids, so a change to one does not reach the
    /// other.
    /// </summary>
    public static TPackage Bought => new()
    {
        id = 1,
        packageID = 910201,
        missions = new()
        {
            missions =
            {
                new() { id = 1, state = ResourcePackage.State.GOT_REWARD },
                new() { id = 2, state = ResourcePackage.State.COMPLETED },
            },
        },
    };

    public override void Prepare()
    {
        base.Prepare();
        // Dereferences the player, so one must exist by now; keep this after base.Prepare.
        MyPlayer.Get()!.gs_loginResult.packages.Add(Bought);
    }

    protected override void Fill(Popup_Events screen) => screen.SelectPackage(Bought);
}

sealed class EventBonusPanelSample : Sample<EventBonusPanel>
{
    protected override void Fill(EventBonusPanel panel) => panel.Show(
        "Popup_Events_Achievement_Bonus_Desc".L(), new(ItemIDs.RUBY, count: 5), ResourceEvent.State.COMPLETED, static () => { });
}

abstract class MissionSample<T> : Sample<T> where T : Component
{
    /// <summary>
    /// Looked up on each read; the views dereference it, so achievement 910314 must exist in the
    /// resources.
    /// </summary>
    protected static ResourceAchievement Mission => ResourceManager.Get().GetAchievementByID(910314)!;

    /// <summary>
    /// EventTexts reads states and progress from the logged-in player; without one, missions would
    /// show as DOING with progress 0.
    /// </summary>
    public override void Prepare() => SampleAchievements.LogIn();
}

sealed class MissionPanelSample : MissionSample<MissionPanel>
{
    protected override void Fill(MissionPanel panel) => panel.Show(Mission, static () => { });
}

sealed class Popup_Events_Page_EventAchievements_CellSample : MissionSample<Popup_Events_Page_EventAchievements_Cell>
{
    protected override void Fill(Popup_Events_Page_EventAchievements_Cell cell)
    {
        cell.SetInfo(Mission.name, Mission.desc).SetThumbs(Mission.GetConditionalRewardItems());
        // The state is given here rather than read from the player, so the button looks claimable
        // whatever the login holds.
        cell.SetGetRewardButton(AchievementState.COMPLETED, null);
    }
}

sealed class Popup_Events_Page_SeasonPass_CellSample : MissionSample<Popup_Events_Page_SeasonPass_Cell>
{
    protected override void Fill(Popup_Events_Page_SeasonPass_Cell cell) => cell.Show(
        4, [new(ItemIDs.RUBY, count: 10), new(ItemIDs.GOLD, count: 300)], isPaid: true, isClaimed: false, isLocked: true, passLevel: 4);
}

sealed class Popup_Events_Page_SeasonPass_MissionInfoSample : MissionSample<Popup_Events_Page_SeasonPass_MissionInfo>
{
    /// <summary>
    /// The event and the resource must carry the same number, 20, since the panel combines the
    /// player's progress with the pass's definition.
    /// </summary>
    protected override void Fill(Popup_Events_Page_SeasonPass_MissionInfo panel) => panel.Refresh(
        SampleEvents.Running(20, static e => e.day_counter = 4), ResourceEvent.Get<ResourceEventSeasonPass>(20)!);
}

sealed class Popup_Events_Page_EventPointShop_CellSample : MissionSample<Popup_Events_Page_EventPointShop_Cell>
{
    protected override void Fill(Popup_Events_Page_EventPointShop_Cell cell)
    {
        (cell.Object.Box.Width, cell.Object.Box.Height) = SuperLayoutElement.landscape ? (150, 348) : (100, 226);
        cell.Refresh(new(ResourceShopProduct.Get(910212)!), static _ => { });
    }
}

sealed class Popup_QuestsPassSample : Popup_QuestsSample
{
    protected override int Tab => Popup_Quests.TAB_SEASONPASS;

    public override void Prepare()
    {
        SampleAchievements.LogIn();
        // The pass event goes into the login result itself, because this popup is not handed an
        // event as the event pages are.
        MyPlayer.Get()!.gs_loginResult.events.Add(SampleEvents.Running(20, static e =>
        {
            e.day_counter = 4;
            e.play_counter = 60;
        }));
    }
}
