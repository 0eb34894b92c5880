namespace Marrowvale.Playing;

/// <summary>What a child does at a construction station.</summary>
internal static class KitPlay
{
    private const float LongestOpening = 10;

    extension(Playtest play)
    {
        /// <summary>The station that is open, if any.</summary>
        public Compositor? OpenStation => Stage.Find<CompositorFakeDialog>()?.m_Compositor;

        /// <summary>Taps a compose button, and waits until the camera rests and the station's buttons are in.</summary>
        public Compositor OpenKit(Spot button)
        {
            play.Tap(button);
            var station = play.OpenStation ?? throw new WorkbenchException($"{button} opened no station.");
            var back = station.GetBelow<CompositorBackButton>()!.Get<PhysicsBody>()!;
            var camera = Playtest.View.Get<CameraPointMover>()!;
            play.RunUntil(() => back.IsEnabled() && camera.m_Moving == CameraPointMoverType.NoMove, LongestOpening);
            play.Run(0.5f);
            return station;
        }

        /// <summary>Taps the back button, and waits until the child has the camera again.</summary>
        public void CloseKit()
        {
            play.Tap(play.InStation("BackButton"));
            play.RunUntil(() => Playtest.View.Node.Has<CameraUserMover>(), LongestOpening);
            play.Run(0.5f);
        }

        public void PickTab(int type) => play.Tap(play.InStation($"Tab{type}"));

        public void PickColour(int index, int finger = 0) => play.Tap(play.InStation($"Swatch{index}"), finger);

        /// <summary>Pulls a new part out of the selector, by way of its tab and along its row, and keeps hold of it.</summary>
        public Node PullPart(string toy)
        {
            var entry = play.InStation($"Offer{toy}");
            if (!entry.IsActive)
            {
                var views = play.OpenStation!.GetAllBelow<UniversalSelectorView>();
                play.PickTab(Array.FindIndex(views, view => entry.IsWithin(view.Node)));
            }
            var middle = entry["Middle"];
            play.SwipeTo(middle);
            play.Press(middle.Position.XY);
            play.FingerMove(play.FingerPosition(0) + Vec2.Up * (Screen.Height / 6), 0.15f);
            play.Run(0.4f);
            return play.HeldBy() is { } part && part.Has<CompositorSnapper>()
                ? part
                : throw new WorkbenchException($"The selector gave no {toy}.");
        }

        /// <summary>Pulls a new part out and lets it go with its plug on a slot.</summary>
        public Node FitPart(string toy, Spot slot)
        {
            var part = play.PullPart(toy);
            var snapper = part.Get<Snapper>()!;
            var named = slot.Name is null
                ? null
                : play.FindAll(slot.Name).Find(node => node.Get<CompositorSnapperHolder>()?.Suits(snapper) == true);
            play.MoveTo(named ?? slot, by: part.GetBelow<CompositorSnapperPhysicsCircle>()!.Node.Parent!.Name);
            play.Drop();
            return part;
        }

        private Node InStation(string name) =>
            (play.OpenStation ?? throw new WorkbenchException("No station is open."))
                .Node.Subtree()
                .Find(node => node.Name == name)
            ?? throw new WorkbenchException($"The station has no {name}.");

        private void SwipeTo(Node entry)
        {
            const int MostSwipes = 12;
            for (var i = 0; i < MostSwipes && !Playtest.View.IsInScreen(entry.Position, 0.03f); i++)
            {
                var at = play.OnScreen(entry.Position.XY);
                play.FingerDown(at.WithX(Screen.Center.X));
                play.FingerMove(at.WithX(Screen.Width * (at.X > Screen.Center.X ? 0.25f : 0.75f)), 0.2f);
                play.Step(2);
                play.FingerUp();
            }
        }
    }
}
