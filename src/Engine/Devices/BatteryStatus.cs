namespace Orvane.Engine;

/// <summary>A machine without a battery reports none.</summary>
public enum BatteryStatus { NotReported, Charging, Discharging, Full }
