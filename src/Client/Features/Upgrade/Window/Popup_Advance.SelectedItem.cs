namespace Orvane;

public sealed partial class Popup_Advance
{
    /// <summary>A slot of the repair tab, for the item that is repaired or for a material.</summary>
    public sealed class SelectedItem(SceneObject gameObject, Thumb thumb, Button btnCancel)
    {
        public readonly SceneObject gameObject = gameObject;
        public readonly Thumb thumb = thumb;
        public readonly Button btnCancel = btnCancel;

        /// <summary>Below 1 while it is empty.</summary>
        public long titemID;

        public void Show(TItem? item, Action onEmptyClick)
        {
            titemID = item?.id ?? 0;
            thumb.ShowSubject(item);
            btnCancel.SetActive(item != null);
            if (item == null)
                thumb.SetOnClick(_ => onEmptyClick());
        }

        /// <summary>Draws the slot as empty, but keeps the item's id.</summary>
        public void ShowEmpty()
        {
            if (!gameObject.Exists())
                return;
            thumb.ShowSubject(null);
            btnCancel.SetActive(false);
        }
    }
}
