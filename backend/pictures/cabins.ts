/** A row of seats as one sees it on the way to it. */
interface CabinStyle {
  colour: string;
  shade: string;
  /** Of the headrests. */
  light: string;
  /** How many seats the row has, and which of them nobody gets. */
  seats: number;
  free?: number;
  /** The seats are made up as beds. */
  isBed?: boolean;
}

const STYLES = {
  plus: { colour: '#0B6BBF', shade: '#17408B', light: '#CFE4F7', seats: 3 },
  altiva: { colour: '#6B3FA0', shade: '#4B2A78', light: '#E6DBF3', seats: 2 },
  altivaLight: { colour: '#8E6BBF', shade: '#6B3FA0', light: '#EFE7F8', seats: 3, free: 1 },
  altivaOne: { colour: '#5A3490', shade: '#3B2063', light: '#E6DBF3', seats: 1, isBed: true },
} satisfies Record<string, CabinStyle>;

/** From the front, 300 wide and 560 high: the back with its cushions, the headrest with its wings, the arms. */
const seat = ({ colour, shade, light }: CabinStyle) => `
  <path fill="${shade}" d="M34 470V130C34 52 76 14 150 14s116 38 116 116v340z"/>
  <path fill="${colour}" d="M50 470V136c0-66 36-104 100-104s100 38 100 104v334z"/>
  <path fill="${shade}" fill-opacity=".35" d="M50 470V220q34 22 34 70v180zM250 470V220q-34 22-34 70v180z"/>
  <path fill="none" stroke="${shade}" stroke-opacity=".5" stroke-width="4" stroke-linecap="round" d="M96 270h108M96 340h108"/>
  <path fill="${shade}" d="M58 98q0-36 30-36h124q30 0 30 36v42q0 34-30 34H88q-30 0-30-34z"/>
  <rect x="78" y="56" width="144" height="112" rx="26" fill="${light}"/>
  <path fill="#fff" fill-opacity=".75" d="M96 56h108v64q0 14-14 14h-80q-14 0-14-14z"/>
  <rect x="40" y="410" width="220" height="92" rx="36" fill="${colour}"/>
  <path fill="${shade}" d="M40 474h220v26q0 30-30 30H70q-30 0-30-30z"/>
  ${[-4, 250].map((x) => `<rect x="${x}" y="350" width="54" height="190" rx="24" fill="${shade}"/><rect x="${x}" y="350" width="54" height="34" rx="17" fill="${light}"/>`).join('')}`;

/** A place that stays free has a table in its middle. */
const table = `<rect x="62" y="384" width="176" height="22" rx="11" fill="#fff"/><path fill="#C4CFDE" d="M70 406h160v8H70z"/>
  <path fill="#E6F1FB" d="M118 336h34l-5 48h-24z"/><path fill="#FFB49A" d="m120 356 30 0-3 28h-24z"/><rect x="172" y="368" width="42" height="16" rx="5" fill="#DDE3EC"/>`;

/** The seat turned into a bed, with its walls, a lamp and a pillow. */
const bed = ({ colour, shade, light }: CabinStyle) => `
  <path fill="${shade}" d="M-130 560V150C-130 40-60 0 150 0s280 40 280 150v410z"/>
  <path fill="${colour}" d="M-92 560V160C-92 70-30 40 150 40s242 30 242 120v400z"/>
  <circle cx="330" cy="140" r="44" fill="#FFE6DA" fill-opacity=".35"/><circle cx="330" cy="140" r="18" fill="#FFE6DA"/>
  <path fill="${light}" d="M10 200h280l70 360H-60z"/>
  <rect x="40" y="150" width="220" height="104" rx="44" fill="#fff"/><path fill="none" stroke="#C4CFDE" stroke-width="5" stroke-linecap="round" d="M74 226q76 20 152 0"/>
  <path fill="#fff" d="M0 312q150-44 300 0l12 58q-162-44-324 0z"/>
  <path fill="${shade}" fill-opacity=".85" d="M-12 370q162-44 324 0l48 190H-60z"/>
  <path fill="none" stroke="${light}" stroke-opacity=".4" stroke-width="5" stroke-linecap="round" d="M60 400 30 540M240 400l30 140"/>`;

