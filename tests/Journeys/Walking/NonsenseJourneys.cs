/*
 * Feeds the client messages that are well formed but senseless, contradictory or huge, and checks
 * that the game stays playable. Messages are pushed as if from the server, time passes, and the
 * result is read from the scene or the server's record of Ann. Tests about control end in
 * AssertWalks, which holds a key and measures how far the server saw her go. The random test first
 * closes the popups that TakesControls picks out.
 */
using ProtoBuf;

namespace Orvane.Tests;

/// <summary>A server that sends well-formed nonsense must not cost the player the controls, or the frame rate.</summary>
public sealed class NonsenseJourneys : FieldJourney
{
    const int Messages = 600;
    const int Other = 9000;

    /// <summary>These rightly end the session or the scene.</summary>
    static readonly Type[] Final =
    [
        typeof(WelcomeField), typeof(ClientChangeServer), typeof(LoginResult), typeof(Logout.Result),
        typeof(DisconnectedByOtherDevice),
    ];

    /// <summary>SEEDS=200 in the environment tries more than the usual few.</summary>
    public static TheoryData<int> Seeds =>
        [.. Enumerable.Range(1, int.TryParse(Environment.GetEnvironmentVariable("SEEDS"), out int count) ? count : 4)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void AfterRandomMessagesThePlayerWalksOnTheNextField(int seed)
    {
        EnterWorld();
        // The fixed seed makes a failing run repeatable, as both the choice of messages and their
        // contents draw on this one generator.
        var random = new Random(seed);
        var records = new RandomRecords(random, [Ann.gs_id, Ann.gs_id, Ann.gs_id, Scene.unitList[0].gs_id, 1, Town]);
        // Takes the packet types the game scene listens to, drops those without a record type, and
        // removes the ones that rightly end things. New routes are therefore covered without a
        // change here.
        var kinds = EventRoutes.Of(typeof(Scene_Game)).PacketTypes.Select(MessageCatalogue.RecordOf).OfType<Type>().Except(Final);
        foreach (var kind in random.GetItems([.. kinds], Messages))
            Push(records.Make(kind));

        Server.Teleport("Ann", Meadow);
        WaitForField();
        Pass(1);
        // The limit keeps a popup that will not close from looping forever; the walk below then
        // fails instead.
        for (int left = Messages; left > 0 && Shell.popups.Any(TakesControls); left--)
            Press(Key.Escape);

        // Nonsense may well be complained of.
        TakeErrors();
        AssertWalks(Key.Right);
    }

    [Theory]
    [InlineData(0, 64, 0, 0)]
    [InlineData(100, 0, 100_000, 6)]
    [InlineData(1, 0, 500, 61)]
    public void AScriptedWalkThatCannotArriveGivesTheControlsBack(int speed, float x, float y, double seconds)
    {
        EnterWorld(mapID: Inn);
        var goal = Ann.GetColliderCenter() + new Vector2(x, y);

        Push(new UnitCutSceneMove { posX = goal.X, posY = goal.Y, speed = speed });
        Pass(seconds);

        AssertWalks(Key.Down);
    }

    [Fact]
    public void ARoomThatFollowsAForcedLogoutDoesNotKeepTheWorldOpen()
    {
        EnterWorld();

        Push(new Logout.Result(), new JoinRoom { room = Room.troom });
        Pass(3);

        Assert.Equal(Scene_Base.LoginScene, Stage.Scenes.Name);
    }

    [Fact]
    public void WhoIsToldToLeaveAndThatTheyHaveJoinedIsOnTheMapOnce()
    {
        EnterWorld();
        // The record is copied before the unit leaves, so the join brings the same id back with
        // the same data.
        var record = WireCodec.Clone(Ann.gs_tunit!);

        Push(new UnitLeft { unitID = Ann.gs_id }, new UnitJoined { unit = record });
        Pass(1);
        Push(new UnitMpHpUpdated { unit_id = Ann.gs_id, hp = 7, mp = 3 });

        Assert.Single(Stage.FindAll<MovableUnit>(), unit => unit.gs_id == Ann.gs_id && unit.Object.ActiveInTree);
        // Comparing with the old Ann shows that the id still leads to the unit the player steers,
        // and hp 7 that later updates reach it.
        Assert.Equal((Ann, 7), (Scene.GetUnitByID(Ann.gs_id), Ann.gs_tunit!.hp));
    }

    [Fact]
    public void AnOrderToChaseDoesNotReachTheOwnUnit()
    {
        EnterWorld(mapID: Meadow);
        var place = Ann.gs_position;

        Push(new UnitGoTargetMove { id = (int)Ann.gs_id, positionX = 100_000, targetX = 1, moveSpeed = 0 });

        Assert.Equal(place, Ann.gs_position);
        AssertWalks(Key.Right);
    }

    [Fact]
    public void AChaseWithoutATimestampDoesNotFreezeTheNextPlayerInThatObject()
    {
        EnterWorld();
        Push(new UnitJoined { unit = Stranger(Other) });
        Pass(0.5);
        var body = Scene.GetUnitByID(Other)!;
        Push(new UnitGoTargetMove { id = Other, targetID = (int)Ann.gs_id, moveSpeed = 100, timestamp = 0 });
        Push(new UnitLeft { unitID = Other });

        // The pool hands out its other objects first.
        int next = Other;
        // Joins one stranger after another until the object of the one who left is active again;
        // next is then the id it now bears. The limit of 200 ends the search if that never
        // happens.
        while (!body.IsActive && next < Other + 200)
            Push(new UnitJoined { unit = Stranger(++next) });
        Assert.Same(body, Scene.GetUnitByID(next));

        var start = body.gs_position;
        // Six reports, 20 pixels and 0.2 seconds apart, end 100 pixels to the right. The range
        // allows for a unit trailing behind its reports, but not for one that stands still or
        // overshoots.
        for (int step = 0; step <= 5; step++)
        {
            Push(new UnitMove2
            {
                unitID = next, posX = (int)start.X + step * 20, posY = (int)start.Y, timestamp = GameTime.Get().NowSeconds,
            });
            Pass(0.2);
        }

        Assert.InRange(body.gs_position.X - start.X, 40, 100);
    }

    [Fact]
    public void OfAHugeNameOrLineOnlyTheBeginningIsLaidOut()
    {
        EnterWorld();
        // 1 << 20 makes 1,048,576 characters.
        string huge = new('W', 1 << 20);
        IExtensible[] messages =
        [
            new UnitJoined { unit = Stranger(Other, unit => unit.name = huge) },
            new Toast { text = huge },
            new Toast { type = Constants.ToastType.NPC, npc_id = 151, text = huge, time = 5 },
            new GotNPCCommand { commands = { new TNPCCommand { type = Constants.NPCCommand.CHAT, name = huge, text = huge } } },
        ];

        foreach (var message in messages)
        {
            Push(message);
            Pass(0.5);
            SavePicture(message.GetType().Name);
            var lengths = Stage.FindAll<Label>().Where(label => label.Text.Contains("WWW")).Select(label => label.Text.Length);
            // The sum runs over all labels on the stage. At least one character must show, so
            // dropping the text altogether fails too.
            Assert.InRange(lengths.Sum(), 1, 4000);
        }
    }

    static bool TakesControls(UIPopup screen) => screen.blockRaycasts && !screen.Kind.HasFlag(PopupKind.LeavesControl);

    void AssertWalks(Key key)
    {
        var before = Server.UnitOf("Ann");
        Hold(key, 0.5);
        var after = Server.UnitOf("Ann");
        // Only Right and Down are measured properly: any key but Right is taken as a walk down,
        // where Y falls.
        float walked = key == Key.Right ? after.posX - before.posX : before.posY - after.posY;
        Assert.True(walked > 32, $"She walked {walked}. On the screen: {string.Join(" | ", Texts).Head(300)}");
    }
}
