/** What a seat of a cabin looks like from the side. */
interface CabinStyle {
  seat: 'slim' | 'recliner' | 'bed';
  colour: string;
  shade: string;
  light: string;
}

const STYLES = {
  plus: { seat: 'slim', colour: '#0B6BBF', shade: '#17408B', light: '#CFE4F7' },
  altiva: { seat: 'recliner', colour: '#6B3FA0', shade: '#4B2A78', light: '#E6DBF3' },
  altivaLight: { seat: 'slim', colour: '#8E6BBF', shade: '#6B3FA0', light: '#EFE7F8' },
  altivaOne: { seat: 'bed', colour: '#4B2A78', shade: '#2E1A4E', light: '#E6DBF3' },
} satisfies Record<string, CabinStyle>;

const slimSeat = ({ colour, shade, light }: CabinStyle) => `
  <path fill="${shade}" d="M92 262h22l-8 92H84zM190 262h20l10 92h-22z"/>
  <path fill="${colour}" d="M14 44C10 20 26 4 48 4s36 12 40 34l30 196c2 18-8 30-26 30H76c-16 0-26-10-29-24z"/>
  <rect x="70" y="218" width="166" height="46" rx="23" fill="${colour}"/>
  <rect x="18" y="10" width="58" height="62" rx="22" fill="${light}" transform="rotate(-9 46 40)"/>
  <rect x="78" y="164" width="126" height="20" rx="10" fill="${shade}"/>`;

const recliner = ({ colour, shade, light }: CabinStyle) => `
  <path fill="${shade}" d="M104 290h120l12 64H92z"/>
  <path fill="${shade}" d="M-34 352V116C-34 34 6-20 58-20c34 0 44 26 34 60L62 352z"/>
  <path fill="${colour}" d="M6 70C-2 36 20 8 54 8c28 0 46 16 54 44l46 170c6 24-8 40-32 40H92c-18 0-28-8-33-26z"/>
  <rect x="84" y="222" width="204" height="66" rx="33" fill="${colour}"/>
  <rect x="256" y="236" width="150" height="44" rx="22" fill="${colour}" transform="rotate(38 268 258)"/>
  <rect x="14" y="14" width="76" height="78" rx="26" fill="${light}" transform="rotate(-14 52 52)"/>
  <path fill="${light}" d="M96 164h150a18 18 0 0 1 18 18v8H102z"/><path fill="${shade}" d="M102 190h162v36H112z"/>`;

const bed = ({ colour, shade, light }: CabinStyle) => `
  <path fill="${shade}" d="M-60 354V66C-60 4-20-30 40-30a30 30 0 0 1 30 30v354z"/>
  <path fill="${shade}" d="M40 282h520v72H40z"/>
  <rect x="40" y="222" width="524" height="68" rx="26" fill="${colour}"/>
  <rect x="56" y="166" width="124" height="64" rx="30" fill="#fff"/>
  <path fill="${light}" d="M200 190c90-30 230-16 344 4 20 4 26 20 26 40v30c0 16-10 26-26 26H200z"/>
  <path fill="#fff" d="M200 190c26-8 54-12 84-13v113h-84z"/>
  <path fill="${shade}" d="M610 354V100a32 32 0 0 1 64 0v254z"/><rect x="592" y="110" width="22" height="96" rx="8" fill="#0C1F3F"/>
  <circle cx="44" cy="40" r="13" fill="#FFE6DA"/>`;

const SEATS = {
  slim: { draw: slimSeat, places: [60, 345, 630] },
  recliner: { draw: recliner, places: [90, 520] },
  bed: { draw: bed, places: [140] },
};

const cabinWindow = (x: number) => `
  <rect x="${x - 12}" y="76" width="136" height="186" rx="66" fill="#fff"/>
  <rect x="${x}" y="88" width="112" height="162" rx="56" fill="url(#sky)"/>
  <path fill="#fff" fill-opacity=".5" d="M${x} 200q28-22 56-8t56-10v12q0 56-56 56t-56-50z"/>`;

/** A cabin at dusk, 900 by 600, with its seats before the windows. */
export function cabinScene(name: keyof typeof STYLES): string {
  const style = STYLES[name];
  const { draw, places } = SEATS[style.seat];
  return `<defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#17408B"/><stop offset=".55" stop-color="#3F7FC4"/><stop offset="1" stop-color="#FFB49A"/></linearGradient>
    <linearGradient id="wall" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#F4F6FA"/><stop offset="1" stop-color="#DCE6F2"/></linearGradient></defs>
    <rect width="900" height="600" fill="url(#wall)"/><path fill="#fff" d="M0 0h900v34q-450 26-900 0z"/>
    ${[-20, 190, 400, 610, 820].map(cabinWindow).join('')}
    <path fill="#0C1F3F" d="M0 540h900v60H0z"/><path fill="#17408B" d="M0 540h900v8H0z"/>
    ${places.map((x) => `<g transform="translate(${x} 190)">${draw(style)}</g>`).join('')}`;
}
