namespace Orvane;

/// <summary>
/// Buttons that come and go, on a few plates. The first in the template are the nearest to the right edge, and never lack room:
/// the others wait behind "more", which carries their dots.
/// </summary>
public sealed class ButtonShelf : Component, IPressListener
{
    const float Gap = 4;

    /// <summary>How many buttons stand over each other.</summary>
    public int perPlate = 3;

    /// <summary>The columns that there are at most, and the width that each needs with its gap.</summary>
    public int most = 3;

    /// <inheritdoc cref="most"/>
    public float pitch = 48;

    readonly List<SceneObject> plates = [], dots = [];
    readonly SceneObject buttons = null!, rest = null!, dotMore = null!;
    readonly Button btnMore = null!;

    SceneObject[] all = [];

    bool wasOpen;

    /// <summary>A bit for each button that was shown when they were last placed.</summary>
    int placed = -1;

    int Room => perPlate * Math.Clamp((int)((Rect.Width + Gap) / pitch), 1, most);

    protected override void OnCreated()
    {
        all = buttons.Children.ToArray();
        plates.Reverse();
        btnMore.Click = () => Shell.Click(() => rest.SetActive(!wasOpen));
        rest.SetActive(false);
    }

    /// <summary>A choice closes the rest.</summary>
    public void OnPressing() => wasOpen = Fold();

    /// <returns>Whether the rest was open.</returns>
    public bool Fold()
    {
        bool isOpen = rest.ActiveSelf;
        rest.SetActive(false);
        return isOpen;
    }

    protected override void OnFrame()
    {
        if (!rest.ActiveSelf)
            return;
        foreach (var touch in Input.Current.Touches)
        {
            if (touch.Phase == TouchPhase.Began && !rest.Rect.Contains(touch.Position) && !btnMore.Rect.Contains(touch.Position))
                rest.SetActive(false);
        }
    }

    protected override void OnSizeChanged() => placed = -1;

    protected override void OnLateFrame()
    {
        int shown = 0;
        for (int i = 0; i < all.Length; i++)
            shown |= all[i].ActiveSelf ? 1 << i : 0;
        if (shown != placed)
            Place(shown);
        if (btnMore.Object.ActiveSelf)
            dotMore.SetActive(HasHiddenNews());
    }

    bool HasHiddenNews()
    {
        foreach (var dot in dots)
        {
            if (dot.ActiveSelf && dot.IsWithin(rest) && dot.Parent!.ActiveSelf)
                return true;
        }
        return false;
    }

    void Place(int shown)
    {
        placed = shown;
        int count = int.PopCount(shown), room = Room, place = 0;
        int standing = Math.Min(count, room), columns = (standing + perPlate - 1) / perPlate;
        bool isCrowded = count > room;
        foreach (var button in all)
        {
            if (!button.ActiveSelf)
                continue;
            MoveTo(button, isCrowded && place >= room - 1 ? rest : PlateOf(place));
            place++;
        }
        btnMore.SetActive(isCrowded);
        MoveTo(btnMore.Object, isCrowded ? PlateOf(room - 1) : Object);
        if (!isCrowded)
            rest.SetActive(false);
        foreach (var plate in plates)
            plate.SetActive(plate.Children.ToArray().Any(static button => button.ActiveSelf));

        // As many on each plate, or one would stand alone on the last.
        SceneObject PlateOf(int place) => plates[Math.Min(place * columns / standing, plates.Count - 1)];
    }

    static void MoveTo(SceneObject button, SceneObject parent)
    {
        button.SetParent(parent);
        button.MoveToLast();
    }
}
