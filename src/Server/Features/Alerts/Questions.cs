namespace Orvane.Practice;

/// <summary>Alerts that wait for the player's answer. Each is answered once, and only during the login that asked it.</summary>
static class Questions
{
    public enum Kind { Notice, Question, Passing, Input }

    /// <param name="alert">Of the type YES_NO, MINI_ALERT or INPUT. A YES_NO that is declined is never answered.</param>
    public static void AskQuestion(this Player player, Alert alert, Action<AlertResult> onAnswer)
    {
        alert.id = player.Server.NextID();
        player.Transient<OpenQuestions>().ByID[alert.id] = onAnswer;
        player.Send(alert);
    }

    [Handles]
    static void TakeAnswer(Player player, AlertResult answer)
    {
        if (player.Transient<OpenQuestions>().ByID.Remove(answer.id, out var onAnswer))
            onAnswer(answer);
    }

    [TesterCommand("alert", "Shows an alert of the server's: notice, question, passing or input. Your answer is said back.")]
    static string Show(Player player, Kind kind)
    {
        var alert = kind switch
        {
            Kind.Question => new Alert { type = AlertType.YES_NO, text = "Is the weather fine?" },
            Kind.Passing => new Alert { type = AlertType.MINI_ALERT, text = "Is the weather fine?" },
            Kind.Input => new Alert { type = AlertType.INPUT, text = "What is the password?", args = { "The gate" } },
            _ => new Alert { type = AlertType.NORMAL, text = "This is a notice." },
        };
        if (kind == Kind.Notice)
            player.Send(alert);
        else
            player.AskQuestion(alert, SayBack);
        return "Sent.";

        void SayBack(AlertResult answer) =>
            player.Send(new Toast { text = $"You answered: {answer.args.FirstOrDefault() ?? (answer.result ? "yes" : "no")}" });
    }

    sealed class OpenQuestions
    {
        public Dictionary<long, Action<AlertResult>> ByID { get; } = [];
    }
}
