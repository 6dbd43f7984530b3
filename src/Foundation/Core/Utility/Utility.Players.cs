namespace Orvane;

// What is read off a player's record all over the client.
public static partial class Utility
{
    public static string GetPlayerLvAndName(this TPlayer tplayer) =>
        GetColorPlayerLvAndName(tplayer.@public!.level, tplayer.@public.name);

    public static string GetPlayerLvAndName(this TPlayerStub tplayer) => GetColorPlayerLvAndName(tplayer.level, tplayer.name);

    public static string GetColorClanName(this TPlayer tplayer) =>
        GetColorName(tplayer.@public!.clanName ?? "", tplayer.@public.clanNameColor);

    public static bool IsGameMaster(this TPlayer tplayer) => tplayer.@public?.gm_level > 0;

    /// <param name="flag">Bits of <see cref="Constants.GMSetting"/>; one of them is enough.</param>
    public static bool IsGameMaster(this TPlayer tplayer, int flag) =>
        tplayer.IsGameMaster() && (tplayer.@public!.gm_level & flag) != 0;

    public static bool IsGameMaster(this TUnit tunit, int flag) => tunit.gm_level > 0 && (tunit.gm_level & flag) != 0;
}
