namespace Orvane;

/// <summary>A page that the clan window does not use: the storage has a window of its own.</summary>
[Unused]
public sealed class Scene_Clan_Tab_Main_Storage : EventBehaviour;
