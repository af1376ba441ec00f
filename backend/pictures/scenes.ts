/** Flat scenes of the northern sky, 1000 by 1600. The horizon lies at 1080. */

const SKY =
  '<stop offset="0" stop-color="#0C1F3F"/><stop offset=".36" stop-color="#17408B"/><stop offset=".56" stop-color="#3F7FC4"/><stop offset=".74" stop-color="#FFB49A"/>';

const far = '#2A5CA6';
const middle = '#17408B';
const near = '#0C1F3F';

const hills = (colour: string, top: number) =>
  `<path fill="${colour}" d="M0 ${top + 60}C180 ${top - 20} 320 ${top + 90} 520 ${top + 20}S860 ${top - 30} 1000 ${top + 70}V1600H0z"/>`;

const towers = (colour: string, base: number, heights: number[]) =>
  heights
    .map((height, index) => {
      const width = 1000 / heights.length;
      return `<rect fill="${colour}" x="${index * width}" y="${base - height}" width="${width - 8}" height="${1600 - base + height}" rx="6"/>`;
    })
    .join('');

const sea = `<rect y="1080" width="1000" height="520" fill="#17408B"/>
  <path stroke="#E6F1FB" stroke-opacity=".35" stroke-width="6" stroke-linecap="round" d="M120 1170h180M520 1210h260M260 1290h120M640 1340h200M90 1410h240"/>`;

const palm = (x: number, size: number) => `<g transform="translate(${x} 1400) scale(${size})">
  <path fill="none" stroke="${near}" stroke-width="20" stroke-linecap="round" d="M0 0C10 -120 30 -220 70 -300"/>
  <path fill="${near}" d="M70 -300C0 -380 -90 -370 -140 -300C-70 -330 0 -320 70 -300C50 -400 -10 -440 -70 -440C10 -410 50 -360 70 -300C90 -400 160 -430 220 -410C150 -390 100 -350 70 -300C150 -340 220 -320 260 -250C190 -290 130 -300 70 -300z"/></g>`;

/** What stands before the sky, by the name of the picture. */
const SILHOUETTES: Record<string, string> = {
  beach: `${sea}<path fill="#FFB49A" d="M0 1450c260-70 560 10 1000-60v210H0z"/>${palm(160, 1)}${palm(800, 0.8)}`,
  pyramid: `${hills(far, 1000)}<path fill="${middle}" d="M180 1200h60v-50h50v-50h50v-50h50v-50h50v-45h120v45h50v50h50v50h50v50h50v50h60v400H180z"/>
    <path fill="${far}" d="M470 955h60v245h-60z"/>${hills(near, 1240)}`,
  skyline: `${towers(far, 1160, [160, 260, 200, 320, 240, 190, 280, 150, 230])}${towers(middle, 1240, [120, 200, 90, 250, 160, 210, 100])}${hills(near, 1300)}`,
  bridge: `${hills(far, 1020)}${sea}<g fill="none" stroke="#CF2640" stroke-width="16"><path d="M0 1160h1000M260 760v560M740 760v560"/>
    <path stroke-width="8" d="M0 1130C120 1080 210 960 260 780C360 1180 640 1180 740 780C790 960 880 1080 1000 1130"/></g>`,
  volcano: `<path fill="${far}" d="M60 1200 430 720q70-50 140 0l370 480z"/><path fill="#E6F1FB" d="m430 720q70-50 140 0l80 104-60-20-50 40-50-50-60 50-50-30z"/>${hills(middle, 1160)}${hills(near, 1300)}`,
  mountains: `<path fill="${far}" d="M0 1200 220 880l170 190 190-290 250 340 170-130v610H0z"/>${hills(middle, 1180)}${hills(near, 1320)}`,
  clouds: `<g fill="#E6F1FB" fill-opacity=".85"><path d="M120 1160a80 80 0 0 1 150-40a100 100 0 0 1 190 20a70 70 0 0 1 20 140H150a70 70 0 0 1-30-120zM560 1370a70 70 0 0 1 130-36a90 90 0 0 1 170 22a60 60 0 0 1 10 120H590a60 60 0 0 1-30-106z"/></g>`,
};

const plane = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) rotate(-14) scale(${size})"><path fill="#fff" d="M-260 10C-280-20-230-40-180-40H190c60 0 100 20 110 40s-40 36-100 36H-190c-40 0-60-14-70-26z"/>
  <path fill="#CF2640" d="M-250-10-300-120h60l90 84z"/><path fill="#DDE3EC" d="M20 10-110 150h60L130 14z"/></g>`;

export function scene(name: string, hasPlane = false): string | undefined {
  const silhouette = SILHOUETTES[name];
  if (!silhouette) return undefined;
  return `<defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1">${SKY}</linearGradient></defs>
    <rect width="1000" height="1600" fill="url(#sky)"/>
    <circle cx="700" cy="${name === 'clouds' ? 900 : 860}" r="90" fill="#FFE6DA"/>
    ${silhouette}${hasPlane ? plane(480, 520, 0.9) : ''}`;
}
