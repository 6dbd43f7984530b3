using static Orvane.GameEventType;

namespace Orvane;

// What only the player's own unit shows.
public sealed partial class MyPlayerUnit
{
    const string FootMark = "Player_Foot";

    /// <summary>A blind player's camera and unit go so deep that the camera sees nothing else, not even the invisible.</summary>
    const float BlindDepth = 200_000;

    public override void InitUnitUI()
    {
        base.InitUnitUI();
        RefreshAutoIcons();
    }

    /// <summary>Floats the change of a stat over the unit.</summary>
    public void ShowBuffStat(int optionID, int amount)
    {
        if (amount == 0 || ResourceOption.Get(optionID) == null)
            return;
        string name = ResourceOption.GetName(optionID);
        gs_s.ShowBuffStat($"{name} {(amount > 0 ? "+" : "")}{amount.ToMoneyNum()}", amount > 0 ? Color.Green : Color.Red);
    }

    [OnEvent(MY_UNIT_HP_REFRESHED)]
    public void SetWarningEffect() => Panel_WarningHP.Get()?.SetActive(GameSettingsWithPlayer.Get().useWarningEffect
        && gs_tunit is { dead: false } record
        && Math.Max(record.hp, 0) * 100.0 < (double)record.maxHP * GameData.PLAYER.WARNING_EFFECT_HP);

    [OnEvent(BUFF_ADDED, BUFF_UPDATED, BUFF_REMOVED)]
    public void SetBlindEffect()
    {
        bool isBlind =
            gs_tunit?.buff.Exists(static buff => ResourceBuff.Get(buff.id)?.debuffType == ResourceBuff.DebuffType.BLIND) == true;
        float depth = isBlind ? BlindDepth : 0;
        Object.Position = gs_position.WithZ(depth);
        if (_scene?.followCamera.Object is { } camera)
            camera.Position = camera.Position2D.WithZ(depth);
    }

    /// <summary>In a crowded battle a mark at its feet tells the unit from the others.</summary>
    [OnEvent(MY_UNIT_JOINED)]
    public void SetBattlePlayerMark()
    {
        if (Room.Get() is { mode: var mode }
            && (Room.Mode.IsArena(mode) || Room.Mode.IsRaid(mode) || Room.Mode.IsClanBattleMode(mode)))
            PlayEffect(FootMark, isLoop: true, endTime: 0);
        else
            ClearEffect(FootMark);
    }

    [OnEvent(MY_UNIT_INIT, MY_UNIT_UPDATED_AUTO_ENABLED, MY_UNIT_UPDATED_AUTO_MOVING)]
    void RefreshAutoIcons()
    {
        RefreshAutoAttackIcon(!IsAutoMoving && Scene_Game.IsAutoOn);
        RefreshAutoMovingIcon(IsAutoMoving);
    }

    void RefreshOwnEffects(TUnit record)
    {
        // Placing the unit has brought it up from the depth of the blind.
        SetBlindEffect();
        if (MyPlayer.Get() is not { gs_tplayer.@public: { } known } player)
            return;
        if (record.clothes?.equip_slot?.cape is { id: not 0 } cape
            && ResourceManager.Get().GetItemSetbyItemDataID(cape.data_id, known.gender, known.job) is { } set)
            isEquippedFullRaidItems = IsEquippedFullSet(set);
        if (!player.IsPetSummoned(ItemPetType.RIDE))
            StopTrail();
    }
}
