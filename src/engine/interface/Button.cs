namespace Ondrel.Engine;

public sealed class Button : Control, IPointerClick
{
    public Response OnClick { get; } = new();

    /// <summary>A click by code, which works whether or not the player could click.</summary>
    public void Click() => OnClick.Invoke();

    public void OnPointerClick(PointerEvent pointer) => Submit();

    protected internal override void Submit()
    {
        if (!IsUsable || IsReadOnly)
        {
            base.Submit();
            return;
        }
        World.Sounds.Play(UseSound);
        Click();
    }
}
