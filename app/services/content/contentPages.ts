import { IncidentCodes, actionableCodes } from '../incidents';
import { fetchContent } from './cmsRequest';
import { type CmsComponent, generateJumplinks, parseCmsData, parseMultiField } from './components';

interface Page {
  pathAlias?: string;
  pathAlias_es?: string;
  pathAlias_en?: string;
  title?: string;
  pageComponentsId?: number | string;
  /** JSON text with the id of a component list for each storefront code. */
  componentsListByStorefront?: string;
  /** The storefronts in which the page is published, such as "1,5". */
  storefrontId?: string;
  schemaTags?: string;
  googleRichSnippets?: string;
  defaultPath?: string;
  [pageTitle: `pageTitle_${string}`]: string | undefined;
}

export interface ContentPage {
  components?: CmsComponent[];
  schemaTags?: string;
  googleRichSnippets: string[];
  pageTitle?: string;
  pathAliases: { es?: string; en?: string };
  defaultPath?: string;
}

const getComponentListId = (page: Page, storefront: string) => {
  const lists = JSON.parse(page.componentsListByStorefront || '{}') as Record<
    string,
    number | string
  >;
  return lists[storefront] ?? page.pageComponentsId ?? 0;
};

const getPageTitle = (page: Page, language: string) =>
  page[`pageTitle_${language}`]?.trim() || page.title?.trim() || page.pageTitle_es?.trim();

export interface ContentPageQuery {
  slug: string;
  pageId: string;
  language: string;
  storefrontId: string;
  storefront: string;
}

export async function fetchContentPage({
  slug,
  pageId,
  language,
  storefrontId,
  storefront,
}: ContentPageQuery): Promise<Record<string, ContentPage>> {
  if (!pageId || !language) {
    console.error('A components has been requested without a pageId or language.');
  }
  const pageKey = pageId.toLowerCase();

  const { pages = [] } = await fetchContent<{ pages?: Page[] }>('/pages', {
    language,
    hierarchy: slug,
    storefront_id: storefrontId,
    status: 1,
  });
  const page = pages.find(
    ({ pathAlias, pathAlias_es, title }) => pathAlias === slug || (pathAlias_es === slug && !title),
  );
  if (!page?.storefrontId?.split(',').includes(storefrontId)) {
    throw {
      actionable: actionableCodes.ABORT,
      code: IncidentCodes.ROUTE_NOT_FOUND,
      isFatal: true,
      responseStatus: 404,
    };
  }

  const { components = [] } = await fetchContent<{ components?: CmsComponent[] }>('/components', {
    language,
    subqueue_id: getComponentListId(page, storefront),
    status: 1,
  });
  const renderable = generateJumplinks(parseCmsData(components));
  return {
    [pageKey]: {
      components: renderable.length > 0 ? renderable : undefined,
      schemaTags: page.schemaTags,
      googleRichSnippets: parseMultiField(page.googleRichSnippets),
      pageTitle: getPageTitle(page, language),
      pathAliases: { es: page.pathAlias_es, en: page.pathAlias_en },
      defaultPath: page.defaultPath,
    },
  };
}
