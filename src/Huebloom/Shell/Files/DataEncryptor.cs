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
    public static string Decrypt(string toDecrypt) =>
        Key.Value == "" ? toDecrypt : Read(toDecrypt, static bytes => Cipher().DecryptEcb(bytes, PaddingMode.PKCS7));

    /// <summary>A text in letters that every file and address can hold.</summary>
    public static string EncryptBase64(string toEncrypt) => Convert.ToBase64String(Encoding.UTF8.GetBytes(toEncrypt));

    public static string DecryptBase64(string toDecrypt) => Read(toDecrypt, static bytes => bytes);

    private static string Read(string text, Func<byte[], byte[]> decipher)
    {
        try { return Encoding.UTF8.GetString(decipher(Convert.FromBase64String(text))); }
        catch (Exception problem) when (problem is FormatException or CryptographicException)
        {
            Log.Problem(problem, nameof(DataEncryptor));
            return text;
        }
    }

    private static Aes Cipher()
    {
        var cipher = Aes.Create();
        cipher.Key = Encoding.UTF8.GetBytes(Key);
        return cipher;
    }
}
