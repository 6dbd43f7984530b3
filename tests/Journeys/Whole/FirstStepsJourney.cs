/*
 * Leads one character through looking around, changing maps, meeting another client, resizing the
 * window, losing the server and restarting. The steps run in this order because each starts where
 * the last one left her. Positions are noted before the server stops and before the restart, and
 * must be exactly the same afterwards. At the end no warning may have been logged.
 */
namespace Orvane.Tests;

/// <summary>A new player's first sitting and the start of her second, by keys, pointer and text alone.</summary>
public sealed class FirstStepsJourney() : WalkJourney(isSaved: true)
{
    [Fact]
    public void ANewPlayerLooksAroundMeetsSomebodyQuitsAndComesBack()
    {
        OpenCharacterList();
        MakeCharacter("Ann");
        WaitFor("Ardenvale");
        LookAround();

        WalkThrough(Inn);
        WaitFor("The Sleeping Boar");
        WalkThrough(Town);
        MeetTobin();
        TurnAndResizeTheWindow();
        WalkThrough(Meadow);
        LoseTheConnection();

        Hold(Key.Right, 1);
        var stood = Ann.gs_position;
        Restart();
        WaitFor("The Greenreach");
        Assert.Equal(stood, Ann.gs_position);
        WalkThrough(Town);
        Assert.Empty(Warnings);
    }

    void LookAround()
    {
        Pass(1);
        var middle = Window.Size / 2;
        var view = Scene.WorldCamera.ViewRect;
        Wheel(middle, 3);
        WaitUntil(() => Scene.WorldCamera.ViewRect.Width < view.Width, complaint: "The wheel did not zoom in");
        Wheel(middle, -3);

        var start = Ann.gs_position;
        // The pad is pressed in its middle, pulled 80 to the left and held until she has gone more
        // than two tiles; only then is it let go, or she would stop early.
        Post(InputEvent.Down(PadMiddle));
        Post(InputEvent.Move(PadMiddle + new Vector2(-80, 0)));
        WaitUntil(() => Ann.gs_position.X < start.X - 2 * Tile, complaint: "The pad did not steer");
        Post(InputEvent.Up(PadMiddle));
    }

    void MeetTobin()
    {
        using (var tobin = ScriptedClient.Enter(Server, "Tobin", Town, InTown(22, 18)))
        {
            tobin.WalkTo(InTown(17, 18));
            WaitUntil(() => !tobin.IsWalking);
            Pass(1);
            var own = Scene.WorldCamera.WorldToScreen(Ann.gs_position);
            // Tobin has walked up to her right, so his name must appear at least one tile and at
            // most a quarter of the window's width right of her.
            Assert.InRange(WaitFor("Tobin").At.X - own.X, Tile, Window.Size.X / 4);

            Hold(Key.Right, 0.3);
            Pass(0.5);
            // Tobin's own client must hold Ann at exactly the place where she sees herself; the
            // pause before lets her last step reach him.
            var seen = tobin.Units.Values.Single(unit => unit.name == "Ann");
            Assert.Equal(Ann.gs_position, new Vector2(seen.posX, seen.posY));
            SavePicture("tobin");
        }
        // Leaving the block above disposed of his client, so his name has to go.
        WaitUntilGone("Tobin");
    }

    void TurnAndResizeTheWindow()
    {
        TurnWindow();
        UseTheMenu();
        SavePicture("portrait");
        Window.Size = new Vector2(1000, 520);
        UseTheMenu();
    }

    void UseTheMenu()
    {
        Pass(0.5);
        // Name plate, map name and pad must all still be in view in the new shape of the window.
        Assert.True(SeesOwnNamePlate && Sees("Ardenvale") && new Rect(Vector2.Zero, Window.Size).Contains(PadMiddle));
        Click("[menu]");
        WaitFor("Achievements");
        Press(Key.Escape);
        WaitUntilGone("Achievements");
    }

    void LoseTheConnection()
    {
        Hold(Key.Right, 0.5);
        var stood = Ann.gs_position;
        Server.Stop();
        WaitFor("Reconnecting");
        Pass(2);
        Server.Start();
        WaitUntilGone("Reconnecting", 10);
        Pass(1);
        Assert.Equal(stood, Ann.gs_position);
    }
}
