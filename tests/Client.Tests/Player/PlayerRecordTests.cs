/*
 * Checks how the player model keeps its record in step with what the server sends: partial
 * updates, experience, clan, pets and the room a death happens in. Updates arrive through
 * `Receive`, which runs the whole packet path, or through `UpdateTPlayer`, which skips it and lets
 * the caller silence the events. The model listens to the world client itself, so some tests look
 * at who is listening after a new login or a logout.
 */
namespace Orvane.Tests;

public class PlayerRecordTests : PlayerTest
{
    [Fact]
    public void AnUpdateReplacesItsOwnPartsAndTakesTheOthersOver()
    {
        LogIn(record => (record.currency!.gold, record.stats!.pure_hp) = (5, 80));
        Me.UpdateBagItem(Bag, Item(7, 100));

        // A part that is sent replaces the old one whole, so gold falls from 5 to 0 because this
        // currency names only rubies. Parts that are missing, such as level, stats and bag, are
        // taken over.
        Receive(new PlayerUpdated { player = new() { id = 1, currency = new() { ruby = 3 } } });

        Assert.Equal((0, 3), (Me.GetCurrency(Currency.GOLD), Me.GetCurrency(Currency.RUBY)));
        Assert.Equal(
            (10, Zodiac.Type.WHITE_TIGER, 80, true),
            (Me.GetPlayerLevel(), Me.gs_zodiacType, Me.GetPureHP(), Me.HasBagItem(Bag, 7)));
    }

    [Fact]
    public void TheStatVersionMovesOnlyWithWhatCanChangeStatsAndWrapsRound()
    {
        LogIn().realStatVersion = int.MaxValue - 2;
        TPlayer[] updates =
        [
            new() { currency = new() }, new() { clothes = new() }, new() { stats = new(), pets = new() }, new() { pets = new() },
        ];

        // Currency leaves the version alone and clothes move it by one. Stats and pets together
        // still count as one move, and that one goes from `int.MaxValue - 1` to 0, so the maximum
        // itself is skipped.
        Assert.Equal([int.MaxValue - 2, int.MaxValue - 1, 0, 1], updates.Select(update =>
        {
            Me.UpdateTPlayer(update, fireEvent: true);
            return Me.realStatVersion;
        }));
    }

    [Fact]
    public void RecordsWithoutTheirPartsDoNoHarm()
    {
        // The record has nothing but a bag, so each update below meets a missing part and has to
        // create it or do without.
        Shell.MyPlayer = new(new LoginResult { player = new() { gameBag = new() { capacity = 1 } } });

        Receive(new PlayerUpdated());
        Receive(new PlayerUpdated { player = new() { @public = new() { level = 3 } } });
        Receive(new EXPUpdated { exp = 5 });
        Receive(new UpdateTLevel { tlevel = new() { key = 4, level = 2 } });
        Receive(new UpdateTLevel { tlevel = new() { key = 4, level = 3 } });

        // The second level with key 4 replaces the first instead of joining it, and an unknown key
        // gives a level of 0, not null.
        Assert.Equal((3, 3, 0), (Me.GetPlayerLevel(), Assert.Single(Me.gs_tplayer!.levels!.levels).level, Me.GetLevel(9).level));
        Assert.Equal((0, null, 5), (Me.GetStat(1), Me.GetByteData(1), Me.gs_tplayer.@private?.exp));
    }

    [Fact]
    public void ExperienceIsAnnouncedAsTheGain()
    {
        LogIn(record => record.@private!.exp = 40);
        Receive(new EXPUpdated { exp = 55, max_exp = 200 });
        Receive(new EXPUpdated { exp = 50, max_exp = 200, apply_penalty = 1 });

        // The first number is the difference from the stored value: 55 - 40 = 15, then 50 - 55 =
        // -5. The second is the penalty flag.
        Expect("MY_EXP_UPDATED 15 0", "MY_EXP_UPDATED -5 1");
        Assert.Equal(200, Me.GetMaxExp());
    }

    [Fact]
    public void OnlyTheLatestModelListensAndNoneAfterTheLogout()
    {
        var first = LogIn();
        var second = LogIn();
        Receive(new EXPUpdated { exp = 5 });
        Shell.DestroyMyPlayer();
        Receive(new EXPUpdated { exp = 9 });

        // The first model stays at 0 because the second login took its place as listener, and the
        // second keeps 5 because the logout came before the 9.
        Assert.Equal((0, 5), (first.gs_tplayer!.@private!.exp, second.gs_tplayer!.@private!.exp));
    }

