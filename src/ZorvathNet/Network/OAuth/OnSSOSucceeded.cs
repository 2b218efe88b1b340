namespace ZorvathNet.Network;

/// <summary>Tells the gate that the last password was right, and that the sign-in screens have closed.</summary>
public delegate void OnSSOSucceeded();
