/*
 * Plays against a server in a process of its own, kills it in the middle of things and inspects
 * the save it leaves. Each round, PlayUntilKilled starts the process on the shared folder and lets
 * two clients act at random, and Read then opens the same save with a server in this process. The
 * two must take turns with the file, so the process has exited before Read is called. Three things
 * are compared: the total of ore, the letters that arrived, and the time at which missing ones
 * were sent.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using ProtoBuf;

namespace Orvane.Tests;

/// <summary>What a server leaves that is killed amid trades, crafts and mail: a whole save, a second old at most, with nothing twice.</summary>
public sealed partial class KilledServerTests : IDisposable
{
    const int Ore = 40006, Logs = 40007, Ingot = 40013, IngotRecipe = 903001, OreInIngot = 3, Parcels = 60;
    const int Rounds = 3;
    /// <summary>
    /// Seconds before the kill within which a letter may be lost: the one second promised above and
    /// half a second of tolerance.
    /// </summary>
    const double MaxLost = 1.5;

    static readonly string[] Names = ["Ada", "Bea"];

    /// <summary>
    /// The seed is fixed, so the draws repeat from run to run, though the timing of the two
    /// processes does not.
    /// </summary>
    readonly Random random = new(7);
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("orvane-killed");
    /// <summary>
    /// Title of each letter the server accepted in this round, with the Stopwatch timestamp taken
    /// after its answer.
    /// </summary>
    readonly Dictionary<string, long> letters = [];
    /// <summary>
    /// The id of each account's ore stack, read again from the save before each round, as selling
    /// needs it.
    /// </summary>
    Dictionary<string, long> oreHeld = [];
    /// <summary>
    /// Runs on through the rounds, so no title is used twice and a title found twice means a
    /// doubled letter.
    /// </summary>
    int written;

    string SaveFile => PracticeWorld.SaveFileIn(folder.FullName);

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void ALostServerLosesAtMostASecondAndDoublesNothing()
    {
        // The first server fills the save and gives the total of ore that must hold after every
        // round.
        int ore = Read(server =>
        {
            Array.ForEach(Names, name => Equip(server, name));
            return OreIn(server);
        });

        for (int round = 0; round < Rounds; round++)
        {
            long killedAt = PlayUntilKilled(seconds: 2 + random.NextDouble() * 2);

            var (left, arrived) = Read(server => (OreIn(server), LettersIn(server)));
            Assert.Equal(ore, left);
            // Without a single accepted letter the checks below would pass while proving nothing.
            Assert.NotEmpty(letters);
            Assert.Equal(arrived.Distinct(), arrived);
            // A letter accepted two seconds before the kill must have arrived; one accepted a
            // second before it may be missing.
            Assert.DoesNotContain(letters, letter =>
                !arrived.Contains(letter.Key) && Stopwatch.GetElapsedTime(letter.Value, killedAt).TotalSeconds > MaxLost);
            letters.Clear();
        }
    }

    static void Equip(PracticeServer server, string name)
    {
        server.AddCharacter(name, name, player => player.@public!.level = 10);
        using var client = new ScriptedClient(server, name);
        client.LogIn();
        server.With(name, player => new Exchange(player)
            .Give(ItemIDs.GOLD, 1_000_000).Give(ItemIDs.SAPPHIRE, 100_000).Give(ItemIDs.RUBY, 100_000)
            .Give(Ore, 500).Give(Logs, 200).Commit());
        // The parcels bring each player 60 times 2, so 120 more pieces of ore, and give the mail
        // requests something to collect.
        var parcels = Enumerable.Repeat(new PackItem(Ore, count: 2), Parcels);
        Mailbox.Send(server.Characters.Find(name)!, MailType.EVENT_REWARD, "Mail_Gift", parcels);
    }

    /// <summary>Every piece of ore has to be somewhere: in a bag, on sale, waiting to be collected, or made into an ingot.</summary>
    static int OreIn(PracticeServer server) =>
        server.State<Market>().Listings.Sum(listing => OreOf(listing.Item))
        + Names.Select(name => server.Characters.Find(name)!).Sum(player =>
            player.Bags.Sum(bag => bag.items.Sum(OreOf))
            + player.State<Mailbox>().Mails.SelectMany(mail => mail.items).Sum(OreOf)
            + player.State<TradeBook>().Settlements.Where(entry => entry.type != ExchangeOutcome.SOLD).Sum(entry => OreOf(entry.item))
            + player.State<Workbench>().Slots.Where(slot => slot.craft_id == IngotRecipe).Sum(slot => slot.count * OreInIngot));

    /// <summary>
    /// Two ingots count as six pieces of ore; no item, or any other item, counts as none.
    /// </summary>
    static int OreOf(TItem? item) => item?.data_id switch { Ore => item.count, Ingot => item.count * OreInIngot, _ => 0 };

    /// <summary>
    /// Mails without a title are left out, as several of them would look like duplicates to the
    /// caller.
    /// </summary>
    static List<string> LettersIn(PracticeServer server) =>
        [.. Names.SelectMany(name => server.Characters.Find(name)!.State<Mailbox>().Mails).Select(mail => mail.title).Where(title => title != "")];

    /// <summary>Opens the save as the next server would, and fails if it had to be mended.</summary>
    T Read<T>(Func<PracticeServer, T> read)
    {
        List<string> log = [];
        using var server = new PracticeServer(new() { SaveFile = SaveFile, IsDrivenByHand = true, HasMonsters = false, Log = log.Add });
        // A save that was set aside or replaced by an older one shows only in the log, so the log
        // is searched for it.
        Assert.DoesNotContain(log, line => line.Contains("aside") || line.Contains("save before"));
        using var data = server.Data.Enter();
        // Both the data and the server are let go on return, so the delegate has to hand back
        // finished values, not a query still to be run.
        return read(server);
    }

    /// <returns>When it was killed.</returns>
    long PlayUntilKilled(double seconds)
    {
        // This has to happen before the process starts, as both use the same save. First throws if
        // a bag holds no ore at all.
        oreHeld = Read(server => Names.ToDictionary(name => name, name =>
            server.Characters.Find(name)!.Bag(ItemIDs.GAME_BAG)!.items.First(item => item.data_id == Ore).id));
        // The clients are built with this server, but are given the port of the other process to
        // play on.
        using var here = new PracticeServer(new() { Key = Client.KEY, HasMonsters = false });
        using var killed = Process.Start(new ProcessStartInfo(
            Path.Combine(AppContext.BaseDirectory, "Orvane"), ["server", "--data", folder.FullName, "--no-bots"])
        {
            RedirectStandardOutput = true,
        })!;
        try
        {
            int port = 0;
            // The port is known only from what the process prints. If its output ends first,
            // ReadLine gives null and the loop stops.
            while (port == 0 && killed.StandardOutput.ReadLine() is { } line)
            {
                if (GameAddress().Match(line) is { Success: true } match)
                    port = int.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture);
            }
            var clients = Names.Select(name => new ScriptedClient(here, name, port)).ToArray();
            Array.ForEach(clients, client => client.LogIn());
            for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < seconds;)
            {
                Act(clients[0], clients[1]);
                // The two swap roles after every deed, so both send, sell and buy.
                Array.Reverse(clients);
            }
        }
        finally
        {
            // The kill is the point of the test, and in the finally block it also ends the process
            // when a request fails. Waiting for the exit keeps the next Read from opening the save
            // too early.
            killed.Kill();
            killed.WaitForExit();
        }
        return Stopwatch.GetTimestamp();
    }

    void Act(ScriptedClient client, ScriptedClient other)
    {
        // One deed in four is a letter, the other six kinds share the rest evenly. Apart from the
        // letter, no status is looked at: a refused request is as good as any, since only the
        // totals are judged.
        switch (random.Next(8))
        {
            case 0 or 1:
                string title = $"Letter {++written}";
                if (client.Request<SendMail.Result>(new SendMail { name = other.Account, title = title }).status == StatusCode.SUCCESS)
                    letters[title] = Stopwatch.GetTimestamp();
                break;
            case 2:
                if (client.Request<GetMailbox.Result>(new GetMailbox()).player_mails.Find(mail => mail.items.Count > 0) is { } parcel)
                    client.Request<ReadMail.Result>(new ReadMail { read_mail = { new() { id = parcel.id, type = (int)MailBoxType.PLAYER } } });
                break;
            case 3:
                TCraftMaterial[] materials = [new() { item_data_id = Ore }, new() { index = 1, item_data_id = Logs }];
                // One to three ingots at a time, so three to nine pieces of ore leave the bag for
                // the workbench.
                var craft = new StartCraft { craft_id = IngotRecipe, count = random.Next(1, 4) };
                craft.materials.AddRange(materials);
                client.Request<StartCraft.Result>(craft);
                break;
            case 4:
                client.Request<GetCraftReward.Result>(new GetCraftReward { slot_id = random.Next(3), direct = true });
                break;
            case 5:
                client.Request<ExchangeSell.Result>(new ExchangeSell
                {
                    item_id = oreHeld[client.Account], item_data_id = Ore, amt = random.Next(1, 8), price = random.Next(10, 90),
                    bag_id = ItemIDs.GAME_BAG,
                });
                break;
            case 6:
                // The client buys up to three of the other's offers, each in its full amount,
                // which moves ore between the players.
                foreach (var offer in other.Request<ExchangeMySaleProducts.Result>(new ExchangeMySaleProducts { count = 3 }).sale_products)
                    client.Request<ExchangePurchase.Result>(new ExchangePurchase
                    {
                        player_id = offer.player_id, exchange_id = offer.exchange_id, item_id = offer.item!.id, amt = offer.item.count,
                    });
                break;
            case 7:
                var settle = new ExchangeSettle();
                settle.settlement_ids.AddRange(client.Request<ExchangeSettlements.Result>(new ExchangeSettlements { count = 30 })
                    .settlements.Select(entry => entry.settlement_id));
                client.Request<ExchangeSettle.Result>(settle);
                break;
        }
    }

    /// <summary>
    /// The greedy middle makes the group take the digits after the last colon: "game host:4100"
    /// gives 4100.
    /// </summary>
    [GeneratedRegex(@"^game .*:(\d+)")]
    private static partial Regex GameAddress();
}
