namespace Rendmark.Workshop;

/// <summary>What the workshop has to be told about the content around a scene.</summary>
/// <param name="FindAsset">Finds an asset of a type in any pack.</param>
/// <param name="ComesAndGoes">Whether the game may show and hide an object.</param>
public sealed record SceneSetting(Func<string, Type, object?> FindAsset, Func<SceneObject, bool> ComesAndGoes);
