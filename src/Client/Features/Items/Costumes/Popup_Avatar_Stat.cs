/*
 * Lists the summed costume bonuses, one line per stat with names chosen for the player's job, or a
 * fixed text when there are none or no player.
 */
namespace Orvane;

/// <summary>All that the player's costumes add to the stats.</summary>
[Unused]
public sealed class Popup_Avatar_Stat : UIPopup
{
    readonly Label txtTotalStat = null!;

    public override void Refresh()
    {
        int job = MyPlayer.Get()?.GetJob() ?? Job.NONE;
        txtTotalStat.Text = MyPlayer.Get()?.GetAvatarOptions() is { Count: > 0 } bonuses
            ? string.Join('\n', bonuses.Select(bonus => $"{ResourceOption.GetName(bonus.Key, job)}  + {bonus.Value}"))
            : "AvatarStat_None".L();
    }
}
