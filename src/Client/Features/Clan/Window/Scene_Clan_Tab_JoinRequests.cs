namespace Orvane;

/// <summary>A page that the clan window does not use: applications are in <see cref="Popup_Clan_JoinRequests"/>.</summary>
[Unused]
public sealed class Scene_Clan_Tab_JoinRequests : EventBehaviour;
