/*
 * Walks a tour of the game's windows by the keys and clicks a player would use, and reports those
 * that do not open. OpenScreens takes the ways one by one, Follow carries out the steps of one and
 * checks which popup stands at its end, and ComeBack presses Escape until the field is bare again.
 * Each way starts from that bare field, so a window left open would spoil the next one. A way that
 * fails becomes a line in the returned list, while a window that Escape cannot close fails the
 * test at once.
 */
namespace Orvane.Tests;

/// <summary>Knows the ways to the screens, and the way back.</summary>
public abstract class ScreenJourney(bool hasMonsters = false, bool hasEvents = false) : WalkJourney(hasMonsters, hasEvents: hasEvents)
{
    /// <summary>
    /// The longest ways have four steps, so this leaves room for windows that came up by
    /// themselves.
    /// </summary>
    const int MaxEscapes = 8;

    /// <summary>A key in angles, or something to click on; and the screen that the last step opens.</summary>
    static readonly (string Way, string Screen)[] tour =
    [
        ("<M>", "Popup_WorldMap"),
        ("<M> > CH.1-1", "Popup_Channels"),
        ("<M> > [info]", "Popup_DungeonRewardInfo"),
        ("<C>", "Popup_PlayerInfo"),
        ("<C> > [pen]", "Popup_InputField"),
        ("<J>", "Popup_Quests"),
        ("<N>", "Popup_NearPlayers"),
        ("<P>", "Popup_CashShop"),
        ("<P> > [info]", "Popup_BuyCashItemInfo"),
        ("<P> > Free", "Popup_BuyProduct"),
        ("[search]", "Popup_NpcInfoList"),
        ("[calendar]", "Popup_Events"),
        ("[clock]", "Popup_TimeEvents"),
        ("[crown]", "Popup_Premium"),
        ("[crown] > Merchant", "Popup_NPCShop"),
        ("[chat]", "Popup_Chats"),
        ("<X> > Skills", "Popup_Skills"),
        ("<X> > Extra skills", "Popup_ExtraSkill"),
        ("<X> > Fitting room", "Popup_StatCalculator"),
        ("<X> > Fitting room > [hammer]", "Popup_StatCalculator_ItemSettings"),
        ("<X> > Pets", "Popup_Pet"),
        ("<X> > House", "Popup_Housing"),
        ("<X> > House > [info]", "Popup_HousingInfo"),
        ("<X> > House > [gift]", "Popup_HousingRankReward"),
        ("<X> > House > [gear]", "Popup_HousingSetting"),
        ("<X> > House > [gear] > [lock]", "Popup_SetHousingOpened"),
        ("<X> > House > [gear] > [people]", "Popup_Upgrade_HousingMaxPlayer"),
        ("<X> > Exchange", "Popup_ItemExchange"),
        ("<X> > Exchange > [filter]", "Popup_ItemExchange_Search_Setting"),
        ("<X> > Exchange > [filter] > [pen]", "Popup_ItemExchange_Search_Input"),
        ("<X> > Craft", "Popup_Craft"),
        ("<X> > Craft > Work table", "Popup_CraftTable"),
        ("<X> > Upgrade", "Popup_Advance"),
        ("<X> > Upgrade > [plus]", "Popup_ExtendCapacity"),
        ("<X> > Collection", "Popup_Collection"),
        ("<X> > Collection > All bonuses", "Popup_Collection_RewardStat"),
        ("<X> > Achievements", "Popup_Achievements"),
        ("<X> > Dungeons", "Popup_Travel"),
        ("<X> > Dungeons > Party dungeons", "Popup_PartyDungeon"),
        ("<X> > Dungeons > Raids", "Popup_Raid"),
        ("<X> > Dungeons > Daily dungeon", "Popup_DailyDungeon"),
        ("<X> > Dungeons > Daily dungeon > [gift]", "Popup_DailyDungeonAch"),
        ("<X> > Abyss Tower", "Popup_AbyssTower"),
        ("<X> > Arena", "Popup_InfiniteArena"),
        ("<X> > Party", "Popup_JoinParty"),
        ("<X> > Matching", "Popup_PartyMatching"),
        ("<X> > Friends", "Popup_Friends"),
        ("<X> > Clan", "Popup_Clan"),
        ("<X> > Clan > [gear]", "Popup_Clan_Admin"),
        ("<X> > Clan > [gear] > [people]", "Popup_Clan_JoinRequests"),
        ("<X> > Clan > [coins]", "Popup_ClanDonate"),
        ("<X> > Clan > [spark]", "Popup_ClanBuff"),
        ("<X> > Clan > [bag]", "Popup_Clan_Storage"),
        ("<X> > Clan > [star]", "Popup_ClanBenefits"),
        ("<X> > Clan > [book]", "Popup_ClanHistory"),
        ("<X> > Mail", "Popup_Mailbox"),
        ("<X> > Ranking", "Popup_Ranking"),
        ("<X> > Settings", "Popup_Settings"),
        ("<X> > Settings > [block]", "Popup_ChatBlockList"),
        ("<X> > Settings > [gift]", "Popup_Coupon"),
        ("<X> > Settings > [heart]", "Popup_Credits"),
    ];

