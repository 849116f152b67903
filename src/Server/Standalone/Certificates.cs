using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Microsoft.AspNetCore.Server.Kestrel.Https;

namespace Vantoq.Server;

/// <summary>Creates and reads PEM files with a certificate, the certificates of its issuers, and its private key.</summary>
static class Certificates
{
    /// <summary>
    /// Creates a self-signed certificate, unless the file exists. Programs check only its fingerprint, not its name or expiry date.
    /// </summary>
    public static void CreateSelfSigned(string file)
    {
        if (File.Exists(file))
            return;
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var today = DateTimeOffset.UtcNow.Date;
        var request = new CertificateRequest($"CN={Dns.GetHostName()}", key, HashAlgorithmName.SHA256);
        using var certificate = request.CreateSelfSigned(today.AddDays(-1), today.AddYears(30));
        PrivateFile.WriteAtomically(
            file,
            Encoding.ASCII.GetBytes($"{certificate.ExportCertificatePem()}\n{key.ExportPkcs8PrivateKeyPem()}\n")
        );
    }

    public static HttpsConnectionAdapterOptions Read(string file)
    {
        var pem = File.ReadAllText(file);
        try
        {
            using var certificate = X509Certificate2.CreateFromPem(pem, pem);
            var chain = new X509Certificate2Collection();
            chain.ImportFromPem(pem);
            // Windows can't use a key that was read from PEM text, so it is converted to PKCS#12
            return new()
            {
                ServerCertificate = X509CertificateLoader.LoadPkcs12(certificate.Export(X509ContentType.Pkcs12), null),
                ServerCertificateChain = chain,
            };
        }
        catch (CryptographicException e)
        {
            throw new InvalidDataException($"{file} must hold a certificate and its private key. {e.Message}", e);
        }
    }
}
