using ProtoBuf;

namespace Orvane;

/// <summary>A request on its way: who waits for it, and what the player is told of its outcome.</summary>
sealed class PendingRequest
{
    readonly AskOptions options;
    readonly UIPopup? screen;
    readonly int opening;

    public PendingRequest(IDestroyable owner, IExtensible request, AskOptions options)
    {
        Owner = owner;
        Request = request;
        this.options = options;
        screen = owner is Component { IsDestroyed: false } part ? part.Object.GetInParents<UIPopup>() : null;
        opening = screen?.Opening ?? 0;
    }

    public IDestroyable Owner { get; }

    public IExtensible Request { get; }

    /// <summary>The owner has asked again.</summary>
    public bool IsReplaced { get; set; }

    /// <summary>A screen that has come back from its pool is not the one that asked.</summary>
    public bool IsAwaited => !IsReplaced && Owner.Exists() && (screen == null || (screen.IsOpen && screen.Opening == opening));

    /// <summary>The kind of loading overlay; null for none.</summary>
    public int? Overlay => options.HasFlag(AskOptions.NoOverlay) ? null
        : options.HasFlag(AskOptions.TipOverlay) ? MyGameManager.TipLoading
        : MyGameManager.BlackLoading;

    /// <summary>The player has pressed something, and waits for what comes of it.</summary>
    public bool KeepsPlayer => !options.HasFlag(AskOptions.Silent)
        && (Overlay != null || screen != null || options.HasFlag(AskOptions.Awaited));

    // A menu closes as it sends, and the player still has to learn of a refusal. The next character does not.
    bool MayShowStatus => !options.HasFlag(AskOptions.Silent) && (Owner is Component || Owner.Exists());

    public bool IsSameAs(IExtensible other) => WireCodec.Encode(Request).SequenceEqual(WireCodec.Encode(other));

    /// <summary>Judges the reply by its status, and shows that as the options say.</summary>
    public bool Accepts(IExtensible reply)
    {
        if (reply is not IHasStatus { status: var status } || options.HasFlag(AskOptions.AnyStatus))
            return true;

        bool isSuccess = StatusCode.IsSuccess(status);
        if (MayShowStatus && (!isSuccess || options.HasFlag(AskOptions.ShowSuccess)))
        {
            if (options.HasFlag(AskOptions.Alert) && StatusCode.L(status) != "")
            {
                Shell.HandleCommonStatusAsPopup(status);
                LeaveTyping();
            }
            else
                Shell.HandleCommonStatus(status);
        }
        return isSuccess;
    }

    public void ShowTimeOut()
    {
        if (!IsAwaited || options.HasFlag(AskOptions.Silent))
            return;
        if (options.HasFlag(AskOptions.Alert))
        {
            Shell.ShowFailure("Alert_ServerSilent".L());
            LeaveTyping();
        }
        else
            Shell.ShowRefusal("Alert_ServerSilent".L().ReplaceLineEndings(" "));
    }

    // Whoever has asked from the screen in which they write wants to know; all others have gone on to something else.
    void LeaveTyping()
    {
        if (screen?.HoldsTypedLine != true)
            Shell.GetPopup<Popup_Alert>()?.LeaveTyping();
    }
}
