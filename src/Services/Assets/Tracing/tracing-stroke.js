// Judges one stroke. The finger must travel along the path in its direction; it may rest and lift on the way.
class Stroke {
  // In glyph units, of which a character is 100 high. Small hands wobble, so the road is wider than it looks.
  static REACH = 15;
  static LOOK_AROUND = 14;
  static CLOSE_ENOUGH_TO_END = 7;

  // Rubbing to and fro stays on the road, but covers far more ground than it gains.
  static MOST_DETOUR = 2;
  static SLACK = 30;

  constructor(path) {
    this.length = Math.floor(path.getTotalLength());
    this.points = Array.from({ length: this.length + 1 }, (_, along) => path.getPointAtLength(along));
    this.startOver();
  }

  get isDone() {
    return this.progress >= this.length - Stroke.CLOSE_ENOUGH_TO_END;
  }

  // Where the finger is awaited, and which way it should go from there.
  get front() {
    const at = Math.min(this.progress, this.length - 1);
    const [here, next] = [this.points[at], this.points[at + 1]];
    return { x: here.x, y: here.y, degrees: (Math.atan2(next.y - here.y, next.x - here.x) * 180) / Math.PI };
  }

  startOver() {
    this.progress = 0;
    this.travelled = 0;
    this.finger = null;
  }

  press(point) {
    this.finger = distance(point, this.points[this.progress]) <= Stroke.REACH ? point : null;
    return this.finger !== null;
  }

  lift() {
    this.finger = null;
  }

  // False when the finger has strayed, which wipes the stroke. A quick move is judged all along its line.
  moveTo(point) {
    const from = this.finger;
    const length = distance(from, point);
    const steps = Math.ceil(length);
    for (let step = 1; step <= steps && !this.isDone; step++) {
      const share = step / steps;
      this.travelled += length / steps;
      if (!this.#advance({ x: from.x + (point.x - from.x) * share, y: from.y + (point.y - from.y) * share })) {
        this.startOver();
        return false;
      }
    }
    this.finger = point;
    return true;
  }

  #advance(point) {
    const last = Math.min(this.length, this.progress + Stroke.LOOK_AROUND);
    let nearest = Math.max(0, this.progress - Stroke.LOOK_AROUND);
    for (let along = nearest; along <= last; along++) {
      if (distance(point, this.points[along]) < distance(point, this.points[nearest])) {
        nearest = along;
      }
    }
    // At a sharp corner the way on runs beside the way in: a finger that turns early is still on the road.
    const turned = distance(point, this.points[last]) < Stroke.REACH && distance(point, this.points[nearest]) > Stroke.REACH / 2;
    this.progress = Math.max(this.progress, turned ? last : nearest);
    return (
      distance(point, this.points[nearest]) <= Stroke.REACH &&
      this.travelled <= this.progress * Stroke.MOST_DETOUR + Stroke.SLACK
    );
  }
}

function distance(a, b) {
  return Math.hypot(a.x - b.x, a.y - b.y);
}
