namespace Orvane;

/// <summary>A scroll or dust that a piece of work uses: how many are held and needed, and a switch if it is optional.</summary>
public sealed class UpgradeMaterial : Component
{
    public readonly Thumb thumb = null!;
    public readonly Toggle toggle = null!;

    /// <summary>The switch was moved, and was allowed to.</summary>
    public Action? toggled;

    // What a template sets: the list key of its explanation, and what a click on its icon does instead of describing it.
    readonly string help = "";
    readonly Action? choose = null;
    readonly bool optional = false;

    readonly Label txtName = null!, txtCount = null!;
    readonly SceneObject imgLock = null!, btHelp = null!, toggleRoom = null!;
    string? refusal;

    /// <summary>Whether the player has as many as are needed.</summary>
    public bool IsHeld { get; private set; }

    /// <param name="needlessKey">The text that says why it would do nothing now. Then it is grey, and stays off.</param>
    /// <param name="nameKey">In place of its name.</param>
    public void Show(Need need, string? needlessKey = null, string? nameKey = null)
    {
        var kind = ResourceItem.Get(need.DataID);
        int held = MyPlayer.Get().CountHeld(need.DataID);
        IsHeld = held >= need.Count;
        refusal = kind == null || !IsHeld || held == 0 ? "Not_Enough_Item_F".L(kind?.name ?? "") : needlessKey?.L();
        if (refusal != null)
            toggle.SetSilently(false);

        thumb.SetFlag(Thumb.FlagType.BACK_BORDER).RefreshItem(kind).SetGray(needlessKey == null ? 0 : 1)
            .SetOnClick(_ => (choose ?? (() => Panel_ToolTip.Preview(need.DataID)))());
        txtName.Text = nameKey?.L() ?? kind?.name ?? "";
        txtName.Ink = needlessKey == null ? "text" : "quiet";
        txtCount.Text = kind == null ? "" : $"{held.ToMoneyNum()} / {need.Count.ToMoneyNum()}";
        txtCount.Ink = !IsHeld ? "bad" : need.Count > 0 && (!optional || toggle.On) ? "good" : "quiet";
    }

    public void SetLocked(bool isLocked) => imgLock.SetActive(isLocked);

    protected override void OnCreated()
    {
        toggle.SetActive(optional);
        btHelp.SetActive(help != "");
        toggleRoom.SetActive(help != "");
    }

    void OnHelp() => Utility.ShowTextToolTipByKey(help);

    void OnToggle(bool isOn)
    {
        if (!isOn || refusal == null)
        {
            toggled?.Invoke();
            return;
        }
        toggle.SetSilently(false);
        Shell.ShowRefusal(refusal);
    }
}
