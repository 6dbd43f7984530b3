namespace Orvane.Practice;

/// <summary>Something that a player did, for quests and the like to count. A feature may add kinds of its own.</summary>
abstract record ProgressEvent;

/// <summary>Reported to all who share in the kill. The victim is a monster or another player.</summary>
sealed record Killed(Unit Victim) : ProgressEvent;

sealed record Died(Unit? Killer) : ProgressEvent;

/// <summary>Items, money, experience or pets, by data id.</summary>
sealed record Gained(int ItemID, long Count) : ProgressEvent;

sealed record Spent(int ItemID, long Count) : ProgressEvent;

/// <summary>Drunk, eaten, opened or read; it follows the item's <see cref="Spent"/>.</summary>
sealed record Used(int ItemID, int Count) : ProgressEvent;

/// <summary>Follows the <see cref="Gained"/> of an item that lay on the ground.</summary>
sealed record PickedUp(TDropItem Drop) : ProgressEvent;

/// <summary>Reported by the shop that sold it.</summary>
sealed record Bought(long ProductID, int Count) : ProgressEvent;

/// <summary>Reported by the merchant who took it.</summary>
sealed record Sold(int ItemID, int Count) : ProgressEvent;

sealed record Crafted(int ItemID, int Count) : ProgressEvent;

sealed record Decomposed(int ItemID, int Count) : ProgressEvent;

/// <summary>The item is as the attempt left it.</summary>
sealed record ItemUpgraded(TItem Item, bool IsSuccess) : ProgressEvent;

/// <inheritdoc cref="ItemUpgraded"/>
sealed record ItemPromoted(TItem Item, bool IsSuccess) : ProgressEvent;

sealed record ItemEnchanted(TItem Item) : ProgressEvent;

/// <summary>Of an item that failed upgrades had worn out.</summary>
sealed record AttemptsRestored(TItem Item) : ProgressEvent;

/// <summary>Put into the storage.</summary>
sealed record Stored(int ItemID, int Count) : ProgressEvent;

sealed record PetCalled(int ItemID) : ProgressEvent;

sealed record TalkedTo(Resident Person) : ProgressEvent;

/// <summary>An object of the map other than a warp.</summary>
sealed record TouchedObject(Field Field, string Name) : ProgressEvent;

sealed record QuestObjectMarked(ResourceQuest Quest, QuestObject Thing) : ProgressEvent;

/// <summary>The reward was taken.</summary>
sealed record QuestFinished(ResourceQuest Quest) : ProgressEvent;

/// <summary>Reported by a dungeon or a match to those who stayed to its end.</summary>
sealed record Played(Field Field) : ProgressEvent;

/// <summary>The client has loaded the field.</summary>
sealed record Entered(Field Field) : ProgressEvent;

/// <summary>Once for each level that is reached.</summary>
sealed record Levelled(int Level) : ProgressEvent;

sealed record JobChanged(int Job, int JobLevel) : ProgressEvent;

sealed record SkillLearned(int SkillID, int Level) : ProgressEvent;

sealed record SkillUsed(int SkillID) : ProgressEvent;

/// <summary>Every ten seconds.</summary>
sealed record TimeOnline(int Seconds) : ProgressEvent;
