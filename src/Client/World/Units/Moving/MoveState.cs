namespace Orvane;

/// <summary>What the server has told a unit that it steers itself to do; 0 for one that follows snapshots.</summary>
public static class MoveState
{
    public const int GO_AROUND = 1;
    public const int GO_TARGET_UNIT = 2;
    public const int GO_TARGET_POS = 3;
    public const int STOP = 4;
}
