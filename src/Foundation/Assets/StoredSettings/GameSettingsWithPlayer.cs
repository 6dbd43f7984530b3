/*
 * Holds one character's choices, keeps them within range and passes changes on to the camera, the
 * display and the frame rate. A Session per stage remembers the character, the loaded settings and
 * a running preview, and the static methods work on it. SetPlayerID loads the settings, Init then
 * pushes them through the property setters, and Save writes them back under the same character's
 * key. Init needs the game data, because first-run values, ranges and presets come from there.
 * Loading fills the fields directly, past the setters, so derived values and clamping depend on
 * Init.
 */
namespace Orvane;

/// <summary>
/// The settings of one character on this computer: camera, auto-play and display. Every instance field is stored.
/// </summary>
public sealed class GameSettingsWithPlayer
{
    /// <summary>What the camera's zoom lies above the figures of the game data.</summary>
    public const float ZoomOffset = 0.5f;

    /// <summary>
    /// These numbers are stored and also passed to the preset lookup, so renumbering them would
    /// change what saved settings mean.
    /// </summary>
    public const int LowPerformance = 0;
    public const int MiddlePerformance = 1;
    public const int HighPerformance = 2;
    public const int CustomPerformance = 3;

    const float DefaultZoom = 0.6f;
    const float DefaultThreshold = 70;
    const float LowestThreshold = 5;
    const float HighestThreshold = 95;
    const int LastScreenSaverMode = 3;
    const int WideTargetRange = 320;
    const int NarrowTargetRange = 160;
    const long MiddleMegabytes = 4096;
    const long HighMegabytes = 6144;

    /// <summary>
    /// Indexed by the stored frame rate setting; the setter takes its upper limit from this length,
    /// so 7 becomes 2 and gives 60.
    /// </summary>
    static readonly int[] FrameRates = [20, 40, 60];

    /// <summary>
    /// The field names below are the names in the stored text: a renamed field loses its saved
    /// value and falls back to its initializer. A new field must be a bool, int, float or
    /// ScreenOrientation, since the store's parser throws on other types.
    /// </summary>
    public bool useWarningEffect = true;
    public bool useAutoWithManualMove = true;
    public int useMannerMode = 2;
    public bool useAutoWithBossMonster = true;

    /// <summary>0 for no counter-attacks, else the place of their delay among the settings' choices.</summary>
    public int autoCounterAttackV2 = 1;

    public bool showName = true;
    public bool showClanName = true;
    public bool showTitleName = true;
    public bool showItemName = true;
    public bool showPetName = true;
    public bool useCameraShake = true;
    public bool useEnemySelector;
    public bool useAllySelector = true;
    public bool unitOptimize = true;
    public bool unitShadow = true;
    public bool environment = true;

    int _gamePerformance = MiddlePerformance;
    float _hpAutoPotion = DefaultThreshold;
    float _mpAutoPotion = DefaultThreshold;
    float _hpAutoSkill = DefaultThreshold;
    float _mpAutoSkill = DefaultThreshold;
    /// <summary>
    /// The two range values are derived from their indexes and stay 0 in a new object until the
    /// index setters run.
    /// </summary>
    int _autoPlayRangeIndex;
    int _autoPlayRangeValue;
    int _targetRangeIndex;
    int _targetRangeValue;
    float _zoom = DefaultZoom;
    int _frameRate = 1;
    int _screenSaverMode = LastScreenSaverMode;
    bool _enableWeather = true;

    /// <summary>Any preset but the custom one sets all the display flags.</summary>
    public int gamePerformance
    {
        get => _gamePerformance;
        set
        {
            // The level must be assigned before the preset is applied, because ApplyPreset reads
            // this field.
            _gamePerformance = Math.Clamp(value, LowPerformance, CustomPerformance);
            // Presets are read from the game data. Before it has loaded, the level is kept and the
            // flags stay as they are; Init assigns the level again and so brings the preset in.
            if (_gamePerformance != CustomPerformance && GameData.Get().IsAllLoad())
                ApplyPreset();
        }
    }

    /// <summary>The slider's position, from 0 to 1.</summary>
    public float zoom
    {
        // A running preview takes precedence, so readers such as realZoom follow it without
        // knowing of it.
        get => Current.Preview?.Zoom ?? _zoom;
        set
        {
            if (Current.Preview is { } preview)
                preview.Zoom = Math.Clamp(value, 0, 1);
            else
                _zoom = Math.Clamp(value, 0, 1);
            // Raised after the value is in place, so that a listener reading the zoom gets the new
            // one.
            SettingChanges.Get().Zoom();
        }
    }

    /// <summary>The factor by which the camera's view is widened.</summary>
    public float realZoom =>
        float.Lerp(GameData.PLAYER.GAMESETTING_ZOOM_MIN, GameData.PLAYER.GAMESETTING_ZOOM_MAX, zoom) + ZoomOffset;

