/*
 * Once a second, writes the time left for bidding and closes the bid pane when bidding ends. The
 * phase comes from the player's castleBattle, while the end of an extension is worked out by
 * RestartExtension at each castle update.
 */
using static Orvane.CastleBattleState;

namespace Orvane;

// How long clans may still bid.
public sealed partial class Panel_CastleBattle_LocalInfo
{
    readonly Label txtRemainBidTime = null!;
    double extensionEndsAt;
    long drawnSecond;
    bool wasOpen;

    static double Now => GameTime.Get().NowSeconds;

    protected override void OnFrame()
    {
        if (_parent == null || (long)Now == drawnSecond)
            return;
        drawnSecond = (long)Now;
        var (state, until) = Player?.castleBattle is { } manager ? (manager.gs_TotalState, manager.gs_UntilAt) : default;
        txtRemainBidTime.Text = state switch
        {
            BID => "Popup_CastleBattle_TimeSet_State_1_F".L(Left(until)),
            BID_EXTENDED when extensionEndsAt - Now >= 1 => "Popup_CastleBattle_TimeSet_State_2_F".L(Left(extensionEndsAt)),
            BID_EXTENDED => "Popup_CastleBattle_ExtensionOver".L(),
            _ => "",
        };

        bool isOpen = CastleRule.CanBid(state);
        // Acts only on the change from open to closed, which is why wasOpen is kept.
        if (wasOpen && !isOpen)
            _parent.ShowBid(false);
        wasOpen = isOpen;
    }

    static string Left(double until) => TimeSpan.FromSeconds((long)(until - Now)).ToString13();

    /// <summary>The server tells how many parts of the extension are left, not when it ends.</summary>
    void RestartExtension()
    {
        // Two parts of 60 seconds end 120 seconds from now. Clearing drawnSecond makes the next
        // frame redraw the label.
        extensionEndsAt = Now + _castle.bid_extend_count * GameData.CASTLEBATTLE.BID_EXTEND_SECONDS;
        drawnSecond = 0;
    }
}
