using static Orvane.GameEventType;

namespace Orvane;

/// <summary>A player's status frame: the player's own, or a party member's. It draws the parts that its template has.</summary>
public class Panel_Player : EventBehaviour
{
    public readonly Panel_Buffs? panelBuff = null;

    /// <summary>The two looks of a member's slot, which the party frame switches.</summary>
    public readonly SceneObject? objContents = null, objEmpty = null;

    protected TPlayer? _tplayer;
    protected MovableUnit? _unit;
    protected TUnit? _tunit;

    readonly PlayerBust? bust = null;
    readonly Image? imgJob = null;
    readonly Label? txtName = null;
    readonly Label? txtLevel = null;
    readonly Label? txtExp = null;
    readonly Gauge? imgHP = null;
    readonly Gauge? imgMP = null;
    readonly Label? txtHP = null;
    readonly Label? txtMP = null;
    readonly Label? txtTotalAttackPower = null;
    readonly SceneObject? dimmed = null;
    (long HP, long MaxHP, long MP, long MaxMP)? drawn;
    bool isRefresh;

    public virtual void HandleTPlayer(TPlayer? player)
    {
        if (player == null)
            return;
        _tplayer = player;
        _unit = Scene_Game.Get()?.GetUnitByPlayerID(player.id);
        drawn = null;
        SetActive(true);
        bust?.Show(player);
        Refresh();
    }

    /// <summary>The frame is redrawn once in the next frame, however often this is called.</summary>
    [OnEvent(MY_PLAYER_UPDATED, MY_UNIT_HP_REFRESHED, MY_EXP_UPDATED)]
    public override void Refresh() => isRefresh = true;

    public void SetHp()
    {
        if (_tunit is not { } unit || drawn == (unit.hp, unit.maxHP, unit.mp, unit.maxMP))
            return;
        drawn = (unit.hp, unit.maxHP, unit.mp, unit.maxMP);
        ShowAmount(imgHP, txtHP, unit.hp, unit.maxHP);
        ShowAmount(imgMP, txtMP, unit.mp, unit.maxMP);
    }

    public void OnProfile()
    {
        Shell.HideAllPopups();
        Scene_Game.Get()?.OnShowProfile();
    }

    [OnEvent(TUNIT_UPDATED)]
    void FollowLooks(TUnit? record)
    {
        if (record != null && record.playerID == _tplayer?.id)
            bust?.Show(_tplayer);
    }

    /// <summary>Never below 0, and empty without a maximum.</summary>
    internal static void ShowAmount(Gauge? gauge, Label? label, long amount, long maximum)
    {
        amount = Math.Max(amount, 0);
        gauge?.Value = maximum > 0 ? (float)amount / maximum : 0;
        Span<char> digits = stackalloc char[32];
        amount.TryFormat(digits, out int length, "#,##0");
        label?.SetText(digits[..length]);
    }

    protected override void OnFrame()
    {
        // Each update replaces the unit's record, and a unit that has left may be in use for somebody else.
        _tunit = _unit.OrNull()?.gs_tunit is { } record && record.playerID == _tplayer?.id ? record : _tplayer?.party?.unit;
        SetHp();
        if (!isRefresh)
            return;
        isRefresh = false;
        if (_tplayer?.@public is { } character)
            Redraw(character);
        else
            SetActive(false);
    }

    protected virtual void Redraw(TPlayerPublic character)
    {
        imgJob?.Sprite = GlobalData.Get().GetJobIcon(character.job, character.jobLevel);
        txtLevel?.Text = ValueGrammar.Print(character.level);
        txtExp?.Text = $"{(int)(MyPlayer.Get()?.ExpPercent ?? 0)}%";
        txtName?.Text = character.name;
        txtName?.Ink = _tunit?.dead == true ? "bad" : _tunit != null || _tplayer!.party?.isOnline == true ? "text" : "faint";
        dimmed?.SetActive(_tunit == null);
        if (_tunit == null)
            return;
        txtTotalAttackPower?.Text = character.totalAttackPower.ToMoneyNum();
        panelBuff?.HandleTBuffs(_tunit.id, _tunit.buff);
    }
}
