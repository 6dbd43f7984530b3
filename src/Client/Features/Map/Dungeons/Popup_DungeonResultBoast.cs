/*
 * Builds a card from a raid result: a preview picture of the player and, if a rare item was won, a
 * panel about that item. The panel is filled at once, while the picture comes through the
 * ShowPicture callback and fades in. OnSnap hides the buttons, captures the card's part of the
 * screen, and shows them again however the capture ends.
 */
namespace Orvane;

/// <summary>A card of the player with the rare thing won in a raid, to be saved as a photo.</summary>
public sealed class Popup_DungeonResultBoast : UIPopup
{
    const float FadeSeconds = 0.3f;

    readonly UIRect rectContents = null!;
    readonly RawImage rawImgPreview = null!;
    readonly SceneObject objItemPanel = null!;
    readonly Image imgItemIcon = null!;
    readonly Label txtPlayerInfo = null!, txtBoast = null!;
    readonly CanvasGroup objButtons = null!;

    public void Initialize(TPlayerRaidInfo playerRaidInfo)
    {
        if (playerRaidInfo.player is not { } player)
            return;
        Shell.PlaySE("sfx_ui_showoff");
        // The pose follows the rank: 1 dances, 2 takes the victory pose, and any other rank passes
        // 0.
        int pose = playerRaidInfo.rank switch { 1 => MovableUnit.ActionType.Dance, 2 => MovableUnit.ActionType.Victory, _ => 0 };
        StartRoutine(GameUtility.PopPreviewCell(
            GlobalData.Get().prefabPreviewCell!, player, player.clothes, ShowPicture, pose,
            hideHat: player.@private?.hide_hat ?? false));

        // The first rare item in reward order wins, and ids without an item are passed over. With
        // no rare item the panel is not filled, but the picture still comes.
        var prize = playerRaidInfo.rewards.Select(reward => ResourceItem.Get(reward.data_id))
            .FirstOrDefault(item => item?.ContainsTag(ResourceTag.RARE) == true);
        if (prize == null)
            return;
        var today = GameTime.Get().NowLocal;
        objItemPanel.SetActive(true);
        imgItemIcon.Sprite = prize.sprite.Get();
        txtPlayerInfo.Text = "Boast_Name_F".L(player.@public?.level, player.@public?.name, GameSettings.GetServerGroupName());
        txtBoast.Text =
            "Boast_Message_Base_F".L(today.Year, Constants.GetTimeSeasonText(today.Month), "Boast_GetItem".L(prize.name));
        UIEffectManager.Get().PlayEffectOnUI("UI_Effect_Sparkle", objItemPanel);
    }

    public void OnSnap()
    {
        // Makes the buttons invisible instead of inactive, so that the card keeps its place for the capture.
        ShowButtons(false);
        var card = rectContents.World;
        // The vertical position is counted from the window's opposite edge: a window 720 high and
        // a Top of 600 give 120. The casts drop fractions.
        Object.GetOrAdd<CaptureAndSave>().CaptureAndSaveToAlbum(
            (int)card.X, (int)(Object.Stage.Window.Size.Y - card.Top), (int)card.Size.X, (int)card.Size.Y,
            _ => Finish("Toast_Screenshot_Taken"), _ => Finish("Toast_Screenshot_Error"), _ => Finish("Toast_Screenshot_Error"));

        void Finish(string key)
        {
            Shell.ShowCenterLabel(key.L());
            ShowButtons(true);
        }
    }

    protected override void OnDestroyed()
    {
        UIEffectManager.Existing?.DestroyEffectAll();
        base.OnDestroyed();
    }

    [OnEvent(GameEventType.HIDE_RAID_RESULT_POPUP)]
    void CloseWithResult() => Hide();

    void ShowButtons(bool areShown)
    {
        objButtons.Opacity = areShown ? 1 : 0;
        // Opacity alone would leave the unseen buttons open to taps, so both change together.
        objButtons.Interactable = areShown;
    }

    void ShowPicture(Texture picture)
    {
        _destroyObjects.Add(picture);
        rawImgPreview.Texture = picture;
        rawImgPreview.Enabled = true;
        Tween.To(0, 1, FadeSeconds, alpha => rawImgPreview.Alpha = alpha).On(rawImgPreview);
    }
}
