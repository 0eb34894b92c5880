global using System.Net;
global using System.Text.Json.Nodes;
global using Marrowvale.Services.Tests.Support;
