/*
 * Renders an editorial page from stored content. contentPage finds the page by its slug, picks the
 * list of components for the visitor's store, and has componentHtml turn each one into HTML by its
 * kind. The results are joined as sections in the order of the list.
 */
import { getPageComponents, pagesAt } from '../content/pages';
import { toRecordList, type JsonRecord, toRecord, toText } from '../jsonRecords';
import type { ApiResponse } from '../server/responses';
import { escapeHtml } from './html';
import { markdownToHtml } from './markdown';
import { localize, renderPage, type PageContext } from './pageContext';

/**
 * Missing and empty titles give no element at all, so callers needn't check.
 */
const heading = (text: unknown) => (text ? `<h2>${escapeHtml(text)}</h2>` : '');

/** Parses "Country|n1 / n2|||Country|n3". */
const telephoneList = (text: string): string =>
  `<table>${text
    .split('|||')
    .map((line) => line.split('|'))
    .map(
      ([country, number = '']) =>
        `<tr><td>${escapeHtml(country)}</td><td class="end"><a href="tel:${escapeHtml(number.replace(/\s/g, ''))}">${escapeHtml(number)}</a></td></tr>`,
    )
    .join('')}</table>`;

/**
 * Reads only the text of each cell. The same code serves head and body, which differ just in the
 * tag.
 */
const cells = (row: unknown, tag: 'td' | 'th') =>
  toRecordList(row)
    .map(({ text }) => `<${tag}>${escapeHtml(text)}</${tag}>`)
    .join('');

/** The app lets the user switch between these tables. The web site shows all of them. */
const swappableTable = ({ head, superOptions }: JsonRecord): string =>
  toRecordList(JSON.parse(toText(superOptions)))
    .flatMap((route) =>
      toRecordList(route.options).map((passengerGroup) => {
        // The rows are arrays by now, since parsing superOptions has unpacked them. The head is a
        // JSON string of its own and is parsed separately.
        const rows = (passengerGroup.body as unknown[]).map(
          (row) => `<tr>${cells(row, 'td')}</tr>`,
        );
        const title = `${toText(route.name)}, ${toText(passengerGroup.name).toLowerCase()}`;
        return `${heading(title)}<div class="scroll"><table><tr>${cells(JSON.parse(toText(head)), 'th')}</tr>${rows.join('')}</table></div>`;
      }),
    )
    .join('');

/**
 * An unknown kind gives empty text, even if it has a title, and contentPage then drops it. The
 * table kind makes its own headings, one for each route and group of passengers.
 */
async function componentHtml(component: JsonRecord): Promise<string> {
  const title = heading(component.title ?? component.headline);
  switch (component.component) {
    case 'content-text-markdown':
      return title + (await markdownToHtml(toText(component.text)));
    case 'contact-us-grid':
      return title + telephoneList(toText(component.phoneNumbers));
    case 'content-swappable-four-col-table':
      return swappableTable(component);
    default:
      return '';
  }
}

export async function contentPage(context: PageContext): Promise<ApiResponse | undefined> {
  const [page] = pagesAt(context.slug).pages;
  if (!page) return undefined;
  const lists = JSON.parse(page.componentsListByStorefront) as Record<string, string | undefined>;
  // A store without a list of its own falls back to the page's general one.
  const list = lists[context.store] ?? page.pageComponentsId;
  const { components } = getPageComponents(list, context.language);
  // The components are converted at the same time, yet Promise.all keeps their order.
  const parts = await Promise.all(components.map(toRecord).map(componentHtml));
  const title = localize(context, page.pageTitle_es, page.pageTitle_en);
  return renderPage(
    context,
    { title },
    parts
      .filter(Boolean)
      .map((part) => `<section>${part}</section>`)
      .join(''),
  );
}
