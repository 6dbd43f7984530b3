global using System.Numerics;
global using Orvane.Engine;
global using Orvane.Formats;
global using Orvane.Wire;
global using static Orvane.Shorthand;
