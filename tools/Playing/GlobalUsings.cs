global using System.CommandLine;
global using Brindle.Core;
global using Marrowvale.Harness;
global using Marrowvale.Learning.Sdk;
