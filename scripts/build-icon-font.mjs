// Builds the icon font from the glyph table of the app and the outlines in icons/glyph-sources.mjs.
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import subsetFont from 'subset-font';
import svg2ttf from 'svg2ttf';
import { SVGPathData } from 'svg-pathdata';

import { glyphSources } from './icons/glyph-sources.mjs';

const family = createRequire(import.meta.url)('@iconify-json/material-symbols/icons.json');
const root = new URL('..', import.meta.url);

const EM = 1000;
/** Glyphs extend below the baseline, so that they are level with the letters of a text. */
const DESCENT = 120;
/** Icons of the family are 24 × 24, with a margin of 2. */
const MARGIN = 2;
/**
 * The width of 24 without the margin on both sides.
 */
const LIVE_AREA = 20;

const getIconPath = (icon) => {
  // A name that is only an alias leads to the icon of its parent. Unknown names give undefined.
  const find = (name) => family.icons[name] ?? family.icons[family.aliases?.[name]?.parent];
  const found = find(`${icon}-rounded`) ?? find(icon);
  if (!found) throw new Error(`The icon family has no "${icon}"`);
  // The space before `d` keeps attributes that merely end in d, such as `id`, from matching.
  // Several paths are joined into one outline.
  return [...found.body.matchAll(/ d="([^"]+)"/g)].map((match) => match[1]).join(' ');
};

/**
 * Returns the square that is scaled to the em, and the width that sets the advance. A tight glyph
 * of 10 × 20 gets a size of 21.2, is centered vertically, and advances 472 units; a normal icon
 * advances 1000.
 */
const getFrame = (path, isTight, width) => {
  if (!isTight) return { x: MARGIN, y: MARGIN, size: LIVE_AREA, width: width - 2 * MARGIN };
  const { minX, maxX, minY, maxY } = path.getBounds();
  const size = Math.max(maxX - minX, maxY - minY) * 1.06;
  return { x: minX, y: (minY + maxY - size) / 2, size, width: maxX - minX };
};

const drawGlyph = (source) => {
  const {
    icon,
    path,
    isTight = false,
    width = 24,
  } = typeof source === 'string' ? { icon: source } : source;
  const iconPath = new SVGPathData(path ?? getIconPath(icon)).toAbs();
  const frame = getFrame(iconPath, isTight, width);
  const scale = EM / frame.size;
  // In SVG y grows downwards, in fonts upwards, hence the negative scale. For a normal icon the
  // scale is 50, so its top at y = 2 lands on 880 and its bottom at y = 22 on -120.
  const outline = iconPath
    .translate(-frame.x, -frame.y)
    .scale(scale, -scale)
    .translate(0, EM - DESCENT)
    .round(1);
  return { outline: outline.encode(), advance: Math.round(frame.width * scale) };
};

/** Returns names and character codes. Entries with several characters are text, not icons. */
const readGlyphTable = () => {
  const table = readFileSync(new URL('app/config/theme/glyphs.ts', root), 'utf8');
  // Matches only entries indented by two spaces whose value is one escape with lowercase digits or
  // one character. 'A' gives the code 41.
  return [...table.matchAll(/^ {2}(\w+): '(?:\\u([0-9a-f]{4})|(.))'/gmu)].map(
    ([, name, code, character]) => ({ name, code: code ?? character.codePointAt(0).toString(16) }),
  );
};

const drawFont = () => {
  // Keyed by code, so names that share a code yield one glyph, drawn from the last of them.
  const glyphs = new Map();
  for (const { name, code } of readGlyphTable()) {
    if (!glyphSources[name]) throw new Error(`No drawing for the glyph ${name}`);
    const { outline, advance } = drawGlyph(glyphSources[name]);
    glyphs.set(
      code,
      `<glyph glyph-name="${name}" unicode="&#x${code};" horiz-adv-x="${advance}" d="${outline}"/>`,
    );
  }
  return `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="NorvIcon" horiz-adv-x="${EM}">
<font-face font-family="NorvIcon" units-per-em="${EM}" ascent="${EM - DESCENT}" descent="-${DESCENT}"/>
<missing-glyph horiz-adv-x="0"/>
<glyph unicode=" " horiz-adv-x="${EM / 4}" d=""/>
${[...glyphs.values()].join('\n')}
</font></defs></svg>`;
};

/**
 * The fixed timestamp keeps the file identical as long as the drawings do not change.
 */
const font = Buffer.from(svg2ttf(drawFont(), { ts: 0 }).buffer);
const characters = readGlyphTable().map(({ code }) => String.fromCodePoint(parseInt(code, 16)));
/**
 * The list holds the character of every icon, so this step converts the format and drops no icon.
 */
const webFont = await subsetFont(font, characters.join(''), { targetFormat: 'woff2' });
writeFileSync(new URL('app/static/fonts/NorvIcon.ttf', root), font);
writeFileSync(new URL('public/fonts/NorvIcon.woff2', root), webFont);
console.log(`NorvIcon.ttf: ${Math.round(font.length / 1024)} kB`);
