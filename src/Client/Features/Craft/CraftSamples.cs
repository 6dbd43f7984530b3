/*
 * Gives a player craft slots in different states and opens the crafting screens on them. Prepare
 * hands the same slots to the player and to the answer for GetCrafts, so a screen sees them
 * whether it reads the player or asks the server. Some dialogs read from another widget; they get
 * a hidden one, made as their child and filled before it is passed on. Slots works only after the
 * login in Prepare.
 */
namespace Orvane;

/// <summary>A player with one craft finished, two under way, a rented slot and a locked one.</summary>
abstract class WorkshopSample<T> : Sample<T> where T : Component
{
    protected const int Potion = 1, Spear = 4, Blade = 903011, Amulet = 903032;

    /// <summary>
    /// The samples pick slots by position, so the player has to hold them in the order of the
    /// reply.
    /// </summary>
    protected static IReadOnlyList<TCraftSlot> Slots => MyPlayer.Get()!.gs_craftSlots;

    public override void Prepare()
    {
        var player = SamplePlayer.LogIn();
        var reply = new GetCrafts.Result
        {
            slots =
            {
                Slot(0, Potion, 4, minutesLeft: 0), Slot(1, Blade, 1, minutesLeft: 4), Slot(2),
                Slot(100, Amulet, 1, minutesLeft: 412), Slot(1000), Slot(1001),
            },
        };
        // Position 3 is slot 100, so moving entries in the list above would give the rent to
        // another slot. It ends in 5000 minutes, about three and a half days.
        reply.slots[3].slot_until_at = InMinutes(5000);
        reply.slots.ForEach(player.UpdateCraftSlot);
        // One reply serves each request, so its end times stay those set here.
        Answer((GetCrafts _) => reply);
    }

    protected static ResourceCraft Recipe(int id) => ResourceManager.Get().GetCraftByID(id)!;

    /// <summary>A crafting window for a dialog to read from, which is not itself in the picture.</summary>
    protected static Popup_Craft WindowOn(int recipeID, Component dialog)
    {
        var window = Template.Of<Popup_Craft>().Create<Popup_Craft>(dialog.Object);
        // The recipe is set before the window is hidden, and stays there for the dialog to read.
        window.FocusCraft(Recipe(recipeID));
        window.SetActive(false);
        return window;
    }

    static long InMinutes(int minutes) => GameTime.Get().NowMilliseconds + minutes * TimeSpan.MillisecondsPerMinute;

    /// <summary>
    /// The state follows from the rest: no recipe means READY, time left means STARTED, and a
    /// recipe with no time left means ENDED. The potion with 0 minutes is thus finished, and its
    /// end time is the present moment.
    /// </summary>
    static TCraftSlot Slot(int id, int recipeID = 0, int count = 0, int minutesLeft = 0) => new()
    {
        slot_id = id,
        craft_id = recipeID,
        count = count,
        state = recipeID == 0 ? CraftSlotState.READY : minutesLeft > 0 ? CraftSlotState.STARTED : CraftSlotState.ENDED,
        until_at = InMinutes(minutesLeft),
    };
}

sealed class Popup_CraftSample : WorkshopSample<Popup_Craft>;

sealed class Popup_CraftWeaponSample : WorkshopSample<Popup_Craft>
{
    protected override void Fill(Popup_Craft screen) => screen.FocusCraft(Recipe(Blade));
}

sealed class Popup_CraftOutcomesSample : WorkshopSample<Popup_Craft>
{
    const int Roast = 903004;

    protected override void Fill(Popup_Craft screen)
    {
        screen.FocusCraft(Recipe(Roast));
        screen.SetCatalystID(ItemIDs.CRAFT_CATALYIST_INCREASE_PERCENT);
        screen.craftPanel.GetInChildren<UITabManager>()!.SetCurrentIndex(1);
    }
}

sealed class Popup_Craft_CatalystSample : WorkshopSample<Popup_Craft_Catalyst>
{
    protected override void Fill(Popup_Craft_Catalyst screen) => screen.Initialized(WindowOn(Spear, screen));
}

sealed class Popup_CraftStartSample : WorkshopSample<Popup_CraftStart>
{
    /// <summary>
    /// The recipe after the blade, so not one that already lies in a slot.
    /// </summary>
    protected override void Fill(Popup_CraftStart screen) => screen.Initialize(WindowOn(Blade + 1, screen));
}

sealed class Popup_CraftTableSample : WorkshopSample<Popup_CraftTable>
{
    protected override void Fill(Popup_CraftTable screen) => screen.ShowSlots();
}

sealed class Popup_CraftTable_CellSample : WorkshopSample<Popup_CraftTable_Cell>
{
    /// <summary>
    /// The blade, which is under way with four minutes left.
    /// </summary>
    protected override void Fill(Popup_CraftTable_Cell cell) => cell.SetTSlot(Slots[1]);
}

sealed class Popup_CraftDirectCompleteSample : WorkshopSample<Popup_CraftDirectComplete>
{
    protected override void Fill(Popup_CraftDirectComplete screen)
    {
        var cell = Template.Of<Popup_CraftTable_Cell>().Create<Popup_CraftTable_Cell>(screen.Object);
        // The dialog is given a table cell, not a slot, so the cell must hold its slot before
        // Initialize gets it.
        cell.SetTSlot(Slots[1]);
        cell.SetActive(false);
        screen.Initialize(cell);
    }
}

sealed class Popup_CraftResultSample : WorkshopSample<Popup_CraftResult>
{
    /// <summary>
    /// Slot 0 is the only one that has ended. Two of the outcomes share an item but differ in type
    /// and count, and the third is another item.
    /// </summary>
    protected override void Fill(Popup_CraftResult screen) =>
        screen.Initialize(Slots[0], [Outcome(2, 31004, 1), Outcome(3, 31004, 3), Outcome(1, 31001, 1)]);

    static TCraftResult Outcome(int type, int dataID, int count) =>
        new() { type = type, item = SamplePlayer.NewItem(dataID, count) };
}
