/*
 * Fills one row of the server list and sends a click back to the owning popup with the group it
 * was given. Load, tag and creation limit are each worked out here from the group's data.
 */
namespace Orvane;

/// <summary>One server group in the list.</summary>
public sealed class Popup_Servers_Cell : Component
{
    /// <summary>
    /// The numbers are positions in LoadMark's bars, as those of Tag are in tags, so reordering
    /// members changes which mark lights up.
    /// </summary>
    public enum ServerState { SMOOTH, CROWDED, FULL }

    public enum Tag { NONE = -1, NEW, RECOMMEND }

    const float FullAbove = 0.9f, CrowdedAbove = 0.3f;

    readonly SceneObject[] tags = [];
    readonly LoadMark load = null!;
    readonly SceneObject limit = null!;
    readonly SceneObject obj_CharacterMark = null!;
    readonly Label txt_serverName = null!;
    readonly Label txt_characterCount = null!;

    public void Initialize(ServerGroupInfo data, Popup_Servers parent)
    {
        txt_serverName.Text = data.name.LRaw(data.name);
        // Both limits are exclusive, unlike those in ChannelCell: 0.95 is FULL, 0.5 CROWDED and
        // 0.2 SMOOTH.
        load.Show(data.popularity switch
        {
            > FullAbove => ServerState.FULL,
            > CrowdedAbove => ServerState.CROWDED,
            _ => ServerState.SMOOTH,
        });
        // RECOMMEND wins when both tags are present. NONE is -1 and matches no index, which turns
        // every mark off.
        var tag = data.tags.Contains(nameof(Tag.RECOMMEND)) ? Tag.RECOMMEND
            : data.tags.Contains(nameof(Tag.NEW)) ? Tag.NEW
            : Tag.NONE;
        foreach (var (index, mark) in tags.Index())
            mark.SetActive(index == (int)tag);
        txt_characterCount.Text = ValueGrammar.Print(data.accountCounter);
        obj_CharacterMark.SetActive(data.accountCounter > 0);
        limit.SetActive(data.IsCreationClosed);
        Get<Button>()!.Click = () => parent.Choose(data);
    }
}
