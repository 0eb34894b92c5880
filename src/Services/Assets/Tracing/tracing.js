// The tracing page: an album of characters, an easel, and the calls and messages shared with the game.

const TILE_COLOURS = ["#ffd9b0", "#c8ecc0", "#bfe6f5", "#e0d8fa", "#fbd3dc"];
const MESSAGE_GAP_MILLISECONDS = 80;

const easel = new Easel(celebrate);
/**
 * The first entry is the message now leaving; it stays in the queue until its gap has passed.
 */
const outgoing = [];
let visit = null;

// The game's three calls.

function TracingMainScreen(payload) {
  TracingRestart(payload);
  send("BrindleTracingPageLanded", {});
}

function TracingRestart(payload) {
  const sets = payload.GameData.filter((set) => payload.Subjects.includes(set.SubSubject));
  // Each restart makes a new visit, which also lets the player leave again. The sets keep the
  // order of GameData, and set is undefined when no subject matches.
  visit = { sets, set: sets[0], character: null, hasTraced: false, hasLeft: false, fromBalloon: payload.balloonClicked };
  document.documentElement.lang = payload.LangCode;
  byId("title").textContent = payload.Title;
  showAlbum(sets.find((set) => set.LastSubmitted) ?? sets[0]);
}

function ShowMascotAnim() {
  animate(byId("mascot"), "hop");
}

// A message is a navigation, and a second one would cancel the first, so they leave one at a time.
function send(path, values) {
  const query = Object.entries(values).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  outgoing.push(`brindlewebview://${path}${query.length > 0 ? "?" : ""}${query.join("&")}`);
  // A length of one means the queue was idle. Otherwise the running timer will reach this message.
  if (outgoing.length === 1) {
    sendFirst();
  }
}

function sendFirst() {
  location.href = outgoing[0];
  setTimeout(() => {
    // Removed only after the gap: a message sent meanwhile then finds a length of two and waits,
    // instead of cancelling this one.
    outgoing.shift();
    if (outgoing.length > 0) {
      sendFirst();
    }
  }, MESSAGE_GAP_MILLISECONDS);
}

function leave() {
  // A second tap on the way out sends nothing. The visit is still null if the game has not started
  // one, and leaving works then too.
  if (visit?.hasLeft) {
    return;
  }
  Sound.hush();
  easel.clear();
  // After the balloon the game is not waiting for a reward, and one would start it behind the home screen.
  const earnedReward = Boolean(visit?.hasTraced && !visit.fromBalloon);
  send("ExitFromWebView", { EventName: "Tracing_Exit", question_attempted: earnedReward });
  if (visit) {
    visit.hasLeft = true;
  }
}

function showAlbum(set) {
  // Must be set before the tabs are drawn, since drawTab compares against it to find the open one.
  visit.set = set;
  easel.clear();
  byId("stage").setAttribute("class", "album");
  byId("tabs").replaceChildren();
  byId("tiles").replaceChildren();
  visit.sets.forEach(drawTab);
  if (set) {
    drawTiles(set);
  }
}

function drawTab(set, index) {
  const tab = draw(byId("tabs"), "g", {
    class: `button tab ${set === visit.set ? "open" : ""}`,
    transform: `translate(${960 + index * 390} 116)`,
    "data-set": set.SubSubject,
  });
  draw(tab, "rect", { x: -180, y: -66, width: 360, height: set === visit.set ? 190 : 126, rx: 44 });
  // Centres a name of three signs: they land at -100, 0 and 100.
  [...set.SubSubject.toLowerCase()].forEach((sign, place) => drawThing(tab, `block-${sign}`, (place - 1) * 100, -3, 1.1));
  onTap(tab, () => showAlbum(set));
}

function drawTiles(set) {
  const characters = charactersOf(set);
  const [columns, pitch, top] = characters.length > 10 ? [7, 192, 322] : [5, 264, 470];
  characters.forEach((character, index) => {
    const row = Math.floor(index / columns);
    // Centres a short last row. With 26 characters in 7 columns it holds 5, so its first tile is
    // at 1155 - 2 * 192 = 771, while a full row starts at 579.
    const inRow = Math.min(columns, characters.length - row * columns);
    const x = 1155 + ((index % columns) - (inRow - 1) / 2) * pitch;
    const tile = draw(byId("tiles"), "g", {
      class: "button tile",
      transform: `translate(${x} ${top + row * pitch}) scale(${pitch / 192})`,
      "data-character": character,
    });
    const suggested = character === nextIn(set);
    // The pulse goes on an inner group, because an animated CSS transform would override the
    // transform attribute that places the tile.
    const face = draw(tile, "g", { class: suggested ? "pulse" : "" });
    const fill = suggested ? "#ffd45e" : TILE_COLOURS[index % TILE_COLOURS.length];
    draw(face, "rect", { x: -82, y: -82, width: 164, height: 164, rx: 38, fill });
    draw(face, "path", { class: "letter", d: GLYPHS[character].join(""), transform: "translate(0 -45) scale(.9)" });
    if (set.Played[character].count > 0) {
      drawThing(face, "star", 64, -64, 0.7);
    }
    onTap(tile, () => startTracing(character));
  });
}

