global using System.Collections;
global using Marrowvale.Engine.Numerics;
global using Marrowvale.Engine.Tree;
