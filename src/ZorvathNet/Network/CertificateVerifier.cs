using System.Security.Cryptography.X509Certificates;

namespace ZorvathNet.Network;

/// <summary>Accepts only servers whose public key is pinned, whoever signed their certificate.</summary>
public sealed class CertificateVerifier(string[] publicKeys)
{
    /// <summary>A pin may begin with a label of this length.</summary>
    private const int LabelLength = 11;

    /// <summary>False until a server has been accepted.</summary>
    public bool isValid { get; private set; }

    public bool ValidateCertificate(byte[] certificateData)
    {
        isValid = false;
        using X509Certificate2 certificate = X509CertificateLoader.LoadCertificate(certificateData);
        string key = certificate.GetPublicKeyString();
        return isValid = publicKeys.Any(pin => pin == key || (pin.Length > LabelLength && pin[LabelLength..] == key));
    }
}
