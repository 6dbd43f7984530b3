namespace Orvane;

/// <summary>Which channels the view of all channels shows, which notify, and how high the strip is.</summary>
public sealed class Popup_ChatSettings : UIPopup
{
    /// <summary>The bits of each switch: all, world, nearby, party, clan, whisper, system, party advertisements.</summary>
    static readonly int[] flags = [ChatPreferences.AllChannels, 1, 2, 4, 8, 16, 32, 64];

    readonly List<Toggle> togglesView = [], togglesAlram = [];
    readonly ToggleGroup sizes = null!;

    public override void Refresh()
    {
        Show(togglesView, ChatPreferences.ViewFilter);
        Show(togglesAlram, ChatPreferences.AlarmFilter);
        sizes.SetSilently(ChatPreferences.StripSize);
        Panel_Chat.Get()?.panelChatSimple.SetReSize();
    }

    public void OnClickToggleSize(int value)
    {
        ChatPreferences.StripSize = value;
        Refresh();
    }

    void Show(List<Toggle> toggles, string filter)
    {
        int channels = ChatPreferences.Channels(filter);
        foreach (var (toggle, flag) in toggles.Zip(flags))
        {
            toggle.SetSilently((channels & flag) == flag);
            toggle.Changed = isOn =>
            {
                ChatPreferences.Switch(filter, flag, isOn);
                Refresh();
            };
        }
    }
}
