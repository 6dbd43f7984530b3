namespace Orvane;

/// <summary>How every counter asks for a repair.</summary>
static class RepairRequests
{
    /// <param name="sound">Plays when it is done.</param>
    public static void AskForRepair(this Popup_NPCBase counter, RepairItem request, string sound, Action onRepaired) =>
        Requests.Ask(counter, request, reply =>
        {
            var shell = MyGameManager.Get();
            if (shell.HandleCommonStatus(reply.status))
            {
                shell.PlaySE(sound);
                onRepaired();
            }
            else if (reply.status == StatusCode.NOT_ENOUGH_GAME_MONEY)
            {
                shell.PlaySE("ui_button_denied");
            }
        }, AskOptions.AnyStatus);
}
