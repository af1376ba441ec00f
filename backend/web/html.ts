const ENTITIES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

export const escapeHtml = (text: unknown): string =>
  String(text ?? '').replace(/[&<>"']/g, (character) => ENTITIES[character]!);

const STYLE = `
  :root { color-scheme: light; font: 16px/1.5 Inter, system-ui, sans-serif; color: #0c1f3f; }
  body { margin: 0; background: #f4f6fa; }
  header { padding: 28px 16px; color: #fff; background: linear-gradient(160deg, #0c1f3f, #17408b 55%, #3f7fc4); }
  header b { font-weight: 600; letter-spacing: -0.02em; }
  header h1 { margin: 12px 0 0; font-weight: 300; font-size: 30px; line-height: 1.2; }
  main { max-width: 760px; margin: 0 auto; padding: 16px; }
  section { background: #fff; border-radius: 16px; padding: 16px; margin-bottom: 16px; box-shadow: 0 2px 10px #0c1f3f14; }
  h2 { margin: 0 0 8px; font-size: 18px; font-weight: 500; }
  table { width: 100%; border-collapse: collapse; }
  td, th { padding: 8px 8px 8px 0; border-top: 1px solid #dde3ec; text-align: left; vertical-align: top; }
  th { border-top: 0; font-size: 13px; font-weight: 500; color: #5b6779; }
  code { font: 500 15px ui-monospace, monospace; white-space: nowrap; }
  label { display: block; margin: 12px 0 4px; font-size: 14px; color: #5b6779; }
  input, select { box-sizing: border-box; width: 100%; min-height: 44px; padding: 8px 12px; border: 1px solid #dde3ec; border-radius: 12px; font: inherit; }
  button, .button { display: inline-block; min-height: 44px; margin-top: 16px; padding: 10px 24px; border: 0; border-radius: 999px; background: #cf2640; color: #fff; font: 500 16px Inter, system-ui, sans-serif; text-decoration: none; }
  a { color: #0b6bbf; }
  p { margin: 8px 0; }
  .quiet { color: #5b6779; }`;

/** A page of the web site. The content is trusted markup; values in it must be escaped. */
export const htmlPage = (
  title: string,
  content: string,
  language = 'es',
): string => `<!doctype html>
<html lang="${language}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)} · norvane</title>
<style>${STYLE}</style>
</head>
<body>
<header><b>norvane</b><h1>${escapeHtml(title)}</h1></header>
<main>${content}</main>
</body>
</html>`;
