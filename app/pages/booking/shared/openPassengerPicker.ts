import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import type { SearchedPassengers } from '#/models/booking/searchForm';
import { change } from '#/reducers/form';
import type { AppThunk } from '#/store/asyncActions';
import { getSearchForm } from '#/store/booking/bookingSearch';

const MAX_PASSENGERS = 7;

export const ONE_ADULT: SearchedPassengers = { ADULT: 1, CHILD: 0, INFANT: 0 };

export const openPassengerPicker = (): AppThunk => (dispatch, getState) => {
  const { passengers = ONE_ADULT } = getSearchForm(getState());
  void NavigationService.showModal({
    screen: ScreenNames.PASSENGERS_PICKER_MODAL,
    passProps: {
      maxTotalPassengers: MAX_PASSENGERS,
      data: { ...passengers, promoCode: passengers.promoCode ?? '' },
      originPageName: 'book',
      onComplete: (selected) =>
        void dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'passengers', selected)),
    },
  });
};
