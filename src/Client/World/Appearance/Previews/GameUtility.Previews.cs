using System.Collections;
using static Orvane.UnitSkinSlot;

namespace Orvane;

// Characters and pets inside screens, alive or as a picture.
public static partial class GameUtility
{
    /// <summary>How a figure is made to look one way: the animator's number for it, and whether it is mirrored.</summary>
    public sealed record DirectionInfo(Direction dir, int dirValue, bool reversal);

    const int PreviewPixels = 256;
    const int EmotionOrder = 10;

    /// <summary>How many seconds after its start a gesture is worth a picture.</summary>
    const float GestureHeight = 0.6f;

    public static readonly IReadOnlyDictionary<Direction, DirectionInfo> DirData = new DirectionInfo[]
    {
        new(Direction.LEFT, UnitKeys.FacingRight, false),
        new(Direction.DOWN, UnitKeys.FacingDown, false),
        new(Direction.RIGHT, UnitKeys.FacingRight, true),
        new(Direction.UP, UnitKeys.FacingUp, false),
    }.ToDictionary(info => info.dir);

    // The hat comes before the hair, which depends on it.
    static readonly UnitSkinSlot[] GearSlots =
    [
        Hat, HatColor, HatMask, Clothes, ClothesMask, CapeFront, CapeBack, CapeColor, Shield, ShieldColor,
        Weapon, WeaponSpear, WeaponSpearBack, WeaponColor,
    ];

    static readonly UnitSkinSlot[] BodySlots = [Hair, HairBack, Head, FaceDecoration];

    // Far from all that is seen, and far enough apart that no camera sees another cell.
    static readonly Vector2 FirstPreviewPlace = new(-3000, -2000), NextPreviewPlace = new(0, -1000);

    /// <summary>Shows a character in the sprite's place; an unknown body hides it.</summary>
    /// <returns>The animators of the figure's parts.</returns>
    public static List<CachedAnimator> FillUnit(
        long unitID, AnimatedSprite charSprite, TUnitClothes? tclothes, SortingLayer sortingLayer = SortingLayer.UI,
        bool moving = false, bool clearChildren = true, int actionID = 0, bool isDead = false, bool hideHat = false,
        bool showAvatar = true, int direction = UnitKeys.FacingDown, bool reversal = false, bool instantiateForce = false,
        bool asyncLoad = false)
    {
        List<CachedAnimator> parts = [];
        var body = ResourceUnit.Get(unitID);
        if (!Present(charSprite, body != null, reversal) || body == null)
            return parts;
        string name = $"Unit_{unitID}";
        var figure = charSprite.Search(name);
        if (figure == null && clearChildren)
            charSprite.Object.DestroyChildren();
        if (!body.ContainsTag(ResourceTag.USE_PREFAB) || body.prefab.Get() is not { } template)
        {
            PlaySheet(charSprite, body);
            return parts;
        }

        ShowOwnPicture(charSprite, false);
        figure ??= Stand(template, charSprite, name, body);
        if (figure.GetInChildren<Animator>() is { } animator)
            parts.Add(new CachedAnimator(animator));
        var skin = figure.GetInChildren<UnitSkin>();
        foreach (var slot in isDead ? BodySlots : GearSlots.Concat(BodySlots))
            UpdateEquipment(body, skin, slot, tclothes, parts, isDead, showAvatar, hideHat, asyncLoad, instantiateForce);
        parts.ForEach(part => Pose(part.animator, direction, moving, actionID, isDead));
        FitIntoScreen(figure, charSprite, sortingLayer);
        return parts;
    }

    /// <summary>Shows a pet in the sprite's place; what is no pet or has no template hides it.</summary>
    public static void FillPet(
        long petDataID, AnimatedSprite charSprite, bool moving = false, int actionID = 0, Direction dir = Direction.DOWN)
    {
        var item = ResourceManager.Get().GetItemByID(petDataID);
        var body = ResourceUnit.Get(petDataID);
        var template = ItemRule.IsPet(item) ? body?.prefab.Get() ?? item!.prefab.Get() : null;
        if (!Present(charSprite, template != null, DirData[dir].reversal))
            return;
        charSprite.Object.DestroyChildren();
        ShowOwnPicture(charSprite, false);
        var figure = Stand(template!, charSprite, $"Pet_{petDataID}", body);
        if (figure.GetInChildren<Animator>() is { } animator)
        {
            Pose(animator, DirData[dir].dirValue, moving, actionID, isDead: false);
            animator.Set(UnitKeys.Riding, item!.petType == ItemPetType.RIDE);
        }
        FitIntoScreen(figure, charSprite, SortingLayer.UI);
    }

