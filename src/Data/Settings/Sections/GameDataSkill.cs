namespace Orvane;

/// <summary>The least HP and MP with which a unit may still pay for a skill.</summary>
public sealed class GameDataSkill(GameData loader)
{
    public readonly int MIN_CONSUME_HP = loader.GetScalar("Min_ConsumeHP", 11);
    public readonly int MIN_CONSUME_MP = loader.GetScalar("Min_ConsumeMP", 11);

    public static GameDataSkill GetInstance() => new(GameData.Get());
}
