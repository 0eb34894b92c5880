global using System.CommandLine;
global using Marrowvale.Content;
global using Marrowvale.Harness;
global using Marrowvale.Workbench.Playing;
global using Marrowvale.Workbench.Practice;
