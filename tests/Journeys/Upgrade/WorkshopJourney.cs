/*
 * Prepares a saved world in which Ann has the level, gold and scrolls for workshop tests, and
 * gives them their common steps. A test usually calls EditWeapon to set up the weapon on the
 * server, then OpenWorkshop, Apply to choose an item, and Begin to press the main button. InBag
 * reads the client's view of an item and OnServer the server's, which differ while a show is
 * running.
 */
namespace Orvane.Tests;

/// <summary>Ann is rich, has scrolls of every kind, and finds her way about the workshop.</summary>
public abstract class WorkshopJourney : FieldJourney
{
    protected const int Sword = 10000;

    protected WorkshopJourney() : base(isSaved: true)
    {
        EnterWorld();
        Command("//level 10");
        Command("//gold 500000");
        Command("//scrolls");
        Pass(4);
    }

    protected static Popup_Advance Workshop => Shell.GetPopup<Popup_Advance>()!;

    protected static TItem? InBag(long id) => Me.GetBagItem(ItemIDs.GAME_BAG, id);

    /// <summary>
    /// The clone is a snapshot: what the server does to the item later does not alter it.
    /// </summary>
    protected TItem OnServer(long id) => Server.With("Ann", player => WireCodec.Clone(player.Character.ItemOf(id)!));

    /// <returns>The id of the weapon that she wears.</returns>
    protected long EditWeapon(Action<TItem> edit)
    {
        long id = Server.With("Ann", player =>
        {
            var weapon = player.Record.clothes!.equip_slot!.weapon!;
            edit(weapon);
            player.SendItem(weapon);
            return weapon.id;
        });
        Push();
        return id;
    }

    protected void OpenWorkshop(string tab = "Raise level")
    {
        Press(Key.X);
        Pass(0.5);
        Click(Scene.Object.GetInChildren<Panel_MainMenu>()!.Object.Find("Advance")!.Rect.World.Center);
        WaitFor("Upgrading");
        Pass(0.3);
        Click(tab);
    }

    protected void Apply(long itemID, string button = "Choose")
    {
        Frames(2);
        Click(Workshop.equipItems.GetCellByID(itemID)!.Rect.World.Center);
        Click(button);
    }

    /// <summary>The main button, whose word a tab has too.</summary>
    protected void Begin() =>
        Click(Workshop.Object.GetAllInChildren<CostButton>().Single(button => button.IsActive).Rect.World.Center);

    /// <summary>
    /// Every check presses Tab first, so a control that already has the focus is left and reached
    /// again after a full round.
    /// </summary>
    protected void TabTo(Control control) => WaitUntil(() =>
    {
        Press(Key.Tab);
        return Focus.Current.Holder == control;
    });

    protected void ClickAnywhere() => Click(new Vector2(20, 20));
}
