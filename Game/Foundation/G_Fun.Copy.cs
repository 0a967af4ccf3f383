using System.Reflection;

namespace Varnok;

/// <summary>Copies of records.</summary>
public sealed partial class G_Fun
{
    /// <summary>A copy of the record and of everything in it.</summary>
    public static T Copy<T>(T src, T? dest = null) where T : class => (T)new DeepCopy().Copy(src, dest);

    /// <summary>The dungeon in which the player is, if in one.</summary>
    public static FuBenOne_D? getNowFB() => FuBenD_Ma.GI().getD4ID(Manage.GI().m_uChapterPart.ToString());
}

/// <summary>Takes over an object's plain values and nothing else.</summary>
public static class CloneHelper
{
    /// <summary>Gives the target the numbers, flags and texts of the source's public fields.</summary>
    public static void Copy(object dst, object src, Type type)
    {
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
            if (field.FieldType.IsValueType || field.FieldType == typeof(string)) field.SetValue(dst, field.GetValue(src));
    }
}
