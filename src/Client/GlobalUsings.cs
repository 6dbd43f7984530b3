global using System.Numerics;
global using Orvane.Engine;
