namespace Marrowvale.Game.Islands.WitchHouse.Potions;

/// <summary>The picture that stands for an ingredient.</summary>
public class MagicIngredientParticleLogo : Component
{
    public Sprite? m_Spite;
}
