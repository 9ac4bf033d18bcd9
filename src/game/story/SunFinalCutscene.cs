namespace Ondrel;

/// <summary>The goddess as the sun of the last picture. She begins in her own colours, whatever tint her material was left in.</summary>
public sealed class SunFinalCutscene : Component
{
    protected override void Start() => Object.Get<SpriteRenderer>()!.Material!.SetFloat("_TextTween", 0);
}
