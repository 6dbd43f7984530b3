namespace Orvane;

/// <summary>A side panel that tells good news and fades after ten seconds. It stays away from fights and the tutorial.</summary>
public abstract class NewsBanner : SideBase
{
    const float ShownSeconds = 10, FadeSeconds = 0.3f;

    CanvasGroup Group => Object.GetOrAdd<CanvasGroup>();

    public virtual void Hide()
    {
        Tween.StopAll(this);
        Tween.StopAll(Group);
        SetActive(false);
    }

    /// <param name="restartsTime">False lets an earlier announcement's time run on.</param>
    protected void Announce(bool restartsTime)
    {
        if (restartsTime)
            Tween.StopAll(this);
        Tween.StopAll(Group);
        Group.Opacity = 1;
        if (Room.Get() is not { } room)
            return;
        SetActive(!room.IsArenaMode && !room.IsInstantMode && MyPlayer.Get()?.gs_mainTutorialCompleted == true);
        Tween.Sequence().Wait(ShownSeconds).Call(FadeHide).On(this);
    }

    void FadeHide() => Group.FadeTo(0, FadeSeconds).OnComplete(Hide);
}
