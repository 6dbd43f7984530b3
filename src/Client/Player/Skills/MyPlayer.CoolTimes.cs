namespace Orvane;

// The cool-downs of items: those of a group cool together, and all others with their type.
public sealed partial class MyPlayer
{
    readonly Dictionary<ResourceItemType, CoolTimeData> _coolingItems = [];
    readonly Dictionary<int, CoolTimeData> _groupCoolTimeItmes = [];

    public CoolTimeData GetItemCoolTime(ResourceItemType type) => _coolingItems.ComputeIfAbsent(type, static _ => new());

    public CoolTimeData GetItemCoolTime(ResourceItem resItem) =>
        resItem.groupCoolTimeID > 0 ? GroupCoolTime(resItem.groupCoolTimeID) : GetItemCoolTime(resItem.type);

    public void StartItemCooling(ResourceItemType type, float coolTime) => GetItemCoolTime(type).Reset(coolTime);

    public void StartItemCooling(int groupCoolTimeID, float coolTime)
    {
        if (groupCoolTimeID > 0)
            GroupCoolTime(groupCoolTimeID).Reset(coolTime);
    }

    public void StartItemCooling(TGroupCoolTime? coolTime)
    {
        if (coolTime != null)
            GroupCoolTime(coolTime.cool_time_id).Reset(coolTime);
    }

    /// <summary>The groups go on cooling while the player is away.</summary>
    public void RequestGroupCoolTimeItem() =>
        Ask(new GroupCoolTimeLoad(), reply => reply.cool_times.ForEach(StartItemCooling), AskOptions.Background);

    CoolTimeData GroupCoolTime(int id) => _groupCoolTimeItmes.ComputeIfAbsent(id, static _ => new());
}
