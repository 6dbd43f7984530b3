namespace Orvane;

// A skill's texts, sounds and effects. Those of a skill bound to zodiac signs differ by the sign of whoever uses it.
public sealed partial class ResourceSkill
{
    static readonly string[] SignPrefixes =
        ["Zodiac_RedBird_", "Zodiac_WhiteTiger_", "Zodiac_BlueDragon_", "Zodiac_BlackTurtle_"];

    /// <summary>The mask of the signs that the skill is bound to; 0 when it is the same for all.</summary>
    public readonly int zodiac = ReadSigns(node);

    readonly Variant plain = new(node, "");

    // Most skills are bound to no sign, and need not carry four empty variants.
    readonly Variant[] bySign = node.children.Any(child => child.name.Contains("Zodiac_")) || ReadSigns(node) != 0
        ? Array.ConvertAll(SignPrefixes, prefix => new Variant(node, prefix))
        : [];

    public new ConditionValue<string> desc => plain.desc;

    public string simpleDesc => plain.simpleDesc;

    public string? castSound => plain.castSound;

    public string hitSound => plain.hitSound;

    public LazyLoad<Sprite> skillIcon => plain.icon;

    public LazyLoad<Template> castEffect => plain.castEffect;

    public LazyLoad<Template> skillEffect => plain.skillEffect;

    public LazyLoad<Template> hitEffect => plain.hitEffect;

    public ConditionValue<string> extraDesc => plain.extraDesc;

    public LazyLoad<Sprite> extraSkillIcon => plain.extraIcon;

    public LazyLoad<Template> extraSkillEffect => plain.extraEffect;

    public IReadOnlyDictionary<Zodiac.Type, LazyLoad<Sprite>> extraZodiacSkillIcons =>
        field ??= ForEachSign(sign => sign.extraIcon);

    public IReadOnlyDictionary<Zodiac.Type, LazyLoad<Template>> extraZodiacSkillEffects =>
        field ??= ForEachSign(sign => sign.extraEffect);

    public static string? GetName(long id, Zodiac.Type sign) => Get(id) is { } skill ? skill.GetName(sign) : "";

    public static string? GetDesc(long id, Zodiac.Type sign, int level) => Get(id) is { } skill ? skill.GetDesc(sign, level) : "";

    public bool IsMatchedZodiac(Zodiac.Type sign) => zodiac == 0 || (Zodiac.ToMask(sign) & ~zodiac) == 0;

    /// <summary>It comes with a zodiac sign, and is not learned from the skill book.</summary>
    public bool IsGuardianSkill => ContainsTag(ResourceTag.SKILL_RED_BIRD) || ContainsTag(ResourceTag.SKILL_WHITE_TIGER)
        || ContainsTag(ResourceTag.SKILL_BLUE_DRAGON) || ContainsTag(ResourceTag.SKILL_BLACK_TURTLE);

    /// <summary>The sign under which the skill book lists a zodiac skill.</summary>
    public Zodiac.Type GetZodiacType() =>
        category != SkillCategory.ZODIAC ? Zodiac.Type.NONE
        : ContainsTag(ResourceTag.SKILL_RED_BIRD) ? Zodiac.Type.RED_BIRD
        : ContainsTag(ResourceTag.SKILL_BLUE_DRAGON) ? Zodiac.Type.BLUE_DRAGON
        : ContainsTag(ResourceTag.SKILL_WHITE_TIGER) ? Zodiac.Type.WHITE_TIGER
        : ContainsTag(ResourceTag.SKILL_BLACK_TURTLE) ? Zodiac.Type.BLACK_TURTLE
        : Zodiac.Type.NONE;

    public string? GetName(Zodiac.Type sign) => zodiac == 0 ? name : For(sign)?.name;

    public string? GetDesc(Zodiac.Type sign, int level) => For(sign)?.desc.Get(level, 0);

    public string? GetSimpleDesc(Zodiac.Type sign) => For(sign)?.simpleDesc;

    public string? GetExtraDesc(Zodiac.Type sign, int extraLevel) => For(sign)?.extraDesc.Get(extraLevel, 0);

    public string? GetCastSound(Zodiac.Type sign) => For(sign)?.castSound;

