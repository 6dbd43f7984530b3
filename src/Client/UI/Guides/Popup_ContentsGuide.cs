/*
 * Show opens the window and passes the guide to Init, which sets the title and fills one pooled
 * cell for each step.
 */
namespace Orvane;

/// <summary>Introduces one feature of the game, step by step with a picture each.</summary>
public sealed class Popup_ContentsGuide : UIPopup
{
    readonly UIHeaderComponent header = null!;
    readonly ObjectPoolManager steps = null!;

    public static Popup_ContentsGuide Show(ResourceContentsGuide guide)
    {
        var window = Shell.ShowPopup<Popup_ContentsGuide>();
        window.Init(guide);
        return window;
    }

    public void Init(ResourceContentsGuide resCGuide)
    {
        header.SetHeaderText($"Popup_ContentsGuide_Title_{resCGuide.contentKey}".L());
        // Cleared first, so that a second Init does not add its steps to the earlier ones.
        steps.Clear();
        foreach (var (index, guide) in resCGuide.guides.Index())
        {
            var cell = steps.CloneCell().Get<MultiPurposeCell>()!;
            // Alternates down the list: on at index 0 and 2, off at 1.
            cell.Get<SceneObject>("White")!.SetActive(index % 2 == 0);
            cell.Get<Image>("Image")!.Sprite = guide.sprite;
            cell.Get<Label>("Desc")!.Text = guide.txtDesc ?? "";
        }
    }
}
