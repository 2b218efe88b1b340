namespace ZorvathNet.UserInterface;

/// <summary>Turns what a device does into moves of the focus, once a frame.</summary>
public interface UINavigationInput
{
    void ProcessInput(UINavigationManager manager);
}
