using System.Globalization;
using System.Security.Cryptography;

namespace Varnok.Server;

/// <summary>Passwords are kept as salted hashes that take a while to make, so that nobody can guess many.</summary>
static class Password
{
    const int Rounds = 300_000, Bytes = 32;

    public static string Hash(string password)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(16);
        return $"{Rounds}.{Convert.ToBase64String(salt)}.{Convert.ToBase64String(Make(password, salt, Rounds))}";
    }

    /// <summary>An account without a hash has no password that is right.</summary>
    public static bool IsRight(string password, string? hash)
    {
        if (hash?.Split('.') is not [var rounds, var salt, var made]) return false;
        return CryptographicOperations.FixedTimeEquals(Convert.FromBase64String(made),
            Make(password, Convert.FromBase64String(salt), int.Parse(rounds, CultureInfo.InvariantCulture)));
    }

    static byte[] Make(string password, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, rounds, HashAlgorithmName.SHA256, Bytes);
}
