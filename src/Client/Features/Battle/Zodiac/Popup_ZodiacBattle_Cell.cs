/*
 * Draws one row of the room list from a TZodiacBattleInfo. Show sets each part anew, and either
 * the fighters' counts or the winner is visible, depending on whether the state is WILL_ENDED or
 * ENDED. IsHere tells whether the player is in that very room, which changes the progress text,
 * the mark and whether the row can be pressed.
 */
using static Orvane.Wire.RoomState;

namespace Orvane;

/// <summary>One battle room: how many fight in it for each nation, or who has won it.</summary>
public sealed class Popup_ZodiacBattle_Cell : Button, ICell<TZodiacBattleInfo>
{
    readonly Label txt_Name = null!, txt_Progress = null!;
    readonly Label txt_Ardenvale = null!, txt_Brackmoor = null!, txt_ResultNation = null!;
    readonly SceneObject obj_Counts = null!, obj_Result = null!, Img_Selected = null!;
    readonly Image Img_ResultNation = null!;

    public void Show(TZodiacBattleInfo info)
    {
        bool isOver = info.state is WILL_ENDED or ENDED;
        bool isHere = IsHere(info);
        txt_Name.Text = $"{ResourceMap.GetName(info.map_id)} {info.index}";
        txt_Progress.Text = (isHere ? "Popup_ZodiacBattle_Entry" : GetStateString(info.state)).L();
        txt_Progress.Ink = info.state == PLAYING ? "good" : "quiet";
        txt_Ardenvale.Text = $"{info.ardenvale_number}";
        txt_Brackmoor.Text = $"{info.brackmoor_number}";
        Interactable = IsEntry(info);
        Img_Selected.SetActive(isHere && !isOver);
        obj_Counts.SetActive(!isOver);
        obj_Result.SetActive(isOver);
        if (isOver)
            ShowWinner(info.win_team);
    }

    /// <summary>
    /// A row can be pressed when there is a player, who is not in this room already, and the room
    /// is not over.
    /// </summary>
    public static bool IsEntry(TZodiacBattleInfo info) =>
        MyPlayer.Get() != null && !IsHere(info) && info.state is not (WILL_ENDED or ENDED);

    /// <summary>The key of its text.</summary>
    public static string GetStateString(int state) => state switch
    {
        WAITING or FINAL_READY => "ZodiacBattle_Waiting",
        WILL_ENDED or ENDED => "Popup_ZodiacBattle_Exit",
        _ => "TRoom_Playing",
    };

    /// <summary>
    /// The server is compared as well as the room, so a room with the same id on another server
    /// does not count. With no current room the result is false.
    /// </summary>
    static bool IsHere(TZodiacBattleInfo info) =>
        Room.Get()?.id == info.room_id && MyPlayer.Get()?.gs_loginResult.server?.id == info.server_id;

    void ShowWinner(int nation)
    {
        // For a draw the icon is hidden, since nation 0 would give the index -1.
        Img_ResultNation.SetActive(nation >= 1);
        Img_ResultNation.Sprite = GlobalData.Get().GetNationIcon(nation - 1);
        txt_ResultNation.Text = nation < 1 ? "System_Draw".L() : $"{$"Hometown_{nation}".L()} {"Win".L()}";
        txt_ResultNation.Ink = ThemeInks.OfNation(nation);
    }
}
