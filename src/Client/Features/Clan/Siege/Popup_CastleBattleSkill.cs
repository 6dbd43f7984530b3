namespace Orvane;

/// <summary>What a clan's master can do for their side in a siege.</summary>
public sealed class Popup_CastleBattleSkill : UIPopup
{
    readonly UITableView table = null!;

    public override PopupKind Kind => PopupKind.ClosesElsewhere;

    public void Initialized() => table.Show(
        GameData.CASTLEBATTLE.SKILLS, (id, row) => row.Get<Popup_CastleBattleSkill_Cell>()!.Initialized(this, id));
}
