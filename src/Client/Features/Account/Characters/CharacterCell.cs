/*
 * Fills the cell of one character and decides which of its buttons are in sight. Show stores
 * deleteAt, from which AwaitsDeletion follows, and SetManaging reads that to offer either join or
 * delete, or recover alone while a deletion is pending. So Show has to come first.
 */
namespace Orvane;

/// <summary>One character in the list, with what can be done to it.</summary>
public sealed class CharacterCell : Component
{
    const int LowestDeletableLevel = 40;

    public readonly Button btJoin = null!;
    public readonly Button btDelete = null!;
    public readonly Button btRecover = null!;

    readonly CharacterFigure figure = null!;
    readonly CharacterFacts facts = null!;
    readonly Image imgJob = null!;
    readonly SceneObject deleteDimmed = null!;
    readonly ClockLabel txtDeleteAt = null!;
    readonly Label txtTooYoung = null!;
    /// <summary>
    /// In seconds of game time; 0 while no deletion is pending.
    /// </summary>
    long deleteAt;

    public bool CanJoin => !AwaitsDeletion && btJoin.Interactable;

    bool AwaitsDeletion => deleteAt > 0;

    public void Show(TPlayer character)
    {
        var known = character.@public ?? new();
        deleteAt = character.account?.deleteAt ?? 0;
        figure.Show(character, moving: !AwaitsDeletion);
        facts.Show(known);
        imgJob.Sprite = GlobalData.Get().GetJobIcon(known.job, known.jobLevel);
        btJoin.Interactable = character.account?.locked != true;
        btDelete.Interactable = known.level >= LowestDeletableLevel;
        deleteDimmed.SetActive(AwaitsDeletion);
        txtDeleteAt.SetActive(AwaitsDeletion);
        // Once no time is left, the countdown gives way to the waiting text.
        txtDeleteAt.Follow(() => GameTimeUtility.SpanFromNowSeconds(deleteAt), static left => left > TimeSpan.Zero
            ? "Popup_Accounts_DeleteAt_F".L(left.ToString12())
            : "Popup_Accounts_WaitTime".L());
        // Show ends outside managing mode, so an owner in that mode calls SetManaging again.
        SetManaging(false);
    }

    public void SetManaging(bool isManaging)
    {
        btJoin.SetActive(!AwaitsDeletion && !isManaging);
        btDelete.SetActive(!AwaitsDeletion && isManaging);
        // Reads the state set just above: a level 39 character gets this hint only while managing.
        txtTooYoung.SetActive(btDelete.Object.ActiveSelf && !btDelete.Interactable);
        btRecover.SetActive(AwaitsDeletion);
    }
}
