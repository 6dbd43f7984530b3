/*
 * Checks that a refusal of the crafting slots does not keep the recipes from showing.
 */
namespace Orvane.Tests;

public sealed class CraftScreenTests : ScreenTest
{
    [Fact]
    public void WhereTheSlotsAreRefusedTheRecipesOfTheOpenTabStillShow()
    {
        SamplePlayer.LogIn();
        var slots = new GetCrafts.Result();
        FakeServer.Answer((GetCrafts _) => slots);
        var window = Popup_Craft.Show();
        Click("Supplies");
        WaitFor("Small Mana Potion");
        window.Hide();

        // The fake server hands out this same object again, so the change refuses the next
        // request. The reopened window starts on its first tab, not on Supplies.
        slots.status = StatusCode.FAILED;
        Popup_Craft.Show();
        WaitFor("Captain's Blade");
        Assert.False(Sees("Small Mana Potion"));
    }
}
