import type { Reservation } from './Reservation';
import { ReservationList } from './ReservationList';
import type { WarningRecord } from './WarningCollectionUIModel';

interface TripRecord<Trip> {
  items?: readonly Trip[];
  warnings?: readonly WarningRecord[] | null;
}

/** A saved trip that came from the member's own list of trips. */
export class TripsCollectionUIModel<
  Trip extends Reservation = Reservation,
> extends ReservationList<Trip> {
  constructor({ items = [], warnings }: TripRecord<Trip>) {
    super(items, warnings);
  }
}