    public string? GetHitSound(Zodiac.Type sign) => For(sign)?.hitSound;

    public LazyLoad<Sprite>? GetSkillIcon(Zodiac.Type sign) => For(sign)?.icon;

    public LazyLoad<Template>? GetCastEffect(Zodiac.Type sign) => For(sign)?.castEffect;

    public LazyLoad<Template>? GetSkillEffect(Zodiac.Type sign) => For(sign)?.skillEffect;

    public LazyLoad<Template>? GetHitEffect(Zodiac.Type sign, long extraSkillId) =>
        extraSkillId == id ? extraHitEffect : For(sign)?.hitEffect;

    /// <summary>Unlike the other getters, this one answers for a sign that the skill is not bound to.</summary>
    public LazyLoad<Template> GetExtraSkillEffect(Zodiac.Type sign) => (zodiac == 0 ? plain : SlotOf(sign) ?? plain).extraEffect;

    /// <summary>What the step from this level to the next costs.</summary>
    public Material? GetMaterial(Zodiac.Type sign, int level) => For(sign)?.materials.ElementAtOrDefault(level);

    /// <summary>Loads every effect now, so that the first cast does not stutter.</summary>
    public bool PreLoadEffectObjects()
    {
        extraHitEffect.Get();
        foreach (var variant in bySign.Prepend(plain))
        {
            variant.castEffect.Get();
            variant.skillEffect.Get();
            variant.hitEffect.Get();
            variant.extraEffect.Get();
        }
        return true;
    }

    static int ReadSigns(SmartXmlNode node) =>
        CommaList.Split(node.GetChildText("Zodiac")).Aggregate(0, (mask, sign) => mask | Zodiac.ToMask(Zodiac.FromString(sign)));

    Variant? For(Zodiac.Type sign) => zodiac == 0 ? plain : IsMatchedZodiac(sign) ? SlotOf(sign) : null;

    Variant? SlotOf(Zodiac.Type sign) => bySign.ElementAtOrDefault(sign - Zodiac.Type.RED_BIRD);

    Dictionary<Zodiac.Type, LazyLoad<T>> ForEachSign<T>(Func<Variant, LazyLoad<T>> pick) where T : class =>
        Enumerable.Range((int)Zodiac.Type.RED_BIRD, SignPrefixes.Length)
            .Select(number => (Zodiac.Type)number)
            .ToDictionary(sign => sign, sign => SlotOf(sign) is { } variant ? pick(variant) : new(null));

    /// <summary>The keys that exist once plain and once more for each sign.</summary>
    sealed class Variant(SmartXmlNode node, string prefix)
    {
        public readonly string name = node.GetChildText(node.InLanguage(prefix + "Name"), "");
        public readonly ConditionValue<string> desc = node.GetLeveledText(prefix + "Desc");
        public readonly string simpleDesc = node.GetChildText(node.InLanguage(prefix + "SimpleDesc"), "");
        public readonly string? castSound = node.GetChildText(prefix + "SoundFileName");
        public readonly string hitSound = node.GetChildText(prefix + "SkillHitSound", "noSound");
        public readonly LazyLoad<Sprite> icon = node.GetSprite(prefix + "SkillIconPath");
        public readonly LazyLoad<Template> castEffect = node.GetTemplate(prefix + "CastEffectPath");
        public readonly LazyLoad<Template> skillEffect = node.GetTemplate(prefix + "SkillEffectPath");
        public readonly LazyLoad<Template> hitEffect = node.GetTemplate(prefix + "HitEffectPath");
        public readonly Material[] materials = node.GetChildren(prefix + "Material", e => new Material(e));
        public readonly ConditionValue<string> extraDesc = node.GetLeveledText(Extra(prefix, "Desc"));
        public readonly LazyLoad<Sprite> extraIcon = node.GetSprite(Extra(prefix, "SkillIconPath"));
        public readonly LazyLoad<Template> extraEffect = node.GetTemplate(Extra(prefix, "SkillEffectPath"));

        static string Extra(string prefix, string key) => prefix.Length == 0 ? "Extra" + key : $"Extra_{prefix}{key}";
    }
}
