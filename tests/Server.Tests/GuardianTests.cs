/*
 * Checks the guardians that a player wakes and raises with tokens: what they give, what is
 * refused, and how surplus experience becomes tokens. The constructor lets Ann enter, so each test
 * starts with a player of its own. Chat commands bring her to the needed stage, requests do what
 * is tested, and the helpers at the end read her record on the server.
 */
using Orvane.Formats;
using Orvane.Practice;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class GuardianTests : ServerTest
{
    /// <summary>
    /// Requests carry the guardian as a plain number, hence the casts.
    /// </summary>
    const int RedBird = (int)Zodiac.Type.RED_BIRD, Tiger = (int)Zodiac.Type.WHITE_TIGER, WingsOfFire = 5101;

    readonly ScriptedClient ann;

    public GuardianTests() => ann = Enter("Ann");

    [Fact]
    public void AGuardianGrowsByTokensAndGivesHPAndItsSkill()
    {
        Command("//guardian");
        // These figures stay as they are only while the server replaces the stats object instead
        // of writing into it.
        var before = Me().stats!;
        Assert.Equal(SUCCESS, StatusOf(ann, new UnlockZodiac { zodiacID = RedBird }));
        for (int gift = 0; gift < 5; gift++)
            Assert.Equal(SUCCESS, StatusOf(ann, Gift(gift < 4 ? Stat.ADD_HP : Stat.ADD_MP)));

        var own = ann.Request<GetPlayerZodiac.Result>(new GetPlayerZodiac());
        Assert.True(own.zodiacs.Single() is
        {
            level: 1, opened_index: 0, hp_upgraded_count: 4, hp_used_exp_token_count: 4, mp_upgraded_count: 1,
        });
        Assert.Equal((240, 10), (own.pure_hp, own.pure_mp));
        Assert.Equal((before.pure_hp + 240, before.pure_mp + 10), (Me().stats!.pure_hp, Me().stats!.pure_mp));
        // The command gives 50 tokens and the five gifts take one each, which leaves 45.
        Assert.Equal((45, 1), (Me().currency!.exp_token, Me().@public!.total_zodiac_level));
        Assert.Equal(1, Server.With("Ann", player => player.FindSkill(WingsOfFire)?.level));

        Command("//guardian bird 3");
        Assert.Equal(2, Server.With("Ann", player => player.FindSkill(WingsOfFire)?.level));
        // The Tiger can wake now that the bird has reached level 3; beside a bird of level 1 it is
        // refused.
        Assert.Equal(SUCCESS, StatusOf(ann, new UnlockZodiac { zodiacID = Tiger }));
        Assert.Equal(SUCCESS, StatusOf(ann, new UpgradeZodiacStat { zodiacID = Tiger, statType = (int)Stat.ADD_HP }));
        Assert.Equal(93, Me().currency!.exp_token);
    }

    [Theory]
    [InlineData("wake one too early", GuardianStatus.TooYoung)]
    [InlineData("wake the dragon that has no place", BAD_REQUEST)]
    [InlineData("wake one twice", ALREADY_DONE)]
    [InlineData("wake a second too soon", GuardianStatus.RaiseOthersFirst)]
    [InlineData("raise one that sleeps", GuardianStatus.Asleep)]
    [InlineData("raise its strength", BAD_REQUEST)]
    [InlineData("raise it without tokens", NOT_ENOUGH_EXP_TOKEN)]
    public void WhatMayNotBeDoneIsRefusedAndChangesNothing(string attempt, int refusal)
    {
        // Except when waking too early, the bird is already awake at level 1, so the attempt meets
        // the intended refusal and not an earlier one.
        if (attempt != "wake one too early")
        {
            Command("//guardian bird 1");
            if (attempt == "raise it without tokens")
                Server.With("Ann", player => player.Record.currency!.exp_token = 0);
        }
        string before = Everything();

        Assert.Equal(refusal, StatusOf(ann, attempt switch
        {
            "wake one too early" or "wake one twice" => new UnlockZodiac { zodiacID = RedBird },
            "wake the dragon that has no place" => new UnlockZodiac { zodiacID = (int)Zodiac.Type.YELLOW_DRAGON },
            "wake a second too soon" => new UnlockZodiac { zodiacID = Tiger },
            "raise one that sleeps" => new UpgradeZodiacStat { zodiacID = Tiger, statType = (int)Stat.ADD_HP },
            "raise its strength" => Gift(Stat.STR),
            _ => Gift(Stat.ADD_HP),
        }));
        Assert.Equal(before, Everything());
    }

    /// <summary>
    /// With 50 tokens in hand no more are given, and experience stops at 10,000. Once the tokens
    /// are gone, 10,000 + 25,000 = 35,000 buys three tokens at 10,000 each and leaves 5,000.
    /// </summary>
    [Fact]
    public void AtTheHighestLevelExperienceTurnsIntoTokens()
    {
        Command("//guardian");
        Server.With("Ann", player => player.GainExperience(25_000));

        Assert.Equal((50, 0), (Me().currency!.exp_token, Me().@private!.exp - 10_000));
        Server.With("Ann", player => player.Record.currency!.exp_token = 0);
        Server.With("Ann", player => player.GainExperience(25_000));
        Assert.Equal((3, 5_000), (Me().currency!.exp_token, Me().@private!.exp));
    }

    static UpgradeZodiacStat Gift(Stat stat) => new() { zodiacID = RedBird, statType = (int)stat };

    void Command(string line) => Server.Command("Ann", line);

    TPlayer Me() => Server.With("Ann", player => player.Record);

    /// <summary>
    /// Guardians are kept beside the record, so they are encoded separately. Without them a refused
    /// request that still altered a guardian would go unnoticed.
    /// </summary>
    string Everything() => Server.With("Ann", player => Convert.ToHexString(WireCodec.Encode(player.Record))
        + string.Join(' ', player.State<Guardians>().Awake.Select(one => Convert.ToHexString(WireCodec.Encode(one)))));
}
