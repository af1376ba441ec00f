import { Linking, Platform } from 'react-native';

const OPENABLE_PROTOCOLS = ['https:', 'tel:', 'mailto:'];

const parse = (url: string): URL | undefined => {
  try {
    return new URL(url.trim());
  } catch {
    return undefined;
  }
};

/**
 * Pages without encryption are allowed only in development, and where the app's own page has none,
 * either.
 */
const isHttpAllowed = (): boolean =>
  __DEV__ || (Platform.OS === 'web' && window.location.protocol === 'http:');

/**
 * This machine and its local network. The whole name has to match, because anyone can own
 * "10.evil.example".
 */
const LOCAL_HOST =
  /^(localhost|127(\.\d+){3}|10(\.\d+){3}|192\.168(\.\d+){2}|172\.(1[6-9]|2\d|3[01])(\.\d+){2})$/;

const isLocal = ({ protocol, hostname }: URL) =>
  protocol === 'http:' && LOCAL_HOST.test(hostname) && isHttpAllowed();

export const isWebUrl = (url: string): boolean => {
  const parsedUrl = parse(url);
  return parsedUrl !== undefined && (parsedUrl.protocol === 'https:' || isLocal(parsedUrl));
};

export const getHost = (url: string): string => parse(url)?.host.replace(/^www\./, '') ?? '';

/**
 * Returns links of the airline's texts with https. Markdown gives http to an address without a
 * scheme, such as "www.norvane.example".
 */
export const toHttps = (url: string): string => {
  const parsedUrl = parse(url);
  return parsedUrl?.protocol === 'http:' && !isLocal(parsedUrl)
    ? parsedUrl.href.replace('http', 'https')
    : url;
};

const parseOpenable = (url: string): URL | undefined => {
  const parsedUrl = parse(toHttps(url));
  return parsedUrl && (OPENABLE_PROTOCOLS.includes(parsedUrl.protocol) || isLocal(parsedUrl))
    ? parsedUrl
    : undefined;
};

/**
 * Opens a web page, a phone number or an email address in the app for it. URLs come from content
 * and links, so all other protocols are blocked. Resolves with false if nothing was opened.
 */
export const openUrl = async (url: string): Promise<boolean> => {
  const parsedUrl = parseOpenable(url);
  if (!parsedUrl) return false;
  try {
    await Linking.openURL(parsedUrl.href);
    return true;
  } catch {
    return false;
  }
};

/** Schemes that would run code here or read the device's files, instead of opening another app. */
const BLOCKED_SCHEMES = /^(javascript|vbscript|data|blob|file|filesystem|content|about):/i;

const INTENT_PATTERN = /^intent:(.*)#Intent;(.*);end/i;

const parseIntent = (url: string): { app?: string; page?: string } => {
  const [, path = '', parameters = ''] = INTENT_PATTERN.exec(url) ?? [];
  const getParameter = (name: string) =>
    parameters
      .split(';')
      .find((part) => part.startsWith(`${name}=`))
      ?.slice(name.length + 1);
  const scheme = getParameter('scheme');
  return {
    app: scheme && `${scheme}:${path}`,
    page: decodeURIComponent(getParameter('S.browser_fallback_url') ?? ''),
  };
};

/**
 * Opens the app that a link on a web page leads to, or the web page for devices without it.
 * Resolves with false if neither opens.
 */
export const openOtherApp = async (url: string): Promise<boolean> => {
  const { app, page } = /^intent:/i.test(url) ? parseIntent(url) : { app: url };
  try {
    if (!app || BLOCKED_SCHEMES.test(app)) throw new Error('The link leads to no app');
    await Linking.openURL(app);
    return true;
  } catch {
    return page ? openUrl(page) : false;
  }
};

/**
 * Like `openUrl`, for a URL that has to be fetched first. Safari opens windows only during a press,
 * so an empty one opens at once and loads the URL later.
 */
export const openFetchedUrl = async (request: Promise<string>): Promise<boolean> => {
  const newWindow = Platform.OS === 'web' ? window.open('', '_blank') : null;
  if (!newWindow) return openUrl(await request);
  let url: URL | undefined;
  try {
    url = parseOpenable(await request);
  } finally {
    if (!url) newWindow.close();
  }
  if (!url) return false;
  newWindow.opener = null;
  newWindow.location.replace(url.href);
  return true;
};

export const openSettings = async (): Promise<boolean> => {
  try {
    await Linking.openSettings();
    return true;
  } catch {
    return false;
  }
};
