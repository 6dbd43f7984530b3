/*
 * Shows the housing screens with made-up data. Prepare logs a sample player in and registers
 * canned replies for the requests a screen sends; Fill then initializes the screen as its caller
 * would. The shared base supplies a house, save slots, guests and ranking rows, partly copied from
 * the logged-in player, so overrides of Prepare call the base first. Samples with neither override
 * need only the login.
 */
namespace Orvane;

/// <summary>A screen about houses, for a player who has one.</summary>
abstract class HousingSample<T> : Sample<T> where T : Component
{
    /// <summary>
    /// Builds a new object at each read, so a screen that changes its info does not affect another.
    /// </summary>
    protected static THousingInfo Info => new()
    {
        creator = Owner,
        week_score = 12,
        total_score = 1280,
        rank = 4,
        current_player_count = 2,
        is_opened = true,
        max_player_count_level = 1,
        field_level = 1,
    };

    /// <summary>As much as a server tells of anybody: no bag, no skills.</summary>
    static TPlayer Owner
    {
        // Needs the login from Prepare, since it copies from the player's own model.
        get
        {
            var me = MyPlayer.Get()!.gs_tplayer!;
            return new() { id = me.id, @public = me.@public, clothes = me.clothes };
        }
    }

    /// <summary>
    /// Ids 1 and 3 leave slot 2 without an entry, so the screens also have a gap to show.
    /// </summary>
    protected static List<THousingSlot> Slots =>
    [
        new() { slot_id = 1, name = "Cottage", updated_at = 1_790_000_000 },
        new() { slot_id = 3, name = "겨울 정원", updated_at = 1_780_000_000 },
    ];

    /// <summary>
    /// The query runs anew each time it is enumerated; AddRange copies its results into a reply.
    /// </summary>
    protected static IEnumerable<TPlayerStub> Guests => SamplePeople.Some(7).Select(static player => new TPlayerStub
    {
        id = player.id,
        name = player.@public!.name,
        level = player.@public.level,
        job = player.@public.job,
        attackPower = player.@public.totalAttackPower,
    });

    public override void Prepare() => SamplePlayer.LogIn();

    /// <summary>
    /// Makes a ranking row as JSON text. With three dollar signs, three braces enclose a value and
    /// fewer are plain JSON, so of the last five braces two close the player and the row. Index 0
    /// gives rank 1 with score 40; index 2 gives rank 3 with score 26 and a closed house.
    /// </summary>
    protected static string Row(TPlayer owner, int index) => $$$"""
        {"rank":{{{index + 1}}},"week_score":{{{40 - 7 * index}}},"is_opened":{{{(index == 2 ? "false" : "true")}}},
         "player":{"id":{{{owner.id}}},"name":"{{{owner.@public!.name}}}","head_id":{{{owner.clothes?.head?.data_id ?? 0}}},
                   "hair_id":{{{owner.clothes?.hair?.data_id ?? 0}}}}}
        """;
}

/// <summary>
/// Popup_Housing asks for the own house and the ranking by itself, so both replies must be
/// registered before Fill initializes it.
/// </summary>
class Popup_HousingSample : HousingSample<Popup_Housing>
{
    protected virtual bool HasHouse => true;

    public override void Prepare()
    {
        base.Prepare();
        // A reply with null info takes the manager's failure path, which makes the popup show the
        // offer to build a house.
        Answer((GetHousingInfo _) => new GetHousingInfo.Result { info = HasHouse ? Info : null });
        Answer((GetHousingRanking request) =>
        {
            var reply = new GetHousingRanking.Result { next_index = 6 };
            // The first request starts at 0 and gets six rows with scores from 40 down to 5. The
            // next starts at 6, as next_index told it, and gets none, so paging adds nothing more.
            reply.data.AddRange(SamplePeople.Some(request.start_index == 0 ? 6 : 0).Select(Row));
            return reply;
        });
    }

    protected override void Fill(Popup_Housing screen) => screen.Initialize();
}

/// <summary>
/// Runs the same sample without a house, to show the building offer.
/// </summary>
sealed class Popup_Housing_UnbuiltSample : Popup_HousingSample
{
    protected override bool HasHouse => false;
}

sealed class Popup_Housing_Rank_CellSample : HousingSample<Popup_Housing_Rank_Cell>
{
    protected override void Fill(Popup_Housing_Rank_Cell cell)
    {
        cell.Object.Box.Width = 328;
        // Index 0 makes this the row of rank 1 with a score of 40.
        cell.RefreshCell(Row(SamplePeople.One(0), 0));
    }
}

sealed class HouseSummarySample : HousingSample<HouseSummary>
{
    protected override void Fill(HouseSummary summary)
    {
        summary.Object.Box.Width = 328;
        // The two reads of Info build separate objects, but both creators are copied from the same
        // player.
        summary.Show(Info, Info.creator);
    }
}

sealed class Popup_HousingInfoSample : HousingSample<Popup_HousingInfo>
{
    protected override void Fill(Popup_HousingInfo screen) => screen.Initialize(Info);
}

