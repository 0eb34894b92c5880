global using Marrowvale.Desktop.Media;
global using Marrowvale.Desktop.Startup;
global using Marrowvale.Desktop.Window;
