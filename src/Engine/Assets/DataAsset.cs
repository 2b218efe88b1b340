namespace Rendmark.Engine.Assets;

/// <summary>A typed record of the content, without a scene object.</summary>
public abstract class DataAsset : Asset;
