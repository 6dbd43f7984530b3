/*
 * Draws rewards as sprites that fly over the screens to the purse, the bag or the menu button. The
 * public Play methods pick start and target, CreateFlyer makes the sprite on rewardLayer, and
 * Burst or BurstToWorld hands a curved path to Fly, which destroys the sprite at its end.
 * ShowRewardLayer keeps the shared layer on and restarts the one timer that switches it off. While
 * Shell.IsBlockControl holds, flights are left out, except coins and rubies when a purse is on
 * screen.
 */
namespace Orvane;

// What was gained flies to where it is kept. It is drawn on the canvas over the screens, so places are window pixels.
public sealed partial class Scene_Game
{
    public const float BurstSeconds = 3;

    const float FlightSeconds = 1.1f, RubyArrivalDelay = 1, BurstScaleOnScreen = 1.6f;

    /// <summary>Seconds after the last effect of that kind at which the layer is switched off.</summary>
    const float CoinLayerSeconds = 10, ItemLayerSeconds = 2;

    readonly SceneObject rewardLayer = null!;
    /// <summary>
    /// The one pending switch-off; a newer effect replaces it.
    /// </summary>
    Routine? rewardLayerEnd;

    static Vector2 BagButtonPlace => Panel_Menu_Buttons.Get()!.btnBag.Rect.World.Center;

    static Template RewardBurst => Template.Named("RewardBurst");

    public void PlayFXBoom(Vector2? screenPosition, Vector2? worldPosition, int sortingOrder) =>
        PlayFXBoomWithPrefab(RewardBurst, screenPosition, worldPosition, sortingOrder);

    /// <summary>Plays on the map if it is given a point of it, else over the screens.</summary>
    public SceneObject? PlayFXBoomWithPrefab(
        Template? template, Vector2? screenPosition, Vector2? worldPosition, int sortingOrder)
    {
        // A world point wins over the screen position as to where the effect is drawn. Without
        // one, the sound plays, the burst falls back to the middle of the view if there is no
        // screen position either, and sortingOrder is not used.
        if (worldPosition == null)
        {
            Shell.PlaySE("fx_compose");
            return PlayOverScreens(template, PixelOf(screenPosition, null), BurstScaleOnScreen);
        }

        var effect = PlayFX(template, screenPosition, worldPosition, BurstSeconds);
        DrawOverUnits(effect, sortingOrder);
        return effect;
    }

    /// <summary>
    /// Moves only the first Drawable found under the effect; a null effect or one without any is
    /// ignored.
    /// </summary>
    public static void DrawOverUnits(SceneObject? effect, int sortingOrder)
    {
        if (effect?.GetInChildren<Drawable>() is not { } first)
            return;
        first.SortingLayer = SortingLayer.UI;
        first.SortingOrder = sortingOrder;
    }

    public void PlayFXCoin(Vector2? screenPosition, Vector2? worldPosition, int count, float delayPerCount) =>
        PlayFXCoinOrRuby(coin: true, screenPosition, worldPosition, count, delayPerCount);

    public void PlayFXRuby(Vector2? screenPosition, Vector2? worldPosition, int count, float delayPerCount) =>
        PlayFXCoinOrRuby(coin: false, screenPosition, worldPosition, count, delayPerCount);

    public void PlayFXCoinOrRuby(bool coin, Vector2? screenPosition, Vector2? worldPosition, int count, float delayPerCount)
    {
        // A screen that shows the purse holds the controls too, and is just where the coins are wanted.
        if (Shell.IsBlockControl && PurseHeader() == null)
            return;
        // Pieces leave one after another: three with a delay of 0.1 start at 0, 0.1 and 0.2
        // seconds. PixelOf runs as each one leaves, so a world point is placed by where the camera
        // is then.
        for (int piece = 0; piece < count; piece++)
            After(piece * delayPerCount, () => FlyToPurse(coin, PixelOf(screenPosition, worldPosition)));
        // The time counts from this call, not from the start of the last piece.
        ShowRewardLayer(CoinLayerSeconds);
    }

