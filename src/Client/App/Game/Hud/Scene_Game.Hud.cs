namespace Orvane;

// What lies over the world: the HUD, and the layers in which screens open.
public sealed partial class Scene_Game
{
    public readonly UIRect rtCanvas = null!;

    readonly UIRect freeView = null!;
    readonly SceneObject aimTip = null!;

    readonly Dictionary<Type, Component?> panelsByClass = [];
    readonly SceneObject panelGameUI = null!;
    readonly CanvasGroup groupGameUI = null!;
    readonly Gauge imgEXP = null!;
    readonly SceneObject popup_parent = null!;
    readonly SceneObject popup_parent_tutorial_under = null!;
    readonly SceneObject popup_parent_tutorial_over = null!;
    readonly SceneObject popup_parent_over_effect = null!;
    readonly SceneObject popup_parent_over_result = null!;

    /// <summary>The player furnishes a house, which only its owner can. The pad and the camera let go meanwhile.</summary>
    public bool gs_isEditing
    {
        get;
        set
        {
            bool isEditing = value && Room.Get()?.gs_isMyField == true;
            if (field == isEditing)
                return;
            field = isEditing;
            ShowHousingTools(field);
            Refresh();
        }
    }

    /// <summary>Adds the parts of the world that the HUD's plates lie over.</summary>
    public void FindCoveredWorld(List<Rect> covered)
    {
        if (panelGameUI.ActiveInTree)
            AddPlates(panelGameUI);

        void AddPlates(SceneObject part)
        {
            if (part.Get<CanvasGroup>() is { Opacity: 0 })
                return;
            // A glow that fills all is no plate.
            if (part.Get<Panel>() is { Skin: not null } ground && (ground.Solid || part.Box.At != Spot.Fill))
            {
                var plate = part.Rect.World;
                covered.Add(Engine.Rect.FromCorners(WorldCamera.ScreenToWorld(plate.Min), WorldCamera.ScreenToWorld(plate.Max)));
                return;
            }
            foreach (var child in part.Children)
            {
                if (child.ActiveSelf)
                    AddPlates(child);
            }
        }
    }

    /// <summary>The HUD's panel of that class, shown or not; null in other scenes.</summary>
    public static T? FindPanel<T>() where T : Component
    {
        if (Get() is not { } scene)
            return null;
        if (!scene.panelsByClass.TryGetValue(typeof(T), out var panel))
            scene.panelsByClass[typeof(T)] = panel = scene.rtCanvas.Object.GetInChildren<T>();
        return (T?)panel;
    }

    public override SceneObject GetPopupParent() => popup_parent;

    public override SceneObject GetPopupParentTutorialUnder() => popup_parent_tutorial_under;

    public override SceneObject GetPopupParentTutorialOver() => popup_parent_tutorial_over;

    public override SceneObject GetPopupParentOverEffects() => popup_parent_over_effect;

    public override SceneObject GetPopupParentOverResult() => popup_parent_over_result;

    public void OnEditMap() => gs_isEditing = !gs_isEditing;

    // The first room was joined before this scene was there to be told of its cut scene.
    void StartHud()
    {
        if (Room.Get() is { } room)
            CheckChangeRunningCutScene(room.troom);
        PreparePanels();
    }

    void RefreshHud(MyPlayer player)
    {
        RefreshExpGauge();
        // A skill is aimed through the HUD.
        groupGameUI.BlocksPointer = groupGameUI.Interactable = TargetingType != SkillTargeting.AREA;
        aimTip.SetActive(TargetingType == SkillTargeting.AREA);
        RefreshPanels(player);
    }

    [OnEvent(GameEventType.MY_EXP_UPDATED)]
    void RefreshExpGauge()
    {
        if (MyPlayer.Get() is { } player)
            imgEXP.Value = player.ExpShare;
    }
}
