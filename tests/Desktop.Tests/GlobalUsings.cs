global using Marrowvale.Playing;
global using Marrowvale.Workbench.Visiting;
