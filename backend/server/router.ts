import type { Endpoint } from './endpoints';

interface Found {
  endpoint: Endpoint;
  params: Record<string, string>;
}

const splitPath = (path: string) => path.split('/').filter(Boolean);

function match(pattern: string[], parts: string[]): Record<string, string> | undefined {
  const params: Record<string, string> = {};
  for (const [index, expected] of pattern.entries()) {
    if (expected === '*') return { ...params, rest: parts.slice(index).join('/') };
    const part = parts[index];
    if (part === undefined) return undefined;
    if (expected.startsWith(':')) params[expected.slice(1)] = part;
    else if (expected !== part) return undefined;
  }
  return pattern.length === parts.length ? params : undefined;
}

/** Fixed paths are found by one look-up; only those with open parts are tried one by one. */
export function createRouter(endpoints: Endpoint[]) {
  const fixed = new Map<string, Endpoint>();
  const open: { endpoint: Endpoint; pattern: string[] }[] = [];
  for (const endpoint of endpoints) {
    if (/[:*]/.test(endpoint.path)) open.push({ endpoint, pattern: splitPath(endpoint.path) });
    else fixed.set(`${endpoint.method} ${splitPath(endpoint.path).join('/')}`, endpoint);
  }

  return (method: string, path: string): Found | undefined => {
    const parts = splitPath(path);
    const endpoint = fixed.get(`${method} ${parts.join('/')}`);
    if (endpoint) return { endpoint, params: {} };
    for (const candidate of open) {
      if (candidate.endpoint.method !== method) continue;
      const params = match(candidate.pattern, parts);
      if (params) return { endpoint: candidate.endpoint, params };
    }
    return undefined;
  };
}