    /// <summary>0, 1 or 2, for 20, 40 or 60 frames a second.</summary>
    public int frameRate
    {
        get => _frameRate;
        set
        {
            _frameRate = Math.Clamp(value, 0, FrameRates.Length - 1);
            ApplyFrameRate();
        }
    }

    public int screenSaverMode { get => _screenSaverMode; set => _screenSaverMode = Math.Clamp(value, 0, LastScreenSaverMode); }

    public float hpAutoPotion { get => _hpAutoPotion; set => _hpAutoPotion = Threshold(value); }

    public float mpAutoPotion { get => _mpAutoPotion; set => _mpAutoPotion = Threshold(value); }

    public float hpAutoSkill { get => _hpAutoSkill; set => _hpAutoSkill = Threshold(value); }

    public float mpAutoSkill { get => _mpAutoSkill; set => _mpAutoSkill = Threshold(value); }

    /// <summary>0, and any index outside the settings' choices, means no limit.</summary>
    public int autoPlayRangeIndex
    {
        get => _autoPlayRangeIndex;
        set
        {
            _autoPlayRangeIndex = value;
            // Index 0 and below skip the table. The range is counted in tiles, turned into world
            // units and then squared; the cast drops any fraction.
            float range = value < 1 ? 0 : GameData.PLAYER.AUTO_PLAY_RANGE.GetSafe(value, 0) * MapFile.TileSize;
            _autoPlayRangeValue = (int)(range * range);
        }
    }

    /// <summary>Squared, in world units; 0 for no limit.</summary>
    public int autoPlayRangeValue => _autoPlayRangeValue;

    /// <summary>0 for the wide search, any other for the narrow one.</summary>
    public int targetRangeIndex
    {
        get => _targetRangeIndex;
        set
        {
            _targetRangeIndex = value;
            // Index 0 gives 320 * 320 = 102400, any other 160 * 160 = 25600.
            int range = value == 0 ? WideTargetRange : NarrowTargetRange;
            _targetRangeValue = range * range;
        }
    }

    /// <summary>Squared, in world units.</summary>
    public int targetRangeValue => _targetRangeValue;

    public bool enableWeather
    {
        get => Current.Preview?.HasWeather ?? _enableWeather;
        set
        {
            if (Current.Preview is { } preview)
                preview.HasWeather = value;
            else
                _enableWeather = value;
            SettingChanges.Get().Announce(GameEventType.WEATHER_UPDATED);
        }
    }

    static Session Current => Stage.Local<Session>();

    /// <summary>
    /// Loads on first use, so a caller before SetPlayerID gets the settings kept for player 0.
    /// </summary>
    public static GameSettingsWithPlayer Get() => Current.Settings ?? Current.Load();

    public static long GetPlayerID() => Current.PlayerID;

    /// <summary>Turns to that character's settings; changes that were not saved are dropped.</summary>
    public static void SetPlayerID(long id)
    {
        // The id comes first, because Load builds its key from it. Load then puts a new object in
        // place, so a reference kept from an earlier Get no longer points to the settings in use.
        Current.PlayerID = id;
        Current.Load();
    }

    public static void Save() => SettingsStore.Save(Current.PreferenceKey, Get());

    /// <summary>Until <see cref="EndPreview"/>, changes of zoom and weather take effect but are never saved.</summary>
    public static void BeginPreview() => Current.Preview = new() { Zoom = Get()._zoom, HasWeather = Get()._enableWeather };

    public static void EndPreview()
    {
        // The preview has to go first; otherwise the setters below would write into it. Assigning
        // the stored values to themselves changes nothing in the fields but tells the listeners to
        // return to them.
        Current.Preview = null;
        var stored = Get();
        stored.zoom = stored._zoom;
        stored.enableWeather = stored._enableWeather;
    }

    /// <summary>
    /// The larger limit must be tested first: 8192 gives high, 6143 middle and 4095 low.
    /// </summary>
    public static int PerformanceFor(long memoryMegabytes) => memoryMegabytes switch
    {
        >= HighMegabytes => HighPerformance,
        >= MiddleMegabytes => MiddlePerformance,
        _ => LowPerformance,
    };

    /// <summary>Applies the stored settings or, the first time a character plays here, those of the game data.</summary>
    public void Init()
    {
        // The flag is cleared afterwards, so a second Init in the same session keeps what the
        // player has changed since. Nothing is saved here: without a Save, the next load counts as
        // a first run again.
        if (Current.IsFirstRun)
            TakeFirstRunDefaults(GameData.Get());
        else
            ApplyAgain();
        Current.IsFirstRun = false;
    }

    public void ApplyFrameRate() => Stage.Current.TargetFrameRate = FrameRates[_frameRate];

