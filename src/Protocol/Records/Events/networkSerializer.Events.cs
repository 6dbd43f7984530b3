namespace Orvane.Wire;

[ProtoSerializable(typeof(TEventRewardedInfo))]
[ProtoSerializable(typeof(GetEvents)), ProtoSerializable(typeof(GetEvents.Result))]
[ProtoSerializable(typeof(GetEventReward)), ProtoSerializable(typeof(GetEventReward.Result))]
[ProtoSerializable(typeof(GetEventRewardAll)), ProtoSerializable(typeof(GetEventRewardAll.Result))]
[ProtoSerializable(typeof(GetPackageReward)), ProtoSerializable(typeof(GetPackageReward.Result))]
[ProtoSerializable(typeof(GetPlayerEventPointHistories)), ProtoSerializable(typeof(GetPlayerEventPointHistories.Result))]
[ProtoSerializable(typeof(EventUpdated))]
[ProtoSerializable(typeof(EventCurrencyUpdated))]
[ProtoSerializable(typeof(PackageUpdated))]
[ProtoSerializable(typeof(GetTimeEvents)), ProtoSerializable(typeof(GetTimeEvents.Result))]
[ProtoSerializable(typeof(HottimeUpdated))]
[ProtoSerializable(typeof(OntimeUpdated))]
partial class networkSerializer;
