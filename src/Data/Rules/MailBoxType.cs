namespace Orvane;

/// <summary>The server has a box for players and rewards, and one for the operators. Purchases are sorted out of both.</summary>
public enum MailBoxType { NONE, PLAYER, MASTER, STORE }
