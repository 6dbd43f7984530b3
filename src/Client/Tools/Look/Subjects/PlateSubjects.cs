/*
 * Lines up units round the home of a town map, to show their names, clans, titles, gauges and
 * marks. Show puts players above the home and an innkeeper and monsters below it; ShowBattle sets
 * two teams against each other in a castle battle. Both begin with ShowTown, which loads the map
 * and returns the position that the rest is placed by. Player records are completed before units
 * are made from them, and what belongs to a living unit, such as a cast or an aura, is set
 * afterwards.
 */
namespace Orvane;

/// <summary>Everything that is shown over and under units, in the town by day and by night.</summary>
sealed class PlateSubjects : ILookSource
{
    const string File = "src/Client/World/Overhead/UnitUI.xml";
    const int Farmhand = 501, Ribbon = 701, Innkeeper = 201, Bristler = 301, Coil = 303, Warden = 305;
    const uint Mint = 0xFF93D3CD, Rainbow = 0x00FF8080;

    public IEnumerable<LookSubject> Subjects() =>
    [
        new("Units_Plates_noon", File, () => Show(hour: 12)) { Seconds = 1 },
        new("Units_Plates_night", File, () => Show(hour: 0)) { Seconds = 1, HasTwoForms = false },
        new("Units_Plates_battle", File, ShowBattle) { Seconds = 0.35f, HasTwoForms = false },
    ];

    static Vector2 ShowTown(float hour) =>
        MapSubjects.Show(ResourceMap.Get(Constants.MapIDs.MAP_STONEHOLDCASTLE)!, hour).followCamera!.target!.Position2D;

    static void Show(float hour)
    {
        var home = ShowTown(hour);
        var sampleUnits = new SampleUnits();
        ShowPlayers(sampleUnits, home + new Vector2(0, 40));
        ShowOthers(sampleUnits, home - new Vector2(0, 90));
    }

    static void ShowBattle()
    {
        var home = ShowTown(hour: 12);
        var sampleUnits = new SampleUnits();
        // Set before the units are added, so that they come into a room that is already a castle
        // battle.
        Shell.Room = new Room(new JoinRoom { room = new() { mode = Room.Mode.CASTLE_BATTLE } });
        string[] names = ["Tobin", "Marisolde", "Quill", "Wren"];
        var players = names.Select((name, i) => sampleUnits.Player(name, i, home + new Vector2(i * 110 - 165, 40))).ToArray();
        foreach (var (i, player) in players.Index())
        {
            // Two of four names: Tobin and Marisolde are blue, Quill and Wren red.
            bool isBlue = i < names.Length / 2;
            player.teamTag = isBlue ? Constants.TeamTag.BLUE : Constants.TeamTag.RED;
            player.hp = 70;
            player.clanName = isBlue ? "Lamplighters" : "Night Herons";
            player.clanNameColor = Mint;
        }
        players[1].isClanMaster = true;

        // Keeps the order of the names, so units[0] is the player's own unit, Tobin, and units[3]
        // is Wren.
        MovableUnit[] units = [SampleUnits.AddMe(players[0]), .. players.Skip(1).Select(sampleUnits.Add)];
        var leaders = Template.Of($"<{nameof(UnitUILeader)} />").Create<UnitUI>();
        // Wren's unit received an ordinary plate when it was added. It goes back to the panel
        // before the leader's plate takes its place, and the gauge and position are set after
        // that, so that they apply to the new one.
        Panel_UnitUI.Get()!.ReturnUnitUI(units[3].gs_s.unitUI);
        leaders.SetInfo(units[3]);
        units[3].gs_s.InitUnitUI(leaders);
        units[3].ShowFrameGauge(0.4f);
        units[3].SetStatUIPosition(new(0, units[3].Height));
        units[0].gs_s.ShowBuffStat("Attack +12", Color.Green);
        Array.ForEach(units[..3], Hit);
    }

    static void ShowPlayers(SampleUnits sampleUnits, Vector2 middle)
    {
        // One name is in Hangul and one holds markup tags, so the picture shows how plates handle
        // both.
        string[] names = ["Tobin", "Marisolde", "하늘바람", "Wren", "Quill", "<b>Odo</b>"];
        var players = names.Select((name, i) => sampleUnits.Player(name, i, middle + new Vector2(i * 90 - 225, 0))).ToArray();
        players[1].titleID = Farmhand;
        players[1].clanName = "Lamplighters";
        players[1].clanNameColor = Mint;
        players[1].hp = 70;
        players[2].clanName = "Night Herons";
        players[2].clanNameColor = Rainbow;
        players[3].nameTagID = Ribbon;
        players[4].gm_level = Constants.GMSetting.COMMUNITY_MASK;
        players[5].dead = true;
        // These ids must equal the id of the TParty that the login gets on the next line, which
        // puts Marisolde in the player's own party.
        players[0].partyID = players[1].partyID = 1;
        SamplePlayer.LogIn().gs_tparty = new TParty { id = 1 };

        MovableUnit[] units = [SampleUnits.AddMe(players[0]), .. players.Skip(1).Select(sampleUnits.Add)];
        units[0].RefreshAutoAttackIcon(true);
        // The cast takes 2 seconds and starts now, so it is about half done when the picture is
        // taken after 1 second. The endless untilAt keeps it from running out before.
        units[2].castingSkillData = new() { startedAt = GameTime.Get().NowSeconds, time = 2, untilAt = double.MaxValue };
        units[3].SetAura(grade: 4, active: true);
        units[4].ShowPick(skillID: 1, number: 2, canPick: true, Utility.ColorHex(0x3B9AFF));
    }

    static void ShowOthers(SampleUnits sampleUnits, Vector2 middle)
    {
        sampleUnits.Add(sampleUnits.Record(UnitType.NPC, Innkeeper, middle - new Vector2(200, 0))).ShowCaptureGauge(0.6f);
        // Placed at -100, 0, 100 and 200 from the middle, to the right of the innkeeper at -200.
        // The last has 0 hp and is therefore marked dead as well, but takes the same hit as the
        // others.
        foreach (var (i, (body, hp)) in new[] { (Bristler, 45), (Coil, 20), (Warden, 80), (Bristler, 0) }.Index())
        {
            var record = sampleUnits.Record(UnitType.ENEMY, body, middle + new Vector2(i * 100 - 100, 0));
            record.hp = hp;
            record.dead = hp == 0;
            var monster = sampleUnits.Add(record);
            monster.SetTileMarkActive(i == 0);
            Hit(monster);
        }
    }

    static void Hit(MovableUnit unit) => unit.HandleAttackedFromServer(0, 0, 1, Constants.DamageType.NORMAL);
}
