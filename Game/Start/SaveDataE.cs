namespace Varnok;

/// <summary>Kinds of saves; all lives of this game are of the kind <see cref="JuQing"/> (剧情, story).</summary>
public enum SaveDataE { YueKa_Son, YueKa_FS, Pk_Son, PK_FS, JuQing, Free_JuQing }
