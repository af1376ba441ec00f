import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import { retrieveInteractStudioPromotions } from '#/store/api/promotionActions';
import type { AppThunk } from '#/store/asyncActions';

export const fetchPersonalizedPromotions =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    await dispatch(retrieveISEvents({ action: InteractionStudioEventNames.HOMEPAGE }));
    const { language, storefront } = getState();
    await dispatch(retrieveInteractStudioPromotions(language.language, storefront));
  };
