global using Marrowvale.Content.Building;
global using Marrowvale.Content.Building.Places;
global using Marrowvale.Content.Building.Things;
global using Marrowvale.Content.Characters;
global using Marrowvale.Content.Effects;
global using Marrowvale.Content.Main;
global using Marrowvale.Content.Sounds;
global using Marrowvale.Content.Wardrobe;
