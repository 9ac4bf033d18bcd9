using System.Reflection;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// Where code mods reach the game, should something load them; the game itself doesn't. They name their actions here before
/// the mods are read, so that dice and virtues of mods can have them.
/// </summary>
public sealed class ModHelper : ReferenceSingleton<ModHelper>
{
    /// <summary>Kept from scene to scene.</summary>
    private List<BattleAction> BattleActionsMod => World.Get<Registered>().BattleActions;

    public void CreateBattleAction(BattleAction battleAction)
    {
        battleAction.SetupModdedBattleAction();
        BattleActionsMod.Add(battleAction);
    }

    /// <summary>From now on the game knows the actions. Those that come later have to wait for the next start.</summary>
    public void Initialize()
    {
        foreach (var action in BattleActionsMod)
            World.Assets.Add(action);
    }

    /// <summary>A picture out of a code mod's "Resources"; nothing if it isn't there, or is none.</summary>
    public Sprite? GetModSprite(Assembly assembly, string spriteName)
    {
        using var resource = assembly.GetManifestResourceStream($"{assembly.GetName().Name}.Resources.{spriteName}");
        if (resource is null)
            return null;
        using var bytes = new MemoryStream();
        resource.CopyTo(bytes);
        try
        {
            return PictureFile.TryRead(spriteName, bytes.ToArray());
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    private sealed class Registered
    {
        public List<BattleAction> BattleActions { get; } = [];
    }
}
