/*
 * Plays a quest's steps one after another without waiting for the player. Initialize picks the
 * script for the quest's state, InitializeChat queues it and starts Play as a coroutine, and Play
 * types each text or shows each effect, then closes the box through OnCancel. The queue, the
 * coroutine's ID and the blocking flag are shared by these methods, so a run is stopped by
 * StopDialogue before another begins. While the box is active, each frame also divides the room
 * between it and the questions at the bottom.
 */
using System.Collections;
using static Orvane.UIEffectManager;

namespace Orvane;

/// <summary>
/// The box in which a quest's lines play by themselves, when it is taken or handed in away from its people. The player goes on
/// playing meanwhile.
/// </summary>
public sealed class Panel_NPCSayQuest : EventBehaviour, IPointerClickHandler
{
    /// <summary>
    /// A line of 30 letters takes 1.8 seconds at the first pace and 0.5 at the hurried one.
    /// </summary>
    const float SecondsPerLetter = 0.06f, HurriedSecondsPerLetter = 1 / 60f;
    const float PagePause = 0.8f, LastPause = 1;
    const float WidthForTwo = 1260, WidthBeside = 420, Aside = -244, QuestionAside = 190, GapAbove = 8;

    /// <summary>A tutorial waits for the box to close.</summary>
    public bool waitStartTutorial;

    readonly Image imgNPCIcon = null!;
    readonly Label txtNPCName = null!;
    readonly Typewriter txtChatText = null!;

    ResourceQuest? _questData;
    Queue<QuestPattern> _questPatterns = [];
    long _chatSayingID = CoroutineManager.None;
    bool _sayForced, isBlocking;
    UIEffect? effect;

    public void Initialize(int state, long questID)
    {
        _questData = ResourceManager.Get().GetQuestByID(questID);
        // Sent ahead of the checks, because Close sends the matching false on the early exit below
        // too.
        TellServer(isTalking: true);
        if (_questData == null || state > QuestState.GOT_REWARD)
        {
            Close();
            return;
        }

        // A COMPLETED quest plays its accept script if it has a COLLECT_ITEM objective, and its
        // complete script otherwise. A missing script becomes an empty queue: the box then stays
        // blank for LastPause, one second, and closes.
        bool isAccepting = state <= QuestState.DOING
            || state == QuestState.COMPLETED && QuestRule.ContainObjective(_questData, QuestObjectiveType.COLLECT_ITEM);
        InitializeChat((isAccepting ? _questData.acceptPattern : _questData.completePattern)?.Get() ?? []);
    }

    public void InitializeChat(IEnumerable<QuestPattern> patterns)
    {
        // Copied, so that dequeuing leaves the caller's list whole and OnTouch can pass in the
        // present queue itself.
        _questPatterns = new(patterns);
        StopDialogue();
        SetActive(true);
        _chatSayingID = CoroutineManager.StartGetID(Play());
    }

    /// <summary>Hurries the line that is being typed.</summary>
    public void OnTouch()
    {
        if (_chatSayingID > 0)
        {
            // Also halves the pause after this line, from 0.8 to 0.4 seconds. Play clears it at
            // the next step.
            _sayForced = true;
            txtChatText.SetPace(HurriedSecondsPerLetter);
        }
        else if (Shell.GetPopup<Popup_NPCShop>() == null)
        {
            InitializeChat(_questPatterns);
        }
    }

    public void OnPointerClick(PointerEvent pointer) => OnTouch();

    public void OnCancel()
    {
        Close();
        if (Panel_SideSummaryInfo.Get() is { } summary)
        {
            summary.ForceActive(true);
            summary.tabs.SetCurrentIndex((int)Panel_SideSummaryInfo.TabIndex.QUEST);
        }
        if (waitStartTutorial && Panel_Tutorials.Instance is { } tutorials)
        {
            // Cleared before the refresh, so one wait leads to one refresh. Without a tutorial
            // panel it stays set for the next close.
            waitStartTutorial = false;
            tutorials.RefreshTutorial();
        }
    }

    protected override void OnFrame() => ShareRoom(isSpeaking: true);

    protected override void OnDeactivate()
    {
        Shell.StopSE(Speaker.DefaultSound);
        // No frame follows to correct the questions' offset, so it is set back to zero here.
        ShareRoom(isSpeaking: false);
    }

    protected override void OnDestroyed()
    {
        StopDialogue();
        base.OnDestroyed();
    }

    static void TellServer(bool isTalking) => WorldClient.Get().SendPacket(new SetPlayerTouchingQuestNPC { value = isTalking });

