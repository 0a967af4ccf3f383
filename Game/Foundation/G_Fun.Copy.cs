namespace Varnok;

/// <summary>Copies of records.</summary>
public sealed partial class G_Fun
{
    /// <summary>A copy of the record and of everything in it.</summary>
    public static T Copy<T>(T src, T? dest = null) where T : class => (T)new DeepCopy().Copy(src, dest);
}
