namespace Orvane.Practice;

/// <summary>Refusals about guardians that only this server gives.</summary>
static class GuardianStatus
{
    public const int TooYoung = -91601;
    public const int RaiseOthersFirst = -91602;
    public const int Asleep = -91603;
}
