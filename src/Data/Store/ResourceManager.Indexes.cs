/*
 * Answers reverse questions about the game data, such as which units drop an item, from indexes
 * that BuildIndexes fills once the tables are loaded. It builds records from the lazy tables,
 * lists them under their keys and swaps each finished index into its volatile field. ReloadedAll
 * turns true after the last one, while the IndexBuild task ends even when the build fails, so
 * callers wait for the task and then check the flag.
 */
using Category = Orvane.CollectionType.Category;
using DetailCategory = Orvane.CollectionType.DetailCategory;

namespace Orvane;

// The indexes that need built records. A worker makes each aside and then puts it in place, so a reader finds it empty or whole.
public sealed partial class ResourceManager
{
    volatile ListIndex<ResourceTag, ResourceUnit> unitsByTag = [];
    volatile ListIndex<long, ResourceUnit> unitsByDropItem = [];
    volatile ListIndex<ResourceTag, ResourceSkill> skillsByTag = [];
    volatile ListIndex<long, ResourceItemSet> itemToItemSet = [];
    volatile ListIndex<(Category Category, DetailCategory Detail), ResourceCollection> collectionsByCategory = [];
    volatile ListIndex<long, ResourceCollection> collectionsByPlace = [];
    volatile ListIndex<long, ResourceCraft> craftsByMaterial = [];
    volatile Dictionary<string, ResourceContentsGuide> contentsGuideByKey = [];
    volatile bool reloadedAll;

    /// <summary>Every index is built.</summary>
    public bool ReloadedAll => reloadedAll;

    /// <summary>
    /// Ends when the index build has, well or badly: wait for this, not for <see cref="ReloadedAll"/>. It never throws.
    /// </summary>
    public Task IndexBuild { get; private set; } = Task.CompletedTask;

    /// <summary>The crafts that use an item, once for each use.</summary>
    public IReadOnlyDictionary<long, List<ResourceCraft>> AllCraftMaterialData => craftsByMaterial;

    /// <summary>
    /// The null check comes first because a dictionary lookup throws on a null key.
    /// </summary>
    public ResourceContentsGuide? GetContentsGuideByKey(string? key) =>
        key == null ? null : contentsGuideByKey.GetValueOrDefault(key);

    void BuildIndexes()
    {
        try
        {
            items.BuildAll();
            unitsByTag = units.All.IndexBy(unit => unit.tags);
            // Distinct lists a unit once per item: with drops of 7, 7 and 9 it goes once under 7
            // and once under 9.
            unitsByDropItem = units.All.IndexBy(unit => unit.dropItems.Select(drop => drop.itemID).Distinct());
            skillsByTag = skills.All.IndexBy(skill => skill.tags);
            itemCaches.BuildAll();
            itemToItemSet = itemSets.All.IndexBy(set => set.items.Select(item => item.id));
            achievements.BuildAll();
            quests.BuildAll();
            buffs.BuildAll();
            // Each collection goes under its own detail category and also under None, so a single
            // lookup with None covers the whole category.
            collectionsByCategory =
                collections.All.IndexBy(one => new[] { (one.category, one.detailCategory), (one.category, DetailCategory.None) });
            collectionsByPlace = collections.All.IndexBy(collection => collection.places);
            events.BuildAll();
            maps.BuildAll();
            options.BuildAll();
            packages.BuildAll();
            shopItems.BuildAll();
            clanItems.BuildAll();
            craftsByMaterial = craftList.IndexBy(craft => craft.allMaterials.Select(material => material.itemID));
            contentsGuideByKey = IndexGuides();
            // Set last, so a reader that sees true also sees every index assigned above.
            reloadedAll = true;
        }
        catch (Exception error)
        {
            // Not rethrown, so the task ends normally: indexes placed before the error stay in
            // use, the later ones stay empty and ReloadedAll stays false.
            Log.Error("The indexes of the game data could not be built", error);
        }
        CollectorPause.End();
    }

    Dictionary<string, ResourceContentsGuide> IndexGuides()
    {
        Dictionary<string, ResourceContentsGuide> byKey = [];
        foreach (var guide in contentsGuides.Values)
        {
            // The first guide with a key keeps it. A later one with the same key, or one without a
            // key, is logged and left out here, but can still be found by id.
            if (guide.contentKey is not { } key || !byKey.TryAdd(key, guide))
                Log.Error($"ContentsGuides.xml, ID {guide.id}, Key: \"{guide.contentKey}\" is missing or taken");
        }
        return byKey;
    }
}
