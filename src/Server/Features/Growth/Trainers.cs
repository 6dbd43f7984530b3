using System.Globalization;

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

    public static bool IsTrainer(Resident person) => Lessons.ContainsKey(person.Kind.startScript ?? "");

    /// <summary>Asks whether the player wants the job, or says why they cannot have it.</summary>
    public static void Offer(Player player, Resident trainer)
    {
        if (ObjectionTo(player) is { } objection)
        {
            player.Send(new Toast { text = objection });
            return;
        }

        var (job, weaponID) = Lessons[trainer.Kind.startScript!];
        var question = new Alert { type = AlertType.YES_NO, text = player.Translate($"Trainer_Offer_{job}") };
        player.AskQuestion(question, answer =>
        {
            if (!answer.result || !player.IsOn(trainer.Field) || player.IsDead || ObjectionTo(player) != null)
                return;
            player.SetJob(job);
            new Exchange(player).Give(weaponID, 1).MailOverflow().Commit();
            player.Send(new Toast { text = player.Translate("Trainer_Welcome") });
        });
    }

    static string? ObjectionTo(Player player) =>
        player.Character.Public.job != Job.NOVICE ? player.Translate("Trainer_HasJob")
        : player.Level < LowestLevel
            ? string.Format(CultureInfo.InvariantCulture, player.Translate("Trainer_TooEarly_F"), LowestLevel)
        : null;
}
