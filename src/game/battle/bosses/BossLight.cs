/*
 * Tints the IColored objects below this one between white and Color: a single tween drives
 * strength to 1 when enemies are populated for a boss battle, and to 0 for other battles or on
 * Lift.
 */
namespace Ondrel;

/// <summary>The colour that falls on a layer of scenery as long as a boss is in the battle.</summary>
public sealed class BossLight : Component
{
    private const float SecondsToChange = 2.5f;

    private List<IColored> things = [];
    private float strength;

    public Color Color { get; set; }

    public void Lift(float seconds) => Turn(0, seconds);

    protected override void Wake()
    {
        things = Object.AllBelow<IColored>(withInactive: true);
        if (BattleHandler.InstanceOrNull is { } battle)
            Object.When(battle.OnPopulateEnemies, Change);
    }

    private void Change() => Turn(MapHandler.Instance.BossBattle ? 1 : 0, SecondsToChange);

    private void Turn(float to, float seconds)
    {
        // The new tween starts from the current strength, so a change of direction halfway doesn't
        // jump.
        World.Tweens.Kill(this);
        World.Tweens.To(this, () => strength, Tint, to, seconds).Eased(Ease.InOutSine);
    }

    private void Tint(float value)
    {
        strength = value;
        foreach (var thing in things)
            thing.Color = Color.Lerp(Color.White, Color, value).WithAlpha(thing.Color.A);
    }
}
