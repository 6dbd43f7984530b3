/*
 * Previews the costume bonus row for the cape, with the sample profile logged in.
 */
namespace Orvane;

sealed class AvatarSlotOptionSample : Sample<AvatarSlotOption>
{
    public override void Prepare() => ProfileSample.LogIn();

    protected override void Fill(AvatarSlotOption row)
    {
        row.slot = Panel_Items_PlayerInfo.Slot.CAPE;
        row.Refresh();
    }
}
