import { preparePhoneNumbers } from '#/models/cart/transformPhoneData';

// It comes with the page's code, which loads before anybody opens the page.
void preparePhoneNumbers();

export { default } from './PassengerInfo';
