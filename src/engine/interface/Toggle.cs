namespace Ondrel.Engine;

/// <summary>On or off.</summary>
public sealed class Toggle : ValueControl<bool>, IPointerClick
{
    /// <summary>Seen only while the toggle is on.</summary>
    public Graphic? Mark { get; set; }

    /// <summary>For whatever else shows the value: invoked for quiet changes too.</summary>
    public Response<bool> OnShown { get; } = new();

    public void OnPointerClick(PointerEvent pointer) => Submit();

    protected internal override void Submit()
    {
        if (!IsUsable || IsReadOnly)
        {
            base.Submit();
            return;
        }
        World.Sounds.Play(UseSound);
        Value = !Value;
    }

    protected override void ShowValue()
    {
        Mark?.Enabled = Value;
        OnShown.Invoke(Value);
    }
}
