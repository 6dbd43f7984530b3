namespace Orvane;

/// <summary>The publisher's install tracking. It works on phones only, so here every call ends unheard.</summary>
public class VKAds
{
    public static VKAds instance => Stage.Local<VKAds>();

    public virtual void setUserId(string userId) { }

    public virtual void setVarkelDeviceId(string id) { }

    public virtual void setDeviceToken(string token) { }

    public virtual void trackingEvent(string eventName) { }
}
