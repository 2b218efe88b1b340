namespace ZorvathNet.UserInterface;

/// <summary>Switches objects on and off with the shape of the window.</summary>
public sealed class GameObjectModifier : AspectModifier<GameObjectModifier.GameObjectSpecification>
{
    public SceneObject[] gameObjects = [];

    protected override void Apply(GameObjectSpecification lower, GameObjectSpecification upper, float part)
    {
        foreach ((SceneObject thing, bool isOn) in gameObjects.Zip((part < 0.5f ? lower : upper).areOn)) thing.IsSwitchedOn = isOn;
    }

    public sealed class GameObjectSpecification : DisplayValues
    {
        /// <summary>One for each object.</summary>
        public bool[] areOn = [];
    }
}
