namespace Orvane.Practice;

/// <summary>
/// What one feature keeps between runs. Derive from <see cref="CharacterState"/>, <see cref="AccountState"/> or
/// <see cref="WorldState"/>, and reach it with <c>State&lt;T&gt;()</c>; changes are noticed and saved. Public properties and
/// fields are saved, wire records in their wire form. Refer to characters by id.
/// </summary>
/// <param name="section">Its name in the save file, which outlives renaming the class.</param>
abstract class SavedState(string section)
{
    internal string Section => section;
}

/// <summary>Kept for each character, and deleted with it.</summary>
abstract class CharacterState(string section) : SavedState(section);

/// <summary>Kept for each account, and shared by its characters.</summary>
abstract class AccountState(string section) : SavedState(section);

/// <summary>Kept once for the whole world.</summary>
abstract class WorldState(string section) : SavedState(section);
