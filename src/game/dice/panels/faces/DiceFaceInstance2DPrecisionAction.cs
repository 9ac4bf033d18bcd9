using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A face to which the player may turn the die.</summary>
public sealed class DiceFaceInstance2DPrecisionAction : DiceFaceInstance2D
{
    private PrecisionAction? precisionAction;

    public static new Template Template { get; } =
        NewTemplate<DiceFaceInstance2DPrecisionAction>(nameof(DiceFaceInstance2DPrecisionAction), static face =>
        {
            face.EnableOutline = true;
            face.Object.NewControl<Button>().OnClick.Add(face.OnDiceFaceChosen);
        });

    /// <summary>Without an action the face can't be chosen.</summary>
    public void Initialize(PrecisionAction? action) => precisionAction = action;

    public void OnDiceFaceChosen() => precisionAction?.DiceFaceChosen(DiceFace);
}
