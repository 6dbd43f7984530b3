namespace Orvane;

/// <summary>The ways in which the shell treats a few screens differently from all the others.</summary>
[Flags]
enum PopupKind
{
    Ordinary = 0,

    /// <summary>The player keeps control under it, whatever its <see cref="UIPopup.blockRaycasts"/> says.</summary>
    LeavesControl = 1,

    /// <summary>It counts as open for the back key, whatever its <see cref="UIPopup.ignoreEscape"/> says.</summary>
    Overlay = 2,

    /// <summary>It belongs to the HUD rather than to a feature.</summary>
    Hud = 4,

    /// <summary>It closes without <see cref="GameEventType.POPUP_REMOVED"/>.</summary>
    ClosesUnannounced = 8,
}

/// <summary>Which screens are of which kind. A subclass is of its base's kind; an ordinary screen needs no entry.</summary>
static class PopupKinds
{
    const PopupKind Notice = PopupKind.LeavesControl | PopupKind.Overlay;

    public static PopupKind Of(Type screen) => screen.Name switch
    {
        nameof(UIPopup) => PopupKind.Ordinary,
        "Popup_Toast" or "Popup_CenterLabel" => Notice | PopupKind.Hud | PopupKind.ClosesUnannounced,
        "Popup_Loading" or "Popup_Loading_Black" => Notice | PopupKind.Hud,
        "Popup_MapAlert_Boss" or "Popup_QuestStartPoint" => Notice,
        "Popup_TextToolTip" or "Popup_DropDown" => PopupKind.ClosesUnannounced,
        "Popup_Chats" or "Popup_PhotoOption" or "Popup_PartyVoteRaid" or "Popup_VoteRaid_Simple" => PopupKind.LeavesControl,
        "Popup_AllySelector" or "Popup_EnemySelector" or "Popup_DirectionSelector" => PopupKind.LeavesControl,
        _ => Of(screen.BaseType!),
    };
}
