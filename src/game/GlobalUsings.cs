global using System.Numerics;
global using Ondrel;
global using Ondrel.Engine;
global using Tallbrook.Events;
global using Tallbrook.Variables;
