namespace Orvane;

/// <summary>A line that a non-player character says in passing, with its picture.</summary>
public sealed class Popup_Toast_Npc : Popup_Toast
{
    readonly Image imgNpc = null!;

    /// <summary>For a character that the tables do not know, the toast closes unseen.</summary>
    public void Initialize(long npcID, string key, float time)
    {
        if (ResourceUnit.Get(npcID) is not { } speaker)
        {
            Hide();
            return;
        }
        Shell.PlaySE("sfx_ui_dialog_2");
        imgNpc.Sprite = speaker.sprite.Get();
        text!.Text = key;
        SetTime(time);
    }

    public override void Initialize(string text, Sprite? spriteIcon = null, List<TItem>? items = null) { }
}
