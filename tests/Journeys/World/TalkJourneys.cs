namespace Orvane.Tests;

public sealed class TalkJourneys : WalkJourney
{
    const int Captain = 151;
    const string FirstLine = "somebody is always awake", SecondLine = "when the bell rings";

    static MovableUnit TheCaptain => Scene.unitList.Single(unit => unit.gs_resUnit?.id == Captain);

    IEnumerable<int> Answers => Received.OfType<NPCCommandReply>().Select(reply => reply.type);

    [Fact]
    public void APersonWhoIsClickedFromAfarSaysOneLineAfterAnother()
    {
        StandAt(InTown(22, 19));
        Click(Scene.WorldCamera.WorldToScreen(TheCaptain.gs_bounds.Center));
        WaitFor(FirstLine);
        Pass(0.5);
        SavePicture("line");
        Press(Key.Enter);
        WaitFor(SecondLine);
        Click("OK");
        Pass(0.5);
        Assert.False(MyGameManager.Get().IsPopupOpening());
        Assert.False(Sees("not in this version"));
        Assert.Equal([Constants.NPCCommand.CHAT, Constants.NPCCommand.CHAT], Answers);
    }

    [Fact]
    public void BesideAPersonTheActionKeyTalksAndEscapeEndsTheTalk()
    {
        StandAt(InTown(25, 20));
        Hold(Key.Right, 1);
        Press(Key.Space);
        WaitFor(FirstLine);
        Press(Key.Escape);
        Pass(0.5);
        Assert.False(MyGameManager.Get().IsPopupOpening());
        Assert.Equal([Constants.NPCCommand.NONE], Answers);
    }

    [Fact]
    public void NoChoiceIsMadeUnseenAndALineThatTheServerTakesBackIsNotAnswered()
    {
        StandAt(InTown(23, 14));
        var offer = new TNPCCommand { type = Constants.NPCCommand.CHAT, text = "All your gold?", npcSelections = { new() } };
        Push(new GotNPCCommand { commands = { offer } });
        WaitFor(offer.text);
        Push(new GotNPCCommand { commands = { new() } });
        WaitUntilGone(offer.text);
        Push(new GotNPCCommand { commands = { offer } });
        Click("OK");
        Pass(0.5);
        Assert.Equal([Constants.NPCCommand.NONE], Answers);
    }

    [Fact]
    public void WhatIsNotBuiltSaysSo()
    {
        StandAt(InTown(23, 7));
        Push(new GotNPCCommand { commands = { new() { type = Constants.NPCCommand.SHOP } } });
        WaitFor("That is not");
    }
}
