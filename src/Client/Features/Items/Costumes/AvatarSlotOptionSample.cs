namespace Orvane;

sealed class AvatarSlotOptionSample : Sample<AvatarSlotOption>
{
    protected override void Fill(AvatarSlotOption screen) => screen.Show(ResourceManager.Get().GetAvatarOption(1), wornGrade: 3);
}