    /// <summary>A routine that photographs a character over three frames. The picture belongs to the callback.</summary>
    /// <param name="cellTemplate">An <see cref="AnimatedSprite"/> with a child named "Camera".</param>
    public static IEnumerator PopPreviewCell(
        Template cellTemplate, TPlayer tplayer, TUnitClothes? tclothes, Action<Texture> callback, int ActionID = 0,
        bool isDead = false, bool moving = false, bool hideHat = false, bool showAvatar = true)
    {
        var taken = Stage.Local<PreviewPlaces>();
        int place = Enumerable.Range(0, taken.Count + 1).First(taken.Add);
        var cell = cellTemplate.Create();
        try
        {
            cell.Position2D = FirstPreviewPlace + NextPreviewPlace * place;
            cell.LocalScale = Vector2.One;
            bool isInUniform = tplayer.IsGameMaster(Constants.GMSetting.COMMUNITY_MASK);
            var parts = FillUnit(
                isInUniform ? Constants.UnitIDs.GM : tplayer.@public?.avatarUnitID ?? 0, cell.Get<AnimatedSprite>()!,
                isInUniform ? WeaponsOf(tclothes) : tclothes, SortingLayer.UI, moving, clearChildren: false, ActionID, isDead,
                hideHat, showAvatar, instantiateForce: true);
            yield return Wait.Frame;
            yield return Wait.Frame;
            if (ActionID > 0)
                parts.ForEach(part => part.animator.Advance(GestureHeight));
            callback(cell.Get<Camera>("Camera")!.Capture(PreviewPixels, PreviewPixels));
        }
        finally
        {
            cell.DestroyNow();
            taken.Remove(place);
        }
    }

    // All that a game master's figure shows of the player's own. It is a new record: the caller's stays as it is.
    static TUnitClothes WeaponsOf(TUnitClothes? clothes) => new()
    {
        equip_slot = new TEquipSlots { weapon = clothes?.equip_slot?.weapon, shield = clothes?.equip_slot?.shield },
        avatar_slot = new TAvatarSlots { weapon = clothes?.avatar_slot?.weapon, shield = clothes?.avatar_slot?.shield },
    };

    static bool Present(AnimatedSprite place, bool isShown, bool isMirrored)
    {
        var scale = place.Object.LocalScale;
        place.Object.LocalScale = scale with { X = float.CopySign(scale.X, isMirrored ? -1 : 1) };
        return place.SetActiveReturn(isShown);
    }

    static void ShowOwnPicture(AnimatedSprite place, bool isShown)
    {
        place.Get<Image>()?.Enabled = isShown;
        place.Get<SpriteRenderer>()?.Enabled = isShown;
    }

    static void PlaySheet(AnimatedSprite place, ResourceUnit body)
    {
        place.resSprite = body.resSprite.Get();
        place.Play("down", AnimatedSprite.Endless);
        ShowOwnPicture(place, true);
        place.Get<Image>()?.Rect.Size = new Vector2(body.width, body.height);
    }

    // A figure stands on its origin, so it is lowered by half its height to be in the middle.
    static SceneObject Stand(Template template, AnimatedSprite place, string name, ResourceUnit? body)
    {
        var figure = template.Create(place.Object);
        figure.Name = name;
        figure.LocalScale = Vector2.One;
        figure.LocalPosition = new Vector3(0, body == null ? 0 : body.offsetY - body.height / 2f, 0);
        return figure;
    }

    static void Pose(Animator animator, int direction, bool moving, int actionID, bool isDead)
    {
        animator.Set(UnitKeys.Direction, direction);
        animator.Set(UnitKeys.Moving, moving);
        animator.Set(UnitKeys.Dead, isDead);
        if (actionID > 0)
            animator.Set(UnitKeys.Action, actionID);
    }

    static void FitIntoScreen(SceneObject figure, AnimatedSprite place, SortingLayer sortingLayer)
    {
        figure.GetAllInChildren<Sortable>().ForEach(drawn => drawn.SortingLayer = sortingLayer);
        figure.Search<WorldCanvas>("Emotion")?.SortingOrder = EmotionOrder;
        figure.GetAllInChildren<ShadowRenderer>().ForEach(static shadow => shadow.SetActive(false));
        figure.ChangeLayers(place.Object.Layer);
    }

    /// <summary>The places of the previews that are being photographed now.</summary>
    sealed class PreviewPlaces : HashSet<int>;
}
