namespace Orvane.Engine;

/// <summary>The moments of a frame at which a service can ask to be run, in their order.</summary>
public enum FramePhase
{
    /// <summary>The frame's input is known and no component has run yet.</summary>
    Input,

    /// <summary>After each round of <c>OnFixedStep</c>.</summary>
    FixedStep,

    /// <summary>After <c>OnFrame</c> and the routines.</summary>
    Scheduler,

    /// <summary>Tweens and animation; <c>OnLateFrame</c> follows.</summary>
    Animation,

    /// <summary>After <c>OnLateFrame</c>.</summary>
    Late,

    /// <summary>Just before drawing.</summary>
    Layout,

    /// <summary>After drawing and the end-of-frame routines, before the deferred destruction.</summary>
    End,
}
