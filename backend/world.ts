/** Everything the airline knows while it runs. Each subject keeps its own part. */
export interface World {
  now: () => Date;
  /** Access token to the moment when it ends. */
  grants: Map<string, number>;
}

export function createWorld(now: () => Date): World {
  return { now, grants: new Map() };
}
