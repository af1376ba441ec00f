import { Text, useTranslations } from '#/components/text';
import { isSeatNoWindow } from '#/models/cart/seatHelpers';
import type { SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';

import { getDrawingType } from './aircraft';

interface Props {
  seatmap: SeatmapUIModel;
  seat: SeatUIModel;
  color?: string;
}

/** Says if the seat doesn't recline or has no window. */
export const SeatDrawbacks = ({ seatmap, seat, color }: Props) => {
  const t = useTranslations();
  return (
    <>
      {seat.choice?.isNonRecliningSeat && (
        <Text variant="strong" color={color}>
          {t('NATIVE_SEAT_SELECTION_NO_RECLINABLE')}
        </Text>
      )}
      {isSeatNoWindow(getDrawingType(seatmap.segment.aircraftType), seat.code) && (
        <Text variant="strong" color={color}>
          {t('NATIVE_SEAT_SELECTION_NO_WINDOW')}
        </Text>
      )}
    </>
  );
};
