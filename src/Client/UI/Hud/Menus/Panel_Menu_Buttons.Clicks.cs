/*
 * Click handlers of the HUD buttons. They pass an action to Shell.Click or play the click
 * themselves, and open a popup or toggle a panel. Those with a condition test it at the moment of
 * the click, since the tutorial, the room or the player may have changed since the button was
 * drawn.
 */
namespace Orvane;

// What the buttons open.
public sealed partial class Panel_Menu_Buttons
{
    public void OnToggleMenu() => Panel_MainMenu.Get()?.OnClickToggle();

    public void OnToggleCommunity() => Shell.Click(PlatformManager.Get().ShowCommunity);

    public void OnOpenPlayerInfo() => Shell.Click(static () => Shell.Reopen<Popup_NearPlayers>().SetExceptMe(true));

    public void OnJoinChannels() => Shell.Click(static () => Scene_Game.Get()?.JoinChannels());

    public void OnToggleBag()
    {
        // Refused only while a tutorial is running that does not allow the bag. Without a tutorial
        // panel the bag toggles freely.
        if (Panel_Tutorials.Instance is { } tutorials && tutorials.IsTutorialDoing() && !tutorials.CanBagOpen())
            Shell.ShowRefusal("Lock_Bag".L());
        else
            Shell.Click(static () => Panel_Items_Bag_2.Get()?.Toggle());
    }

    public void OnShowEvent()
    {
        Shell.PlayClick();
        // The click has sounded by now, so a refusal is heard as well. A missing player is treated
        // like an unfinished tutorial.
        if (MyPlayer.Get()?.gs_mainTutorialCompleted == true)
            Popup_Events.Show(UIPopup.ORDER.UI_NORMAL);
        else
            Shell.ShowRefusal("Not_Open_Event_In_Tutorial".L());
    }

    public void OnShowHotOn() => Shell.Click(static () => Shell.ShowPopup<Popup_TimeEvents>());

    public void OnShowPremium() => Shell.Click(static () => Shell.ShowPopup<Popup_Premium>());

    public void OnShowCashShop() => Shell.Click(static () => Popup_CashShop.Show());

    /// <summary>For a tester's button, which the template does not have.</summary>
    public void OnTestButton()
    {
        Shell.PlayClick();
        // Does nothing more if the guide is already open or the key finds none.
        if (Shell.GetPopup<Popup_ContentsGuide>() == null
            && ResourceManager.Get().GetContentsGuideByKey("ZODIAC_BATTLE") is { } guide)
            Popup_ContentsGuide.Show(guide);
    }

    public void OnZodiacBattleInfo() => MyPlayer.Get()?.zodiacBattle.GetZodiacBattleInfo();

    public void OnOpenNpcInfo() => Shell.ShowPopup<Popup_NpcInfoList>();

    public void OnShowOfferwall() => Shell.Click(PlatformManager.Get().ShowOfferwall);

    public void OnShowHousingInfo() => Shell.Click(static () =>
    {
        // The room is read on the click, and outside a housing field no popup opens. The house is
        // looked up by its creator's id.
        if (Room.Get() is { gs_isHousingField: true } house)
            Popup_HousingInfo.Show(house.troom.creator_id);
    });

    public void OnShowHousingAdmin() => Shell.Click(static () =>
    {
        if (Room.Get()?.gs_isHousingField == true)
            Shell.ShowPopup<Popup_HousingAdmin>();
    });

    public void OnCastleBattle() => Popup_CastleBattle_Move.Show(Popup_CastleBattle_Move.MoveType.ENTRANCE);

    public void OnSeasonPassEvent()
    {
        // Takes the first season pass in the login result and hands over its id. The display
        // period is not tested here; RefreshEvents does that when it shows the button.
        if (MyPlayer.Get()?.gs_loginResult.events.Find(IsSeasonPass) is { } pass)
            Popup_Events.Show(UIPopup.ORDER.UI_NORMAL, pass.id);
    }
}
