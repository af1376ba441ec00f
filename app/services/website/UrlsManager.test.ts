import TranslateManager from '#/config/TranslateManager';

import { type CmsUrlKey, getCMSUrl } from '#/config/website/cmsUrls';
import { UrlsManager } from './UrlsManager';

const urls = UrlsManager.getInstance();

it.each([
  ['mx', 'es', 'TICKET_OFFICES', '/es-mx/oficinas-de-boletos'],
  ['us', 'es', 'TICKET_OFFICES', '/es-us/contacto'],
  ['us', 'en', 'TICKET_OFFICES', '/en-us/contact-us'],
  ['mx', 'es', 'LEGAL', '/es-mx/informacion-legal'],
] as const)(
  'returns the path for market %s, language %s and page %s',
  (storefront, language, key, path) => expect(getCMSUrl(storefront, language, key)).toBe(path),
);

it('throws for an unknown page', () => {
  expect(() => getCMSUrl('mx', 'es', 'NOWHERE' as CmsUrlKey)).toThrow(
    'CMS URL not configured: "NOWHERE"',
  );
  expect(() => new UrlsManager()).toThrow('UrlsManager is a singleton');
});

it('encodes names in URLs', () => {
  jest.spyOn(TranslateManager.getInstance(), 'getLanguage').mockReturnValue('fr');
  expect(urls.resolveManageUrl('De la Cruz&pnr=X', 'ABIERT')).toMatch(
    /\/es-mx\/.*trips\?last-name=De%20la%20Cruz%26pnr%3DX&pnr=ABIERT&utm_source=app/,
  );
  expect(urls.resolveHomePathUrl('https://www.norvane.example/x', 'mx')).toBe(
    'https://www.norvane.example/x',
  );
  expect(urls.resolveHomePathUrl('/x', 'mx')).toMatch(/^http.*\/x$/);
});
