/*
 * Samples the tile under the player's unit once a second, warns at the fifth solid sample in a
 * row, asks the server for a safe position at the eighth, and ends when there is no such unit.
 */
using System.Collections;

namespace Orvane;

// Rescues a player who has ended up inside a wall.
public sealed partial class Scene_Game
{
    const int SecondsBeforeStuckNotice = 5;
    const int SecondsBeforeRescue = 8;

    Routine? watchdog;

    IEnumerator WatchForWalls()
    {
        var second = Wait.Seconds(1);
        int stuck = 0;
        while (MyUnit is { } me)
        {
            stuck = IsCollideWith(me.Object.Position2D, Constants.CollisionTag.NONE) ? stuck + 1 : 0;
            if (stuck == SecondsBeforeStuckNotice)
                Shell.ShowCenterLabel("CenterLabel_Error_Position".L());
            if (stuck == SecondsBeforeRescue)
            {
                WorldClient.Get().SendPacket(new MoveToSafePosition());
                // Counting restarts, so a unit that stays stuck is warned and rescued again.
                stuck = 0;
            }
            yield return second;
        }
    }
}
