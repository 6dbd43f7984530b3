/*
 * Pushes records of strangers into a running scene and checks what the units make of later events:
 * whether a hidden name returns, and how many blows to others are heard in one frame. Both tests
 * bring their units in through Meet and then act on the unit that the scene made of the record.
 */
namespace Orvane.Tests;

/// <summary>What units do only with a scene around them.</summary>
public class UnitJourneys : FieldJourney
{
    const int Bristler = 301;

    [Fact]
    public void AFoeWhoComesOutOfHidingHasHisNameBack()
    {
        EnterWorld();
        var foe = Meet(Stranger(900));
        foe.SetFieldPVPTarget(Ann.gs_id);
        Ann.SetFieldPVPTarget(foe.gs_id);
        WaitFor("Stranger900");

        foe.UpdateShowLayer(isTransparent: true);
        Assert.False(foe.GetStatUIActive());
        // No field of the record speaks of hiding; the update alone must bring the name back
        // within two seconds.
        Push(new UnitUpdated { unit = Stranger(900) });

        WaitUntil(foe.GetStatUIActive, 2, "The name stayed hidden");
    }

    [Fact]
    public void OthersBlowsAreHeardOnlyFiveInAFrame()
    {
        EnterWorld();
        var victim = Meet(Stranger(900));
        var brawler = Meet(Stranger(901));
        var boar = Meet(Stranger(902, unit =>
            (unit.type, unit.dataID, unit.skin_id, unit.clothes) = (UnitType.ENEMY, Bristler, Bristler, null)));
        string bite = boar.gs_resUnit!.attackSound!;
        AudioController.Current.RemoveAudioItem(bite);
        AudioController.Current.RemoveAudioItem("critical_mon");

        // These blows use up the allowance of the frame, so the boar's bite directly after them is
        // one too many and must stay unloaded.
        for (int i = 0; i < Constants.MAX_ATTACKED_PLAY_SOUND_IN_SAME_FRAME; i++)
            Strike(brawler);
        Strike(boar);
        Assert.False(WasPlayed(bite));
        Frame();
        // The new frame has a fresh allowance, and a critical blow has to load both the bite and
        // the critical sound.
        Strike(boar, Constants.DamageType.CRITICAL);

        Assert.True(WasPlayed(bite) && WasPlayed("critical_mon"));

        void Strike(MovableUnit attacker, int kind = Constants.DamageType.NORMAL) =>
            victim.HandleAttackedFromServer(attacker.gs_id, 0, 1, kind);

        // A sound that has been taken out is read from its pack again when it is played.
        static bool WasPlayed(string sound) => AudioController.Current.GetAudioItem(sound) != null;
    }

    MovableUnit Meet(TUnit record)
    {
        Push(new UnitJoined { unit = record });
        WaitUntil(() => Scene.GetUnitByID(record.id)?.gs_s.unitUI != null, 2, "The unit did not come");
        return Scene.GetUnitByID(record.id)!;
    }
}
