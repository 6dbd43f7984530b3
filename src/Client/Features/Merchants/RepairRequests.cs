namespace Orvane;

/// <summary>How every counter asks for a repair.</summary>
static class RepairRequests
{
    /// <param name="sound">Plays when it is done.</param>
    public static void AskForRepair(this Popup_NPCBase counter, RepairItem request, string sound, Action onRepaired) =>
        Requests.Ask(counter, request, reply =>
        {
            if (Shell.HandleCommonStatus(reply.status))
            {
                Shell.PlaySE(sound);
                onRepaired();
            }
            else if (reply.status == StatusCode.NOT_ENOUGH_GAME_MONEY)
            {
                Shell.PlaySE("ui_button_denied");
            }
        }, AskOptions.AnyStatus);
}
