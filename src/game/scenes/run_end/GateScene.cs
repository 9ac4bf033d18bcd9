/*
 * Builds the scene before the gate from a template, layer by layer: first the plain, then the gate
 * with its wings and seals, then the hero. Things made later lie over earlier ones, so the order
 * of the calls is part of the picture. The parts that move or light up are handed to OndrelsGate,
 * its door and its seals, which drive them afterwards. The buttons start hidden, and a note is
 * added if other heroes still have to reach the heart.
 */
namespace Ondrel.Scenes;

/// <summary>The look of <see cref="OndrelsGate"/>: a round door on the plain of Ground Zero, and the hero before it.</summary>
public static class GateScene
{
    /// <summary>
    /// The seals sit 32 outside the edge of the door.
    /// </summary>
    private const float GateHeight = 80,
        DoorRadius = 290,
        SealsRadius = 322;

    /// <summary>Clockwise from the upper left.</summary>
    private static readonly string[] Heroes = ["Vevuvu", "Vizuvodad", "Vadorezo", "Zarove", "Duzuv", "Ravavi"];

    public static Template Template { get; } = new(nameof(OndrelsGate), Build);

    /// <summary>
    /// The current hero is left out of the check. The note therefore goes away once all other
    /// playable heroes have reached the heart, or when the current run has it enabled.
    /// </summary>
    private static bool AreSealsLeft =>
        !PlayerData.Instance.CurrentRunOndrelsHeartEnabled
        && CharactersList.Instance.Playable.Any(static hero =>
            hero != PlayerData.Instance.CurrentCharacter && !hero.CharacterProgression.OndrelHeartReached
        );

    private static void Build(SceneObject thing)
    {
        var gate = thing.Add<OndrelsGate>();
        var screen = Screen.Over("Gate", Layers.Gate, thing);
        var picture = screen.Content;
        gate.Screen = screen;
        gate.DuzuvUnlockCutsceneTemplate = DuzuvScene.Template;
        AddPlain(picture);
        AddGate(gate, picture);
        AddHero(picture);
        // The row is 400 wide, just enough for one button, so only one of the two should be shown
        // at a time.
        var foot = screen.Around(960, 1008, 400, 80).Row();
        gate.OpenGateButton = foot.Button("OpenGate", gate.OpenGateButtonPressed, isPrimary: true).Sized(400, 80);
        gate.ContinueButton = foot.Button("GoOn", gate.ContinueButtonPressed, isPrimary: true).Sized(400, 80);
        gate.OpenGateButton.Object.SetActive(false);
        gate.ContinueButton.Object.SetActive(false);
        // Checked only while building, so progress made later doesn't add or remove the note.
        if (AreSealsLeft)
            AddInscription(screen);
        // Made after plain, gate and hero so that it can cover them all. It starts fully
        // transparent.
        gate.Door.Glare = picture.NewPicture("gate/glare");
        gate.Door.Glare.Rect.SizeDelta = Widgets.CoverSize;
        gate.Door.Glare.SetAlpha(0);
        gate.Transition = SecondStage.NewCover(thing);
    }

    /// <summary>Places a picture by the point round which it is painted, as the stage does, and not by its middle.</summary>
    private static void AddByOrigin(SceneObject parent, string picture, float x = 0)
    {
        var image = parent.NewPicture(picture).Pivoted();
        image.Rect.AnchoredPosition = new(x, 0);
    }

    /// <summary>Tells why the gate stays shut, until the run's end lies over it.</summary>
    private static void AddInscription(Screen screen)
    {
        var plate = screen.At(1440, 560, 420, 220).Column().On("interface/panel", new(28), Widgets.Overhang).Aligned(.5f, .5f);
        plate.Text("GateSealsNote", TextSizes.Button);
        screen.Object.When(GameStateManager.Instance.OnMoveCameraToCenter, () => plate.Object.SetActive(false));
    }

