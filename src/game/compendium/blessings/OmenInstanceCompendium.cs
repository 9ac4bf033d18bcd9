namespace Ondrel;

/// <summary>The icon of a blessing that may be unknown: its tooltip then says so in place of what the blessing does.</summary>
public sealed class OmenInstanceCompendium : OmenInstance
{
    private ButtonDescriptionData? buttonDescriptionData;

    /// <summary>With none, the tooltip is the blessing's own.</summary>
    public void SetButtonDescriptionData(ButtonDescriptionData? data) => buttonDescriptionData = data;

    protected override void InitializeActionDescriptionPanel()
    {
        if (buttonDescriptionData is null)
            base.InitializeActionDescriptionPanel();
        else
            ActionDescriptionPanel!.InitializeButtonDescription(buttonDescriptionData);
    }
}
