/*
 * Shows the player as single, engaged or married and offers what that state permits. The page
 * keeps no copy of the marriage: Marriage and IsMarried read it anew from MyPlayer at each use, in
 * Refresh as well as in the button handlers. Refresh paints the whole page through RefreshPartner
 * and RefreshState, and runs again when the marriage changes.
 */
namespace Orvane;

/// <summary>The page of one's own profile that shows the couple.</summary>
public sealed class Popup_PlayerInfo_Marriage : EventBehaviour
{
    readonly CharacterFigure previewMe = null!, previewPartner = null!;
    readonly Label txtMyName = null!, txtPartnerName = null!, txtState = null!, txtMarriedAt = null!;
    readonly Label txtMessage_Mine = null!, txtMessage_Partner = null!;
    readonly Image imgBackGround = null!, imgArch = null!;
    readonly SceneObject fakePartnerInfo = null!, imgHeart = null!, imgLockMessage_Mine = null!, imgLockMessage_Partner = null!;
    readonly Button btBuyCoupleRing = null!, btExplainWedding = null!, btCancelEngagement = null!, btEditMessage_Mine = null!;

    /// <summary>Null for a single player.</summary>
    static TMarriage? Marriage =>
        MyPlayer.Get()?.gs_tMarriage is { } marriage && !MaritalState.IsSingle(marriage.marital_state) ? marriage : null;

    /// <summary>
    /// A single player gives null here, which does not equal MARRIED. So true implies that Marriage
    /// is not null, and the uses of Marriage! rely on that.
    /// </summary>
    static bool IsMarried => Marriage?.marital_state == MaritalState.MARRIED;

    [OnEvent(GameEventType.MY_MARRIAGE_UPDATED)]
    public override void Refresh()
    {
        // An inactive page or a missing player leaves the labels as they were.
        if (!IsActive || MyPlayer.Get()?.gs_tplayer is not { } me)
            return;
        previewMe.Show(me);
        txtMyName.Text = me.@public?.name ?? "";
        RefreshPartner(Marriage?.partner?.partner);
        RefreshState();

        txtMessage_Mine.Text = IsMarried ? Marriage!.message_player : "";
        txtMessage_Partner.Text = IsMarried ? Marriage!.message_partner : "";
        btEditMessage_Mine.SetActive(IsMarried);
        imgLockMessage_Mine.SetActive(!IsMarried);
        imgLockMessage_Partner.SetActive(!IsMarried);
        btBuyCoupleRing.SetActive(Marriage == null);
        btExplainWedding.SetActive(Marriage != null && !IsMarried);
        // Together with the next line this gives three cases: single shows the button greyed,
        // engaged shows it ready, married hides it.
        btCancelEngagement.SetActive(!IsMarried);
        btCancelEngagement.Interactable = Marriage != null;
    }

    public void OnBuyCoupleRing()
    {
        Object.GetInParents<Popup_PlayerInfo>()?.Hide();
        Popup_CashShop.Show(GameData.MARRIAGE.COUPLE_RING_SHOP_ITEM_ID);
    }

    public void OnShowWeddingExplain() => Shell.ShowAlert(Popup_Alert.Type.OK, "Popup_Alert_ExplainWedding".L());

    public void OnCancelEngagement()
    {
        if (Marriage != null)
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Popup_Alert_CancelEngagement".L(), Cancel)
                .SetDeed("Popup_PlayerInfo_Marriage_Cancel", isFinal: true);

        // Refresh runs after success and failure alike, so the page ends up showing the current
        // record either way.
        void Cancel() => Ask(new CancelEngagement(), _ => Refresh(), onFailed: Refresh);
    }

    public void OnChangeMessage()
    {
        Shell.PlayClick();
        if (!IsMarried)
            return;
        Popup_InputField.AskForWords(
            "Popup_InputField_Header_My_Marriage_Message".L(), "Popup_InputField_PlaceHolder_My_Marriage_Message".L(),
            Marriage!.message_player, Constants.MAX_LENGTH_MARRIAGE_MESSAGE, "UI_Banned_Keyword".L(), text =>
            {
                // The input dialog can outlive this page, so the label is written only if it still
                // exists. It takes the new text at once, without waiting for a reply to the
                // packet.
                txtMessage_Mine.OrNull()?.Text = text;
                WorldClient.Get().SendPacket(new ChangeMessage { msg = text });
            });
    }

    void RefreshPartner(TPlayer? partner)
    {
        // The placeholder and the partner's figure exclude each other; a record without a partner
        // shows the placeholder too.
        fakePartnerInfo.SetActive(partner == null);
        previewPartner.SetActive(partner != null);
        txtPartnerName.Text = partner?.@public?.name ?? "Popup_PlayerInfo_Marriage_Nobody".L();
        txtPartnerName.Ink = partner == null ? "quiet" : "text";
        if (partner != null)
            previewPartner.Show(partner);
    }

    void RefreshState()
    {
        // A single player has no ring, so id 0 is looked up. The arch of that grade still appears,
        // but grey.
        int grade = GameData.MARRIAGE.GetMarriageGradeByCoupleRing(Marriage?.ring_data_id ?? 0);
        imgBackGround.Ink = Marriage == null ? "inset" : WeddingGrade.GroundOf(grade);
        imgArch.Sprite = WeddingGrade.ArchOf(grade);
        imgArch.Grey = Marriage == null;
        imgHeart.SetActive(Marriage != null);
        txtState.SetActive(Marriage != null);
        // These are the texts for the engaged and the single; a marriage overwrites both below.
        txtState.Text = "Popup_PlayerInfo_Marriage_BeEngaged".L();
        txtMarriedAt.Text = Marriage == null ? "Popup_PlayerInfo_Marriage_Single".L() : "Popup_Engagement_Info".L();
        if (!IsMarried)
            return;

        var wedding = GameTimeUtility.FromSeconds(Marriage!.married_at);
        // Days counts whole days, so a wedding 36 hours ago shows 1.
        txtState.Text = "UI_Time_Days_F".L(GameTimeUtility.SpanToNowSeconds(Marriage.married_at, noNegative: true).Days);
        txtMarriedAt.Text = "Popup_PlayerInfo_Marriage_Since_F".L(
            $"{NotationRule.DateTimeNotation(wedding)} {"UI_Time_Hour_F".L(wedding.Hour)}");
    }
}
