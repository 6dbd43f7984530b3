/*
 * Keeps the form for founding a clan and sends it. The form field is both the state of the screen
 * and the request itself: the edit methods write into it and RefreshForm draws it.
 * OnInitCreateClan starts it afresh, OnCreateClan asks for confirmation, and Create checks the
 * name and sends. BecomeMember then sets the player's new clan and joins its chat.
 */
namespace Orvane;

// The form for a new clan.
public sealed partial class Popup_Clan_NotJoined
{
    const int NameFieldHeight = 50;

    public readonly SceneObject rtBoxClanName_Create = null!, rtBoxClanIntro_Create = null!;
    public readonly ToggleGroup tGroupJoinType = null!;
    public readonly Button btChangeLogo = null!;
    public readonly CostButton btCreateClan = null!;

    readonly Label txtClanName_Create = null!, txtClanDesc_Create = null!;
    readonly ClanFlag clanFlag = null!;
    CreateClan form = new();

    static ResourceManager Tables => ResourceManager.Get();

    static int Expense => GameData.CLAN!.CREATE_CLAN_EXPENSE;

    public void OnInitCreateClan()
    {
        form = new();
        // The join type lives in the toggle group until Create copies it into the form.
        tGroupJoinType.Index = ClanJoinType.IMMEDIATE;
        btCreateClan.SetPrice(Currency.GOLD, Expense);
        // The id -1 stands in no table and so picks the first emblem and flag. SetMark also
        // redraws the cleared form, so it comes last.
        SetMark(emblemID: -1, emblemColorID: 1, flagID: -1, flagColorID: 1);
    }

    public void OnEditClanName()
    {
        PlayClick();
        Shell.ShowPopup<Popup_InputField>().Initialize()
            .SetTitle("Popup_InputClanName_Title".L())
            .SetType(Popup_InputField.InputType.SINGLE_LINE)
            .SetMaxLimit(Constants.MAX_CLAN_NAME_LENGTH)
            .SetInputFieldHeight(NameFieldHeight)
            .SetDefaultText(form.name)
            .SetPlaceHolder("Default_ClanName".L())
            .SetOKText("OK".L())
            .SetCallbackOK(name =>
            {
                // Trimming turns a name of mere spaces into an empty one, which OnCreateClan
                // refuses.
                form.name = name.Trim();
                RefreshForm();
                return true;
            });
    }

    public void OnEditClanDesc()
    {
        PlayClick();
        Popup_InputField.AskForWords("Popup_InputClanDesc_Title".L(), "Default_ClanDesc".L(), form.introduction,
            Constants.MAX_CLAN_DESC_LENGTH, "UI_Banned_Keyword".L(), text =>
            {
                form.introduction = text;
                RefreshForm();
            });
    }

    /// <summary>
    /// The picker is given the colours as ARGB values but hands back their ids, which SetMark looks
    /// up again.
    /// </summary>
    public void OnEditClanLogo() => Shell.ShowPopup<Popup_ClanEmblem>()
        .Initialize(
            Tables.GetClanEmblemByID(form.emblem_id), form.emblem_color, Tables.GetClanFlagByID(form.flag_id), form.flag_color)
        .SetCallback(SetMark);

    public void OnCreateClan()
    {
        PlayClick();
        // During a tutorial the click sounds but founds no clan.
        if (Panel_Tutorials.IsRunning)
            return;
        // The placeholder text counts as no name, even if the player typed it.
        if (form.name == "" || form.name == "Default_ClanName".L())
            Shell.ShowAlert(Popup_Alert.Type.OK, "AlertNameEmpty".L());
        else
            Shell.ShowQuestionOnTop("Alert_CreateClan_Confirm_F".L(RichText.Escape(form.name), Expense.ToMoneyNum()), Create)
                .SetDeed("UI_Title_Clan_Create");
    }

    void Create()
    {
        // The name is checked after the confirmation and before anything is sent. Banned words go
        // before invalid characters, so a name with both gets the first message.
        bool isBanned = BadWordFilter.ContainsBadWord(BadWordFilter.Type.ALL, form.name)
            || ProfanityFilter.GetOffending(form.name).Count > 0;
        string? refusal = isBanned ? "AlertContainsBadWord".L()
            : ValidNameFilter.ContainsInvalidWord(form.name) ? StatusCode.L(StatusCode.NAME_CONTAINS_WRONG_CHARACTER)
            : null;
        if (refusal != null)
        {
            Shell.ShowAlert(Popup_Alert.Type.OK, refusal);
            return;
        }

        form.joinType = tGroupJoinType.Index;
        // Without a player nothing is sent. The success message reads the name from the form, not
        // from the reply.
        MyPlayer.Get()?.Ask(form, reply =>
        {
            BecomeMember(reply.clan);
            Shell.ShowAlert(Popup_Alert.Type.OK, "Alert_Clan_Created_F".L(RichText.Escape(form.name)));
        }, AskOptions.Alert | AskOptions.OneAtATime);
    }

    /// <summary>Setting the clan fires the event on which this window is replaced by the clan's own.</summary>
    /// <param name="clan">Null if the reply has left it out.</param>
    static void BecomeMember(TClan? clan)
    {
        if (clan == null)
        {
            // The chat is joined in the callback, once the clan has been fetched, since there is
            // none to join before that.
            MyPlayer.Get()?.RequestClan(static () => Panel_Chat.Get()?.JoinClanChatMember());
            return;
        }
        // The clan is set before the chat is joined, in the same order as above.
        MyPlayer.Get()?.gs_tClan = clan;
        Panel_Chat.Get()?.JoinClanChatMember();
    }

    /// <summary>An unknown emblem or flag id selects the first one.</summary>
    void SetMark(int emblemID, int emblemColorID, int flagID, int flagColorID)
    {
        form.emblem_id = (int)(Tables.GetClanEmblemByID(emblemID)?.id ?? 0);
        // Unlike the pictures, an unknown colour has no substitute: it becomes 0, which is fully
        // transparent.
        form.emblem_color = Tables.GetClanEmblemColorByID(emblemColorID)?.Argb ?? 0;
        form.flag_id = (int)(Tables.GetClanFlagByID(flagID)?.id ?? 0);
        form.flag_color = Tables.GetClanFlagColorByID(flagColorID)?.Argb ?? 0;
        RefreshForm();
    }

    void RefreshForm()
    {
        // An edit window may answer after this one has closed. The form keeps the change, but
        // nothing is drawn.
        if (!IsOpen)
            return;
        txtClanName_Create.ShowOrHint(form.name, "Default_ClanName");
        txtClanDesc_Create.ShowOrHint(form.introduction, "Default_ClanDesc");
        clanFlag.SetFlag(form.emblem_id, form.emblem_color, form.flag_id, form.flag_color);
    }
}
