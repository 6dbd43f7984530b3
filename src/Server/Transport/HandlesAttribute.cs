namespace Orvane.Practice;

/// <summary>
/// Marks a static method that answers one kind of message; writing it is all that a new message needs. Its second parameter is
/// the record. Its first says who may send it: any <see cref="Session"/>, one kind of session, or a <see cref="Player"/> who is
/// logged in. What it returns is the reply.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class HandlesAttribute : Attribute;
