namespace Orvane.Wire;

/// <summary>The sizes of arena matches.</summary>
public enum ArenaSubType
{
    ONE_VS_ONE = 0,
    THREE_VS_THREE = 1,
}
