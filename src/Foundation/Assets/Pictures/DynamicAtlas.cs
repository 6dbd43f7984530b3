namespace Orvane;

/// <summary>Packs icons into shared pages at run time, a few in each frame, so that many are drawn from few textures.</summary>
[Unused]
public sealed partial class DynamicAtlas : Component
{
    const int IconSize = 32, PetIconSize = 49, IconsPerFrame = 10;

    readonly Dictionary<string, Atlas> _atlasMap = [];
    bool _useDynamic = true;

    public enum Size { X_256 = 256, X_512 = 512, X_1024 = 1024 }

    public enum Type { BAG_ITEM, PET, AVATAR }

    public delegate void OnGetSprite(Sprite? sprite);

    public static DynamicAtlas? Get() => Stage.IsRunning
        ? Stage.Local(static () => new SceneObject(nameof(DynamicAtlas)) { OutlivesScene = true }.Add<DynamicAtlas>())
        : null;

    /// <summary>Textures keep their pixels in memory, so one can always be copied into another.</summary>
    public static bool CanCopy() => true;

    public bool GetUseDynamic() => _useDynamic && CanCopy();

    public void SetUseDynamic(bool use)
    {
        if (_useDynamic && !use)
            DestroyAllAtlases();
        _useDynamic = use;
    }

    /// <summary>It takes the place of an atlas of the same name.</summary>
    public Atlas CreateAtlas(string name, Size size, int iconWidth, int iconHeight, int maxTaskInFrame)
    {
        if (string.IsNullOrEmpty(name))
            throw new ArgumentException("DynamicAtlas : NULL or Empty name");
        DestroyAtlas(name);
        return _atlasMap[name] = new Atlas(name, (int)size, iconWidth, iconHeight, maxTaskInFrame);
    }

    public void DestroyAtlas(string name)
    {
        if (_atlasMap.Remove(name, out var atlas))
            atlas.Destroy();
    }

    public void DestroyAllAtlases()
    {
        foreach (string name in _atlasMap.Keys.ToArray())
            DestroyAtlas(name);
    }

    public bool ContainsAtlas(string? name) => name != null && _atlasMap.ContainsKey(name);

    /// <returns>False if there is no such atlas.</returns>
    public bool AddTask(string atlasName, string? fileName, OnGetSprite? onSet)
    {
        _atlasMap.GetValueOrDefault(atlasName)?.AddTask(fileName, onSet);
        return ContainsAtlas(atlasName);
    }

    /// <summary>An item of a kind that has no atlas gets its own sprite at once, as all do while the service is off.</summary>
    public void GetSprite(ResourceItem? item, OnGetSprite? onGet)
    {
        if (item == null || onGet == null)
            return;
        if (!GetUseDynamic() || KindOf(item) is not { } kind)
        {
            onGet(item.sprite.Get());
            return;
        }

        string name = kind.ToString();
        int slot = kind == Type.PET ? PetIconSize : IconSize;
        if (!ContainsAtlas(name))
            CreateAtlas(name, Size.X_512, slot, slot, IconsPerFrame);
        AddTask(name, item.sprite.GetName(), onGet);
    }

    protected override void OnLateFrame()
    {
        foreach (var atlas in _atlasMap.Values)
            atlas.StartTasks();
    }

    static Type? KindOf(ResourceItem item) =>
        item.ContainsTag(ResourceTag.BAG_ITEM) || item.ContainsTag(ResourceTag.USE_THUMB) ? Type.BAG_ITEM
        : item.type == ResourceItemType.PET ? Type.PET
        : ItemRule.IsAvatarItem(item) ? Type.AVATAR
        : null;
}
