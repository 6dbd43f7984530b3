/*
 * Room states as ints, with 100 and above kept for play.
 */
namespace Orvane.Wire;

/// <summary>The values of <see cref="TRoom.state"/>.</summary>
public abstract class RoomState
{
    public const int WAITING = 0;
    public const int FINAL_READY = 1;
    public const int WILL_ENDED = 2;
    public const int ENDED = 3;
    public const int CANCELED = 4;
    public const int PLAYING = 100;
    public const int PLAYING_CLEAR = 101;

    /// <summary>
    /// A threshold, so PLAYING_CLEAR (101) counts too.
    /// </summary>
    public static bool IsPlaying(int state) => state >= PLAYING;

    /// <summary>
    /// FINAL_READY (1) already counts here, though IsPlaying is still false for it.
    /// </summary>
    public static bool IsStarted(int state) => state is not (WAITING or ENDED);
}
