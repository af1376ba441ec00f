/*
 * Paints a tall evening landscape around a silhouette chosen by name. The sky, stars, sun and
 * ground are the same for the scenes, and only the silhouette and an optional plane differ. The
 * clouds are the exception: they have no ground and fade into darkness instead. The result is a
 * fragment without an svg root.
 */
import { entryOf } from '../jsonRecords';
import { SILHOUETTES } from './silhouettes';

/**
 * The last stop is at .58, about 928 of 1600, so the warm colour is reached just above the horizon
 * and continues below it.
 */
const SKY =
  '<stop offset="0" stop-color="#0A1A36"/><stop offset=".3" stop-color="#17408B"/><stop offset=".47" stop-color="#3F7FC4"/><stop offset=".58" stop-color="#FFB49A"/>';
const GROUND = '<stop offset="0" stop-color="#0F2A57"/><stop offset=".5" stop-color="#0C1F3F"/>';

/**
 * The circles have no fill of their own and take the faint white of the group that scene puts them
 * in.
 */
const STARS = [
  [90, 130, 3],
  [220, 260, 2],
  [340, 90, 2],
  [460, 210, 3],
  [610, 120, 2],
  [730, 300, 2],
  [860, 170, 3],
  [940, 340, 2],
  [150, 400, 2],
]
  .map(([x, y, radius]) => `<circle cx="${x}" cy="${y}" r="${radius}"/>`)
  .join('');

/** Seen from the side, climbing. */
const plane = `<g transform="translate(470 330) rotate(-12) scale(.82)">
  <path fill="#C4CFDE" d="M30-6 128-96h34L112 0z"/>
  <path fill="#fff" d="M-262-8c-10-22 20-32 62-32H176c62 0 112 18 128 40 4 8-2 14-14 18-34 12-76 18-126 18H-150c-50 0-96-14-112-44z"/>
  <path fill="#CF2640" d="M-252-14-318-128h58l92 90z"/><path fill="#fff" d="M-262-2-312-34h52l50 32z"/>
  <path fill="#DDE3EC" d="M52 12-96 128h56L136 16z"/>
  <path fill="#17408B" d="M238-20h36l20 14h-46z"/>
  <path stroke="#3F7FC4" stroke-width="9" stroke-linecap="round" stroke-dasharray="1 21" d="M-140-16H200"/></g>`;

/**
 * A flat scene of the northern sky, 1000 by 1600. The lower part stays dark and quiet: the app writes
 * on it.
 */
export function scene(name: string, hasPlane = false): string | undefined {
  const silhouette = entryOf(SILHOUETTES, name);
  if (!silhouette) return undefined;
  // Leaving out the ground needs its counterpart below, where the dusk rectangle covers 980 to
  // 1600. Both tests must name the same scene.
  const ground =
    name === 'clouds'
      ? ''
      : '<path fill="url(#ground)" d="M0 970C200 910 340 990 540 950S860 910 1000 960V1600H0z"/>';
  // The order is that of depth: silhouettes can hide the sun, the ground hides their feet, and the
  // plane comes last. The gradient ids are fixed, so two scenes inlined in one document would
  // clash.
  return `<defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1">${SKY}</linearGradient>
    <linearGradient id="ground" x1="0" y1="0" x2="0" y2="1">${GROUND}</linearGradient>
    <linearGradient id="dusk" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#0C1F3F" stop-opacity="0"/><stop offset="1" stop-color="#0C1F3F"/></linearGradient>
    <radialGradient id="glow"><stop offset="0" stop-color="#FFE6DA" stop-opacity=".8"/><stop offset="1" stop-color="#FFE6DA" stop-opacity="0"/></radialGradient></defs>
    <rect width="1000" height="1600" fill="url(#sky)"/><g fill="#fff" fill-opacity=".55">${STARS}</g>
    <circle cx="690" cy="790" r="230" fill="url(#glow)"/><circle cx="690" cy="790" r="70" fill="#FFF1EA"/>
    ${silhouette}${ground}${name === 'clouds' ? '<rect y="980" width="1000" height="620" fill="url(#dusk)"/>' : ''}${hasPlane ? plane : ''}`;
}
