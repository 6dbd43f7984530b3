/*
 * Sets up sample screens of the profile window and its panels with made-up data. LogIn builds the
 * shared player; ProfileSample.Prepare then registers answers to the profile and history requests,
 * and Fill opens the window on the tabs given to the constructor. The subclasses differ only in
 * tab, player or an extra step. The samples of single panels borrow LogIn, Story or StoryInWords
 * instead of opening the whole window.
 */
using static Orvane.Popup_PlayerInfo;

namespace Orvane;

/// <summary>The sample player's profile, with two titles, a costume on and the season's outfit to collect.</summary>
abstract class ProfileSample(int mainTab, int contentsTab = Tab.STATS) : Sample<Popup_PlayerInfo>
{
    /// <summary>
    /// Week is in seconds, 604800, like the game time it is added to.
    /// </summary>
    const int SeasonEvent = 16, Week = 7 * 24 * 3600;

    /// <summary>
    /// An id other than the logged-in player's makes IsMe false and shows the profile as a
    /// stranger's.
    /// </summary>
    protected virtual long PlayerID => SamplePlayer.ID;

    public static MyPlayer LogIn()
    {
        // The event's times start from the current game time, so it is running whenever the sample
        // is opened: it ends after three weeks and is displayed for four.
        long now = (long)GameTime.Get().NowSeconds;
        var player = SamplePlayer.LogIn(login =>
        {
            var record = login.player!;
            record.@public!.titleID = 501;
            record.@public.fame = 12;
            record.@public.introduction = "Slow to anger, quick to lunch.";
            record.location = new() { map_id = 1001 };
            // The cape is looked up in the sample's own bag, so the costume worn is also one
            // owned; if the bag lacks it, the slot stays empty.
            record.clothes!.avatar_slot = new() { cape = record.avatarBag!.items.Find(item => item.data_id == 56002) };
            // Title 501 is the one worn above; 502 is there to be compared with it.
            login.achievements.Add(new() { id = 501, state = AchievementState.CHECK_TITLE, param1 = 30 });
            login.achievements.Add(new() { id = 502, state = AchievementState.GOT_REWARD, param1 = 1 });
            login.events.Add(new()
            {
                id = SeasonEvent,
                type = (int)PlayEventType.SEASON_AVATAR_SET,
                param_1 = SeasonEvent,
                is_enabled = true,
                start_at = now,
                until_at = now + 3 * Week,
                display_end_at = now + 4 * Week,
            });
        });
        player.gs_avatarOptionIDs = [1001, 1002, 1003, 1004, 1005, 1006];
        return player;
    }

    public static GetPlayerHistory.Result Story(Func<int, string> textOf)
    {
        const long Season = 91 * 24 * 3600;
        var story = new GetPlayerHistory.Result();
        story.lines.AddRange(Enumerable.Range(1, 14).Select(number => new THistoryLine
        {
            id = number,
            history_id = Math.Min(number, 2),
            gameTimeAt = number * Season,
            param1 = textOf(number),
        }));
        return story;
    }

    /// <summary>Whole sentences, the latest first.</summary>
    public static GetPlayerHistory.Result StoryInWords()
    {
        // Here param1 holds the finished sentence, not the level that goes into one.
        var story = Story(static level => ResourceHistory.GetDesc(2, level));
        story.lines.Reverse();
        return story;
    }

    public override void Prepare()
    {
        // A clone, so that changing the id below leaves the logged-in player's record alone.
        var record = WireCodec.Clone(LogIn().gs_tplayer!);
        record.id = PlayerID;
        Answer((GetPlayerInfo _) => new GetPlayerInfoResult { player = record, clothes = record.clothes });
        // Popup_PlayerInfo_Story asks with a count of 21 and puts param1 through GetDesc itself,
        // so it needs the bare level. A request without a count gets whole sentences.
        Answer((GetPlayerHistory request) => request.count > 0
            ? Story(static level => $"{level}")
            : StoryInWords());
    }

    protected override void Fill(Popup_PlayerInfo screen) =>
        screen.Initialize(PlayerID, mainTab, isInventoryView: false, contentsTab, initPreview: false);
}

sealed class Popup_PlayerInfoSample() : ProfileSample(MainTab.CONTENTS_INFO);

sealed class Popup_PlayerInfo_TitlesSample() : ProfileSample(MainTab.CONTENTS_INFO, Tab.TITLES);

sealed class Popup_PlayerInfo_EquipmentSample() : ProfileSample(MainTab.EQUIPMENT);

sealed class Popup_PlayerInfo_CostumesSample() : ProfileSample(MainTab.AVATAR);

sealed class Popup_PlayerInfo_OtherSample() : ProfileSample(MainTab.CONTENTS_INFO, Tab.HISTORY)
{
    protected override long PlayerID => SamplePlayer.ID + 1;
}

sealed class Popup_PlayerInfo_ComposeSample() : ProfileSample(MainTab.AVATAR)
{
    protected override void Fill(Popup_PlayerInfo screen)
    {
        // Must precede Fill, since OpenOn reads the wish to compose once, when the profile
        // arrives.
        screen.ShowAvatarCompose();
        base.Fill(screen);
    }
}

sealed class Panel_Items_PlayerInfoSample : Sample<Panel_Items_PlayerInfo>
{
    public override void Prepare() => ProfileSample.LogIn();

    protected override void Fill(Panel_Items_PlayerInfo panel)
    {
        var record = MyPlayer.Get()!.gs_tplayer!;
        // Arranges the slots for costumes before filling them, in the same order as the profile
        // window.
        panel.OnAvatarArrange();
        panel.Refresh(record, record.clothes!, isAvatarType: true);
        panel.playerPreview.Show(record);
        panel.ToggleAvatarSlotOptions();
    }
}

sealed class Popup_Stats_HistorySample : Sample<Popup_Stats_History>
{
    public override void Prepare() =>
        Answer((GetPlayerHistory _) => ProfileSample.StoryInWords());

    protected override void Fill(Popup_Stats_History list) => list.Load(SamplePlayer.ID);
}

sealed class Popup_AvatarSlotOptionSample : Sample<Popup_AvatarSlotOption>
{
    public override void Prepare() => ProfileSample.LogIn();

    protected override void Fill(Popup_AvatarSlotOption screen) => screen.Initialize(parent: null, slot: 5);
}

sealed class Popup_Avatar_StatSample : Sample<Popup_Avatar_Stat>
{
    public override void Prepare() => ProfileSample.LogIn();
}

sealed class Popup_PlayerInfo_StorySample : Sample<Popup_PlayerInfo_Story>
{
    /// <summary>
    /// Bare levels, because the story's rows make the sentences from them.
    /// </summary>
    public override void Prepare() => Answer((GetPlayerHistory _) => ProfileSample.Story(static level => $"{level}"));

    protected override void Fill(Popup_PlayerInfo_Story story) => story.Initialize(SamplePlayer.ID);
}
