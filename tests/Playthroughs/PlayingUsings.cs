global using Marrowvale.Playing;