    private static void AddPlain(SceneObject picture)
    {
        Curtain.AddCloth(picture);
        // The plain is painted for battles, in which the table hides its foot.
        var plain = picture.NewRect("Plain", 0, -115).Object;
        // The scale applies to everything in the plain, offsets included. The chart's 162 becomes
        // 194.4, which puts it at 79.4 above the middle, almost level with the gate's 80, so it
        // turns behind the door.
        plain.Transform.LocalScale = new(1.2f);
        foreach (var layer in (ReadOnlySpan<string>)["sky", "ring-far", "ring", "peaks", "far-mist", "mist"])
            AddByOrigin(plain, "zero/" + layer);
        var chart = plain.NewPicture("title/chart", 0, 162);
        chart.Transform.LocalScale = new(1.15f);
        chart.SetAlpha(.4f);
        // One degree a second makes a full turn in six minutes.
        chart.Object.Add<Turning>(static turn => turn.DegreesPerSecond = -1);
        // Added after the chart, so the floor covers its lower part.
        AddByOrigin(plain, "zero/floor");
    }

    private static void AddGate(OndrelsGate gate, SceneObject picture)
    {
        var whole = picture.NewRect("Gate", 0, GateHeight).Object;
        var door = whole.Add<OndrelsGateDoor>();
        gate.Door = door;
        whole.NewPicture("gate/beyond");
        // The wings lie between what is beyond and the stone, so they hide the one and are framed
        // by the other.
        door.Wings = [AddWing(whole, "gate/wing-left", -DoorRadius), AddWing(whole, "gate/wing-right", DoorRadius)];
        whole.NewPicture("gate/stone");
        var brass = whole.NewPicture("gate/brass");
        AddByOrigin(whole, "gate/steps");
        var ring = whole.NewRect("Seals", 0, 0).Object;
        // The seals are children of their ring, so turning the ring carries them along with it.
        door.Rings = [brass.Transform, ring.Transform];
        gate.OndrelsGateCharacterIcons = [.. Heroes.Select((hero, place) => AddSeal(ring, AssetsReference.Asset<Character>(hero), place))];
        door.Seals = [.. gate.OndrelsGateCharacterIcons.Select(static seal => seal.Transform)];
        // Found by name, so the order of the heroes may change, but this name has to stay among
        // them: IndexOf would otherwise give -1 and the lookup would throw.
        var slot = gate.OndrelsGateCharacterIcons[Array.IndexOf(Heroes, "Duzuv")].Object.NewRect("Lock", 0, 0).Object;
        gate.BlockedDuzuvSlot = slot.Add<BlockedDuzuvSlot>();
        gate.BlockedDuzuvSlot.Lock = slot.NewPicture("gate/lock");
        gate.BlockedDuzuvSlot.Orbs = slot.NewPicture("gate/orbs");
    }

    /// <summary>
    /// Returns a hinge on the door's edge, so that turning or scaling it acts from there. The
    /// picture is shifted back by as much: the left hinge is at -290 and its picture at +290 within
    /// it, which leaves the closed wing where it was painted.
    /// </summary>
    private static Transform AddWing(SceneObject gate, string picture, float edge)
    {
        var hinge = gate.NewRect("Wing", edge, 0);
        AddByOrigin(hinge.Object, picture, -edge);
        return hinge;
    }

    private static OndrelsGateCharacterIcon AddSeal(SceneObject ring, Character hero, int place)
    {
        // Starts at 150 degrees and goes 60 clockwise for each place. Place 0 lands at about -279,
        // 161 on the upper left, place 1 at the top, and place 4 at -90 degrees, straight below
        // the middle.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(150 - 60 * place));
        var seal = ring.NewRect(hero.Name, SealsRadius * cos, SealsRadius * sin).Object;
        // The pictures are named in lower case, so a hero called "Zarove" needs "gate/dark:zarove"
        // and "gate/lit:zarove".
        var sign = hero.Name.ToLowerInvariant();
        var rays = seal.NewPicture("gate/rays").Object;
        rays.Add<Turning>(static turn => turn.DegreesPerSecond = 8);
        // The rays stay off until the icon turns them on.
        rays.SetActive(false);
        seal.NewPicture("gate/dark:" + sign);
        var lit = seal.NewPicture("gate/lit:" + sign);
        return seal.Add<OndrelsGateCharacterIcon>(icon =>
        {
            icon.Character = hero;
            icon.ImagesToTurnOn = [lit];
            icon.CharacterIconTurnOnVFX = rays;
        });
    }

    private static void AddHero(SceneObject picture)
    {
        // Shadow and figure share this point on the ground, and the shadow is made first so that
        // the hero stands on it.
        var feet = picture.NewRect("Hero", -700, -460).Object;
        feet.NewPicture("props/shadow");
        PlayerData.Instance.CurrentCharacter.AnimationData!.ShowIdle(feet.NewFigure(pixelsPerUnit: 85));
    }
}