    [Fact]
    public void ANewLoginMakesNoOtherListenerMissItsResult()
    {
        LogIn();
        // Logging in here swaps the model's listener while the client is still going through its
        // listeners. The diary is added after this one and must be reached all the same.
        WorldClient.Get().AddListener(new Listener(() => LogIn()));
        WorldClient.Get().AddListener(this);

        Receive(new LoginResult());

        Expect(nameof(GameEventType.SOCKET_GOT_PACKET));
    }

    [Theory]
    [InlineData(1, 0, 200, ClanRole.MASTER)]
    [InlineData(2, 1, 200, ClanRole.SUB_MASTER)]
    [InlineData(2, 3, ClanRole.MASTER, ClanRole.FIRST_GRADE)]
    [InlineData(2, 3, 200, 200)]
    public void TheClanSaysWhoLeadsIt(long master, long deputy, int claimed, int role)
    {
        LogIn(record => record.clan = new() { role = claimed });
        // The player has id 1, and the clan's own ids outweigh the claimed role. A claimed master
        // whom the clan does not name falls to `FIRST_GRADE`, while 200 is left as claimed.
        Receive(new ClanUpdated { clan_id = 5, clan = new() { master_id = master, sub_master_id = deputy } });
        // A record without a clan part must not undo the role that was just worked out.
        Me.UpdateTPlayer(new() { id = 1 }, fireEvent: false);
        Assert.Equal(role, Me.gs_clanRole);

        // A clan id of 0 means no clan, even though the clan sent along names this player as its
        // master.
        Receive(new ClanUpdated { clan = new() { master_id = 1 } });
        Me.UpdateTPlayer(new() { id = 1 }, fireEvent: false);
        Assert.Equal((ClanRole.NORMAL, null), (Me.gs_clanRole, Me.gs_tplayer!.clan));
        Expect("MY_CLAN_UPDATED", "MY_CLAN_UPDATED");
    }

    [Fact]
    public void PetsAreUpdatedInPlaceAndGoWithTheRecord()
    {
        LoadTables(Table("Items", "<Item ID='7'><Type>PET</Type></Item><Item ID='8'><Type>PET</Type></Item><Item ID='9' />"));
        var kept = LogIn(record => record.pets!.pets.AddRange(new() { pet_data_id = 7 }, new() { pet_data_id = 8 })).GetMyPet(7)!;

        Me.UpdateTPlayer(
            new() { pets = new() { pets = { new() { pet_data_id = 7, count = 2 }, new() { pet_data_id = 9 } } } }, true);

        // Pet 7 must be the same object as before, with its new count, so that holders of it see
        // the update. Pet 8 is missing from the new list and goes, and 9 is refused because its
        // item is not of type `PET`.
        Assert.Equal((kept, 2, null, null), (Me.GetMyPet(7), kept.TPet.count, Me.GetMyPet(8), Me.GetMyPet(9)));
        Assert.True(Me.RemoveMyPet(7));
        Assert.Null(Me.GetMyPet(7));
    }

    [Theory]
    [InlineData(Room.Mode.FIELD, Constants.DeadType.COMMON_DEAD, true)]
    [InlineData(Room.Mode.ZODIAC_BATTLE, Constants.DeadType.COMMON_DEAD, true)]
    [InlineData(Room.Mode.CASTLE_BATTLE, Constants.DeadType.COMMON_DEAD, false)]
    [InlineData(Room.Mode.CLAN_RAID, Constants.DeadType.DAILY_DUNGEON_DEAD, false)]
    [InlineData(Room.Mode.ARENA_RANK_3VS3, Constants.DeadType.ARENA_DEAD, false)]
    public void ADeathWithoutANoticeFollowsTheRoom(int mode, int type, bool hasPrice)
    {
        LogIn();
        Shell.Room = new(new JoinRoom { room = new() { mode = mode, state = Room.State.PLAYING } });

        // No death notice was received, so type and price follow from the room's mode alone; the
        // price is 0 where the row says there is none.
        var death = Me.GetShowUnitDead();

        Assert.Equal((type, hasPrice ? GameData.PLAYER.RESPAWN_NOW_PRICE : 0), (death.type, death.reviveCashPrice));
    }

    sealed class Listener(Action hear) : EventListener
    {
        public void HandleEvent(GameEvent e) => hear();
    }
}
