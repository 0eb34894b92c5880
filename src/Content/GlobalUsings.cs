global using Marrowvale.Content.Effects;
global using Marrowvale.Content.Sounds;
