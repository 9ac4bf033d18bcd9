/*
 * Pairs each pool-editing panel with a canvas that can be pooled. A reward calls the static Take
 * of the canvas it needs, sets the action to run after confirming, and then raises the channel
 * that its panel listens to. Each canvas type has its own template and its own reference in
 * PoolEditReferences, so one kind of edit never takes the canvas of another.
 */
namespace Ondrel;

/// <summary>Carries a panel that edits the pool out of the object pool and back.</summary>
public abstract class PoolEditCanvas<TPanel> : Component
    where TPanel : DestroyDuplicateForgeDicePoolPanel, new()
{
    public TPanel Panel { get; private set; } = null!;

    public void SetOnAfterConfirmingAction(Action? action) => Panel.SetOnAfterConfirmingAction(action);

    /// <summary>
    /// Panel is filled in while the template builds the object, so it is null only until then.
    /// </summary>
    protected static Template NewTemplate<TCanvas>()
        where TCanvas : PoolEditCanvas<TPanel>, new() =>
        new(typeof(TCanvas).Name, static thing =>
            thing.Add<TCanvas>().Panel = OverlayPanel.Add<TPanel>(typeof(TPanel).Name, Layers.PoolEdit, thing)
        );

    /// <summary>A canvas that is still fading out is taken again: two of them would both hear the player's pick.</summary>
    protected static SceneObject Take(Template template, SceneObjectReference last)
    {
        // The pattern fails on null as well as on an inactive object, so both the first call and a
        // call after the canvas was put away fetch one from the pool and remember it for the next.
        if (last.Value is not { IsActive: true })
            last.Set(PoolHandler.Instance.GetObject(template));
        return last.Value!;
    }
}

public sealed class DestroyDicePoolCanvas : PoolEditCanvas<DestroyDicePoolPanel>
{
    private static readonly Template Template = NewTemplate<DestroyDicePoolCanvas>();

    public DestroyDicePoolPanel DestroyDicePoolPanel => Panel;

    public static DestroyDicePoolCanvas Take() =>
        Take(Template, PoolEditReferences.Instance.DestroyDicePoolCanvas).Get<DestroyDicePoolCanvas>()!;
}

public sealed class DuplicateDicePoolCanvas : PoolEditCanvas<DuplicateDicePanel>
{
    private static readonly Template Template = NewTemplate<DuplicateDicePoolCanvas>();

    public static DuplicateDicePoolCanvas Take() =>
        Take(Template, PoolEditReferences.Instance.DuplicateDicePoolCanvas).Get<DuplicateDicePoolCanvas>()!;
}

public sealed class ForgeDicePoolCanvas : PoolEditCanvas<ForgeDicePanel>
{
    private static readonly Template Template = NewTemplate<ForgeDicePoolCanvas>();

    public static ForgeDicePoolCanvas Take() => Take(Template, PoolEditReferences.Instance.ForgeDicePoolCanvas).Get<ForgeDicePoolCanvas>()!;
}
