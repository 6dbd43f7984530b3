namespace Orvane;

/// <summary>How long an effect object plays, in seconds.</summary>
public static class EffectLength
{
    /// <summary>Of its first sheet, or else its animator's first clip; 0 without either.</summary>
    public static float OfAnimation(SceneObject effect) =>
        effect.GetInChildren<AnimatedSprite>()?.animationLength ?? ClipsOf(effect).FirstOrDefault()?.Length ?? 0;

    /// <summary>Until its last particle is gone.</summary>
    public static float OfParticles(SceneObject effect) =>
        effect.GetAllInChildren<ParticleSystem>().Select(system => system.TotalTime).DefaultIfEmpty().Max();

    public static IEnumerable<AnimationClip> ClipsOf(SceneObject effect) =>
        effect.GetInChildren<Animator>()?.Controller?.States.Select(state => state.Clip).OfType<AnimationClip>() ?? [];
}
