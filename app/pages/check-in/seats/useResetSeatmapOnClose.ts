import { useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';

import { Navigation } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { RootState } from '#/store/asyncActions';
import { resetSeatmap } from '#/store/seatmapActions';

const getSeatmaps = ({ seatmap }: RootState) => seatmap.api.seatmapCollection;

/** The cabins go with their map. Another map that was opened over it has read its own, which stay. */
export const useResetSeatmapOnClose = (componentId: string): void => {
  const store = useStore<RootState>();
  const cabins = useSelector(getSeatmaps);
  const own = useRef(cabins);
  useEffect(() => {
    if (Navigation.getTopScreenId() === componentId) own.current = cabins;
  }, [cabins, componentId]);
  const drop = useEffectEvent(() => {
    if (getSeatmaps(store.getState()) === own.current) store.dispatch(resetSeatmap());
  });
  useEffect(() => () => drop(), []);
};
