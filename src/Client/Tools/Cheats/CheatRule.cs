/*
 * Looks up the first word of a message in a fixed table, checks that the running build allows the
 * command, and calls the handler stored with it. TryHandleCheatMessage is the way in; the handlers
 * pass the request on to the scene, the player's unit, Config or Shell. They report nothing back,
 * so a command that finds no unit or cannot read its argument still counts as handled.
 */
using System.Collections.Frozen;
using System.Globalization;

namespace Orvane;

/// <summary>The testers' commands that act on this client alone. The server gets every command too, and has its own.</summary>
public static class CheatRule
{
    /// <summary>The builds in which a command works: each allows those of the targets after it too.</summary>
    public enum Target { NONE, EDITOR, DEV, STAGE }

    public const string Prefix = "//";

    /// <summary>
    /// Keys include the slashes and are matched exactly, so "//Play" finds nothing. A key listed
    /// twice raises no error: the later entry replaces the earlier one.
    /// </summary>
    static readonly FrozenDictionary<string, (Target Target, Action<string[]> Run)> _cheatHanders =
        new Dictionary<string, (Target, Action<string[]>)>
        {
            ["//daynight"] = (Target.EDITOR, HandleCheat_DAYNIGHT),
            ["//play"] = (Target.EDITOR, HandleCheat_PLAY),
            ["//stop"] = (Target.EDITOR, HandleCheat_STOP),
            ["//weather"] = (Target.EDITOR, HandleCheat_WEATHER),
            ["//action"] = (Target.EDITOR, HandleCheat_ACTION),
            ["//skill"] = (Target.EDITOR, HandleCheat_SKILL),
            ["//reload"] = (Target.EDITOR, HandleCheat_RELOAD),
            ["//ignoremaplimitday"] = (Target.STAGE, HandleCheat_IGNOREMAPLIMITDAY),
            ["//battlemessage"] = (Target.STAGE, HandleCheat_BATTLEMESSAGE),
            ["//전투메시지"] = (Target.STAGE, HandleCheat_BATTLEMESSAGE),
            ["//맵정보"] = (Target.STAGE, HandleCheat_SHOW_MAP_INFO),
            ["//몹정보"] = (Target.STAGE, HandleCheat_SHOW_MONSTER_INFO),
        }.ToFrozenDictionary();

    static MyPlayerUnit? MyUnit => MyPlayerUnit.Get();

    /// <param name="args">The words of the text, the command first.</param>
    /// <returns>False for a command that the client does not have, or not in this build.</returns>
    public static bool TryHandleCheatMessage(string text, string[] args)
    {
        // The order matters: an empty array has no first word to look up, and the target is known
        // only after the lookup.
        if (args is [] || !_cheatHanders.TryGetValue(args[0], out var command) || !CheckTarget(command.Target))
            return false;
        command.Run(args);
        return true;
    }

    /// <summary>Development mode takes the place of an editor.</summary>
    public static bool CheckTarget(Target target) => CheckTarget(target, Config.IsDevelopment, CurrentServiceType.TYPE);

    /// <summary>
    /// NONE falls to the last arm and is refused even in an editor. On ServiceType.STAGE without an
    /// editor, "//weather" (EDITOR) is refused while "//battlemessage" (STAGE) runs.
    /// </summary>
    public static bool CheckTarget(Target target, bool isEditor, string serviceType) => target switch
    {
        Target.EDITOR => isEditor,
        Target.DEV => isEditor || serviceType is ServiceType.DEV,
        Target.STAGE => isEditor || serviceType is ServiceType.DEV or ServiceType.STAGE or ServiceType.STAGE2,
        _ => false,
    };

    /// <summary>
    /// Null for text that is no whole number or does not fit an int, so that callers can skip the
    /// command instead of acting on 0.
    /// </summary>
    static int? NumberIn(string[] args) => int.TryParse(args.GetSafe(1), CultureInfo.InvariantCulture, out int n) ? n : null;

    static void HandleCheat_DAYNIGHT(string[] args)
    {
        // Without an argument it passes -1; "//daynight 6" passes 6 * 3600 = 21600, and
        // "//daynight six" changes nothing.
        if (args.Length < 2)
            DayNightCycle.Get()?.SetSeconds(-1);
        else if (NumberIn(args) is { } hour)
            DayNightCycle.Get()?.SetSeconds((double)hour * TimeSpan.SecondsPerHour);
    }

    static void HandleCheat_RELOAD(string[] args) => HandleCheat_DAYNIGHT(args);

    static void HandleCheat_PLAY(string[] args)
    {
        if (args.Length > 1)
            MyUnit?.GetInstrument(createIfNotExist: true)!.Play(args[1], 0);
    }

    /// <summary>
    /// Asks only for an instrument that exists already, since one made here would have nothing to
    /// stop.
    /// </summary>
    static void HandleCheat_STOP(string[] _) => MyUnit?.GetInstrument(createIfNotExist: false)?.Stop();

    static void HandleCheat_WEATHER(string[] args)
    {
        if (NumberIn(args) is { } weather)
            Scene_Game.Get()?.SetWeather(weather, isRefresh: true);
    }

    static void HandleCheat_ACTION(string[] args)
    {
        if (args.Length > 1)
            MyUnit?.SayEmotionAction($"action_{args[1]}", useSound: true);
    }

    static void HandleCheat_SKILL(string[] args)
    {
        if (NumberIn(args) is { } skillID)
            MyUnit?.UseSkill((int)skillID);
    }

    static void HandleCheat_IGNOREMAPLIMITDAY(string[] _) => Config.ignoreMapLimitDay = true;

    static void HandleCheat_BATTLEMESSAGE(string[] _) => Shell.ToggleBattleMessage();

    static void HandleCheat_SHOW_MAP_INFO(string[] _) => Toggle<Popup_CHEAT_MapInfo>();

    static void HandleCheat_SHOW_MONSTER_INFO(string[] _) => Toggle<Popup_CHEAT_MonsterInfo>();

    /// <summary>
    /// Lets one command both open and close its popup, going by whether Shell already has one of
    /// that type.
    /// </summary>
    static void Toggle<T>() where T : UIPopup
    {
        if (Shell.GetPopup<T>() == null)
            Shell.ShowPopup<T>();
        else
            Shell.HideAllPopupByType<T>();
    }
}
