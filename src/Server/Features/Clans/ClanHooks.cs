namespace Orvane.Practice;

/// <summary>The clan's record is about to go to that member: add what is theirs alone to the copy of its private block.</summary>
sealed class DescribesClanAttribute() : HookAttribute(typeof(Clan), typeof(Character), typeof(TClanPrivate));

/// <summary>A character, online or not, has founded or joined the clan.</summary>
sealed class OnClanJoinedAttribute() : HookAttribute(typeof(Clan), typeof(Character));

/// <summary>A character, online or not, is a member no more: by leaving, by expulsion or by the clan's end.</summary>
sealed class OnClanLeftAttribute() : HookAttribute(typeof(Clan), typeof(Character));

/// <summary>The clan has gained one level. Its members are told afterwards.</summary>
sealed class OnClanLevelAttribute() : HookAttribute(typeof(Clan));

/// <summary>The clan is gone, and all its members have left.</summary>
sealed class OnClanDestroyedAttribute() : HookAttribute(typeof(Clan));

sealed record JoinedClan(Clan Clan) : ProgressEvent;

sealed record AttendedClan : ProgressEvent;
