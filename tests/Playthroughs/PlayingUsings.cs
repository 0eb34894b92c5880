global using Marrowvale.Workbench.Playing;
global using Marrowvale.Workbench.Practice;