    public void PlayDropItemAquireFX(TDropItem t)
    {
        if (t.item.GetData() is not { } item)
            return;
        // Mailed items do not go into the bag, so they fly to the menu button.
        bool isMailed = DropItemTypeExtension.Of(t.type) == DropItemType.FAKE_MAIL;
        var target = isMailed ? Panel_Menu_Buttons.Get()!.btnMenu.Rect.World.Center : BagButtonPlace;
        PlaySpriteToMenuFX(target, DropItem.SpriteOf(item), new Vector2(t.pos_x, t.pos_y));
    }

    public void PlaySpriteToMenuFX(Vector2 uiPos, Sprite? sprite, Vector2 worldPoint)
    {
        if (Shell.IsBlockControl)
            return;
        var flyer = CreateFlyer(sprite, WorldCamera.WorldToScreen(worldPoint)).Object;
        // Equal lower and upper bounds switch the randomness off: the scale is 0.5 and the flight
        // takes 1.1 seconds. The scale tween has to follow, since this call sets the scale that it
        // starts from.
        BurstToWorld(flyer, FlightSeconds, FlightSeconds, uiPos, Ease.OutCubic, 0.5f, 0.5f, local: false);
        flyer.TweenScale(new Vector2(0.8f), 1);
        Shell.PlaySE("fx_get_coin");
        ShowRewardLayer(ItemLayerSeconds);
    }

    public void PlayDropItemToBagFX(DropItem drop)
    {
        if (Shell.IsBlockControl)
            return;
        var image = CreateFlyer(drop.spriteRenderer.Sprite, WorldCamera.WorldToScreen(drop.Object.Position2D));
        // Flies in the layer's own space, so the target is converted with ToLocal to match the
        // local start that Burst reads.
        Burst(image.Object, FlightSeconds, FlightSeconds, rewardLayer.ToLocal(BagButtonPlace), Ease.OutQuad, 1, 1, local: true);
        // The fade would last until 1.3 seconds and the shrinking below until 1.7, but the flight
        // destroys the piece at 1.1, so neither runs to its end.
        FadeOut(image, delay: 0.8f, seconds: 0.5f);
        image.Object.TweenScale(Vector2.Zero, 0.8f).Delay(0.9f);
        Shell.PlaySE("fx_get_coin");
        ShowRewardLayer(ItemLayerSeconds);
    }

    /// <summary>Sends an object on a curve that swings through the middle of its space, and destroys it there.</summary>
    /// <returns>The seconds that it takes.</returns>
    public static float Burst(
        SceneObject flyer, float minDuration, float maxDuration, Vector2 to, Ease ease, float minScale, float maxScale,
        bool local)
    {
        var start = local ? flyer.LocalPosition.XY : flyer.Position2D;
        flyer.LocalScale = new Vector2(Between(minScale, maxScale));
        // The bend lies between half of start and half of to, measured from the origin of the
        // space. From (-100, 40) to (200, -60), its X falls between -50 and 100 and its Y between
        // 20 and -30.
        return Fly(flyer, [start, Between(start / 2, to / 2), to], Between(minDuration, maxDuration), ease, local);
    }

    /// <summary>As <see cref="Burst"/>, with the bend in the first half of the straight way.</summary>
    public static float BurstToWorld(
        SceneObject flyer, float minDuration, float maxDuration, Vector2 to, Ease ease, float minScale, float maxScale,
        bool local)
    {
        var start = local ? flyer.LocalPosition.XY : flyer.Position2D;
        flyer.LocalScale = new Vector2(Between(minScale, maxScale));
        // From (0, 0) to (200, 100), the bend falls within X 0 to 100 and Y 0 to 50.
        return Fly(flyer, [start, Between(start, (start + to) / 2), to], Between(minDuration, maxDuration), ease, local);
    }

    public void InvokeUIEffectCameraEnd() => rewardLayer.SetActive(false);

    static float Between(float one, float other) => float.Lerp(one, other, Stage.Current.Random.NextSingle());

    /// <summary>
    /// Each axis draws its own random number, so the point may lie anywhere in the rectangle
    /// between the two, not just on the line.
    /// </summary>
    static Vector2 Between(Vector2 one, Vector2 other) => new(Between(one.X, other.X), Between(one.Y, other.Y));

