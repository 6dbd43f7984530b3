/*
 * Puts units with differing plates, gauges and marks into a town map, once at noon and once at
 * midnight. Show loads the map and takes the camera's target as the middle; ShowPlayers lines up
 * six players above it, ShowOthers a person and four monsters below. Records are filled in before
 * Troupe turns them into units, and effects that belong to the living unit are set on it
 * afterwards.
 */
namespace Orvane;

/// <summary>Everything that is shown over and under units, in the town by day and by night.</summary>
sealed class PlateSubjects : ILookSource
{
    /// <summary>
    /// The subjects are filed under the layout they display, not under this class as in the other
    /// sources.
    /// </summary>
    const string File = "src/Client/World/Overhead/UnitUI.xml";
    const int Farmhand = 501, Ribbon = 701, Innkeeper = 201, Bristler = 301, Coil = 303, Warden = 305;
    const uint Mint = 0xFF93D3CD, Rainbow = 0x00FF8080;

    public IEnumerable<LookSubject> Subjects() =>
    [
        new("Units_Plates_noon", File, () => Show(hour: 12)) { Seconds = 1 },
        new("Units_Plates_night", File, () => Show(hour: 0)) { Seconds = 1, HasTwoForms = false },
    ];

    static void Show(float hour)
    {
        var terrain = MapSubjects.Show(ResourceMap.Get(Constants.MapIDs.MAP_STONEHOLDCASTLE)!, hour);
        var (troupe, home) = (new Troupe(), terrain.followCamera!.target!.Position2D);
        ShowPlayers(troupe, home + new Vector2(0, 40));
        ShowOthers(troupe, home - new Vector2(0, 90));
    }

    static void ShowPlayers(Troupe troupe, Vector2 middle)
    {
        string[] names = ["Tobin", "Marisolde", "하늘바람", "Wren", "Quill", "<b>Odo</b>"];
        // Six players, 90 apart, run from -225 to 225 and so are centred on the middle.
        var players = names.Select((name, i) => troupe.Player(name, i, middle + new Vector2(i * 90 - 225, 0))).ToArray();
        (players[1].titleID, players[1].clanName, players[1].clanNameColor, players[1].hp) = (Farmhand, "Lamplighters", Mint, 70);
        (players[2].clanName, players[2].clanNameColor) = ("Night Herons", Rainbow);
        players[3].nameTagID = Ribbon;
        players[4].gm_level = Constants.GMSetting.COMMUNITY_MASK;
        players[5].dead = true;
        // The first player, who is added as oneself, and the second share a party.
        players[0].partyID = players[1].partyID = 1;

        // The units keep the order of the players, so an index means the same character in both
        // arrays.
        MovableUnit[] units = [Troupe.AddMe(players[0]), .. players.Skip(1).Select(troupe.Add)];
        units[0].RefreshAutoAttackIcon(true);
        // The cast takes 2 seconds and the picture comes after 1, so it is caught under way.
        units[2].castingSkillData = new() { startedAt = GameTime.Get().NowSeconds, time = 2, untilAt = double.MaxValue };
        units[3].SetAura(grade: 4, active: true);
        units[4].ShowPick(skillID: 1, number: 2, canPick: true, Utility.ColorHex(0x3B9AFF));
    }

    static void ShowOthers(Troupe troupe, Vector2 middle)
    {
        troupe.Add(troupe.Record(UnitType.NPC, Innkeeper, middle - new Vector2(200, 0))).ShowCaptureGauge(0.6f);
        // The monsters stand at -100, 0, 100 and 200 from the middle. The last has no hit points
        // and is therefore recorded as dead below.
        foreach (var (i, (body, hp)) in new[] { (Bristler, 45), (Coil, 20), (Warden, 80), (Bristler, 0) }.Index())
        {
            var record = troupe.Record(UnitType.ENEMY, body, middle + new Vector2(i * 100 - 100, 0));
            (record.hp, record.dead) = (hp, hp == 0);
            var monster = troupe.Add(record);
            // Only the first monster gets the tile mark, so the others show the plate without it.
            monster.SetTileMarkActive(i == 0);
            Hit(monster);
        }
    }

    static void Hit(MovableUnit unit) => unit.HandleAttackedFromServer(0, 0, 1, Constants.DamageType.NORMAL);
}
