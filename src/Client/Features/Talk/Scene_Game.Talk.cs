/*
 * Turns the server's talk commands into windows and sends the answers back. HandleNPCCommand gives
 * lines to ShowLine, which fills the talk window, and other commands to OpenService, after which
 * it reports the command as ended. Staged conversations and directions for navigation come as
 * packets of their own and do not pass through it.
 */
using static Orvane.Constants;

namespace Orvane;

// Talks with the people of the world, which the server leads.
public sealed partial class Scene_Game
{
    public void HandleNPCCommand(TNPCCommand c)
    {
        if (c.type is NPCCommand.CHAT or NPCCommand.INPUT || NPCCommand.isWaitPartnerType(c.type))
        {
            ShowLine(c);
            return;
        }

        // Hide and not Leave: the server itself has moved on, so closing the talk sends no reply.
        Shell.GetPopup<Popup_NPCSay>()?.Hide();
        Shell.HideAllPopupByType<Popup_NPCBase>();
        // NONE only closes the windows and is not answered, unlike the services below.
        if (c.type == NPCCommand.NONE)
            return;
        OpenService(c);
        EndNPCCommand();
    }

    public void EndNPCCommand() => Reply(NPCCommand.NONE, 0);

    static void Reply(int type, int result) => WorldClient.Get().SendPacket(new NPCCommandReply { type = type, result = result });

    static void ShowLine(TNPCCommand c)
    {
        var person = ResourceUnit.Get(c.npcDataID);
        // An open window is used again, so the clearing of other windows and the opening event in
        // OpenTalk come only when a talk starts.
        var window = Shell.GetPopup<Popup_NPCSay>() ?? OpenTalk(person);
        if (NPCCommand.isWaitPartnerType(c.type))
        {
            window.InitializeWithTimer(person, c.name, c.text, c.type, [.. c.npcSelections], c.timer, Choose,
                () => Reply(c.type, Popup_NPCSay.TimedOut), person?.dialogSound);
        }
        else if (c.quests.FindAll(static quest => quest.state == QuestState.COMPLETED) is [var finished]
            && QuestRule.GetData(finished) != null)
        {
            // Exactly one finished quest with known data is handed in at once, in place of the
            // server's line and the other quests. With none, or with two or more, the player gets
            // the list below.
            window.HandIn(finished, person?.dialogSound);
        }
        else
        {
            // State decides first, then type, then the ID, which settles ties: of two quests alike
            // in both, 7 stands before 12. A quest without data has a null type, which sorts
            // first, but PrepareChoices makes no cell for it.
            var quests = c.quests.OrderBy(static quest => QuestRule.GetNpcSaySortValueByState(quest.state))
                .ThenBy(static quest => QuestRule.GetData(quest)?.type)
                .ThenBy(static quest => quest.data_id);
            window.Say(person, c.name, c.text, c.type, [.. c.npcSelections], Choose, [.. quests], person?.dialogSound);
        }

        void Choose(int index)
        {
            Reply(c.type, index);
            // For this type the player also says the chosen words, after the reply has gone out.
            if (c.type == NPCCommand.SELECT_WAIT_PARTNER_WITH_SAY && c.npcSelections.GetSafe(index) is { } choice)
            {
                WorldClient.Get().SendPacket(
                    new Say { text = choice.textSelection, chat_message_type = (int)ChatMessageType.NON_CHAT_MESSAGE });
            }
        }
    }

    static Popup_NPCSay OpenTalk(ResourceUnit? person)
    {
        // The others are closed before the new window is shown, or it would be hidden with them.
        Shell.HideAllPopups();
        Get()?.CloseHudWindows();
        var window = Shell.ShowPopup<Popup_NPCSay>();
        window.LeaveTyping();
        Shell.DispatchEvent(GameEventType.SHOW_NPC_SAY_POPUP, person);
        return window;
    }

    void OpenService(TNPCCommand c)
    {
        switch (c.type)
        {
            case NPCCommand.SHOP or NPCCommand.SELL_SHOP:
                Popup_NPCShop.Show(c);
                break;
            case NPCCommand.STORAGE:
                Popup_Storage.Show(c.storage_item_id);
                break;
            case NPCCommand.ENTER_PREMIUM_DUNGEON:
                // A map number too large for an int becomes 2147483647 instead of wrapping round
                // to a wrong one.
                EnterPremiumDungeon(int.CreateSaturating(c.mapID));
                break;
            case NPCCommand.OPEN_CASH_SHOP:
                Popup_CashShop.ShowCategory(CategoryKeyOf(c.text));
                break;
            case NPCCommand.OPEN_CRAFT:
                Popup_Craft.Show();
                break;
            case NPCCommand.OPEN_EVENT_TOKEN_EXCHANGE:
                Shell.ShowPopup<Popup_EventTokenExchange>().Initialize();
                break;
            case NPCCommand.OPEN_UPGRADE_ZODIAC:
                Popup_UpgradeZodiac.Show();
                break;
            case NPCCommand.OPEN_ARENA:
                Popup_InfiniteArena.Show(c);
                break;
        }
    }

    /// <param name="text">"main, sub", or empty for no category.</param>
    static int? CategoryKeyOf(string text)
    {
        string[] names = text.Split(',', StringSplitOptions.TrimEntries);
        // "Weapon, Sword" gives "Weapon" and "Sword"; "Weapon" alone gives an empty second name.
        // The text itself is tested, because splitting an empty one still yields one empty name.
        return text == "" ? null : ShopItemCategory.GetKey(names[0], names.GetSafe(1) ?? "");
    }

    [OnPacket]
    void FollowNPCCommand(GotNPCCommand got)
    {
        // Only the first command is carried out; an empty list changes nothing.
        if (got.commands is [var first, ..])
            HandleNPCCommand(first);
    }

    [OnPacket]
    static void ShowConversationLine(ShowConversation line)
    {
        // An empty text is the sign to close the conversation.
        if (line.text == "")
        {
            Shell.HideAllPopupByType<Popup_Conversation>();
            return;
        }
        var window = Shell.GetPopup<Popup_Conversation>();
        // An open window just takes the next line; its place behind the questions is set only when
        // it is first shown.
        if (window == null)
        {
            window = Shell.ShowPopup<Popup_Conversation>(poolable: true);
            window.LeaveQuestionsInFront();
        }
        window.LeaveTyping();
        window.Instant(line);
    }

    [OnPacket]
    static void FollowDirections(StartNavigationTo way)
    {
        // Directions count only during automatic play; otherwise they are dropped and the player
        // keeps control.
        if (IsAutoOn)
            NavigationManager.Get().StartNavigationToMap(
                way.map_id, NavigationManager.StartType.MAP, way.object_name, null, false);
    }
}
