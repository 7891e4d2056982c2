namespace Game.Ui;

/// <summary>A picture whose transparency lies in a second one, as with all pictures that the tables name.</summary>
public class GameUITexture : Picture
{
    private static readonly int AlphaMap = Names.Hash("_AlphaMap");

    [Filled] private Texture? m_alphaTexture;

    /// <summary>With one, the picture needs a material of its own, and so cannot be drawn in one go with its like.</summary>
    public Texture? alphaTexture
    {
        get => m_alphaTexture;
        set
        {
            m_alphaTexture = value;
            if (value == null) return;
            Drawing -= ApplyAlphaTexture;
            Drawing += ApplyAlphaTexture;
        }
    }

    public void ApplyAlphaTexture(Material material)
    {
        if (m_alphaTexture && material.Picture(AlphaMap) != m_alphaTexture) material.Set(AlphaMap, m_alphaTexture);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        alphaTexture = m_alphaTexture;
    }
}
