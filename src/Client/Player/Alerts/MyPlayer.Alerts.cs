/*
 * Turns each Alert packet into a popup, toast, sound or panel. HandlePacket_Alert asks HandlerOf
 * for the handler of the alert's type and runs it; a kind mapped to null is ignored. Handlers read
 * their numbers from the alert's text arguments through LongIn and IntIn. Questions send an
 * AlertResult under the alert's id, by which the server can match the answer.
 */
using System.Globalization;
using static Orvane.Wire.AlertType;
using static Orvane.UIPopup;

namespace Orvane;

// What the server wants the player to see or answer. An alert whose arguments are missing or malformed is dropped.
public sealed partial class MyPlayer
{
    const int SecondsToAnswer = 10, BossAlertSeconds = 3, DefaultInputLimit = 128;

    /// <summary>
    /// An argument that doesn't parse gives null and not 0, so callers can tell a bad number from a
    /// real zero. The invariant culture keeps the device's language out of the parsing.
    /// </summary>
    static long? LongIn(Alert alert, int index) =>
        long.TryParse(alert.args.GetSafe(index), CultureInfo.InvariantCulture, out long number) ? number : null;

    static int? IntIn(Alert alert, int index) =>
        int.TryParse(alert.args.GetSafe(index), CultureInfo.InvariantCulture, out int number) ? number : null;

    [OnPacket]
    void HandlePacket_Alert(Alert alert) => HandlerOf(alert.type)?.Invoke(alert);

    /// <summary>
    /// Kinds in the first arm are dropped on purpose, whereas a kind that is not listed falls to
    /// the last arm and still shows its text. A new kind therefore needs an arm only if plain text
    /// is not enough.
    /// </summary>
    Action<Alert>? HandlerOf(int kind) => kind switch
    {
        REQUEST or FOUND_ITEM or INACTIVE_REWARD or CONNECT_SNS or DAY_CONTINUED_2 or EVENT_DAY_CONTINUED => null,
        YES_NO => AskYesOrNo,
        MINI_ALERT => AskInPassing,
        INPUT => AskForText,
        NOTICE => static _ => Platform.ShowNotice(),
        BANNED => ShowBan,
        BUY_ITEM => OfferItem,
        GET_ITEM => ShowItemToast,
        DEAD_RESPAWN => ShowRespawnPanel,
        MAPALERT_BOSS => static _ => Popup_MapAlert_Boss.Show(Room.Get(), BossAlertSeconds),
        KILLED_MESSAGE => ShowKill,
        INVITE_CLAN => ShowClanInvitation,
        INVITE_ROOM => ShowRoomInvitation,
        INVITE_PARTY => ShowPartyInvitation,
        INVITE_HOUSING_FIELD => ShowHouseInvitation,
        VOTE_KICK_PARTY => ShowKickVote,
        VOTE_PARTY_RETRY_GAME or VOTE_PARTY_ENTER_GAME => ShowRaidVote,
        JOIN_QUEST_FIELD => ShowQuestFieldInvitation,
        JOIN_TO_PARTY_MASTER => ShowMastersCall,
        REQUEST_JOIN_PARTY => ShowJoinRequest,
        _ => ShowPlainNotice,
    };

    /// <summary>The same text a second time takes the first one back.</summary>
    static void ShowPlainNotice(Alert alert)
    {
        if (alert.text == "")
            return;
        if (Shell.popups.OfType<Popup_Alert>().FirstOrDefault(open => open.txtDesc.Text == alert.text) is { } same)
            same.Hide();
        else
            Shell.ShowNews(alert.text);
    }

    /// <summary>
    /// Order matters: unreadable numbers come first and leave the bare text. Then -1 in the first
    /// argument or a negative second one means a permanent ban; arguments 0 and 24 announce 24
    /// hours.
    /// </summary>
    static void ShowBan(Alert alert) => Shell.ShowNews((IntIn(alert, 0), IntIn(alert, 1)) switch
    {
        (null, _) or (_, null) => alert.text,
        (-1, _) or (_, < 0) => $"{alert.text}\n{"Alert_Banned_Permanently".L()}",
        (_, var hours) => $"{alert.text}\n{"Alert_Banned_Hours_F".L(hours)}",
    });

    static void AskYesOrNo(Alert alert) =>
        Shell.ShowQuestionOnTop(alert.text, () => Send(new AlertResult { id = alert.id, result = true })).AsRequest();

    static void AskInPassing(Alert alert) => Shell.ShowPopup<Popup_MiniAlert>(poolable: true).Initialize(alert.text, answer =>
    {
        // The type and arguments go back with the answer, unlike in the other questions. Only
        // answer 1 counts as a yes.
        var result = new AlertResult { id = alert.id, type = alert.type, result = answer == 1 };
        result.args.AddRange(alert.args);
        Send(result);
    });

    static void AskForText(Alert alert)
    {
        // A missing second argument gives the default limit of 128, but one that is present and
        // malformed gives null and drops the alert.
        if (alert.args is not [var title, ..] || (alert.args.Count > 1 ? IntIn(alert, 1) : DefaultInputLimit) is not { } limit)
            return;
        Shell.ShowPopup<Popup_Input>().Initialize(title, (_, text) =>
        {
            Send(new AlertResult { id = alert.id, args = { text } });
            return true;
        }).SetLimit(limit).SetDesc(alert.text).Mark(PopupKind.Unsolicited);
    }

    static void OfferItem(Alert alert)
    {
        // The level may be left out and is then 0; if it is present but unreadable, nothing opens.
        if (LongIn(alert, 0) is { } itemID && (alert.args.Count > 1 ? IntIn(alert, 1) : 0) is { } level)
            Popup_BuyItemConfirm.Show(itemID, level);
    }

    static void ShowItemToast(Alert alert)
    {
        // The toast needs a running game scene, a known item without the NONE_ALERT tag, and a map
        // other than the main tutorial's. An unknown room or map does not hold it back.
        if (Scene_Game.Get() != null && Room.Get()?.ResMap?.ContainsTag(ResourceTag.MAIN_TUTORIAL) != true
            && ResourceManager.Get().GetItemByID(alert.itemDataID) is { } item && !item.ContainsTag(ResourceTag.NONE_ALERT))
            Shell.ShowToast(ItemRule.GetToastText(item, alert.itemCount), item.sprite.Get());
    }

    static void ShowRespawnPanel(Alert alert)
    {
        if (Shell.GetPopup<Popup_Dead>() == null)
            Panel_SideMenu.GetStagePanel<Panel_DeadSpawn>()?.Show();
    }

    static void ShowKill(Alert alert)
    {
        // The sound needs both units: the player's own and a different one that the scene knows by
        // the alert's id. If their teams match, the enemyToAlly sound plays. The arena's kill
        // effect below doesn't depend on this.
        if (MyPlayerUnitManager.GetTUnit() is { } own && own.id != alert.id
            && Scene_Game.Get()?.GetUnitByID(alert.id)?.gs_tunit is { } other)
            Shell.PlaySE(other.teamTag == own.teamTag ? "sfx_ui_kill_enemyToAlly" : "sfx_ui_kill_allyToEnemy");
        Panel_Arena.Get()?.ShowKillEffect(alert.args.GetSafe(0) ?? "", alert.text);
    }
}
