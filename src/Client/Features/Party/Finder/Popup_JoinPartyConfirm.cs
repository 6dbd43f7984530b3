/*
 * Shows one party in detail and sends the request to join it. Initialize hands over the party and
 * the finder behind it, then Refresh draws them; after an answer the window closes itself.
 */
namespace Orvane;

/// <summary>Shows who is in a party, and asks its master to be let in.</summary>
public sealed class Popup_JoinPartyConfirm : UIPopup
{
    readonly Label txtName = null!, txtLevel = null!, txtNext = null!;
    readonly Button btJoin = null!;
    readonly PartyMemberIcons hBox = null!;
    /// <summary>
    /// Empty rather than null, so that Refresh can run before Initialize.
    /// </summary>
    TParty _tparty = new();
    Popup_JoinParty? parent;

    public void Initialize(TParty tparty, Popup_JoinParty? parent)
    {
        _tparty = tparty;
        this.parent = parent;
        Refresh();
    }

    public override void Refresh()
    {
        txtName.Text = $"{_tparty.name} ({_tparty.players.Count}/{Constants.MAX_PARTY_PLAYER_COUNT})";
        txtLevel.Text = "Popup_JoinParty_MinLevel_F".L(_tparty.min_level);
        hBox.Show(_tparty);
        // The next line reads this back, so a disabled button comes with the reason that the party
        // is full.
        btJoin.Interactable = _tparty.players.Count < Constants.MAX_PARTY_PLAYER_COUNT;
        txtNext.Text = btJoin.Interactable ? "Popup_JoinPartyConfirm_Desc".L() : StatusCode.L(StatusCode.PARTY_FULL);
    }

    public void OnJoinParty()
    {
        PlayClick();
        JoinParty(_tparty.id, null);
    }

    public void JoinParty(long id, string? secret)
    {
        if (!PartyRule.CheckJob())
            return;
        Ask(new PartyJoin { partyID = id, secret = secret ?? "" }, _ =>
        {
            // The finder may have been closed while the answer was on its way, so only an open one
            // searches again.
            if (parent is { IsOpen: true })
                parent.RequestPartySearch();
            MyPlayer.Get()?.RequestParty(_tparty);
            Hide();
        }, AskOptions.ShowSuccess);
    }
}
