import { labelWideTables } from './labelWideTables';

const ENTITIES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

export const escapeHtml = (text: unknown): string =>
  String(text ?? '').replace(/[&<>"']/g, (character) => ENTITIES[character]!);

const font = (weight: number, name: string) =>
  `@font-face { font-family: Inter; font-weight: ${weight}; font-display: swap; src: url(/fonts/${name}.ttf); }`;

const STYLE = `
  ${font(300, '300Light')}
  ${font(400, '400Regular')}
  ${font(500, '500Medium')}
  ${font(600, '600SemiBold')}
  :root { color-scheme: light; font: 16px/1.5 Inter, system-ui, sans-serif; color: #0c1f3f; }
  body { margin: 0; background: #f4f6fa; }
  header { padding: 24px 16px 56px; color: #fff; background: linear-gradient(170deg, #0c1f3f, #17408b 60%, #3f7fc4); }
  header b { font-weight: 600; font-size: 20px; letter-spacing: -0.02em; }
  header h1 { margin: 20px 0 0; font-weight: 300; font-size: 32px; line-height: 1.15; letter-spacing: -0.01em; text-wrap: balance; }
  header p { margin: 8px 0 0; opacity: 0.85; }
  header > *, main { max-width: 720px; margin-inline: auto; }
  main { padding: 0 16px 32px; margin-top: -32px; }
  section { background: #fff; border-radius: 16px; padding: 20px 16px; margin-bottom: 12px; box-shadow: 0 2px 12px #0c1f3f14; overflow-wrap: anywhere; }
  section > :first-child { margin-top: 0; }
  section > :last-child { margin-bottom: 0; }
  section > div:first-child label, section > form > div:first-of-type > label, section > form > label:first-of-type { margin-top: 0; }
  h2 { margin: 24px 0 8px; font-size: 18px; line-height: 1.3; font-weight: 500; }
  h3 { margin: 16px 0 4px; font-size: 16px; font-weight: 500; }
  p { margin: 8px 0; }
  ul, ol { margin: 8px 0; padding-left: 20px; }
  li { margin: 6px 0; }
  .scroll, table { max-width: 100%; }
  .scroll { overflow-x: auto; }
  table { width: 100%; border-collapse: collapse; overflow-wrap: normal; }
  td, th { padding: 10px 12px 10px 0; border-top: 1px solid #dde3ec; text-align: left; vertical-align: top; }
  tr:first-child > * { border-top: 0; }
  @media (max-width: 480px) {
    .wide tr:has(th) { display: none; }
    .wide tr, .wide td { display: block; }
    .wide td { padding: 2px 0; border: 0; }
    .wide td:first-child { padding-top: 12px; border-top: 1px solid #dde3ec; font-weight: 500; }
    .wide tr:has(th) + tr td:first-child { padding-top: 0; border-top: 0; }
    .wide td:last-child { padding-bottom: 12px; }
    .wide td + td::before { content: attr(data-of) ': '; color: #5b6779; }
  }
  dl { display: grid; grid-template-columns: fit-content(56%) 1fr; margin: 0; }
  dt, dd { margin: 0; padding: 10px 12px 10px 0; border-top: 1px solid #dde3ec; }
  dt { font-weight: 500; }
  th { font-size: 13px; font-weight: 500; color: #5b6779; }
  code { font: 500 15px ui-monospace, monospace; white-space: nowrap; }
  label { display: block; margin: 12px 0 4px; font-size: 14px; color: #5b6779; }
  input, select { box-sizing: border-box; width: 100%; min-height: 48px; padding: 8px 12px; border: 1px solid #c4ccd9; border-radius: 12px; background: #fff; color: #0c1f3f; font: inherit; }
  .pair { display: grid; grid-template-columns: 1fr 1fr; gap: 12px; }
  button, .button { display: block; box-sizing: border-box; width: 100%; min-height: 48px; margin-top: 16px; padding: 12px 24px; border: 0; border-radius: 999px; background: #cf2640; color: #fff; font: 500 16px/1.5 Inter, system-ui, sans-serif; text-align: center; text-decoration: none; cursor: pointer; }
  button:disabled { opacity: 0.5; cursor: default; }
  .second { background: #fff; color: #0b6bbf; box-shadow: inset 0 0 0 1px #0b6bbf; }
  :focus-visible { outline: 3px solid #0b6bbf; outline-offset: 2px; }
  a { color: #0b6bbf; }
  a[href^='tel:'] { white-space: nowrap; }
  .row { display: flex; flex-wrap: wrap; justify-content: space-between; gap: 0 16px; align-items: baseline; }
  .row + .row { margin-top: 4px; }
  .large { font-size: min(22px, 6.2vw); }
  .row > span { white-space: nowrap; }
  .end { margin-left: auto; }
  a.card { display: block; color: inherit; text-decoration: none; }
  summary { min-height: 48px; padding: 12px 0; box-sizing: border-box; font-weight: 500; cursor: pointer; }
  details + details { border-top: 1px solid #dde3ec; }
  .quiet { color: #5b6779; font-size: 14px; }
  [role='alert'] { padding: 12px 16px; border-radius: 12px; background: #fdecef; color: #9c1730; }
  img { max-width: 100%; }`;

/**
 * Disables the submit button after a press, so that a form is submitted only once. Browsers omit
 * the value of a disabled button, so this happens in a timeout. When the user goes back to the
 * page, the button is enabled again. An error message gets the focus.
 */
const FORMS = `onsubmit="const { submitter } = event; setTimeout(() => (submitter.disabled = true))"
  onpageshow="for (const button of document.querySelectorAll('button')) button.disabled = false;
  document.querySelector('[role=alert]')?.focus()"`;

interface Page {
  title: string;
  content: string;
  language?: string;
  intro?: string;
  /** URL of the web site, for pages that are shown elsewhere. Fonts are loaded from there. */
  origin?: string;
}

/**
 * For groups of fields that occur more than once. Screen readers announce the name of the group.
 */
export const formPart = (name: string, fields: string): string =>
  `<section role="group" aria-label="${name}"><h2>${name}</h2>${fields}</section>`;

export const htmlPage = ({
  title,
  content,
  language = 'es',
  intro,
  origin,
}: Page): string => `<!doctype html>
<html lang="${language}">
<head>
<meta charset="utf-8">
${
  origin
    ? `<base href="${escapeHtml(origin)}">
`
    : ''
}<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)} · norvane</title>
<style>${STYLE}</style>
</head>
<body ${FORMS}>
<header><div><b>norvane</b><h1>${escapeHtml(title)}</h1>${intro ? `<p>${escapeHtml(intro)}</p>` : ''}</div></header>
<main>${labelWideTables(content)}</main>
</body>
</html>`;
