namespace Orvane;

/// <summary>How the button of a package or a mission looks in each state.</summary>
[Unused]
public static class PackageButtons
{
    extension(PackageRule)
    {
        public static Skin? GetButtonSpriteByState(int state) => GlobalData.Get().GetButton(state switch
        {
            ResourcePackage.State.COMPLETED => 1,
            ResourcePackage.State.GOT_REWARD => 0,
            _ => 2,
        });
    }
}
