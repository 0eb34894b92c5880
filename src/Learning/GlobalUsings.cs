global using Brindle.Core;
global using Brindle.Core.Entities;
global using Brindle.Core.Entities.DTO;
global using Brindle.Core.Entities.Product;
global using Brindle.Core.Entities.Questions;
global using Brindle.Core.Entities.Statistic;
global using Brindle.Core.MathTemplate;
global using Brindle.IntroOutro;
global using Brindle.MathsTemplate;
global using Brindle.SpriteAnimation;
global using Marrowvale.Learning.Hub.Home;
global using Marrowvale.Learning.Questions;
global using Marrowvale.Learning.Questions.Driver;
global using Marrowvale.Learning.Questions.Shop;
global using Marrowvale.Learning.Sdk.Areas;
global using Marrowvale.Learning.Sdk.Facade;
global using Marrowvale.Learning.Sdk.Requests;
global using Marrowvale.Learning.Sdk.Sharing;
global using Marrowvale.Learning.Sdk.Tools;
global using Marrowvale.Learning.Sdk.Transport;
global using Marrowvale.Learning.Shell;
global using Marrowvale.Learning.Shell.Analytics;
global using Marrowvale.Learning.Shell.Downloads;
global using Marrowvale.Learning.Shell.Helpers;
global using Marrowvale.Learning.Shell.Identity;
global using Marrowvale.Learning.Shell.Launching;
global using Marrowvale.Learning.Shell.Localisation;
global using Marrowvale.Learning.Shell.Messages;
global using Marrowvale.Learning.Shell.Notifications;
global using Marrowvale.Learning.Shell.Rating;
global using Marrowvale.Learning.Shell.Startup;
global using Marrowvale.Learning.Templates.Older;
global using EventName = Marrowvale.Learning.Shell.Analytics.AnalyticsHandler.EventName;
global using EventParameters = System.Collections.Generic.Dictionary<string, object?>;
global using JsonTable = System.Collections.Generic.Dictionary<string, object?>;
global using LevelTable = System.Collections.Generic.Dictionary<
    string,
    System.Collections.Generic.List<Brindle.Core.Entities.NumberNook.NumbernookTopicData>
>;
