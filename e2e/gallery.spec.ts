import { expect, test } from './journey';

/** Runs in the page. Tells what a thumb, a screen reader or tired eyes could not use. */
const findFaults = (): string[] => {
  type Colour = [red: number, green: number, blue: number, alpha: number];

  const isShown = (element: Element) => element.getBoundingClientRect().height > 0;
  const nameOf = (element: Element) =>
    element.getAttribute('aria-label') ?? element.textContent?.trim() ?? '';

  /** With what reaches beyond the control to make it easier to hit. */
  const reachOf = (control: Element) => {
    const boxes = [control, ...control.querySelectorAll('div')].map((box) =>
      box.getBoundingClientRect(),
    );
    const span = (from: 'left' | 'top', to: 'right' | 'bottom') =>
      Math.max(...boxes.map((box) => box[to])) - Math.min(...boxes.map((box) => box[from]));
    return Math.min(span('left', 'right'), span('top', 'bottom'));
  };

  const readColour = (text: string): Colour => {
    const [red = 0, green = 0, blue = 0, alpha = 1] = (text.match(/[\d.]+/g) ?? []).map(Number);
    return [red, green, blue, alpha];
  };
  const layOver = (top: Colour, ground: Colour): Colour => {
    const mix = (at: 0 | 1 | 2) => top[at] * top[3] + ground[at] * (1 - top[3]);
    return [mix(0), mix(1), mix(2), 1];
  };
  const luminance = (colour: Colour) =>
    [0.2126, 0.7152, 0.0722].reduce((sum, weight, at) => {
      const part = colour[at]! / 255;
      const light = part <= 0.03928 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
      return sum + light * weight;
    }, 0);
  const groundOf = (element: Element | null): Colour => {
    if (!element) return [255, 255, 255, 1];
    const colour = readColour(getComputedStyle(element).backgroundColor);
    return colour[3] === 1 ? colour : layOver(colour, groundOf(element.parentElement));
  };
  const contrastOf = (text: Element) => {
    const ground = groundOf(text);
    const colour = layOver(readColour(getComputedStyle(text).color), ground);
    const lights = [luminance(colour), luminance(ground)];
    return (Math.max(...lights) + 0.05) / (Math.min(...lights) + 0.05);
  };

  const controls = '[role=button],[role=link],[role=checkbox],[role=radio],[role=tab],input,select';
  const unusable = [...document.querySelectorAll(controls)]
    .filter((control) => isShown(control) && getComputedStyle(control).display !== 'inline')
    .filter((control) => !nameOf(control) || reachOf(control) < 43.5)
    .map(
      (control) => `${control.role ?? control.tagName} "${nameOf(control)}": ${reachOf(control)}`,
    );

  const holdsWords = (element: Element) =>
    [...element.childNodes].some((node) => /^\s*[\p{L}\d$+(]/u.test(node.nodeValue ?? ''));
  const unreadable = [...document.querySelectorAll('[dir=auto], [dir=auto] span')]
    .filter((text) => isShown(text) && holdsWords(text) && !text.closest('[aria-disabled=true]'))
    // The circle of a chosen day lies beside it, not around it.
    .filter((text) => !text.closest('[aria-current=true]'))
    .filter((text) => contrastOf(text) < 4.5)
    .map((text) => `"${text.textContent}" has a contrast of ${contrastOf(text).toFixed(1)}`);

  return [...new Set([...unusable, ...unreadable])];
};

test('every shared component can be hit, named and read on the smallest phone', async ({
  page,
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await page.goto('/');
  await expect(page.getByText('Elige tu país e idioma')).toBeVisible();
  await page.evaluate("NavigationService.showModal({ screen: 'STORYBOOK' })");
  await expect(page.getByRole('heading', { name: 'Formularios' })).toBeVisible();
  expect(await page.evaluate(findFaults)).toEqual([]);

  // The name in the bar can be read in letters of any size.
  const title = page.getByRole('heading', { name: 'Storybook' });
  await title.evaluate((text) => (text.style.fontSize = '60px'));
  const bar = (await title.locator('..').boundingBox())!;
  const words = (await title.boundingBox())!;
  expect(words.height).toBeGreaterThan(60);
  expect(words.y).toBeGreaterThanOrEqual(bar.y);
  expect(words.y + words.height).toBeLessThanOrEqual(bar.y + bar.height);
});