sealed class Popup_HousingRankRewardSample : HousingSample<Popup_HousingRankReward>;

/// <summary>
/// The popup requests its guests while opening, so the reply is registered in Prepare and no Fill
/// is needed.
/// </summary>
sealed class Popup_HousingKickSample : HousingSample<Popup_HousingKick>
{
    public override void Prepare()
    {
        base.Prepare();
        var reply = new GetHousingKickablePlayerList.Result();
        // Takes three of the seven guests.
        reply.players.AddRange(Guests.Take(3));
        Answer((GetHousingKickablePlayerList _) => reply);
    }
}

sealed class Popup_HousingInviteSample : HousingSample<Popup_HousingInvite>
{
    public override void Prepare()
    {
        base.Prepare();
        var reply = new SearchPlayersForHousing.Result();
        reply.players.AddRange(Guests);
        // The request's type is ignored, so both tabs list the same players.
        Answer((SearchPlayersForHousing _) => reply);
    }

    protected override void Fill(Popup_HousingInvite screen) => screen.Initialize();
}

sealed class Popup_HousingInvitedSample : HousingSample<Popup_HousingInvited>
{
    /// <summary>
    /// Ten counts of 0.9 seconds run out after about 9 seconds, and the popup then declines by
    /// itself.
    /// </summary>
    protected override void Fill(Popup_HousingInvited screen) => screen.Initialize(100, "Housing_Invited_F".L("Yara"), 10);
}

sealed class Popup_HousingLikeHistoriesSample : HousingSample<Popup_HousingLikeHistories>
{
    public override void Prepare()
    {
        base.Prepare();
        Answer((GetHousingLikesHistories request) =>
        {
            var reply = new GetHousingLikesHistories.Result();
            // Eight likes, 9000 seconds apart, newest first. The first request asks below
            // long.MaxValue and gets them all; the next asks below the oldest, 1789937000, and the
            // strict comparison leaves none, so paging adds no row twice.
            reply.housing_likes.AddRange(SamplePeople.Some(8)
                .Select(static (player, index) =>
                    new THousingLike { write_player = player, created_at = 1_790_000_000 - index * 9000 })
                .Where(like => like.created_at < request.updated_at));
            return reply;
        });
    }

    protected override void Fill(Popup_HousingLikeHistories screen) => screen.Initialize(Info);
}

sealed class Popup_CreateHousingSample : HousingSample<Popup_CreateHousing>
{
    protected override void Fill(Popup_CreateHousing screen) => screen.Initialize(GameData.HOUSING!.CREATE_HOUSING_PRICE);
}

sealed class Popup_Upgrade_HousingFieldSample : HousingSample<Popup_Upgrade_HousingField>
{
    /// <summary>
    /// From level 1 the dialog offers the price of level 2.
    /// </summary>
    protected override void Fill(Popup_Upgrade_HousingField screen) => screen.Initialize(1);
}

sealed class Popup_Upgrade_HousingMaxPlayerSample : HousingSample<Popup_Upgrade_HousingMaxPlayer>
{
    /// <summary>
    /// From level 2 the dialog compares the guest counts of levels 2 and 3.
    /// </summary>
    protected override void Fill(Popup_Upgrade_HousingMaxPlayer screen) => screen.Initialize(2);
}

sealed class Popup_BuyHousingTileSample : HousingSample<Popup_BuyHousingTile>
{
    /// <summary>
    /// Should tile 407 have no data or no price, the dialog hides itself.
    /// </summary>
    protected override void Fill(Popup_BuyHousingTile screen) => screen.Initialize(ResourceTile.Get(407));
}

sealed class CurrencyChoiceSample : Sample<CurrencyChoice>
{
    protected override void Fill(CurrencyChoice choice)
    {
        choice.Object.Box.Width = 328;
        // The amount of 0 makes one currency unselectable, while the other is switched on.
        choice.Show(new(3000, 0));
    }
}

sealed class Popup_HousingSaveSample : HousingSample<Popup_HousingSave>
{
    protected override void Fill(Popup_HousingSave screen) => screen.Initialize(Slots);
}

sealed class Popup_HousingLoadSample : HousingSample<Popup_HousingLoad>
{
    protected override void Fill(Popup_HousingLoad screen) => screen.Initialize(Slots);
}

sealed class Panel_HousingUISample : HousingSample<Panel_HousingUI>
{
    protected override void Fill(Panel_HousingUI panel)
    {
        // Fills the bag directly, so no tile bag request has to be answered.
        panel.RefreshBag([new() { data_id = 101 }, new() { data_id = 103 }, new() { data_id = 106 }]);
        panel.Object.Find("cursor")!.SetActive(true);
    }
}

sealed class Popup_HousingAdminSample : HousingSample<Popup_HousingAdmin>;

sealed class Popup_HousingSettingSample : HousingSample<Popup_HousingSetting>;

sealed class Popup_SetHousingOpenedSample : HousingSample<Popup_SetHousingOpened>;
