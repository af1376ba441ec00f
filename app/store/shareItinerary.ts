import { recordNonFatalError } from '#/config/recordNonFatalError';
import { sharing } from '#/platform/sharing';
import {
  getItineraryImageToShare,
  postItineraryImageToShare,
} from '#/services/api/partnerServices';
import { isRecord, readJson } from '#/services/http';
import type { AppThunk } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

type Itinerary =
  | {
      cartId: string;
      /** The step's name in analytics. */
      screenName: string;
    }
  | { pnrCode: string };

/** Has the cart drawn, and answers the name of the picture. */
const createItineraryImage = async (
  language: string,
  storefront: string,
  cartId: string,
): Promise<string> => {
  const answer = await postItineraryImageToShare(language, storefront, cartId);
  const record = answer.status === 200 ? readJson(answer) : undefined;
  if (isRecord(record) && typeof record._id === 'string' && record._id) return record._id;
  throw new Error(`No picture of the cart: ${answer.status}`);
};

/** Hands a picture of the trip to the system's share sheet. Answers whether there is one. */
export const shareItinerary =
  (itinerary: Itinerary): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const language = getLanguage(getState());
    const storefront = getStorefront(getState());
    try {
      const picture =
        'pnrCode' in itinerary
          ? await getItineraryImageToShare(language, storefront, itinerary.pnrCode)
          : await getItineraryImageToShare(
              language,
              storefront,
              null,
              await createItineraryImage(language, storefront, itinerary.cartId),
            );
      if (picture.status !== 200 || !picture.text) throw new Error(`No picture: ${picture.status}`);
      const file = { name: 'norvane.png', mimeType: 'image/png', base64: picture.text };
      // The sheet is the system's own matter: nobody waits for it to close.
      void sharing.shareFile(file);
      const screenName = 'screenName' in itinerary ? itinerary.screenName : undefined;
      dispatch(TrackingActions.trackEventShareItinerary({ screenName }));
      return true;
    } catch (error) {
      recordNonFatalError('An itinerary was not shared', error);
      return false;
    }
  };
