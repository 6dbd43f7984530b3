namespace Orvane;

/// <summary>The hints over the potion buttons that the player has outgrown a potion. A click opens the list of the others.</summary>
public sealed class Panel_PotionWarning : Component
{
    readonly SceneObject objInfoHP = null!, objInfoMP = null!;

    public static Panel_PotionWarning? Get() => Scene_Game.FindPanel<Panel_PotionWarning>();

    public void Init()
    {
        objInfoHP.SetActive(false);
        objInfoMP.SetActive(false);
    }

    public void Show(ResourceItemType type, bool isShow)
    {
        if (type == ResourceItemType.HP_POTION)
            objInfoHP.SetActive(isShow);
        else if (type == ResourceItemType.MP_POTION)
            objInfoMP.SetActive(isShow);
    }

    protected override void OnCreated() => Init();

    void OnChooseHP() => Scene_Game.Get()?.OnClickToggleHP();

    void OnChooseMP() => Scene_Game.Get()?.OnClickToggleMP();
}
