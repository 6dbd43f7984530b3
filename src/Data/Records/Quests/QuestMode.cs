/*
 * Numbers the modes from 0 to 4 and turns such a number back into the name of its constant.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>What the character is busy with while following a quest.</summary>
[Unused]
public static class QuestMode
{
    public const int MOVE = 0;
    public const int COMBAT = 1;
    public const int SHOW_POPUP = 2;
    public const int WAIT = 3;
    public const int CONVERSATION = 4;

    /// <summary>
    /// A number outside 0 to 4 gives an empty string, not an exception.
    /// </summary>
    public static string ToString(int mode) => mode switch
    {
        MOVE => nameof(MOVE),
        COMBAT => nameof(COMBAT),
        SHOW_POPUP => nameof(SHOW_POPUP),
        WAIT => nameof(WAIT),
        CONVERSATION => nameof(CONVERSATION),
        _ => "",
    };
}
