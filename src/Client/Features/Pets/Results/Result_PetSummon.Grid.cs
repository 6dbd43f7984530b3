using System.Collections;

namespace Orvane;

// Several eggs at once, which hatch side by side.
public sealed partial class Result_PetSummon
{
    const int CellsInRow = 4, StepFrames = 6;

    public readonly List<Result_PetSlotUI> textObjects = [];

    readonly List<SceneObject> rowObjects = [];
    readonly List<Routine> cellRoutines = [];

    /// <summary>The cells whose egg is still whole, in the order in which they came.</summary>
    readonly List<int> _openableIndexList = [];

    int _petCount;
    bool _isOpenAll;

    public void OnClickOpenAll()
    {
        Shell.PlayClick();
        _isOpenAll = true;
        doSkip = true;
    }

    public override void OnClickDirectResult()
    {
        base.OnClickDirectResult();
        _isOpenAll = true;
    }

    // While eggs of a grid wait, only the back key gets here. It takes the shortest way out.
    public override void OnSkip()
    {
        base.OnSkip();
        if (_openableIndexList.Count == 0)
            return;
        _isOpenAll = true;
        _isDirectResult = true;
    }

    IEnumerator CoPlaySummonManyEffect(Data draw, ResourceItem[] pets)
    {
        ResetCells(pets.Length);
        yield return CoPlayIntro(pets.Max(static pet => pet.minGrade));

        foreach (var (pet, cell) in pets.Zip(textObjects))
        {
            if (StartRoutine(CoPlayCell(draw, pet, cell)) is { } routine)
                cellRoutines.Add(routine);
            yield return WaitFrame(StepFrames, canSkip: false);
        }
        while (cellRoutines.Exists(static routine => !routine.IsDone))
            yield return Wait.Frame;

        StopMusic();
        Array.ForEach(pets, AnnounceNominee);
        yield return WaitForClosing();
    }

    IEnumerator CoPlayCell(Data draw, ResourceItem pet, Result_PetSlotUI cell)
    {
        int index = cell.GetSlotIndex();
        _openableIndexList.Add(index);
        Shell.PlaySE("sfx_ui_gacha_pet_marble_many");
        var idle = PlayEffect("Summon_Many_Idle_Good", cell);
        if (index == _petCount - 1)
            ShowGridButtons(true);
        cell.SetOpenReady(false);
        while (_isOpenAll ? _openableIndexList[0] != index : !cell.GetOpenReady())
            yield return Wait.Frame;
        yield return WaitFrame(StepFrames, canSkip: false);

        _openableIndexList.Remove(index);
        Effects.DestroyEffect(idle);
        if (_openableIndexList.Count == 0)
            ShowGridButtons(false);
        PlayEffect("Summon_Many_Open_Normal", cell);
        Shell.PlaySE("sfx_ui_gacha_pet_break_2");
        Shell.PlaySE("sfx_ui_gacha_pet_many_roulette");
        yield return CoPlaySummonSlot(draw, pet, cell);
    }

    void ShowGridButtons(bool isShown)
    {
        ShowButtons(isShown, withOpenAll: true);
        // There is no trigger to take Enter now, so the animation is modal itself and has its main button take it.
        Get<Backdrop>()!.Enabled = isShown;
    }

    /// <summary>Ends what the cells still do, and shows so many of the grid's.</summary>
    void ResetCells(int count = 0)
    {
        cellRoutines.ForEach(static routine => routine.Stop());
        cellRoutines.Clear();
        _openableIndexList.Clear();
        _isOpenAll = false;
        _petCount = count;
        ResetParts();
        if (!this.Exists())
            return;

        ShowGridButtons(false);
        textObject.SetSlotEnable(false);
        foreach (var (index, cell) in textObjects.Index())
        {
            cell.SetSlotIndex(index);
            cell.SetSlotEnable(index < count);
            cell.SetTextEnable(false);
            cell.SetOpenCallBack(null);
        }
        foreach (var (index, row) in rowObjects.Index())
            row.SetActive(index * CellsInRow < count);
    }
}
