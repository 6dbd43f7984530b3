/*
 * Each handler hands its action to CloseAfter together with the click sound. The actions open
 * another housing popup, show the player's own guest book, or start editing through the housing
 * manager.
 */
namespace Orvane;

/// <summary>What the owner can do inside the house.</summary>
public sealed class Popup_HousingAdmin : HousingPopup
{
    public override PopupKind Kind => PopupKind.ClosesElsewhere;

    public void OnShowGuestBook() => CloseAfter(PlayClick, static () => ShowGuestBook(MyPlayer.Get()!.gs_id));

    public void OnEditField() => CloseAfter(PlayClick, Housing.StartEdit);

    public void OnShowKickPlayer() => CloseAfter(PlayClick, static () => Shell.ShowPopup<Popup_HousingKick>());

    public void OnShowInvitePlayer() => CloseAfter(PlayClick, static () => Shell.ShowPopup<Popup_HousingInvite>().Initialize());

    /// <summary>
    /// The house info may be null here; the history popup then shows "-" for both scores.
    /// </summary>
    public void OnShowLikeHistories() =>
        CloseAfter(PlayClick, static () => Shell.ShowPopup<Popup_HousingLikeHistories>().Initialize(Housing.gs_info));

    public void OnShowSetOpened() => CloseAfter(PlayClick, static () => Shell.ShowPopup<Popup_SetHousingOpened>());
}
