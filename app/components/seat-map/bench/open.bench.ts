/*
 * Times rendering the wide cabin until its seats appear, including its removal, so that each round
 * starts without one.
 */
import { measure, renderCabin } from './renderCabin';

export const title = 'Opening a seat map with more than 300 seats';
export const limit = 100;

export const run = () => measure(async () => (await renderCabin()).close());
