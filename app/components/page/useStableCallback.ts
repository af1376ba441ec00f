import { useEffectEvent } from '#/platform/useEffectEvent';

/** A function that stays the same while what it does is that of the latest render. For handlers only. */
export const useStableCallback = useEffectEvent;
