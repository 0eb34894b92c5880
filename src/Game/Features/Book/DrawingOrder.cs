namespace Marrowvale.Game.Features;

/// <summary>Lifts a group of pictures over the rest, and puts it back.</summary>
internal static class DrawingOrder
{
    public static int[] SortingOrders(this Drawable[] views) => Array.ConvertAll(views, view => view.SortingOrder);

    public static void Raise(this Drawable[] views, int by) => Array.ForEach(views, view => view.SortingOrder += by);

    public static void Restore(this Drawable[] views, int[] orders)
    {
        foreach (var (view, order) in views.Zip(orders))
        {
            view.SortingOrder = order;
        }
    }
}