/** A round window in the wall at one side, nearer ones larger. */
const cabinWindow = (x: number, y: number, size: number) => `
  <g transform="translate(${x} ${y}) scale(${size})"><rect x="-34" y="-66" width="68" height="132" rx="34" fill="#fff"/>
  <rect x="-26" y="-56" width="52" height="112" rx="26" fill="url(#sky)"/><path fill="#fff" fill-opacity=".5" d="M-26 18q14-14 28-4t24-5v21q0 26-26 26t-26-26z"/></g>`;

/** A row of seats from edge to edge, for a strip without a cabin around them. */
export function frontSeats(
  name: keyof typeof STYLES,
  count: number,
  width: number,
  height: number,
): string {
  const scale = (height * 1.25) / 560;
  const step = width / count;
  return Array.from({ length: count }, (_, place) => {
    const x = step * (place + 0.5) - 150 * scale;
    return `<g transform="translate(${x} ${height * 0.1}) scale(${scale})">${seat(STYLES[name])}</g>`;
  }).join('');
}

interface Shape {
  width: number;
  height: number;
}

/** A cabin as one enters it: windows and lockers along both walls, rows that grow, and in front the seats on offer. */
export function cabinScene(name: keyof typeof STYLES, { width, height }: Shape): string {
  const style: CabinStyle = STYLES[name];
  const middle = width / 2;
  const isTall = height > width;
  const floor = height * (isTall ? 0.6 : 0.86);
  const far = height * (isTall ? 0.2 : 0.3);
  // Phones cut a tall one at both sides.
  const share = style.isBed ? 0.42 : isTall ? 0.72 : 0.94;
  const largest = (width * share) / (style.seats * 300);
  const size = Math.min(largest, (floor * 0.72) / 560);
  const row = (scale: number, base: number, opacity: number) =>
    Array.from({ length: style.seats }, (_, place) => {
      const x = middle + (place - style.seats / 2) * 300 * scale;
      const drawn = style.isBed ? bed(style) : seat(style) + (place === style.free ? table : '');
      return `<g opacity="${opacity}" transform="translate(${x} ${base - 540 * scale}) scale(${scale})">${drawn}</g>`;
    }).join('');
  const side = (mirror: 1 | -1) => {
    const at = (share: number) => middle + mirror * width * share;
    const locker = (share: number) =>
      `M${at(share)} ${far * (2.1 - share * 3.6)}V${far * (1.12 + share * 0.36)}`;
    return `<path fill="#DCE6F2" d="M${at(0.5)} ${far}V${floor}L${at(0.2)} ${floor * 0.8}V${far}z"/>
      <path fill="#EDF2F8" d="M${at(0.5)} ${far * 0.3}V${far * 1.3}L${at(0.2)} ${far * 1.19}V${far * 0.94}z"/>
      <path fill="#B9C7DA" d="M${at(0.5)} ${far * 1.3}v14L${at(0.2)} ${far * 1.21}v-6z"/>
      <path fill="none" stroke="#C9D7E8" stroke-width="4" d="M${at(0.5)} ${far * 0.3}L${at(0.2)} ${far * 0.94}${locker(0.38)}${locker(0.28)}"/>
      ${cabinWindow(at(0.43), floor * 0.58, width / 640)}${cabinWindow(at(0.31), floor * 0.55, width / 1000)}`;
  };
  return `<defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#17408B"/><stop offset=".55" stop-color="#3F7FC4"/><stop offset="1" stop-color="#FFB49A"/></linearGradient>
    <linearGradient id="wall" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#fff"/><stop offset="1" stop-color="#C9D7E8"/></linearGradient>
    <linearGradient id="floor" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#17305C"/><stop offset="1" stop-color="#0A1A36"/></linearGradient></defs>
    <rect width="${width}" height="${height}" fill="url(#wall)"/>${side(-1)}${side(1)}
    <path fill="url(#floor)" d="M0 ${floor}L${width * 0.3} ${floor * 0.8}H${width * 0.7}L${width} ${floor}V${height}H0z"/>
    ${style.isBed ? '' : row(size * 0.56, floor * 0.84, 0.5)}${row(size, floor * 1.06, 1)}`;
}
