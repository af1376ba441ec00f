/** Layers of the first pages that a new traveller sees: 700 by 700, without a ground of their own. */

const text = (
  x: number,
  y: number,
  size: number,
  words: string,
  colour = '#0C1F3F',
  weight = 400,
) =>
  `<text x="${x}" y="${y}" font-family="Inter" font-size="${size}" font-weight="${weight}" fill="${colour}">${words}</text>`;
/**
 * The radius comes before the fill here and is required.
 */
const box = (x: number, y: number, width: number, height: number, radius: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;

/** A phone with the sky on its screen. */
const phone = (content: string) =>
  `<defs><linearGradient id="screen" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#0C1F3F"/><stop offset=".55" stop-color="#17408B"/><stop offset="1" stop-color="#6E9BD2"/></linearGradient></defs>
  ${box(186, 30, 328, 650, 54, '#081630')}${box(198, 42, 304, 626, 44, 'url(#screen)')}${box(306, 58, 88, 22, 11, '#081630')}${content}`;

/**
 * The y is the baseline of both codes. The dotted arc starts 8 above it and bows up a further 9 at
 * its middle, half the height of its control point. Short dashes with round caps look like dots.
 */
const route = (y: number) =>
  `${text(236, y, 44, 'MEX', '#0C1F3F', 300)}${text(382, y, 44, 'CUN', '#0C1F3F', 300)}
  <path fill="none" stroke="#0B6BBF" stroke-width="3" stroke-linecap="round" stroke-dasharray="2 9" d="M340 ${y - 8}q18-18 36 0"/>`;

/**
 * The content is painted after the phone, whose screen spans 198 to 502 across and 42 to 668 down.
 * The white cards start at 216 and are 268 wide, which leaves 18 free on both sides.
 */
const tripPhone = phone(`${text(226, 150, 22, 'norvane', '#fff', 600)}
  ${box(216, 180, 268, 300, 24, '#fff')}${box(236, 202, 84, 30, 15, '#E3F3EA')}<circle cx="254" cy="217" r="6" fill="#12784A"/>${box(268, 212, 38, 10, 5, '#12784A')}
  ${route(286)}<path stroke="#DDE3EC" stroke-width="2" d="M236 312h228"/>
  ${text(236, 362, 30, '07:25', '#0C1F3F', 500)}${text(344, 362, 30, '64', '#0C1F3F', 500)}${text(404, 362, 30, '12A', '#0C1F3F', 500)}
  ${box(236, 400, 228, 56, 28, '#CF2640')}<path fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-linejoin="round" d="m336 428 10 10 20-20"/>
  ${box(216, 500, 268, 76, 24, '#fff')}${box(236, 520, 36, 36, 12, '#E6F1FB')}${box(288, 522, 120, 12, 6, '#C4CCD9')}${box(288, 544, 80, 10, 5, '#DDE3EC')}`);

/**
 * Drawn around its own origin, then placed. SVG applies the list from right to left, so the plane
 * is shrunk to about half, turned nose up and only then moved to 500, 72. In another order the
 * move would be scaled or turned too.
 */
const tripPlane = `<g transform="translate(500 72) rotate(-14) scale(.52)">
  <path fill="#C4CFDE" d="M30-6 128-96h34L112 0z"/>
  <path fill="#fff" d="M-262-8c-10-22 20-32 62-32H176c62 0 112 18 128 40 4 8-2 14-14 18-34 12-76 18-126 18H-150c-50 0-96-14-112-44z"/>
  <path fill="#CF2640" d="M-252-14-318-128h58l92 90z"/><path fill="#DDE3EC" d="M52 12-96 128h56L136 16z"/>
  <path fill="#17408B" d="M238-20h36l20 14h-46z"/><path stroke="#3F7FC4" stroke-width="9" stroke-linecap="round" stroke-dasharray="1 21" d="M-140-16H200"/></g>`;

/**
 * The darker box, 4 lower and painted first, shows as a shadow under the white one. Icons use the
 * note's own coordinates and should be centred on 140, 56, the middle of the tinted square. The
 * words have the space from 200 to 470, where the grey bar begins.
 */
const note = (y: number, colour: string, tint: string, icon: string, words: string) =>
  `<g transform="translate(0 ${y})">${box(84, 4, 532, 112, 28, '#08163033')}${box(84, 0, 532, 112, 28, '#fff')}${box(106, 22, 68, 68, 20, tint)}
  <g fill="none" stroke="${colour}" stroke-width="6" stroke-linecap="round" stroke-linejoin="round">${icon}</g>${text(200, 72, 46, words, '#0C1F3F', 500)}${box(470, 48, 116, 14, 7, '#DDE3EC')}</g>`;

/**
 * The notes are 140 apart and 116 tall with their shadow, so 24 stays free between them.
 */
const liveNotes =
  note(
    180,
    '#0B6BBF',
    '#E6F1FB',
    '<path d="M124 80V32h26v48M150 80h8M116 80h8M142 56v2"/>',
    '52 → 64',
  ) +
  note(
    320,
    '#12784A',
    '#E3F3EA',
    '<circle cx="140" cy="56" r="20"/><path d="M140 44v12l8 6"/>',
    '07:25',
  ) +
  note(460, '#CF2640', '#FBE7EA', '<path d="M126 32v26h24l8 22M126 58h-8M150 58V46"/>', '12A');

/**
 * The last translate moves the middle of the 500 by 316 card to the origin, so it turns about its
 * centre, and the first puts that centre at 350, 350, the middle of the layer. The gradient id is
 * the same for any card, so a layer can hold one card, or a second would compete for the same
 * colours.
 */
const card = (turn: number, from: string, to: string, words = '') =>
  `<defs><linearGradient id="face" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>
  <g transform="translate(350 350) rotate(${turn}) translate(-250 -158)">${box(0, 8, 500, 316, 30, '#08163040')}${box(0, 0, 500, 316, 30, 'url(#face)')}
  <path fill="#fff" fill-opacity=".12" d="M0 230C140 150 320 310 500 180V286a30 30 0 0 1-30 30H30a30 30 0 0 1-30-30z"/>${text(34, 66, 34, 'norvane', '#fff', 600)}${text(34, 276, 28, words, '#fff', 500)}</g>`;

/**
 * The size is a factor, not a radius: the star is 40 wide at 1, so 1.5 makes it 60 wide.
 */
const star = (x: number, y: number, size: number) =>
  `<path transform="translate(${x} ${y}) scale(${size})" fill="#FFD9C7" d="m0-20 6 13 14 2-10 10 2 14-12-7-12 7 2-14-10-10 14-2z"/>`;

/**
 * Layers meant to lie on top of each other share a prefix and the same 700 by 700 space. The
 * values are fragments without an svg root. The live phone shows just the name, as the notes,
 * wider than the phone, go over its screen.
 */
export const ONBOARDING_LAYERS: Record<string, string> = {
  'onboarding-trips-phone': tripPhone,
  'onboarding-trips-plane': tripPlane,
  'onboarding-live-phone': phone(text(226, 150, 22, 'norvane', '#fff', 600)),
  'onboarding-live-notes': liveNotes,
  'onboarding-club-back': card(-14, '#8A6A1F', '#C9A54A'),
  'onboarding-club-front':
    card(6, '#17408B', '#3F7FC4', 'Rewards') +
    star(580, 130, 2) +
    star(130, 560, 1.5) +
    star(610, 520, 1.1),
};
