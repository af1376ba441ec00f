/*
 * Builds SVG pictures for extras as plain strings. Small helpers turn numbers and colours into
 * single elements, two larger ones assemble a suitcase and a tree from them, and a table of scenes
 * joins the results into one string per name. Those strings are made once, when the module loads,
 * and later text paints over earlier text, so the order of the additions is the order of depth. A
 * request looks up a scene by name and puts its content over a sky gradient on a canvas of 800 by
 * 240. The result has no svg root, so the caller has to supply one.
 */
import { entryOf } from '../jsonRecords';
import { frontSeats } from './cabins';

/**
 * The x and y are the centre, unlike box, which starts from its top left corner. Opacity touches
 * the fill alone and is full unless given.
 */
const circle = (x: number, y: number, radius: number, colour: string, opacity = 1) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}" fill-opacity="${opacity}"/>`;
/**
 * Only rx is written, since SVG uses the same value for ry when that is absent. The default radius
 * of 0 keeps corners square.
 */
const box = (x: number, y: number, width: number, height: number, colour: string, radius = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${colour}"/>`;
/**
 * SVG closes an open path when it fills it, so a path without a final z still gives a solid area.
 */
const shape = (colour: string, d: string) => `<path fill="${colour}" d="${d}"/>`;
/**
 * The fill is switched off because SVG would otherwise fill an open path with black. The round
 * caps reach half the width beyond both ends, so a line of width 6 is 3 units longer on each side.
 */
const line = (colour: string, width: number, d: string) =>
  `<path fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" d="${d}"/>`;

/** Stands on `floor`. */
const suitcase = (x: number, floor: number, width: number, height: number, colour: string) =>
  line('#0C1F3F', 7, `M${x + width * 0.32} ${floor - height}v-22h${width * 0.36}v22`) +
  box(x, floor - height, width, height - 6, colour, 14) +
  [0.28, 0.5, 0.72]
    .map((share) =>
      line(
        'rgba(255,255,255,.35)',
        5,
        `M${x + width * share} ${floor - height + 20}v${height - 48}`,
      ),
    )
    .join('') +
  [0.2, 0.8].map((share) => circle(x + width * share, floor - 4, 7, '#0C1F3F')).join('');

/**
 * Built upwards from the floor, with the parts as shares of size. At size 100 the trunk is 12 wide
 * and 40 tall, the upper crown runs from 150 down to 84 above the floor, and the lower one from
 * 120 down to 30. The crowns overlap each other and the top of the trunk, so no gap shows at any
 * size.
 */
const tree = (x: number, floor: number, size: number, colour: string) =>
  box(x - size * 0.06, floor - size * 0.4, size * 0.12, size * 0.4, '#5B4636', 3) +
  shape(colour, `M${x} ${floor - size * 1.5}l${size * 0.42} ${size * 0.66}h-${size * 0.84}z`) +
  shape(colour, `M${x} ${floor - size * 1.2}l${size * 0.52} ${size * 0.9}h-${size * 1.04}z`);

/**
 * One picture before it is put together: the two ends of the sky gradient and what is painted on
 * top of it.
 */
interface Scene {
  /** From top to bottom. */
  sky: [string, string];
  /**
   * SVG elements in the coordinates of the 800 by 240 canvas, joined from back to front.
   */
  content: string;
}

/**
 * The keys are the names that extraScene accepts. Within a scene the background boxes come first,
 * because a suitcase or figure added before them would be covered. In the bag scene, for example,
 * the belt starts at 180 and the suitcases stand at 182, so their wheels, which reach 3 below the
 * floor, overlap the belt. The two seat scenes take their content from frontSeats with the canvas
 * size passed in.
 */
const SCENES: Record<string, Scene> = {
  // Bags come round on the belt.
  bag: {
    sky: ['#17408B', '#7FB2E5'],
    content:
      box(0, 186, 800, 54, '#0C1F3F') +
      box(0, 180, 800, 14, '#5B6779') +
      suitcase(214, 182, 104, 104, '#CF2640') +
      suitcase(346, 182, 112, 124, '#F4F6FA') +
      suitcase(488, 182, 92, 88, '#FFB49A'),
  },
  // A locker above the seats stands open.
  carryon: {
    sky: ['#E6F1FB', '#B9D2EC'],
    content:
      shape('#fff', 'M120 20h560q30 0 36 30l26 120q4 24-20 24H78q-24 0-20-24L84 50q6-30 36-30z') +
      shape('#17305C', 'M150 52h500l20 116H130z') +
      suitcase(236, 168, 150, 84, '#0B6BBF') +
      suitcase(420, 168, 110, 76, '#CF2640') +
      box(70, 184, 660, 14, '#8FA6C4', 7),
  },
  seat: { sky: ['#CFE4F7', '#6FA7DC'], content: frontSeats('plus', 5, 800, 240) },
  altiva: { sky: ['#E9DDF6', '#9A78C8'], content: frontSeats('altiva', 3, 800, 240) },
  // The carpet leads to an open door.
  priority: {
    sky: ['#2A5CA3', '#FFB49A'],
    content:
      box(0, 200, 800, 40, '#0C1F3F') +
      shape('#fff', 'M800 30H470q-90 0-130 62-12 20 10 36 34 24 120 24h330z') +
      shape('#17408B', 'M384 70q24-20 60-24v24z') +
      box(520, 54, 52, 98, '#17305C', 12) +
      [620, 670, 720].map((x) => box(x, 72, 22, 32, '#3F7FC4', 11)).join('') +
      shape('#CF2640', 'M520 152h52l-130 66H210z') +
      [250, 350]
        .map((x) => box(x, 130, 8, 82, '#D9AE62', 4) + circle(x + 4, 128, 9, '#D9AE62'))
        .join('') +
      line('#D9AE62', 6, 'M254 140q50 44 100 0'),
  },
  // Rain falls beside the bag, not on it.
  shield: {
    sky: ['#0D5C63', '#63B5A6'],
    content:
      [90, 170, 250, 560, 640, 720]
        .map((x, index) => line('rgba(255,255,255,.5)', 5, `M${x} ${40 + (index % 3) * 34}l-14 36`))
        .join('') +
      box(0, 206, 800, 34, '#083B40') +
      suitcase(352, 206, 96, 92, '#FFB49A') +
      line('#F4F6FA', 8, 'M400 40v70') +
      shape(
        '#F4F6FA',
        'M268 110Q284 24 400 20t132 90q-22-16-44 0-22-16-44 0-22-16-44 0-22-16-44 0-22-16-44 0-22-16-44 0z',
      ) +
      shape('#CF2640', 'M356 110q6-70 44-90 38 20 44 90-22-16-44 0-22-16-44 0z'),
  },
  // Somebody waits at the desk.
  person: {
    sky: ['#F7E3D8', '#E9A88B'],
    content:
      box(0, 180, 800, 60, '#5B3A2E') +
      box(0, 172, 800, 14, '#7A5140') +
      shape('#D9AE62', 'M318 160q6-82 82-82t82 82z') +
      box(306, 158, 188, 14, '#0C1F3F', 7) +
      box(392, 62, 16, 18, '#0C1F3F', 6) +
      shape('rgba(255,255,255,.5)', 'M344 148q6-46 42-56-22 20-24 56z') +
      line('#CF2640', 6, 'M290 70l-20-16M400 44V20M510 70l20-16') +
      box(560, 92, 10, 82, '#0C1F3F') +
      shape('#FFF1EA', 'M524 96l18-46h46l18 46z'),
  },
  // A museum with a price tag.
  discounts: {
    sky: ['#3F7FC4', '#FFD9C9'],
    content:
      box(0, 204, 800, 36, '#B4652B') +
      shape('#F4F6FA', 'M236 92 400 26l164 66z') +
      box(248, 92, 304, 16, '#DDE3EC') +
      [266, 330, 394, 458, 514].map((x) => box(x, 108, 24, 82, '#F4F6FA', 4)).join('') +
      box(232, 190, 336, 16, '#DDE3EC') +
      `<g transform="rotate(-14 610 110)">${shape('#CF2640', 'M560 84h96l34 34-34 34h-96q-10 0-10-10V94q0-10 10-10z')}${circle(664, 118, 8, '#fff')}
      ${circle(582, 108, 8, '#fff')}${circle(618, 130, 8, '#fff')}${line('#fff', 6, 'M616 102l-32 34')}</g>`,
  },
  // Everything in one parcel.
  package: {
    sky: ['#6B3FA0', '#E9C9B6'],
    content:
      box(0, 204, 800, 36, '#2E1A4E') +
      box(304, 104, 192, 102, '#0B6BBF', 10) +
      box(290, 84, 220, 34, '#3F7FC4', 10) +
      box(384, 84, 32, 122, '#FFE6DA') +
      line('#FFE6DA', 12, 'M400 82q-64-6-62-36t62 36q64-6 62-36t-62 36') +
      [
        [220, 70],
        [580, 60],
        [640, 140],
        [170, 150],
      ]
        .map(([x, y]) => circle(x!, y!, 7, '#FFE6DA', 0.7))
        .join(''),
  },
  // On foot across the border.
  walk: {
    sky: ['#17408B', '#FFB49A'],
    content:
      circle(590, 120, 44, '#FFF1EA') +
      shape('#0F2A57', 'M0 190q120-50 260-10v60H0zM800 180q-130-40-260 0v60h260z') +
      box(60, 92, 680, 14, '#F4F6FA', 4) +
      box(60, 166, 680, 18, '#F4F6FA', 4) +
      Array.from({ length: 9 }, (_, place) =>
        line('#F4F6FA', 6, `M${70 + place * 74} 168l37-66 37 66`),
      ).join('') +
      [250, 330, 520]
        .map((x, place) => {
          // Coats are matched to walkers by position, so a further x needs a further colour here.
          // Without it the fill would be the text "undefined", and the exclamation mark keeps the
          // compiler from noticing.
          const coat = ['#CF2640', '#D9AE62', '#0B6BBF'][place]!;
          // The head ends at 133 and the body runs from 134 to 164, just above the deck at 166.
          // Both are centred on x: the body is 18 wide and starts 9 to the left.
          return circle(x, 124, 9, '#FFE6DA') + box(x - 9, 134, 18, 30, coat, 8);
        })
        .join(''),
  },
  leaf: {
    sky: ['#BFE3D2', '#FFF1DF'],
    content:
      circle(560, 74, 38, '#FFD08A') +
      shape('#4D9A72', 'M0 170q200-70 420-20t380-20v110H0z') +
      [
        [150, 190, 70],
        [220, 200, 92],
        [300, 196, 76],
        [380, 206, 100],
        [470, 202, 80],
        [560, 204, 94],
        [640, 194, 72],
      ]
        .map(([x, floor, size], place) =>
          tree(x!, floor!, size!, place % 2 ? '#12784A' : '#1E8F5C'),
        )
        .join('') +
      shape('#0B4E30', 'M0 212q220-30 420-4t380-8v40H0z'),
  },
};

/** What an extra is good for, in a wide strip that cards cut to their height: 800 by 240. */
export function extraScene(name: string): string | undefined {
  // A name without a scene ends in undefined, so callers must be ready for no picture.
  const scene = entryOf(SCENES, name);
  if (!scene) return undefined;
  // The first colour lies at the top edge and the second at the bottom.
  const [above, below] = scene.sky;
  // The first stop has no offset, which SVG reads as 0. The gradient id is fixed, so two of these
  // drawings inlined in one document would share an id, and the fill of both could come from one
  // gradient.
  return `<defs><linearGradient id="extra" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${above}"/><stop offset="1" stop-color="${below}"/></linearGradient></defs>
    <rect width="800" height="240" fill="url(#extra)"/>${scene.content}`;
}
