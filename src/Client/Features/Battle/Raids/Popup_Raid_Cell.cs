namespace Orvane;

/// <summary>A raid in the list: who rules there, and from which level one may face them.</summary>
public sealed class Popup_Raid_Cell : Button
{
    readonly Label txtName = null!, txtBossName = null!;
    readonly Image imgBossIcon = null!;

    public void Initialize(ResourceMap resMap)
    {
        txtName.Text = $"{"PlayerLevel_F".L(resMap.minLevel)} {resMap.name.RemoveBracket()}";
        txtBossName.Text = resMap.bossName;
        imgBossIcon.Sprite = resMap.icon.Get();
    }
}
