import { campaignPrices } from '../content/promotions';
import { recordOf, textOf } from '../jsonRecords';
import { json, Refusal } from '../server/answers';
import type { Endpoint } from '../server/endpoints';

const HOME = /Vista Homepage$/;

const dollars = (amount: number): string => `$${amount.toLocaleString('en-US')}`;

/** Home views get a campaign with its own prices; all other events are only taken note of. */
const event: Endpoint = {
  method: 'POST',
  path: '/api/v1/dalvira/api2/authevent/:environment',
  access: 'open',
  answer({ body, headers }, world) {
    if (!headers.authorization?.startsWith('Basic ')) {
      throw new Refusal(401, 'CLIENT_UNKNOWN', 'Client credentials are missing.', 'CONTINUE');
    }
    if (!HOME.test(textOf(recordOf(body).action))) return json({ campaignResponses: [] });
    const [, storefront = ''] = textOf(recordOf(recordOf(body).source).locale).split('_');
    const promotions = campaignPrices(world, storefront.toLowerCase()).map(({ iata, price }) => ({
      attributes: {
        destination: { value: iata },
        price: { value: dollars(price) },
        // The app shows this one: nobody is promised what no flight costs.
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

export const personalisationEvents: Endpoint[] = [event, { ...event, method: 'PUT' }];
