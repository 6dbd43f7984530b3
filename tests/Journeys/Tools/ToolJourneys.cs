/*
 * Plays the three tools through their real windows: the unit viewer, the map editor and the test
 * scene. The constructor loads the game content, then a test shows its tool with a command object,
 * drives it by clicks and keys, and reads the result from texts on screen or from objects found on
 * the stage. Dispose closes the assets before the base class cleans up.
 */
namespace Orvane.Tests;

public sealed class ToolJourneys : PlayedTest
{
    public ToolJourneys() => GameContent.Load();

    [Fact]
    public void AWeaponIsFoundPutOnSwungDescribedAndTakenOff()
    {
        new UnitsCommand().Show(new CommandLine());
        string sword = ResourceItem.Get(10001)!.name;
        string staff = ResourceItem.Get(10003)!.name;
        Click("Weapon");
        Click("All jobs");
        Pass(0.5);
        SavePicture("jobs");
        Click("Warrior");
        Assert.True(Sees(sword) && !Sees(staff));
        Click("Name");
        Type(sword);
        Press(Key.Enter);
        Click("Put on");
        // Counts whole texts equal to the name, not texts that contain it. Three are expected with
        // the sword on, and one fewer after "[female]" is clicked.
        Assert.Equal(3, Texts.Count(text => text == sword));

        Click("[sword]");
        Frames(5);
        SavePicture("swing");
        // The label leads up to its button and on to the button's parent, which is the row that
        // also holds the thumb to click.
        var row = ScreenReader.Read(Stage).First(seen => seen.Text == "Put on").Object.GetInParents<Button>()!.Object.Parent!;
        Click(row.Find("Thumb")!.Rect.World.Center);
        Pass(0.5);
        SavePicture("tooltip");
        Assert.True(Stage.FindAll<Panel_ToolTip>().Single().IsActive());
        Press(Key.Escape);
        Click("[female]");
        Assert.Equal(2, Texts.Count(text => text == sword));
    }

    [Fact]
    public void OnAMapWallsStopAWalkerButNotAFlyerAndABadNameKeepsTheMap()
    {
        new MapCommand().Show(new CommandLine("map"));
        var unit = Stage.FindAll<EditorUnit>().Single().Object;
        var terrain = Stage.FindAll<Terrain2D>().Single();
        Pass(0.5);
        SavePicture("map");
        Press(Key.Space);
        Pass(0.5);
        SavePicture("maps");
        // Scrolls until entry 1202 shows, so that 1201 before it can be clicked; 20 turns are the
        // limit.
        for (int turns = 0; turns < 20 && !Texts.Any(text => text.StartsWith("1202")); turns++)
        {
            Wheel(Window.Size / 2, -1);
            Pass(1);
        }
        Click(Texts.Single(text => text.StartsWith("1201")));
        // Kept as the yardstick for both walks and, at the end, as proof that the failed load left
        // the map alone.
        var inn = terrain.mapBounds;
        Hold(Key.Up, 4);
        Assert.InRange(unit.Position2D.Y, inn.Center.Y, inn.Max.Y);
        // Shift is posted without a release, so it still counts while Up is held and carries the
        // unit past the upper edge.
        Input.Current.Post(InputEvent.KeyDown(Key.LeftShift));
        Hold(Key.Up, 2);
        Assert.True(unit.Position2D.Y > inn.Max.Y);

        Stage.FindAll<Scene_MapEditor>().Single().Load("/somewhere/none.bytes");
        WaitFor("none.bytes: there is no such map");
        Assert.Equal(inn, terrain.mapBounds);
    }

    [Fact]
    public void TheTestSceneMovesTurnsAndSwitches()
    {
        new TestSceneCommand().Show(new CommandLine());
        var character = Stage.FindAll<SkillEditor_Turn>().Single().Object;
        var tiles = Stage.FindAll<SkillEditor_Tile>().Single();
        Frames(2);
        Hold(Key.Right, 1);
        // One second to the right must cover 100 units, give or take 4.
        Assert.Equal(100, character.Position2D.X, 4.0);
        Assert.Equal(-1, character.LocalScale.X);
        Click(tiles.Rect.World.Center);
        Assert.True(tiles.click_Button[4, 4]);
        SavePicture("scene");
        Click("Clear the tiles");
        Assert.False(tiles.click_Button[4, 4]);
    }

    public override void Dispose()
    {
        Assets.Close();
        base.Dispose();
    }
}
