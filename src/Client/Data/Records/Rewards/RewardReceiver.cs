namespace Orvane;

/// <summary>What the conditions of a reward ask about a character.</summary>
public readonly record struct RewardReceiver(bool IsMale, long Nation, int Job, int Level)
{
    /// <summary>The local player's character; null before login.</summary>
    public static RewardReceiver? Local => MyPlayer.Get() is { gs_tplayer.@public: { } character } player
        ? new(character.gender, character.hometownID, character.job, player.GetPlayerLevel())
        : null;
}
