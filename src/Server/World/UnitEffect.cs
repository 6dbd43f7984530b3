namespace Orvane.Practice;

/// <summary>The room events that play an effect on a unit, by their numbers on the wire.</summary>
enum UnitEffect
{
    Revive = 102,
    LevelUp = 105,
    NewJob = 109,
    SpawnPet = 112,
    DespawnPet = 113,
    HealedHP = 114,
    HealedMP = 115,
    GuardianDisputed = 121,
    GuardianCourted = 122,
}
