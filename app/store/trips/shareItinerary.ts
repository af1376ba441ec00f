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
      screenName: string;
    }
  | { pnrCode: string };

const createItineraryImage = async (
  language: string,
  storefront: string,
  cartId: string,
): Promise<string> => {
  const response = await postItineraryImageToShare(language, storefront, cartId);
  const record = response.status === 200 ? readJson(response) : undefined;
  if (isRecord(record) && typeof record._id === 'string' && record._id) return record._id;
  throw new Error(`No picture of the cart: ${response.status}`);
};

export const shareItinerary =
  (itinerary: Itinerary): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const language = getLanguage(getState());
    const storefront = getStorefront(getState());
    try {
      const image =
        'pnrCode' in itinerary
          ? await getItineraryImageToShare(language, storefront, itinerary.pnrCode)
          : await getItineraryImageToShare(
              language,
              storefront,
              null,
              await createItineraryImage(language, storefront, itinerary.cartId),
            );
      if (image.status !== 200 || !image.text) throw new Error(`No picture: ${image.status}`);
      const file = { name: 'norvane.png', mimeType: 'image/png', base64: image.text };
      // Do not wait until the user closes the share sheet.
      void sharing.shareFile(file);
      const screenName = 'screenName' in itinerary ? itinerary.screenName : undefined;
      dispatch(TrackingActions.trackEventShareItinerary({ screenName }));
      return true;
    } catch (error) {
      recordNonFatalError('An itinerary was not shared', error);
      return false;
    }
  };
