global using Marrowvale.Desktop.Startup;
global using Marrowvale.Desktop.Window;
