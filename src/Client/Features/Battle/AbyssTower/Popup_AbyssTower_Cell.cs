/*
 * Draws one row of the tower's list; Initialize and SetLock touch different properties, so their
 * order does not matter.
 */
namespace Orvane;

/// <summary>One storey of the tower: cleared, the one to clear next, or locked.</summary>
public sealed class Popup_AbyssTower_Cell : Button
{
    readonly Label txtName = null!;
    readonly SceneObject objLock = null!, objCurrent = null!, objOpen = null!, objSelect = null!, objTowerBase = null!;
    readonly Image wall = null!;
    readonly Sprite litWall = null!, darkWall = null!;

    public void Initialize(Popup_AbyssTower? parent, ResourceMap resMap, bool showBase)
    {
        txtName.Text = $"{MapRule.GetAbyssTowerFloorByMap(resMap)}";
        objSelect.SetActive(parent?.MarkedMap == resMap);
        objTowerBase.SetActive(showBase);
    }

    /// <summary>
    /// With 4 as the current floor, the popup passes true and true for 5, which shows the lock,
    /// false and true for 4, the current mark, and false twice for 3, the open mark.
    /// </summary>
    public void SetLock(bool isLock, bool nowFloor)
    {
        objLock.SetActive(isLock && nowFloor);
        objCurrent.SetActive(nowFloor && !isLock);
        objOpen.SetActive(!nowFloor && !isLock);
        txtName.SetActive(!isLock);
        wall.Sprite = isLock ? darkWall : litWall;
    }
}
