namespace Orvane;

/// <summary>The phases of the sieges, of the whole schedule and of each castle.</summary>
public enum CastleBattleState { NONE, BID, BID_EXTENDED, READY, BEGIN, BATTLE, END, CLOSED }

/// <summary>The rules of bidding for a castle. The client warns by what the server judges by.</summary>
public static class CastleRule
{
    static GameDataCastleBattle Settings => GameData.CASTLEBATTLE;

    public static bool CanBid(CastleBattleState state) => state is CastleBattleState.BID or CastleBattleState.BID_EXTENDED;

    public static bool IsBattle(CastleBattleState state) => state is CastleBattleState.BEGIN or CastleBattleState.BATTLE;

    /// <summary>The lowest bid that outdoes the leading one.</summary>
    /// <param name="leading">0 where nobody has bid.</param>
    public static long GetMinBid(ResourceCastle? castle, long leading) =>
        leading > 0 ? leading + Settings.BID_MIN_ADD_MONEY : castle?.minBidMoney ?? 0;

    /// <summary>In the extension no bid is taken while this much of it lies ahead.</summary>
    public static bool IsExtensionFull(CastleBattleState state, int extensions) =>
        state == CastleBattleState.BID_EXTENDED && extensions > Settings.BID_MAX_CLAN_EXTEND;

    /// <summary>What withdrawing a bid costs: a percentage of its full hundreds.</summary>
    public static int GetCancelFee(long bid) => int.CreateSaturating(Settings.BID_CANCEL_FEE_PERCENT * (bid / 100));
}
