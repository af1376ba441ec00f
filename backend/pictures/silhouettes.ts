/**
 * What stands on the horizon of each scene: 1000 wide, on ground at 960. A phone and a banner both show
 * the middle, so the subject stays between 200 and 800 from the left.
 */

const far = '#2F66B3';
/**
 * Shades darken as things come nearer. The next one, between, is a little lighter than middle, so
 * that touching parts of one building, such as the steps of the pyramid, stay distinct.
 */
const middle = '#17408B';
const between = '#1D4A98';
const near = '#0F2A57';
const light = '#FFD9C7';
const red = '#CF2640';
const snow = '#E6F1FB';

const box = (x: number, y: number, width: number, height: number, fill: string, radius = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
const shape = (d: string, fill: string) => `<path fill="${fill}" d="${d}"/>`;
const lines = (width: number, d: string, colour: string) =>
  `<path fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" d="${d}"/>`;
/**
 * Calls draw with 0 up to count - 1 and joins the results. A count of 0 gives an empty string.
 */
const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/**
 * Maps x to 1000 - x and keeps the original too, so a box from 330 to 420 appears again from 580
 * to 670. Pass one half alone: whatever crosses the middle is painted twice.
 */
const mirror = (content: string) =>
  `${content}<g transform="matrix(-1 0 0 1 1000 0)">${content}</g>`;
/** Keeps tall buildings whole in a banner. */
const lower = (scale: number, content: string) =>
  `<g transform="translate(500 960) scale(${scale}) translate(-500 -960)">${content}</g>`;

/**
 * The top is a rough level, not the highest point, as the curve swings around it. The shape goes
 * down to 1000 so that the ground, which starts higher, covers its lower edge.
 */
const hills = (fill: string, top: number) =>
  shape(
    `M0 ${top + 50}C170 ${top - 30} 330 ${top + 70} 520 ${top + 10}S840 ${top - 40} 1000 ${top + 50}V1000H0z`,
    fill,
  );

/** It glitters in the middle only: names of cities stand at the sides. */
const sea =
  box(0, 870, 1000, 160, '#1B4E9C') +
  lines(7, 'M640 890h120M600 915h70M690 938h90', light) +
  `<g opacity=".35">${lines(5, 'M460 905h80M330 930h110', snow)}</g>`;

/** Buildings by left side, width and height, with some windows lit. */
const city = (fill: string, towers: string) =>
  towers
    .split(', ')
    .map((tower, index) => {
      // The text must keep its exact form, a comma and a space between towers and single spaces
      // between numbers. "150 90 230" gives x 150, width 90 and height 230.
      const [x, width, height] = tower.split(' ').map(Number) as [number, number, number];
      // Remainders choose the lit windows, so the pattern looks irregular but is the same on each
      // run. The first tower at height 230 has 3 rows, and only row 0 passes, with a window at
      // 162, 734, which is 24 below the roof. Windows reach up to 54 from the left side, so a
      // narrower tower would not contain them. Below a height of 60 there are none.
      const windows = times(Math.floor(height / 60), (row) =>
        (row * 7 + index * 3) % 4 === 0
          ? box(x + 12 + ((row * 5 + index) % 3) * 16, 964 - height + row * 52, 10, 16, light)
          : '',
      );
      // The extra 60 brings the foot to 1000 whatever the height, deep enough for the ground to
      // cover it.
      return box(x, 940 - height, width, height + 60, fill, 4) + windows;
    })
    .join('');

/**
 * The foot of the trunk is the origin and its top is at 70, -320, where the leaves begin. With
 * size 0.9 at 270, 980 the crown therefore starts at 333, 692.
 */
const palm = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${lines(20, 'M0 0C6-120 24-230 70-320', near)}${shape(
    'M70-320C0-400-90-390-150-310-80-345 0-340 70-320 50-420-10-465-80-460 10-425 50-375 70-320 90-420 170-455 235-425 155-405 100-370 70-320 155-365 230-340 275-262 195-305 130-320 70-320z',
    near,
  )}</g>`;

/**
 * The y is the foot, and the height covers just the straight sides. The half circle adds half the
 * width: a foot at 980, height 110 and width 80 put the top at 830.
 */
const arch = (x: number, y: number, width: number, height: number, fill: string) =>
  shape(`M${x} ${y}v${-height}a${width / 2} ${width / 2} 0 0 1 ${width} 0v${height}z`, fill);

/**
 * A step moves in by 32 and loses 64 in width, so it stays centred on 500. Steps rise by 44 but
 * are 90 tall, so they overlap without gaps. The last starts at 636, and the temple, ending at
 * 648, sits on it. The stairs come last, in front of the steps.
 */
const pyramid =
  times(7, (step) =>
    box(250 + step * 32, 900 - step * 44, 500 - step * 64, 90, step % 2 ? middle : between),
  ) +
  box(446, 592, 108, 56, between) +
  box(486, 606, 28, 42, light) +
  shape('M462 648h76l34 330H428z', far);

/**
 * Only one wing is drawn and mirrored, which works because the body stands on the axis at 500. Its
 * lower edge at 452 meets the top of the column that SILHOUETTES places under it.
 */
const angel =
  shape('M500 330c14 0 16 22 10 34l14 88h-48l14-88c-6-12-4-34 10-34z', light) +
  mirror(shape('M490 372c-50-50-84-46-104-32 26 6 60 40 100 60z', light));

const canalHouse = (index: number) => {
  // Houses are 92 wide at a distance of 100, and their tops repeat 720, 686, 652.
  const [x, top] = [200 + index * 100, 720 - (index % 3) * 34];
  const isStepped = index % 2 === 0;
  // The stepped outline goes up the right side and down the left. Its horizontal parts, 20, 18,
  // 16, 18 and 20, must add up to 92, and the closing z draws the last drop of 26.
  const gable = isStepped
    ? `M${x} ${top}h92v-26h-20v-26h-18v-24h-16v24h-18v26h-20z`
    : `M${x} ${top}h92l-46-70z`;
  const fill = isStepped ? between : middle;
  // Two columns and two rows: pane 3 is on the right of the lower row. Heights do not depend on
  // the roof, so windows line up along the street and end at 868, just above the water at 870.
  const windows = times(4, (pane) =>
    box(x + 22 + (pane % 2) * 32, 770 + (pane >> 1) * 66, 16, 32, (pane + index) % 3 ? far : light),
  );
  // The shortest reach is 652 + 260 = 912, still below the water's edge, so the sea must be
  // painted after the houses to hide their feet.
  return box(x, top, 92, 260, fill) + shape(gable, fill) + windows;
};

/**
 * Floors are centred on 356 and 96 apart. The flat top of the roof shrinks by 44 a floor, from 132
 * to 0 at floor 3, so a fifth floor would get a negative width and cross itself.
 */
const pagodaFloor = (floor: number) =>
  shape(
    `M${210 + floor * 22} ${900 - floor * 96}q60-10 80-44h${132 - floor * 44}q20 34 80 44z`,
    red,
  ) + box(290 + floor * 12, 898 - floor * 96, 132 - floor * 24, 70, near);

/**
 * The face and hands come after the boxes, or the upper box would cover them.
 */
const clockTower =
  box(450, 560, 100, 420, between) +
  box(438, 540, 124, 110, between, 4) +
  shape('M440 540h120l-60-130z', middle) +
  `<circle cx="500" cy="596" r="38" fill="${light}"/>${lines(6, 'M500 596v-24M500 596l16 10', near)}`;

/**
 * The hangers end at 840, the height of the deck, and start near the curve of the main cable.
 * Moving the deck or the cable means recalculating them.
 */
const suspensionBridge =
  lines(
    16,
    'M0 840h1000M300 980V520M700 980V520M284 620h32M684 620h32M284 740h32M684 740h32',
    red,
  ) +
  lines(8, 'M0 790C120 750 220 650 300 530 400 860 600 860 700 530 780 650 880 750 1000 790', red) +
  lines(
    4,
    'M360 690v150M420 765v75M500 782v58M580 765v75M640 690v150M220 645v195M780 645v195',
    red,
  );

/**
 * The keys are the names that scene accepts. Entries run from far to near, and sea follows
 * whatever stands in water, except where rocks, palms or a tower rise in front of it. Parts inside
 * lower shrink towards 500, 960: at 0.74 the angel's head moves from 330 to about 494, while the
 * foot stays at the horizon.
 */
export const SILHOUETTES: Record<string, string> = {
  beach: sea + palm(270, 980, 0.9) + palm(720, 990, 0.76),
  pyramid: hills(far, 830) + lower(0.92, pyramid),
  skyline:
    city(far, '150 90 230, 250 70 320, 340 100 190, 560 80 360, 660 90 250, 770 80 300') +
    city(middle, '200 90 170, 420 110 300, 540 90 210, 700 100 180'),
  column:
    city(far, '150 90 200, 250 110 280, 640 100 250, 760 90 180') +
    lower(
      0.74,
      box(420, 890, 160, 110, middle) +
        box(450, 850, 100, 50, middle) +
        box(478, 470, 44, 390, middle) +
        box(462, 452, 76, 24, middle, 6) +
        angel,
    ),
  cathedral:
    hills(far, 850) +
    lower(
      0.86,
      mirror(
        box(330, 640, 90, 340, middle) +
          shape('M322 640h106L375 430z', light) +
          box(360, 690, 30, 60, light, 15),
      ) +
        box(410, 720, 180, 260, middle) +
        shape('M410 720a90 90 0 0 1 180 0z', far) +
        arch(460, 980, 80, 110, light),
    ),
  bay:
    hills(far, 770) +
    hills(middle, 830) +
    sea +
    box(446, 760, 108, 220, near) +
    shape('M470 764h60l-10-56h-40z', near) +
    shape('M466 712c-6-44 74-44 68 0l-12-16-8 14-14-18-14 18-8-14z', light),
  rocks:
    sea +
    shape(
      'M250 940 300 800l60-110 70-30 50 40 30 70 40 170h-70l-20-100a50 50 0 0 0-96 0l-14 100z',
      middle,
    ) +
    shape('M620 940l40-130 50-60 60 90 40 100z', near),
  desert:
    hills(far, 850) +
    hills(middle, 890) +
    lines(44, 'M500 980V620M500 820H400V710M500 760h100V660', near) +
    lines(30, 'M250 980V780M250 890h-60v-60M770 980V800M770 890h60v-40', near),
  gate:
    city(far, '140 90 180, 760 100 210') +
    box(250, 700, 500, 290, middle) +
    box(380, 630, 240, 360, between) +
    shape('M380 630h240l-40-50H420z', between) +
    arch(430, 980, 140, 170, light) +
    mirror(arch(275, 980, 80, 120, far)) +
    box(240, 690, 520, 16, light),
  bridge: hills(far, 820) + sea + suspensionBridge,
  volcano:
    shape('M110 960 430 580q70-44 140 0l320 380z', far) +
    shape('m430 580q70-44 140 0l70 83-56-18-40 36-44-44-52 44-44-30-44 12z', snow) +
    hills(middle, 880),
  pagoda:
    shape('M180 960 520 600q60-36 120 0l330 360z', far) +
    shape('m520 600q60-36 120 0l66 72-50-14-36 30-40-38-46 38-40-24-40 8z', snow) +
    times(4, pagodaFloor) +
    box(352, 500, 8, 80, near),
  mountains:
    shape('M0 960 230 790l130 110 170-230 190 260 150-120 130 130v60z', far) +
    shape('m530 670 51 70-28-12-24 24-26-26-25 14z', snow) +
    hills(middle, 890),
  empire: lower(
    0.82,
    city(far, '140 90 300, 240 80 220, 330 90 380, 600 90 420, 700 80 260, 790 90 330') +
      box(440, 620, 120, 380, middle) +
      box(460, 540, 80, 90, middle) +
      box(480, 490, 40, 60, middle) +
      box(496, 390, 8, 110, middle) +
      city(middle, '210 90 200, 650 100 220'),
  ),
  lattice:
    city(far, '150 110 130, 270 90 160, 650 110 150, 770 90 120') +
    lower(
      0.84,
      shape('M492 380h16l14 190 34 190 74 220H520a70 70 0 0 0-40 0h-110l74-220 34-190z', middle) +
        shape('M446 770h108l-10-50h-88zM470 600h60l-5-34h-50z', light) +
        shape('M440 980c10-100 110-100 120 0z', far),
    ),
  canal: times(6, canalHouse) + sea,
  clock:
    city(far, '150 80 150, 240 90 190, 620 100 170, 730 100 140') +
    box(220, 830, 560, 160, middle) +
    lower(0.86, clockTower),
  arena:
    hills(far, 850) +
    shape('M230 980V700c60-60 480-60 540 0l-60 40v80l60 60v100z', middle) +
    times(6, (index) => arch(262 + index * 64, 800, 44, 34, light)) +
    times(6, (index) => arch(262 + index * 64, 900, 44, 40, far)),
  clouds: `<g fill="${snow}" fill-opacity=".9"><path d="M130 900a74 74 0 0 1 140-38 96 96 0 0 1 180 18 68 68 0 0 1 14 134H160a66 66 0 0 1-30-114z"/><path fill-opacity=".7" d="M560 820a60 60 0 0 1 112-30 78 78 0 0 1 148 16 54 54 0 0 1 12 106H586a54 54 0 0 1-26-92z"/></g>`,
};
