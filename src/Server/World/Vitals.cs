namespace Orvane.Practice;

/// <summary>A character's HP, MP and buffs, which outlast a logout.</summary>
sealed class Vitals() : CharacterState("vitals")
{
    /// <summary>More than any maximum until the character has been played, and so cut down to full.</summary>
    public long HP { get; set; } = long.MaxValue;

    public int MP { get; set; } = int.MaxValue;

    public List<TBuff> Buffs { get; set; } = [];
}
