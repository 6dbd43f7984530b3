namespace Orvane.Practice;

/// <summary>
/// A castle is in another <see cref="Castle.State"/> than before. From <see cref="CastleBattleState.READY"/> on its challengers
/// are settled, and in <see cref="CastleBattleState.END"/> its owner is.
/// </summary>
sealed class OnCastleStateAttribute() : HookAttribute(typeof(Castle));

/// <summary>The castle belongs to another clan, or to none.</summary>
sealed class OnCastleOwnerAttribute() : HookAttribute(typeof(Castle));
