global using System.Collections;
global using Marrowvale.Engine.Controls;
global using Marrowvale.Engine.Loop;
global using Marrowvale.Engine.Numerics;
global using Marrowvale.Engine.Routines;
global using Marrowvale.Engine.Scenes;
global using Marrowvale.Engine.Tree;
