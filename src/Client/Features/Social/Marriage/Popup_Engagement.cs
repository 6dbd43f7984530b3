/*
 * Announces an engagement with both names and figures. Show replaces a window that is already
 * open, and Initialize reads the figures from the current player's marriage, which therefore has
 * to be stored beforehand.
 */
namespace Orvane;

/// <summary>Celebrates an accepted proposal.</summary>
public sealed class Popup_Engagement : UIPopup
{
    readonly Label txtProposerName = null!, txtAssenterName = null!;
    readonly CharacterFigure imgPreviewProposer = null!, imgPreviewTarget = null!;
    /// <summary>
    /// Read once, when the window is created. If the player was typing then, OnFrame ignores the
    /// keys, so that a keystroke meant for the text does not close the window.
    /// </summary>
    readonly bool interruptsTyping = Focus.IsTyping;

    public override PopupKind Kind => PopupKind.Unsolicited;

    public static void Show(string proposer, string partner) =>
        Shell.Reopen<Popup_Engagement>().Initialize(proposer, partner);

    public void Initialize(string proposerName, string assenterName)
    {
        txtProposerName.Text = proposerName;
        txtAssenterName.Text = assenterName;
        // Without a marriage, or in a single state, the names stand but no figures are drawn.
        if (MyPlayer.Get() is not { gs_tplayer: { } me, gs_tMarriage: { partner.partner: { } partner } marriage }
            || MaritalState.IsSingle(marriage.marital_state))
            return;
        // With PROPOSE the player stands as proposer and the partner as target, and with
        // BE_PROPOSED the other way round.
        imgPreviewProposer.Show(marriage.propose_type == ProposeType.PROPOSE ? me : partner);
        imgPreviewTarget.Show(marriage.propose_type == ProposeType.BE_PROPOSED ? me : partner);
    }

    // The key that has proposed or accepted closes the news too.
    protected override void OnFrame()
    {
        if (!interruptsTyping)
            TalkKeys.Run(this, [], OnOK);
    }
}
