namespace Orvane;

/// <summary>What the server says of a crafting slot.</summary>
public static class CraftSlotState
{
    public const int CANCELED = -1;
    public const int READY = 0;
    public const int STARTED = 1;
    public const int ENDED = 100;
}
