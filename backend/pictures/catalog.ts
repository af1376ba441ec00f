/*
 * Finds the drawing for the path of a picture, as SVG content with a size, or undefined if there
 * is none. `findImage` tries the fixed names first, then the logos of companies, and last the
 * words of the file name, which lead to SVG files beside this module. The drawings have no outer
 * `svg` element, because `drawPng` adds one that fits the requested size.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { getOwnValue } from '../jsonRecords';
import { findCompany } from '../members/companies';
import type { Drawing } from './draw';
import { getFrames } from './frames';
import { iconSvg } from './icons';

/**
 * Removes the outer element together with its attributes, so the view box of the file is lost and
 * callers have to pass the size. The opening tag is removed only if the file begins with it.
 */
function readSvg(name: string): string | undefined {
  const file = join(__dirname, `${name}.svg`);
  return existsSync(file)
    ? readFileSync(file, 'utf8').replace(/^<svg[^>]*>|<\/svg>\s*$/g, '')
    : undefined;
}

/**
 * `y` is the baseline of the text and not its top. The weight should be one of those loaded in
 * `draw.ts`, from 300 to 600.
 */
const text = (x: number, y: number, size: number, content: string, weight = 400, color = '#fff') =>
  `<text x="${x}" y="${y}" font-family="Inter" font-size="${size}" font-weight="${weight}" fill="${color}">${content}</text>`;

const memberCard = (from: string, to: string): Drawing => ({
  width: 860,
  height: 540,
  content: `<defs><linearGradient id="card" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>
    <rect width="860" height="540" rx="40" fill="url(#card)"/>
    <path fill="#fff" fill-opacity=".1" d="M0 400C240 260 560 520 860 300V500a40 40 0 0 1-40 40H40a40 40 0 0 1-40-40z"/>
    ${text(56, 104, 52, 'norvane', 600)}${text(56, 470, 40, 'Rewards', 500)}`,
});

/**
 * The size must be that of the coordinates in the file, because it becomes the view box when there
 * are no frames. An empty file counts as missing.
 */
const loadDrawing = (name: string, width: number, height: number): Drawing | undefined => {
  const content = readSvg(name);
  return content ? { width, height, content } : undefined;
};

const loadFramedDrawing = (name: string, width = 1000, height = 1600): Drawing | undefined => {
  const drawing = loadDrawing(name, width, height);
  return drawing && { ...drawing, frames: getFrames(name) };
};

/**
 * Both can load the same file. With frames, the size here decides just how large the picture is by
 * default and which proportions `resize` keeps; the visible part comes from the frames.
 */
const cabin = (name: string) => loadFramedDrawing(`cabins/${name}`, 900, 600);
const tallCabin = (name: string) => loadFramedDrawing(`cabins/${name}`);

/**
 * Leaves a margin of 48 on each side for an icon of 96 units: 48 + 96 × 1.5 = 192, and 240 − 192 =
 * 48.
 */
const createIconImage = (name: string, color: string): Drawing => ({
  width: 240,
  height: 240,
  content: `<circle cx="120" cy="120" r="120" fill="#E6F1FB"/><g transform="translate(48 48) scale(1.5)">${iconSvg(name, color)}</g>`,
});

/**
 * The white disc behind the badge ends exactly at the edge, 192 + 48 = 240, and leaves a ring of 8
 * that sets the badge off from the icon.
 */
const createCheckedIconImage = (name: string): Drawing => ({
  width: 240,
  height: 240,
  content: `${createIconImage(name, '#12784A').content}<circle cx="192" cy="192" r="48" fill="#fff"/>
    <circle cx="192" cy="192" r="40" fill="#12784A"/><path fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round" stroke-linejoin="round" d="m174 193 13 13 24-26"/>`,
});

/**
 * The introduction animates the groups of its drawing one by one, so each group is a separate
 * image.
 */
