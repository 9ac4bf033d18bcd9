namespace Ondrel;

/// <summary>Owns the routines that must outlive whoever starts them: a death on stage, the queue of a battle.</summary>
public sealed class RoutineHost : ReferenceSingleton<RoutineHost>;
