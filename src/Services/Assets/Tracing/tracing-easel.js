// Shows one character, and leads a finger through its strokes one after another.
class Easel {
  /**
   * The stroke at index n takes the colour at index n, without wrapping round.
   */
  static INKS = ["#f79a3e", "#45b8b5", "#ea5a4f", "#4a9cc4"];
  static HAND_UNITS_PER_SECOND = 55;

  /**
   * Replaced by a new array in show and clear, never refilled; the hand's loop relies on this to
   * notice that its character is gone.
   */
  #strokes = [];
  #inks = [];
  #current = 0;
  /**
   * The id of the finger that is drawing, or null between touches. Other fingers are ignored
   * meanwhile.
   */
  #pointer = null;
  #shownAt = 0;

  constructor(onFinished) {
    this.onFinished = onFinished;
    // Listening on the window keeps a stroke going when the finger slides off the drawing.
    addEventListener("pointerdown", (event) => this.#press(event));
    addEventListener("pointermove", (event) => this.#move(event));
    addEventListener("pointerup", (event) => this.#lift(event));
    addEventListener("pointercancel", (event) => this.#lift(event));
  }

  /**
   * Undefined when nothing is shown or the last stroke is done, which the other methods use as
   * their sign to stop.
   */
  get #stroke() {
    return this.#strokes[this.#current];
  }

  show(character) {
    this.clear();
    const layer = (name) => GLYPHS[character].map((d) => draw(byId("glyph"), "path", { d, class: name }));
    // SVG paints later elements on top, so this order puts the road over the edge, then the guide,
    // then the ink.
    layer("edge");
    layer("road");
    this.guide = draw(byId("glyph"), "path", { class: "guide" });
    this.#inks = layer("ink");
    this.#inks.forEach((ink, index) => ink.setAttribute("stroke", Easel.INKS[index]));
    this.#strokes = this.#inks.map((ink) => new Stroke(ink));
    this.#redraw();
    this.#moveHand(this.#strokes);
  }

  clear() {
    byId("glyph").replaceChildren();
    this.#strokes = [];
    this.#current = 0;
    this.#letGo();
  }

  #press(event) {
    if (!this.#stroke || this.#pointer !== null || event.target.closest(".button")) {
      return;
    }
    // A press too far from where the stroke was left off is refused with a shake, but loses no
    // progress.
    if (this.#stroke.press(this.#onPaper(event))) {
      this.#pointer = event.pointerId;
      byId("stage").classList.add("drawing");
      Sound.chime(this.#current);
    } else {
      animate(byId("glyph"), "shake");
    }
  }

  #move(event) {
    if (event.pointerId !== this.#pointer) {
      return;
    }
    // A false answer means the stroke has already been wiped, so the finger must press again at
    // its start.
    if (!this.#stroke.moveTo(this.#onPaper(event))) {
      this.#letGo();
      Sound.oops();
      animate(byId("glyph"), "shake");
    } else if (this.#stroke.isDone) {
      // Each stroke needs a press of its own. Letting go here also means that the lift after the
      // last stroke no longer matches, so #lift does not touch a missing stroke.
      this.#letGo();
      this.#current++;
      Sound.chime(this.#current + 2);
    }
    this.#redraw();
    if (!this.#stroke) {
      this.onFinished();
    }
  }

  #lift(event) {
    if (event.pointerId === this.#pointer) {
      this.#stroke.lift();
      this.#letGo();
    }
  }

  #letGo() {
    this.#pointer = null;
    this.#shownAt = performance.now();
    byId("stage").classList.remove("drawing");
  }

  #onPaper(event) {
    return new DOMPoint(event.clientX, event.clientY).matrixTransform(byId("paper").getScreenCTM().inverse());
  }

  #redraw() {
    this.#strokes.forEach((stroke, index) => {
      // A stroke counts as done 7 units early, so the ink is then drawn to its full length: one of
      // 80 is done at 73 and inked to 81.
      const inked = stroke.isDone ? stroke.length + 1 : stroke.progress;
      this.#inks[index].setAttribute("stroke-dasharray", `${inked} 1000`);
      // A dash of zero length can still paint its line caps, so a stroke not yet begun is hidden.
      this.#inks[index].setAttribute("visibility", inked > 0 ? "visible" : "hidden");
    });
    this.guide.setAttribute("d", this.#inks[this.#current]?.getAttribute("d") ?? "");
    if (this.#stroke) {
      const { x, y, degrees } = this.#stroke.front;
      byId("dot").setAttribute("transform", `translate(${x} ${y}) rotate(${degrees})`);
    }
  }

  // A hand keeps showing the rest of the stroke, until this character is finished or replaced.
  #moveHand(strokes) {
    const stroke = this.#stroke;
    // Comparing the arrays ends the loop of an earlier character; otherwise each new one would add
    // another loop moving the same hand.
    if (!stroke || strokes !== this.#strokes) {
      return;
    }
    const pause = Easel.HAND_UNITS_PER_SECOND / 2;
    const moved = ((performance.now() - this.#shownAt) / 1000) * Easel.HAND_UNITS_PER_SECOND;
    // With length 80 and progress 20 the cycle is 60 + 27.5 units. The position runs from 20 to
    // 107 and is capped at 80 below, so the hand rests at the end for half a second before
    // starting again.
    const along = stroke.progress + Math.floor(moved % (stroke.length - stroke.progress + pause));
    const { x, y } = stroke.points[Math.min(along, stroke.length)];
    byId("hand").setAttribute("transform", `translate(${x} ${y})`);
    requestAnimationFrame(() => this.#moveHand(strokes));
  }
}

function byId(id) {
  return document.getElementById(id);
}

function draw(parent, name, attributes) {
  // SVG elements must be created in this namespace, or the browser would not draw them.
  const element = document.createElementNS("http://www.w3.org/2000/svg", name);
  Object.entries(attributes).forEach(([key, value]) => element.setAttribute(key, value));
  return parent.appendChild(element);
}

// Plays one of the style sheet's animations from its start.
function animate(element, name) {
  element.classList.remove(name);
  // Measuring forces a layout between the two changes; without it the browser may merge them and
  // not restart the animation.
  element.getBoundingClientRect();
  element.classList.add(name);
}
