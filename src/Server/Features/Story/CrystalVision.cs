/*
 * Plays a scene between a king and a warden in an instance of its own, opened for one player who
 * has marked an object of the quest. Begin waits, heals the player and moves them there. Play is
 * an iterator that directs the actors step by step, each number it yields being the wait before
 * the next step.
 */
namespace Orvane.Practice;

/// <summary>What the barrow's crystals show to whoever stands among them: the night on which the warden got its orders.</summary>
sealed class CrystalVision : CutScene
{
    const int QuestID = 11, King = 2011, Warden = 305;

    /// <summary>Time for the gauge's last words and its sparks.</summary>
    const double SecondsBefore = 1;

    protected override IEnumerable<double> Play()
    {
        var warden = Cast(Warden, "VISION_WARDEN");
        var king = Cast(King, "VISION_KING_ENTRY");
        LookAt("VISION_KING");
        yield return 1;

        // Yields nothing, so the watcher is moved as the king starts walking.
        MoveWatcher("VISION_WATCHER");
        yield return Move(king, "VISION_KING");
        king.Face(-Vector2.UnitY);
        yield return Say(king, "Vision_King_Arrives");
        king.Face(Vector2.UnitX);
        warden.Face(-Vector2.UnitX);
        yield return Say(king, "Vision_King_Orders");
        yield return Say(warden, "Vision_Warden_Asks");
        yield return Say(king, "Vision_King_Answers");
        yield return Move(king, "VISION_DOOR");
        Field.Remove(king);
        yield return 2;

        yield return Move(warden, "VISION_KING");
        warden.Face(Vector2.UnitY);
        // Two rounds of three knocks, each round followed by its line. The added 0.3 leaves a
        // pause after each shake.
        foreach (string call in (string[])["Vision_Warden_Knocks", "Vision_Warden_Waits"])
        {
            for (int knock = 0; knock < 3; knock++)
                yield return Shake(0.2f, 4) + 0.3;
            yield return Say(warden, call);
        }
        warden.Face(-Vector2.UnitY);
        yield return Say(warden, "Vision_Warden_Stays");
    }

    [OnProgress]
    static void Begin(Player player, QuestObjectMarked marked)
    {
        if (marked.Quest.id != QuestID)
            return;

        var barrow = player.Field;
        player.After(SecondsBefore, () =>
        {
            // The player may have died or left during the delay; then the scene is dropped.
            if (player.IsDead || player.Field != barrow)
                return;
            // A coil's poison must not kill somebody who can only watch.
            player.Heal(player.MaxHP);
            // The instance reuses the barrow's land, so the VISION spots must exist on that map.
            var room = player.Server.World.OpenInstance(barrow.Land, new CrystalVision { OwnerID = player.Character.ID });
            player.MoveTo(room, barrow.Land.SpotAt("VISION_ENTRY")!.Value);
        });
    }
}
