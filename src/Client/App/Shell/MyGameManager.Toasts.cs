using static Orvane.UIPopup;

namespace Orvane;

// Toasts: three are shown at once, in portrait two, and the others wait their turn.
public sealed partial class MyGameManager
{
    public const int MAX_VISIBLE_TOASTS = 3;

    /// <summary>A third would not fit between tracker and player, and the tracker would come and go with it.</summary>
    const int MostInPortrait = 2;

    const float SecondsBetweenHeldToasts = 3;

    readonly List<Popup_Toast> toasts = [];
    readonly List<Popup_Toast> pendingToasts = [];
    readonly Queue<AchievementToastInfo> heldAchievements = new();
    bool delayMessage;
    Action? heldStatToast;
    long nextHeldToast = CoroutineManager.None;

    bool HasRoomForToast => toasts.Count < (SuperLayoutElement.landscape ? MAX_VISIBLE_TOASTS : MostInPortrait);

    public void ShowToast(string text, Sprite? icon = null, List<TItem>? items = null)
    {
        var toast = ShowPopup<Popup_Toast>(poolable: true);
        toast.Initialize(text, icon, items);
        ShowToast(toast);
    }

    public void ShowStatToast(int optionID, int total, int amount, int previous)
    {
        if (delayMessage)
        {
            heldStatToast = () => ShowStatToast(optionID, total, amount, previous);
            return;
        }
        HideAllPopupByType<Popup_Toast_Stats>();
        var toast = ShowPopup<Popup_Toast_Stats>(poolable: true);
        toast.Initialize(optionID, total, amount, previous);
        ShowToast(toast);
    }

    public void ShowAchievementToast(string textTitle, string textDesc)
    {
        if (delayMessage)
        {
            heldAchievements.Enqueue(new AchievementToastInfo(textTitle, textDesc));
            return;
        }
        HideAllPopupByType<Popup_Toast_Achievement>();
        var toast = ShowPopup<Popup_Toast_Achievement>(order: ORDER.UI_OVER_EFFECT);
        toast.Initialize(textTitle.Replace("\\n", ""), textDesc.Replace("\\n", ""));
        ShowToast(toast);
    }

    public void ShowNpcToast(long npcID, string text, float time)
    {
        HideAllPopupByType<Popup_Toast_Achievement>();
        HideAllPopupByType<Popup_Toast_Npc>();
        var toast = ShowPopup<Popup_Toast_Npc>(order: ORDER.UI_OVER_EFFECT);
        toast.Initialize(npcID, text, time);
        ShowToast(toast);
    }

    public void ShowBuffStatToast(int optionID, int amount) => MyPlayerUnit.Get()?.ShowBuffStat(optionID, amount);

    public void ShowGetItemToast(Alert alert, ORDER order = ORDER.UI_NORMAL) => Popup_Alert_GetItem.Show(alert, order);

    /// <summary>Shows an opened toast now, or hides it until there is room. One that has closed itself is left alone.</summary>
    public void ShowToast(Popup_Toast toast)
    {
        if (!openScreens.Contains(toast))
            return;
        bool hasRoom = HasRoomForToast;
        toast.SetActive(hasRoom);
        if (!hasRoom)
        {
            pendingToasts.Add(toast);
            return;
        }
        for (int step = 0; step < toasts.Count; step++)
            toasts[^(step + 1)].SetFade(step, step + 1);
        toast.Object.MoveToLast();
        toasts.Add(toast);
    }

    public void FlushPendingTosts()
    {
        while (pendingToasts is [var oldest, ..] && HasRoomForToast)
        {
            pendingToasts.RemoveAt(0);
            ShowToast(oldest);
        }
    }

    /// <summary>Keeps the toasts above the screens that were opened after them.</summary>
    public void ReorderPopups() => toasts.ForEach(static toast => toast.Object.MoveToLast());

    /// <summary>Holds achievement toasts back while a result is being revealed, so that they do not give it away.</summary>
    public void SetDelayMessage(bool delay)
    {
        delayMessage = delay;
        var held = heldStatToast;
        heldStatToast = null;
        held?.Invoke();
        ShowDelayedMessage();
    }

    public void ShowDelayedMessage()
    {
        if (delayMessage || !heldAchievements.TryDequeue(out var held))
            return;
        ShowAchievementToast(held.title, held.desc);
        nextHeldToast = CoroutineManager.Stop(nextHeldToast);
        if (heldAchievements.Count > 0)
            nextHeldToast = CoroutineManager.WaitForSeconds(ShowDelayedMessage, SecondsBetweenHeldToasts);
    }

    /// <summary>The toasts on screen, oldest first.</summary>
    internal IReadOnlyList<Popup_Toast> VisibleToasts => toasts;

    sealed record AchievementToastInfo(string title, string desc);
}
