/*
 * Checks that a new press handler replaces the earlier one, whose ten would show in the sum, and
 * that the plus disappears when no handler is given.
 */
namespace Orvane.Tests;

public sealed class BagItemCountTests : ScreenTest
{
    [Fact]
    public void ABagsPlusButtonNeedsSomethingToDo()
    {
        var counter = Build<BagItemCount>("<BagItemCount at='center' />");
        int presses = 0;
        counter.RefreshLimit(3, 9, showButton: true, () => presses += 10);
        counter.RefreshLimit(3, 9, showButton: true, () => presses++);
        Click("[plus]");

        counter.RefreshLimit(4, 9, showButton: true);

        Assert.Equal((1, "4/9"), (presses, string.Concat(Texts)));
    }
}
