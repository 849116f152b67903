using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Microsoft.AspNetCore.Server.Kestrel.Https;

namespace Vantoq.Server;

/// <summary>Makes and reads PEM files with a certificate, its chain, if any, and its private key.</summary>
static class Certificates
{
    /// <summary>Makes a self-signed certificate. Programs only check its fingerprint, neither its name nor its end.</summary>
    public static void CreateSelfSigned(string file)
    {
        if (File.Exists(file))
            return;
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var today = DateTimeOffset.UtcNow.Date;
        var request = new CertificateRequest($"CN={Dns.GetHostName()}", key, HashAlgorithmName.SHA256);
        using var certificate = request.CreateSelfSigned(today.AddDays(-1), today.AddYears(30));
        PrivateFile.Replace(file, Encoding.ASCII.GetBytes($"{certificate.ExportCertificatePem()}\n{key.ExportPkcs8PrivateKeyPem()}\n"));
    }

    public static HttpsConnectionAdapterOptions Read(string file)
    {
        var pem = File.ReadAllText(file);
        try
        {
            using var read = X509Certificate2.CreateFromPem(pem, pem);
            var all = new X509Certificate2Collection();
            all.ImportFromPem(pem);
            // Windows can't use a key that was read from PEM text, so it is loaded once more as PKCS#12
            return new()
            {
                ServerCertificate = X509CertificateLoader.LoadPkcs12(read.Export(X509ContentType.Pkcs12), null),
                ServerCertificateChain = all,
            };
        }
        catch (CryptographicException e)
        {
            throw new InvalidDataException($"{file} must hold a certificate and its private key. {e.Message}", e);
        }
    }
}
