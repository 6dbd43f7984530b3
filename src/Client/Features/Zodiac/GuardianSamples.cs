/*
 * Sets up previews of the guardians' screens without a server: Prepare logs in a made-up player
 * and registers a canned answer, then Fill opens the screen through its usual entry point. The
 * bird sample builds on the first one and goes on to select a guardian.
 */
namespace Orvane;

/// <summary>The guardians' screen for a player who has woken two.</summary>
class Popup_UpgradeZodiacSample : Sample<Popup_UpgradeZodiac>
{
    public override void Prepare()
    {
        SamplePlayer.LogIn(login =>
        {
            login.player!.@public!.level = 99;
            // Matches the levels in the answer below, 2 + 1.
            login.player.@public.total_zodiac_level = 3;
            login.player.currency!.exp_token = 17;
        });
        Answer((GetPlayerZodiac _) =>
        {
            var reply = new GetPlayerZodiac.Result { pure_hp = 1080, pure_mp = 90 };
            reply.zodiacs.AddRange(
            [
                new()
                {
                    // The detail panel adds both counts, so it shows 14 + 6 = 20 upgrades for this
                    // guardian.
                    zodiac_id = (int)Zodiac.Type.RED_BIRD, level = 2, hp_upgraded_count = 14, hp_used_exp_token_count = 14,
                    mp_upgraded_count = 6, mp_used_exp_token_count = 6,
                },
                new() { zodiac_id = (int)Zodiac.Type.BLUE_DRAGON, level = 1, opened_index = 1, hp_upgraded_count = 7 },
            ]);
            return reply;
        });
    }

    protected override void Fill(Popup_UpgradeZodiac screen) => screen.Initialize();
}

sealed class Popup_UpgradeZodiac_BirdSample : Popup_UpgradeZodiacSample
{
    protected override void Fill(Popup_UpgradeZodiac screen)
    {
        base.Fill(screen);
        MyPlayer.Get()!.UpdateZodiac(new() { zodiac_id = 1 });
        // For a guardian that the player lacks, OnSelect would also open the question whether to
        // wake it.
        screen.OnSelect(Zodiac.Type.RED_BIRD);
    }
}

sealed class Result_ZodiacLevelUpSample : SceneSample<Result_ZodiacLevelUp>
{
    /// <summary>
    /// Play gets its numbers directly, so this scene needs no login or answer.
    /// </summary>
    protected override void Fill(Result_ZodiacLevelUp show) =>
        show.Play(new Result_ZodiacLevelUp.Data { zodiac = 3, totalLevel = 99, pureHP = 2510, pureMP = 350 });
}
