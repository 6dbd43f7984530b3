/*
 * Checks which refusal of a wait-number poll takes the player out of the queue for a battle room:
 * the fake server first issues number 2, then answers the next poll with the status under test.
 */
namespace Orvane.Tests;

public sealed class ZodiacQueueTests : ScreenTest
{
    [Theory]
    [InlineData(StatusCode.NOT_EXIST_ROOM, false)]
    [InlineData(StatusCode.FAILED, true)]
    public void OnlyTheEndOfTheBattleEndsTheQueue(int refusal, bool isStillWaiting)
    {
        SamplePlayer.LogIn();
        FakeServer.Answer((IssuanceZodiacBattleRoomWaitNumber _) => new IssuanceZodiacBattleRoomWaitNumber.Result { wait_number = 2 });
        FakeServer.Answer((GetZodiacBattleRoomWaitNumber _) => new GetZodiacBattleRoomWaitNumber.Result { status = refusal });
        FakeServer.Answer((GetZodiacBattleState _) => new GetZodiacBattleState.Result());
        var battle = MyPlayer.Get()!.zodiacBattle;
        battle.IssuanceRoomWaitNumber(7, 1007);
        Frames(3);

        battle.GetZodiacBattleRoomWaitNumber();

        // Waiting for the refusal's text first makes sure the reply has been handled before the
        // waiting flag is read.
        WaitFor(StatusCode.L(refusal));
        Assert.Equal(isStillWaiting, battle.gs_IsWaitRoom);
    }
}
