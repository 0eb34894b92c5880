global using System.CommandLine;
global using Brindle.Core;
global using Brindle.SpriteAnimation;
global using Marrowvale.Content;
global using Marrowvale.Harness;
global using Marrowvale.Learning.Sdk;
global using Marrowvale.Learning.Shell;
global using Marrowvale.Playing;
