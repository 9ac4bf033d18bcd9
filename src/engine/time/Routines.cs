using System.Collections;

namespace Ondrel.Engine;

/// <summary>
/// Runs every routine of a world, oldest first. A routine belongs to a component and ends when that component's
/// object leaves the scene; switching off the component alone changes nothing.
/// </summary>
public sealed class Routines(World world)
{
    private readonly List<Routine> running = [];
    private bool someEnded;

    internal Clock Clock => world.Clock;

    internal Log Log => world.Log;

    internal long EndPhase { get; private set; }

    public int Count => running.Count;

    /// <summary>Starts a routine, which runs at once up to its first wait. On an object out of the scene nothing starts.</summary>
    public Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(this, owner, steps);
        owner.Object.RoutineCount++;
        if (!owner.IsAlive() || !owner.Object.IsActive)
        {
            world.Log.Write($"{owner.Object.Name} is not in the scene: its routine does not start");
            routine.Stop();
            return routine;
        }
        running.Add(routine);
        routine.Resume();
        return routine;
    }

    public void StopAll(Component owner)
    {
        for (var i = 0; i < running.Count; i++)
            if (running[i].Owner == owner)
                running[i].Stop();
    }

    internal void StopAll(SceneObject owner)
    {
        if (owner.RoutineCount == 0)
            return;
        for (var i = 0; i < running.Count; i++)
            if (running[i].Owner.Object == owner)
                running[i].Stop();
    }

    internal void Step()
    {
        for (int i = 0, count = running.Count; i < count; i++)
            if (!running[i].HasEnded && running[i].IsDue(Clock))
                running[i].Resume();
        Settle();
    }

    internal void EndStep()
    {
        EndPhase++;
        for (int i = 0, count = running.Count; i < count; i++)
            if (!running[i].HasEnded && running[i].IsDueAtEnd(EndPhase))
                running[i].Resume();
        Settle();
    }

    internal void Ended(Routine routine)
    {
        someEnded = true;
        routine.Owner.Object.RoutineCount--;
    }

    /// <summary>Whoever waited for a routine that has ended goes on within the same step.</summary>
    private void Settle()
    {
        while (someEnded)
        {
            someEnded = false;
            for (var i = 0; i < running.Count; i++)
                if (!running[i].HasEnded && running[i].WaitsForEnded)
                    running[i].Resume();
        }
        running.RemoveAll(static routine => routine.HasEnded);
    }
}
