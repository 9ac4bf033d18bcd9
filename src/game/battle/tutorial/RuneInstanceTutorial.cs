/*
 * Builds a see-through copy of a virtue's picture on top of it and sweeps the copy towards a goal
 * in an endless loop. Add makes the ghost and hands it its outline; Start then gives that outline
 * its material, ties the ghost's life to the antiquarian's fatal damage and begins the loop. Only
 * destruction ends the lesson.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The ghost of a virtue, which shows again and again where the virtue is to be dragged.</summary>
public sealed class RuneInstanceTutorial : Component
{
    private const float DefaultOutlineBrightness = 1.6f,
        AnimationDuration = 1.1f,
        LoopDelay = .5f,
        Opacity = .85f;

    private const Ease AnimationEase = Ease.InOutSine;

    private Image runeOutlineShader = null!;
    /// <summary>
    /// In world space, unlike FinalPosition; once set, it wins for good.
    /// </summary>
    private Vector3? dynamicFinalPosition;

    /// <summary>Where the way ends, in the pixels of the ghost's parent, unless a place in the scene has been set.</summary>
    public Vector3 FinalPosition { get; set; }

    public static RuneInstanceTutorial Add(SceneObject parent, RuneInstance virtue)
    {
        var ghost = parent.NewRect(nameof(RuneInstanceTutorial), 0, 0, 0, 0).Object;
        ghost.Transform.Position = virtue.Transform.Position;
        ghost.Add<CanvasGroup>(static group =>
        {
            group.Alpha = Opacity;
            // Lets the pointer reach the virtue that lies under the ghost.
            group.BlocksPointer = false;
        });
        var outline = ghost.NewPicture("meter/virtue-glow");
        outline.Color = Outlines.Usable;
        ghost.NewPicture("meter/virtue-lit");
        var icon = ghost.NewPicture("icons/star");
        icon.Sprite = virtue.Rune.BattleAction!.BattleActionSprite;
        icon.Rect.SizeDelta = new(48);
        return ghost.Add<RuneInstanceTutorial>(pointer => pointer.runeOutlineShader = outline);
    }

    public void SetDynamicFinalPosition(Vector3 position) => dynamicFinalPosition = position;

    /// <summary>
    /// The start is read once, here, so each sweep leaves from the virtue's place and not from
    /// where the last one ended.
    /// </summary>
    public void PlayAnimation() => Run(Show(Transform.Position));

    public void OnCorruptedAntiquarianPurified() => Object.Destroy();

    protected override void Start()
    {
        runeOutlineShader.Material = new("PointerOutline", "Sprite");
        runeOutlineShader.Material.SetFloat("_Brightness", DefaultOutlineBrightness);
        Object.When(
            TutorialBattles.Instance.CorruptedAntiquarianCorruptedAnimalData.UnitsMiscData!.OnReceiveFatalDamage,
            OnCorruptedAntiquarianPurified
        );
        PlayAnimation();
    }

    private IEnumerator Show(Vector3 start)
    {
        while (true)
        {
            // Worked out anew for each sweep, so a new goal counts from the next one on. A round
            // lasts 1.1 + .5 = 1.6 seconds, and the ghost rests at the goal for the last .5.
            var end = dynamicFinalPosition ?? Object.Parent!.Transform.PointToWorld(FinalPosition);
            yield return RoutineUtility.CurveRoutine(AnimationDuration, (time, _) =>
                Transform.Position = Vector3.Lerp(start, end, AnimationEase.Apply(time))
            );
            yield return Wait.Seconds(LoopDelay);
        }
    }
}
