import { ApiVersionEnum, ServiceTypeEnum } from '../apiEnums';
import { RavlinManager } from '../ravlin/RavlinManager';

export interface FareRules {
  /** Paragraphs are separated by "<br>". */
  fareRules: string;
}

/** What the fares of the cart allow. */
export const getFareRules = (
  storeCode: string,
  cartId: string,
  language: string,
): Promise<FareRules> =>
  RavlinManager.get(
    ApiVersionEnum.V2,
    ServiceTypeEnum.BOOKING,
    'fareRules',
    { params: { cartId, storeCode, language, posCode: 'BOOKING-MOBILE' } },
    (record) => ({ fareRules: record.get<string>('fareRules') ?? '' }),
  );
