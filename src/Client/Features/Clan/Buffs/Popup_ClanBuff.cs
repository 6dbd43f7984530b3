/*
 * Lists the clan's buffs and compares the chosen one's present level with the next. A pressed cell
 * raises SELECT_CLAN_BUFF, which leads through OnSelected to _selected and a redraw; the cells
 * then ask IsSelected whether to mark themselves. OnUpgrade sends the request and asks for the
 * clan again, and Refresh, which also listens to player, room player and clan updates, draws the
 * new level.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The clan's buffs: what is running, what can be started, and what the next level of the chosen one would bring.</summary>
public sealed class Popup_ClanBuff : ClanPopup
{
    readonly UITableView tableBuffs = null!;
    readonly SceneObject panelPreview = null!, arrow = null!;
    readonly Thumb thumbPreview = null!;
    readonly Label txtBuffName = null!;
    readonly Label txtEffect_Before = null!, txtTime_Before = null!, txtCoolingTime_Before = null!;
    readonly Label txtEffect_After = null!, txtTime_After = null!, txtCoolingTime_After = null!;
    readonly CostButton btUpgrade = null!;
    ClanBuff? _selected;

    public void Initialize()
    {
        _selected = null;
        Refresh();
    }

    /// <summary>
    /// False for each item while nothing is chosen, since a null id equals none.
    /// </summary>
    public bool IsSelected(ResourceItem item) => _selected?.Item.id == item.id;

    public void RequestUpdate() => MyPlayer.Get()?.RequestClan();

    [OnEvent(MY_PLAYER_UPDATED, MY_ROOM_PLAYER_UPDATED, MY_CLAN_UPDATED)]
    public override void Refresh()
    {
        if (Clan is not { } clan)
            return;
        panelPreview.SetActive(_selected != null);
        // The level is read from the clan at each redraw, so the preview follows an upgrade
        // without the buff being chosen again.
        if (_selected is { } buff)
            ShowPreview(buff, buff.GetLevel(clan));
        tableBuffs.Show(ClanRule.ListBuffs(),
            (shown, cell) => cell.Get<Popup_ClanBuff_Cell>()!.Initialize(shown, Role == ClanRole.MASTER, this));
    }

    public void OnChangeSelectedBuff(Popup_ClanBuff_Cell cell)
    {
        _selected = cell.Buff;
        Refresh();
    }

    public void OnHelp() => TextTips.ShowAtPointer("Clan_Buff_Description".L());

    public void OnUpgrade()
    {
        PlayClick();
        if (_selected is { } buff)
            Ask(new ClanUpgradeBuff { clan_product_id = (int)buff.Product.id }, _ => RequestUpdate(),
                AskOptions.Alert | AskOptions.ShowSuccess | AskOptions.OneAtATime);
    }

    [OnEvent(SELECT_CLAN_BUFF)]
    void OnSelected(Popup_ClanBuff_Cell cell) => OnChangeSelectedBuff(cell);

    void ShowPreview(ClanBuff buff, int level)
    {
        // With a MaxLevel of 5, level 4 is compared with 5, while level 5 or above counts as
        // highest and has nothing to compare with.
        bool isHighest = level >= buff.MaxLevel;
        thumbPreview.RefreshBuff(buff.Buff.id, level);
        txtBuffName.Text = $"LV.{level} {buff.Buff.name}";
        ShowLevel(buff, level, txtEffect_Before, txtTime_Before, txtCoolingTime_Before);
        arrow.SetActive(!isHighest);
        // Emptied because the labels would otherwise keep the values of the buff chosen before.
        if (isHighest)
            Array.ForEach([txtEffect_After, txtTime_After, txtCoolingTime_After], static label => label.Text = "");
        else
            ShowLevel(buff, level + 1, txtEffect_After, txtTime_After, txtCoolingTime_After);

        btUpgrade.SetActive(Role == ClanRole.MASTER);
        // The price is asked for by the present level, not the one to be reached. At the highest
        // level the cost is hidden and the button does not react.
        btUpgrade.SetName((isHighest ? "UI_MaxLevel" : "UI_LevelUP").L()).SetPrice(Currency.CLANCAPITAL, buff.GetUpgradePrice(level));
        btUpgrade.SetShowCost(!isHighest).SetInteractable(!isHighest);
    }

    static void ShowLevel(ClanBuff buff, int level, Label effect, Label time, Label coolTime)
    {
        // Describes the first stat of the buff and no further ones; a missing or empty list gives
        // an empty text.
        effect.Text = buff.Buff.addStats is [var (stat, value), ..] ? Describe(stat, value.Get(level, 0)) : "";
        // The running time does not depend on the level, but the cooling time does, so of the two
        // spans just the latter can differ between the columns.
        ShowSpan(time, "Clan_Buff_DuringTime_F", buff.Buff.time);
        ShowSpan(coolTime, "Clan_Buff_CoolTime_F", buff.GetCoolTime(level));
    }

    /// <summary>
    /// A sign at the end of the name is cut off because one follows the number: "Attack %" is
    /// printed as "Attack", then the value, then a single %. Without a player the name for AnyJob
    /// is used.
    /// </summary>
    static string Describe(Stat stat, float value)
    {
        // Some stats have the sign in their name.
        string name = ResourceOption.GetName(stat, MyPlayer.Get()?.GetJob() ?? ResourceOption.AnyJob).TrimEnd('%', ' ');
        return $"{name} <color={ThemeInks.HexOnLinen("good")}>+{ValueGrammar.Print(value)}%</color>";
    }

    static void ShowSpan(Label label, string key, float seconds)
    {
        // A buff without such a span hides the label instead of printing a zero time.
        label.SetActive(seconds > 0);
        label.Text = key.L(TimeSpan.FromSeconds(seconds).ToString10());
    }
}
