/*
 * Answers app events with campaign content. Only a view of the home page gets promotions, priced
 * for the storefront in the event's locale, and other events get an empty list instead of an
 * error. POST and PUT share the same handler.
 */
import { campaignPrices } from '../content/promotions';
import { toRecord, toText } from '../jsonRecords';
import { json, ApiError } from '../server/responses';
import type { Endpoint } from '../server/endpoints';

const HOME_VIEW = /Vista Homepage$/;

const dollars = (amount: number): string => `$${amount.toLocaleString('en-US')}`;

const event: Endpoint = {
  method: 'POST',
  path: '/api/v1/dalvira/api2/authevent/:environment',
  access: 'open',
  handler({ body, headers }, state) {
    // A missing header and a scheme other than Basic both end here.
    if (!headers.authorization?.startsWith('Basic ')) {
      throw new ApiError(401, 'CLIENT_UNKNOWN', 'Client credentials are missing.', 'CONTINUE');
    }
    if (!HOME_VIEW.test(toText(toRecord(body).action))) return json({ campaignResponses: [] });
    // The locale es_MX gives the storefront mx. Without an underscore, the storefront is empty.
    const [, storefront = ''] = toText(toRecord(toRecord(body).source).locale).split('_');
    const promotions = campaignPrices(state, storefront.toLowerCase()).map(({ iata, price }) => ({
      attributes: {
        destination: { value: iata },
        price: { value: dollars(price) },
        // The app shows this price, so it must be the price of an existing flight.
        priceMin: { value: dollars(price) },
      },
    }));
    return json({
      campaignResponses: [
        { experienceId: 'home-1', userGroup: 'Default', payload: { promotions } },
      ],
    });
  },
};

export const personalizationEndpoints: Endpoint[] = [event, { ...event, method: 'PUT' }];
