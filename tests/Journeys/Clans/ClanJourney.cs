/*
 * Gives clan tests their way into the clan's window and clicks tabs and cells by their place on
 * the screen, so the popup concerned must be open already.
 */
namespace Orvane.Tests;

/// <summary>A journey through the clan's windows.</summary>
public abstract class ClanJourney : SocialJourney
{
    protected void OpenClan()
    {
        Press(Key.X);
        Pass(0.4);
        Click(Panel_MainMenu.Get()!.Object.Find("Clan")!.Rect.World.Center);
        Pass(0.6);
    }

    protected void ChooseTab(int index)
    {
        Click(Shell.GetPopup<Popup_Clan>()!.tabManager.buttons[index].Rect.World.Center);
        Pass(0.4);
    }

    /// <summary>
    /// Doesn't pause after the click, unlike ChooseTab.
    /// </summary>
    protected void ClickCell<TScreen>(string list, int index) where TScreen : UIPopup =>
        Click(Shell.GetPopup<TScreen>()!.Object.Get<ItemList>(list)!.GetObject(index)!.Rect.World.Center);
}