function introductionLayer(page: string, layer: string): Drawing | undefined {
  // The other groups are hidden and not removed, so each layer keeps the full canvas and the
  // layers fit when stacked. With groups a, b and c, layer b gets a style that hides `#a` and
  // `#c`.
  const drawing = loadDrawing(`introduction/${page}`, 1000, 1000);
  if (!drawing) return undefined;
  // Finds a group only if `id` is its first attribute and has no hyphen. A layer that matches no
  // group hides all those found, which gives a picture without them and not undefined.
  const others = [...drawing.content.matchAll(/<g id="(\w+)"/g)].filter(([, id]) => id !== layer);
  const hidden = others.map(([, id]) => `#${id}{display:none}`).join('');
  return { ...drawing, content: `<style>${hidden}</style>${drawing.content}` };
}

/**
 * Functions, so that a file is read only when its picture is requested. The keys are whole paths,
 * including folders such as `media/`.
 */
const NAMED_IMAGES: Record<string, () => Drawing | undefined> = {
  'app-icon.png': () => ({
    width: 256,
    height: 256,
    content: `<rect width="256" height="256" rx="56" fill="#0C1F3F"/><path transform="translate(58 66) scale(3.5)" fill="#fff" d="M1 25.5C9.5 25.2 16.5 22 22.6 16.5 27.8 11.8 32 6.6 39 2.5 37.5 10.6 34 18 28.2 23.6 20.8 30.7 11.5 33.5 1 33Z"/>`,
  }),
  'icon-clock.png': () => createIconImage('clock', '#0B6BBF'),
  'icon-seat.png': () => createIconImage('seat', '#0B6BBF'),
  'car.png': () => loadDrawing('car', 600, 360),
  'qv-rewards-card-clasico.png': () => memberCard('#17408B', '#3F7FC4'),
  'qv-rewards-card-oro.png': () => memberCard('#8A6A1F', '#C9A54A'),
  'qv-rewards-card-platino.png': () => memberCard('#4B5563', '#9AA5B4'),
  'qv-rewards-card-titanio.png': () => memberCard('#0C1F3F', '#39465C'),
  'mixplus.png': () => createCheckedIconImage('shield'),
  'sep.png': () => createCheckedIconImage('bag'),
  'sxp.png': () => createCheckedIconImage('refund'),
  'seatmap-section-altiva.jpg': () => cabin('altiva'),
  'seatmap-section-qv-plus.jpg': () => cabin('plus'),
  'media/UPG_CKI_altiva.jpg': () => tallCabin('altiva'),
  'media/UPG_CKI_altiva_light.jpg': () => tallCabin('altiva-light'),
  'media/UPG_CKI_altiva_one.jpg': () => tallCabin('altiva-one'),
  'altiva-737-sq.jpg': () => cabin('altiva'),
  'altiva-777-sq.jpg': () => cabin('altiva-one'),
  'altiva-788-sq.jpg': () => cabin('altiva-one'),
  'altiva-e75-sq.jpg': () => cabin('altiva'),
  '787-8-altiva-one.png': () => cabin('altiva-one'),
  '787-9-altiva-one.png': () => cabin('altiva-one'),
};

const companyLogo = (name: string): Drawing => ({
  width: 480,
  height: 200,
  content: `<path fill="#B4652B" d="M20 150 80 50l60 100z"/><path fill="#8A4A1C" d="m80 50 60 100H96z"/>${text(164, 122, 56, name, 600, '#8A4A1C')}`,
});

export function findImage(path: string): Drawing | undefined {
  const createNamedImage = getOwnValue(NAMED_IMAGES, path);
  // A fixed name ends the search even if its file is missing. That is also why `icon-clock.png`
  // gets the colour from the table and not the one for other icons.
  if (createNamedImage) return createNamedImage();
  const company = findCompany(path.replace(/\.png$/, ''));
  if (company?.name) return companyLogo(company.name);
  // Accepts lowercase letters and hyphens only, so no slash or dot gets into the file names built
  // below. `introduction-home-sky.png` gives the page `home` and the layer `sky`; further words
  // are ignored.
  const parts = /^([a-z-]+)\.png$/.exec(path)?.[1]?.split('-') ?? [];
  const [kind = '', name = '', layer = ''] = parts;
  if (kind === 'introduction') return introductionLayer(name, layer);
  if (kind === 'banner') return loadDrawing(`extras/${name}`, 800, 240);
  if (kind === 'icon') return iconSvg(name) ? createIconImage(name, '#17408B') : undefined;
  // Only the first word counts here: `city-night.png` shows `places/city`.
  return loadFramedDrawing(`places/${kind}`);
}
