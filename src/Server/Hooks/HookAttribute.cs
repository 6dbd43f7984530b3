namespace Orvane.Practice;

/// <summary>
/// Marks a static method that the server calls when something happens; there is no list to add it to. The method takes
/// whichever of the offered arguments it needs, in any order, and may always take the <see cref="PracticeServer"/>. A fault in
/// one hook is reported and skips no other.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = false)]
abstract class HookAttribute(params Type[] offered) : Attribute
{
    /// <summary>Lower ones run first; equal ones run in the order of their class and method names.</summary>
    public int Order { get; init; }

    public IReadOnlyList<Type> Offered => offered;
}

/// <summary>Once in each run, before the first player can log in: the place to set timers again from saved state.</summary>
sealed class OnWorldStartAttribute : HookAttribute;

/// <summary>A character was made. It is not online.</summary>
sealed class OnCharacterCreatedAttribute() : HookAttribute(typeof(Character));

/// <summary>A character is about to go for good: take it out of whatever refers to it.</summary>
sealed class OnCharacterDeletedAttribute() : HookAttribute(typeof(Character));

/// <summary>
/// A player stands on its first field. Fill in the feature's part of the <see cref="LoginResult"/>; what is pushed follows it.
/// </summary>
sealed class OnLoginAttribute() : HookAttribute(typeof(Player), typeof(LoginResult));

/// <summary>A player's chat connection has logged in, perhaps not for the first time.</summary>
sealed class OnChatLoginAttribute() : HookAttribute(typeof(Player));

/// <summary>A player has left its field and counts as offline, whether it logged out or lost the connection.</summary>
sealed class OnLogoutAttribute() : HookAttribute(typeof(Player));
