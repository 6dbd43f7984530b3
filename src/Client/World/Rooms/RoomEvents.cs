/*
 * Turns a fired room event into what the player hears or sees. The static Play wraps the event's
 * texts in a short-lived struct, and a switch on the type number picks the sound or effect. The
 * helpers read the texts by position, on demand; for a unit's event the first one is its ID. A
 * text that is missing or does not parse comes back as null, and the guards then skip the step.
 */
using System.Globalization;

namespace Orvane;

/// <summary>
/// The one-off events of a room: a sound, or an effect on a unit, a map object or the screen. They come as a number and texts;
/// one whose texts are missing or wrong, or name nothing that is on the field, does nothing.
/// </summary>
readonly struct RoomEvents(List<string> args)
{
    const float FieldEffectSeconds = 10;

    /// <summary>
    /// Each read parses the ID and searches the field again; null means no number, no game scene or
    /// no such unit.
    /// </summary>
    MovableUnit? Unit => Number<long>(0) is { } id ? Scene_Game.Get()?.GetUnitByID(id) : null;

    public static void Play(FireRoomEvent fired) => new RoomEvents(fired.args).Play(fired.type);

    static string GuardianEffect(bool isFriend) => isFriend ? "Guardian_War_Blue" : "Guardian_War_Red";

    void Play(int type)
    {
        switch (type)
        {
            case 100 or 101: Shell.PlaySE("fx_get_dropitem"); break;
            case 102: Unit?.PlayEffect("Revive", isLoop: false, endTime: 0); break;
            case 103: Shell.PlaySE("fx_get_coin"); break;
            case 104: Shell.PlaySE("fx_get_ruby"); break;
            case 105: Unit?.PlayEffect("FX_LevelUp", isLoop: true, endTime: 0); break;
            case 108: Shell.PlaySE("fx_warp"); break;
            case 109: Unit?.PlayEffect("FX_UpgradeJob", isLoop: true, endTime: 0); break;
            case 110 when args is [var music, ..]: Shell.PlayMusic(music); break;
            case 111 when args is [var sound, ..]: Shell.PlaySE(sound); break;
            case 112: Unit?.PlayEffect("FX_SpawnPet", isLoop: true, endTime: 0); break;
            case 113: Unit?.PlayEffect("FX_DespawnPet", isLoop: true, endTime: 0); break;
            case 114 when Number<int>(1) is { } health: Unit?.gs_s.ShowHealingHP(health); break;
            case 115 when Number<int>(1) is { } mana: Unit?.gs_s.ShowHealingMP(mana); break;
            case 116 when args is [var name, ..]: PlayOnField(Scene_Game.Get()?.terrain.GetMapObject(name)?.Position2D); break;
            case 117: PlayOnField(Unit?.Object.Position2D); break;
            case 118 when args is [var name, ..]: Popup_InfiniteArenaKills.Show(name); break;
            case 119: Shell.PlaySE("sfx_ui_broken"); break;
            case 120: ShowCasting(); break;
            case 121: ShowGuardedArea("Guardian_War_Stop"); break;
            case 122 when Number<int>(1) is { } hometown:
                // With the texts "57" and "2", a player of hometown 2 sees blue and one of
                // hometown 3 red; without a player record the comparison is with null, which gives
                // red.
                ShowGuardedArea(GuardianEffect(hometown == MyPlayer.Get()?.gs_tplayer?.@public?.hometownID));
                break;
            case 123: Unit?.ClearEffectAll(); break;
            case 124 when Number<int>(1) is { } team:
                ReplaceEffects(GuardianEffect(team == MyPlayerUnitManager.GetTUnit()?.teamTag), isLoop: true);
                break;
            // The guard has parsed the second text, so the first one exists and can be indexed
            // directly.
            case 125 when Number<int>(1) is { } frames: UIEffectManager.Get().PlayEffect(args[0], framesTotal: frames); break;
        }
    }

    void PlayOnField(Vector2? place)
    {
        if (place != null && args is [_, var effect, ..])
            Scene_Game.Get()?.PlayFX(SentTemplates.Find(effect), null, place, FieldEffectSeconds);
    }

    void ShowCasting()
    {
        // Adding a float to a long would be done in float, whose steps near 1700000000 are 128
        // wide; through double, 2.5 seconds give 1700000002.5.
        if (Unit is { } unit and not MyPlayerUnit && Number<long>(1) is { } start && Number<float>(2) is { } seconds)
            unit.castingSkillData = new() { startedAt = start, time = seconds, untilAt = start + (double)seconds };
    }

    void ShowGuardedArea(string effect)
    {
        // The old effects are cleared and the new one is played even when there is no battle data;
        // only its placing is left out.
        if (ReplaceEffects(effect, isLoop: false) is not { } area || GameData.ZODIACBATTLE is not { } battle)
            return;
        area.LocalPosition = new Vector3(battle.GetZodiacDetectablePosition(0), battle.GetZodiacDetectablePosition(1), 1);
        area.LocalScale = new Vector2(battle.ZODIAC_BATTLE_DETECTABLE_RANGE / PlayerZodiacBattleManager.defaultDetectableRange);
    }

    SceneObject? ReplaceEffects(string effect, bool isLoop)
    {
        Unit?.ClearEffectAll();
        return Unit?.PlayEffect(effect, isLoop, 0);
    }

    /// <summary>
    /// The invariant culture reads "2.5" alike under any system language, and the finite test
    /// rejects "NaN", which float parsing accepts.
    /// </summary>
    T? Number<T>(int index) where T : struct, INumber<T> =>
        T.TryParse(args.GetSafe(index), CultureInfo.InvariantCulture, out var number) && T.IsFinite(number) ? number : null;
}
