namespace Orvane;

// What the platform shows in front of the game.
public abstract partial class Kivo
{
    /// <summary>Whether there are notices, a community and a service centre to show.</summary>
    public virtual bool HasPages() => false;

    public abstract void ShowWeb(VKPWebInfo webInfo, Action<VKPKivoCloseResult>? closed);

    public abstract void ShowNotice(Action<VKPKivoCloseResult>? closed);

    public abstract void ShowFAQ();

    /// <summary>The store's own list, not the game's.</summary>
    public abstract void ShowAchievements();

    public abstract void ShowCommunity(Action<string>? click, Action<VKPKivoCloseResult>? closed, Action<VKPResult>? failed);

    public abstract void ShowHelpCenter(VPCSInfo csInfo);

    /// <summary>The service centre, from which the player can also leave the publisher.</summary>
    public abstract void ShowPlate(
        int group, VPCSInfo param, Action<VKPKivoCloseResult>? closeAction, Action<VKPResult>? dataBackupAction = null,
        Action<VKPResult>? dataRestoreAction = null, Action<VKPResult>? varkelUnregisterAction = null,
        Action<VKPKivoPlateActionPerformedResult>? actionPerformedAction = null);

    /// <summary>The last thing before the game ends: the player stays (dismiss) or goes (exit).</summary>
    public abstract void ShowEndingBanner(Action<string>? click, Action<VKPResult>? failed, Action? dismiss, Action? exit);
}
