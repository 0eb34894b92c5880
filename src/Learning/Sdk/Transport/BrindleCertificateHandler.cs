using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Marrowvale.Learning.Sdk;

/// <summary>
/// The learning layer's rule for a server's certificate: trusted, in date and made out to the host that was asked for.
/// The engine's transport holds every call to the same rule, so a call needs nothing attached to it.
/// </summary>
public sealed class BrindleCertificateHandler(string host)
{
    /// <summary>Trusted in place of the system's roots.</summary>
    internal X509Certificate2? TrustedRoot { get; init; }

    public bool ValidateCertificate(byte[] certificateData)
    {
        try
        {
            using var certificate = X509CertificateLoader.LoadCertificate(certificateData);
            using var chain = new X509Chain();
            chain.ChainPolicy.RevocationMode = X509RevocationMode.NoCheck;
            chain.ChainPolicy.VerificationTime = Clock.Now;
            if (TrustedRoot != null)
            {
                chain.ChainPolicy.TrustMode = X509ChainTrustMode.CustomRootTrust;
                chain.ChainPolicy.CustomTrustStore.Add(TrustedRoot);
            }

            return chain.Build(certificate) && certificate.MatchesHostname(host);
        }
        catch (CryptographicException)
        {
            return false;
        }
    }
}
