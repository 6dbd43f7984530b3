/*
 * Keeps the coffer's state on the server while the client runs a countdown of its own. Advance
 * sums the time during which a living player stands in reach, and the client's MapObjectCaptured
 * message leads through Capture to OpenCoffer, which compares that sum with the opening time. A
 * message that comes too early clears the sum and shows the coffer anew; otherwise the gold drops
 * and both objects are removed.
 */
namespace Orvane.Practice;

// A locked coffer on the map, with a sign beside it. It springs open for whoever stands there for a while, and spills gold.
sealed partial class DailyDungeon
{
    const string CofferPlace = "COFFER", SignPlace = "COFFER_SIGN", CofferTemplate = "DungeonCoffer", OpenSound = "fx_gate_open";
    const int CofferID = 1, SignID = 2, GoldPerLevel = 20, Heaps = 3;

    /// <summary>Seconds. The client counts by itself, and hears of the way in and out a little earlier than the server.</summary>
    const double OpeningTime = 6, Tolerance = 1, SecondsToAdmire = 3;

    const float CofferReach = 2.5f * Land.Tile;

    /// <summary>
    /// The sum of seconds spent in reach, and the moment of the last Advance, from which the next
    /// span is measured.
    /// </summary>
    double workedFor, watchedAt;
    bool isCofferOpen;

    public override void OnLoaded(Player player)
    {
        base.OnLoaded(player);
        if (isCofferOpen)
            return;
        ShowCoffer(player);
        player.Send(Thing(SignID, MapSpawnObjectType.BALLOON_ADD_REWARD_RIGHT, SignPlace, "RIGHT"));
    }

    public override void Advance(double now)
    {
        base.Advance(now);
        if (Field.Players.Any(IsAtCoffer))
            workedFor += now - watchedAt;
        // Moves on even when nobody is near; otherwise the next span in reach would include the
        // absence. Stepping away pauses the sum and does not clear it.
        watchedAt = now;
    }

    protected override void AnnounceWave(int number, int count)
    {
        if (number == 1)
            Announce("Vault_FirstWave", number, count, OpeningTime);
        else
            base.AnnounceWave(number, count);
    }

    bool IsAtCoffer(Player player) =>
        !player.IsDead && Vector2.Distance(player.Position, Field.Land.CentreOf(CofferPlace)) <= CofferReach;

    void ShowCoffer(Player player)
    {
        var coffer = Thing(CofferID, MapSpawnObjectType.CAPTURE, CofferPlace, ValueGrammar.Print(OpeningTime));
        coffer.templatePath = CofferTemplate;
        player.Send(coffer);
    }

    SpawnObject Thing(int id, MapSpawnObjectType type, string place, string argument)
    {
        var spot = Field.Land.CentreOf(place);
        return new() { id = id, type = (int)type, posX = spot.X, posY = spot.Y, args = { argument } };
    }

    void OpenCoffer(Player player)
    {
        if (isCofferOpen)
            return;
        // With 6 seconds to open and 1 of tolerance, a sum of 5 is enough; at 4.8 the count starts
        // again from 0.
        if (!IsAtCoffer(player) || workedFor < OpeningTime - Tolerance)
        {
            workedFor = 0;
            ShowCoffer(player);
            return;
        }

        // Set before the gold is dropped, so a repeated message returns above and pays nothing
        // more.
        isCofferOpen = true;
        for (int heap = 0; heap < Heaps; heap++)
        {
            // On a map of level 30 each heap holds 30 * 20 = 600 gold, 1800 for the three.
            var gold = ItemMaker.Make(Server, ItemIDs.GOLD, Map.properLevel * GoldPerLevel);
            Field.Drops.Add(gold, player.Position, [player]);
        }
        Field.PlaySound(OpenSound);
        Field.Broadcast(new RemoveSpawnedObject { id = SignID });
        Field.After(SecondsToAdmire, () => Field.Broadcast(new RemoveSpawnedObject { id = CofferID }));
    }

    [Handles]
    static void Capture(Player player, MapObjectCaptured captured)
    {
        if (player.Field.Mode is DailyDungeon dungeon && captured.object_id == CofferID)
            dungeon.OpenCoffer(player);
    }
}