    static float Fly(SceneObject flyer, Vector2[] points, float seconds, Ease ease, bool local)
    {
        var path = new SmoothPath(points);
        // Local points are turned into world ones at each step, so the flight follows its parent
        // if that moves. Without a parent they are taken as world points.
        Tween.Over(seconds, t => flyer.Position2D = local && flyer.Parent is { } space ? space.ToWorld(path.At(t)) : path.At(t))
            .Eased(ease).On(flyer).OnComplete(() => flyer.Destroy());
        return seconds;
    }

    static void FadeOut(Image image, float delay, float seconds) =>
        Tween.To(1f, 0f, seconds, alpha => image.Alpha = alpha).Delay(delay).On(image);

    /// <summary>
    /// Centre labels and small alerts are passed over. Null if no other popup has a header that
    /// shows the purse.
    /// </summary>
    static UIHeaderComponent? PurseHeader() => Shell.popups.Where(screen => screen is not (Popup_CenterLabel or Popup_MiniAlert))
        .Select(screen => screen.Object.GetInChildren<UIHeaderComponent>())
        .FirstOrDefault(header => header is { ShowsPurse: true });

    /// <summary>
    /// The screen position comes first, then the world point, then the middle of the view.
    /// </summary>
    Vector2 PixelOf(Vector2? screenPosition, Vector2? worldPosition) =>
        screenPosition ?? (worldPosition is { } point ? WorldCamera.WorldToScreen(point) : WorldCamera.PixelRect.Center);

    void FlyToPurse(bool coin, Vector2 from)
    {
        // Looked up when the piece leaves, so a purse opened or closed since the request counts.
        // Without one, the bag button is the target.
        var target = PurseHeader()?.GetRectTransform(Currency.RUBY)?.World.Center ?? BagButtonPlace;
        var piece = CreateFlyer(GlobalData.Get().GetCurrencySprite(coin ? Currency.GOLD : Currency.RUBY), from);
        BurstToWorld(piece.Object, FlightSeconds, FlightSeconds, target, Ease.OutCubic, 0.5f, 0.5f, local: false);
        FadeOut(piece, delay: 0.7f, seconds: 0.3f);
        if (coin)
        {
            Shell.PlaySE("fx_get_coin");
            return;
        }
        // By now the piece has faded out, at 0.7 + 0.3 seconds, so the burst takes its place
        // shortly before the flight ends at 1.1.
        After(RubyArrivalDelay, () =>
        {
            Shell.PlaySE("fx_get_ruby");
            PlayOverScreens(RewardBurst, target, scale: 0.6f);
        });
    }

    Image CreateFlyer(Sprite? sprite, Vector2 pixel)
    {
        // A delayed piece may find the layer already off. This switches it on but leaves the timer
        // as it is, which is why callers also use ShowRewardLayer.
        rewardLayer.SetActive(true);
        var image = GlobalData.Get().prefabDropItemSprite!.Create<Image>(rewardLayer);
        image.Sprite = sprite;
        image.Object.LayOutNow();
        // Placed after the layout, which could otherwise move it off its pixel.
        image.Object.Position2D = pixel;
        return image;
    }

    /// <summary>
    /// Without a template nothing is drawn and null comes back, though the layer is still switched
    /// on.
    /// </summary>
    SceneObject? PlayOverScreens(Template? template, Vector2 pixel, float scale)
    {
        ShowRewardLayer(CoinLayerSeconds);
        var effect = template?.Create(rewardLayer);
        effect?.Position2D = pixel;
        effect?.LocalScale = new Vector2(scale);
        effect?.Destroy(BurstSeconds);
        return effect;
    }

    void ShowRewardLayer(float seconds)
    {
        rewardLayer.SetActive(true);
        // Without this, an older timer would hide a newer effect: an item at 0 seconds ends the
        // layer at 2, but one at 1.5 must keep it until 3.5.
        rewardLayerEnd?.Stop();
        rewardLayerEnd = After(seconds, InvokeUIEffectCameraEnd);
    }
}
