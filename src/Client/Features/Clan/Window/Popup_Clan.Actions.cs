/*
 * Carries out what is started from the clan window's banner, from settings and attendance to
 * invitations, edits and leaving. Actions that change the clan end in RequestUpdate, which fetches
 * it anew and redraws the window, so no handler alters the shown clan itself. Leaving hides the
 * window instead. Edits of words and emblem share Change, and the dialogs that wait for an answer
 * are kept in a field for OnClanLost to close.
 */
using System.Collections;
using ProtoBuf;

namespace Orvane;

// What the banner's buttons do.
public sealed partial class Popup_Clan
{
    const int LongestInvitedName = 12;

    /// <summary>The last dialog that the banner opened. It closes with the window when the clan is lost.</summary>
    UIPopup? dialog;

    public void OnSettings()
    {
        PlayClick();
        Shell.ShowPopup<Popup_Clan_Admin>().Initialize(Clan!, this);
    }

    public void OnAttendanceComplete()
    {
        PlayClick();
        Ask(new ClanAttendance(), reply =>
        {
            // Only starts the refresh. The attendance popup opens at once with the numbers of this
            // reply.
            RequestUpdate();
            Shell.ShowPopup<Popup_Clan_Notify>().AttendanceComplete(reply.monthly_attendance);
        });
    }

    /// <summary>
    /// Nothing is sent yet, as Leave is handed to the question as its answer.
    /// </summary>
    public void OnLeaveClan() =>
        dialog = Shell.ShowQuestionOnTop("Alert_Leave_Clan".L(), Leave).SetDeed("Clan_Leave", isFinal: true);

    public void OnInvite() => dialog = Shell.ShowPopup<Popup_Input>().Initialize("Popup_InviteClan_Title".L(), (input, name) =>
    {
        input.Ask(new InviteClan { name = name }, _ =>
        {
            input.Hide();
            Shell.ShowAlert(Popup_Alert.Type.OK, "Clan_Invitation_Sent".L());
            RequestUpdate();
        }, AskOptions.Alert);
        // False keeps the input open while the invitation is under way. The reply above hides it
        // on success, so a refused name can be corrected.
        return false;
    }).SetLimit(LongestInvitedName).SetPlaceholder("Clan_Invitation_Hint".L());

    /// <summary>
    /// Needs a clan, whose present notice is the text to start from. Edit checks the role.
    /// </summary>
    public void OnChangeNotice() => Edit("Popup_InputClanNotice", "InputText_Clan_Notice", Clan!.notice,
        Constants.MAX_CLAN_NOTICE_LENGTH, text => new ChangeClanNotice { text = text });

    public void OnChangeIntroduction() => Edit("Popup_InputClanDesc", "InputText_Clan_Intro", Clan!.desc,
        Constants.MAX_CLAN_DESC_LENGTH, text => new ChangeClanDesc { text = text });

    public void OnChangeClanLogo()
    {
        if (Role < ClanRole.MASTER || Clan is not { } clan)
            return;
        // The clan is captured here, so the emblem goes to the one for which the dialog was
        // opened.
        var mark = Shell.ShowPopup<Popup_ClanEmblem>().Initialize(clan);
        dialog = mark;
        mark.SetCallback((emblem, emblemColor, flag, flagColor) => Change(
            new ChangeClanEmblem
            {
                clan_id = clan.id,
                emblem_id = emblem,
                emblem_color_id = emblemColor,
                flag_id = flag,
                flag_color_id = flagColor,
            }));
    }

    public void OnSeeReward()
    {
        PlayClick();
        Shell.ShowPopup<Popup_Clan_Notify>().SeeReward(Clan!.level);
    }

    public void OnDestroyInfo() => Explain("ClanDestroy");

    public static void OnGradeInfo() => Explain("ClanMemberGradeReward", GameData.CLAN!.CLAN_WEEKLY_ROLE_REWARDS_VALUES);

    public static void OnMedalInfo() => Explain("ClanMedal");

    /// <summary>Posts the clan's picture to the web server. A failure is not shown.</summary>
    public IEnumerator UploadImage(Texture? texture)
    {
        if (Clan is not { } clan)
            yield break;
        // The clan's id is always sent, and the file only when there is a texture.
        var form = new MultipartFormDataContent { { new StringContent(ValueGrammar.Print(clan.id)), "clanID" } };
        if (texture != null)
        {
            var picture = new ByteArrayContent(texture.EncodeJpeg()) { Headers = { ContentType = new("image/jpeg") } };
            form.Add(picture, "file", "clan.jpg");
        }

        var upload = HttpExchange.Post(Config.webURL + Config.UploadClanImagePath, form);
        ShowLoading();
        // The finally block takes the loading sign away even if the wait throws or the enumerator
        // is disposed early.
        try
        {
            yield return upload.Wait();
        }
        finally
        {
            HideLoading();
        }
        if (upload.Error == null)
            RequestUpdate();
    }

    /// <summary>
    /// The topic completes both keys: ClanMedal gives TextInfo_Header_ClanMedal and
    /// TextInfo_Body_ClanMedal. The values fill the body's places, and the popup stands at the
    /// pointer.
    /// </summary>
    static void Explain(string topic, params object?[] values) => Shell.ShowPopup<Popup_TextInfo>()
        .Initialize($"TextInfo_Header_{topic}".L(), $"TextInfo_Body_{topic}".L(values))
        .SetPos(Input.Current.MousePosition);

    /// <summary>The player's model asks, for the news of it may close the window before the reply comes.</summary>
    void Leave() => MyPlayer.Get()?.Ask(new LeaveClan(), reply =>
    {
        // The window closes whatever the status, since AnyStatus lets a refusal reach this point
        // as well.
        Hide();
        if (StatusCode.IsSuccess(reply.status))
            Shell.ShowCenterLabel("Center_Clan_Leave".L());
        else
            Shell.HandleCommonStatus(reply.status);
    }, AskOptions.NoOverlay | AskOptions.AnyStatus | AskOptions.OneAtATime);

    /// <param name="keys">What the keys of the editor's title and button begin with.</param>
    void Edit<TReply>(string keys, string hintKey, string text, int limit, Func<string, IRequest<TReply>> requestFor)
        where TReply : class, IExtensible
    {
        PlayClick();
        // Roles are compared by rank, so this lets in the sub-master and those above. The click
        // has sounded by then for everyone.
        if (Role < ClanRole.SUB_MASTER)
            return;
        dialog = Popup_InputField
            .AskForWords($"{keys}_Title".L(), hintKey.L(), text, limit, "UI_Banned_Keyword".L(), Send)
            .SetOKText($"{keys}_OK".L());

        // The request is built from the words as sent, not when the editor opens.
        void Send(string typed) => Change(requestFor(typed));
    }

    void Change<TReply>(IRequest<TReply> request) where TReply : class, IExtensible => Ask(request, _ => RequestUpdate());
}