    /// <summary>
    /// Upright, some of these begin on another page or behind the points of the chat or the HUD, and the days of
    /// the daily dungeon have gifts of their own.
    /// </summary>
    static readonly Dictionary<string, string> uprightWays = new()
    {
        ["Popup_BuyCashItemInfo"] = "<P> > Supplies > [info]",
        ["Popup_Events"] = "top [more] > [calendar]",
        ["Popup_TimeEvents"] = "top [more] > [clock]",
        ["Popup_Premium"] = "top [more] > [crown]",
        ["Popup_NPCShop"] = "top [more] > [crown] > Merchant",
        ["Popup_Chats"] = "[more] > [chat]",
        ["Popup_BuyProduct"] = "<P> > Supplies > 180",
        ["Popup_StatCalculator_ItemSettings"] = "<X> > Fitting room > Tried on > [hammer]",
        ["Popup_DailyDungeonAch"] = "",
        ["Popup_CraftTable"] = "<X> > Craft > In the works",
    };

    /// <summary>Seconds between two steps.</summary>
    protected virtual double Pace => 1;

    /// <summary>
    /// The main menu is no popup and is asked separately. Toasts do not count, so one that is still
    /// showing neither costs an Escape nor fails ComeBack.
    /// </summary>
    protected static bool IsAnythingOpen => Scene.panelMainMenu.IsActive || Shell.popups.Any(static open => open is not Popup_Toast);

    /// <summary>Makes Ann somebody to whom all of it is open.</summary>
    protected void BecomeVeteran()
    {
        // The mansion command takes Ann into a house, so she is sent back to town afterwards.
        // ComeBack then closes whatever these commands have opened, as the tour needs a bare
        // field.
        Command("//veteran");
        Command("//clan 5");
        Command("//mansion");
        Pass(3);
        Command($"//go {Town}");
        Pass(5);
        ComeBack();
    }

    /// <summary>Opens the screens one after another, and closes each again.</summary>
    /// <returns>Those that did not open.</returns>
    protected List<string> OpenScreens()
    {
        // Read once for the whole tour, so the window must keep its shape until the end.
        bool isPortrait = Window.Size.Y > Window.Size.X;
        List<string> lost = [];
        foreach (var (way, screen) in tour)
        {
            // Upright, Popup_Chats is reached by "[more] > [chat]" instead of "[chat]". An empty
            // way, as for Popup_DailyDungeonAch, leaves the screen out.
            string steps = isPortrait ? uprightWays.GetValueOrDefault(screen, way) : way;
            if (steps != "" && Follow(steps, screen) is { } complaint)
                lost.Add($"{way}: {complaint}");
            // Needed after a failed way too, since its first steps may have opened something.
            ComeBack();
        }
        return lost;
    }

    /// <summary>
    /// Gives null when the screen stands open at the end, and otherwise the complaint. For
    /// "&lt;X&gt; &gt; House &gt; [gear]" it presses X, clicks House, clicks the gear, and then
    /// looks for Popup_HousingSetting.
    /// </summary>
    string? Follow(string way, string screen)
    {
        foreach (string step in way.Split(" > "))
        {
            // "<M>" becomes Key.M. "top [more]" picks the highest of several equal symbols, as Y
            // grows upwards, and needs one to be on the screen already. For the rest, Sees is
            // asked first because Click would fail the whole test on a missing text, where the
            // tour should note it and go on.
            if (step.StartsWith('<'))
                Press(Enum.Parse<Key>(step[1..^1]));
            else if (step.StartsWith("top "))
                Click(ScreenReader.Read(Stage.Current).Where(seen => seen.Text == step[4..]).OrderBy(seen => seen.At.Y).Last().At);
            else if (Sees(step))
                Click(step);
            else
                return $"There is no {step}. {SavePicture($"lost-{screen}")}";
            Pass(Pace);
        }
        // Only the last screen is checked; a wrong window on the way shows up as a missing step or
        // a wrong end.
        return Shell.GetOpenPopupByType(screen) == null ? $"It opened {string.Join(", ", Shell.popups)}" : null;
    }

    /// <summary>As a player does, with Escape. The menu and the chat close like windows.</summary>
    protected void ComeBack()
    {
        // The bound turns a window that ignores Escape into a failed assertion instead of an
        // endless loop. Half a pace after each press gives the window time to close.
        for (int presses = 0; presses < MaxEscapes && IsAnythingOpen; presses++)
        {
            Press(Key.Escape);
            Pass(Pace / 2);
        }
        Assert.False(IsAnythingOpen, $"Escape does not close {string.Join(", ", Shell.popups)}");
    }
}
