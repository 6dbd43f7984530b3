/*
 * Tests achievements and collections through Ada's client and the server behind it. Most cases
 * follow one path: a helper such as Slay, After or Once brings the player into a state and hands
 * back a request, which the test then sends. The remaining tests check the mailed milestone, the
 * turn of days and weeks, and the counting of time. All of them share the inherited server and
 * client, so the order of commands and passing time matters.
 */
using static Orvane.AchievementState;
using static Orvane.Wire.StatusCode;
using ClaimKind = Orvane.Wire.GetAchievementRewardAll.AchievementType;

namespace Orvane.Tests;

/// <summary>Achievements and collections.</summary>
public sealed class AchievementTests() : ItemHolderTest(Meadow)
{
    const int Daily = 101, Stay = 102, Weekly = 151, Title = 501, Wayfarer = 908121;
    const int Leader = 100, FirstHunt = 101, SecondHunt = 102, IronSword = 914101, Milestone = 1;
    /// <summary>
    /// Early answers any unmet condition, even a second claim of everything at once, when nothing
    /// is left to claim. Twice answers a single reward that is claimed again.
    /// </summary>
    const int Early = NOT_ENOUGH_REWARD_CONDITION, Twice = ALREADY_GOT_REWARD;

    /// <summary>
    /// Holds the expected status and a function that prepares the player and returns the request to
    /// be refused. The function runs inside the test, since preparing needs that test's own server.
    /// </summary>
    static readonly Dictionary<string, (int, Func<AchievementTests, IExtensible>)> refusals = new()
    {
        ["an unknown achievement"] = (NOT_FOUND_GAME_DATA, _ => Claim(-1)),
        ["a task one kill early"] = (Early, test => test.Slay(19, Claim(Daily))),
        ["a task twice"] = (Twice, test => test.Once($"//achieve {Daily}", Claim(Daily))),
        ["all tasks twice"] = (Early, test => test.Once($"//achieve {Daily}", ClaimAll(ClaimKind.DAILY))),
        ["yesterday's task"] = (Early, test => test.After(Claim(Daily), $"//achieve {Daily}", "//clock day")),
        ["a package's mission without the package"] = (Early, test => test.After(Claim(401), "//achieve 401")),
        ["a daily task as a weekly one"] = (Early, test => test.After(ClaimAll(ClaimKind.WEEKLY), $"//achieve {Daily}")),
        ["a daily task as an event's"] = (Early, test => test.After(ClaimAll(ClaimKind.EVENT, Daily), $"//achieve {Daily}")),
        ["wearing a title before its claim"] =
            (BAD_REQUEST, test => test.After(new SetTitle { titleID = Title }, $"//achieve {Title}")),
        ["a collection early"] = (Early, test => test.Slay(5, Complete(FirstHunt))),
        ["a collection twice"] = (Twice, test => test.Once($"//collect {FirstHunt}", Complete(FirstHunt))),
        ["a second step first"] = (Early, test => test.After(Complete(SecondHunt), $"//collect {SecondHunt}")),
        ["a group before its members"] = (Early, test => test.After(Complete(Leader), $"//collect {Leader}")),
        ["another job's collection"] = (Early, test => test.After(Complete(IronSword), $"//collect {IronSword}")),
        ["a milestone early"] = (Early, _ => new CompleteCollection { collectionRewardID = Milestone }),
        ["a collection and a milestone at once"] =
            (BAD_REQUEST, _ => new CompleteCollection { collectionID = FirstHunt, collectionRewardID = Milestone }),
    };

    public static TheoryData<string> Refusals => [.. refusals.Keys];

    [Theory, MemberData(nameof(Refusals))]
    public void ARefusalChangesNothing(string name)
    {
        var (status, prepare) = refusals[name];
        AssertRefused(status, prepare(this));
    }

