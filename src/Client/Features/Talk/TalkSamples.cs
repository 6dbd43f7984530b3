/*
 * Fills the talk windows and the quest panel with fixed content, a sample for each form: answers
 * with quests, a plain line, a quest offer, an input, a timed choice, a conversation. The samples
 * built on TalkSample share one speaker and greeting, and their Prepare has to run before Fill,
 * since filling can read the logged-in player.
 */
using static Orvane.Constants;

namespace Orvane;

/// <summary>A talk with the innkeeper, typed to its end.</summary>
abstract class TalkSample : Sample<Popup_NPCSay>
{
    protected static ResourceUnit Hilda => ResourceUnit.Get(201)!;

    /// <summary>
    /// Needs unit 201 to exist and to have at least one say key, or it throws.
    /// </summary>
    protected static string Greeting => Hilda.sayKeys[0].L();

    public override float Seconds => 5;

    public override void Prepare() => SamplePlayer.LogIn();
}

sealed class Popup_NPCSaySample : TalkSample
{
    protected override void Fill(Popup_NPCSay window)
    {
        // Puts quest 101 under way before the window gets its quests. Quest 1 has no entry here,
        // so the two handed over below differ in state.
        MyPlayer.Get()!.SetQuestDic([new() { data_id = 101, state = QuestState.DOING }]);
        TNPCCommandSelection[] choices =
        [
            new() { textSelection = "Talk_Heal".L(), textTooltip = "Talk_Free".L(), isPremium = true },
            new() { textSelection = "Talk_Chat".L() },
        ];
        window.Say(Hilda, null, Greeting, NPCCommand.CHAT, choices, quests: [new() { data_id = 1 }, new() { data_id = 101 }]);
    }
}

sealed class Popup_NPCSayLineSample : TalkSample
{
    protected override void Fill(Popup_NPCSay window) => window.Say(Hilda, null, Greeting, NPCCommand.CHAT);
}

sealed class Popup_NPCSayOfferSample : TalkSample
{
    /// <summary>
    /// Throws if quest 101 is missing or has no start pattern.
    /// </summary>
    protected override void Fill(Popup_NPCSay window) =>
        window.InitializeWithQuest(
            new() { data_id = 101 }, ResourceManager.Get().GetQuestByID(101)!.startPattern!.Get(), showAllowDeny: true, null);
}

sealed class Popup_NPCSayInputSample : TalkSample
{
    protected override void Fill(Popup_NPCSay window) => window.Say(Hilda, null, Greeting, NPCCommand.INPUT);
}

sealed class Popup_NPCSayTimedSample : TalkSample
{
    protected override void Fill(Popup_NPCSay window) => window.InitializeWithTimer(
        Hilda, null, Greeting, NPCCommand.SELECT_WAIT_PARTNER,
        [new() { textSelection = "OK".L() }, new() { textSelection = $"*{"Cancel".L()}" }], 30, null, null);
}

sealed class Popup_ConversationSample : Sample<Popup_Conversation>
{
    public override float Seconds => 7;

    /// <summary>
    /// Speaker.Parse reads "204_0" as unit 204 with emotion 0. The text is handed over as a key,
    /// without L().
    /// </summary>
    protected override void Fill(Popup_Conversation window) =>
        window.Instant(new() { speaker = "204_0", text = "Npc_Say_204_2", hasNext = true });
}

sealed class Panel_NPCSayQuestSample : SceneSample<Panel_NPCSayQuest>
{
    public override float Seconds => 3.5f;

    protected override void Fill(Panel_NPCSayQuest panel) => panel.Initialize(QuestState.NOT_STARTED, 1);
}