    /// <summary>
    /// Shifting by 20 turns bytes into megabytes of 1024 * 1024, the unit of the limits.
    /// </summary>
    public void InitGamePerformance() => gamePerformance = PerformanceFor(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>
    /// Keeps a threshold between 5 and 95 percent: 0 becomes 5 and 100 becomes 95.
    /// </summary>
    static float Threshold(float percent) => Math.Clamp(percent, LowestThreshold, HighestThreshold);

    /// <summary>
    /// Each assignment looks idle but runs a setter, which clamps the loaded value, recomputes the
    /// squared ranges and notifies listeners. The performance level comes last, so a preset
    /// overrides the stored weather.
    /// </summary>
    void ApplyAgain()
    {
        zoom = _zoom;
        frameRate = _frameRate;
        screenSaverMode = _screenSaverMode;
        hpAutoPotion = _hpAutoPotion;
        mpAutoPotion = _mpAutoPotion;
        hpAutoSkill = _hpAutoSkill;
        mpAutoSkill = _mpAutoSkill;
        autoPlayRangeIndex = _autoPlayRangeIndex;
        targetRangeIndex = _targetRangeIndex;
        enableWeather = _enableWeather;
        gamePerformance = _gamePerformance;
    }

    void TakeFirstRunDefaults(GameData data)
    {
        zoom = data.GetScalar("Default_Setting_Zoom", DefaultZoom);
        frameRate = data.GetScalar("Default_Setting_Frame_Rate", 1);
        screenSaverMode = data.GetScalar("Default_Setting_Screen_Saver", LastScreenSaverMode);
        _hpAutoPotion = data.GetScalar("Default_Setting_HP_Auto_Potion", DefaultThreshold);
        _mpAutoPotion = data.GetScalar("Default_Setting_MP_Auto_Potion", DefaultThreshold);
        _hpAutoSkill = data.GetScalar("Default_Setting_HP_Auto_Skill", DefaultThreshold);
        _mpAutoSkill = data.GetScalar("Default_Setting_MP_Auto_Skill", DefaultThreshold);
        autoPlayRangeIndex = data.GetScalar("Default_Setting_Auto_Range", 0);
        targetRangeIndex = data.GetScalar("Default_Setting_Target_Range", 0);
        useWarningEffect = data.GetScalar("Default_Setting_Show_Warning_Effect", 1) == 1;
        useAutoWithManualMove = data.GetScalar("Default_Setting_Manual_Move_While_Auto", 1) == 1;
        useMannerMode = data.GetScalar("Default_Setting_Manner_Mode", 1);
        useAutoWithBossMonster = data.GetScalar("Default_Setting_Auto_Hunt_Boss", 1) == 1;
        autoCounterAttackV2 = data.GetScalar("Default_Setting_Auto_Count", 1);
        useCameraShake = data.GetScalar("Default_Setting_Shake_Camera", 1) == 1;
        useEnemySelector = data.GetScalar("Default_Setting_Enemy_Selector", 0) == 1;
        useAllySelector = data.GetScalar("Default_Setting_Ally_Selector", 1) == 1;
        // Picks the level by memory; its preset supplies the display flags, which is why none of
        // them is read above.
        InitGamePerformance();
    }

    void ApplyPreset()
    {
        // Goes through the property, so the change is announced; during a preview it lands in the
        // preview and ends with it.
        enableWeather = IsOn("Show_Weather");
        showName = IsOn("Show_Name");

        // The presets' entries for these two are crossed, and tables are written accordingly.
        showClanName = IsOn("Show_Title");
        showTitleName = IsOn("Show_ClanName");

        showItemName = IsOn("Show_ItemName");
        showPetName = IsOn("Show_PetName");
        unitShadow = IsOn("Show_Shadow");
        unitOptimize = IsOn("Unit_Optimize");
        environment = IsOn("Show_Environment");

        bool IsOn(string entry) => GameData.PLAYER.IsSettingOn(entry, _gamePerformance);
    }

    /// <summary>
    /// Kept in the session and not in the settings, because the store writes every instance field
    /// of those.
    /// </summary>
    sealed class Preview
    {
        public float Zoom;
        public bool HasWeather;
    }

    /// <summary>Whose settings are in use in this run.</summary>
    sealed class Session
    {
        public GameSettingsWithPlayer? Settings;
        public Preview? Preview;
        public long PlayerID;
        /// <summary>
        /// Set by Load and cleared by Init.
        /// </summary>
        public bool IsFirstRun;

        public string PreferenceKey => "GameSettingsWithPlayer_" + ValueGrammar.Print(PlayerID);

        public GameSettingsWithPlayer Load()
        {
            var stored = SettingsStore.Load<GameSettingsWithPlayer>(PreferenceKey);
            // Stored text that cannot be read also yields null, so such a character starts again
            // from the game data's defaults.
            IsFirstRun = stored == null;
            return Settings = stored ?? new();
        }
    }
}
