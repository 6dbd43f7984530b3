/*
 * Holds a reload flag, false at first, and a recipe lookup that starts empty.
 */
namespace Orvane;

public sealed partial class ResourceManager
{
    public bool ReloadedAll { get; private set; }

    public IReadOnlyDictionary<long, List<ResourceCraft>> AllCraftMaterialData { get; } = new Dictionary<long, List<ResourceCraft>>();
}
