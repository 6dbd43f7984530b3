using static Orvane.Panel_Items_PlayerInfo.Slot;

namespace Orvane;

/// <summary>
/// The bonus of one costume slot by grade, with the worn costume's line marked, and a button to change the bonus.
/// </summary>
public sealed class AvatarSlotOption : Component
{
    const int ShownGrades = 4;
    const int AnyJob = -1;

    static readonly List<Panel_Items_PlayerInfo.Slot> CostumeSlots = [HAT, WEAPON, SHIELD, SHIRT, FACE_DECORATION, CAPE];

    public Panel_Items_PlayerInfo.Slot slot;

    readonly Label txtName = null!;
    readonly Label txtStat = null!;

    /// <summary>The slot's place among the costume slots.</summary>
    public int SlotIndex => CostumeSlots.IndexOf(slot);

    public void Refresh()
    {
        var player = MyPlayer.Get();
        var option = ResourceManager.Get().GetAvatarOption(player?.gs_avatarOptionIDs.GetSafe(SlotIndex, -1) ?? -1);
        Show(option, player?.GetEquipedAvatarItem(SlotIndex) is { } worn ? ItemRule.GetGrade(worn) : null);
    }

    public void OnChangeOption()
    {
        MyGameManager.Get().PlayClick();
        Popup_AvatarSlotOption.Show(this, SlotIndex);
    }

    internal void Show(ResourceAvatarOption? option, int? wornGrade)
    {
        if (option is not { type: AvatarOptionType.STAT })
        {
            txtName.Text = txtStat.Text = "";
            return;
        }
        txtName.Text = ResourceOption.GetName(option.stat, AnyJob);
        txtStat.Text = string.Join('\n', option.options.TakeLast(ShownGrades).Select(entry =>
        {
            var line = $"[{ItemGrade.GetGradeText(entry.grade)}] +{entry.value}";
            return entry.grade == wornGrade ? $"<color=yellow>{line}</color>" : line;
        }));
    }
}
