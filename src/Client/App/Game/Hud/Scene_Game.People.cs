using static Orvane.Constants;

namespace Orvane;

// Talks with the people of the world, which the server leads.
public sealed partial class Scene_Game
{
    /// <summary>The line that waits for the player's answer.</summary>
    Popup_Alert_Thumb? spokenLine;

    public void HandleNPCCommand(TNPCCommand c)
    {
        WithdrawLine();
        if (c.type == NPCCommand.CHAT)
        {
            ShowLine(c);
        }
        else if (c.type == NPCCommand.STORAGE)
        {
            Popup_Storage.Show(c.storage_item_id);
        }
        else if (c.type != NPCCommand.NONE)
        {
            // Not built yet: questions that are typed or timed, and the shops and other screens that people open.
            NotYet.Say(NotYet.Feature.Other);
            EndNPCCommand();
        }
    }

    public void EndNPCCommand() => WorldClient.Get().SendPacket(new NPCCommandReply { type = NPCCommand.NONE });

    [OnPacket]
    void FollowNPCCommand(GotNPCCommand got)
    {
        if (got.commands is [var first, ..])
            HandleNPCCommand(first);
    }

    // Not built yet: the real window, Popup_NPCSay, with its choices and quests. An alert stands in for it; as that cannot
    // show choices, it ends a talk that has some rather than pick one unseen.
    void ShowLine(TNPCCommand c)
    {
        var person = ResourceUnit.Get(c.npcDataID);
        var goesOn = false;
        Shell.HideAllPopups();
        spokenLine = Shell.ShowPopup<Popup_Alert_Thumb>().SetTitle(c.name);
        spokenLine.InitUnit(person, Popup_Alert.Type.OK, c.text, _ => goesOn = c.npcSelections.Count == 0);
        // A veil would flash between one line and the next.
        spokenLine.Get<Backdrop>()!.Veil = "none";
        spokenLine.SetOnClose(() =>
        {
            spokenLine = null;
            if (goesOn)
                WorldClient.Get().SendPacket(new NPCCommandReply { type = c.type });
            else
                EndNPCCommand();
        });
    }

    /// <summary>The server has moved on, and wants no answer to it.</summary>
    void WithdrawLine()
    {
        spokenLine?.SetOnClose(null);
        spokenLine?.Hide();
        spokenLine = null;
    }
}