function charactersOf(set) {
  // Object.keys lists whole-number keys first in ascending order, so digits come out sorted
  // whatever order the game sent.
  return Object.keys(set.Played).filter((character) => character in GLYPHS && !set.Played[character].locked);
}

function nextIn(set) {
  const characters = charactersOf(set);
  // Wraps from the last character to the first. If the last submitted one is missing or locked,
  // indexOf gives -1 and the first is suggested.
  return characters[(characters.indexOf(set.LastSubmitted) + 1) % characters.length];
}

function startTracing(character) {
  visit.character = character;
  byId("stage").setAttribute("class", "tracing");
  easel.show(character);
  Sound.say(visit.set.Played[character].mainAudioClip);
  send("SendAnalytics", { EventName: "Tracing_Started", sub_subject: visit.set.SubSubject, character });
}

/**
 * The easel calls this after the last stroke. It updates the count and LastSubmitted in the page's
 * own data, so the album's star and the next suggestion are right without waiting for the game.
 */
function celebrate() {
  const { set, character } = visit;
  const entry = set.Played[character];
  entry.count++;
  set.LastSubmitted = character;
  visit.hasTraced = true;
  send("CallBrindleAPI", { subject: set.Subject, sub_subject: set.SubSubject, character });

  byId("stage").setAttribute("class", "done");
  // "7" gives 7 things. A letter is not a number and gives 1, and so does "0".
  drawPrize(entry, Number(character) || 1);
  ShowMascotAnim();
  Sound.cheer();
  Sound.say(entry.letterObjClip);
}

// A letter brings a thing that begins with it; a digit brings that many things.
function drawPrize(entry, count) {
  const prize = byId("prize");
  prize.replaceChildren();
  draw(prize, "rect", { class: "card", x: 1480, y: 230, width: 410, height: 530, rx: 56 });
  // Lays the things out in a near-square grid: 7 make rows of 3, 3 and 1, with the last one
  // centred. The pitch shrinks as columns are added, so the grid keeps within 350 units.
  const columns = Math.ceil(Math.sqrt(count));
  const rows = Math.ceil(count / columns);
  const pitch = 350 / columns;
  for (let index = 0; index < count; index++) {
    const row = Math.floor(index / columns);
    const inRow = Math.min(columns, count - row * columns);
    const x = 1685 + ((index % columns) - (inRow - 1) / 2) * pitch;
    const thing = drawThing(prize, entry.imageName, x, 440 + (row - (rows - 1) / 2) * pitch, pitch / 110);
    thing.classList.add("pop");
    thing.style.animationDelay = `${index * 0.15}s`;
  }
  const size = entry.objectName.length > 10 ? 44 : 62;
  draw(prize, "text", { x: 1685, y: 706, "font-size": size }).textContent = entry.objectName;
}

function drawThing(parent, name, x, y, scale) {
  // The outer group holds the place and scale, so the caller can animate the returned element
  // without moving it from its spot.
  const place = draw(parent, "g", { transform: `translate(${x} ${y}) scale(${scale})` });
  // Scaling enlarges the outline too, so above a scale of 2 it is thinned to stay 6 units wide on
  // the page.
  return draw(place, "use", { href: `/media/things.svg#${encodeURIComponent(name)}`, "stroke-width": Math.min(3, 6 / scale) });
}

// On the press, not the click: a small finger often slides off before it lifts.
function onTap(element, action) {
  element.addEventListener("pointerdown", (event) => {
    // Keeps the press from reaching the easel's listener on the window.
    event.stopPropagation();
    Sound.chime(2);
    action();
  });
}

onTap(byId("exit"), leave);
onTap(byId("finish"), leave);
onTap(byId("back"), () => showAlbum(visit.set));
// LastSubmitted moves on only in celebrate, so before the character is finished this may start the
// same one again.
onTap(byId("next"), () => startTracing(nextIn(visit.set)));
onTap(byId("mascot"), ShowMascotAnim);
onTap(byId("help"), () => send("PlayGrownUpPrompt", { EventName: "Tracing_Help" }));
// A long press can open the context menu, which would interrupt tracing.
addEventListener("contextmenu", (event) => event.preventDefault());
