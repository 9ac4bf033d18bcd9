namespace Ondrel;

/// <summary>Marks faces that no forge changes. Its text serves as the start of their names too.</summary>
public sealed class UnforgeableTag : Tag
{
    public override string GetTagName() => LocalizationManager.Instance.GetLocalizedUnforgeableTagName();
}
