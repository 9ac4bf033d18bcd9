/*
 * Shows the telescope and plays its turn, once on arrival and again on each shuffle of the reward.
 * InitializeTelescope must come first, as it sets the figure, the sound and the particles that the
 * other methods use. On the way to the map the particles go back to the pool along with the prop.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The telescope that searches the sky before its blessings are offered.</summary>
public sealed class TelescopeRewardProp : RewardsProp
{
    private const string AnimationName = "TelescopeTurns";
    private const float DelayToPlayTelescopeAnimation = .6f;

    private FigureRenderer figure = null!;
    private SceneObject? telescopeParticles;
    private SoundEvent? telescopeAnimationSFX;
    private Routine? turning;

    public static Template Template { get; } =
        new(nameof(TelescopeRewardProp), static thing =>
            thing.Add<TelescopeRewardProp>(telescope => telescope.figure = PropFigure.Add(thing, out _))
        );

    public void InitializeTelescope(string skeletonData, Template particlesTemplate, SoundEvent? sound)
    {
        telescopeAnimationSFX = sound;
        figure.Freeze(skeletonData);
        telescopeParticles = PoolHandler.Instance.GetObject(particlesTemplate, figure.Object);
        if (!GameplayHandler.Instance.DisableRewardsAnimation)
            turning = Run(PlayTelescopeRewardAnimation());
    }

    public void OnShuffleRewardButtonPressed()
    {
        // A turn still under way would go on to play its sound and clip over the new one. There is
        // none to stop if animations were off.
        turning?.Stop();
        // Setting the figure's own name again brings it back to rest, so the clip starts from the
        // beginning.
        figure.Freeze(figure.FigureName);
        turning = Run(PlayTelescopeRewardAnimation());
    }

    public override void OnGoToMap()
    {
        // The particles are a pooled object of their own and need storing separately, with the
        // same delay as the prop so that both vanish together.
        PoolHandler.Instance.StoreObject(telescopeParticles, DelayToStoreObject);
        telescopeParticles = null;
        base.OnGoToMap();
    }

    protected override void Wake()
    {
        // The base class subscribes to OnGoToMap; without this call the prop would never be
        // stored.
        base.Wake();
        Object.When(RewardChannels.Current.OnShuffleRewardButtonPressed, OnShuffleRewardButtonPressed);
    }

    private IEnumerator PlayTelescopeRewardAnimation()
    {
        yield return Wait.Seconds(DelayToPlayTelescopeAnimation);
        SFXHandler.InstanceOrNull?.PlaySFX(telescopeAnimationSFX);
        yield return figure.PlayOnce(AnimationName);
    }
}
