/*
 * Fills one row from a channel's data and a friend count that the caller has worked out. The load
 * is the share of places taken, cut into three states for LoadMark.
 */
using static Orvane.Popup_Servers_Cell;

namespace Orvane;

/// <summary>One channel in the list: its name and load, and whether a boss or friends are there.</summary>
public sealed class ChannelCell : Component
{
    const float FullFrom = 0.9f, CrowdedFrom = 0.6f;

    readonly Label txtName = null!;
    readonly Image imgBossAppear = null!;
    readonly SceneObject friends = null!;
    readonly Label txtFriendsCount = null!;
    readonly LoadMark load = null!;

    public void Show(TRoomStub channel, int friendCount)
    {
        txtName.Text = channel.name.LRaw(channel.name);
        imgBossAppear.SetActive(channel.boss_spawn);
        friends.SetActive(friendCount > 0);
        txtFriendsCount.Text = ValueGrammar.Print(friendCount);
        // The cast avoids integer division, which would give 0 for any channel not yet full. Both
        // limits are inclusive: of 50 places, 46 taken is FULL, 35 is CROWDED and 20 is SMOOTH.
        load.Show(((float)channel.players / channel.maxPlayers) switch
        {
            >= FullFrom => ServerState.FULL,
            >= CrowdedFrom => ServerState.CROWDED,
            _ => ServerState.SMOOTH,
        });
    }
}
