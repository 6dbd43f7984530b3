/*
 * Presents a tutorial quest for the player to accept or skip, or the news that one is done, and
 * reports the outcome to the opener as a number. Initialize must follow the showing of the popup,
 * because it stores the quest and the callback and picks texts, buttons and sound for the mode.
 * Accepting sends a request whose reply arrives in Begin, and skipping first asks for
 * confirmation. The outcomes meet in Answer, which closes the popup and then lets the callback
 * run. IsCompleted tells the two modes apart, for OnSkip and OnFrame as well.
 */
namespace Orvane;

/// <summary>Offers a tutorial, or says that one is done; with what it brings.</summary>
public sealed class Popup_Tutorial : UIPopup
{
    /// <summary>What the opener is told.</summary>
    public const int Accepted = 0, Skipped = 1, Cancelled = 2, Acknowledged = 3;

    readonly UIHeaderComponent header = null!;
    readonly Label txtName = null!, txtDesc = null!, txtRewardDesc = null!;
    readonly ObjectPoolManager rewards = null!;
    readonly Button btAccept = null!, btSkip = null!, btOK = null!;

    Callback<int>? _callback;
    TQuest? _tQuest;
    /// <summary>
    /// Sampled once in Initialize. If the player was typing when the news came up, OnFrame ignores
    /// the keys for as long as it is open, so a keystroke meant for the text does not dismiss it.
    /// </summary>
    bool interruptsTyping;

    /// <summary>It says that a tutorial is done, and offers none.</summary>
    public bool IsCompleted { get; private set; }

    /// <summary>
    /// The Guide flag makes Scene_Game.SkipTutorialOnBack leave the back key alone while this popup
    /// is open.
    /// </summary>
    public override PopupKind Kind => PopupKind.Guide | PopupKind.Unsolicited;

    /// <summary>
    /// With a null callback, closing the news reports to nobody; Scene_Game.ShowEventsAfterTutorial
    /// waits for the closing itself instead.
    /// </summary>
    public static void ShowCompleted(TQuest quest) =>
        Shell.ShowPopup<Popup_Tutorial>(order: ORDER.UI_TOP).Initialize(quest, complated: true, null);

    public void Initialize(TQuest tQuest, bool complated, Callback<int>? callback)
    {
        _callback = callback;
        _tQuest = tQuest;
        IsCompleted = cancelable = complated;
        interruptsTyping = Focus.IsTyping;
        // Without quest data the method ends here: callback, quest and mode are already stored,
        // but texts, buttons and rewards stay untouched.
        if (QuestRule.GetData(tQuest) is not { } tutorial)
            return;

        header.SetHeaderText((complated ? "Popup_Tutorial_Title_Complated" : "Popup_Tutorial_Title").L());
        txtName.Text = tutorial.name ?? "";
        txtDesc.Text = complated ? "Popup_Tutorial_Complated".L() : QuestRule.GetDesc(tutorial, QuestState.NOT_STARTED) ?? "";
        btAccept.SetActive(!complated);
        btSkip.SetActive(!complated);
        btOK.SetActive(complated);
        Shell.PlaySE(complated ? "sfx_ui_guide_done" : "sfx_ui_guide_start");
        ShowRewards(tutorial, complated ? "Popup_Tutorial_RewardDesc_Complated" : "Popup_Tutorial_RewardDesc");
    }

    public void OnAccept()
    {
        PlayClick();
        // AnyStatus belongs to Begin, which deals with refusals itself. The popup stays open until
        // the reply is in.
        if (_tQuest is { } quest)
            Ask(new SetQuestStart { data_id = quest.data_id }, Begin, AskOptions.AnyStatus);
    }

    /// <summary>Asks first. The back key does the same, except that it closes the news of a completion.</summary>
    public void OnSkip()
    {
        if (IsCompleted)
        {
            OnOK();
            return;
        }
        // Nothing is sent or answered before the question is confirmed, so the offer stays open
        // beneath it.
        Shell.ShowQuestionOnTop("Alert_Tutorial_Skip".L(), () =>
        {
            PlayClick();
            if (_tQuest is { } quest)
                MyPlayer.Get()?.tutorial.SendSkipTutorialQuest(quest.data_id, null);
            Answer(Skipped);
        }).SetDeed("Popup_Tutorial_Skip");
    }

    public override void OnCancel()
    {
        PlayClick();
        Answer(Cancelled);
    }

    public override void OnOK()
    {
        PlayClick();
        Answer(Acknowledged);
    }

    // The key that led through the guide closes the news of its end.
    protected override void OnFrame()
    {
        if (IsCompleted && !interruptsTyping)
            TalkKeys.Run(this, [], OnOK);
    }

    void Answer(int result)
    {
        // A reply or a confirmation can arrive after the popup has closed; it is then dropped, and
        // the callback does not run.
        if (IsOpen)
            CloseAfter(() => _callback?.Invoke(result));
    }

    void Begin(SetQuestStart.Result reply)
    {
        // Only success closes the offer. After a refusal it stays open, so the player can make
        // room in the bag and accept again.
        if (StatusCode.IsSuccess(reply.status))
            Answer(Accepted);
        else if (reply.status == StatusCode.CANNOT_START_TUTORIAL_BAG_FULL)
            Shell.ShowQuestionOnTop("Alert_CannotStartTutorial_BagFull".L(), () =>
            {
                PlayClick();
                Panel_Items_Bag_2.Get()?.ShowExtendCapacity(isFull: false);
            }).SetDeed("Popup_ExtendCapacity_Extend");
        else
            Shell.HandleCommonStatus(reply.status);
    }

    void ShowRewards(ResourceQuest tutorial, string captionKey)
    {
        foreach (var reward in QuestRule.GetFilteredRewards(tutorial.rewards.Get()))
        {
            // A reward whose item has no data gets no cell, and so does not count below.
            if (ResourceItem.Get(reward.itemID) is not { } item)
                continue;
            var cell = rewards.CloneCell().Get<MultiPurposeCell>()!;
            cell.Get<Image>("Icon")!.Sprite = item.sprite.Get();
            cell.Get<Label>("Text")!.Text = NotationRule.ItemNotation(item.id, reward.count);
        }
        txtRewardDesc.Text = captionKey.L();
        // Counted after the loop, from the cells really made: two rewards with one unknown item
        // leave one cell and show the caption, while none hides both caption and list.
        txtRewardDesc.SetActive(rewards.GetUsedCellCount() > 0);
        rewards.SetActive(rewards.GetUsedCellCount() > 0);
    }
}
