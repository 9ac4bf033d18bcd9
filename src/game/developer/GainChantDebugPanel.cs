/*
 * Shows the blessings that the player doesn't have yet as clickable icons. Initialize builds one
 * OmenInstanceDebug for each candidate; a click on it raises the shared OnDebugOmenRewardChosen
 * channel with its blessing. The panel's method of the same name takes the icons of that blessing
 * away again, so that the list matches what is still to be had.
 */
namespace Ondrel;

/// <summary>Gives the player any blessing that a run could still offer.</summary>
public sealed class GainChantDebugPanel : Component
{
    private readonly List<OmenInstanceDebug> icons = [];
    private bool isInit;

    /// <summary>The cells in which the blessings stand.</summary>
    public Box Content { get; set; } = null!;

    /// <summary>Offers only what the player has unlocked.</summary>
    public bool DontPickLockedBlessings { get; set; }

    public IReadOnlyList<OmenInstanceDebug> Icons => icons;

    private static OmensListsList Lists => OmensListsList.Instance;

    /// <summary>
    /// Evaluated anew at each reading. Without the lock, the current character's list is joined
    /// with that of Character.Any, and a character without a list adds nothing.
    /// </summary>
    private IEnumerable<OmenData> Candidates =>
        DontPickLockedBlessings
            ? Lists.CurrentCharacterUnlockedOmenTierOmenDatas.SelectMany(static tier => tier.OmenDatas)
            : BlessingsOf(PlayerData.Instance.CurrentCharacter).Concat(BlessingsOf(CharactersList.Instance.GetCharacter(Character.Any)!));

    public void Initialize()
    {
        // A second call would double the icons. It also means that DontPickLockedBlessings has to
        // be set before the first call.
        if (isInit)
            return;
        isInit = true;
        // Except works on sets, so a blessing that is in both lists still gets one icon only.
        foreach (var blessing in Candidates.Except(PlayerCurrentOmens.Instance.GetOmenDataList()))
            icons.Add(OmenInstanceDebug.Add(Content.Area(), blessing));
    }

    public void OnDebugOmenRewardChosen(OmenData omenData)
    {
        // FindAll returns a list of its own, so icons can shrink inside the loop.
        foreach (var icon in icons.FindAll(icon => icon.OmenInstance.OmenData == omenData))
        {
            icons.Remove(icon);
            // The component sits on the cell itself, so this removes the button along with the
            // icon.
            icon.Object.Destroy();
        }
    }

    private static IEnumerable<OmenData> BlessingsOf(Character character) => Lists.GetOmensList(character)?.OmenDatas ?? [];
}

/// <summary>A blessing that is gained by a click.</summary>
public sealed class OmenInstanceDebug : Component
{
    public OmenInstance OmenInstance { get; private set; } = null!;

    /// <summary>On which the blessing is given to the player.</summary>
    public OmenDataEvent OnOmenRewardChosen => OmenChannels.Current.OnDebugOmenRewardChosen;

    public static OmenInstanceDebug Add(Box place, OmenData blessing)
    {
        var icon = OmenInstance.Template.Create(place.Object);
        ((RectTransform)icon.Transform).Stretch();
        return place.Object.Add<OmenInstanceDebug>(choice =>
        {
            choice.OmenInstance = icon.Get<OmenInstance>()!;
            choice.OmenInstance.Initialize(blessing, omenCounter: 0);
            place.AsButton(choice.OmenInstanceChosen);
        });
    }

    public void OmenInstanceChosen() => OnOmenRewardChosen.Raise(OmenInstance.OmenData);
}
