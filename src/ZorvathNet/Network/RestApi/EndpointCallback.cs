namespace ZorvathNet.Network.RestApi;

/// <summary>Hears whether a call has worked. No error means success.</summary>
public delegate void EndpointCallback(WebError? error);
