using static Orvane.GameEventType;

namespace Orvane;

// The switch of automatic play.
public sealed partial class Scene_Game
{
    /// <summary>The button goes through so many modes: off, on, and plain attacks only.</summary>
    const int AutoButtonModes = 3;

    int _lastAutoState;

    /// <summary>An <see cref="AutoMode"/>.</summary>
    public static int AutoEnabled => Stage.Local<Switches>().Auto;

    /// <summary>The unit plays by itself, in whichever mode.</summary>
    public static bool IsAutoOn => AutoEnabled != AutoMode.MANUAL;

    /// <summary>Where automatic play was switched on, and keeps to; none while it is off.</summary>
    public Vector2? PosAutoStarted { get; set; }

    /// <param name="verbose">Tell the player.</param>
    /// <param name="oneself">The player did it by hand, which also ends the way to a quest.</param>
    public static void SetAuto(int value, bool verbose, bool oneself)
    {
        if (value == AutoEnabled || MyUnit is not { } me || Get() is not { } scene)
            return;
        me.CancelCasting();
        me.HideCooltimeGauge();

        var navigation = NavigationManager.Get();
        if (value > AutoMode.MANUAL)
        {
            if (RefusalOfAuto(me) is { } refusal)
            {
                if (verbose)
                    Shell.ShowRefusal(refusal.L());
                SetAuto(AutoMode.MANUAL, verbose, oneself);
                return;
            }
            if (DismountForAuto(verbose, oneself))
                return;
            if (oneself && navigation.GetTargetQuestObjecitve() is { } goal && !QuestRule.IsAutoHuntingObjectiveType(goal.type))
                navigation.SetTargetQuest(null);
        }
        else if (oneself)
        {
            if (GetFollow() != FollowMode.ENABLED)
                me.StopMoveTo();
            navigation.SetTargetQuest(null);
        }
        scene.EnterAutoMode(Math.Max(value, AutoMode.MANUAL), me, verbose);
    }

    /// <summary>Ends automatic play, because of something else than the player's own hand, and says so.</summary>
    public static void StopAuto() => SetAuto(AutoMode.MANUAL, verbose: true, oneself: false);

    public static void OnToggleAuto()
    {
        if (MyUnit is not { } me)
            return;
        if (GetFollow() != FollowMode.ENABLED && me.IsAutoMoving && AutoEnabled == AutoMode.MANUAL)
        {
            Shell.ShowRefusal("Already_Auto_Moving".L());
            return;
        }
        Shell.PlayClick();
        SetAuto((AutoEnabled + 1) % AutoButtonModes, verbose: true, oneself: true);
        Shell.DispatchEvent(TOUCH_AUTO, AutoEnabled);
    }

    static string? RefusalOfAuto(MyPlayerUnit me) =>
        me.gs_tunit is { dead: true } ? "Center_Cannot_AutoAttack_Dead"
        : Room.Get()?.ResMap is not { } map || AllowsAuto(map) ? null
        : map.clearRaidMapIDForBossAuto > 0 && !map.ContainsTag(ResourceTag.TOWN) ? "Center_Cannot_AutoAttack_Before_Clear"
        : "Center_Cannot_AutoAttack";

    /// <summary>A rider gets off first, and goes on from the reply.</summary>
    static bool DismountForAuto(bool verbose, bool oneself)
    {
        if (MyPlayer.Get() is not { gs_mount: { } mount } player)
            return false;
        player.pet.DespawnPet(mount.ResPet.id, status =>
        {
            if (StatusCode.IsSuccess(status) && player.gs_mount == null)
                SetAuto(AutoMode.FULL_AUTO, verbose, oneself);
        });
        return true;
    }

    void EnterAutoMode(int mode, MyPlayerUnit me, bool verbose)
    {
        bool isOn = mode > AutoMode.MANUAL;
        Stage.Local<Switches>().Auto = mode;
        WorldClient.Get().SendPacket(new SetPlayerAutoEnabled { enabled = isOn });
        PosAutoStarted = isOn ? me.gs_position : null;
        if (isOn)
        {
            me.SetManualTargetUnit(null);
            MyPlayer.Get()?.UpdateSkillSetting();
        }

        if (verbose)
            Shell.ShowCenterLabel($"Scene_Game_Auto_{mode}".L());
        if (!isOn)
            Shell.DispatchEvent(MY_UNIT_UPDATED_AUTO_DISABLED);
        Panel_Dpad_Buttons.Get()?.RefreshAutoButton(forced: false);
        Panel_Dpad_Buttons.Get()?.Refresh();
        Shell.DispatchEvent(MY_UNIT_UPDATED_AUTO_MOVING);
        Shell.DispatchEvent(AUTO_COMBAT_STATE_CHANGED, AutoMode.ToString(_lastAutoState), AutoMode.ToString(mode));
        _lastAutoState = mode;
    }

    /// <summary>They outlive the scene.</summary>
    sealed class Switches
    {
        public int Auto { get; set; }

        public int Follow { get; set; }
    }
}
