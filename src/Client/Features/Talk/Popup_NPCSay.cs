/*
 * Leads a talk line by line. Say resets the window, lays out the answers and types the text;
 * AwaitAnswer then shows what the line waits for, and a touch, a choice or SendReply answers it.
 * With a quest in _tquest, going on plays the next step of its script instead of replying to the
 * server. _loading is set once a line is answered and cleared by the next Say, so that a line gets
 * one answer. A player who closes the window goes through Leave, which hides it and tells the
 * server.
 */
using System.Collections;
using static Orvane.Constants;
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>A talk with a person: a line is typed out, then answered by a touch, a choice or a text.</summary>
public sealed partial class Popup_NPCSay : UIPopup, IPointerClickHandler
{
    public delegate void SelectionCallback(int index);

    /// <summary>The results of a reply that are no choice's index.</summary>
    public const int Confirmed = 1, Declined = 1, TimedOut = 2;

    const float SecondsPerLetter = 0.02f;

    /// <summary>A talk with this person leaves automatic play on.</summary>
    const long AutoPlayGuideID = Constants.PREMIUM_SHOP_NPC_ID;

    /// <summary>Where the line is too short for both, the role goes below the name as a whole.</summary>
    const char NoBreak = '\u00A0';

    readonly UIHeaderComponent header = null!;
    readonly Image imgNPCIcon = null!;
    readonly Typewriter txtChatText = null!;
    readonly SceneObject imgTouchIcon = null!, panelInput = null!, foot = null!;
    readonly InputField input = null!;
    readonly Label txtWaitTimer = null!;

    ResourceUnit? _resUnit;
    string speakerName = "";
    string? _dialogSound;
    int _type = NPCCommand.CHAT;
    Routine? countdown;

    /// <summary>The line has been answered; touches and choices wait for the next.</summary>
    bool _loading;

    bool IsTalkLine => _type == NPCCommand.CHAT || NPCCommand.isWaitPartnerType(_type);

    /// <param name="name">Shown when there is no unit.</param>
    public void Say(
        ResourceUnit? unit, string? name, string? text, int type, TNPCCommandSelection[]? selections = null,
        SelectionCallback? callback = null, List<TQuest>? quests = null, string? dialogSound = null)
    {
        _loading = false;
        // Type and unit are set first, because StopWalking, ShowSpeaker and PrepareChoices below
        // read them.
        _type = type;
        _resUnit = unit;
        StopCountdown();
        StopWalking();
        ShowSpeaker(unit?.name ?? name ?? "");
        Speaker.Show(imgNPCIcon, unit, name, text);
        imgTouchIcon.SetActive(false);
        panelInput.SetActive(false);
        input.Text = "";
        PrepareChoices(quests ?? [], selections ?? [], callback);
        // Has to follow PrepareChoices, which fills _selections.
        foot.SetActive(_selections.Count == 0 && type != NPCCommand.INPUT);

        // Stops the former line's sound while its name is still held; the next assignment
        // overwrites it.
        StopSound();
        _dialogSound = string.IsNullOrEmpty(dialogSound) ? Speaker.DefaultSound : dialogSound;
        Shell.PlaySE(_dialogSound);
        txtChatText.Type(text, SecondsPerLetter, AwaitAnswer);
    }

    /// <summary>A line that has to be answered within so many seconds; with 0 it waits.</summary>
    public void InitializeWithTimer(
        ResourceUnit? unit, string? name, string? text, int type, TNPCCommandSelection[]? selections, int waitTime,
        SelectionCallback? callback, Action? timeOutCallback, string? dialogSound = null)
    {
        // Say stops any countdown, so the new one can only be started after it.
        Say(unit, name, text, type, selections, callback, null, dialogSound);
        if (waitTime > 0)
            countdown = StartRoutine(CountDown(waitTime, timeOutCallback));
    }

    /// <summary>Finishes the typing, or goes on where there is nothing to choose.</summary>
    public void OnTouch()
    {
        if (txtChatText.IsTyping)
        {
            txtChatText.Finish();
            return;
        }
        // An answered line, an open text field, laid-out choices, a partner's pending reply or an
        // open shop each keep a touch from going on.
        if (!IsOpen || _loading || panelInput.ActiveSelf || AwaitsChoice || _type == NPCCommand.WAIT_PARTNER_REPLY
            || Shell.GetPopup<Popup_NPCShop>() != null)
            return;

        Shell.DispatchEvent(NPC_SAY_NO_POPUP);
        if (_tquest == null)
            SendReply(0);
        else
            ContinueQuest();
    }

    public void OnPointerClick(PointerEvent pointer) => OnTouch();

    public void SendReply(int result)
    {
        PlayClick();
        header.btPrev.SetActive(true);
        string typed = input.Text.Trim();
        // A text of blanks is trimmed to nothing and is not sent, and the field stays open. The
        // test needs the panel's state, so it comes before the panel is hidden.
        if (result == Confirmed && panelInput.ActiveSelf && typed == "")
            return;

        RemoveCells();
        panelInput.SetActive(false);
        StopCountdown();
        // The line already has its answer, so neither a second reply nor another quest step
        // follows.
        if (_loading)
            return;
        if (_tquest != null)
        {
            ContinueQuest();
            return;
        }
        _loading = true;
        WorldClient.Get().SendPacket(new NPCCommandReply { type = _type, result = result, text = typed });
    }

