/*
 * Checks what appears over people's heads: typing marks, speech, emoticons and cast texts. Most
 * steps push a stranger into the world and then make it speak, by a server message or by calling
 * the unit directly. The tests then read the active labels and the rectangles of the balloons.
 * They cover which expression wins, how long it lasts, how text is cut, and where balloons may
 * stand.
 */
using static Orvane.UnitChatBalloon;

namespace Orvane.Tests;

public sealed class BalloonJourneys : FieldJourney
{
    /// <summary>
    /// Unit ID of the stranger; the placement test numbers its four people upwards from here.
    /// </summary>
    const int Other = 501;

    /// <summary>
    /// Looked up at each use, so it must not be read after the unit has left.
    /// </summary>
    static MovableUnit Speaker => Scene.GetUnitByID(Other)!;

    [Theory]
    [InlineData(ExpressionType.SAY_TYPING, 7.5)]
    [InlineData(ExpressionType.SAY_BALLOON, 5)]
    [InlineData(ExpressionType.EMOTICON, 3.3)]
    public void AnExpressionReplacesTheOthersAndTheNameUntilItsTimeIsUp(ExpressionType kind, double seconds)
    {
        // Each kind follows the others, and the kind under test comes last, so its time starts
        // with the last push. For the emoticon this also means the same kind twice in a row.
        ExpressionType[] kinds = [ExpressionType.SAY_TYPING, ExpressionType.SAY_BALLOON, ExpressionType.EMOTICON];
        Meet();
        foreach (var next in kinds.Append(kind))
        {
            Push(new Say
            {
                unit_id = Other,
                chat_message_type = ChatMessageType.NON_CHAT_MESSAGE,
                typing = next == ExpressionType.SAY_TYPING,
                text = next == ExpressionType.EMOTICON ? "/e1" : new string('a', 40),
            });
            // After each push just the newest expression may be active.
            Assert.Equal([next], kinds.Where(Speaker.GetDoingSay));
        }

        // Looks 0.2 seconds before and after the limit: typing still shows at 7.3 seconds and is
        // gone at 7.7, when the name is back.
        Pass(seconds - 0.2);
        Assert.Equal((true, false), (Speaker.GetDoingSay(kind), ShowsName()));
        Pass(0.4);
        Assert.Equal((false, true), (Speaker.GetDoingSay(ExpressionType.ALL), ShowsName()));
        // The messages were sent as NON_CHAT_MESSAGE, so none may enter the chat log.
        Assert.Empty(ChatClient.Get().NormalChats);
    }

    [Fact]
    public void ACancelledCastLeavesAChatLineAndALeavingUnitTakesItAlong()
    {
        Meet();
        Speaker.SetBalloonText("", "Casting", Color.White, false, 9, BalloonType.CASTING);
        Speaker.SetBalloonText("", new string('x', 60), Color.White, false, 9, BalloonType.COMMON);
        Speaker.ClearBalloonText(BalloonType.CASTING);
        // Sixty letters are cut to 51 and three dots. Clearing the cast text must leave this
        // balloon alone, as the two types are held apart.
        Assert.Equal([new string('x', 51) + "..."], Balloons());

        Push(new UnitLeft { unitID = Other });
        WaitUntil(() => !Balloons().Any(), 3, "The balloon stays behind");
    }

    [Fact]
    public void WhatPeopleSayStandsInViewBesideTheHudAndOtherWords()
    {
        EnterWorld();
        // Two close together, one at the edge of the view, and one over whom the chat strip lies.
        Vector2[] places = [new(70, 0), new(90, 6), new(-310, 20), new(-150, -135)];
        // The offsets are added to the stranger's usual position, moved 64 to the left. The first
        // two people end up 20 apart, too close for balloons placed straight above them.
        Push([.. places.Select((place, i) => new UnitJoined
        {
            unit = Stranger(Other + i, unit => (unit.posX, unit.posY) = (unit.posX - 64 + place.X, unit.posY + place.Y)),
        })]);
        Pass(1.5);
        for (int i = 0; i < places.Length; i++)
            Scene.GetUnitByID(Other + i)!.SetBalloonText("", "Well met, all of you, well met!", Color.White, false, 9, BalloonType.COMMON);
        Pass(0.5);

        Assert.Equal(places.Length, Balloons().Count());
        List<Rect> taken = [];
        // Starts with the areas the HUD covers. Each balloon checked is added, so later ones are
        // compared with the HUD and with the balloons before them.
        Scene.FindCoveredWorld(taken);
        foreach (var balloon in Scene.panel_ChatBalloons.Object.GetAllInChildren<UnitChatBalloon>().Where(static one => one.IsActive))
        {
            var area = balloon.Object.Find("imgBackGround")!.Rect.World;
            // The view and the balloon are both upright rectangles, so two opposite corners inside
            // mean that all of it is inside.
            Assert.All([area.Min, area.Max], corner => Assert.True(Scene.WorldCamera.ViewRect.Contains(corner)));
            Assert.DoesNotContain(taken, area.Overlaps);
            taken.Add(area);
        }
    }

    static IEnumerable<string> Balloons() => ShownIn(Scene.panel_ChatBalloons.Object);

    static IEnumerable<string> ShownIn(SceneObject root) =>
        root.GetAllInChildren<Label>().Where(label => label.IsActive).Select(label => label.Text);

    /// <summary>
    /// The name label is switched off while an expression shows, so it tells whether the balloon
    /// has given the place back.
    /// </summary>
    static bool ShowsName() => Speaker.gs_s.unitUI!.Object.Get<Label>("txtName")!.IsActive;

    void Meet()
    {
        EnterWorld();
        Push(new UnitJoined { unit = Stranger(Other) });
        // Gives the stranger time to appear before a test reads its labels.
        Pass(1.5);
    }
}
