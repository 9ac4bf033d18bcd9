namespace Ondrel;

/// <summary>An asset of which the content has one, called like its class with its namespace.</summary>
public abstract class ScriptableSingleton<T> : DataAsset
    where T : ScriptableSingleton<T>
{
    public static T? Instance => World.Current.Assets.Find<T>(typeof(T).FullName!);
}
