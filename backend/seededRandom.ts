/** Returns a number from 0 to 1, excluding 1. The same text always gives the same number. */
export function seededRandom(text: string): number {
  let hash = 2166136261;
  for (let index = 0; index < text.length; index += 1) {
    hash = Math.imul(hash ^ text.charCodeAt(index), 16777619);
  }
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  hash = Math.imul(hash ^ (hash >>> 13), 3266489909);
  return ((hash ^ (hash >>> 16)) >>> 0) / 4294967296;
}

export const pickSeeded = <Item>(list: readonly Item[], text: string): Item =>
  list[Math.floor(seededRandom(text) * list.length)]!;
