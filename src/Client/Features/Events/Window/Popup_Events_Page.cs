namespace Orvane;

/// <summary>Marks the page class that the events window builds, from the template beside it, for these kinds.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class EventPageAttribute(params Popup_Events.EventType[] kinds) : Attribute
{
    public IReadOnlyList<Popup_Events.EventType> Kinds => kinds;
}

/// <summary>What the events window shows for one kind of event, below the banner with its name, words and period.</summary>
public abstract class Popup_Events_Page : Component
{
    const int MaxRubies = 20;
    const float SecondsPerRuby = 0.08f;

    public Popup_Events parentPopup = null!;

    protected Popup_Events.EventType pageType;
    protected TEvent? _tevent;
    protected TPackage? _tpackage;

    /// <summary>Whether the banner says from when to when the event runs.</summary>
    public virtual bool ShowsPeriod => true;

    public void SetPageType(Popup_Events.EventType type) => pageType = type;

    public void SetTEvent(TEvent tevent)
    {
        _tevent = tevent;
        _tpackage = null;
    }

    public void SetTPackage(TPackage tpackage)
    {
        _tevent = null;
        _tpackage = tpackage;
    }

    /// <summary>Draws all of the page: it may have shown another entry before.</summary>
    /// <returns>False if there is nothing to show.</returns>
    public abstract bool RefreshPage();

    /// <summary>Another entry was chosen, whose <see cref="RefreshPage"/> follows: it is read from its beginning.</summary>
    public virtual void StartOver() => Object.GetAllInChildren<ScrollView>().ForEach(static view => view.ScrollToTop());

    /// <summary>Follows a <see cref="RefreshPage"/> that showed an event.</summary>
    public virtual void RefreshCustom() { }

    public virtual void RefreshOrientation() { }

    public virtual void RefreshByUpdatedAchievement() { }

    public void OnGetEventReward(long eventID, int key)
    {
        PlayClaimSound();
        // The window asks, so that the reply is still heard when another page has been chosen meanwhile.
        parentPopup.Ask(new GetEventReward { eventID = eventID, key = key }, reply =>
        {
            Popup_Events.ReportClaim(reply.status);
            RequestUpdate();
        }, AskOptions.AnyStatus | AskOptions.OneAtATime);
    }

    public void RequestUpdate() => parentPopup.Reload();

    /// <summary>Claims the reward of one of the event's missions.</summary>
    protected void ClaimMission(long achievementID)
    {
        PlayClaimSound();
        parentPopup.AskForReward(achievementID, reply =>
        {
            if (!Shell.HandleCommonStatus(reply.status))
                return;
            int rubies = Math.Clamp(reply.dones, 1, MaxRubies);
            Scene_Game.Get()?.PlayFXRuby(Input.Current.MousePosition, null, rubies, SecondsPerRuby);
            parentPopup.RefreshPage();
        }, AskOptions.AnyStatus);
    }

    protected static void PlayClaimSound() => Shell.PlaySE("sfx_ui_event_done_1");

    /// <summary>The record of the event that is shown, if it is of that kind.</summary>
    protected T? DataAs<T>() where T : ResourceEvent => _tevent == null ? null : ResourceEvent.Get<T>(_tevent.param_1);
}
