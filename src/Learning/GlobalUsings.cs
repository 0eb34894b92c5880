global using Brindle.Core;
global using Brindle.Core.Entities;
global using Brindle.Core.Entities.DTO;
global using Brindle.Core.Entities.Product;
global using Brindle.Core.Entities.Questions;
global using Brindle.Core.Entities.Statistic;
global using Brindle.Core.MathTemplate;
global using Brindle.IntroOutro;
global using Brindle.MathsTemplate;
global using Brindle.OnBoarding;
global using Brindle.SpriteAnimation;
global using Marrowvale.Learning.Shell;
global using static Marrowvale.Learning.Shell.ShellServices;
global using BreadCrumbs = Marrowvale.Learning.Shell.BrindleObservabilityHandler.BreadCrumbs;
global using EventName = Marrowvale.Learning.Shell.AnalyticsHandler.EventName;
global using EventParameters = System.Collections.Generic.Dictionary<string, object?>;
global using JsonTable = System.Collections.Generic.Dictionary<string, object?>;
global using LevelTable = System.Collections.Generic.Dictionary<
    string,
    System.Collections.Generic.List<Brindle.Core.Entities.NumberNook.NumbernookTopicData>
>;
global using Moments = Marrowvale.Learning.Shell.BrindleObservabilityHandler.Moments;
