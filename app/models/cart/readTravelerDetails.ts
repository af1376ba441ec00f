/*
 * Reads a traveler's record without ancillaries and seat choices: their nulls come after the
 * spread, so they replace the values in the JSON.
 */
import { BookedTravelerTransformer } from '#/models/trips/transformers/CartPNRTransformer';
import { BaseModel, type JsonObject } from '../base/BaseModel';
import type { BookedTravelerRecord } from './BookedTraveler';

export const readTravelerDetails = (traveler: BaseModel): BookedTravelerRecord =>
  BookedTravelerTransformer.fromAPIModel(
    new BaseModel({
      ...traveler.toRavlinJson<JsonObject>(),
      ancillaries: null,
      segmentChoices: null,
    }),
  );
