import { Linking, Platform } from 'react-native';

const OPENABLE = ['https:', 'tel:', 'mailto:'];

const parse = (address: string): URL | undefined => {
  try {
    return new URL(address.trim());
  } catch {
    return undefined;
  }
};

/** Pages without encryption are for development only, where the app's own page has none either. */
const isHttpAllowed = (): boolean =>
  __DEV__ || (Platform.OS === 'web' && window.location.protocol === 'http:');

/** This machine and those of its own network, by their whole address: anybody may own "10.evil.example". */
const LOCAL_HOST =
  /^(localhost|127(\.\d+){3}|10(\.\d+){3}|192\.168(\.\d+){2}|172\.(1[6-9]|2\d|3[01])(\.\d+){2})$/;

const isLocal = ({ protocol, hostname }: URL) =>
  protocol === 'http:' && LOCAL_HOST.test(hostname) && isHttpAllowed();

/** Whether a text is the address of a web page that the app may show: https, and http of the local airline. */
export const isWebUrl = (address: string): boolean => {
  const url = parse(address);
  return url !== undefined && (url.protocol === 'https:' || isLocal(url));
};

/** The site of a web page, as a person knows it: "norvane.example". */
export const getHost = (address: string): string =>
  parse(address)?.host.replace(/^www\./, '') ?? '';

const parseOpenable = (address: string): URL | undefined => {
  const url = parse(address);
  return url && (OPENABLE.includes(url.protocol) || isLocal(url)) ? url : undefined;
};

/**
 * Opens an address in the browser, the phone or the mail app. Addresses come from content and
 * links, so everything but web pages, phone numbers and mail is refused. Answers whether it opened.
 */
export const openUrl = async (address: string): Promise<boolean> => {
  const url = parseOpenable(address);
  if (!url) return false;
  try {
    await Linking.openURL(url.href);
    return true;
  } catch {
    return false;
  }
};

/** What would run here, or read the phone's files, instead of opening an app. */
const BLOCKED_SCHEMES = /^(javascript|vbscript|data|blob|file|filesystem|content|about):/i;

/** Android's way to name an app in a link, and the page for those who lack it. */
const INTENT = /^intent:(.*)#Intent;(.*);end/i;

const parseIntent = (address: string): { app?: string; page?: string } => {
  const [, path = '', named = ''] = INTENT.exec(address) ?? [];
  const find = (name: string) =>
    named
      .split(';')
      .find((part) => part.startsWith(`${name}=`))
      ?.slice(name.length + 1);
  const scheme = find('scheme');
  return {
    app: scheme && `${scheme}:${path}`,
    page: decodeURIComponent(find('S.browser_fallback_url') ?? ''),
  };
};

/** Opens the app that a link on a web page leads to. Answers whether the phone has one. */
export const openOtherApp = async (address: string): Promise<boolean> => {
  const { app, page } = /^intent:/i.test(address) ? parseIntent(address) : { app: address };
  try {
    if (!app || BLOCKED_SCHEMES.test(app)) throw new Error('The link leads to no app');
    await Linking.openURL(app);
    return true;
  } catch {
    return page ? openUrl(page) : false;
  }
};

/**
 * `openUrl` for an address that has to be asked for first. Safari opens pages only at the moment of a press: there
 * an empty one waits for its address.
 */
export const openFetchedUrl = async (asking: Promise<string>): Promise<boolean> => {
  const page = Platform.OS === 'web' ? window.open('', '_blank') : null;
  if (!page) return openUrl(await asking);
  let url: URL | undefined;
  try {
    url = parseOpenable(await asking);
  } finally {
    if (!url) page.close();
  }
  if (!url) return false;
  // The site shall not reach the app.
  page.opener = null;
  page.location.replace(url.href);
  return true;
};

/** Opens this app's page in the system settings; a browser has none. */
export const openSettings = async (): Promise<boolean> => {
  try {
    await Linking.openSettings();
    return true;
  } catch {
    return false;
  }
};
