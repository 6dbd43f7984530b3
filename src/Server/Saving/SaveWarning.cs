namespace Orvane.Practice;

/// <summary>Tells each player once in a login that nothing can be saved at present.</summary>
sealed class SaveWarning
{
    bool isGiven;

    public static void Give(PracticeServer server)
    {
        foreach (var player in server.World.Players.Where(player => player.HasLoaded && !player.Session.IsBot))
        {
            var warning = player.Transient<SaveWarning>();
            if (!warning.isGiven)
                player.Send(new Alert { type = AlertType.NORMAL, text = player.Translate("Save_Failing") });
            warning.isGiven = true;
        }
    }
}
