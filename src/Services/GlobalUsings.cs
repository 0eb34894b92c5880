global using static System.FormattableString;
global using System.Globalization;
global using Marrowvale.Services.Data;
global using Marrowvale.Services.Hosting;
global using Marrowvale.Services.Wording;
