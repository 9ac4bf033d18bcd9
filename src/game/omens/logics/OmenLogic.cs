using Ondrel.BattleActions;

namespace Ondrel;

public enum DirectPurifyCorruptEnum
{
    /// <summary>The action is cast.</summary>
    Normal,

    /// <summary>The meter is purified by the value, without the action.</summary>
    DirectPurify,
    DirectCorrupt,
}

/// <summary>Where an action goes that no die casts: that of a blessing, an effect, a difficulty level or a run modifier.</summary>
[Kind("omen_logics")]
public class OmenLogic : ActionLogic
{
    [TextKey]
    public string OmenLogicDescriptionID { get; init; } = "";

    /// <summary>The logic purifies or corrupts by itself, and needs no action.</summary>
    public virtual bool IsDirect => false;

    public virtual string GetLocalizedOmenLogicDescription(BattleAction? battleAction, int actionValue) =>
        LocalizationManager.Instance.GetLocalizedString(OmenLogicDescriptionID);

    public virtual void ActivateOmen(
        BattleAction? battleAction,
        int actionValue,
        SceneObject? target = null,
        SceneObject? source = null,
        CorruptionPurifyModifierEnum modifier = CorruptionPurifyModifierEnum.NONE,
        bool playSFX = false
    ) => Activate(new(battleAction, actionValue, target, source, modifier, playSFX));

    /// <summary>
    /// The actions that purify and corrupt take over the battle's state, which a blessing that acts between phases must not do.
    /// </summary>
    public void CheckBlessingCast(AssetCheck check, BattleAction? action, string field)
    {
        if (IsDirect)
            return;
        check.That(action is not null, $"{this} has no action to cast", field);
        check.That(action is not (PurifyAction or CorruptAction), "A blessing purifies and corrupts through a direct logic", field);
        action?.CheckCast(check, this, this is BattleActionNoTargetOmenLogic ? EffectsValues.NO_VALUE : 1, field);
    }

    protected virtual void Activate(OmenCast cast) { }

    /// <summary>What the caller wants done; the logic adds on whom.</summary>
    protected readonly record struct OmenCast(
        BattleAction? Action,
        int Value,
        SceneObject? Target,
        SceneObject? Source,
        CorruptionPurifyModifierEnum Modifier,
        bool PlaySFX
    )
    {
        /// <summary>Without the caller's modifier and sound.</summary>
        public OmenCast Plain => this with { Modifier = CorruptionPurifyModifierEnum.NONE, PlaySFX = false };

        public void On(SceneObject? unit, DirectPurifyCorruptEnum mode = DirectPurifyCorruptEnum.Normal)
        {
            if (unit is null)
                return;
            if (mode == DirectPurifyCorruptEnum.DirectPurify)
                unit.Corruption.Purify(Value, Source, Modifier, PlaySFX);
            else if (mode == DirectPurifyCorruptEnum.DirectCorrupt)
                unit.Corruption.Corrupt(Value, Source, Modifier, PlaySFX);
            else
                Action!.CastTargetAmount(unit, Value, Source);
        }

        public void OnAll(List<SceneObject> units, DirectPurifyCorruptEnum mode = DirectPurifyCorruptEnum.Normal)
        {
            if (mode == DirectPurifyCorruptEnum.Normal)
                Action!.AreaCastTargetAmount(units, Value, Source);
            else
                foreach (var unit in units.ToArray())
                    On(unit, mode);
        }
    }
}

/// <summary>A logic that can also go straight to the meters.</summary>
public abstract class DirectPurifyCorruptOmenLogic : OmenLogic
{
    public DirectPurifyCorruptEnum DirectPurifyCorruptEnum { get; init; }

    public override bool IsDirect => DirectPurifyCorruptEnum != DirectPurifyCorruptEnum.Normal;

    /// <summary>Most logics play no sound, and pass the caller's modifier on with corruption only.</summary>
    protected OmenCast Quiet(OmenCast cast) =>
        DirectPurifyCorruptEnum == DirectPurifyCorruptEnum.DirectCorrupt ? cast with { PlaySFX = false } : cast.Plain;
}
