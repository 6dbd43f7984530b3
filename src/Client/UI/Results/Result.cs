namespace Orvane;

/// <summary>
/// The scene's place for the animations of results, over the top veil. It makes each from its template at the first request:
/// <c>Result.Get_ItemUpgrade()?.Play(new Result_ItemUpgrade.Data { … })</c>.
/// </summary>
public sealed class Result : Component
{
    readonly Dictionary<Type, Result_Base> animations = [];

    /// <summary>Whether an animation holds the screen.</summary>
    public static bool IsPlaying => Playing != null;

    static Result? _instance => Scene_Game.FindPanel<Result>().OrNull();

    static Result_Base? Playing => _instance?.animations.Values.FirstOrDefault(one => one.IsPlaying);

    CanvasGroup _raycaster => field ??= Object.GetOrAdd<CanvasGroup>();

    public static Result_ItemUpgrade? Get_ItemUpgrade() => GetAnimation<Result_ItemUpgrade>();

    public static Result_ItemEnchant? Get_ItemEnchant() => GetAnimation<Result_ItemEnchant>();

    public static Result_ItemPromote? Get_ItemPromote() => GetAnimation<Result_ItemPromote>();

    public static Result_RepairUpDurability? Get_RepairUpDurability() => GetAnimation<Result_RepairUpDurability>();

    public static Result_PetCompose? Get_PetCompose() => GetAnimation<Result_PetCompose>();

    public static Result_PetSummon? Get_PetSummon() => GetAnimation<Result_PetSummon>();

    public static Result_ZodiacLevelUp? Get_ZodiacLevelUp() => GetAnimation<Result_ZodiacLevelUp>();

    public static Result_ItemUpgrade.Data Get_ItemUpgrade_NewData() => new();

    public static Result_ItemEnchant.Data Get_ItemEnchant_NewData() => new();

    public static Result_ItemPromote.Data Get_ItemPromote_NewData() => new();

    public static Result_RepairUpDurability.Data Get_RepairUpDurability_NewData() => new();

    public static Result_PetCompose.Data Get_PetCompose_NewData() => new();

    public static Result_PetSummon.Data Get_PetSummon_NewData() => new();

    public static Result_ZodiacLevelUp.Data Get_ZodiacLevelUp_NewData() => new();

    /// <summary>Lets the pointer reach the controls of an animation. While off, every tap goes through to the trigger.</summary>
    public static void Set_RaycasterEnable(bool isOn) => _instance?._raycaster.BlocksPointer = isOn;

    /// <summary>The back key is a tap to an animation, and never reaches the screens under it.</summary>
    /// <returns>Whether an animation took it.</returns>
    public static bool SkipOnBack()
    {
        if (Playing is not { } animation)
            return false;
        animation.OnSkip();
        return true;
    }

    protected override void OnCreated() => _raycaster.BlocksPointer = false;

    static T? GetAnimation<T>() where T : Result_Base
    {
        if (_instance is not { } root)
            return null;
        if (!root.animations.GetValueOrDefault(typeof(T)).Exists())
            root.animations[typeof(T)] = Template.Of<T>().Create<T>(root.Object, active: false);
        return (T)root.animations[typeof(T)];
    }
}
