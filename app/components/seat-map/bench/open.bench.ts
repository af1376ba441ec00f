import { measure, renderCabin } from './renderCabin';

export const title = 'A seat map with more than 300 seats, until it is seen';
export const limit = 100;

export const run = () => measure(async () => (await renderCabin()).close());
