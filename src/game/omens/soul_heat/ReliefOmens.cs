/*
 * Groups three blessings that react to relief, each through its own slots on RavaviOmensHandler.
 * Initialize passes Occupy a setter for the slot and the callback to put there. The setters assign
 * rather than add, so a slot holds one callback and a later assignment replaces it.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>When a sentinel gains relief, all enemies do.</summary>
public sealed class GoddessCartoucheOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy<Action>(static slot => RavaviOmensHandler.Instance.GoddessCartoucheOmenAction = slot, OmenAction);
    }

    private void OmenAction()
    {
        ActivateOmenWithoutCounter(null);
        Icon?.EnqueueOmenFeedbackAndPlay();
    }
}

/// <summary>All relief is larger, and that of enemies acts before they do.</summary>
public sealed class RegalKhepreshOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        // This slot only plays the icon's feedback; the size of the relief is changed through the
        // next one.
        Occupy<Action>(
            static slot => RavaviOmensHandler.Instance.TaintedKhepreshOmenAction = slot,
            () => Icon?.EnqueueOmenFeedbackAndPlay()
        );
        // Returns the enlarged relief, so 3 with ActionValue 2 gives 5. ActionValue is read at
        // each call.
        Occupy<Func<int, int>>(
            static slot => RavaviOmensHandler.Instance.TaintedKhepreshReliefOmenAction = slot,
            amount => amount + ActionValue
        );
    }

    public override string OmenConvertedDescription() =>
        Format(OmenIDDescription, Texts.GetLocalizedAtTheEndOfYourTurn(withSpace: false).LowercaseFirst().RemoveLast(), ActionValue);
}

/// <summary>Relief that the player had no need of goes to others.</summary>
public sealed class SlateOfPlentyOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy<Action<int>>(static slot => RavaviOmensHandler.Instance.SlateOfPlentyOmenAction = slot, OmenAction);
    }

    public override string OmenConvertedDescription() =>
        Format(
            OmenIDDescription,
            LanguagesIndexes.RemoveLastIfNotJapaneseNorKoreanNorTraditionalChinese(GetOmenConvertedDescriptionBattleAction())
        );

    /// <summary>
    /// The unneeded relief is scaled before it is passed on: an excess of 3 with ActionValue 2
    /// activates with 6. OmenLogic must be set, or this throws.
    /// </summary>
    private void OmenAction(int excess)
    {
        Icon?.EnqueueOmenFeedbackAndPlay();
        OmenLogic!.ActivateOmen(null, excess * ActionValue);
    }
}
