namespace Orvane;

/// <summary>Does what the clips on its object ask for: sounds, a shake of the camera, the end of an effect.</summary>
[Unused]
public sealed class AniTrigger : Component, IAnimationListener
{
    const float ShakeSeconds = 0.3f, ShakeStrength = 2;

    /// <summary>The top object of the effect.</summary>
    public SceneObject? root;

    /// <summary>When it has run out, the effect ends.</summary>
    public ParticleSystem? particle;

    int playSoundCount;

    public void Destroy() => TemplatePool.Shared.Return(root);

    public void Inactive() => root.OrNull()?.SetActive(false);

    public void CameraShake() =>
        Scene_Game.Get()?.followCamera?.Shake(ShakeSeconds, ShakeStrength, fadeOut: false, randomness: 0);

    public void PlaySound(string name) => Shell.PlaySE(name, Object);

    public void PlaySoundOnce(string name)
    {
        if (playSoundCount++ <= 0)
            PlaySound(name);
    }

    public void ClearPlaySoundCount() => playSoundCount = 0;

    void IAnimationListener.OnAnimationEvent(string name, string argument)
    {
        switch (name)
        {
            case nameof(Destroy): Destroy(); break;
            case nameof(Inactive): Inactive(); break;
            case nameof(CameraShake): CameraShake(); break;
            case nameof(PlaySound): PlaySound(argument); break;
            case nameof(PlaySoundOnce): PlaySoundOnce(argument); break;
            case nameof(ClearPlaySoundCount): ClearPlaySoundCount(); break;
        }
    }

    protected override void OnCreated() => particle?.Stopped += Destroy;

    protected override void OnActivate() => ClearPlaySoundCount();
}
