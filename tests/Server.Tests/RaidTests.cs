using static Orvane.ItemIDs;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class RaidTests : ServerTest
{
    const int Mode = 13, Mere = 6101;

    readonly ScriptedClient ada;

    public RaidTests()
    {
        Replace(Options with { HasBots = true });
        ada = Enter("Ada");
        Server.Command("Ada", "//level 30");
        Server.Command("Ada", "//job warrior");
    }

    [Fact]
    public void Balance()
    {
        int map = int.Parse(Environment.GetEnvironmentVariable("RAID_MAP") ?? "6101");
        int level = int.Parse(Environment.GetEnvironmentVariable("RAID_LEVEL") ?? "20");
        Server.Command("Ada", "//level " + level);
        Server.With("Ada", player =>
        {
            var party = player.Server.Parties.Form(player, new TParty { max_player_count = 4 });
            foreach (var bot in player.Server.FreeBots.OrderBy(bot => Math.Abs(bot.Player.Level - level)).Take(3).ToList())
                party.Add(bot.Player);
            Raid.Begin(player, player.Server.Data.LandOf(map)!, Mode);
        });
        string seen = "";
        for (int second = 0; second < 620 && ada.Inbox.OfType<DungeonResult>().FirstOrDefault() is null; second++)
        {
            ada.Update();
            Pass(1);
            Server.With("Ada", player =>
            {
                if (player.Field.Monsters.FirstOrDefault(m => !m.IsDead) is { } next) player.Place(next.Position + new Vector2(0, -60));
                player.Heal(99999);
                if (second % 10 == 0)
                    seen += $"\n{second}s " + string.Join(", ", player.Field.Players.Select(p => $"{p.Character.Name} L{p.Level} {p.HP}/{p.MaxHP}")) + " | " + string.Join(", ", player.Field.Monsters.Select(m => $"{m.Kind.id}:{m.HP}"));
            });
        }
        Assert.Fail(seen + "\n" + System.Text.Json.JsonSerializer.Serialize(ada.Inbox.OfType<DungeonResult>().FirstOrDefault()?.players.Select(p => (p.player!.@public!.name, p.boss_damage, p.monster_kill_count, p.dead_count)).Select(t => t.ToString())));
    }
}
