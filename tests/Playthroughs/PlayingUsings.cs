global using Marrowvale.Workbench.Playing;
global using Marrowvale.Workbench.Practice;
global using Marrowvale.Workbench.Visiting;
