/*
 * Finds the endpoint for a method and a path, and extracts the path's parameters. Patterns and
 * requested paths are split in the same way, so slashes at the end or doubled make no difference.
 * A fixed path wins over a pattern that also fits; among patterns, the first in the list wins.
 */
import type { Endpoint } from './endpoints';

interface RouteMatch {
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
  // The loop does not notice surplus parts, so a path longer than the pattern is refused here.
  return pattern.length === parts.length ? params : undefined;
}

/** Fixed paths are looked up in a map. Only paths with parameters are compared one by one. */
export function createRouter(endpoints: Endpoint[]) {
  const fixed = new Map<string, Endpoint>();
  const withParams: { endpoint: Endpoint; pattern: string[] }[] = [];
  for (const endpoint of endpoints) {
    if (/[:*]/.test(endpoint.path))
      withParams.push({ endpoint, pattern: splitPath(endpoint.path) });
    else fixed.set(`${endpoint.method} ${splitPath(endpoint.path).join('/')}`, endpoint);
  }

  return (method: string, path: string): RouteMatch | undefined => {
    const parts = splitPath(path);
    const endpoint = fixed.get(`${method} ${parts.join('/')}`);
    if (endpoint) return { endpoint, params: {} };
    for (const candidate of withParams) {
      if (candidate.endpoint.method !== method) continue;
      const params = match(candidate.pattern, parts);
      if (params) return { endpoint: candidate.endpoint, params };
    }
    return undefined;
  };
}