    public override void OnCancel()
    {
        // Where the close button is hidden, as OnFirstActivate does for an ALTAR_STATUE,
        // cancelling does nothing either.
        if (AsksToSkipTutorial() || !header.btClose.Object.ActiveSelf)
            return;
        PlayClick();
        // Comes before Leave, so that a quest's pending yes is dealt with before the server hears
        // that the talk is over.
        StandByYes();
        Leave();
    }

    /// <summary>Starts the talk again from its beginning.</summary>
    public void OnPrev()
    {
        // Asked here as well as in OnCancel, whose early return would not hold back the touch sent
        // below.
        if (AsksToSkipTutorial())
            return;
        OnCancel();
        if (MyPlayerUnitManager.GetLastTouchedUnitID() is > 0 and var unitID)
            WorldClient.Get().SendPacket(new UnitTouched { targetID = unitID, click = true });
    }

    public override void Hide()
    {
        // Closing can come here twice, as when StandByYes has already closed the window before
        // Leave. The event is then not sent again.
        if (!IsOpen)
            return;
        txtChatText.Stop();
        StopCountdown();
        base.Hide();
        Shell.DispatchEvent(HIDE_POPUP_NPC_SAY);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        header.btPrev.SetActive(false);
        header.btClose.SetActive(_resUnit?.ContainsTag(ResourceTag.ALTAR_STATUE) != true);
    }

    protected override void OnDestroyed()
    {
        StopSound();
        base.OnDestroyed();
    }

    void OnConfirmInput() => SendReply(Confirmed);

    void OnSubmitInput(string _) => OnConfirmInput();

    void ShowSpeaker(string name)
    {
        speakerName = name;
        // Without a name the general title stands; a name without a role stands alone.
        header.SetHeaderText(name == "" ? "UI_Dialogue".L()
            : string.IsNullOrEmpty(_resUnit?.desc) ? name
            : "Popup_NPCSay_NameAndRole_F".L(name, _resUnit.desc.Replace(' ', NoBreak)));
    }

    void StopWalking()
    {
        var navigation = NavigationManager.Get();
        // A missing unit counts as untagged, so its talk stops the walk too. StopAll is called
        // only if there is navigation or automatic play to stop.
        if (_resUnit?.ContainsTag(ResourceTag.DONT_STOP_ON_SAY) != true
            && (navigation.IsNavigating() || Scene_Game.IsAutoOn))
            navigation.StopAll(verbose: true, forceKeepAuto: _resUnit?.id == AutoPlayGuideID);
    }

    void AwaitAnswer()
    {
        StopSound();
        // The sign appears only where a touch goes on, so not beside choices nor during a
        // partner's reply.
        imgTouchIcon.SetActive(IsTalkLine && _selections.Count == 0 && _type != NPCCommand.WAIT_PARTNER_REPLY);
        if (panelInput.SetActiveReturn(_type == NPCCommand.INPUT))
            input.TakeFocus();
        RevealChoices();
    }

    void StopSound()
    {
        if (_dialogSound != null)
            Shell.StopSE(_dialogSound);
    }

    IEnumerator CountDown(int seconds, Action? onTimeOut)
    {
        txtWaitTimer.SetActive(true);
        yield return Utility.CountDown(seconds, 0, left => txtWaitTimer.Text = "UI_WaitTime_F".L(left));
        txtWaitTimer.SetActive(false);
        RemoveCells();
        // Set before the callback, so that no late touch or choice adds an answer to the
        // time-out's.
        _loading = true;
        onTimeOut?.Invoke();
    }

    void StopCountdown()
    {
        countdown?.Stop();
        // A stopped routine does not reach its own line that hides the label, so it is hidden
        // here.
        txtWaitTimer.SetActive(false);
    }

    /// <summary>
    /// True means the tutorial has taken over the closing, and the caller must do nothing more.
    /// </summary>
    bool AsksToSkipTutorial()
    {
        if (Panel_Tutorials.Instance is not { } tutorials || !tutorials.IsTutorialPopup(this) || !tutorials.GetBackSkip())
            return false;
        tutorials.SkipTutorial(Hide);
        return true;
    }

    void Leave()
    {
        Hide();
        // A waiting partner has to hear a refusal of the same type; any other talk ends with a
        // reply left at its default values.
        WorldClient.Get().SendPacket(
            NPCCommand.isWaitPartnerType(_type) ? new NPCCommandReply { type = _type, result = Declined } : new());
    }

    /// <summary>
    /// Only a room in instant mode closes the talk. The callback is dropped before OnCancel, since
    /// StandByYes would otherwise run it and take the quest.
    /// </summary>
    [OnEvent(MY_ROOM_JOINED)]
    void CloseInDungeons(Room room)
    {
        if (!room.IsInstantMode)
            return;
        // Nobody is here to take a quest from.
        _callback = null;
        OnCancel();
    }

    // The server forgets the talk with the connection.
    [OnEvent(SOCKET_DISCONNECTED)]
    void CloseWithConnection() => Hide();

    // The window would lie between the player and the ways to rise again.
    [OnEvent(MY_UNIT_DEAD)]
    void CloseOnDeath() => Leave();
}
