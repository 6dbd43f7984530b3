namespace Orvane;

/// <summary>One line of a scene that the server stages, with the speaker's portrait.</summary>
public sealed class Popup_Conversation : UIPopup
{
    public enum ButtonType { OK, ACCEPT_DENY, COMPLETE }

    public enum Position { Top, Center, Bottom }

    public enum NPCPosition { LEFT, RIGHT }

    const float SecondsPerLetter = 0.03f, EdgeDistance = 180;
    const string UnknownName = "???";

    readonly Image npcImg_left = null!, npcImg_right = null!;
    readonly Label txtName = null!;
    readonly Typewriter txtDesc = null!;
    readonly Button ok = null!, accept = null!, deny = null!, complete = null!, next = null!;

    List<QuestPattern> _pattern = [];
    int _curIndex;
    Routine? closing;

    public Popup_Conversation Instant(ShowConversation packet)
    {
        HidePortraits();
        var (avatarID, emotion) = Speaker.Parse(packet.speaker);
        SetNPCImage(avatarID, NPCPosition.RIGHT, emotion);
        SetText(packet.text.LRaw() ?? packet.text);
        SetFinalButton(ButtonType.OK);
        HideButtons();
        if (packet.hasNext)
            ShowFinalButtons(ButtonType.OK);

        closing?.Stop();
        closing = packet.duration > 0 ? After(packet.duration, Hide) : null;
        return this;
    }

    public Popup_Conversation Refresh(ShowConversation packet) => Instant(packet);

    /// <summary>Lights the speaker at that side; whoever stands at the other is greyed. The avatar 0 is the player.</summary>
    public void SetNPCImage(int avatarID, NPCPosition imgPos, int emotion)
    {
        var (portrait, other) = imgPos == NPCPosition.RIGHT ? (npcImg_right, npcImg_left) : (npcImg_left, npcImg_right);
        other.Grey = true;
        portrait.Grey = false;
        portrait.Sprite = Speaker.PortraitOf(avatarID, emotion);
        portrait.Object.Parent!.SetActive(portrait.Sprite != null);
        txtName.Text = ResourceUnit.GetName(avatarID) is { Length: > 0 } unitName ? unitName
            : ResourceManager.Get().GetItemByID(avatarID)?.name is { Length: > 0 } itemName ? itemName
            : avatarID == 0 ? MyPlayer.Get()?.gs_name ?? ""
            : UnknownName;
    }

    public void SetText(string text) => txtDesc.Type(text, SecondsPerLetter);

    /// <summary>Each button runs its action, then closes the window.</summary>
    public Popup_Conversation SetFinalButton(
        ButtonType type, Action? ok = null, Action? accept = null, Action? deny = null, Action? complete = null)
    {
        if (type == ButtonType.COMPLETE)
        {
            this.complete.Click = () => CloseAfter(complete);
        }
        else if (type == ButtonType.ACCEPT_DENY)
        {
            this.accept.Click = () => CloseAfter(accept);
            this.deny.Click = () => CloseAfter(deny);
        }
        else
        {
            this.ok.Click = () => CloseAfter(ok, PlayClick);
        }
        return this;
    }

    public void HideButtons() => Array.ForEach([ok, accept, deny, complete, next], static button => button.SetActive(false));

    public void ShowFinalButtons(ButtonType type) => Array.ForEach<Button>(type switch
    {
        ButtonType.COMPLETE => [complete],
        ButtonType.ACCEPT_DENY => [accept, deny],
        _ => [ok],
    }, static button => button.SetActive(true));

    /// <summary>Takes a script to step through with <see cref="OnRefresh"/>.</summary>
    /// <returns>Null for an empty one, which closes the window.</returns>
    public Popup_Conversation? Initialize(
        long questID, List<QuestPattern> pattern, Position position, int questNPC, int currentIndex)
    {
        Shell.HideAllPopupByType<Popup_Conversation>(without: this);
        HidePortraits();
        _pattern = pattern;
        _curIndex = currentIndex;
        if (pattern.Count == 0)
        {
            Hide();
            return null;
        }
        SetPosition(position);
        return this;
    }

    /// <summary>The names say on which side of its edge the window lies: <c>Top</c> stands above the lower one.</summary>
    public void SetPosition(Position pos)
    {
        var (spot, y) = pos switch
        {
            Position.Top => (Spot.Bottom, EdgeDistance),
            Position.Bottom => (Spot.Top, -EdgeDistance),
            _ => (Spot.Center, 0),
        };
        Object.Box.At = spot;
        Object.Box.Offset = new Vector2(0, y);
    }

    /// <summary>Finishes the typing, or goes to the script's next step.</summary>
    public void OnRefresh()
    {
        if (_pattern.GetSafe(_curIndex)?.type != QuestPatternType.TEXT)
            return;
        if (txtDesc.IsTyping)
            txtDesc.Finish();
        else
            _curIndex++;
    }

    public override void Hide()
    {
        closing?.Stop();
        base.Hide();
    }

    // A line without button or duration would wait in vain for the server to close it.
    [OnEvent(GameEventType.SOCKET_DISCONNECTED, GameEventType.MY_UNIT_DEAD)]
    void CloseWhenInterrupted() => Hide();

    void HidePortraits()
    {
        npcImg_left.Object.Parent!.SetActive(false);
        npcImg_right.Object.Parent!.SetActive(false);
    }
}
