global using System.CommandLine;
global using Marrowvale.Content;
global using Marrowvale.Harness;
