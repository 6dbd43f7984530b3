using static Orvane.Panel_Items_PlayerInfo.Slot;

namespace Orvane;

/// <summary>
/// The bonus of one costume slot by grade, with the worn costume's line marked, and a button to change the bonus.
/// </summary>
public sealed class AvatarSlotOption : Component
{
    const int ShownGrades = 4;

    static readonly List<Panel_Items_PlayerInfo.Slot> CostumeSlots = [HAT, WEAPON, SHIELD, SHIRT, FACE_DECORATION, CAPE];

    public Panel_Items_PlayerInfo.Slot slot;

    readonly Label txtName = null!;
    readonly Label txtStat = null!;
    readonly Image imgSlot = null!;

    /// <summary>The slot's place among the costume slots.</summary>
    public int SlotIndex => CostumeSlots.IndexOf(slot);

    /// <summary>An alias for templates, where the attribute "slot" is taken.</summary>
    public Panel_Items_PlayerInfo.Slot costume { get => slot; set => slot = value; }

    /// <summary>Writes the name of a slot's bonus, and its steps.</summary>
    public static void Describe(int slotIndex, Label name, Label steps)
    {
        var player = MyPlayer.Get();
        var option = ResourceManager.Get().GetAvatarOption(player?.gs_avatarOptionIDs.GetSafe(slotIndex, -1) ?? -1);
        if (option is not { type: AvatarOptionType.STAT })
        {
            name.Text = steps.Text = "";
            return;
        }
        int? wornGrade = player!.GetEquipedAvatarItem(slotIndex) is { } worn ? ItemRule.GetGrade(worn) : null;
        name.Text = ResourceOption.GetName(option.stat);
        steps.Text = string.Join('\n', option.options.TakeLast(ShownGrades).Select(entry =>
        {
            string line = $"[{ItemGrade.GetGradeText(entry.grade)}] +{entry.value}";
            return entry.grade == wornGrade ? $"<b>{line}</b>".FormatColor(((Ink)"good").In(Tone.Parse("linen"))) : line;
        }));
    }

    public void Refresh()
    {
        imgSlot.Sprite = WornSlot.Costumes.GetSafe(SlotIndex) is { } worn ? Panel_Items_PlayerInfo.IconOf(worn) : null;
        Describe(SlotIndex, txtName, txtStat);
    }

    public void OnChangeOption()
    {
        Shell.PlayClick();
        Popup_AvatarSlotOption.Show(this, SlotIndex);
    }
}
