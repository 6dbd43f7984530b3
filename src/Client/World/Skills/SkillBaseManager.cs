using static Orvane.Constants;

namespace Orvane;

/// <summary>Keeps skill objects and hit effects between casts, so that a long fight builds nothing new.</summary>
public sealed class SkillBaseManager
{
    /// <summary>In use and idle alike; an idle one is hidden.</summary>
    readonly Dictionary<(int Sign, int SkillID), List<SkillBase>> dicSkillObjectPools = [];
    readonly TemplatePool hitEffects = new();
    List<ResourceSkill>? parentSkills;

    static SceneObject? Holder => Scene_Game.Get()?.trans_SkillObjects.OrNull();

    public static SkillBaseManager Get() => Stage.Local<SkillBaseManager>();

    public ShotSkill GetShotSkillObject(int zodiacSign, ResourceSkill resourceSkill) =>
        Take<ShotSkill>(zodiacSign, resourceSkill);

    public TargetSkill GetTargetSkillObject(int zodiacSign, ResourceSkill resourceSkill) =>
        Take<TargetSkill>(zodiacSign, resourceSkill);

    public void AddSkillObject(int zodiacSign, ResourceSkill resourceSkill, SkillBase skillBase) =>
        PoolOf(zodiacSign, resourceSkill).Add(skillBase);

    public void ReturnSkillObject(SkillBase skillBase)
    {
        skillBase.SetActive(false);
        skillBase.Object.SetParent(Holder, keepWorld: true);
    }

    /// <summary>Shows a pooled effect at a point of the map or, without one, over the screens.</summary>
    public SceneObject? PlayFXSkillHitEffect(Template? template, Vector2? screenPoint, Vector2? worldPoint, int sortingOrder)
    {
        if (template == null || Scene_Game.Get() is not { } scene)
            return null;

        // One over the screens gets another layer and size, and so is of no use for the next hit.
        if (worldPoint is not { } point || screenPoint != null)
            return scene.PlayFXBoomWithPrefab(template, screenPoint, worldPoint, sortingOrder);

        var effect = hitEffects.Take(template, Holder);
        effect.Position = point.WithZ();
        Scene_Game.DrawOverUnits(effect, sortingOrder);
        hitEffects.ReturnAfter(effect, Scene_Game.BurstSeconds);
        return effect;
    }

    /// <summary>None for an object that is no unit of the field, such as one that is fading out.</summary>
    public MovableUnit? GetMovableUnitByGameobject(SceneObject found) =>
        found.Get<MovableUnit>() is { } unit && Scene_Game.Get()?.GetUnitByID(unit.gs_id) == unit ? unit : null;

    /// <summary>Loads the jobs' effects on the first field outside the two towns, so that no first cast stutters.</summary>
    public void PreLoadResourceAllJobSkill(long map_ID)
    {
        if (map_ID is MapIDs.MAP_STONEHOLDCASTLE or MapIDs.MAP_BRACKMOORCASTLE || parentSkills != null)
            return;
        parentSkills = ResourceManager.Get()
            .GetSkillsByMatching(static skill => skill is { userType: ResourceSkill.UserType.PLAYER, job: not 0 });
        parentSkills.ForEach(static skill => skill.PreLoadEffectObjects());
    }

    /// <summary>What was cast on one map must not land on the next.</summary>
    public void EndAllCasts()
    {
        foreach (var skill in dicSkillObjectPools.Values.SelectMany(pool => pool))
        {
            if (skill is { IsDestroyed: false, Object.ActiveSelf: true })
                skill.EndSkillObject();
        }
    }

    public void UnloadLoadResourceAllJobSkill()
    {
        foreach (var skill in dicSkillObjectPools.Values.SelectMany(pool => pool))
            skill.OrNull()?.Object.DestroyNow();
        dicSkillObjectPools.Clear();
        Holder?.DestroyChildren();
        hitEffects.Clear();
    }

    /// <summary>A developer's aid; none before the skills are loaded.</summary>
    public ResourceSkill? Test_GetSkillIDByRandom() =>
        parentSkills is [_, ..] ? parentSkills[Stage.Current.Random.Next(parentSkills.Count)] : null;

    T Take<T>(int zodiacSign, ResourceSkill skill) where T : SkillBase, new()
    {
        var pool = PoolOf(zodiacSign, skill);
        pool.RemoveAll(static pooled => !pooled.Exists());
        foreach (var pooled in pool)
        {
            if (pooled is T { Object.ActiveSelf: false } idle)
                return idle;
        }

        var made = new SceneObject(typeof(T).Name, Holder, active: false).Add<T>();
        made.SetSkillDataID(skill.id);
        pool.Add(made);
        return made;
    }

    List<SkillBase> PoolOf(int zodiacSign, ResourceSkill skill)
    {
        int sign = skill.zodiac != 0 ? zodiacSign : (int)skill.GetZodiacType();
        return dicSkillObjectPools.ComputeIfAbsent((sign, skill.id), static _ => []);
    }
}
