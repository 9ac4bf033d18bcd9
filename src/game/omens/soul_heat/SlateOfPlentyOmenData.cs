/*
 * Receives the relief the player could not use and activates the omen's logic with that excess,
 * scaled by ActionValue.
 */
namespace Ondrel;

/// <summary>Relief that the player had no need of goes to others.</summary>
public sealed class SlateOfPlentyOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(RavaviOmensHandler.Instance.SlateOfPlentyOmenAction, OmenAction);
    }

    public override string OmenConvertedDescription() =>
        Texts.Format(
            OmenIDDescription,
            LanguagesIndexes.RemoveLastIfNotJapaneseNorKoreanNorTraditionalChinese(GetOmenConvertedDescriptionBattleAction())
        );

    /// <summary>
    /// An excess of 4 with ActionValue 2 activates with 8; OmenLogic must not be null.
    /// </summary>
    private void OmenAction(int excess)
    {
        PopUp();
        OmenLogic!.ActivateOmen(battleAction: null, excess * ActionValue);
    }
}
