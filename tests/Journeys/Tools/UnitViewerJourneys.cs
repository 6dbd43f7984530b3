/*
 * Plays the unit viewer alone: the constructor loads the content and opens the viewer, and the
 * test filters by job and name, puts a sword on, swings it, opens its tooltip and changes the
 * figure.
 */
namespace Orvane.Tests;

public sealed class UnitViewerJourneys : PlayedTest
{
    public UnitViewerJourneys()
    {
        GameContent.Load();
        new UnitsCommand().Show(new CommandLine());
    }

    [Fact]
    public void AWeaponIsFoundPutOnSwungDescribedAndTakenOff()
    {
        var sword = ResourceItem.Get(10001)!.name;
        var staff = ResourceItem.Get(10003)!.name;
        Click("Weapon");
        Click("All jobs");
        Pass(0.5);
        Click("Warrior");
        Assert.True(Sees(sword) && !Sees(staff));
        Click("Name");
        Type(sword);
        Press(Key.Enter);
        Click("Put on");
        // The exact name must appear three times while the sword is on; the switch to "[female]"
        // must bring it down to two.
        Assert.Equal(3, Texts.Count(text => text == sword));

        Click("[sword]");
        Frames(5);
        SavePicture("swing");
        // Goes from the label up to the row, because the thumb is a sibling of the button.
        var row = ScreenReader.Read(Stage).First(seen => seen.Text == "Put on").Object.GetInParents<Button>()!.Object.Parent!;
        Click(row.Find("Thumb")!.Rect.World.Center);
        Pass(0.5);
        SavePicture("tooltip");
        Assert.True(Stage.FindAll<Panel_ToolTip>().Single().IsActive());
        Press(Key.Escape);
        Click("[female]");
        Assert.Equal(2, Texts.Count(text => text == sword));
    }

    public override void Dispose()
    {
        Assets.Close();
        base.Dispose();
    }
}
