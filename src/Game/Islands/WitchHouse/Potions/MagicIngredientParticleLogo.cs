namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The picture that stands for an ingredient.</summary>
public class MagicIngredientParticleLogo : Component
{
    public Sprite? m_Spite;
}
