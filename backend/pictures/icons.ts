/** Line icons on a grid of 24. */
export const ICONS: Record<string, string> = {
  bag: '<path d="M8 8V5a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v3M5 8h14v12H5zM9 12v4M15 12v4"/>',
  carryon: '<path d="M7 9h10l1 11H6zM9 9V6a3 3 0 0 1 6 0v3"/>',
  seat: '<path d="M7 4v9h9l2 7M7 13H5v7M16 13V9"/>',
  change: '<path d="M4 8h14l-3-3M20 16H6l3 3"/>',
  refund:
    '<path d="M4 12a8 8 0 1 0 3-6M7 3v4h4M12 8v8M14.5 10h-4a1.5 1.5 0 0 0 0 3h3a1.5 1.5 0 0 1 0 3h-4"/>',
  star: '<path d="m12 4 2.4 5 5.6.7-4.1 3.8 1.1 5.5-5-2.8L7 19l1.1-5.5L4 9.7 9.6 9z"/>',
  clock: '<circle cx="12" cy="12" r="8"/><path d="M12 7v5l3 2"/>',
  door: '<path d="M6 20V4h10v16M16 20h3M3 20h13M13 12v.5"/>',
  meal: '<path d="M7 4v16M5 4v5a2 2 0 0 0 4 0V4M17 4c-3 2-3 7 0 9v7"/>',
  shield: '<path d="M12 3.5 19 6v6c0 4-3 7-7 8.5C8 19 5 16 5 12V6zM9 12l2 2 4-4"/>',
  plane: '<path d="M3 13l18-7-5 14-4-6zM12 14l4-5"/>',
  document: '<path d="M6 3h8l4 4v14H6zM14 3v4h4M9 12h6M9 16h6"/>',
  leaf: '<path d="M5 19C5 9 11 5 20 4c0 9-4 15-11 15M5 20c2-5 5-8 9-10"/>',
  person: '<circle cx="12" cy="8" r="4"/><path d="M4 21c1-5 4-7 8-7s7 2 8 7"/>',
  none: '<circle cx="12" cy="12" r="8"/><path d="m7 7 10 10"/>',
};

/**
 * An unknown name gives undefined, because the lookup is tested before the wrapper is built. The
 * entries in ICONS carry neither fill nor stroke and inherit both from this root, so one colour
 * argument recolours the whole icon. The drawing grid of 24 is shown at 96 pixels, four times as
 * large, which makes the stroke of 1.6 come out 6.4 pixels wide. New icons must be drawn as
 * outlines, since areas are not filled.
 */
export const iconSvg = (name: string, colour = '#17408B'): string | undefined =>
  ICONS[name] &&
  `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 24 24" fill="none" stroke="${colour}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">${ICONS[name]}</svg>`;
