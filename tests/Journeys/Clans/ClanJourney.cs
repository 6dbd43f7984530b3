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

    protected void ClickCell<TScreen>(string list, int index) where TScreen : UIPopup =>
        Click(Shell.GetPopup<TScreen>()!.Object.Get<ItemList>(list)!.GetObject(index)!.Rect.World.Center);

    /// <summary>Turns the wheel until no new row comes, and gives that label of each row.</summary>
    protected List<string> ReadToTheEnd<TScreen>(string name, string label) where TScreen : UIPopup
    {
        var list = Shell.GetPopup<TScreen>()!.Object.Get<ItemList>(name)!;
        List<string> rows = [];
        for (int idle = 0; idle < 6 && rows.Count < 200; idle++)
        {
            for (; list.GetObject(rows.Count) is { } row; idle = 0)
                rows.Add(row.Get<Label>(label)!.Text);
            Wheel(list.Rect.World.Center, -2);
            Pass(0.2);
        }
        return rows;
    }
}