    [Fact]
    public void AMilestoneIsMailedOnce()
    {
        // The milestone needs both collections, and the second is open only after the first.
        Once($"//collect {FirstHunt}", Complete(FirstHunt));
        Once($"//collect {SecondHunt}", Complete(SecondHunt));
        var claim = new CompleteCollection { collectionRewardID = Milestone };

        Assert.Equal([SUCCESS, Twice], [StatusOf(claim), StatusOf(claim)]);
        Assert.Single(Server.With("Ada", player => player.State<Mailbox>().Mails),
            mail => mail.mail_type == (int)MailType.COLLECTION_REWARD);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void DaysAndWeeksTurnWhetherOrNotThePlayerIsThere(bool isOnline)
    {
        // The counts below need an early point in the week: the weekly count must outlive one day
        // and be gone after seven.
        Server.Command("Ada", "//clock week");
        Pass(1);
        // The returned request is dropped, so the kills count but nothing is claimed.
        Slay(30, Claim(Daily));
        if (!isOnline)
            ada.Dispose();

        // In the order daily, weekly, title: one day later only the daily count is back at 0. Six
        // days after that the weekly one is too, while the title keeps its 30.
        Assert.Equal([0, 30, 30], CountsAfter(1));
        Assert.Equal([0, 0, 30], CountsAfter(6));

        long[] CountsAfter(int days)
        {
            Pass(1);
            // A single step covers all the days, so the server has to cope with several turns at
            // once.
            Pass(days * TimeSpan.SecondsPerDay, step: days * TimeSpan.SecondsPerDay);
            // A player who is away logs in just to read the counts and leaves again at the end, so
            // the next days also pass without her.
            using var returned = isOnline ? null : Connect("Ada");
            returned?.LogIn();
            return [.. new[] { Daily, Weekly, Title }.Select(id => RecordOf(id, returned).param1)];
        }
    }

    [Fact]
    public void TimeIsCountedQuietlyAndLevelsAreMeasured()
    {
        Pass(590, step: 1);
        Assert.Equal((DOING, 590), (RecordOf(Stay).state, RecordOf(Stay).param1));
        // Progress is not announced second by second; the client learns it by asking.
        Assert.DoesNotContain(Pushed, record => record.id == Stay);

        Server.Command("Ada", "//level 10");
        // Makes 601 seconds in all, which completes the task; exactly one update may report it.
        Pass(11, step: 1);
        Assert.Equal(COMPLETED, RecordOf(Wayfarer).state);
        Assert.Equal(COMPLETED, Assert.Single(Pushed, record => record.id == Stay).state);
    }

    IEnumerable<TAchievement> Pushed => ada.Inbox.OfType<AchievementUpdated>().SelectMany(update => update.achievements);

    static GetAchievementReward Claim(long id) => new() { achievementID = id };

    static CompleteCollection Complete(int id) => new() { collectionID = id };

    static GetAchievementRewardAll ClaimAll(ClaimKind kind, params long[] ids)
    {
        var request = new GetAchievementRewardAll { type = kind };
        request.achievement_ids.AddRange(ids);
        return request;
    }

    /// <summary>
    /// Asks the server afresh, so the record is current even if no update was pushed. Exactly one
    /// record must carry the id.
    /// </summary>
    TAchievement RecordOf(int id, ScriptedClient? client = null) =>
        (client ?? ada).Request<GetAchievements.Result>(new GetAchievements()).achievements.Single(record => record.id == id);

    IExtensible After(IExtensible request, params string[] commands)
    {
        Array.ForEach(commands, command => Server.Command("Ada", command));
        // Gives the server time to act on the commands before the caller sends the request.
        Pass(0.2);
        return request;
    }

    IExtensible Once(string command, IExtensible request)
    {
        Assert.Equal(SUCCESS, StatusOf(After(request, command)));
        // The same request comes back, ready to be sent a second time.
        return request;
    }

    IExtensible Slay(int count, IExtensible request)
    {
        Server.With("Ada", player =>
        {
            var bristler = player.Field.Spawn(ResourceUnit.Get(301)!, player.Position);
            for (int slain = 0; slain < count; slain++)
                player.Report(new Killed(bristler));
            return player.Field.Monsters.Count();
        });
        return request;
    }
}
