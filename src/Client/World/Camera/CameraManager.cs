/*
 * Builds the scene's cameras once, in OnCreated, and afterwards only switches them and manages
 * their textures. The world camera carries the follow camera, and the overhead and light cameras
 * hang below it, so they move along with it. Weather and the two effect layers take a longer way:
 * a camera renders into a texture, and a raw image on a canvas lays that over the view. The fields
 * are empty until OnCreated has run, so the instance methods may only be called after it. Other
 * code finds the manager through a box kept per stage.
 */
using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>The cameras of the game scene. Each but the world's sees one layer, and is off until somebody needs it.</summary>
public sealed class CameraManager : Component
{
    public static readonly Layer PreviewLayer = Layer.Named("UnitPreview"), WeatherLayer = Layer.Named("Weather");
    public static readonly Layer EffectsBottomLayer = Layer.Named("UIEffectBottom"), EffectsTopLayer = Layer.Named("UIEffectTop");
    public static readonly Layer ParticleLayer = Layer.Named("UIParticle");

    /// <summary>No camera sees it.</summary>
    public static readonly Layer UnseenLayer = Layer.Named("UI");

    /// <summary>Around a map that is smaller than the view: the darkest ink, which also lies around rooms.</summary>
    static readonly Color Void = Color.FromBytes(0x1b, 0x1a, 0x26);

    ScreenRenderTarget effectsBottom = null!, effectsTop = null!, weather = null!;
    Camera uiParticleOverayCamera = null!;
    DayNightCycle dayNight = null!;

    public FollowCamera followCamera { get; private set; } = null!;

    public Camera UnitPreviewCamera { get; private set; } = null!;

    public static CameraManager? Get() => Stage.Local<StrongBox<CameraManager>>().Value.OrNull();

    public void SetActiveUnitPreviewCamera(bool isActive) => UnitPreviewCamera.SetActive(isActive);

    public void SetActiveUIEffectCameraTop(bool isActive) => Switch(effectsTop, isActive);

    public void SetActiveUIEffectCameraBottom(bool isActive) => Switch(effectsBottom, isActive);

    /// <summary>
    /// Reads the holder's own switch, so it does not tell whether a parent is off.
    /// </summary>
    public bool GetActiveUIEffectCameraTop() => effectsTop.Object.ActiveSelf;

    public bool GetActiveUIEffectCameraBottom() => effectsBottom.Object.ActiveSelf;

    /// <summary>
    /// The component is there because AddVeil puts it on the same object as the target.
    /// </summary>
    public Rect GetUIEffectTopRendrCameraRect() => effectsTop.Get<ScreenRenderCamera>()!.LocalRect;

    public Rect GetUIEffectBottomRendrCameraRect() => effectsBottom.Get<ScreenRenderCamera>()!.LocalRect;

    public void SetEnableWeatherCamera(bool isEnable) => Switch(weather, isEnable);

    /// <summary>
    /// Unlike Switch, the refresh and release methods leave the active state as it is.
    /// </summary>
    public void RefreshUIEffectTopRenderTargetTexture() => effectsTop.RefreshTargetTexture();

    public void RefreshUIEffectBottomRenderTargetTexture() => effectsBottom.RefreshTargetTexture();

    public void RefreshWeatherRenderTargetTexture() => weather.RefreshTargetTexture();

    public void ReleaseUIEffectTopRenderTargetTexture() => effectsTop.ReleaseRenderTexture();

    public void ReleaseUIEffectBottomRenderTargetTexture() => effectsBottom.ReleaseRenderTexture();

    public void ReleaseWeatherRenderTargetTexture() => weather.ReleaseRenderTexture();

    public void SetActiveUIParticleOverayCamera(bool isActive) => uiParticleOverayCamera.SetActive(isActive);

    public void SetActiveDayNightCamera(bool isActive) => dayNight.SetActive(isActive);

    protected override void OnCreated()
    {
        Stage.Local<StrongBox<CameraManager>>().Value = this;
        // A layer that gets a camera of its own must be added here, or the world's camera draws it
        // a second time.
        var notInWorld = PreviewLayer | WeatherLayer | EffectsBottomLayer | EffectsTopLayer | ParticleLayer | Halo.LightLayer
            | UnseenLayer | UnitUI.OverheadLayer;
        var world = AddCamera("World", Object, LayerMask.All.Without(notInWorld), ViewOrder.World);
        world.Background = Void;
        // This comes before the overhead camera and the day and night cycle, since both take the
        // follow camera when they are made.
        followCamera = world.Object.Add(new FollowCamera { draggable = false });
        world.SetActive(true);
        AudioController.Current.Listener = world.Object;
        AddOverheadCamera(world);

        var light = AddCamera("Light", world.Object, Halo.LightLayer, ViewOrder.Textures);
        dayNight = light.Object.Add(new DayNightCycle(followCamera));
        weather = AddVeil("Weather", WeatherLayer, ViewOrder.Weather);
        effectsBottom = AddVeil("EffectsBottom", EffectsBottomLayer, ViewOrder.EffectsUnderScreens);
        effectsTop = AddVeil("EffectsTop", EffectsTopLayer, ViewOrder.EffectsOverScreens);
        UnitPreviewCamera = AddCamera("UnitPreview", Object, PreviewLayer, ViewOrder.Textures);
        // It draws straight to its order with no texture between, so it needs only a switch and no
        // refresh or release.
        uiParticleOverayCamera = AddCamera("Particles", Object, ParticleLayer, ViewOrder.EffectsOverScreens);
    }

    /// <summary>
    /// The texture is held only while the veil is on. A repeated call is not filtered out:
    /// switching on twice refreshes twice.
    /// </summary>
    static void Switch(ScreenRenderTarget target, bool isActive)
    {
        target.SetActive(isActive);
        if (isActive)
            target.RefreshTargetTexture();
        else
            target.ReleaseRenderTexture();
    }

    /// <summary>
    /// The object starts inactive, so a new camera draws nothing until someone calls SetActive.
    /// </summary>
    static Camera AddCamera(string name, SceneObject parent, LayerMask layers, int order) =>
        new SceneObject(name, parent, active: false).Add(new Camera { CullingMask = layers, Order = order });

    /// <summary>Sees what the world's camera sees, and paints the names over the night and the weather.</summary>
    void AddOverheadCamera(Camera world)
    {
        var overhead = AddCamera("Overhead", world.Object, UnitUI.OverheadLayer, ViewOrder.Overhead);
        overhead.SetActive(true);
        // Size and state are copied each time the follow camera is placed, so names keep the
        // world's scale. With the world's camera disabled or its mask empty, they would otherwise
        // hang over a blank view.
        followCamera.Placed += () =>
        {
            overhead.OrthographicSize = world.OrthographicSize;
            overhead.Enabled = world.Enabled && world.CullingMask != LayerMask.None;
        };
    }

    /// <summary>A camera whose picture is laid over all that has a lower order.</summary>
    ScreenRenderTarget AddVeil(string name, LayerMask layers, int order)
    {
        // The given order goes to the canvas, while the camera itself renders among the textures.
        // "Weather" thus yields a canvas object "WeatherVeil" and a camera object "Weather". Image
        // and camera both start inactive.
        var canvas = new SceneObject(name + "Veil", Object).Add(new Canvas { Order = order });
        var image = Template.Of("<RawImage />").Create<RawImage>(canvas.Object, active: false);
        var holder = AddCamera(name, Object, layers, ViewOrder.Textures).Object;
        holder.Add<ScreenRenderCamera>().Refresh();
        return holder.Add(new ScreenRenderTarget { rawImage = image });
    }
}
