/*
 * Checks who counts as playing, when the music pauses and when a performer stops sitting, by
 * pushing performances to the client as the server would. The first journey follows the inn's own
 * bard; the others use two seated strangers, placed by MeetStrangers and made to play by Perform.
 * The state of the music is read from the audio controller, that of a player from its instrument.
 */
namespace Orvane.Tests;

public sealed class PerformanceJourneys : FieldJourney
{
    const int Finch = 209, First = 501, Second = 502;
    /// <summary>
    /// Four quarter notes at the usual 120 beats a minute take half a second each.
    /// </summary>
    const string TwoSeconds = "cdef";

    static AudioController Audio => AudioController.Current;

    static MovableUnit TheBard => Scene.unitList.Single(unit => unit.gs_resUnit?.id == Finch);

    [Fact]
    public void TheBardIsHeardInPlaceOfTheInnsMusicWhichReturnsBetweenHisTunes()
    {
        EnterWorld();
        TravelTo(Inn);
        WaitUntil(() => Audio.IsMusicPaused, 20, "The bard does not play");
        WaitUntil(() => !Audio.IsMusicPaused, 40, "The bard never rests");
        Assert.False(Plays(TheBard));
        WaitUntil(() => Audio.IsMusicPaused, 20, "The bard plays only once");
        Assert.True(Plays(TheBard));

        TravelTo(Town);
        Assert.False(Audio.IsMusicPaused);
        TravelTo(Inn);
        // The short limit matters: waiting for the bard's next tune would take longer than joining
        // the one under way.
        WaitUntil(() => Audio.IsMusicPaused, 1, "A newcomer does not hear the tune that is under way");
    }

    [Fact]
    public void TheMusicReturnsWhenTheLastPerformerHasEndedOrLeft()
    {
        MeetStrangers();
        Perform(First, TwoSeconds);
        // A second performance replaces the first, so First is still done after about two seconds.
        // Second plays whole notes of two seconds each, eight in all, and is heard beyond that.
        Perform(First, TwoSeconds);
        Perform(Second, "l1cdef");
        Pass(2.5);
        Assert.Equal((false, true, true), (Plays(First), Plays(Second), Audio.IsMusicPaused));
        Assert.False(Scene.GetUnitByID(First)!.HasState(UnitState.SIT));

        Push(new UnitLeft { unitID = Second });
        WaitUntil(() => !Audio.IsMusicPaused, 3, "The music does not return");
        Assert.Equal(1, Census.Take(Stage)[nameof(InstrumentPlayer)]);
    }

    [Fact]
    public void StoppingTheOthersUnseatsOnlyThoseWhoPlay()
    {
        MeetStrangers();
        Perform(First, "");
        // First sits again without playing, so that the order to stop the others can be seen to
        // unseat Second alone.
        Scene.GetUnitByID(First)!._AddState(UnitState.SIT);
        Perform(Second, TwoSeconds);
        Push(new PlayInstrument { unitID = 999, mml = TwoSeconds, stopOthers = true });
        Assert.False(Audio.IsMusicPaused);
        Assert.Equal([true, false], new[] { First, Second }.Select(id => Scene.GetUnitByID(id)!.HasState(UnitState.SIT)));
    }

    [Fact]
    public void ASenselessTimeIsIgnoredAndARefusedTextEndsThePerformance()
    {
        MeetStrangers();
        // The three texts are too long, too lasting (200 whole notes make 400 seconds) and too
        // large in their number.
        foreach (string refused in new[] { new string('c', 20_000), "l1" + new string('c', 200), "v99999999999" })
        {
            Perform(First, TwoSeconds);
            // An empty text would end the performance, so if either senseless time were accepted
            // First would fall silent.
            Perform(First, "", float.NaN);
            Perform(First, "", -301);
            Assert.True(Plays(First) && Audio.IsMusicPaused);
            Perform(First, refused);
            Assert.False(Plays(First) || Audio.IsMusicPaused);
        }
        // One warning for each refused text; the senseless times add none.
        Assert.Equal(3, Warnings.Count(warning => warning.Contains("performance")));
    }

    /// <summary>
    /// Asking must not create an instrument, as the check would then change what it looks at.
    /// </summary>
    static bool Plays(MovableUnit unit) => unit.GetInstrument(createIfNotExist: false) is { playing: true };

    static bool Plays(long id) => Plays(Scene.GetUnitByID(id)!);

    void TravelTo(int mapID)
    {
        Server.Teleport("Ann", mapID);
        WaitForField();
    }

    void MeetStrangers()
    {
        EnterWorld();
        foreach (int id in new[] { First, Second })
            Push(new UnitJoined { unit = Stranger(id, unit => unit.state = UnitState.SIT) });
        Pass(0.5);
    }

    void Perform(long unitID, string mml, float time = 0)
    {
        Push(new PlayInstrument { unitID = unitID, mml = mml, time = time });
        Frames(2);
    }
}
