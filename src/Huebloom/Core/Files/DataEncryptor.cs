using System.Security.Cryptography;
using System.Text;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Makes a text unreadable at a glance. Equal beginnings stay recognisable, so it protects nothing, and no file of the game needs it.</summary>
public static class DataEncryptor
{
    /// <summary>32 characters. Without a key texts stay as they are.</summary>
    public static readonly Shared<string> Key = new("");

    public static string Encrypt(string toEncrypt) =>
        Key.Value == "" ? toEncrypt : Convert.ToBase64String(Cipher().EncryptEcb(Encoding.UTF8.GetBytes(toEncrypt), PaddingMode.PKCS7));

    /// <summary>The text again; what can't be read comes back as it was.</summary>
    public static string Decrypt(string toDecrypt)
    {
        if (Key.Value == "") return toDecrypt;
        try { return Encoding.UTF8.GetString(Cipher().DecryptEcb(Convert.FromBase64String(toDecrypt), PaddingMode.PKCS7)); }
        catch (Exception problem) when (problem is FormatException or CryptographicException)
        {
            Log.Problem(problem, nameof(DataEncryptor));
            return toDecrypt;
        }
    }

    private static Aes Cipher()
    {
        var cipher = Aes.Create();
        cipher.Key = Encoding.UTF8.GetBytes(Key);
        return cipher;
    }
}
