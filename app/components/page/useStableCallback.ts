import { useEffectEvent } from '#/platform/useEffectEvent';

/**
 * Returns a function that never changes, but runs the code of the latest render. Call it in event
 * handlers and effects, never while rendering.
 */
export const useStableCallback = useEffectEvent;
