using Huebloom.Engine;

namespace Huebloom;

/// <summary>The seven certificates and how far the current child has come.</summary>
public sealed class CertificatesManager : Component
{
    private static readonly Registered<CertificatesManager> instance = new();

    public static CertificatesManager? Instance => instance.Value;

    /// <summary>The gate was passed while the collection is open.</summary>
    public bool isOnceParentOpen { get; set; }

    protected override void OnCreate() => instance.Register(this);

    /// <summary>Another child plays: how far that one has come is read again.</summary>
    public void setStudentCertificateData() { }
}
