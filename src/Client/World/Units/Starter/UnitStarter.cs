namespace Orvane;

/// <summary>The parts that every unit's object is made of: its pictures, marks, lights and boxes.</summary>
public sealed partial class UnitStarter : Component
{
    static readonly Color GroupTargetMark = new(1, 0.83f, 0, 0.58f), TargetMark = new(1, 1, 1, 0.58f);

    readonly WorldCanvas canvas = null!;
    readonly RawImage unitPreview = null!;
    readonly SpriteRenderer sprite = null!, srDead = null!, srTileMark = null!;
    readonly AnimatedSprite spriteAnimator = null!, effectAnimator = null!;
    readonly SceneObject trStencilMask = null!, trailer = null!;
    readonly ShadowRenderer _childShadow = null!;
    SpriteRenderer sheetRenderer = null!, effectRenderer = null!;
    Camera? worldCamera;

    /// <summary>None while the object lies in the pool.</summary>
    public MovableUnit? unit { get; private set; }

    /// <summary>Binds a unit, or with none wipes the parts for the pool.</summary>
    public void Init(MovableUnit? unit)
    {
        ClearBuffs();
        ClearBuffStats();
        this.unit = unit;
        unitUI = null;

        // Only the player's own unit is carried by its velocity; the others are put where the server says.
        rigidbody2D.Enabled = unit is MyPlayerUnit;
        feet.SetActive(false);
        SetActiveBlockCollider(false);
        SetUnitPreviewSetActive(false);
        SetTileMarkActive(false);
        SetTileMarkColor(isGroupTarget: false);
        ShowCanvas(true);
        ShowSprite(false);
        SetEffectAnimatorActive(false);
        ShowDeadIcon(false);
        ShowLight(false);
        ShowLightGlow(false);
        goLight.LocalScale = new Vector2(RestingLightScale);
        SetTrailerActive(false);
    }

    public void ShowCanvas(bool isShow) => canvas.Enabled = isShow;

    public Camera? GetWorldCamera() => worldCamera;

    public void SetWorldCamera(Camera? camera) => worldCamera = camera;

    public void SetCanvasSortingOrder(int order) => canvas.SortingOrder = order;

    public void ShowSprite(bool isShow) => sprite.SetActive(isShow);

    public void ShowDeadIcon(bool isShow)
    {
        ShowMark(srDead, "mark_dead.png", isShow);
        srDead.Object.LocalPosition = new Vector3(0, unit?.Height ?? 0, 0);
    }

    public AnimatedSprite GetSpriteAnimator() => spriteAnimator;

    /// <summary>The sheet's shadow goes along, just below it.</summary>
    public void SetSpriteAnimatorSortingOrder(int order)
    {
        sheetRenderer.SortingOrder = order;
        _childShadow.SortingOrder = order - 1;
    }

    public void SetSpriteAnimatorColor(Color color) => sheetRenderer.Color = spriteAnimator.color = color;

    /// <summary>Light that is added to the sheet's picture; black is none.</summary>
    public void SetSpriteAnimatorFlash(Color light) => sheetRenderer.Material!.Flash = light;

    public void SetSpriteAnimatorColorAlpha(float alpha) => sheetRenderer.Alpha = alpha;

    public void SetSpriteAnimatorResSprite(ResourceSprite? sheet) => spriteAnimator.resSprite = sheet;

    public bool PlaySpriteAnimator(string name, int loop) => spriteAnimator.Play(name, loop);

    public void StopSpriteAnimator() => spriteAnimator.Stop();

    public ShadowRenderer GetShadowRenderer() => _childShadow;

    public AnimatedSprite GetEffectAnimator() => effectAnimator;

    public bool GetEffectAnimatorActive() => effectAnimator.IsActive;

    public void SetEffectAnimatorActive(bool active) => effectAnimator.SetActive(active);

    public void SetEffectAnimatorSprtingOrder(int order) => effectRenderer.SortingOrder = order;

