namespace Orvane;

/// <summary>What the conditions of a reward ask about a character.</summary>
public readonly record struct RewardReceiver(bool IsMale, long Nation, int Job, int Level)
{
    public static RewardReceiver? Of(IPlayerState? player) => player?.Record.@public is { } character
        ? new(character.gender, character.hometownID, character.job, character.level)
        : null;
}
