using System.Collections;
using static Orvane.UIEffectManager.EffectAlignment;

namespace Orvane;

/// <summary>
/// An animated presentation of what came of an action. It shows itself, plays and hides itself. A lost connection, the end of the
/// scene or the next play cuts it off, so it puts its closing steps, <see cref="ClearStage"/> first, in a finally block.
/// </summary>
public abstract partial class Result_Base : Component, EventListener
{
    const float FramesPerSecond = 60;
    const float VeilSeconds = 0.2f;

    /// <summary>Set by a tap, cleared at the start of every wait.</summary>
    protected bool doSkip;

    Routine? play;

    public bool IsPlaying { get; private set; }

    protected static UIEffectManager Effects => UIEffectManager.Get();

    protected bool IsVeiled { get; private set; }

    protected Random rnd => Object.Stage.Random;

    static Color VeilColor => ((Ink)"shade").In(Tone.Parse("night"));

    /// <summary>Starts <see cref="CoPlay"/> on the scheduler.</summary>
    /// <returns>The id under which it runs.</returns>
    public long Play(IResultData? data) => CoroutineManager.StartGetID(CoPlay(data));

    public IEnumerator CoPlay(IResultData? data)
    {
        if (IsPlaying && TryEnqueue(data))
            yield break;
        CutOff();
        Activate(true);
        var mine = StartRoutine(Perform(data));
        play = mine;
        try
        {
            if (mine != null)
                yield return mine;
        }
        finally
        {
            mine?.Stop();
        }
    }

    /// <summary>Ends the play at once, through its closing steps.</summary>
    public void CutOff() => play?.Stop();

    public virtual void OnSkip() => doSkip = true;

    public virtual void HandleEvent(GameEvent e) { }

    public void Activate(bool active) => SetActive(active);

    /// <summary>Waits for a tap or Enter. The trigger stays on until <see cref="ClearStage"/>.</summary>
    public IEnumerator WaitTouch()
    {
        doSkip = false;
        Effects.SetTrigger(true, OnSkip, TOP);
        while (!doSkip)
            yield return Wait.Frame;
    }

    /// <summary>Waits for so many sixtieths of a second. A tap can end it only once a trigger is on.</summary>
    public IEnumerator WaitFrame(int duringFrame, bool canSkip)
    {
        if (duringFrame < 1)
            yield break;
        doSkip = false;
        for (float left = duringFrame / FramesPerSecond; left > 0 && !(canSkip && doSkip); left -= Time.Delta)
            yield return Wait.Frame;
    }

    void EventListener.HandleEvent(GameEvent e)
    {
        // The question that follows a lost connection would lie under the veil.
        if (e.type == GameEventType.SOCKET_DISCONNECTED)
            CutOff();
        HandleEvent(e);
    }

    /// <summary>The animation's own sequence. It ends at once for a record that is not its own.</summary>
    protected abstract IEnumerator CoPlayResult(IResultData? playData);

    /// <summary>Lets an animation keep a second play for later, instead of being cut off by it.</summary>
    protected virtual bool TryEnqueue(IResultData? data) => false;

    /// <summary>Puts the screens out of reach, and darkens them unless the animation plays on one of them.</summary>
    protected void RaiseVeil(bool isDark = true)
    {
        IsVeiled = isDark;
        Effects.PlayBlocker(VeilColor, 0, isDark ? 1 : 0, VeilSeconds, alignment: TOP);
    }

    /// <summary>Takes away the trigger, the skip button, a tooltip, all effects and the veil.</summary>
    protected void ClearStage()
    {
        Result.Set_RaycasterEnable(false);
        Panel_ToolTip.Get()?.HideAll();
        if (UIEffectManager.Existing is not { } effects)
            return;
        effects.SetTrigger(false, alignment: TOP);
        effects.SetButton(false, alignment: TOP);
        effects.DestroyEffectAll();
        effects.PlayBlocker(VeilColor, IsVeiled ? 0.5f : 0, 0, IsVeiled ? VeilSeconds : 0, HideVeil, TOP);
        IsVeiled = false;

        void HideVeil()
        {
            if (!Result.IsPlaying)
                effects.SetBlocker(false, TOP);
        }
    }

    protected override void OnCreated() => Publishers.Join(this);

    protected override void OnDestroyed()
    {
        CutOff();
        Publishers.Leave(this);
    }

    IEnumerator Perform(IResultData? data)
    {
        IsPlaying = true;
        try
        {
            yield return CoPlayResult(data);
        }
        finally
        {
            IsPlaying = false;
            Activate(false);
        }
    }
}
