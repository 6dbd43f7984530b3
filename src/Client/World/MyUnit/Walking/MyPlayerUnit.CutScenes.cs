namespace Orvane;

// The walk that a cut scene prescribes. It takes the controls away, so it must end even when it cannot arrive.
public sealed partial class MyPlayerUnit
{
    const int FastestCutSceneMove = 1000;
    const float LongestCutSceneMove = 60, LongestCutSceneStall = 2;

    /// <summary>The way round walls may be so many times as long as the straight one.</summary>
    const float CutSceneDetour = 4;

    Vector2 _cutSceneMovePos;
    int _cutSceneMoveSpeed;
    bool _cutSceneMoveGetDropItem;
    float cutSceneSecondsLeft, cutSceneSecondsStuck;

    /// <summary>Walks where the server's script says, whatever the player does.</summary>
    public void DoCutSceneMove(float posX, float posY, int speed, bool getDropItem)
    {
        if (!float.IsFinite(posX + posY) || speed <= 0)
            return;
        StopMoveTo();
        _cutSceneMove = true;
        _cutSceneMovePos = new(posX, posY);
        _cutSceneMoveSpeed = Math.Min(speed, FastestCutSceneMove);
        _cutSceneMoveGetDropItem = getDropItem;

        float straightSeconds = Vector2.Distance(GetColliderCenter(), _cutSceneMovePos) / _cutSceneMoveSpeed;
        cutSceneSecondsLeft = Math.Min(straightSeconds * CutSceneDetour + LongestCutSceneStall, LongestCutSceneMove);
        cutSceneSecondsStuck = 0;
    }

    public void StopCutSceneMove()
    {
        if (_cutSceneMove)
            StopMoveTo();
        _cutSceneMove = false;
        _cutSceneMoveGetDropItem = false;
    }

    void GiveUpHopelessCutSceneMove()
    {
        if (!_cutSceneMove)
            return;
        cutSceneSecondsLeft -= Time.FixedDelta;
        cutSceneSecondsStuck = HasState(UnitState.STUCK) ? cutSceneSecondsStuck + Time.FixedDelta : 0;
        if (cutSceneSecondsLeft <= 0 || cutSceneSecondsStuck >= LongestCutSceneStall)
            StopCutSceneMove();
    }
}
