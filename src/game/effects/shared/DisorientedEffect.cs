using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The owner's dice purify and corrupt by random amounts.</summary>
public sealed class DisorientedEffect : Effect
{
    private const int MostTurns = 10_000;

    public RangedInt RangedValue { get; init; } = new(1, 1);

    /// <summary>The text of an endless one names no turns.</summary>
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        amount > MostTurns
            ? Texts.Format("DisorientedInf_D", RangedValue.MinValue, RangedValue.MaxValue)
            : Describe(RangedValue.MinValue, RangedValue.MaxValue, InText(amount));

    /// <summary>Gives new values to all faces that purify or corrupt.</summary>
    public void RandomizeValue(Dice dice)
    {
        foreach (var face in dice.GetDiceFaces())
        {
            if (face.BattleAction is PurifyAction or CorruptAction)
                face.ActionValue = RangedValue.Random(World.Current.Random.Seeded);
            if (face.ActiveSecondAction is PurifyAction or CorruptAction)
                face.SecondActionValue = RangedValue.Random(World.Current.Random.Seeded);
        }
    }
}
