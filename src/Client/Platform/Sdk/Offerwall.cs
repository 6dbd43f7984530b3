namespace Orvane;

/// <summary>The offerwall's tracking and placements. None is connected: it notes nothing and has nothing to show.</summary>
public class Offerwall
{
    public static Offerwall Instance => Stage.Local<Offerwall>();

    public virtual bool IsConnected => false;

    public virtual void SetUserConsent(string consent) { }

    public virtual void SetUserID(string id) { }

    public virtual void SetUserLevel(int level) { }

    public virtual void SetUserCohortVariable(int index, string value) { }

    public virtual void TrackEvent(string category, string name, long value) { }

    /// <summary>Ends once: when the content is dismissed, or at once when there is none.</summary>
    public virtual void ShowPlacement(string name, Action? end) => end?.Invoke();
}
