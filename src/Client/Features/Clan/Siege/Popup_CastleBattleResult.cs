/*
 * Fills a popup from the result in a room: win or loss as seen by the player's clan, the castle's
 * new owner, and the best player with their reward. Initialize does all of it in one pass, after
 * closing the other popups. A room without a result is shown as an empty one.
 */
namespace Orvane;

/// <summary>A siege's outcome for everybody: the castle's new owner, and the one who did most for it.</summary>
[Unused]
public sealed class Popup_CastleBattleResult : UIPopup
{
    readonly RunVerdict verdict = null!;
    readonly Label txtMVPName = null!;
    readonly AnimatedSprite charSprite = null!;
    readonly Reward_Content reward = null!;
    TRoom _troom = new();

    public override PopupKind Kind => PopupKind.Unsolicited;

    public void Initialize(TRoom troom)
    {
        Shell.HideAllPopups(forced: true, without: this);
        _troom = troom;
        var result = _troom.castleBattleResult ?? new();
        long ownClanID = MyPlayer.Get()?.gs_tplayer?.@public?.clanID ?? 0;
        // The test for a clan is needed because a player without one has 0, which would equal an
        // owner of 0 and count as a win.
        bool hasWon = ownClanID > 0 && ownClanID == result.nextOwnerClanID;
        verdict.Show(
            hasWon, (hasWon ? "Popup_CastleBattleResult_Title_Win" : "Popup_CastleBattleResult_Title_Lose").L(),
            ResourceManager.Get().GetMapByID(result.castleID) is { } map
                ? "Popup_CastleBattleResult_Desc".L(result.nextOwnerClanName, map.name)
                : "");

        txtMVPName.Text = result.mvpName;
        charSprite.resSprite = ResourceUnit.Get(result.mvpUnitDataID)?.resSprite;
        // A unit that is not found leaves no sprite, and the picture is hidden.
        charSprite.SetActive(charSprite.resSprite != null);
        charSprite.Play("down", AnimatedSprite.Endless);
        reward.Initialize("", new TItem { data_id = (int)result.mvpRewardID, count = result.mvpRewardCount });
    }
}
