/*
 * Draws the tabs of the premium window and lets the player start an offline battle or call the
 * shop keeper. Refresh is the hub: it sets the two dimmed states, then runs the method for the
 * current tab. The shop keeper tab has no page, since choosing it either closes the window or
 * returns to the tab before. OnOfflineBattle hands OnCountdown to the scene, which calls it with
 * the seconds that are left until the game quits.
 */
namespace Orvane;

/// <summary>The player's premium services, and the two that are started here: offline battle and shop keeper.</summary>
public sealed class Popup_Premium : UIPopup
{
    public enum Tab { Services, OfflineBattle, Times, ShopKeeper }

    const int BattleLines = 5, HelpLines = 4;
    const float DimmedOpacity = 0.5f;

    public readonly UITabManager tabManager = null!;

    readonly UITableView services = null!;
    readonly UITableView offlineLines = null!;
    readonly UITableView times = null!;
    readonly Button btHelp = null!;
    readonly Button btBack = null!;

    // Dimmed, not disabled: a click says why.
    readonly CanvasGroup obj_DimmedShopNPC = null!;
    readonly CanvasGroup obj_DimmedOffline = null!;

    readonly SceneObject countdown = null!;
    readonly Label txtCountdown = null!;

    static List<TPremiumService> Held => MyPlayer.Get()?.GetPremiumServices() ?? [];

    public override void Refresh()
    {
        // Asked silently, because this runs at each refresh; RefreshShopNPC asks again with
        // verbose on.
        obj_DimmedShopNPC.Opacity = Scene_Game.Get()?.CanUsePremiumShopNPC(verbose: false) == true ? 1 : DimmedOpacity;
        // Having no room dims it too, as the pattern fails on null. Whether the service is held is
        // checked in SetOfflineBattle, after the click.
        obj_DimmedOffline.Opacity = Room.Get() is { IsInstantMode: false } ? 1 : DimmedOpacity;
        switch ((Tab)tabManager.CurrentIndex)
        {
            case Tab.OfflineBattle:
                RefreshBattle();
                break;
            case Tab.Times:
                RefreshTime();
                break;
            case Tab.ShopKeeper:
                RefreshShopNPC();
                break;
            default:
                RefreshMain();
                break;
        }
    }

    /// <summary>
    /// A service without item data stays in the list, because null is not true; only items with the
    /// hidden tag drop out.
    /// </summary>
    public void RefreshMain() => services.Show(
        Held.Where(static service => ItemOf(service)?.ContainsTag(ResourceTag.HIDDEN_SHOP_ITEM_COMPO) != true),
        static (service, row) => row.Get<Label>("Desc")!.Text = ShowName(service, row)?.desc ?? "");

    public void RefreshTime() => times.Show(Held, static (service, row) =>
    {
        ShowName(service, row);
        row.Get<Label>("Time")!.Text = GameTime.Get().SpanFromNowSeconds(service.until_at, noNegative: true).ToString2();
    });

    public void RefreshBattle() => ShowOfflineLines(isHelp: false);

    /// <summary>The last tab is a button: it calls the shop keeper, or gives way to the tab before.</summary>
    public void RefreshShopNPC()
    {
        if (Scene_Game.Get() is { } scene && scene.CanUsePremiumShopNPC(verbose: true))
        {
            Hide();
            scene.ShowPremiumShopNPC();
        }
        else
        {
            tabManager.SetCurrentIndex(tabManager.LastIndex);
        }
    }

    public void OnOfflineBattle()
    {
        PlayClick();
        // The first OnCountdown call activates this object, so it marks a running countdown and
        // keeps another click from starting a second one.
        if (!countdown.ActiveSelf)
            Scene_Game.Get()?.SetOfflineBattle(OnCountdown);
    }

    public void OnCountdown(int second)
    {
        // The scene's coroutine keeps this callback whether or not the window is open.
        if (!IsOpen)
            return;
        // The countdown cannot be stopped, so the window must stay open.
        cancelable = false;
        canvasGroup.Interactable = false;
        countdown.SetActive(true);
        txtCountdown.Text = "Popup_Premium_Start_OfflineMode_F".L(second);
    }

    public void OnHelpOn()
    {
        PlayClick();
        ShowOfflineLines(isHelp: true);
    }

    public void OnHelpOff()
    {
        PlayClick();
        ShowOfflineLines(isHelp: false);
    }

    protected override void OnOpening() => tabManager.SetCurrentIndex((int)Tab.Times, callBack: false);

    static ResourceItem? ItemOf(TPremiumService service) => ResourceManager.Get().GetItemByID(service.service_id);

    static ResourceItem? ShowName(TPremiumService service, SceneObject row)
    {
        var item = ItemOf(service);
        row.Get<Label>("Name")!.Text = ItemRule.GetName(service.service_id);
        row.Get<Image>("Icon")!.Sprite = item?.sprite.Get();
        // Without item data the icon is hidden, while the name is still looked up by the service
        // id.
        row.Get<Image>("Icon")!.SetActive(item != null);
        return item;
    }

    void OnTab() => Refresh();

    void ShowOfflineLines(bool isHelp)
    {
        btHelp.SetActive(!isHelp);
        btBack.SetActive(isHelp);
        string key = isHelp ? "Popup_Premium_Battle_Help_" : "Popup_Premium_Battle_Text_";
        // Lines count from 0 and end the key, so help uses Popup_Premium_Battle_Help_0 to 3 and
        // the normal page uses 0 to 4. A new text needs a higher constant.
        var lines = Enumerable.Range(0, isHelp ? HelpLines : BattleLines);
        offlineLines.Show(lines, (line, row) => row.Get<Label>("Line")!.Text = $"{key}{line}".L());
    }
}
