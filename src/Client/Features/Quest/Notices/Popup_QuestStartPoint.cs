namespace Orvane;

/// <summary>Offers the quest whose start point the player has stepped on.</summary>
public sealed class Popup_QuestStartPoint : UIPopup
{
    readonly Label txtQuestName = null!;

    ResourceQuest? _resQuest;

    public override PopupKind Kind => PopupKind.Notice | PopupKind.Unsolicited;

    public void Initialize(long questID)
    {
        _resQuest = ResourceManager.Get().GetQuestByID(questID);
        if (_resQuest == null)
            Hide();
        else
            txtQuestName.Text = _resQuest.name ?? "";
    }

    public override void OnOK()
    {
        base.OnOK();
        if (_resQuest != null)
            MyPlayer.Get()?.quest.OnSayNPCQuest(QuestState.NOT_STARTED, QuestRule.GetFakeTQuest(_resQuest));
    }
}
