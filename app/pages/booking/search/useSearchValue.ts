import { useSelector } from 'react-redux';

import type { SearchForm } from '#/models/booking/searchForm';
import type { RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/bookingSearch';

/** One field of the search. What draws it is rendered again for that field only. */
export const useSearchValue = <Field extends keyof SearchForm>(field: Field): SearchForm[Field] =>
  useSelector((state: RootState) => getSearchForm(state)[field]);
