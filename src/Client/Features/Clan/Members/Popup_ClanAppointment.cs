/*
 * Offers the clan's roles for one member and sends the chosen one. Initialize ties each button to
 * a role; the master's role asks for confirmation first, the others go straight to OnAppointRole,
 * whose reply updates the parent's member list and closes the popup.
 */
namespace Orvane;

/// <summary>The roles that the master can give one member.</summary>
public sealed class Popup_ClanAppointment : ClanPopup
{
    /// <summary>In the order of <see cref="ClanRole.All"/>.</summary>
    readonly List<Button> roles = [];

    long _playerID;
    Popup_Clan? _parent;

    public void Initialize(Popup_Clan? parent, long playerID)
    {
        _parent = parent;
        _playerID = playerID;
        // Zip stops at the shorter list, so a role without a button is left out.
        foreach (var (role, button) in ClanRole.All.Zip(roles))
        {
            button.Text = ClanTexts.Role(role);
            button.Click = role == ClanRole.MASTER ? OnAppointMaster : () => OnAppointRole(role);
        }
    }

    public void OnAppointMaster() =>
        Shell.ShowQuestionOnTop("Clan_Entrust_Master_F".L(MyPlayer.Get()?.gs_name), () => OnAppointRole(ClanRole.MASTER))
            .SetDeed("Clan_HandOver", isFinal: true);

    public void OnAppointRole(int clanRole)
    {
        PlayClick();
        if (_playerID <= 0)
            return;
        Ask(new SetClanRole { playerID = _playerID, role = clanRole }, reply =>
        {
            // The clan window may have closed while the request was under way.
            if (_parent is { IsOpen: true })
                _parent.pageMember.RefreshMemberRole(reply.infos);
            Hide();
        });
    }
}
