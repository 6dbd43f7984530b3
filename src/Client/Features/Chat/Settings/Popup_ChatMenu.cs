/*
 * Offers one button per chat channel and hands the chosen filter to Panel_Chat, then hides itself.
 * Refresh sets each button's text, mark and availability, and rebinds its click.
 */
namespace Orvane;

/// <summary>The channels, in a menu at the pointer.</summary>
public sealed class Popup_ChatMenu : PlacedTip
{
    /// <summary>One for each filter, from that of all channels on.</summary>
    readonly List<Button> buttons = [];

    public override void Refresh()
    {
        var chat = ChatClient.Get();
        foreach (var (index, button) in buttons.Index())
        {
            // The position gives the filter: the first button is ALL, the third ALL + 2. The
            // buttons must therefore keep the numeric order of the channel values.
            int filter = ChatMessageType.ALL + index;
            button.Text = Panel_Chat.ChannelName(filter);
            button.Chosen = filter == (Panel_Chat.Get()?.chatMessageFilter ?? ChatMessageType.ALL);
            // ALL can be chosen even without a chat login; the others need one, and CLAN also
            // needs a clan chat.
            button.Interactable =
                filter == ChatMessageType.ALL || (chat.IsLogined && (filter != ChatMessageType.CLAN || chat.HasClanChat()));
            button.Click = () => OnClick(filter);
        }
    }

    public void OnClick(int type)
    {
        PlayClick();
        Panel_Chat.Get()?.SetChatMessageType(type, null);
        Hide();
    }

    public void OnSettings()
    {
        PlayClick();
        Shell.ShowPopup<Popup_ChatSettings>();
        Hide();
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Relayout(Input.Current.MousePosition);
    }
}
