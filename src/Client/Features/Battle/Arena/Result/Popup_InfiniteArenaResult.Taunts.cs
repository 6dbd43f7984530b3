namespace Orvane;

// A few short words for the others. A line is seen when the server passes it back.
public sealed partial class Popup_InfiniteArenaResult
{
    static readonly string[] TauntSounds =
        ["sfx_ui_endless_emo_provoke", "sfx_ui_endless_emo_bye", "sfx_ui_endless_emo_admire"];

    /// <param name="index">1 provokes, 2 says goodbye, 3 admires.</param>
    public void OnEmoticon(int index)
    {
        if (totalPlayerCellDic.GetValueOrDefault(Me.gs_id) is not { IsSaying: false })
            return;
        string? line = Localizer.Get().GetRandom($"{(_isWin ? "ArenaWinSay" : "ArenaLoseSay")}_{index}");
        if (line == null)
            return;
        if (TauntSounds.GetSafe(index - 1) is { } sound)
            Shell.PlaySE(sound);
        WorldClient.Get().SendPacket(new Say { text = line, chat_message_type = ChatMessageType.NON_CHAT_MESSAGE });
    }

    void OnProvoke() => OnEmoticon(1);

    void OnBye() => OnEmoticon(2);

    void OnAdmire() => OnEmoticon(3);

    [OnPacket]
    void ShowSpeech(Say say)
    {
        if (say.player_id >= 1)
            totalPlayerCellDic.GetValueOrDefault(say.player_id)?.SetSayText(say.text);
    }
}
