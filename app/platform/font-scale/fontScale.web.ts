const FONT_SIZE = 100;

/**
 * Browsers do not report the user's text size, but they enlarge the text of this test element. Its
 * font is one that the app uses anyway, because finding the browser's own font takes time.
 */
const measure = (): number => {
  const line = document.createElement('div');
  line.textContent = 'M';
  line.style.cssText = `position:absolute;visibility:hidden;font:${FONT_SIZE}px/1 Inter_400Regular`;
  document.body.append(line);
  const scale = line.offsetHeight / FONT_SIZE;
  line.remove();
  return scale || 1;
};

let scale: number | undefined;

export const getFontScale = (): number => (scale ??= measure());

export const getFontShrinkFactor = (maxScale: number): number =>
  Math.min(1, maxScale / getFontScale());
