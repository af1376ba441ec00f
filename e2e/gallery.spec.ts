/*
 * Opens the STORYBOOK screen at phone size and measures its controls and texts inside the browser.
 * The checking function returns its complaints as strings, and the test expects an empty list, so
 * a failure names the elements concerned. `evaluate` sends only the function's source to the page,
 * so its helpers must stay inside it. Afterwards the title is enlarged and compared with the bar
 * around it.
 */
import { expect, test } from './journey';

/**
 * Runs in the page. Lists controls that are too small or have no label, and texts with too little
 * contrast.
 */
const findProblems = (): string[] => {
  type Color = [red: number, green: number, blue: number, alpha: number];

  const isShown = (element: Element) => element.getBoundingClientRect().height > 0;
  // `??` falls through on null but not on an empty string, so a control with an empty aria-label
  // counts as unlabeled even if it contains text.
  const getLabel = (element: Element) =>
    element.getAttribute('aria-label') ?? element.textContent?.trim() ?? '';

  /** Returns the smaller side of the touch area, which can extend beyond the control. */
  const getTouchSize = (control: Element) => {
    // The boxes of nested divs are joined with the control's own: a 24 pixel control with a div
    // reaching 10 pixels beyond each edge measures 44.
    const boxes = [control, ...control.querySelectorAll('div')].map((box) =>
      box.getBoundingClientRect(),
    );
    const getLength = (from: 'left' | 'top', to: 'right' | 'bottom') =>
      Math.max(...boxes.map((box) => box[to])) - Math.min(...boxes.map((box) => box[from]));
    return Math.min(getLength('left', 'right'), getLength('top', 'bottom'));
  };

  const parseColor = (text: string): Color => {
    // `rgb(10, 20, 30)` yields three numbers, so alpha falls back to 1, while `rgba(0, 0, 0, 0)`
    // keeps its alpha of 0.
    const [red = 0, green = 0, blue = 0, alpha = 1] = (text.match(/[\d.]+/g) ?? []).map(Number);
    return [red, green, blue, alpha];
  };
  const blend = (top: Color, background: Color): Color => {
    const mix = (at: 0 | 1 | 2) => top[at] * top[3] + background[at] * (1 - top[3]);
    return [mix(0), mix(1), mix(2), 1];
  };
  const getLuminance = (color: Color) =>
    [0.2126, 0.7152, 0.0722].reduce((sum, weight, at) => {
      const part = color[at]! / 255;
      // Undoes the gamma curve of sRGB before weighting: a channel at 0.5 contributes a light of
      // about 0.21, not 0.5.
      const light = part <= 0.03928 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
      return sum + light * weight;
    }, 0);
  // Climbs through the parents until a background is opaque, and mixes the translucent ones on the
  // way back. Above the root element it assumes white.
  const getBackground = (element: Element | null): Color => {
    if (!element) return [255, 255, 255, 1];
    const color = parseColor(getComputedStyle(element).backgroundColor);
    return color[3] === 1 ? color : blend(color, getBackground(element.parentElement));
  };
  // Gives 21 for black on white and 1 for equal colors. Gray 119 on white gives 4.48, which is
  // below the limit of 4.5 although the message rounds it to 4.5.
  const getContrast = (text: Element) => {
    const background = getBackground(text);
    const color = blend(parseColor(getComputedStyle(text).color), background);
    const lights = [getLuminance(color), getLuminance(background)];
    return (Math.max(...lights) + 0.05) / (Math.min(...lights) + 0.05);
  };

  const controls = '[role=button],[role=link],[role=checkbox],[role=radio],[role=tab],input,select';
  const unusable = [...document.querySelectorAll(controls)]
    .filter((control) => isShown(control) && getComputedStyle(control).display !== 'inline')
    .filter((control) => !getLabel(control) || getTouchSize(control) < 43.5)
    .map(
      (control) =>
        `${control.role ?? control.tagName} "${getLabel(control)}": ${getTouchSize(control)}`,
    );

  // Looks at direct text nodes only, so a wrapper is not judged for the text of its children. Text
  // that starts with another kind of character, such as an icon glyph, is skipped.
  const hasOwnText = (element: Element) =>
    [...element.childNodes].some((node) => /^\s*[\p{L}\d$+(]/u.test(node.nodeValue ?? ''));
  const unreadable = [...document.querySelectorAll('[dir=auto], [dir=auto] span')]
    .filter((text) => isShown(text) && hasOwnText(text) && !text.closest('[aria-disabled=true]'))
    // The circle behind a selected day is a sibling of the text, so its background is not found.
    .filter((text) => !text.closest('[aria-current=true]'))
    .filter((text) => getContrast(text) < 4.5)
    .map((text) => `"${text.textContent}" has a contrast of ${getContrast(text).toFixed(1)}`);

  return [...new Set([...unusable, ...unreadable])];
};

test('all shared components are large enough, labeled, and readable on the smallest phone', async ({
  page,
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await page.goto('/');
  await expect(page.getByText('Elige tu país e idioma')).toBeVisible();
  await page.evaluate("NavigationService.showModal({ screen: 'STORYBOOK' })");
  // `evaluate` measures once and does not retry, so the screen must be there first.
  await expect(page.getByRole('heading', { name: 'Formularios' })).toBeVisible();
  expect(await page.evaluate(findProblems)).toEqual([]);

  // The title still fits into the top bar with a very large font.
  const title = page.getByRole('heading', { name: 'Storybook' });
  await title.evaluate((text) => (text.style.fontSize = '60px'));
  const bar = (await title.locator('..').boundingBox())!;
  const textBox = (await title.boundingBox())!;
  // Proves that the larger font took effect; otherwise the two checks below could pass with the
  // old size.
  expect(textBox.height).toBeGreaterThan(60);
  expect(textBox.y).toBeGreaterThanOrEqual(bar.y);
  expect(textBox.y + textBox.height).toBeLessThanOrEqual(bar.y + bar.height);
});
