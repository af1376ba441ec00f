const SIZE = 100;

/** A browser does not tell: it draws a line larger than it was asked to. */
const measure = (): number => {
  const line = document.createElement('div');
  line.textContent = 'M';
  line.style.cssText = `position:absolute;visibility:hidden;font-size:${SIZE}px;line-height:1`;
  document.body.append(line);
  const scale = line.offsetHeight / SIZE;
  line.remove();
  return scale || 1;
};

let scale: number | undefined;

export const getFontScale = (): number => (scale ??= measure());

export const getFontShrinkFactor = (largest: number): number =>
  Math.min(1, largest / getFontScale());
