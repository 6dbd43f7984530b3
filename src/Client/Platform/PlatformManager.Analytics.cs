using System.Text;
using System.Text.Json.Nodes;

namespace Orvane;

// The outlets for logs, funnel steps and tracking. With the local service they all lead nowhere.
public sealed partial class PlatformManager
{
    public void SendVKLog(vka.VkLogBase record)
    {
        var json = new StringBuilder();
        record.getLog(json);
        Service.SendVKLog(record.getTypeName(), json.ToString());
    }

    public void SendVKLog(string logType, JsonNode jsonNode) => Service.SendVKLog(logType, jsonNode.ToJsonString());

    public void SendStageLog(int stageCode, string comment) => Service.SendStageLog(stageCode, comment);

    public void SendErrorLog(int errorCode, string comment) => Service.SendErrorLog(errorCode, comment);

    public void SetVarkelAnalyticsUserInfo()
    {
        Service.SetVarkelAnalyticsUserExtraInfo("worldid", ValueGrammar.Print(GameSettings.GetServerGroupID()));
        if (Shell.MyPlayer?.gs_tplayer != null)
            Service.SetVarkelAnalyticsUserInfo(ValueGrammar.Print(Shell.GetVPSN()), null);
    }

    public void ClearVarkelAnalyticsUserInfo() => Service.SetVarkelAnalyticsUserInfo(null, null);

    /// <summary>A milestone of the player's way: the platform gets it every time, the offerwall once for each device.</summary>
    public void SendFunnel(string name)
    {
        SendKivoFunnel(name);
        SendOfferwallFunnel(name);
    }

    public void SendKivoFunnel(string name, JsonNode? jsonNode = null) => Service.SendFunnel(name, jsonNode?.ToJsonString());

    public void SendOfferwallFunnel(string name)
    {
        string key = "OW_" + name;
        if (Preferences.Current.GetInt(key) != 0)
            return;
        Offerwall.Instance.TrackEvent("Funnel", name, 0);
        Preferences.Current.Set(key, 1);
        Preferences.Current.Save();
    }

    public void SendVKAdsTrackingEvent(string name) => VKAds.instance.trackingEvent(name);

    public void SetOfferwallUserCohortVariable(int index, string value) => Offerwall.Instance.SetUserCohortVariable(index, value);

    /// <summary>Always calls back; with null when the device has no such id.</summary>
    public void GetAdvertisingID(Action<string?> callback) =>
        Service.GetAdvertisingId(answer => callback(answer.errorCode == VPErrorCode.Success ? answer.adId : null));
}
