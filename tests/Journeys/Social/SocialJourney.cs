/*
 * Gives the social tests their common steps: entering the world, working the windows by text or
 * part name, and using an item from the bag. Arrive comes first, and the other helpers build on
 * Choose and Submit, which add the pauses that windows need before and after input. Befriend and
 * Use return once the last button is pressed, so callers wait for the result themselves.
 */
using Orvane.Formats;

namespace Orvane.Tests;

/// <summary>A journey among bots and other clients, which survives a restart.</summary>
public abstract class SocialJourney() : FieldJourney(isSaved: true, hasBots: true)
{
    /// <summary>Waits until the welcome has gone.</summary>
    protected void Arrive()
    {
        EnterWorld(edit: character => character.@public!.level = 20);
        Pass(4);
    }

    /// <summary>
    /// Asks the server, so it works for bots and other clients as well as for Ann.
    /// </summary>
    protected long IdOf(string name) => Server.With(name, player => player.Character.ID);

    protected void Choose(string text)
    {
        WaitFor(text);
        // A window that has just opened may ignore clicks, so the text gets a moment before it is
        // pressed.
        Pass(0.3);
        Click(text);
        Pass(0.4);
    }

    /// <summary>Clicks the topmost shown part of that name, for buttons that wear a picture instead of words.</summary>
    protected void ClickPart<TScreen>(string name) where TScreen : UIPopup
    {
        var parts = Shell.GetPopup<TScreen>()!.Object.GetAllInChildren<Control>();
        Click(parts.Where(part => part.IsActive && part.Object.Name == name)
            .Select(part => part.Rect.World.Center).MaxBy(at => at.Y));
        Pass(0.4);
    }

    /// <summary>
    /// The field must already have the focus, as nothing is clicked here.
    /// </summary>
    protected void Submit(string text)
    {
        Type(text);
        Press(Key.Enter);
        Pass(0.4);
    }

    /// <summary>Turns the wheel until no new row comes, and gives that label of each row.</summary>
    protected List<string> ReadToTheEnd<TScreen>(string name, string label) where TScreen : UIPopup
    {
        var list = Shell.GetPopup<TScreen>()!.Object.Get<ItemList>(name)!;
        List<string> rows = [];
        for (int idle = 0; idle < 6 && rows.Count < 200; idle++)
        {
            // Each new row sets idle back to 0, and the outer step then makes it 1, so five more
            // fruitless turns end the reading. If no row ever comes, it takes six.
            for (; list.GetObject(rows.Count) is { } row; idle = 0)
                rows.Add(row.Get<Label>(label)!.Text);
            Wheel(list.Rect.World.Center, -2);
            Pass(0.2);
        }
        return rows;
    }

    protected void OpenFriends()
    {
        Press(Key.X);
        Choose("Friends");
        WaitFor("Friends: ");
    }

    protected void CloseAll()
    {
        Shell.HideAllPopups();
        Pass(0.3);
    }

    protected void Befriend(string name)
    {
        OpenFriends();
        Choose("Find");
        Choose("Search by name");
        // Part of a name is enough: "Hamish" is searched as "ham". Names need at least three
        // letters.
        Submit(name[..3].ToLowerInvariant());
        Choose("Add friend");
    }

    protected void Use(int dataID)
    {
        WaitUntil(() => Held() != null);
        Press(Key.B);
        Pass(0.5);
        Choose(ItemRule.IsEquipment(Held()!.GetData()!) ? "Armour" : "Other");
        var cells = Scene.panelItemsBag.Object.GetAllInChildren<Panel_Items_Cell_2>();
        // Matches the cell by the item's own id, since several items may be of the same kind.
        Click(cells.First(cell => cell.IsActive && cell.titem?.id == Held()!.id).Rect.World.Center);
        Choose("Use");
        Scene.panelItemsBag.Show(false);

        TItem? Held() => Me.GetBagItemByDataID(ItemIDs.GAME_BAG, dataID, withSealed: true);
    }
}
