namespace ZorvathNet.Network;

/// <summary>Tells the gate that the player has given up, and that the sign-in screens have closed.</summary>
public delegate void AbortSSO();