    public void UpdateEffect(ItemEffect? effect)
    {
        if (effect == null)
            return;
        var sheet = effect.resSprite.Get();
        if (sheet != null && effectAnimator.resSprite == sheet)
            return;
        effectAnimator.resSprite = sheet;
        effectAnimator.Object.LocalPosition = new Vector3(0, effect.offsetY * (sheet?.height ?? 0), 0);
        effectAnimator.Object.LocalScale = new Vector2(effect.scaleX, effect.scaleY);
    }

    /// <summary>A pass that is under way goes on.</summary>
    public void EffectPlay()
    {
        bool isUnderWay = effectAnimator is { playing: true, Enabled: true };
        if (effectAnimator.Play("Action", 1) && !isUnderWay)
            effectAnimator.Reset();
    }

    public bool IsUnitPreviewTextureCleared() => unitPreview.Texture == null;

    public void SetUnitPreviewTexture(Texture? texture)
    {
        if (unitPreview.Texture != texture)
            unitPreview.Texture?.Destroy();
        unitPreview.Texture = texture;
        if (texture != null)
        {
            unitPreview.Rect.Size = texture.Size;
            unitPreview.Object.LocalPosition = MovableUnit.PictureCentre.WithZ();
        }
    }

    /// <summary>The canvas holds nothing else, and costs nothing while it is hidden too.</summary>
    public void SetUnitPreviewSetActive(bool active) => canvas.SetActive(active);

    public void SetUnitPreviewSortingOrder(int order) => SetCanvasSortingOrder(order);

    public bool GetTileMarkActive() => srTileMark.Object.ActiveSelf;

    public void SetTileMarkActive(bool active) => ShowMark(srTileMark, "mark_target.png", active);

    public void SetTileMarkColor(bool isGroupTarget) => srTileMark.Color = isGroupTarget ? GroupTargetMark : TargetMark;

    public void SetTileMarkSprtingOrder(int order) => srTileMark.SortingOrder = order;

    /// <summary>Fits the mask that keeps effects to the body.</summary>
    public void UpdateStencilMask(float width, float height, float stencilScale)
    {
        trStencilMask.LocalPosition = new Vector3(0, height / 2, 0);
        trStencilMask.LocalScale = new Vector2(Math.Max(width, height) * stencilScale);
    }

    public bool GetTrailerActive() => trailer.ActiveSelf;

    public void SetTrailerActive(bool active) => trailer.SetActive(active);

    public void InitTrail(ResourceItem data) => trailer.GetOrAdd<UnitTrailer>().InitTrail(data, spriteAnimator);

    public void ClearTrail() => trailer.Get<UnitTrailer>()?.ClearTrail();

    /// <summary>A body that is a plain sheet has no swing, so it strikes with all of itself.</summary>
    public void Lunge(Vector2 direction)
    {
        const float Reach = 10, Seconds = 0.22f;
        var body = sprite.Object;
        Tween.To(direction * Reach, Vector2.Zero, Seconds, offset => body.LocalPosition = offset.WithZ()).On(body);
    }

    /// <summary>Shows an effect at the unit's feet for so many seconds.</summary>
    public void PlayFX(Template template, float time) =>
        TemplatePool.Shared.ReturnAfter(Attach(template, Vector2.Zero), time);

    /// <summary>Few units ever show a mark, so its picture is fetched when one does.</summary>
    internal static void ShowMark(SpriteRenderer mark, string picture, bool isShow)
    {
        if (isShow)
            mark.Sprite ??= Assets.Load<Sprite>(picture);
        mark.SetActive(isShow);
    }

    /// <summary>Takes an object from the pool and lets it go along with the unit.</summary>
    internal SceneObject Attach(Template template, Vector2 place)
    {
        var attached = TemplatePool.Shared.Take(template, Object);
        attached.LocalPosition = place.WithZ();
        return attached;
    }

    protected override void OnCreated()
    {
        sheetRenderer = spriteAnimator.Get<SpriteRenderer>()!;
        effectRenderer = effectAnimator.Get<SpriteRenderer>()!;
        sheetRenderer.Material = new Material();
        rigidbody2D = Get<Body>()!;
        collider = Get<BoxCollider>()!;
        SortIntoLayers();
    }

    protected override void OnDestroyed() => unitPreview.Texture?.Destroy();
}
