using static Orvane.UnitChatBalloon;

namespace Orvane.Tests;

public sealed class BalloonJourneys : FieldJourney
{
    const int Other = 501;

    static MovableUnit Speaker => Scene.GetUnitByID(Other)!;

    [Theory]
    [InlineData(ExpressionType.SAY_TYPING, 7.5)]
    [InlineData(ExpressionType.SAY_BALLOON, 5)]
    [InlineData(ExpressionType.EMOTICON, 3.3)]
    public void AnExpressionReplacesTheOthersAndTheNameUntilItsTimeIsUp(ExpressionType kind, double seconds)
    {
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
            Assert.Equal([next], kinds.Where(Speaker.GetDoingSay));
        }

        Pass(seconds - 0.2);
        Assert.Equal((true, false), (Speaker.GetDoingSay(kind), ShowsName()));
        Pass(0.4);
        Assert.Equal((false, true), (Speaker.GetDoingSay(ExpressionType.ALL), ShowsName()));
        Assert.Empty(ChatClient.Get().NormalChats);
    }

    [Fact]
    public void ACancelledCastLeavesAChatLineAndALeavingUnitTakesItAlong()
    {
        Meet();
        Speaker.SetBalloonText("", "Casting", Color.White, false, 9, BalloonType.CASTING);
        Speaker.SetBalloonText("", new string('x', 60), Color.White, false, 9, BalloonType.COMMON);
        Speaker.ClearBalloonText(BalloonType.CASTING);
        Assert.Equal([new string('x', 51) + "..."], Balloons());

        Push(new UnitLeft { unitID = Other });
        WaitUntil(() => !Balloons().Any(), 3, "The balloon stays behind");
    }

    static IEnumerable<string> Balloons() => ShownIn(Scene.panel_ChatBalloons.Object);

    static IEnumerable<string> ShownIn(SceneObject root) =>
        root.GetAllInChildren<Label>().Where(label => label.IsActive).Select(label => label.Text);

    static bool ShowsName() => Speaker.gs_s.unitUI!.Object.Get<Label>("txtName")!.IsActive;

    void Meet()
    {
        EnterWorld();
        Push(new UnitJoined { unit = Stranger(Other) });
        Pass(1.5);
    }
}
