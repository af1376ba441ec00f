import { useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';

import { Navigation } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { RootState } from '#/store/asyncActions';
import { resetSeatmap } from '#/store/cart/seatmapActions';

const getSeatmaps = ({ seatmap }: RootState) => seatmap.api.seatmapCollection;

export const useResetSeatmapOnClose = (componentId: string): void => {
  const store = useStore<RootState>();
  const seatmaps = useSelector(getSeatmaps);
  const ownSeatmaps = useRef(seatmaps);
  useEffect(() => {
    if (Navigation.getTopScreenId() === componentId) ownSeatmaps.current = seatmaps;
  }, [seatmaps, componentId]);
  const reset = useEffectEvent(() => {
    if (getSeatmaps(store.getState()) === ownSeatmaps.current) store.dispatch(resetSeatmap());
  });
  useEffect(() => () => reset(), []);
};
