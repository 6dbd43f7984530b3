namespace Orvane;

/// <summary>The buffs in the player's frame.</summary>
public sealed partial class Panel_Buffs : Component
{
    // Not built yet: the frame.
    public static Panel_Buffs? Get() => null;

    public void HandleTBuffs(long unitID, List<TBuff> buffs, Action? callback) { }
}
