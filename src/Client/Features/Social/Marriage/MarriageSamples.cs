/*
 * Puts the proposal, engagement, marriage and wedding room windows on show with invented data.
 * SampleMarriage.Enter writes a marriage in the wanted state onto the current player, so a player
 * has to be logged in before it is called. Samples that send requests register their answers in
 * Prepare, and Fill then opens the window with its arguments.
 */
using static Orvane.Popup_PlayerInfo;

namespace Orvane;

static class SampleMarriage
{
    const int DaysMarried = 41;

    /// <summary>
    /// The wedding time is in seconds and lies 41 × 86400 = 3542400 before now, whatever the state.
    /// The ring is the last of the configured ones.
    /// </summary>
    public static void Enter(int state) => MyPlayer.Get()!.gs_tMarriage = new()
    {
        propose_type = ProposeType.PROPOSE,
        marital_state = state,
        ring_data_id = GameData.MARRIAGE.COUPLE_RING_IDS[^1],
        married_at = (long)GameTime.Get().NowSeconds - DaysMarried * TimeSpan.SecondsPerDay,
        message_player = "Home by supper.",
        message_partner = "Bot_Vow".L(),
        partner = new() { partner = SamplePeople.One(1) },
    };
}

sealed class Popup_ProposeSample : Sample<Popup_Propose>
{
    protected override void Fill(Popup_Propose window) => window.Initialize_SendPropose(new());
}

sealed class Popup_Propose_AnswerSample : Sample<Popup_Propose>
{
    public override void Prepare() => Answer((ReplyPropose _) => new ReplyPropose.Result());

    protected override void Fill(Popup_Propose window) => window.Initialize_RequestPropose("Isolde");
}

sealed class Popup_EngagementSample : Sample<Popup_Engagement>
{
    public override void Prepare()
    {
        SamplePlayer.LogIn();
        SampleMarriage.Enter(MaritalState.ENGAGEMENT);
    }

    protected override void Fill(Popup_Engagement window) => window.Initialize(SamplePlayer.Name, "Isolde");
}

abstract class MarriagePageSample(int state) : ProfileSample(MainTab.MARRIAGE)
{
    public override void Prepare()
    {
        base.Prepare();
        // Comes after base.Prepare, because Enter dereferences the current player.
        SampleMarriage.Enter(state);
    }
}

sealed class Popup_PlayerInfo_Marriage_SingleSample() : MarriagePageSample(MaritalState.COURTSHIP);

sealed class Popup_PlayerInfo_Marriage_EngagedSample() : MarriagePageSample(MaritalState.ENGAGEMENT);

sealed class Popup_PlayerInfo_Marriage_MarriedSample() : MarriagePageSample(MaritalState.MARRIED);

sealed class Popup_PlayerInfo_MarriageSample : Sample<Popup_PlayerInfo_Marriage>
{
    /// <summary>
    /// Logs in without entering a marriage, unlike the profile samples above.
    /// </summary>
    public override void Prepare() => SamplePlayer.LogIn();
}

sealed class Popup_WeddingRoomsSample : Sample<Popup_WeddingRooms>
{
    public override void Prepare() => Answer((GetWeddingRoomList _) =>
    {
        var list = new GetWeddingRoomList.Result();
        // Grooms take the indexes 2, 5, 8 and brides 0, 3, 6, so the two series never meet. The
        // second room is secret, and each is 500 seconds older than the one before.
        list.wedding_room_infos.AddRange(GameData.MARRIAGE.WEDDING_MAP_IDS.Select((mapID, index) => new TWeddingRoomInfo
        {
            map_id = mapID,
            groom_name = SamplePeople.One(2 + index * 3).@public!.name,
            bride_name = SamplePeople.One(index * 3).@public!.name,
            is_secret = index == 1,
            created_at = (long)GameTime.Get().NowSeconds - index * 500,
        }));
        return list;
    });

    protected override void Fill(Popup_WeddingRooms window) => window.Initialize();
}
