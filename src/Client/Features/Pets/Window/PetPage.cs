using ProtoBuf;

namespace Orvane;

/// <summary>A tab of the pet window. It works on the pet that is selected there.</summary>
public abstract class PetPage : Component
{
    protected Popup_Pet _parent = null!;

    /// <summary>Whether the page has buttons at the window's lower edge.</summary>
    public virtual bool HasFoot => false;

    /// <summary>The selected pet, if the player owns it.</summary>
    protected MyPet? OwnedPet => _parent.SelectedPet?.GetMyPet();

    /// <summary>Once, when the window is created.</summary>
    public virtual void Init(Popup_Pet parent) => _parent = parent;

    /// <summary>The window calls it for the tab that is shown.</summary>
    public abstract void Refresh();

    /// <summary>Opens the tooltip of an item beside the list.</summary>
    protected void Describe(long dataID, int count = 0)
    {
        Shell.PlayClick();
        Panel_ToolTip.Preview(dataID, count: count, beside: _parent.tabPetItems.Rect);
    }

    /// <summary>The shell asks, because what was paid for is shown even if the window has been closed.</summary>
    /// <inheritdoc cref="Requests.Ask" path="/param"/>
    protected static void Send<TReply>(IRequest<TReply> request, Action<TReply> onReply, Action<TReply> apply)
        where TReply : class, IExtensible
    {
        bool isTooLate = false;
        Shell.Ask(request, onReply, AskOptions.OneAtATime, onFailed: () => isTooLate = true, apply: reply =>
        {
            apply(reply);

            // Otherwise it is drawn at the end of its animation.
            if (isTooLate)
                Shell.DispatchEvent(GameEventType.MY_PET_UPDATED, 0L);
        });
    }

    /// <summary>Whether the page is still there, and about this pet.</summary>
    protected bool IsShowing(MyPet pet) => _parent.IsOpen && IsActive && OwnedPet == pet;

    /// <param name="feed">Is told the item and the cell's index.</param>
    protected void ShowFoods(List<PetFoodCell> cells, IEnumerable<(long ID, int Need)> foods, Action<long, int> feed)
    {
        foreach (var (index, cell) in cells.Index())
        {
            var (id, need) = foods.ElementAtOrDefault(index);
            var food = ResourceItem.Get(id);
            if (cell.SetActiveReturn(food != null))
                cell.Show(food!, MyPlayer.Get().CountHeld(id), need, () => Describe(id), OwnedPet == null ? null : Feed);

            void Feed()
            {
                Shell.PlayClick();
                feed(id, index);
            }
        }
    }
}
