/*
 * Keeps the news dot of each entry below, and the one on the menu button, in step with the player.
 * An Update method hands its entry and a question about the player to Mark, which stores the
 * answer in HasNews and then has UpdateNewMark work out the button's dot from the whole list. Game
 * events call some of these methods directly, and Refresh calls them all through
 * RefreshButtonsNewMark. The locks must be fresh by then, since Mark reads IsOpen.
 */
using static Orvane.GameEventType;

namespace Orvane;

// The dots on entries that have news. The menu button shows one while any entry does.
public sealed partial class Panel_MainMenu
{
    readonly MenuEntry objProfile = null!;
    readonly MenuEntry objMailbox = null!;
    readonly MenuEntry objSkill = null!;
    readonly MenuEntry objCraft = null!;
    readonly MenuEntry objClan = null!;
    readonly MenuEntry objPets = null!;
    readonly MenuEntry objAdvance = null!;
    readonly MenuEntry objFriends = null!;
    readonly MenuEntry objAchievement = null!;
    readonly MenuEntry objCollection = null!;
    readonly MenuEntry objExtraSkill = null!;

    /// <summary>
    /// Skill, pet, advance and extra skill listen to no event here, so their dots change only
    /// through this pass or a direct call.
    /// </summary>
    public void RefreshButtonsNewMark()
    {
        UpdateNewTitle();
        UpdateNewMail();
        UpdateNewSkill();
        UpdateNewCraft();
        UpdateNewClan();
        UpdateNewPet();
        UpdateNewAdvance();
        UpdateNewFriend();
        UpdateNewAchievement();
        UpdateNewCollection();
        UpdateNewExtraSkill();
    }

    /// <summary>
    /// Looks at the entire list, so clearing one entry's dot does not clear the button's while
    /// another still has news.
    /// </summary>
    public void UpdateNewMark() => Panel_Menu_Buttons.Get()?.SetNew_BtnMenu(entries.Exists(static entry => entry.HasNews));

    [OnEvent(MY_TITLE_UPDATED)]
    public void UpdateNewTitle() => Mark(objProfile, static _ => Popup_PlayerInfo.HasNewTitle());

    [OnEvent(MY_MAILBOX_UPDATED)]
    public void UpdateNewMail() => Mark(objMailbox, static player => player.HasNewMail());

    public void UpdateNewSkill() => Mark(objSkill, static player => player.CheckHasNewSkill());

    [OnEvent(MY_CRAFTS_UPDATED)]
    public void UpdateNewCraft() => Mark(objCraft, static _ => Popup_Craft.HasNew());

    [OnEvent(MY_CLAN_REQUEST_JOIN, MY_CLAN_UPDATED)]
    public void UpdateNewClan() => Mark(objClan, static player => player.hasClanSubMasterRole && Popup_Clan.HasNewJoinRequests());

    public void UpdateNewPet() => Mark(objPets, static _ => Popup_Pet.HasNewPets() || Popup_Pet.HasNewNominees());

    public void UpdateNewAdvance() => Mark(objAdvance, static _ => Popup_Advance.HasCanPromoteItem());

    [OnEvent(MY_BADGE_UPDATED)]
    public void UpdateNewFriend() => Mark(objFriends, static player => player.HasNewFriend());

    [OnEvent(MY_ACHIEVEMENT_UPDATED)]
    public void UpdateNewAchievement() => Mark(objAchievement, static player => player.HasNewAchievement());

    [OnEvent(MY_COLLECTION_UPDATED)]
    public void UpdateNewCollection() => Mark(objCollection, static player => player.HasNewCollection());

    /// <summary>
    /// Needs both the opened restriction and the player's own flag; a set flag alone gives no dot.
    /// </summary>
    public void UpdateNewExtraSkill() =>
        Mark(objExtraSkill, static player => Shell.IsOpen(RestrictionType.LEVEL_UP_JOB) && player.gs_HasNewExtraSkill);

    void Mark(MenuEntry entry, Func<MyPlayer, bool> hasNews)
    {
        // The player is tested first, so hasNews never runs without one. A craft entry with
        // something new but still locked has hasNews true and IsOpen false, and so ends without a
        // dot.
        entry.HasNews = MyPlayer.Get() is { } player && hasNews(player) && entry is { IsOpen: true, Object.ActiveSelf: true };
        UpdateNewMark();
    }
}
