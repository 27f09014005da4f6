using System.Xml;

namespace Huebloom.Engine;

/// <summary>
/// Reads a file that anybody may have written. Where elements lie in each other without end, whoever goes through them later would end the
/// program: such a file is refused, and so is one that reaches for others.
/// </summary>
public sealed class ShallowXml : XmlTextReader
{
    private const int Deepest = 50;

    public ShallowXml(TextReader text) : base(text)
    {
        DtdProcessing = DtdProcessing.Prohibit;
        XmlResolver = null;
        WhitespaceHandling = WhitespaceHandling.None;
        Normalization = true;
    }

    public override bool Read()
    {
        if (!base.Read()) return false;
        return Depth <= Deepest ? true : throw new XmlException("Its elements lie too deep in each other.", null, LineNumber, LinePosition);
    }
}
