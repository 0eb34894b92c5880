global using Brindle.Core;
global using Brindle.Core.Entities;
global using Brindle.Core.Entities.DTO;
global using Brindle.Core.Entities.Product;
global using Brindle.Core.Entities.Questions;
global using Brindle.Core.Entities.Statistic;
global using Brindle.Core.MathTemplate;
global using Brindle.IntroOutro;
global using Brindle.MathsTemplate;
global using Marrowvale.Learning.Sdk.Areas;
global using Marrowvale.Learning.Sdk.Facade;
global using Marrowvale.Learning.Sdk.Requests;
global using Marrowvale.Learning.Sdk.Sharing;
global using Marrowvale.Learning.Sdk.Tools;
global using Marrowvale.Learning.Sdk.Transport;
global using Marrowvale.Learning.Shell;
global using JsonTable = System.Collections.Generic.Dictionary<string, object?>;
global using LevelTable = System.Collections.Generic.Dictionary<
    string,
    System.Collections.Generic.List<Brindle.Core.Entities.NumberNook.NumbernookTopicData>
>;
