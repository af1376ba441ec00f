import TranslateManager from '#/config/TranslateManager';
import { TIMATIC_CONSTANTS } from '#/models/cart/timaticConstants';

const { TYPE_OF_STAY_BUSINESS_VALUE, TYPE_OF_STAY_DUTY_VALUE, TYPE_OF_STAY_VACATION_VALUE } =
  TIMATIC_CONSTANTS;

export const getTimaticTypeOfStayOptions = () =>
  (
    [
      [TYPE_OF_STAY_BUSINESS_VALUE, 'NATIVE_TIMATIC_TYPE_OF_STAY_BUSINESS'],
      [TYPE_OF_STAY_DUTY_VALUE, 'NATIVE_TIMATIC_TYPE_OF_STAY_DUTY'],
      [TYPE_OF_STAY_VACATION_VALUE, 'NATIVE_TIMATIC_TYPE_OF_STAY_VACATION'],
    ] as const
  ).map(([value, text]) => ({ key: value, value, text: TranslateManager.get(text) }));
