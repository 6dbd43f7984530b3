namespace Orvane.Practice;

/// <summary>The people who take a novice into their job, with its first weapon for a welcome.</summary>
static class Trainers
{
    public const int LowestLevel = 5;

    /// <summary>By the trainer's script.</summary>
    static readonly Dictionary<string, (int Job, long WeaponID)> Lessons = new()
    {
        ["train_warrior"] = (Job.WARRIOR, 10001),
        ["train_thief"] = (Job.THIEF, 10002),
        ["train_magician"] = (Job.MAGICIAN, 10003),
        ["train_shaman"] = (Job.SHAMAN, 10004),
    };

    [OnTalk]
    static void Offer(Talk talk, Player player)
    {
        if (Lessons.TryGetValue(talk.Script, out var lesson))
            talk.Offer(new(
                player.Translate(player.Character.Public.job == lesson.Job ? "Talk_Rise" : "Talk_Train"),
                () => Ask(talk, lesson.Job, lesson.WeaponID)));
    }

    /// <summary>Asks whether the player wants the job, or says why they cannot have it.</summary>
    static void Ask(Talk talk, int job, long weaponID)
    {
        var player = talk.Player;
        if (player.Character.Public.job == job)
        {
            OfferNextRank(talk);
            return;
        }
        if (ObjectionTo(player) is { } objection)
        {
            talk.Say(objection);
            return;
        }
        // The last answer comes up where the client had its "Go on", and whoever taps on there has not decided.
        talk.Ask(player.Translate($"Trainer_Offer_{job}"),
            new($"*{player.Translate("Talk_Train_Yes")}", Teach), new(player.Translate("Popup_NPCSay_Selection_Reject")));

        void Teach()
        {
            if (ObjectionTo(player) != null)
                return;
            player.SetJob(job);
            new Exchange(player).Give(weaponID, 1).MailOverflow().Commit();
            talk.Say(player.Translate("Trainer_Welcome"));
        }
    }

    /// <summary>Names the next rank to whoever has the pure HP and MP for it.</summary>
    static void OfferNextRank(Talk talk)
    {
        var player = talk.Player;
        int job = player.Character.Public.job;
        int next = player.Character.Public.jobLevel + 1;
        if (GameData.JOB.JOB_NAMES[job].ElementAtOrDefault(next) is not { } rank)
        {
            talk.Say(player.Translate("Trainer_Highest"));
            return;
        }

        int hp = GameData.JOB.GetHPNeededForUpgrade(job, next), mp = GameData.JOB.GetMPNeededForUpgrade(job, next);
        if (HasGrown())
            talk.Ask(player.Translate("Trainer_Rise_F", rank), new Choice(player.Translate("Popup_NPCSay_Selection_Reject")),
                new(player.Translate("Trainer_Rise_Yes"), Rise));
        else
            talk.Say(player.Translate("Trainer_NotYet_F", hp, mp));

        bool HasGrown() => player.Record.stats is { } stats && stats.pure_hp >= hp && stats.pure_mp >= mp;

        void Rise()
        {
            if (player.Character.Public.jobLevel + 1 != next || !HasGrown())
                return;
            player.SetJob(job, next);
            talk.Say(player.Translate("Trainer_Risen_F", rank));
        }
    }

    static string? ObjectionTo(Player player) =>
        player.Character.Public.job != Job.NOVICE ? player.Translate("Trainer_HasJob")
        : player.Level < LowestLevel ? player.Translate("Trainer_TooEarly_F", LowestLevel)
        : null;
}