    /// <summary>
    /// In landscape questions come to the same place over the slots. Lines and question then stand side by side between the pad and
    /// the potions, or in a narrow window the question above the lines. In portrait the lines leave the player in sight.
    /// </summary>
    void ShareRoom(bool isSpeaking)
    {
        var window = Stage.Current.Window.Size;
        bool isMeeting = isSpeaking && SuperLayoutElement.landscape && Shell.FindAside(Spot.Bottom) != null;
        // The width is compared in canvas units: 2520 pixels at scale 2 make 1260, just enough for
        // both side by side, while 2000 make 1000 and put the question above.
        bool isBeside = isMeeting && window.X / Canvas.ScaleFor(window) >= WidthForTwo;
        Object.Box.MaxWidth = isBeside ? WidthBeside : Length.Auto;
        Object.Box.Offset = new Vector2(isBeside ? Aside : 0, isSpeaking && !SuperLayoutElement.landscape ? -DepthUnderPlayer : 0);
        // OverSlots is taken off the height the question has to clear. With a margin of 100, a
        // height of 150 and OverSlots at 200, say, it moves by 100 + 150 + 8 - 200 = 58.
        var aside = !isMeeting ? Vector2.Zero
            : isBeside ? new(QuestionAside, 0)
            : new(0, Object.Box.Margin.Bottom + Rect.Height + GapAbove - UIPopup.OverSlots);
        foreach (var question in Shell.popups.Where(static open => open.Aside == Spot.Bottom))
            question.Object.Box.Offset = aside;
    }

    /// <summary>How much lower it stands at a map's upper end, where the player comes up to its place.</summary>
    float DepthUnderPlayer
    {
        get
        {
            // The box still carries the last frame's offset, so that is taken out to measure from
            // its unshifted place; otherwise each frame's result would change the next one. With
            // scale 2, an unshifted top at 400 and the player's Y at 300, it goes 100 / 2 + 8 = 58
            // lower.
            float scale = Canvas.ScaleFor(Stage.Current.Window.Size), shift = Object.Box.Offset.Y * scale;
            return Scene_Game.Get()?.PlayerInWindow is { } player && player.Center.Y > Rect.World.Y - shift
                ? (Rect.World.Top - shift - player.Y) / scale + GapAbove
                : 0;
        }
    }

    void Close()
    {
        SetActive(false);
        StopDialogue();
        _questPatterns.Clear();
        TellServer(isTalking: false);
    }

    void StopDialogue()
    {
        _chatSayingID = CoroutineManager.Stop(_chatSayingID);
        EndEffect();
    }

    IEnumerator Play()
    {
        // Blanks the box, so that an earlier line does not show while a script opens with an
        // effect.
        ShowLine(null, "", "");
        Shell.PlaySE(Speaker.DefaultSound);
        ResourceUnit? lastSpeaker = null;
        while (_questPatterns.TryDequeue(out var step))
        {
            _sayForced = false;
            if (step.type == QuestPatternType.TEXT)
            {
                var speaker = Speaker.Of(step, _questData);
                // A new speaker adds this pause to the one after the last line, 1.6 seconds
                // together. A step without a unit counts as a change too, but lastSpeaker keeps
                // the unit, so its return brings no second pause.
                if (lastSpeaker != null && speaker != lastSpeaker)
                    yield return Wait.Seconds(PagePause);
                lastSpeaker = speaker ?? lastSpeaker;
                ShowLine(speaker, step.speaker, step.text?.Replace(@"\n", "\n"));
                while (txtChatText.IsTyping)
                    yield return Wait.Frame;
                Shell.StopSE(Speaker.DefaultSound);
                yield return Wait.Seconds(_sayForced ? PagePause / 2 : PagePause);
            }
            else if (step.type == QuestPatternType.UI_FX_TO_TARGET)
            {
                BeginEffect(step.param1 ?? "");
                if (step.time > 0)
                    yield return Wait.Seconds(step.time);
                EndEffect();
            }
        }
        yield return Wait.Seconds(LastPause);
        OnCancel();
    }

    void ShowLine(ResourceUnit? speaker, string? name, string? text)
    {
        Speaker.Show(imgNPCIcon, speaker, name, text);
        txtNPCName.Text = speaker?.name ?? name ?? "";
        // A touch during the pause between speakers comes before this line starts, so the flag is
        // read here as well.
        txtChatText.Type(text, _sayForced ? HurriedSecondsPerLetter : SecondsPerLetter);
    }

    void BeginEffect(string name)
    {
        var effects = UIEffectManager.Get();
        isBlocking = true;
        effects.SetBlocker(true, EffectAlignment.TOP);
        effects.SetBlockerColor(Color.Black, EffectAlignment.TOP);
        effects.SetBlockerAlpha(1, EffectAlignment.TOP);
        effect = effects.PlayEffect(name, alignment: EffectAlignment.TOP);
    }

    void EndEffect()
    {
        // StopDialogue comes here at every start and close, so the blocker is lifted only if
        // BeginEffect has set it.
        if (!isBlocking)
            return;
        isBlocking = false;
        Existing?.DestroyEffect(effect);
        Existing?.SetBlocker(false, EffectAlignment.TOP);
    }
}
