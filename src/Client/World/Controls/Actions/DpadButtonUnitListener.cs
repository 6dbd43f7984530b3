namespace Orvane;

/// <summary>Talks to a person.</summary>
public sealed class DpadButtonUnitListener(MovableUnit target, TUnit targetUnit) : IDpadButton
{
    public override string GetLabel() => "Scene_Game_NPCChat".L();

    public override Sprite? GetIcon() => GlobalData.Get().spriteNPCTalk;

    // Units are pooled: one that has left may be back as another.
    public override bool IsValid() => Scene_Game.Get()?.GetUnitByID(targetUnit.id) == target;

    public override void OnClick()
    {
        if (IsValid() && target.IsPersonInSight)
            target.HandleClicked();
    }
}
