/*
 * Shows a face for sale as a variant of the 2D face that belongs to no die. It holds the shop item
 * that prices the face and adds a line on replacing to the action panel.
 */
namespace Ondrel;

/// <summary>A face that is for sale.</summary>
public sealed class DiceFaceInstance2DForgeShop : DiceFaceInstance2D
{
    public static new Template Template { get; } = NewTemplate<DiceFaceInstance2DForgeShop>(nameof(DiceFaceInstance2DForgeShop));

    public ShopItemInstance ShopItemInstance { get; set; } = null!;

    protected override bool IsForgeItem => true;

    public void InitializeShop(DiceFace diceFace) => Initialize(dice: null, diceFace, CompendiumItemState.Discovered);

    protected override void InitializeActionDescriptionPanel()
    {
        base.InitializeActionDescriptionPanel();
        ActionDescriptionPanel!.AddLines(LocalizationManager.Instance.GetLocalizedString("ForgedFaceReplaces"));
    }
}
